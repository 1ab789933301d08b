/*
 * Gives the Polish texts for achievements, mini-missions and store products, in a table set up
 * once on first use and only read from then on.
 */
#include "language/languages.h"

// The list below has no briefing or rating entries. getMasBrif still returns fifteen texts for any
// table, with an empty one at each position whose key the finished table lacks, so stage positions
// do not shift.
const LangTable& PolishLang::_mylang_dic() {
    // Polish nouns change form with the number before them: 1 moneta, 2 monety, 5 monet. The enemy
    // and coin texts put X%nX at the end after a colon, so the wording stays right for any number,
    // and the distance texts use the abbreviation "m", which does not change. Keep this layout
    // when rewording them.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Samouczek ukończony"},
        {ACH_VETERAN, "Wszystkie poziomy odblokowane"},
        {ACH_EAGLE, "Zniszczono 500 wrogich jednostek powietrznych"},
        {ACH_SHARK, "Zniszczono 500 wrogich jednostek morskich"},
        {ACH_ANT_BEAR, "Zniszczono 1000 wrogich jednostek lądowych"},
        {ACH_TRUCKER, "Pokonano 1000 km w powietrzu"},
        {ACH_COLLECTOR, "Kup wszystkie śmigłowce w sklepie"},
        {ACH_ARMORER, "Kup całą broń w sklepie"},
        {ACH_BROTHERS_IN_ARMS, "Połączono z Facebookiem"},
        {ACH_WARBLER, "Wynik opublikowany na Twitterze"},
        {ACH_SCROOGE_MCDUCK, "Zebrano 500000 monet"},
        {ACH_CHEER_UP, "Zgiń 100 razy"},
        {ACH_FAN, "Spędź w grze 10 godzin"},
        {ACH_ONE_MILLION_CLUB, "Zdobądź 1 milion punktów"},
        {ACH_TRAIN_DRIVER, "Zniszcz pociąg"},
        {ACH_CAPTAIN, "Eskortuj statek bez uszkodzeń"},
        {ACH_IMPATIENT, "Użyj bonusu 10 razy"},
        {ACH_HIGHLANDER, "Wróć do życia 10 razy"},
        {ACH_HELICALYPSE_NOW, "Użyj po raz pierwszy bonusu nuklearnego"},
        {ACH_HELINATOR, "Użyj po raz pierwszy bonusu obrony"},
        {ACH_HELI_TUMLAK, "Ukończ poziom, nie ginąc ani razu"},
        {ACH_TROPIC_COPTER, "Zgiń trzy razy w jednej grze"},
        {ACH_RUSH_HELI, "Użyj po raz pierwszy bonusu prędkości"},
        {ACH_RAMBO, "Ukończ wszystkie poziomy"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Przeleć X%nX m na tym poziomie"},
        {MINI_ACH_METERS_IN_ONE_GO, "Przeleć X%nX m w jednym locie"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Pokonaj wrogów na tym poziomie: X%nX"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Pokonaj wrogów w jednym locie: X%nX"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Zbierz monety na tym poziomie: X%nX"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Zbierz monety w jednym locie: X%nX"},

        // Store products
        {IAP_NAME_1, "Skarbonka"},
        {IAP_DESCRIPTION_1, "Większa siła ognia, więcej wolności"},
        {IAP_NAME_2, "Plik banknotów"},
        {IAP_DESCRIPTION_2, "Chciwość jest dobra"},
        {IAP_NAME_3, "Spółdzielnia wojenna"},
        {IAP_DESCRIPTION_3, "Nie ma to jak brutalna siła"},
        {IAP_NAME_4, "Tajny fundusz prezydenta"},
        {IAP_DESCRIPTION_4, "Demokracja nadchodzi"},
        {IAP_NAME_5, "Wsparcie rządu"},
        {IAP_DESCRIPTION_5, "Ktoś zwęszył ropę?"},
        {IAP_NAME_7, "Magnes trwały"},
        {IAP_DESCRIPTION_7, "Pieniądz przyciąga pieniądz"},
    });
    // The reference stays good after the call because the table is not an ordinary local.
    return texts;
}
