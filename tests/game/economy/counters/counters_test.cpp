/*
 * Compares the currency counters at the edge of the screen with the purse behind them. The purse
 * changes at once, while the counters follow with a count, a sound or coins that fly in, so most
 * checks depend on how much time was played since the change. The fixture sets cap and balances
 * and waits until the counters are at rest. Other tests cover effects that pay nothing, the fading
 * under a bubble and counters that were hidden while the game went on.
 */
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/view/currencies/item_fly_view.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/progress_bar.h"
#include "shop/model/big_currency_effect_manager.h"
#include "tests/game/economy/shown_rewards_fixture.h"

namespace {

using namespace testing;

class Counters : public ShownRewardsTest {
 protected:
  Counters() {
    Enter();
    Purse().SetSoftCurrencyCap(1000);
    Purse().SetSoftCurrency(100);
    Purse().SetHardCurrency(20);
    // Lets the counters come to rest at 100 and 20, the balances from which the tests count.
    Play("seconds 2");
  }

  static MainCurrencyController& Controller() { return Get<MainCurrencyController>(); }
  Object& Part(const std::string& path) const { return *Scenes::FindObject(Panel + path); }
  float Bar(const std::string& block) const { return Part(block + "/Bar").Get<ProgressBar>()->Value(); }
  const ParticleView& Stream(const std::string& fly) const { return Part(fly).Get<ItemFlyView>()->Particle(); }
};

TEST_F(Counters, CountFromTheLastBalanceAndTellWhenThePurseIsFull) {
  EXPECT_THAT(TextsIn(Panel + "SCBlock"), ElementsAre("100", "/ 1,000"));
  // A fifth of the bar is filled even at zero and the rest follows the balance: 0.2 + 0.8 * 100 /
  // 1000 = 0.28. In the same way 350 gives 0.48 below, and an empty purse 0.2.
  EXPECT_FLOAT_EQ(Bar("SCBlock"), 0.28f);

  Purse().SetSoftCurrency(200);
  EXPECT_THAT(Play("frames 2", "sounds"), HasSubstr("ReceiveSC"));
  // About half of a count that takes some 1.5 seconds, hence 150 on the way from 100 to 200. The
  // waits of 1.6 seconds further down outlast a whole count.
  Play("seconds 0.72");
  EXPECT_NEAR(std::stoi(Coins()), 150, 3);
  // A change in the middle of a count first jumps to the balance it was heading for, 200, and then
  // counts on from there.
  Purse().SetSoftCurrency(350);
  EXPECT_EQ(Coins(), "200");
  Play("seconds 1.6");
  EXPECT_EQ(Coins(), "350");
  EXPECT_FLOAT_EQ(Bar("SCBlock"), 0.48f);
  EXPECT_FALSE(IsShown(Panel + "SCBlock/Capped"));

  Purse().SetSoftCurrency(1000);
  Play("seconds 1.6");
  EXPECT_TRUE(IsShown(Panel + "SCBlock/Capped"));
  Purse().SetSoftCurrencyCap(2000);  // with a level
  EXPECT_THAT(TextsIn(Panel + "SCBlock"), ElementsAre("1,000", "/ 2,000"));

  Purse().SetSoftCurrency(0);
  Purse().SetHardCurrency(5);
  // Both currencies fall in the same moment, and just one of the two sounds is played.
  EXPECT_THAT(Play("frames 5", "sounds"), AllOf(HasSubstr("SpendSC"), Not(HasSubstr("SpendHC"))));
  EXPECT_NE(Part("HCBlock/Icon").LocalScale(), Vector2(1, 1)) << "it shakes";
  Play("seconds 1.6");
  EXPECT_EQ(Gems(), "5");
  EXPECT_FLOAT_EQ(Bar("SCBlock"), 0.2f);
  EXPECT_FALSE(IsShown(Panel + "SCBlock/Capped"));
}

TEST_F(Counters, AFullPurseSaysSoInThePlayersLanguage) {
  Play("language German", "seconds 0.3");
  Get<MainCurrencyController>().GetScoreView(RewardTypes::SC)->ShowFullDisplay({});
  Play("frames 2");
  EXPECT_THAT(TextsIn("CurrencyUI"), Contains(HasSubstr("Voll")));
  // Put back, so that German isn't left on for whatever runs next.
  Play("language English");
}

TEST_F(Counters, AMessIsPaidWithCoinsThatFlyInBeforeTheyAreCounted) {
  Play("command spawnmess mess_poop", "seconds 0.5");
  // Moves the newest mess to a known place, so that the two taps are sure to meet it.
  Scenes::FindObject("CleanupItemViews")->Children().back()->SetPosition(Vector2{2200, 600});
  Tap({2290, 630});
  Play("seconds 0.6");
  Tap({2290, 630});
  // The reward isn't fixed, so the test waits for the purse to grow and takes the gain from it.
  // The counter still has to say 100 while the coins are in the air.
  SecondsUntil([] { return Purse().SoftCurrency() > 100; });
  const int32_t gain = Purse().SoftCurrency() - 100;
  Play("seconds 0.4");
  EXPECT_TRUE(Stream("SCFly").IsShowing());
  EXPECT_THAT(TextsIn("CurrencyUI"), Contains("+" + ToText(gain)));
  EXPECT_EQ(Coins(), "100");
  Play("seconds 2");
  EXPECT_EQ(Coins(), ToText(100 + gain));
  EXPECT_THAT(TextsIn("CurrencyUI"), Not(Contains(StartsWith("+"))));
}

TEST_F(Counters, AFlyInIsTheSameAtEveryZoomAndPaysNothing) {
  std::vector<float> lives;
  for (const char* view : {"2200,600 900", "1500,700 500"}) {
    Play("look " + std::string(view));
    // The start is worked out anew for each view from the same point on the screen. The flight
    // then covers the same way there, and the particles must live equally long at both zooms.
    const Vector2 place = Camera::Main()->View().ScreenToWorld({100, 600});
    Get<BigCurrencyEffectManager>().TriggerHCEffect({place.x, place.y, 0}, 1500);
    Play("seconds 0.3");
    EXPECT_EQ(Stream("HCFly").Rate, 100);
    EXPECT_FALSE(IsShown(Panel + "SCFly"));
    EXPECT_THAT(TextsIn("CurrencyUI"), Contains("+1,500"));
    lives.push_back(Stream("HCFly").Life.from);
    Play("seconds 2.5");
    EXPECT_FALSE(Stream("HCFly").IsShowing());
    // The 1,500 are for show: the effect leaves the balance at 20.
    EXPECT_EQ(Gems(), "20");
  }
  EXPECT_GT(lives[0], 0.7f);
  EXPECT_NEAR(lives[0], lives[1], 0.001f);
}

TEST_F(Counters, MakeWayForADogsBubbleForAsLongAsItIsThere) {
  for (const std::string block : {"SCBlock", "SanctuaryBlock"}) {
    // As a child of the block the bubble lies over it, so this block fades to 0.3 and the gems
    // beside it keep their full opacity.
    Object& bubble = Object::Create("Bubble", Part(block));
    bubble.Add<RectTransform>().SetSizeDelta({40, 40});
    Controller().CheckBubbleWithUI("DOG001", bubble.GetRect());
    Play("seconds 0.25");
    EXPECT_EQ(Part(block).Get<AlphaGroup>()->Alpha, 0.3f) << block;
    EXPECT_EQ(Part("HCBlock").Get<AlphaGroup>()->Alpha, 1);
    // Nobody tells the controller that the bubble is gone; it has to find out by itself and bring
    // the block back.
    bubble.Destroy();
    Play("seconds 0.25");
    EXPECT_EQ(Part(block).Get<AlphaGroup>()->Alpha, 1) << block;
  }
}

TEST_F(Counters, FollowTheGameAlsoAfterTheyWereHidden) {
  Controller().HideCurrencyView();
  Play("seconds 0.2");
  EXPECT_FALSE(Controller().GetScoreView(RewardTypes::SC));
  // Changed while there is no view to hear of it. The view that comes back has to read the balance
  // afresh, and 0.2 seconds are too short for it to have counted up.
  Purse().SetSoftCurrency(640);
  Controller().ShowCurrencyView();
  Play("seconds 0.2");
  EXPECT_EQ(Coins(), "640");

  Purse().SetHardCurrency(31);
  // Written straight into the save without a call to any controller, so the block has to pick up
  // the level on its own.
  Saved().SanctuaryData.Level = 4;
  Play("seconds 1.6");
  EXPECT_EQ(Gems(), "31");
  EXPECT_THAT(TextsIn(Panel + "SanctuaryBlock"), ElementsAre(StartsWith("Level 4")));
  EXPECT_GE(Bar("SanctuaryBlock"), 0.15f);
}

}  // namespace
