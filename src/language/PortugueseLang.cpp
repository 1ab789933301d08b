/*
 * Contains the Portuguese texts for achievements, mini-missions, stage briefings, the rating
 * request and store products. The function builds the table at its first call and afterwards only
 * returns it. The entries are fixed wording; a mission's number is put in at lookup time, so one
 * entry serves all the goals of its kind.
 */
#include "language/languages.h"

// Building on demand means a language that is never asked for costs no table at run time. It also
// avoids depending on the order in which global objects of different source files are initialised.
const LangTable& PortugueseLang::_mylang_dic() {
    // The wording is European Portuguese and speaks to the player as "tu". There "comboio" is a
    // train, so the convoy briefings say "comboio naval" to stay distinct from "destrói o
    // comboio", the train stage; dropping "naval" would mix the two up. The convoy and Dr. Evil
    // briefings each appear twice, under an earlier key and under BRIF_XXX_13 or BRIF_XXX_15.
    // "Íman" starts with a letter that takes two bytes in UTF-8, so making a first letter small
    // cannot be done on a single byte.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Concluíste o tutorial"},
        {ACH_VETERAN, "Desbloqueaste todos os níveis"},
        {ACH_EAGLE, "500 unidades aéreas inimigas destruídas"},
        {ACH_SHARK, "500 unidades navais inimigas destruídas"},
        {ACH_ANT_BEAR, "1000 unidades terrestres inimigas destruídas"},
        {ACH_TRUCKER, "1000 km percorridos no ar"},
        {ACH_COLLECTOR, "Compra todos os helicópteros da loja"},
        {ACH_ARMORER, "Compra todas as armas da loja"},
        {ACH_BROTHERS_IN_ARMS, "Ligado ao Facebook"},
        {ACH_WARBLER, "Pontuação publicada no Twitter"},
        {ACH_SCROOGE_MCDUCK, "500000 moedas recolhidas"},
        {ACH_CHEER_UP, "Morre 100 vezes"},
        {ACH_FAN, "Joga durante 10 horas"},
        {ACH_ONE_MILLION_CLUB, "Faz 1 milhão de pontos"},
        {ACH_TRAIN_DRIVER, "Destrói o comboio"},
        {ACH_CAPTAIN, "Escolta o navio sem danos"},
        {ACH_IMPATIENT, "Usa um reforço 10 vezes"},
        {ACH_HIGHLANDER, "Ressuscita 10 vezes"},
        {ACH_HELICALYPSE_NOW, "Usa o reforço nuclear pela primeira vez"},
        {ACH_HELINATOR, "Usa o reforço de defesa pela primeira vez"},
        {ACH_HELI_TUMLAK, "Termina um nível sem morrer"},
        {ACH_TROPIC_COPTER, "Morre três vezes no mesmo jogo"},
        {ACH_RUSH_HELI, "Usa o reforço de velocidade pela primeira vez"},
        {ACH_RAMBO, "Termina todos os níveis"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Percorre X%nX metros neste nível"},
        {MINI_ACH_METERS_IN_ONE_GO, "Percorre X%nX metros num só voo"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Destrói X%nX inimigos neste nível"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Destrói X%nX inimigos num só voo"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Recolhe X%nX moedas neste nível"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Recolhe X%nX moedas num só voo"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "abate o helicóptero inimigo"},
        {BRIF_DESTROY_WARSHIPS, "afunda os navios de guerra"},
        {BRIF_DESTROY_ARTILLERY, "arrasa a artilharia"},
        {BRIF_PROTECT_CONVOY, "protege o comboio naval"},
        {BRIF_DESTROY_SUBMARINE, "afunda o submarino"},
        {BRIF_DEMOLISH_PRISON, "deita a prisão abaixo"},
        {BRIF_DESTROY_TRAIN, "destrói o comboio"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "abate os aviões militares"},
        {BRIF_PREVENT_ENEMY_LOADING, "trava o carregamento inimigo"},
        {BRIF_ELIMINATE_DR_EVIL, "acaba com o Dr. Evil"},
        {BRIF_XXX_11, "destrói os mísseis inimigos"},
        {BRIF_XXX_12, "toma o reduto inimigo"},
        {BRIF_XXX_13, "protege o comboio naval"},
        {BRIF_XXX_14, "impede o roubo de recursos"},
        {BRIF_XXX_15, "acaba com o Dr. Evil"},

        // Rating
        {RATE_DESCRIPTION, "Gostas do Skyrend, piloto? Avalia-o e sê a voz da democracia."},

        // Store products
        {IAP_NAME_1, "Mealheiro"},
        {IAP_DESCRIPTION_1, "Mais poder de fogo, mais liberdade"},
        {IAP_NAME_2, "Maço de notas"},
        {IAP_DESCRIPTION_2, "A ganância é boa"},
        {IAP_NAME_3, "Cooperativa de guerra"},
        {IAP_DESCRIPTION_3, "A força bruta é a melhor"},
        {IAP_NAME_4, "Saco azul do presidente"},
        {IAP_DESCRIPTION_4, "A democracia vem a caminho"},
        {IAP_NAME_5, "Apoio do governo"},
        {IAP_DESCRIPTION_5, "Cheira-te a petróleo?"},
        {IAP_NAME_7, "Íman permanente"},
        {IAP_DESCRIPTION_7, "Dinheiro chama dinheiro"},
    });
    // Callers get read access only; a changed text has to be changed in the list above.
    return texts;
}
