/*
 * Gives the game its French wording for achievements, mini-missions, briefings, the rating prompt
 * and store products. The list is turned into a full LangTable by translation() on first use, and
 * that one object then serves later calls. Keys for notifications, server responses and account
 * windows are not in the list.
 */
#include "language/languages.h"

// A static local is initialised when control first reaches it, so no table is built for French
// until something asks for it. Since C++11, other threads arriving during that first call wait for
// it to finish.
const LangTable& FrenchLang::_mylang_dic() {
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Tutoriel terminé"},
        {ACH_VETERAN, "Tous les niveaux débloqués"},
        {ACH_EAGLE, "500 unités aériennes ennemies détruites"},
        {ACH_SHARK, "500 unités navales ennemies détruites"},
        {ACH_ANT_BEAR, "1000 unités terrestres ennemies détruites"},
        {ACH_TRUCKER, "1000 km parcourus en vol"},
        {ACH_COLLECTOR, "Achetez tous les hélicoptères de la boutique"},
        {ACH_ARMORER, "Achetez toutes les armes de la boutique"},
        {ACH_BROTHERS_IN_ARMS, "Connecté à Facebook"},
        {ACH_WARBLER, "Scores publiés sur Twitter"},
        {ACH_SCROOGE_MCDUCK, "500000 pièces ramassées"},
        {ACH_CHEER_UP, "Mourez 100 fois"},
        {ACH_FAN, "Jouez pendant 10 heures"},
        {ACH_ONE_MILLION_CLUB, "Marquez 1 million de points"},
        {ACH_TRAIN_DRIVER, "Détruisez le train"},
        {ACH_CAPTAIN, "Escortez le navire sans aucun dégât"},
        {ACH_IMPATIENT, "Utilisez un boost 10 fois"},
        {ACH_HIGHLANDER, "Ressuscitez 10 fois"},
        {ACH_HELICALYPSE_NOW, "Utilisez le boost nucléaire pour la première fois"},
        {ACH_HELINATOR, "Utilisez le boost de défense pour la première fois"},
        {ACH_HELI_TUMLAK, "Terminez un niveau sans mourir"},
        {ACH_TROPIC_COPTER, "Mourez trois fois dans la même partie"},
        {ACH_RUSH_HELI, "Utilisez le boost de vitesse pour la première fois"},
        {ACH_RAMBO, "Terminez tous les niveaux"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Parcourez X%nX mètres dans ce niveau"},
        {MINI_ACH_METERS_IN_ONE_GO, "Parcourez X%nX mètres en un vol"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Détruisez X%nX ennemis dans ce niveau"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Détruisez X%nX ennemis en un vol"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Ramassez X%nX pièces dans ce niveau"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Ramassez X%nX pièces en un vol"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "abattez l'hélico ennemi"},
        {BRIF_DESTROY_WARSHIPS, "coulez les navires de guerre"},
        {BRIF_DESTROY_ARTILLERY, "pulvérisez l'artillerie"},
        {BRIF_PROTECT_CONVOY, "protégez le convoi"},
        {BRIF_DESTROY_SUBMARINE, "coulez le sous-marin"},
        {BRIF_DEMOLISH_PRISON, "rasez la prison"},
        {BRIF_DESTROY_TRAIN, "détruisez le train"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "abattez les avions de combat"},
        {BRIF_PREVENT_ENEMY_LOADING, "bloquez le chargement ennemi"},
        {BRIF_ELIMINATE_DR_EVIL, "éliminez le Dr Evil"},
        {BRIF_XXX_11, "détruisez les missiles ennemis"},
        {BRIF_XXX_12, "prenez la forteresse d'assaut"},
        {BRIF_XXX_13, "protégez le convoi"},
        {BRIF_XXX_14, "empêchez le vol des ressources"},
        {BRIF_XXX_15, "éliminez le Dr Evil"},

        // Rating
        {RATE_DESCRIPTION,
         "Vous aimez Skyrend, pilote\u00a0? Notez-le et soyez la voix de la démocratie."},

        // Store products
        {IAP_NAME_1, "Tirelire"},
        {IAP_DESCRIPTION_1, "Plus de feu, plus de liberté"},
        {IAP_NAME_2, "Liasse de billets"},
        {IAP_DESCRIPTION_2, "La cupidité a du bon"},
        {IAP_NAME_3, "Coopérative de guerre"},
        {IAP_DESCRIPTION_3, "Rien ne vaut la force brute"},
        {IAP_NAME_4, "Caisse noire du président"},
        {IAP_DESCRIPTION_4, "La démocratie arrive"},
        {IAP_NAME_5, "Soutien du gouvernement"},
        {IAP_DESCRIPTION_5, "Ça sent le pétrole, non\u00a0?"},
        {IAP_NAME_7, "Aimant permanent"},
        {IAP_DESCRIPTION_7, "L'argent attire l'argent"},
    });
    // The caller receives the table as const and has to copy it to make changes of its own.
    return texts;
}
