/*
 * Checks that each change of the gem balance is reported to the server once, and that spending is
 * refused when the gems don't suffice. Opening a scene reports the first balance; later gains and
 * expenses each send a body with the number of the transaction before them.
 */
#include "app/controllers/controller_manager.h"
#include "economy/controller/currencies/currency_tracker_controller.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "engine/core/log/errors.h"
#include "tests/game/state_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class HardCurrencyTest : public StateTest {
 protected:
  // Settles first so that reports under way have arrived, then forgets them, so each call returns
  // only what is new since the last.
  std::vector<std::string> TakeReports() {
    Settle();
    std::vector<std::string> bodies;
    for (const auto& request : Server->Requests())
      if (request.Path.find("/hc/") != std::string::npos) bodies.push_back(request.Body);
    Server->ForgetRequests();
    return bodies;
  }
  std::shared_ptr<ControllerManager> OpenScene() {
    const auto controllers = Game->Make<ControllerManager>();
    controllers->DeferredGameStart(*Game->Make<CurrencyTrackerController>());
    controllers->LateTick();
    return controllers;
  }
};

TEST_F(HardCurrencyTest, TheServerHearsOfTheFirstBalanceAndOfEveryChangeOnce) {
  LogInAndLoad();
  GameCurrencies& currencies = State().Currencies;
  currencies.SetHardCurrency(10);
  auto scene = OpenScene();
  EXPECT_THAT(TakeReports(), ElementsAre(R"({"source":"GameStart","amount":10,"last_transaction":0})"));

  currencies.IncrementHC(5);
  EXPECT_THAT(TakeReports(), ElementsAre(R"({"source":"Reward","amount":5,"last_transaction":1})"));

  const auto gems = Game->Make<HardCurrencyManager>();
  EXPECT_TRUE(gems->CanAfford(15));
  EXPECT_FALSE(gems->CanAfford(16));
  // The refused expense leaves no trace: the next report is the one for 4 gems, and 15 - 4 = 11
  // remain.
  EXPECT_THROW(gems->SpendHC(16, "Too much"), InvalidOperationError);
  gems->SpendHC(4, "Workshop Upgrade");
  EXPECT_THAT(TakeReports(), ElementsAre(R"({"item":"Workshop Upgrade","cost":-4,"quantity":1,"last_transaction":2})"));
  EXPECT_EQ(currencies.HardCurrency(), 11);
  // The three reports carried 0, 1 and 2, so the count now stands at 3.
  EXPECT_EQ(currencies.LastHCTransaction, 3);

  // The new scene is made before the assignment lets go of the old one. A balance that was
  // reported already isn't sent again.
  scene = OpenScene();
  EXPECT_THAT(TakeReports(), IsEmpty());
}

}  // namespace
