/*
 * Checks the displays of a dog's needs, loyalty and affection by changing a dog model or the
 * values handed over, then reading texts, fill amounts and visible parts from a copied template.
 * Where a change is read back without a frame in between, the display has to react to the change
 * itself; where time matters, the clock is moved on or frames are played first.
 */
#include "app/time/time_manager.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "dogs/view/loyalty/affection_view.h"
#include "dogs/view/loyalty/loyalty_view.h"
#include "dogs/view/loyalty/static_dog_loyalty_per_min_view.h"
#include "dogs/view/loyalty/static_dog_loyalty_view.h"
#include "dogs/view/needs/dog_needs_component_view.h"
#include "tests/game/dogs/view/dog_view_fixture.h"

namespace {

class DogDisplaysTest : public DogViewsTest {
 protected:
  // A line of the needs panel: its words, its tick, and each slot's timer in tenths with its mark.
  static std::string Line(const Object& panel, const std::string& need) {
    std::string line = TextOf(panel, need + "/Text") + (panel.Find(need + "/Tick")->IsActive() ? " (ok):" : ":");
    for (const Object* slot : panel.Find(need + "/Row")->Children()) {
      // Slots come in two kinds: one with a Favourite picture is marked by that picture's opacity,
      // one without it by its Checked object being active.
      const Handle<Object> favourite = slot->Find("Favourite");
      const bool isMarked = favourite ? favourite->Get<Image>()->Tint.a > 0 : IsShown(*slot, "Checked");
      // Rounded to tenths, so a timer at 0.5 with a mark reads "5*" and one just started reads
      // "0".
      line += Format(" {0}{1}", {RoundToInt(slot->Find("Timer")->Get<Image>()->Amount * 10), isMarked ? "*" : ""});
    }
    return line;
  }
  // The clock moves in whole seconds, and the one frame lets the displays catch up with it.
  void Pass(TimeSpan time) { Play(Format("clock +{0}", {RoundToInt(time.TotalSeconds())}), "frames 1"); }

  const InventoryItem Favourite{"FOOD_BISCUITS_T0", 1}, Plain{"FOOD_DONUT_T0", 1};
};

TEST_F(DogDisplaysTest, TheNeedsPanelFollowsFoodAndToy) {
  Object& panel = Copy("dogNeeds");
  panel.Get<DogNeedsComponentView>()->SetDog(*Dog);
  EXPECT_EQ(Line(panel, "Food"), "Could eat: 0 0");
  EXPECT_EQ(Line(panel, "Toy"), "Nothing to do: 0");

  Dog->AddStomachItem(Favourite);
  const DogHeldItem first = Dog->StomachItems().front();
  const TimeSpan lasts = Get<DogLoyaltyManager>().GetSimpleEndTimeForStomachItem(*Dog, first) - first.StartTime;
  Pass(TimeSpan::FromSeconds(lasts.TotalSeconds() / 2));
  EXPECT_EQ(Line(panel, "Food"), "Has room (ok): 5* 0");
  Dog->AddStomachItem(Plain);
  Dog->AddStomachItem(Plain);  // more than there are slots
  Play("frames 2");
  EXPECT_EQ(Line(panel, "Food"), "Full (ok): 5* 0");
  Dog->RemoveStomachItem(first);  // its mark goes with it
  // The two plain items now fill both slots: still full, timers just begun, and no mark left from
  // the favourite.
  EXPECT_EQ(Line(panel, "Food"), "Full (ok): 0 0");

  Dog->GiveToy({"TOY_BALL_T0", 1}, nullptr);
  const DateTime end = Get<DogLoyaltyManager>().GetSimpleEndTimeForToyItem(*Dog, Dog->CurrentPlayItem());
  Pass(end - Get<TimeManager>().GetTime() - TimeSpan::FromSeconds(3));
  // The clock step is rounded and a frame follows, so two or three seconds are left.
  EXPECT_THAT(Line(panel, "Toy"), testing::MatchesRegex("00:0[23] \\(ok\\): 10\\*"));
  Dog->RemoveToy();
  EXPECT_EQ(Line(panel, "Toy"), "Nothing to do: 0");

  Dog->ClaimLoyalty();
  Pass(TimeSpan::FromSeconds(20));
  // A countdown from one minute: 60 - 20 = 40, or 39 once the frame has run on.
  EXPECT_THAT(TextOf(panel, "Loyalty/Text"), testing::AnyOf("00:39", "00:40"));
}

TEST_F(DogDisplaysTest, TheNeedsPanelFollowsStrokesAndLevelsOfOneDog) {
  Object& panel = Copy("dogNeeds");
  DogNeedsComponentView& view = *panel.Get<DogNeedsComponentView>();
  view.SetDog(*Dog);
  EXPECT_EQ(Line(panel, "Petting"), "Wants stroking: 0 0 0");
  Dog->LastPettingChargeLoss = Get<TimeManager>().GetTime() - TimeSpan::FromSeconds(180);
  Dog->SetCurrentPettingCharges(1);
  EXPECT_EQ(Line(panel, "Petting"), "A bit more (ok): 3* 0 0");
  Dog->SetCurrentPettingCharges(3);
  // The timer runs on the last charge, while those before it are marked but stand at 0.
  EXPECT_EQ(Line(panel, "Petting"), "Well stroked (ok): 0* 0* 3*");
  Dog->Level = 5;
  EXPECT_EQ(panel.Find("Petting/Row")->Children().size(), 5);
  EXPECT_EQ(panel.Find("Food/Row")->Children().size(), 3);

  const auto other = Dog->Clone();
  view.SetDog(*other);
  const Handle<Object> slot = panel.Find("Food/Row")->Children().front();
  // The old dog must no longer reach the panel after SetDog(), nor the new one after the view is
  // destroyed: a level change that still got through would rebuild the row and destroy the slot
  // held here.
  Dog->Level = 1;
  view.DestroySelf();
  other->Level = 1;
  EXPECT_TRUE(slot);
}

TEST_F(DogDisplaysTest, TheHeartCountsTheGainAndStaysLongerWhenFull) {
  LoyaltyView& heart = *Copy("loyaltyHeart").Get<LoyaltyView>();
  // A gain of 2.5 is written as "+2", and the case that ends at 100 is the one to show the full
  // heart.
  for (const auto& [from, to, gain] : {std::tuple{40.f, 55.f, "+15"}, {90, 100, "+10"}, {0, 2.5f, "+2"}}) {
    heart.SetLoyalty(from, 100);
    heart.ShowFor(1.5f, [&heart, from, to] { heart.UpdateLoyalty(from, to, 100); });
    heart.SetLoyalty(1, 100);  // too late
    EXPECT_FLOAT_EQ(heart.HeartFill->Amount, from / 100);
    Play("seconds 1.8");
    EXPECT_EQ(heart.HeartText->Text(), gain);
    EXPECT_FLOAT_EQ(heart.HeartFill->Amount, to / 100);
    EXPECT_EQ(heart.LoyaltyFullImage->IsEnabled(), to == 100);
    EXPECT_EQ(heart.LoyaltyFullSystem->IsShowing(), to == 100);
    Play("seconds 0.5");
    // 2.3 seconds in, an ordinary heart has gone; the full one is still there but has to be gone
    // as well after 3.5.
    EXPECT_EQ(heart.Showing(), to == 100);
    Play("seconds 1.2");
    EXPECT_FALSE(heart.Owner().IsActive());
  }
}

TEST_F(DogDisplaysTest, TheHeartOfADogThatHasToldAllOnlyGlows) {
  LoyaltyView& heart = *Copy("loyaltyHeart").Get<LoyaltyView>();
  heart.SetLoyalty(100, 100);
  heart.ShowFor(1.5f, [&heart] { heart.UpdateLoyalty(100, 100, 100); });
  Play("seconds 1.8");
  EXPECT_EQ(heart.HeartText->Text(), "");
  EXPECT_TRUE(heart.LoyaltyFullImage->IsEnabled());
  EXPECT_FALSE(heart.LoyaltyFullSystem->IsShowing());
}

TEST_F(DogDisplaysTest, TheHeartAndTheRateOfAWindowFollowTheDog) {
  auto& heart = *Copy("staticLoyaltyHeart").Get<StaticDogLoyaltyView>();
  Dog->CompletedQuestYarns = {"a", "b", "c"};
  heart.SetDog(*Dog);
  EXPECT_EQ(heart.HeartText->Text(), "2");
  EXPECT_TRUE(heart.LoyaltyFullImage->Owner().IsActive());
  Dog->StoryInteractionAvailable = false;
  Dog->LevelXP = Dog->CurrentLevelXPLimit() / 2;
  EXPECT_NEAR(heart.HeartFill->Amount, 0.5f, 0.05f);
  EXPECT_FALSE(heart.LoyaltyFullImage->Owner().IsActive());
  Dog->StoryInteractionAvailable = true;
  EXPECT_TRUE(heart.LoyaltyFullImage->Owner().IsActive());

  auto& rate = *Copy("loyaltyPerMinute").Get<StaticDogLoyaltyPerMinView>();
  rate.SetDog(&*Dog);
  const float before = std::stof(TextOf(rate.Owner(), "Rate"));
  int changes = 0;
  rate.OnLoyaltyChanged.Add(rate, [&changes](float) { ++changes; });
  Dog->SetCurrentPettingCharges(2);
  Play("seconds 2.5");
  EXPECT_EQ(TextOf(rate.Owner(), "Rate"), FormatNumber(before + 2, "0.0"));
  // The rate is watched for 2.5 seconds after one change; reporting an unchanged value again would
  // raise the count.
  EXPECT_EQ(changes, 1);
}

TEST_F(DogDisplaysTest, TheAffectionMeterPausesWhenABarIsFull) {
  AffectionView& meter = *Copy("affectionMeter").Get<AffectionView>();
  const auto fill = [&](const char* bar) { return meter.Owner().FindDeep(bar)->GetRect()->AnchorMax().x; };
  meter.SetAffection(0.9f);
  meter.ShowIndefinite();
  Play("seconds 0.7");
  meter.UpdateAffection(1.2f);
  // Stops at the frame that fills the first bar, because the pause checked next is timed from
  // there.
  for (int frame = 0; frame < 20 && fill("Fill1") < 1; ++frame) Play("frames 1");
  Play("seconds 0.2");
  EXPECT_TRUE(meter.PumpAnimation->IsPlaying());
  EXPECT_FALSE(IsShown(meter.Owner(), "Face2"));
  Play("seconds 0.3");
  EXPECT_THAT(TextOf(meter.Owner(), "Root/Info"), testing::MatchesRegex("x1\\.[0-3]"));
  Play("seconds 3");
  // Of 1.2 the first bar takes 1, and the remaining 0.2 fill 0.4 of the second, which thus spans
  // 0.5.
  EXPECT_NEAR(fill("Fill2"), 0.4f, 1e-3);
  EXPECT_TRUE(IsShown(meter.Owner(), "Face2") && !IsShown(meter.Owner(), "Face3"));

  meter.UpdateAffection(0.5f);
  Play("seconds 3");
  EXPECT_NEAR(fill("Fill1"), 0.5f, 0.02f);
  EXPECT_FALSE(IsShown(meter.Owner(), "Fill2"));
}

}  // namespace
