#pragma once
#include <initializer_list>
#include <map>
#include <string_view>

// The texts of one language by key.
using LangTable = std::map<std::string_view, std::string_view>;

// The keys of all texts of the game, by family.
class AbstractLang {
public:
    // Stands for the number in a text.
    static constexpr std::string_view COST_DELIMITER = "X%nX";

    // Achievements.
    static constexpr std::string_view ACH_FIRST_BLOOD = "first_blood";
    static constexpr std::string_view ACH_VETERAN = "veteran";
    static constexpr std::string_view ACH_EAGLE = "eagle";
    static constexpr std::string_view ACH_SHARK = "shark";
    static constexpr std::string_view ACH_ANT_BEAR = "ant_bear";
    static constexpr std::string_view ACH_TRUCKER = "trucker";
    static constexpr std::string_view ACH_COLLECTOR = "collector";
    static constexpr std::string_view ACH_ARMORER = "armorer";
    static constexpr std::string_view ACH_BROTHERS_IN_ARMS = "brothers_in_arms";
    static constexpr std::string_view ACH_WARBLER = "warbler";
    static constexpr std::string_view ACH_SCROOGE_MCDUCK = "scrooge_mcduck";
    static constexpr std::string_view ACH_CHEER_UP = "cheer_up";
    static constexpr std::string_view ACH_FAN = "fan";
    static constexpr std::string_view ACH_ONE_MILLION_CLUB = "one_million_club";
    static constexpr std::string_view ACH_TRAIN_DRIVER = "train_driver";
    static constexpr std::string_view ACH_CAPTAIN = "captain";
    static constexpr std::string_view ACH_IMPATIENT = "impatient";
    static constexpr std::string_view ACH_HIGHLANDER = "highlander";
    static constexpr std::string_view ACH_HELICALYPSE_NOW = "helicalypse_now";
    static constexpr std::string_view ACH_HELINATOR = "helinator";
    static constexpr std::string_view ACH_HELI_TUMLAK = "heli_tumlak";
    static constexpr std::string_view ACH_TROPIC_COPTER = "tropic_copter";
    static constexpr std::string_view ACH_RUSH_HELI = "rush_heli";
    static constexpr std::string_view ACH_RAMBO = "rambo";

    // Mini-missions; each text holds the placeholder once.
    static constexpr std::string_view MINI_ACH_METERS_IN_LEVEL = "ach_meters_in_level";
    static constexpr std::string_view MINI_ACH_METERS_IN_ONE_GO = "ach_meters_in_one_go";
    static constexpr std::string_view MINI_DESTROY_ENEMIES_IN_LEVEL = "destroy_enemies_in_level";
    static constexpr std::string_view MINI_DESTROY_ENEMIES_IN_ONE_GO = "destroy_enemies_in_one_go";
    static constexpr std::string_view MINI_COLLECT_COINS_IN_LEVEL = "collect_coins_in_level";
    static constexpr std::string_view MINI_COLLECT_COINS_IN_ONE_GO = "collect_coins_in_one_go";

    // Stage briefings.
    static constexpr std::string_view BRIF_DESTROY_ENEMY_HELICOPTER =
        "brif_destroy_enemy_helicopter";
    static constexpr std::string_view BRIF_DESTROY_WARSHIPS = "brif_destroy_warships";
    static constexpr std::string_view BRIF_DESTROY_ARTILLERY = "brif_destroy_artillery";
    static constexpr std::string_view BRIF_PROTECT_CONVOY = "brif_protect_convoy";
    static constexpr std::string_view BRIF_DESTROY_SUBMARINE = "brif_destroy_submarine";
    static constexpr std::string_view BRIF_DEMOLISH_PRISON = "brif_demolish_prison";
    static constexpr std::string_view BRIF_DESTROY_TRAIN = "brif_destroy_train";
    static constexpr std::string_view BRIF_DESTROY_MILITARY_AIRCRAFT =
        "brif_destroy_military_aircraft";
    static constexpr std::string_view BRIF_PREVENT_ENEMY_LOADING = "brif_prevent_enemy_loading";
    static constexpr std::string_view BRIF_ELIMINATE_DR_EVIL = "brif_eliminate_dr_evil";
    static constexpr std::string_view BRIF_XXX_11 = "brif_11";
    static constexpr std::string_view BRIF_XXX_12 = "brif_12";
    static constexpr std::string_view BRIF_XXX_13 = "brif_13";
    static constexpr std::string_view BRIF_XXX_14 = "brif_14";
    static constexpr std::string_view BRIF_XXX_15 = "brif_15";

    // The question for a rating.
    static constexpr std::string_view RATE_DESCRIPTION = "rate_text_description";

    // Names and descriptions of store products.
    static constexpr std::string_view IAP_NAME_1 = "IAP_N_1";
    static constexpr std::string_view IAP_DESCRIPTION_1 = "IAP_D_1";
    static constexpr std::string_view IAP_NAME_2 = "IAP_N_2";
    static constexpr std::string_view IAP_DESCRIPTION_2 = "IAP_D_2";
    static constexpr std::string_view IAP_NAME_3 = "IAP_N_3";
    static constexpr std::string_view IAP_DESCRIPTION_3 = "IAP_D_3";
    static constexpr std::string_view IAP_NAME_4 = "IAP_N_4";
    static constexpr std::string_view IAP_DESCRIPTION_4 = "IAP_D_4";
    static constexpr std::string_view IAP_NAME_5 = "IAP_N_5";
    static constexpr std::string_view IAP_DESCRIPTION_5 = "IAP_D_5";
    static constexpr std::string_view IAP_NAME_7 = "IAP_N_7";
    static constexpr std::string_view IAP_DESCRIPTION_7 = "IAP_D_7";
    static constexpr std::string_view IAP_NAME_29 = "IAP_N_29";
    static constexpr std::string_view IAP_DESCRIPTION_29 = "IAP_D_29";

    // Notifications.
    static constexpr std::string_view LP_DAYS_3 = "LP_DAYS_3";
    static constexpr std::string_view LP_DAYS_7 = "LP_DAYS_7";
    static constexpr std::string_view LP_DAYS_14 = "LP_DAYS_14";
    static constexpr std::string_view LP_IAP_1 = "LP_IAP_1";
    static constexpr std::string_view LP_IAP_2 = "LP_IAP_2";
    static constexpr std::string_view LP_IAP_3 = "LP_IAP_3";
    static constexpr std::string_view LP_IAP_4 = "LP_IAP_4";
    static constexpr std::string_view LP_IAP_5 = "LP_IAP_5";
    static constexpr std::string_view LP_IAP_6 = "LP_IAP_6";
    static constexpr std::string_view LP_IAP_7 = "LP_IAP_7";
    static constexpr std::string_view LP_HELLIC_N = "LP_HELLIC_N";
    static constexpr std::string_view LP_HELLIC_M = "LP_HELLIC_M";

    // Server responses: in English only.
    static constexpr std::string_view SR_EMAIL_DUBL = "SR_EMAIL_DUBL";
    static constexpr std::string_view SR_NAME_INV = "SR_NAME_INV";
    static constexpr std::string_view SR_PAS_INV = "SR_PAS_INV";
    static constexpr std::string_view SR_EMA_INV = "SR_EMA_INV";
    static constexpr std::string_view SR_SEM_INV = "SR_SEM_INV";
    static constexpr std::string_view SR_ERR_INV = "SR_ERR_INV";
    static constexpr std::string_view SR_LOP_INV = "SR_LOP_INV";

    // Account windows.
    static constexpr std::string_view AU_MAIN_M_SIGN_IN = "AU_MAIN_M_SIGN_IN";
    static constexpr std::string_view AU_MAIN_M_REGISTER = "AU_MAIN_M_REGISTER";
    static constexpr std::string_view AU_SU_EMAIL = "AU_SU_EMAIL";
    static constexpr std::string_view AU_SU_PASSWORD = "AU_SU_PASSWORD";
    static constexpr std::string_view AU_SU_DESCCRIPTION_LABEL = "AU_SU_DESCCRIPTION_LABEL";
    static constexpr std::string_view AU_SU_PLAYERNAME = "AU_SU_PLAYERNAME";
    static constexpr std::string_view AU_SU_BUTTON_LABEL = "AU_SU_BUTTON_LABEL";
    static constexpr std::string_view AU_SU_ERR_EMAIL_DUBL_TEXT = "AU_SU_ERR_EMAIL_DUBL_TEXT";
    static constexpr std::string_view AU_SU_ERR_EMAIL_NOTTRUE_TEXT = "AU_SU_ERR_EMAIL_NOTTRUE_TEXT";
    static constexpr std::string_view AU_SU_ERR_USERNAME_NOTTRUE_TEXT =
        "AU_SU_ERR_USERNAME_NOTTRUE_TEXT";
    static constexpr std::string_view AU_SU_ERR_PASSWORD_NOTTRUE_TEXT =
        "AU_SU_ERR_PASSWORD_NOTTRUE_TEXT";
    static constexpr std::string_view AU_ALL_ERR_SERVER_ERR_TEXT = "AU_ALL_ERR_SERVER_ERR_TEXT";
    static constexpr std::string_view AU_LOGIN_BUTTON_LABEL = "AU_LOGIN_BUTTON_LABEL";
    static constexpr std::string_view AU_LOGIN_FORGOT_PASSWORD_LABEL =
        "AU_LOGIN_FORGOT_PASSWORD_LABEL";
    static constexpr std::string_view AU_LOGIN_DESCCRIPTION_LABEL = "AU_LOGIN_DESCCRIPTION_LABEL";
    static constexpr std::string_view AU_LOGIN_EMAIL_OR_PASSS_NOTTRUE_TEXT =
        "AU_LOGIN_EMAIL_OR_PASSS_NOTTRUE_TEXT";
    static constexpr std::string_view AU_FORGOT_DESCCRIPTION_LABEL = "AU_FORGOT_DESCCRIPTION_LABEL";
    static constexpr std::string_view AU_FORGOT_SUCCESS_LABEL = "AU_FORGOT_SUCCESS_LABEL";
    static constexpr std::string_view AU_FORGOT_EMAIL_NOTTTRUE_TEXT =
        "AU_FORGOT_EMAIL_NOTTTRUE_TEXT";
    static constexpr std::string_view AU_FORGOT_BUTTON_LABEL = "AU_FORGOT_BUTTON_LABEL";
    static constexpr std::string_view AU_SUO_BUTTON_LABEL = "AU_SUO_BUTTON_LABEL";
    static constexpr std::string_view AU_MAIN_INTERNET_ERR = "AU_MAIN_INTERNET_ERR";

    static constexpr std::string_view getAchFirstBloodName() { return ACH_FIRST_BLOOD; }
    static constexpr std::string_view getAchVeteran() { return ACH_VETERAN; }
    static constexpr std::string_view getAchEagle() { return ACH_EAGLE; }
    static constexpr std::string_view getAchShark() { return ACH_SHARK; }
    static constexpr std::string_view getAchAntBear() { return ACH_ANT_BEAR; }
    static constexpr std::string_view getAchTrucker() { return ACH_TRUCKER; }
    static constexpr std::string_view getAchCollector() { return ACH_COLLECTOR; }
    static constexpr std::string_view getAchArmorer() { return ACH_ARMORER; }
    static constexpr std::string_view getAchBrothersInArms() { return ACH_BROTHERS_IN_ARMS; }
    static constexpr std::string_view getAchWarbler() { return ACH_WARBLER; }
    static constexpr std::string_view getAchScroogeMcduck() { return ACH_SCROOGE_MCDUCK; }
    static constexpr std::string_view getAchCheerUp() { return ACH_CHEER_UP; }
    static constexpr std::string_view getAchFan() { return ACH_FAN; }
    static constexpr std::string_view getAchOneMillionClub() { return ACH_ONE_MILLION_CLUB; }
    static constexpr std::string_view getAchTrainDriver() { return ACH_TRAIN_DRIVER; }
    static constexpr std::string_view getAchCaptain() { return ACH_CAPTAIN; }
    static constexpr std::string_view getAchImpatient() { return ACH_IMPATIENT; }
    static constexpr std::string_view getAchHighlander() { return ACH_HIGHLANDER; }
    static constexpr std::string_view getAchHelicalypseNow() { return ACH_HELICALYPSE_NOW; }
    static constexpr std::string_view getAchHelinator() { return ACH_HELINATOR; }
    static constexpr std::string_view getAchHeliTumlak() { return ACH_HELI_TUMLAK; }
    static constexpr std::string_view getAchTropicCopter() { return ACH_TROPIC_COPTER; }
    static constexpr std::string_view getAchRushHeli() { return ACH_RUSH_HELI; }
    static constexpr std::string_view getAchRambo() { return ACH_RAMBO; }
    static constexpr std::string_view getMiniAchMetersInLevel() { return MINI_ACH_METERS_IN_LEVEL; }
    static constexpr std::string_view getMiniAchMetersInOneGo() {
        return MINI_ACH_METERS_IN_ONE_GO;
    }
    static constexpr std::string_view getMiniDestroyEnemiesInLevel() {
        return MINI_DESTROY_ENEMIES_IN_LEVEL;
    }
    static constexpr std::string_view getMiniDestroyEnemiesInOneGo() {
        return MINI_DESTROY_ENEMIES_IN_ONE_GO;
    }
    static constexpr std::string_view getMiniCollectCoinsInLevel() {
        return MINI_COLLECT_COINS_IN_LEVEL;
    }
    static constexpr std::string_view getMiniCollectCoinsInOneGo() {
        return MINI_COLLECT_COINS_IN_ONE_GO;
    }
    static constexpr std::string_view getBrifDestroyEnemyHelic() {
        return BRIF_DESTROY_ENEMY_HELICOPTER;
    }
    static constexpr std::string_view getBrifDestroyWarships() { return BRIF_DESTROY_WARSHIPS; }
    static constexpr std::string_view getBrifDestroyArtillery() { return BRIF_DESTROY_ARTILLERY; }
    static constexpr std::string_view getBrifProtectConvoy() { return BRIF_PROTECT_CONVOY; }
    static constexpr std::string_view getBrifDestroySubmarine() { return BRIF_DESTROY_SUBMARINE; }
    static constexpr std::string_view getBrifDemolishPrison() { return BRIF_DEMOLISH_PRISON; }
    static constexpr std::string_view getBrifDestroyTrain() { return BRIF_DESTROY_TRAIN; }
    static constexpr std::string_view getBrifDestroyMilitaryAircraft() {
        return BRIF_DESTROY_MILITARY_AIRCRAFT;
    }
    static constexpr std::string_view getBrifPreventEnemyLoading() {
        return BRIF_PREVENT_ENEMY_LOADING;
    }
    static constexpr std::string_view getBrifEliminateDrEvil() { return BRIF_ELIMINATE_DR_EVIL; }
    static constexpr std::string_view getBrif11() { return BRIF_XXX_11; }
    static constexpr std::string_view getBrif12() { return BRIF_XXX_12; }
    static constexpr std::string_view getBrif13() { return BRIF_XXX_13; }
    static constexpr std::string_view getBrif14() { return BRIF_XXX_14; }
    static constexpr std::string_view getBrif15() { return BRIF_XXX_15; }
    static constexpr std::string_view getRateDiscription() { return RATE_DESCRIPTION; }

protected:
    // What a language leaves untranslated stays English, except for the server responses, which it
    // lacks.
    static LangTable translation(LangTable texts);
};
