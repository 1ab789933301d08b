/*
 * Supplies the Japanese texts for achievements, mini-missions, stage briefings and the rating
 * request. One constant table is made on the first call and shared by later callers, who look
 * texts up by key.
 */
#include "language/languages.h"

const LangTable& JapaneseLang::_mylang_dic() {
    // Large numbers are written in units of 万, ten thousand: 50万 is 50 × 10,000 = 500,000 coins,
    // and 100万 is 1,000,000 points. In the mission texts the counter after X%nX goes with the
    // noun, 体 for enemies and 枚 for coins, so it has to change if the noun does. The line break
    // inside the rating text gives two lines even from getRateText, which adds none itself.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "チュートリアルをクリア"},
        {ACH_VETERAN, "全ステージを解放"},
        {ACH_EAGLE, "空の敵を500機撃破"},
        {ACH_SHARK, "海の敵を500隻撃破"},
        {ACH_ANT_BEAR, "地上の敵を1000体撃破"},
        {ACH_TRUCKER, "飛行距離1000kmを達成"},
        {ACH_COLLECTOR, "ショップの全ヘリを購入"},
        {ACH_ARMORER, "ショップの全武器を購入"},
        {ACH_BROTHERS_IN_ARMS, "Facebookと連携"},
        {ACH_WARBLER, "スコアをTwitterに投稿"},
        {ACH_SCROOGE_MCDUCK, "コインを50万枚獲得"},
        {ACH_CHEER_UP, "100回やられる"},
        {ACH_FAN, "合計10時間プレイ"},
        {ACH_ONE_MILLION_CLUB, "100万点を獲得"},
        {ACH_TRAIN_DRIVER, "列車を破壊"},
        {ACH_CAPTAIN, "船を無傷で護衛"},
        {ACH_IMPATIENT, "ブーストを10回使用"},
        {ACH_HIGHLANDER, "復活を10回使用"},
        {ACH_HELICALYPSE_NOW, "核ブーストを初めて使用"},
        {ACH_HELINATOR, "防御ブーストを初めて使用"},
        {ACH_HELI_TUMLAK, "一度もやられずにステージをクリア"},
        {ACH_TROPIC_COPTER, "1回のゲームで3回やられる"},
        {ACH_RUSH_HELI, "スピードブーストを初めて使用"},
        {ACH_RAMBO, "全ステージをクリア"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "このステージでX%nXメートル飛行"},
        {MINI_ACH_METERS_IN_ONE_GO, "一度の飛行でX%nXメートル達成"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "このステージで敵をX%nX体撃破"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "一度の飛行で敵をX%nX体撃破"},
        {MINI_COLLECT_COINS_IN_LEVEL, "このステージでコインをX%nX枚獲得"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "一度の飛行でコインをX%nX枚獲得"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "敵ヘリを撃墜せよ"},
        {BRIF_DESTROY_WARSHIPS, "軍艦を撃沈せよ"},
        {BRIF_DESTROY_ARTILLERY, "砲兵隊を撃破せよ"},
        {BRIF_PROTECT_CONVOY, "輸送船団を護衛せよ"},
        {BRIF_DESTROY_SUBMARINE, "潜水艦を撃沈せよ"},
        {BRIF_DEMOLISH_PRISON, "刑務所を破壊せよ"},
        {BRIF_DESTROY_TRAIN, "列車を破壊せよ"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "軍用機を撃墜せよ"},
        {BRIF_PREVENT_ENEMY_LOADING, "敵の積み込みを阻止せよ"},
        {BRIF_ELIMINATE_DR_EVIL, "Dr.イーブルを倒せ"},
        {BRIF_XXX_11, "敵ミサイルを破壊せよ"},
        {BRIF_XXX_12, "敵の要塞を破壊せよ"},
        {BRIF_XXX_13, "輸送船団を護衛せよ"},
        {BRIF_XXX_14, "資源の強奪を阻止せよ"},
        {BRIF_XXX_15, "Dr.イーブルを倒せ"},

        // Rating
        {RATE_DESCRIPTION, "パイロット、Skyrendは楽しい？\n評価して民主主義の声になろう！"},
    });
    // Hands out the one table without copying its texts.
    return texts;
}
