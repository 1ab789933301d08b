#include "language/languages.h"

const LangTable& TurkishLang::_mylang_dic() {
    static const LangTable texts = translation({
        // Achievements
        {ACH_FIRST_BLOOD, "Eğitim tamamlandı"},
        {ACH_VETERAN, "Tüm bölümler açıldı"},
        {ACH_EAGLE, "500 düşman hava birimi yok edildi"},
        {ACH_SHARK, "500 düşman deniz birimi yok edildi"},
        {ACH_ANT_BEAR, "1000 düşman kara birimi yok edildi"},
        {ACH_TRUCKER, "1000 km uçuldu"},
        {ACH_COLLECTOR, "Mağazadaki tüm helikopterleri satın al"},
        {ACH_ARMORER, "Mağazadaki tüm silahları satın al"},
        {ACH_BROTHERS_IN_ARMS, "Facebook bağlantısı kuruldu"},
        {ACH_WARBLER, "Skor Twitter'da paylaşıldı"},
        {ACH_SCROOGE_MCDUCK, "500000 altın toplandı"},
        {ACH_CHEER_UP, "100 kez öl"},
        {ACH_FAN, "Oyunda 10 saat geçir"},
        {ACH_ONE_MILLION_CLUB, "1 milyon puan yap"},
        {ACH_TRAIN_DRIVER, "Treni yok et"},
        {ACH_CAPTAIN, "Gemiye hasar aldırmadan eşlik et"},
        {ACH_IMPATIENT, "10 kez takviye kullan"},
        {ACH_HIGHLANDER, "10 kez yeniden canlan"},
        {ACH_HELICALYPSE_NOW, "Nükleer takviyeyi ilk kez kullan"},
        {ACH_HELINATOR, "Savunma takviyesini ilk kez kullan"},
        {ACH_HELI_TUMLAK, "Bir bölümü ölmeden bitir"},
        {ACH_TROPIC_COPTER, "Aynı oyunda üç kez öl"},
        {ACH_RUSH_HELI, "Hız takviyesini ilk kez kullan"},
        {ACH_RAMBO, "Tüm bölümleri bitir"},

        // Mini-missions
        {MINI_ACH_METERS_IN_LEVEL, "Bu bölümde X%nX metre uç"},
        {MINI_ACH_METERS_IN_ONE_GO, "Tek uçuşta X%nX metre kat et"},
        {MINI_DESTROY_ENEMIES_IN_LEVEL, "Bu bölümde X%nX düşman yok et"},
        {MINI_DESTROY_ENEMIES_IN_ONE_GO, "Tek uçuşta X%nX düşman yok et"},
        {MINI_COLLECT_COINS_IN_LEVEL, "Bu bölümde X%nX altın topla"},
        {MINI_COLLECT_COINS_IN_ONE_GO, "Tek uçuşta X%nX altın topla"},

        // Stage briefings
        {BRIF_DESTROY_ENEMY_HELICOPTER, "düşman helikopterini düşür"},
        {BRIF_DESTROY_WARSHIPS, "savaş gemilerini batır"},
        {BRIF_DESTROY_ARTILLERY, "düşman toplarını yok et"},
        {BRIF_PROTECT_CONVOY, "konvoyu koru"},
        {BRIF_DESTROY_SUBMARINE, "denizaltıyı batır"},
        {BRIF_DEMOLISH_PRISON, "hapishaneyi yık"},
        {BRIF_DESTROY_TRAIN, "treni havaya uçur"},
        {BRIF_DESTROY_MILITARY_AIRCRAFT, "savaş uçaklarını düşür"},
        {BRIF_PREVENT_ENEMY_LOADING, "düşman sevkiyatını engelle"},
        {BRIF_ELIMINATE_DR_EVIL, "Dr. Evil'i ortadan kaldır"},
        {BRIF_XXX_11, "düşman füzelerini yok et"},
        {BRIF_XXX_12, "düşman kalesini ele geçir"},
        {BRIF_XXX_13, "konvoyu koru"},
        {BRIF_XXX_14, "kaynak hırsızlığını engelle"},
        {BRIF_XXX_15, "Dr. Evil'i ortadan kaldır"},

        // Rating
        {RATE_DESCRIPTION, "Skyrend'i sevdin mi, pilot? Oyla ve demokrasinin sesi ol."},

        // Store products
        {IAP_NAME_1, "Kumbara"},
        {IAP_DESCRIPTION_1, "Daha çok ateş gücü, daha çok özgürlük"},
        {IAP_NAME_2, "Bir deste para"},
        {IAP_DESCRIPTION_2, "Açgözlülük iyidir"},
        {IAP_NAME_3, "Savaş kooperatifi"},
        {IAP_DESCRIPTION_3, "En iyisi kaba kuvvet"},
        {IAP_NAME_4, "Başkanın örtülü ödeneği"},
        {IAP_DESCRIPTION_4, "Demokrasi geliyor"},
        {IAP_NAME_5, "Devlet desteği"},
        {IAP_DESCRIPTION_5, "Biri petrol kokusu mu aldı?"},
        {IAP_NAME_7, "Kalıcı mıknatıs"},
        {IAP_DESCRIPTION_7, "Para parayı çeker"},
    });
    return texts;
}
