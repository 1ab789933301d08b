/*
 * Holds the Russian texts: achievements, mini-missions, briefings, the rating request and store
 * products, and also notifications and the account windows with their error messages. They form
 * one constant table, made at the first call and shared afterwards. Which LangManager method
 * fetches an entry decides its final look: getTextByKey makes the first letter small, while
 * getLPText and getSRText return the entry untouched.
 */
#include "language/languages.h"

// Labels in capitals need a method that returns them as stored: getTextByKey would make the first
// letter of "ВОЙТИ" small and leave the rest large. The same holds for full sentences such as the
// notifications, which begin with a capital. Cyrillic letters take two bytes each in UTF-8, so
// "Копилка" has 7 letters and 14 bytes, and any limit on line length has to count letters.
const LangTable& RussianLang::_mylang_dic() {
    // Long texts are split into neighbouring literals, which the compiler joins with nothing
    // between them, so the blank at the end of a piece must stay or two words run together. The
    // limits of 16 characters for a name and 1 to 30 for a password are plain words here and must
    // be edited by hand if the limits change. Enemy and coin missions put X%nX after a colon, so
    // the noun need not agree with the number. "Доктор Зло" appears in two briefings and a
    // notification and should be renamed in all of them together.
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Обучение пройдено"},
        {ACH_VETERAN, "Все уровни открыты"},
        {ACH_EAGLE, "Уничтожено 500 воздушных целей"},
        {ACH_SHARK, "Уничтожено 500 морских целей"},
        {ACH_ANT_BEAR, "Уничтожено 1000 наземных целей"},
        {ACH_TRUCKER, "Пройдено 1000 км в воздухе"},
        {ACH_COLLECTOR, "Купи все вертолёты в магазине"},
        {ACH_ARMORER, "Купи всё оружие в магазине"},
        {ACH_BROTHERS_IN_ARMS, "Facebook подключён"},
        {ACH_WARBLER, "Результат опубликован в Twitter"},
        {ACH_SCROOGE_MCDUCK, "Собрано 500000 монет"},
        {ACH_CHEER_UP, "Погибни 100 раз"},
        {ACH_FAN, "Проведи в игре 10 часов"},
        {ACH_ONE_MILLION_CLUB, "Набери 1 миллион очков"},
        {ACH_TRAIN_DRIVER, "Уничтожь поезд"},
        {ACH_CAPTAIN, "Проведи корабль без повреждений"},
        {ACH_IMPATIENT, "Используй бустер 10 раз"},
        {ACH_HIGHLANDER, "Воскресни 10 раз"},
        {ACH_HELICALYPSE_NOW, "Впервые примени ядерный бустер"},
        {ACH_HELINATOR, "Впервые примени бустер защиты"},
        {ACH_HELI_TUMLAK, "Пройди уровень, ни разу не погибнув"},
        {ACH_TROPIC_COPTER, "Погибни трижды за одну игру"},
        {ACH_RUSH_HELI, "Впервые примени бустер скорости"},
        {ACH_RAMBO, "Пройди все уровни"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Пролети X%nX м на этом уровне"},
        {MINI_ACH_METERS_IN_ONE_GO, "Пролети X%nX м за вылет"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Уничтожь врагов на этом уровне: X%nX"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Уничтожь врагов за вылет: X%nX"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Собери монет на этом уровне: X%nX"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Собери монет за вылет: X%nX"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "сбей вражеский вертолёт"},
        {BRIF_DESTROY_WARSHIPS, "потопи военные корабли"},
        {BRIF_DESTROY_ARTILLERY, "разнеси артиллерию"},
        {BRIF_PROTECT_CONVOY, "защити конвой"},
        {BRIF_DESTROY_SUBMARINE, "потопи подлодку"},
        {BRIF_DEMOLISH_PRISON, "снеси тюрьму"},
        {BRIF_DESTROY_TRAIN, "взорви поезд"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "сбей военные самолёты"},
        {BRIF_PREVENT_ENEMY_LOADING, "сорви погрузку врага"},
        {BRIF_ELIMINATE_DR_EVIL, "уничтожь доктора Зло"},
        {BRIF_XXX_11, "уничтожь ракеты врага"},
        {BRIF_XXX_12, "возьми крепость врага"},
        {BRIF_XXX_13, "защити конвой"},
        {BRIF_XXX_14, "не дай украсть ресурсы"},
        {BRIF_XXX_15, "уничтожь доктора Зло"},

        // Rating
        {RATE_DESCRIPTION, "Нравится игра, пилот? Оцени её и стань голосом демократии."},

        // Store products
        {IAP_NAME_1, "Копилка"},
        {IAP_DESCRIPTION_1, "Больше огня — больше свободы"},
        {IAP_NAME_2, "Пачка денег"},
        {IAP_DESCRIPTION_2, "Жадность — это хорошо"},
        {IAP_NAME_3, "Военный кооператив"},
        {IAP_DESCRIPTION_3, "Грубая сила — лучшее средство"},
        {IAP_NAME_4, "Чёрная касса президента"},
        {IAP_DESCRIPTION_4, "Демократия уже близко"},
        {IAP_NAME_5, "Поддержка правительства"},
        {IAP_DESCRIPTION_5, "Кто-то почуял нефть?"},
        {IAP_NAME_7, "Вечный магнит"},
        {IAP_DESCRIPTION_7, "Деньги к деньгам"},

        // Notifications
        {LP_DAYS_3, "Пилот! Твой вертолёт уже начал ржаветь. Срочно в бой — враг не дремлет!"},
        {LP_DAYS_7,
         "Пилот! Доктор Зло начал вторжение. Механик уже прогрел двигатель — запрыгивай!"},
        {LP_DAYS_14, "Пилот! Враг наступает! Твой вертолёт нужен в бою! Тревога! Тревога!"},
        {LP_IAP_1, "Распродажа! Редкий шанс купить золото по самой низкой цене. Время ограничено!"},
        {LP_IAP_2, "Скидки! Небывалое праздничное снижение цен на золото. Не пропусти!"},
        {LP_IAP_3,
         "Халява! Последний день акции! Ещё можно догнать тех умников, что купили золото по "
         "дешёвке. Не тормози!"},

        // Account windows
        {AU_MAIN_M_SIGN_IN, " ВХОД"},
        {AU_MAIN_M_REGISTER, "РЕГИСТРАЦИЯ"},
        {AU_SU_EMAIL, "Эл. почта"},
        {AU_SU_PASSWORD, "Пароль"},
        {AU_SU_DESCCRIPTION_LABEL,
         "Регистрация позволяет сохранять прогресс игры на наших серверах. Ты сможешь играть на "
         "разных устройствах и восстановить данные после переустановки игры"},
        {AU_SU_PLAYERNAME, "Имя пилота"},
        {AU_SU_BUTTON_LABEL, "РЕГИСТРАЦИЯ"},
        {AU_SU_ERR_EMAIL_DUBL_TEXT, "Этот адрес уже занят. Укажи другой или восстанови пароль."},
        {AU_SU_ERR_EMAIL_NOTTRUE_TEXT, "Неверный адрес почты"},
        {AU_SU_ERR_USERNAME_NOTTRUE_TEXT, "Слишком длинное имя (не более 16 символов)"},
        {AU_SU_ERR_PASSWORD_NOTTRUE_TEXT, "Длина пароля должна быть от 1 до 30 символов"},
        {AU_ALL_ERR_SERVER_ERR_TEXT, "Временная ошибка сервера. Попробуй позже :("},
        {AU_LOGIN_BUTTON_LABEL, "ВОЙТИ"},
        {AU_LOGIN_FORGOT_PASSWORD_LABEL, "Не помнишь пароль?"},
        {AU_LOGIN_DESCCRIPTION_LABEL,
         "Если у тебя уже есть аккаунт пилота, войди в него. Текущий прогресс на этом устройстве "
         "будет навсегда заменён данными с сервера."},
        {AU_LOGIN_EMAIL_OR_PASSS_NOTTRUE_TEXT,
         "Неверная почта или пароль. Проверь, нет ли опечаток!"},
        {AU_FORGOT_DESCCRIPTION_LABEL, "Новый пароль придёт на твою почту…"},
        {AU_FORGOT_SUCCESS_LABEL, "Проверь почту — новый пароль отправлен :)"},
        {AU_FORGOT_EMAIL_NOTTTRUE_TEXT, "Этот адрес почты не зарегистрирован в нашей базе."},
        {AU_FORGOT_BUTTON_LABEL, "ОТПРАВИТЬ"},
        {AU_SUO_BUTTON_LABEL, "ВЫЙТИ"},
        {AU_MAIN_INTERNET_ERR, "нет соединения с интернетом :("},
    });
    // No texts are copied here; the caller shares the table, which lives until the program ends.
    return texts;
}
