/*
 * Supplies the Korean texts for achievements, mini-missions, stage briefings and the rating
 * request, as a constant table that is created when first asked for and then reused.
 */
#include "language/languages.h"

const LangTable& KoreanLang::_mylang_dic() {
    // The unit 만 is ten thousand, so 50만 means 50 × 10,000 = 500,000 coins and 100만 means
    // 1,000,000 points. The counters 기 and 개 directly follow the mark X%nX without a blank and
    // must stay attached to it. Hangul syllables take three bytes each in UTF-8: "열차 파괴" is 5
    // characters but 4 × 3 + 1 = 13 bytes, so a byte count is no measure of a line's length.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "튜토리얼 완료"},
        {ACH_VETERAN, "모든 스테이지 잠금 해제"},
        {ACH_EAGLE, "적 공중 유닛 500기 격파"},
        {ACH_SHARK, "적 해상 유닛 500척 격침"},
        {ACH_ANT_BEAR, "적 지상 유닛 1000기 격파"},
        {ACH_TRUCKER, "1000km 비행"},
        {ACH_COLLECTOR, "상점의 모든 헬리콥터 구매"},
        {ACH_ARMORER, "상점의 모든 무기 구매"},
        {ACH_BROTHERS_IN_ARMS, "Facebook 연결 완료"},
        {ACH_WARBLER, "Twitter에 점수 게시"},
        {ACH_SCROOGE_MCDUCK, "코인 50만 개 획득"},
        {ACH_CHEER_UP, "100번 사망"},
        {ACH_FAN, "총 10시간 플레이"},
        {ACH_ONE_MILLION_CLUB, "100만 점 달성"},
        {ACH_TRAIN_DRIVER, "열차 파괴"},
        {ACH_CAPTAIN, "피해 없이 함선 호위"},
        {ACH_IMPATIENT, "부스트 10회 사용"},
        {ACH_HIGHLANDER, "10회 부활"},
        {ACH_HELICALYPSE_NOW, "핵 부스트 첫 사용"},
        {ACH_HELINATOR, "방어 부스트 첫 사용"},
        {ACH_HELI_TUMLAK, "죽지 않고 스테이지 클리어"},
        {ACH_TROPIC_COPTER, "한 게임에서 세 번 사망"},
        {ACH_RUSH_HELI, "속도 부스트 첫 사용"},
        {ACH_RAMBO, "모든 스테이지 클리어"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "이 스테이지에서 X%nX미터 비행"},
        {MINI_ACH_METERS_IN_ONE_GO, "한 번의 비행으로 X%nX미터 달성"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "이 스테이지에서 적 X%nX기 격파"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "한 번의 비행으로 적 X%nX기 격파"},
        {MINI_COLLECT_COINS_IN_LEVEL, "이 스테이지에서 코인 X%nX개 획득"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "한 번의 비행으로 코인 X%nX개 획득"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "적 헬리콥터를 격추하라"},
        {BRIF_DESTROY_WARSHIPS, "군함을 격침하라"},
        {BRIF_DESTROY_ARTILLERY, "포대를 파괴하라"},
        {BRIF_PROTECT_CONVOY, "수송 선단을 보호하라"},
        {BRIF_DESTROY_SUBMARINE, "잠수함을 격침하라"},
        {BRIF_DEMOLISH_PRISON, "교도소를 파괴하라"},
        {BRIF_DESTROY_TRAIN, "열차를 파괴하라"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "군용기를 격추하라"},
        {BRIF_PREVENT_ENEMY_LOADING, "적의 화물 적재를 막아라"},
        {BRIF_ELIMINATE_DR_EVIL, "이블 박사를 제거하라"},
        {BRIF_XXX_11, "적 미사일을 파괴하라"},
        {BRIF_XXX_12, "적 요새를 파괴하라"},
        {BRIF_XXX_13, "수송 선단을 보호하라"},
        {BRIF_XXX_14, "자원 약탈을 막아라"},
        {BRIF_XXX_15, "이블 박사를 제거하라"},

        // Rating
        {RATE_DESCRIPTION,
         "파일럿, Skyrend가 마음에 드나요?\n평가를 남기고 민주주의의 목소리가 되어 주세요."},
    });
    // Returned by reference: pointers to this table stay valid until the program ends.
    return texts;
}
