#include "language/languages.h"

const LangTable& SpanishLang::_mylang_dic() {
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Tutorial completado"},
        {ACH_VETERAN, "Todos los niveles desbloqueados"},
        {ACH_EAGLE, "500 unidades aéreas enemigas destruidas"},
        {ACH_SHARK, "500 unidades navales enemigas destruidas"},
        {ACH_ANT_BEAR, "1000 unidades terrestres enemigas destruidas"},
        {ACH_TRUCKER, "1000 km de vuelo"},
        {ACH_COLLECTOR, "Compra todos los helicópteros de la tienda"},
        {ACH_ARMORER, "Compra todas las armas de la tienda"},
        {ACH_BROTHERS_IN_ARMS, "Conectado a Facebook"},
        {ACH_WARBLER, "Puntuación publicada en Twitter"},
        {ACH_SCROOGE_MCDUCK, "500000 monedas recogidas"},
        {ACH_CHEER_UP, "Muere 100 veces"},
        {ACH_FAN, "Juega durante 10 horas"},
        {ACH_ONE_MILLION_CLUB, "Consigue 1 millón de puntos"},
        {ACH_TRAIN_DRIVER, "Destruye el tren"},
        {ACH_CAPTAIN, "Escolta el barco sin que sufra daños"},
        {ACH_IMPATIENT, "Usa un refuerzo 10 veces"},
        {ACH_HIGHLANDER, "Revive 10 veces"},
        {ACH_HELICALYPSE_NOW, "Usa por primera vez el refuerzo nuclear"},
        {ACH_HELINATOR, "Usa por primera vez el refuerzo de defensa"},
        {ACH_HELI_TUMLAK, "Termina un nivel sin morir"},
        {ACH_TROPIC_COPTER, "Muere tres veces en la misma partida"},
        {ACH_RUSH_HELI, "Usa por primera vez el refuerzo de velocidad"},
        {ACH_RAMBO, "Termina todos los niveles"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Recorre X%nX metros en este nivel"},
        {MINI_ACH_METERS_IN_ONE_GO, "Recorre X%nX metros en un vuelo"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Destruye X%nX enemigos en este nivel"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Destruye X%nX enemigos en un vuelo"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Recoge X%nX monedas en este nivel"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Recoge X%nX monedas en un vuelo"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "derriba el helicóptero enemigo"},
        {BRIF_DESTROY_WARSHIPS, "hunde los buques de guerra"},
        {BRIF_DESTROY_ARTILLERY, "arrasa la artillería"},
        {BRIF_PROTECT_CONVOY, "protege el convoy"},
        {BRIF_DESTROY_SUBMARINE, "hunde el submarino"},
        {BRIF_DEMOLISH_PRISON, "echa abajo la prisión"},
        {BRIF_DESTROY_TRAIN, "destruye el tren"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "derriba los aviones de combate"},
        {BRIF_PREVENT_ENEMY_LOADING, "frena el embarque enemigo"},
        {BRIF_ELIMINATE_DR_EVIL, "acaba con el Dr. Evil"},
        {BRIF_XXX_11, "destruye los misiles enemigos"},
        {BRIF_XXX_12, "asalta la fortaleza enemiga"},
        {BRIF_XXX_13, "protege el convoy"},
        {BRIF_XXX_14, "impide el robo de recursos"},
        {BRIF_XXX_15, "acaba con el Dr. Evil"},

        // Rating
        {RATE_DESCRIPTION, "¿Te gusta Skyrend, piloto? Valóralo y sé la voz de la democracia."},

        // Store products
        {IAP_NAME_1, "Alcancía"},
        {IAP_DESCRIPTION_1, "Más potencia de fuego, más libertad"},
        {IAP_NAME_2, "Fajo de billetes"},
        {IAP_DESCRIPTION_2, "La codicia es buena"},
        {IAP_NAME_3, "Cooperativa de guerra"},
        {IAP_DESCRIPTION_3, "Nada como la fuerza bruta"},
        {IAP_NAME_4, "Fondo secreto del presidente"},
        {IAP_DESCRIPTION_4, "La democracia está en camino"},
        {IAP_NAME_5, "Apoyo del gobierno"},
        {IAP_DESCRIPTION_5, "Huele a petróleo, ¿no?"},
        {IAP_NAME_7, "Imán permanente"},
        {IAP_DESCRIPTION_7, "El dinero llama al dinero"},
    });
    return texts;
}
