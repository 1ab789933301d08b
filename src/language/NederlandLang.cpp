/*
 * Provides the Dutch wording for achievements, mini-missions, stage briefings, the rating request
 * and store products. Callers receive one read-only table and search it by key; nothing is
 * computed per lookup here. Numbers, line breaks and the small first letter are added later by
 * LangManager, so the entries hold plain wording with a mark where a number belongs.
 */
#include "language/languages.h"

// C++ initialises a local static once, even if several threads make the first call together; the
// others wait for it to finish. After that the table is constant, so reading it needs no lock.
const LangTable& NederlandLang::_mylang_dic() {
    // The accents in "één" matter: they make it the number one, where "een" would read as the
    // article "a". The word has 3 letters but takes 5 bytes in UTF-8, so lengths have to be
    // counted in letters. The rating text has no line break of its own: getRateText returns it on
    // one line, and getRateBydMax breaks it for a maximum above 0. Store names and descriptions
    // pair up by the number at the end of their keys, so IAP_NAME_3 goes with IAP_DESCRIPTION_3.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Tutorial voltooid"},
        {ACH_VETERAN, "Alle levels vrijgespeeld"},
        {ACH_EAGLE, "500 vijandelijke luchteenheden vernietigd"},
        {ACH_SHARK, "500 vijandelijke marine-eenheden vernietigd"},
        {ACH_ANT_BEAR, "1000 vijandelijke grondeenheden vernietigd"},
        {ACH_TRUCKER, "1000 km gevlogen"},
        {ACH_COLLECTOR, "Koop alle helikopters in de winkel"},
        {ACH_ARMORER, "Koop alle wapens in de winkel"},
        {ACH_BROTHERS_IN_ARMS, "Verbonden met Facebook"},
        {ACH_WARBLER, "Score op Twitter geplaatst"},
        {ACH_SCROOGE_MCDUCK, "500000 munten verzameld"},
        {ACH_CHEER_UP, "Ga 100 keer dood"},
        {ACH_FAN, "Speel in totaal 10 uur"},
        {ACH_ONE_MILLION_CLUB, "Scoor 1 miljoen punten"},
        {ACH_TRAIN_DRIVER, "Vernietig de trein"},
        {ACH_CAPTAIN, "Escorteer het schip zonder schade"},
        {ACH_IMPATIENT, "Gebruik 10 keer een boost"},
        {ACH_HIGHLANDER, "Kom 10 keer weer tot leven"},
        {ACH_HELICALYPSE_NOW, "Gebruik voor het eerst de atoomboost"},
        {ACH_HELINATOR, "Gebruik voor het eerst de verdedigingsboost"},
        {ACH_HELI_TUMLAK, "Voltooi een level zonder dood te gaan"},
        {ACH_TROPIC_COPTER, "Ga drie keer dood in hetzelfde spel"},
        {ACH_RUSH_HELI, "Gebruik voor het eerst de snelheidsboost"},
        {ACH_RAMBO, "Voltooi alle levels"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Vlieg X%nX meter in dit level"},
        {MINI_ACH_METERS_IN_ONE_GO, "Vlieg X%nX meter in één vlucht"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Vernietig X%nX vijanden in dit level"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Vernietig X%nX vijanden in één vlucht"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Verzamel X%nX munten in dit level"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Verzamel X%nX munten in één vlucht"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "haal de helikopter neer"},
        {BRIF_DESTROY_WARSHIPS, "kelder de oorlogsschepen"},
        {BRIF_DESTROY_ARTILLERY, "blaas de artillerie op"},
        {BRIF_PROTECT_CONVOY, "bescherm het konvooi"},
        {BRIF_DESTROY_SUBMARINE, "kelder de onderzeeër"},
        {BRIF_DEMOLISH_PRISON, "sloop de gevangenis"},
        {BRIF_DESTROY_TRAIN, "vernietig de trein"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "schiet de vliegtuigen neer"},
        {BRIF_PREVENT_ENEMY_LOADING, "verhinder het inladen"},
        {BRIF_ELIMINATE_DR_EVIL, "schakel dr. Evil uit"},
        {BRIF_XXX_11, "vernietig de raketten"},
        {BRIF_XXX_12, "bestorm het bolwerk"},
        {BRIF_XXX_13, "bescherm het konvooi"},
        {BRIF_XXX_14, "stop de grondstoffenroof"},
        {BRIF_XXX_15, "schakel dr. Evil uit"},

        // Rating
        {RATE_DESCRIPTION,
         "Vind je Skyrend leuk, piloot? Beoordeel het en wees de stem van de democratie."},

        // Store products
        {IAP_NAME_1, "Spaarvarken"},
        {IAP_DESCRIPTION_1, "Meer vuurkracht, meer vrijheid"},
        {IAP_NAME_2, "Bundel bankbiljetten"},
        {IAP_DESCRIPTION_2, "Hebzucht is goed"},
        {IAP_NAME_3, "Oorlogscoöperatie"},
        {IAP_DESCRIPTION_3, "Brute kracht werkt het best"},
        {IAP_NAME_4, "Zwarte kas van de president"},
        {IAP_DESCRIPTION_4, "De democratie komt eraan"},
        {IAP_NAME_5, "Steun van de regering"},
        {IAP_DESCRIPTION_5, "Ruikt het hier naar olie?"},
        {IAP_NAME_7, "Permanente magneet"},
        {IAP_DESCRIPTION_7, "Geld trekt geld aan"},
    });
    // The same object comes back from each call, so its address can serve to tell which language
    // is in use.
    return texts;
}
