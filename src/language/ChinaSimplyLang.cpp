/*
 * Provides the Simplified Chinese texts as a shared table, created on first use from a partial
 * list passed through translation(). It has the rating prompt but no store product at all, so
 * those keys depend on what translation() adds.
 */
#include "language/languages.h"

// Callers get a view of one shared, read-only table and must not try to free it.
const LangTable& ChinaSimplyLang::_mylang_dic() {
    // Large numbers are written in units of 万, which is 10,000: 50万 is 500,000 coins and 100万 is
    // 1,000,000 points. The X%nX marker sits directly against its measure word without spaces. The
    // \n in RATE_DESCRIPTION is a real line break, splitting the prompt into two lines.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "完成教程"},
        {ACH_VETERAN, "解锁所有关卡"},
        {ACH_EAGLE, "摧毁500个敌方空中单位"},
        {ACH_SHARK, "摧毁500个敌方水上单位"},
        {ACH_ANT_BEAR, "摧毁1000个敌方地面单位"},
        {ACH_TRUCKER, "飞行1000公里"},
        {ACH_COLLECTOR, "购买商店里的所有直升机"},
        {ACH_ARMORER, "购买商店里的所有武器"},
        {ACH_BROTHERS_IN_ARMS, "已连接Facebook"},
        {ACH_WARBLER, "在Twitter上发布得分"},
        {ACH_SCROOGE_MCDUCK, "收集50万枚金币"},
        {ACH_CHEER_UP, "死亡100次"},
        {ACH_FAN, "累计游戏10小时"},
        {ACH_ONE_MILLION_CLUB, "得分达到100万"},
        {ACH_TRAIN_DRIVER, "摧毁火车"},
        {ACH_CAPTAIN, "毫发无损地护送船只"},
        {ACH_IMPATIENT, "使用10次道具"},
        {ACH_HIGHLANDER, "使用10次复活"},
        {ACH_HELICALYPSE_NOW, "首次使用核弹道具"},
        {ACH_HELINATOR, "首次使用防御道具"},
        {ACH_HELI_TUMLAK, "零死亡通过一关"},
        {ACH_TROPIC_COPTER, "同一局中死亡三次"},
        {ACH_RUSH_HELI, "首次使用加速道具"},
        {ACH_RAMBO, "通过所有关卡"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "在本关中飞行X%nX米"},
        {MINI_ACH_METERS_IN_ONE_GO, "单次飞行达到X%nX米"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "在本关中消灭X%nX个敌人"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "单次飞行消灭X%nX个敌人"},
        {MINI_COLLECT_COINS_IN_LEVEL, "在本关中收集X%nX枚金币"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "单次飞行收集X%nX枚金币"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "击毁敌方直升机"},
        {BRIF_DESTROY_WARSHIPS, "击沉敌方战舰"},
        {BRIF_DESTROY_ARTILLERY, "摧毁敌方火炮"},
        {BRIF_PROTECT_CONVOY, "保护运输船队"},
        {BRIF_DESTROY_SUBMARINE, "击沉潜艇"},
        {BRIF_DEMOLISH_PRISON, "摧毁监狱"},
        {BRIF_DESTROY_TRAIN, "摧毁火车"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "击毁军用飞机"},
        {BRIF_PREVENT_ENEMY_LOADING, "阻止敌人装载物资"},
        {BRIF_ELIMINATE_DR_EVIL, "消灭邪恶博士"},
        {BRIF_XXX_11, "摧毁敌方导弹"},
        {BRIF_XXX_12, "摧毁敌方据点"},
        {BRIF_XXX_13, "保护运输船队"},
        {BRIF_XXX_14, "阻止资源被盗"},
        {BRIF_XXX_15, "消灭邪恶博士"},

        // Rating
        {RATE_DESCRIPTION, "飞行员，喜欢Skyrend吗？\n给它评分，为民主发声！"},
    });
    // Later calls skip the initialiser and come straight here.
    return texts;
}
