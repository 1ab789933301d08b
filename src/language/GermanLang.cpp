/*
 * Contains the German texts, from achievements through briefings to store products, and serves
 * them as one table built on demand. The listed pairs pass through translation() before they are
 * stored, so the result, not the bare list, is what callers see. Product 29, notifications, server
 * responses and account windows have no German entry.
 */
#include "language/languages.h"

// The table is kept for the rest of the run once built, so repeated lookups through this method
// cost no rebuild. Switching to another language and back would return the same object.
const LangTable& GermanLang::_mylang_dic() {
    // In the mini-missions the verb comes first and X%nX stands before a plural noun, as in
    // "Sammle X%nX Münzen", so the text reads properly for numbers above one. The pairs IN_LEVEL
    // and IN_ONE_GO differ only in the ending, and swapping them would tell the player the wrong
    // condition. Briefings are short commands that begin in lower case, though nouns inside them
    // keep their German capital. Store names and descriptions share a number, so IAP_NAME_7 and
    // IAP_DESCRIPTION_7 should be edited together.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Tutorial abgeschlossen"},
        {ACH_VETERAN, "Alle Level freigeschaltet"},
        {ACH_EAGLE, "500 feindliche Lufteinheiten zerstört"},
        {ACH_SHARK, "500 feindliche Marineeinheiten zerstört"},
        {ACH_ANT_BEAR, "1000 feindliche Bodeneinheiten zerstört"},
        {ACH_TRUCKER, "1000 km geflogen"},
        {ACH_COLLECTOR, "Kaufe alle Hubschrauber im Shop"},
        {ACH_ARMORER, "Kaufe alle Waffen im Shop"},
        {ACH_BROTHERS_IN_ARMS, "Mit Facebook verbunden"},
        {ACH_WARBLER, "Ergebnis auf Twitter gepostet"},
        {ACH_SCROOGE_MCDUCK, "500000 Münzen gesammelt"},
        {ACH_CHEER_UP, "Stirb 100-mal"},
        {ACH_FAN, "Spiele insgesamt 10 Stunden"},
        {ACH_ONE_MILLION_CLUB, "Erziele 1 Million Punkte"},
        {ACH_TRAIN_DRIVER, "Zerstöre den Zug"},
        {ACH_CAPTAIN, "Eskortiere das Schiff ohne Schaden"},
        {ACH_IMPATIENT, "Nutze 10-mal einen Boost"},
        {ACH_HIGHLANDER, "Lass dich 10-mal wiederbeleben"},
        {ACH_HELICALYPSE_NOW, "Nutze zum ersten Mal den Atom-Boost"},
        {ACH_HELINATOR, "Nutze zum ersten Mal den Schutz-Boost"},
        {ACH_HELI_TUMLAK, "Beende ein Level, ohne zu sterben"},
        {ACH_TROPIC_COPTER, "Stirb dreimal im selben Spiel"},
        {ACH_RUSH_HELI, "Nutze zum ersten Mal den Tempo-Boost"},
        {ACH_RAMBO, "Schließe alle Level ab"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Fliege X%nX Meter in diesem Level"},
        {MINI_ACH_METERS_IN_ONE_GO, "Fliege X%nX Meter am Stück"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Besiege X%nX Gegner in diesem Level"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Besiege X%nX Gegner in einem Flug"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Sammle X%nX Münzen in diesem Level"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Sammle X%nX Münzen in einem Flug"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "hol den Hubschrauber runter"},
        {BRIF_DESTROY_WARSHIPS, "versenke die Kriegsschiffe"},
        {BRIF_DESTROY_ARTILLERY, "zerlege die Artillerie"},
        {BRIF_PROTECT_CONVOY, "beschütze den Konvoi"},
        {BRIF_DESTROY_SUBMARINE, "versenke das U-Boot"},
        {BRIF_DEMOLISH_PRISON, "mach das Gefängnis platt"},
        {BRIF_DESTROY_TRAIN, "stoppe den Zug"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "hol die Kampfjets runter"},
        {BRIF_PREVENT_ENEMY_LOADING, "stoppe die Verladung"},
        {BRIF_ELIMINATE_DR_EVIL, "schalte Dr. Evil aus"},
        {BRIF_XXX_11, "zerstöre die Raketen"},
        {BRIF_XXX_12, "stürme die Festung"},
        {BRIF_XXX_13, "beschütze den Konvoi"},
        {BRIF_XXX_14, "stoppe die Rohstoffdiebe"},
        {BRIF_XXX_15, "schalte Dr. Evil aus"},

        // Rating
        {RATE_DESCRIPTION,
         "Gefällt dir Skyrend, Pilot? Bewerte es und sei die Stimme der Demokratie."},

        // Store products
        {IAP_NAME_1, "Sparschwein"},
        {IAP_DESCRIPTION_1, "Mehr Feuerkraft, mehr Freiheit"},
        {IAP_NAME_2, "Geldbündel"},
        {IAP_DESCRIPTION_2, "Gier ist gut"},
        {IAP_NAME_3, "Kriegsgenossenschaft"},
        {IAP_DESCRIPTION_3, "Rohe Gewalt hilft am besten"},
        {IAP_NAME_4, "Schwarze Kasse des Präsidenten"},
        {IAP_DESCRIPTION_4, "Die Demokratie kommt"},
        {IAP_NAME_5, "Staatshilfe"},
        {IAP_DESCRIPTION_5, "Riecht es hier nach Öl?"},
        {IAP_NAME_7, "Dauermagnet"},
        {IAP_DESCRIPTION_7, "Zieht Geld magisch an"},
    });
    // By this point texts is complete, so no caller can see a half-filled table.
    return texts;
}
