// English, and the texts that other languages leave untranslated.
#include "language/languages.h"

// Returns the English table, which also matters to the other languages: notifications, server
// responses, account windows and product 29 have no entry in the Arabic, Brazilian, Chinese,
// French or German lists. Arabic also lacks the rating prompt, and Chinese all store products. Of
// the 101 keys here, the German list has 58, which leaves 43 without a German text. Give a new key
// its English text here before translating it, and do not remove a key because one language has
// its own wording, since another may still rely on this one.
const LangTable& EnglishLang::_mylang_dic() {
    // Unlike the translated tables, this one is initialised straight from its list, without
    // translation(). Keep it so that nothing run by this initialiser calls the method again,
    // because re-entering the initialisation of a static local is undefined behaviour. Long texts
    // are split into adjacent literals, which the compiler joins without adding anything, so the
    // space before a closing quote is needed: "enemy " and "never sleeps!" give "enemy never
    // sleeps!", but without that space the words would run together. The same holds wherever a
    // notification or account text is broken across lines.
    static const LangTable texts{
        // Achievements
        {ACH_FIRST_BLOOD, "You completed the tutorial"},
        {ACH_VETERAN, "You unlocked all Stages"},
        {ACH_EAGLE, "500 enemy air units destroyed"},
        {ACH_SHARK, "500 enemy water units destroyed"},
        {ACH_ANT_BEAR, "1000 enemy ground units destroyed"},
        {ACH_TRUCKER, "1000 km flewn"},
        {ACH_COLLECTOR, "Buy all helicopters from the store"},
        {ACH_ARMORER, "Buy all weapons from the store"},
        {ACH_BROTHERS_IN_ARMS, "Connected to Facebook"},
        {ACH_WARBLER, "Scores posted on Twitter"},
        {ACH_SCROOGE_MCDUCK, "500000 coins collected"},
        {ACH_CHEER_UP, "Die 100 times"},
        {ACH_FAN, "Spend 10 hrs playing the game"},
        {ACH_ONE_MILLION_CLUB, "Score 1 million points"},
        {ACH_TRAIN_DRIVER, "Destroy the train"},
        {ACH_CAPTAIN, "Escort the ship without damage"},
        {ACH_IMPATIENT, "Use boost 10 times"},
        {ACH_HIGHLANDER, "Use revive 10 times"},
        {ACH_HELICALYPSE_NOW, "Use the nuke boost for the first time"},
        {ACH_HELINATOR, "Use the defence boost for the first time"},
        {ACH_HELI_TUMLAK, "Finish a level without dying"},
        {ACH_TROPIC_COPTER, "Die three times in the same game"},
        {ACH_RUSH_HELI, "Use the speed boost for the first time"},
        {ACH_RAMBO, "Finish all stages"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Achieve X%nX meters in this level"},
        {MINI_ACH_METERS_IN_ONE_GO, "Achieve X%nX meters in one go"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Destroy X%nX enemies in this level"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Destroy X%nX enemies in one go"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Collect X%nX coins in this level"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Collect X%nX coins in one go"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "destroy enemy helicopter"},
        {BRIF_DESTROY_WARSHIPS, "destroy warships"},
        {BRIF_DESTROY_ARTILLERY, "destroy artillery"},
        {BRIF_PROTECT_CONVOY, "protect convoy"},
        {BRIF_DESTROY_SUBMARINE, "destroy submarine"},
        {BRIF_DEMOLISH_PRISON, "demolish prison"},
        {BRIF_DESTROY_TRAIN, "destroy train"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "destroy military aircraft"},
        {BRIF_PREVENT_ENEMY_LOADING, "prevent enemy loading"},
        {BRIF_ELIMINATE_DR_EVIL, "eliminate dr. Evil"},
        {BRIF_XXX_11, "destroy enemy missiles"},
        {BRIF_XXX_12, "destroy enemy stronghold"},
        {BRIF_XXX_13, "protect convoy"},
        {BRIF_XXX_14, "prevent the theft of resources"},
        {BRIF_XXX_15, "eliminate dr. Evil"},

        // Rating
        {RATE_DESCRIPTION, "Like Skyrend, pilot? Rate it and be the voice of democracy."},

        // Store products
        {IAP_NAME_1, "Piggy bank"},
        {IAP_DESCRIPTION_1, "More firepower, more freedom"},
        {IAP_NAME_2, "Wad of money"},
        {IAP_DESCRIPTION_2, "Greed is good"},
        {IAP_NAME_3, "War cooperative"},
        {IAP_DESCRIPTION_3, "Brute force is the best"},
        {IAP_NAME_4, "President's slush fund"},
        {IAP_DESCRIPTION_4, "Democracy is coming"},
        {IAP_NAME_5, "Government support"},
        {IAP_DESCRIPTION_5, "Someone smelled oil ?"},
        {IAP_NAME_7, "Permanent Magnet"},
        {IAP_DESCRIPTION_7, "Money attracts money"},
        {IAP_NAME_29, "SUPER SALE!!!"},
        {IAP_DESCRIPTION_29, "SUPER SALE!!!"},

        // Notifications
        {LP_DAYS_3,
         "Pilot! Your helicopter has already started to rust. Join the battle urgently - enemy "
         "never sleeps!"},
        {LP_DAYS_7,
         "Pilot! Dr. Evil started the invasion. Mechanic has already warmed your heli's engive - "
         "jump in!"},
        {LP_DAYS_14, "Pilot! Enemy attacks! We need your helicopter in the battle! Alert! Alert!"},
        {LP_IAP_1, "Sale! A rare chance to buy gold at the lowest price. Limited time action!"},
        {LP_IAP_2,
         "Discounts! Unprecedented holiday price reduction for gold resources. Don't miss the "
         "action!"},
        {LP_IAP_3,
         "Freebies! The last day of promotion! There is still a chance to join those smarties who "
         "had bought the gold for cheap. Don't be blunt!"},
        {LP_IAP_4, "YYYYYYYYYYYYYYYYYYYYY4"},
        {LP_IAP_5, "YYYYYYYYYYYYYYYYYYYYY5"},
        {LP_IAP_6, "YYYYYYYYYYYYYYYYYYYYY6"},
        {LP_IAP_7, "YYYYYYYYYYYYYYYYYYYYY7"},
        {LP_HELLIC_N, "ZZZZZZZZZZZZZZZZZZ"},
        {LP_HELLIC_M, "ZZZZZZZZZZZZZZZZZZZ"},

        // Server responses
        {SR_EMAIL_DUBL, "email is dublicate"},
        {SR_NAME_INV, "Name is invalid (must be 3 - 20)"},
        {SR_PAS_INV, "Password is invalid (must be 3 - 20)"},
        {SR_EMA_INV, "Email is invalid"},
        {SR_SEM_INV, "See email"},
        {SR_ERR_INV, "Error connection server"},
        {SR_LOP_INV, "Login or password is invalid"},

        // Account windows
        {AU_MAIN_M_SIGN_IN, " LOGIN"},
        {AU_MAIN_M_REGISTER, "REGISTRATION"},
        {AU_SU_EMAIL, "E-mail"},
        {AU_SU_PASSWORD, "Password"},
        {AU_SU_DESCCRIPTION_LABEL,
         "Registration allows you to save game progress on our servers. You'll be able to play on "
         "different devices and restore data when you reinstall the game"},
        {AU_SU_PLAYERNAME, "Pilot name"},
        {AU_SU_BUTTON_LABEL, "REGISTRATION"},
        {AU_SU_ERR_EMAIL_DUBL_TEXT,
         "Sorry, this email is already in use. Please choose another  one or restore your "
         "password."},
        {AU_SU_ERR_EMAIL_NOTTRUE_TEXT, "Uncorrect email"},
        {AU_SU_ERR_USERNAME_NOTTRUE_TEXT, "Name is too long (16 characters max)"},
        {AU_SU_ERR_PASSWORD_NOTTRUE_TEXT, "Password length must be between 1 and 30 characters"},
        {AU_ALL_ERR_SERVER_ERR_TEXT, "Temporary server error. Please try again later :("},
        {AU_LOGIN_BUTTON_LABEL, "LOGIN"},
        {AU_LOGIN_FORGOT_PASSWORD_LABEL, "Forgot your password?"},
        {AU_LOGIN_DESCCRIPTION_LABEL,
         "If you already have Pilot account please log in. Current progress will be replaced "
         "permanently on this device with data saved on server."},
        {AU_LOGIN_EMAIL_OR_PASSS_NOTTRUE_TEXT,
         "The password or email was not found. Please check if you typed it correctly!"},
        {AU_FORGOT_DESCCRIPTION_LABEL, "New password will be sent to your email address…"},
        {AU_FORGOT_SUCCESS_LABEL, "Please check your mail - new password has been sent :)"},
        {AU_FORGOT_EMAIL_NOTTTRUE_TEXT, "This email address is not registered in your data base."},
        {AU_FORGOT_BUTTON_LABEL, "SEND"},
        {AU_SUO_BUTTON_LABEL, "LOGOUT"},
        {AU_MAIN_INTERNET_ERR, "internet connection error :("},
    };
    // What is returned is the wording only. Figures inside the texts, such as the 500 in ACH_EAGLE
    // or the 10 in ACH_IMPATIENT, are plain characters, so editing one changes what the player
    // reads and not the goal itself; the two have to be kept in step by hand, in each language.
    // The mini-missions differ: their number is left open as X%nX, and one text serves whatever
    // number is put there. They are not printf formats, where %n would store a count through a
    // pointer argument.
    return texts;
}
