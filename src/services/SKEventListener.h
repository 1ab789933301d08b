#pragma once
// The door to the shop that sells coins for money. The coin store asks here and looks for the
// answers; a pack that was paid for is delivered once, whenever the shop tells it.
#include <string>
#include <vector>

#include "engine/variables.h"
#include "engine/world.h"

// A real shop. None stands behind the game yet. Its answers come by SKEventListener, at once or
// later; whatever it is not told to close it tells again at the next start.
class CoinShop {
public:
    virtual ~CoinShop() = default;
    virtual void askPrices(const std::vector<std::string>& products) = 0;
    virtual void buy(const std::string& product, int count) = 0;
    virtual void close(const std::string& transaction) = 0;  // the coins are delivered
};

// What all share.
class SKEventListener {
public:
    explicit SKEventListener(World& world) : world_(world) {}

    static constexpr size_t kMostPacks = 6;  // the coin store has no room for more

    CoinShop* shop = nullptr;

    int init_param = 0;  // above 0: the packs below can be sold; below 0: nothing can
    int buy_param = 0;   // above 0: bought, the coins are there; below 0: failed or cancelled
    std::vector<std::string> list_iap_apple_names;  // products, one entry for each pack
    std::vector<std::string> list_iap_apple_cost;   // price texts
    std::vector<int> list_iap_coins;
    std::vector<std::string> list_lang_names, list_lang_desc;

    struct Delivery {
        std::string product;
        int balanceBefore = 0;
    } delivered;  // the last pack

    int init_hb_param = 0;                         // 1: the prices of the sale offers are known
    std::vector<std::string> list_hb_apple_names;  // products
    std::vector<std::string> list_hb_apple_cost;   // their price texts

    // For a shop to use as it likes.
    std::string transactionIDPurchasing, transactionIDPurchased, stat2;
    int init_iap_param = 0, auto_compl_buy = 0;
    std::vector<std::string> list_iap_apple_titles, list_bad_transactions, list_good_transactions;
    std::vector<int> list_iap_sales;
    bool is_sale_avable = false;

    void initParams();
    void buyProduct(const std::string& product, int count);
    void buyHelicSale();  // the helicopter that is on sale

    // --- the shop's answers
    struct Offer {
        std::string product, price;
    };
    void sells(const std::vector<Offer>& offers);  // none: nothing can be sold
    void paid(const std::string& transaction, const std::string& product);
    void refused(const std::string& product);

private:
    void answer(const std::string& product, int result);
    void tellDelivery();  // to all who may want to know

    World& world_;
    std::string asked_;  // the product whose purchase the coin store waits for
};

// What sits on "_IAP".
class SKEventListener_Component final : public Component {
public:
    int MAX_TIMER_SEC_WAIT = 7;
    std::string stat;

    void initParams() { world().shared<SKEventListener>().initParams(); }
    void buyProduct(const std::string& product, int count) {
        world().shared<SKEventListener>().buyProduct(product, count);
    }

private:
    // The coin store may open before the hub gets to asking for prices.
    void wake() override {
        if (!world().shared<SKEventListener>().shop) initParams();
    }
};
