/*
 * Holds the Brazilian Portuguese texts and merges them, through translation(), into a table that
 * is built once and then shared by callers. It covers achievements, mini-missions, briefings, the
 * rating prompt and the store products numbered 1 to 5 and 7. Notifications, server responses,
 * account windows and product 29 have no entry in the list, so their wording is not decided here.
 */
#include "language/languages.h"

// The first call pays for building the table; later calls only return a reference to it. If
// building throws, the static stays uninitialised and the next call tries again.
const LangTable& BraziliznLang::_mylang_dic() {
    // Keys tie a text to its use, so the order of the rows is only for the reader, but a text
    // moved to another key changes what the player sees. Briefings start in lower case, while
    // achievements start with a capital or a digit; keep that split when adding rows. BRIF_XXX_13
    // repeats the text of BRIF_PROTECT_CONVOY and BRIF_XXX_15 that of BRIF_ELIMINATE_DR_EVIL, so a
    // new wording for one has to be made in both rows to stay consistent.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Tutorial concluído"},
        {ACH_VETERAN, "Todas as fases desbloqueadas"},
        {ACH_EAGLE, "500 unidades aéreas inimigas destruídas"},
        {ACH_SHARK, "500 unidades navais inimigas destruídas"},
        {ACH_ANT_BEAR, "1000 unidades terrestres inimigas destruídas"},
        {ACH_TRUCKER, "1000 km de voo"},
        {ACH_COLLECTOR, "Compre todos os helicópteros da loja"},
        {ACH_ARMORER, "Compre todas as armas da loja"},
        {ACH_BROTHERS_IN_ARMS, "Conectado ao Facebook"},
        {ACH_WARBLER, "Pontuação postada no Twitter"},
        {ACH_SCROOGE_MCDUCK, "500000 moedas coletadas"},
        {ACH_CHEER_UP, "Morra 100 vezes"},
        {ACH_FAN, "Jogue por 10 horas"},
        {ACH_ONE_MILLION_CLUB, "Faça 1 milhão de pontos"},
        {ACH_TRAIN_DRIVER, "Destrua o trem"},
        {ACH_CAPTAIN, "Escolte o navio sem danos"},
        {ACH_IMPATIENT, "Use um reforço 10 vezes"},
        {ACH_HIGHLANDER, "Reviva 10 vezes"},
        {ACH_HELICALYPSE_NOW, "Use o reforço nuclear pela primeira vez"},
        {ACH_HELINATOR, "Use o reforço de defesa pela primeira vez"},
        {ACH_HELI_TUMLAK, "Termine uma fase sem morrer"},
        {ACH_TROPIC_COPTER, "Morra três vezes na mesma partida"},
        {ACH_RUSH_HELI, "Use o reforço de velocidade pela primeira vez"},
        {ACH_RAMBO, "Termine todas as fases"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Percorra X%nX metros nesta fase"},
        {MINI_ACH_METERS_IN_ONE_GO, "Percorra X%nX metros em um voo"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Destrua X%nX inimigos nesta fase"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Destrua X%nX inimigos em um voo"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Colete X%nX moedas nesta fase"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Colete X%nX moedas em um voo"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "derrube o helicóptero inimigo"},
        {BRIF_DESTROY_WARSHIPS, "afunde os navios de guerra"},
        {BRIF_DESTROY_ARTILLERY, "arrase a artilharia"},
        {BRIF_PROTECT_CONVOY, "proteja o comboio"},
        {BRIF_DESTROY_SUBMARINE, "afunde o submarino"},
        {BRIF_DEMOLISH_PRISON, "ponha a prisão abaixo"},
        {BRIF_DESTROY_TRAIN, "destrua o trem"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "derrube os aviões militares"},
        {BRIF_PREVENT_ENEMY_LOADING, "impeça o carregamento inimigo"},
        {BRIF_ELIMINATE_DR_EVIL, "acabe com o Dr. Evil"},
        {BRIF_XXX_11, "destrua os mísseis inimigos"},
        {BRIF_XXX_12, "invada a fortaleza inimiga"},
        {BRIF_XXX_13, "proteja o comboio"},
        {BRIF_XXX_14, "impeça o roubo de recursos"},
        {BRIF_XXX_15, "acabe com o Dr. Evil"},

        // Rating
        {RATE_DESCRIPTION, "Gostou do Skyrend, piloto? Avalie e seja a voz da democracia."},

        // Store products
        {IAP_NAME_1, "Cofrinho"},
        {IAP_DESCRIPTION_1, "Mais poder de fogo, mais liberdade"},
        {IAP_NAME_2, "Maço de dinheiro"},
        {IAP_DESCRIPTION_2, "A ganância é boa"},
        {IAP_NAME_3, "Cooperativa de guerra"},
        {IAP_DESCRIPTION_3, "Nada supera a força bruta"},
        {IAP_NAME_4, "Caixa dois do presidente"},
        {IAP_DESCRIPTION_4, "A democracia está chegando"},
        {IAP_NAME_5, "Apoio do governo"},
        {IAP_DESCRIPTION_5, "Alguém sentiu cheiro de petróleo?"},
        {IAP_NAME_7, "Ímã permanente"},
        {IAP_DESCRIPTION_7, "Dinheiro atrai dinheiro"},
    });
    // The reference points at the static above, not at a temporary, so it stays valid after the
    // method returns.
    return texts;
}
