/*
 * Supplies the Arabic wording for achievements, mini-missions, stage briefings and store products,
 * each text paired with the key it is looked up by. The pairs go through translation() once, and
 * the finished table is then handed out by reference. The list is partial: rating, notification,
 * server and account keys are absent, and the note in EnglishLang says its texts cover what a
 * language leaves untranslated.
 */
#include "language/languages.h"

// Builds the table on the first call and returns the same object on later ones, so callers may
// keep the reference until static objects are destroyed at exit. It is const, so a text can be
// changed only in the list below.
const LangTable& ArabicLang::_mylang_dic() {
    // X%nX has to survive in all six mini-mission texts, as it marks where the number belongs. It
    // is left-to-right text inside a right-to-left sentence, so an editor may show it out of
    // place; go by the stored order when moving it. Vowel and doubling marks are separate code
    // points: the first word of ACH_EAGLE has three letters but four code points, which is eight
    // bytes in UTF-8.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "أكملت التدريب"},
        {ACH_VETERAN, "فتحت جميع المراحل"},
        {ACH_EAGLE, "دمّرت 500 وحدة جوية للعدو"},
        {ACH_SHARK, "دمّرت 500 وحدة بحرية للعدو"},
        {ACH_ANT_BEAR, "دمّرت 1000 وحدة برية للعدو"},
        {ACH_TRUCKER, "حلّقت 1000 كم"},
        {ACH_COLLECTOR, "اشترِ كل المروحيات من المتجر"},
        {ACH_ARMORER, "اشترِ كل الأسلحة من المتجر"},
        {ACH_BROTHERS_IN_ARMS, "تم الاتصال بفيسبوك"},
        {ACH_WARBLER, "تم نشر النتيجة على تويتر"},
        {ACH_SCROOGE_MCDUCK, "جمعت نصف مليون عملة"},
        {ACH_CHEER_UP, "مُت 100 مرة"},
        {ACH_FAN, "العب لمدة 10 ساعات"},
        {ACH_ONE_MILLION_CLUB, "أحرز مليون نقطة"},
        {ACH_TRAIN_DRIVER, "دمّر القطار"},
        {ACH_CAPTAIN, "رافق السفينة دون أضرار"},
        {ACH_IMPATIENT, "استخدم التعزيز 10 مرات"},
        {ACH_HIGHLANDER, "عد إلى الحياة 10 مرات"},
        {ACH_HELICALYPSE_NOW, "استخدم التعزيز النووي لأول مرة"},
        {ACH_HELINATOR, "استخدم تعزيز الدفاع لأول مرة"},
        {ACH_HELI_TUMLAK, "أنهِ مرحلة دون أن تموت"},
        {ACH_TROPIC_COPTER, "مُت ثلاث مرات في جولة واحدة"},
        {ACH_RUSH_HELI, "استخدم تعزيز السرعة لأول مرة"},
        {ACH_RAMBO, "أنهِ جميع المراحل"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "اقطع مسافة X%nX م في هذه المرحلة"},
        {MINI_ACH_METERS_IN_ONE_GO, "اقطع مسافة X%nX م في طلعة واحدة"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "دمّر X%nX من الأعداء في هذه المرحلة"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "دمّر X%nX من الأعداء في طلعة واحدة"},
        {MINI_COLLECT_COINS_IN_LEVEL, "اجمع X%nX من العملات في هذه المرحلة"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "اجمع X%nX من العملات في طلعة واحدة"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "أسقط مروحية العدو"},
        {BRIF_DESTROY_WARSHIPS, "أغرق السفن الحربية"},
        {BRIF_DESTROY_ARTILLERY, "دمّر المدفعية"},
        {BRIF_PROTECT_CONVOY, "احمِ قافلة السفن"},
        {BRIF_DESTROY_SUBMARINE, "أغرق الغواصة"},
        {BRIF_DEMOLISH_PRISON, "اهدم السجن"},
        {BRIF_DESTROY_TRAIN, "فجّر القطار"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "أسقط الطائرات الحربية"},
        {BRIF_PREVENT_ENEMY_LOADING, "امنع العدو من شحن العتاد"},
        {BRIF_ELIMINATE_DR_EVIL, "اقضِ على الدكتور الشرير"},
        {BRIF_XXX_11, "دمّر صواريخ العدو"},
        {BRIF_XXX_12, "اقتحم معقل العدو"},
        {BRIF_XXX_13, "احمِ قافلة السفن"},
        {BRIF_XXX_14, "امنع سرقة الموارد"},
        {BRIF_XXX_15, "اقضِ على الدكتور الشرير"},

        // Store products
        {IAP_NAME_1, "حصالة نقود"},
        {IAP_DESCRIPTION_1, "قوة نارية أكبر، حرية أكثر"},
        {IAP_NAME_2, "رزمة نقود"},
        {IAP_DESCRIPTION_2, "الجشع جيد"},
        {IAP_NAME_3, "تعاونية الحرب"},
        {IAP_DESCRIPTION_3, "القوة الغاشمة هي الأفضل"},
        {IAP_NAME_4, "صندوق الرئيس السري"},
        {IAP_DESCRIPTION_4, "الديمقراطية قادمة"},
        {IAP_NAME_5, "دعم حكومي"},
        {IAP_DESCRIPTION_5, "هل شم أحدكم رائحة النفط؟"},
        {IAP_NAME_7, "مغناطيس دائم"},
        {IAP_DESCRIPTION_7, "المال يجذب المال"},
    });
    // Returning the static by reference avoids copying the table on each call.
    return texts;
}
