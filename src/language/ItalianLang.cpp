/*
 * Holds the Italian texts as one table from key to text, covering achievements, mini-missions,
 * stage briefings, the rating request and store products. The table is built on the first request,
 * and the same one is handed out afterwards. LangManager reads the table in use through a pointer
 * and does any fitting on the way out: the number, the line breaks and the small first letter.
 */
#include "language/languages.h"

// The keys are shared names that LangManager also looks up, such as MINI_COLLECT_COINS_IN_ONE_GO,
// so a wording can change here without touching the callers. LangManager turns a key that is
// absent from its table into an empty text and reports no error.
const LangTable& ItalianLang::_mylang_dic() {
    // The mark X%nX has to stay whole in the mini-mission texts, because LangManager passes them
    // to withNumber together with the number. Briefings start with a small letter here since
    // getMasBrif returns them as stored; mission texts can start with a capital, as fitted makes
    // it small. Briefings 13 and 15 repeat the wording of 4 and 10, so a change to one usually
    // concerns its twin.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Tutorial completato"},
        {ACH_VETERAN, "Tutti i livelli sbloccati"},
        {ACH_EAGLE, "500 unità aeree nemiche distrutte"},
        {ACH_SHARK, "500 unità navali nemiche distrutte"},
        {ACH_ANT_BEAR, "1000 unità terrestri nemiche distrutte"},
        {ACH_TRUCKER, "1000 km percorsi in volo"},
        {ACH_COLLECTOR, "Compra tutti gli elicotteri del negozio"},
        {ACH_ARMORER, "Compra tutte le armi del negozio"},
        {ACH_BROTHERS_IN_ARMS, "Connesso a Facebook"},
        {ACH_WARBLER, "Punteggio pubblicato su Twitter"},
        {ACH_SCROOGE_MCDUCK, "500000 monete raccolte"},
        {ACH_CHEER_UP, "Muori 100 volte"},
        {ACH_FAN, "Gioca per 10 ore"},
        {ACH_ONE_MILLION_CLUB, "Totalizza 1 milione di punti"},
        {ACH_TRAIN_DRIVER, "Distruggi il treno"},
        {ACH_CAPTAIN, "Scorta la nave senza danni"},
        {ACH_IMPATIENT, "Usa un bonus 10 volte"},
        {ACH_HIGHLANDER, "Torna in vita 10 volte"},
        {ACH_HELICALYPSE_NOW, "Usa il bonus nucleare per la prima volta"},
        {ACH_HELINATOR, "Usa il bonus difesa per la prima volta"},
        {ACH_HELI_TUMLAK, "Completa un livello senza morire"},
        {ACH_TROPIC_COPTER, "Muori tre volte nella stessa partita"},
        {ACH_RUSH_HELI, "Usa il bonus velocità per la prima volta"},
        {ACH_RAMBO, "Completa tutti i livelli"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Percorri X%nX metri in questo livello"},
        {MINI_ACH_METERS_IN_ONE_GO, "Percorri X%nX metri in un volo"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Distruggi X%nX nemici in questo livello"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Distruggi X%nX nemici in un volo"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Raccogli X%nX monete in questo livello"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Raccogli X%nX monete in un volo"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "abbatti l'elicottero nemico"},
        {BRIF_DESTROY_WARSHIPS, "affonda le navi da guerra"},
        {BRIF_DESTROY_ARTILLERY, "annienta l'artiglieria"},
        {BRIF_PROTECT_CONVOY, "proteggi il convoglio"},
        {BRIF_DESTROY_SUBMARINE, "affonda il sottomarino"},
        {BRIF_DEMOLISH_PRISON, "demolisci la prigione"},
        {BRIF_DESTROY_TRAIN, "distruggi il treno"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "abbatti gli aerei da guerra"},
        {BRIF_PREVENT_ENEMY_LOADING, "blocca il carico nemico"},
        {BRIF_ELIMINATE_DR_EVIL, "elimina il dottor Evil"},
        {BRIF_XXX_11, "distruggi i missili nemici"},
        {BRIF_XXX_12, "espugna il forte nemico"},
        {BRIF_XXX_13, "proteggi il convoglio"},
        {BRIF_XXX_14, "sventa il furto delle risorse"},
        {BRIF_XXX_15, "elimina il dottor Evil"},

        // Rating
        {RATE_DESCRIPTION, "Ti piace Skyrend, pilota? Votalo e sii la voce della democrazia."},

        // Store products
        {IAP_NAME_1, "Salvadanaio"},
        {IAP_DESCRIPTION_1, "Più potenza di fuoco, più libertà"},
        {IAP_NAME_2, "Mazzetta di banconote"},
        {IAP_DESCRIPTION_2, "L'avidità è giusta"},
        {IAP_NAME_3, "Cooperativa di guerra"},
        {IAP_DESCRIPTION_3, "Niente batte la forza bruta"},
        {IAP_NAME_4, "Fondi neri del presidente"},
        {IAP_DESCRIPTION_4, "La democrazia è in arrivo"},
        {IAP_NAME_5, "Sostegno del governo"},
        {IAP_DESCRIPTION_5, "Qualcuno ha fiutato il petrolio?"},
        {IAP_NAME_7, "Magnete permanente"},
        {IAP_DESCRIPTION_7, "Il denaro attira denaro"},
    });
    // The table is static, so a caller may keep its address after the call.
    return texts;
}
