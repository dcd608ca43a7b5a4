/*
 * Checks the small rewards at the edge of the screen: notices that stack in a list and amounts
 * that float up and vanish. Show, Tell and ShowTask put display entries straight into the queue
 * without paying anything, while Rewards().GiveReward pays and shows. The tests then let measured
 * time pass and read the texts on screen, so their waits are tied to how long a notice stands and
 * must be changed with care. Notices for the same thing are merged, whether the earlier one is
 * still standing or waiting for room.
 */
#include "dogs/controller/book/woof_book_pages.h"
#include "dogs/view/book/friendship/woof_book_friendship_story_view.h"
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "economy/controller/small_rewards/reward_small_deal_display_controller.h"
#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/interfaces/i_reward_item_side_view_dynamic_factory.h"
#include "economy/view/small_rewards/reward_floating_view.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/widgets/progress_bar.h"
#include "tests/game/economy/shown_rewards_fixture.h"
#include "tools/drive/sample_notices.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/hud/input_controller.h"

namespace {

using namespace testing;

// Holds the notices only. Texts read from the whole window list these first and the floating
// amounts after them.
const std::string List = "RewardSmallCanvas/SafeAreaFitter/RewardHolderList";

class SmallRewardsTest : public ShownRewardsTest {
 protected:
  SmallRewardsTest() { Enter(); }

  static RewardDisplayController& Queue() { return Get<RewardDisplayController>(); }
  template <class Params>
  static void Show(const std::string& id, const RewardDisplayParams& display = {}) {
    const auto reward = std::make_shared<Params>();
    reward->ItemID = id;
    Queue().AddReward(reward, display);
  }
  static void Tell(const std::string& news) { Show<RewardItemNotificationParams>(news); }
  // ID and text are the same in every call, so successive calls count as steps of one task. With a
  // goal of 5, ShowTask(2, 4) starts at "2/5" and runs up to "4/5".
  static void ShowTask(int32_t from, int32_t to) {
    const auto task = std::make_shared<RewardItemToDoParams>();
    task->ItemID = task->LocalisedText = "Pet five dogs";
    task->StartAmount = from;
    task->AddAmount = task->EndAmount = to;
    task->GoalAmount = 5;
    Queue().AddReward(task, {});
  }

  // The newest notice stands at the top, so index 0 is the one that came last.
  static Object& Notice(std::size_t fromTop) { return *Scenes::FindObject(List)->Children().at(fromTop); }
  // Taps the place on the screen and not the object itself, so whatever lies above it gets the
  // tap.
  void Tap(const Object& object) {
    const Vector2 place = Script::PlaceOf(object);
    Play(Format("tap {0},{1}", {place.x, place.y}));
  }
  double SecondsUntilClosed() {
    return SecondsUntil([this] { return !IsShown(SmallRewards); });
  }
};

TEST_F(SmallRewardsTest, AChapterRewardIsPaidAndSeen) {
  Play("load tests/data/games/mack.json");
  Purse().SetSoftCurrency(0);
  Get<InputController>().TriggerButton(
      ButtonIDs::WOOF_BOOK,
      {.SubMenu = "WOOF_BOOK_DETAIL", .SubSubMenu = WoofBookPages::Friendship, .ItemID = "DOG001"});
  Play("seconds 2");
  const auto hearts = Scenes::FindObject("WoofBookDetailUI")->GetAllInChildren<WoofBookFriendshipStoryView>();
  Tap(hearts.at(0)->Owner());
  Play("seconds 1.8");
  EXPECT_EQ(Coins(), "80");
  // Other rewards come with the coins, and they are read in the order in which they float.
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("+1", "+2", "+80"));
  for (const auto& floating : Scenes::FindObject(SmallRewards)->GetAllInChildren<RewardFloatingView>()) {
    EXPECT_EQ(floating->Owner().LocalScale().x, 1.25f);
    const Image& icon = *floating->Owner().GetInChildren<Image>();
    EXPECT_TRUE(icon.Owner().IsActive() && icon.Picture);
  }
  // Anything between 2.5 and 3.7 seconds passes.
  EXPECT_NEAR(SecondsUntilClosed(), 3.1, 0.6);
}

TEST_F(SmallRewardsTest, WhatComesWithADogIsSeenBeforeItsStoryLeavesTheScene) {
  Play("load tests/data/games/mack.json");
  Purse().SetSoftCurrency(0);
  // The queue goes away with its scene, so this handle turns false when the dog's story leaves.
  const Handle<RewardDisplayController> before = &Queue();
  Play("step 50", "command givereward CHAPTER_DOG001_4 Bundle 1", "seconds 2.5");
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("+4", "+200"));
  // The amounts were read above while the old scene still stood; less than six seconds later it
  // must be gone.
  EXPECT_LT(SecondsUntil([&] { return !before; }), 6);
  Play("enter");
  // Read after entering anew, which shows that the payment outlived the change of scene.
  EXPECT_EQ(Purse().SoftCurrency(), 200);
  EXPECT_THAT(Saved().DogData.GetDog("DOG006")->CompletedQuestYarns, SizeIs(1));
}

TEST_F(SmallRewardsTest, TwoOutOfOnePlaceStandSideBySide) {
  const Vector2 hole = Camera::Main()->View().ScreenToWorld({100, 200});
  // Both start from the same point of the world. The first stays within one unit of it and the
  // second is moved 160 to the right, so neither covers the other.
  for (const int32_t gems : {1, 2})
    Rewards().GiveReward(RewardTypes::HC, "", gems,
                         RewardDisplayParams{.ShouldOverridePosition = true, .OverridePosition = {hole.x, hole.y, 0}});
  Play("seconds 1.2");
  const auto both = Scenes::FindObject(SmallRewards)->GetAllInChildren<RewardFloatingView>();
  ASSERT_THAT(both, SizeIs(2));
  EXPECT_LT(Distance(Vector2(both[0]->Owner().Position()), hole), 1);
  EXPECT_NEAR(both[1]->Owner().LocalPosition().x - both[0]->Owner().LocalPosition().x, 160, 1);
}

TEST_F(SmallRewardsTest, OneThatShowsNothingDoesNotCloseTheWindowOnThoseBehindIt) {
  // Uses the window's controller directly, without the queue. The dog has nothing to show and is
  // put both before and after the gems, so an empty entry is met at either end of the list.
  const auto dog = std::make_shared<RewardItemDogParams>();
  const auto gems = std::make_shared<RewardItemCurrencyParams>();
  gems->SetCurrencyType(RewardTypes::HC).AddAmount = 3;
  const auto window = Get<RewardSmallDealDisplayController::Factory>()(nullptr);
  window->DisplayRewards({{}, {dog, gems, dog}});
  Play("seconds 1");
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("+3"));
  Play("seconds 4.5");
  EXPECT_FALSE(window->Running || IsShown(SmallRewards));
}

TEST_F(SmallRewardsTest, ThreeNoticesStandAtOnceAndLeaveInTheirOrder) {
  // The last "one" repeats a notice that already stands or waits, so it gets no second place:
  // "four" is the next to come in.
  for (const char* news : {"one", "two", "three", "one"}) Tell(news);
  Show<RewardItemDogParams>("DOG001");              // takes its turn and shows nothing
  Show<RewardItemDonationPackageParams>("parcel");  // takes its turn and floats
  Tell("four");
  Rewards().GiveReward(RewardTypes::HC, "", 7);
  Play("seconds 1.5");
  // The gems were given last but float at once, as they need no place in the list. Three notices
  // fill it, and "four" has to wait.
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("three", "two", "one", "+7"));

  Play("seconds 5");
  // With "one" gone, "four" has moved in at the top, and the parcel that was queued ahead of it
  // floats as "+1".
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("four", "three", "two", "+1"));
  Play("seconds 2");
  EXPECT_THAT(TextsIn(List), ElementsAre("four", "three"));
  EXPECT_NEAR(SecondsUntilClosed(), 3.8, 0.4);
}

TEST_F(SmallRewardsTest, ATasksNoticeFollowsItsCountAndGoesAtATapButNewsStay) {
  Tell("news");
  ShowTask(2, 4);
  Play("seconds 0.4");
  // Kept across the second ShowTask on purpose: the handle and the tick stay good only if the
  // later step updates this notice instead of making a new one.
  const Handle<Object> task = &Notice(0);
  const Image& tick = *task->FindDeep("Checkmark")->Get<Image>();
  EXPECT_THAT(TextsIn(task), ElementsAre("Pet five dogs", "2/5"));
  Play("seconds 1");
  EXPECT_THAT(TextsIn(task), Contains("4/5"));
  // Four of five is not done yet, so the tick must wait for the last step.
  EXPECT_FALSE(tick.IsEnabled());

  ShowTask(4, 5);
  Play("seconds 1.2");
  EXPECT_THAT(TextsIn(List), ElementsAre("Pet five dogs", "5/5", "news"));
  EXPECT_EQ(task->GetInChildren<ProgressBar>()->Value(), 1);
  EXPECT_TRUE(tick.IsEnabled());

  Tap(*task->Find("Holder"));
  // The tapped task has not left yet, so the news is still at index 1.
  Tap(*Notice(1).Find("Holder"));
  Play("seconds 2.2");
  // The task goes at the tap. The news was tapped as well and stays, for a notice without a count
  // does not react.
  EXPECT_THAT(TextsIn(List), ElementsAre("news"));
}

TEST_F(SmallRewardsTest, EachStepOfATaskIsSeenAndNoneTwice) {
  ShowTask(0, 1);
  Play("seconds 3.8");
  ShowTask(1, 2);
  // 3.8 + 2.5 = 6.3 seconds after the notice came it still stands, because the second step started
  // its time again.
  Play("seconds 2.5");
  EXPECT_THAT(TextsIn(List), ElementsAre("Pet five dogs", "2/5")) << "it stays to be read anew";
  Play("seconds 1");
  ShowTask(2, 3);
  Play("seconds 1.5");
  // Looks at the top notice alone: the step came too late for the old one, so a new one has to
  // show it.
  EXPECT_THAT(TextsIn(&Notice(0)), ElementsAre("Pet five dogs", "3/5")) << "the one before was on its way out";
  SecondsUntilClosed();

  for (const char* news : {"one", "two", "three"}) Tell(news);
  // Both steps arrive while the list is full and merge as they wait, so one notice comes up and
  // goes straight to the final "5/5".
  ShowTask(3, 4);
  ShowTask(4, 5);
  Play("seconds 7.5");
  EXPECT_THAT(TextsIn(List), ElementsAre("Pet five dogs", "5/5", "three", "two")) << "it had to wait";
}

TEST_F(SmallRewardsTest, TheSameWordsOfAnotherPieceShowThatOne) {
  const auto refuse = [this](const char* piece) {
    Show<RewardItemNotificationParams>("No room", RewardDisplayParams().SetIconID("furnitureicons", piece));
    Play("seconds 0.5");
    // Returns the name by value, so it can still be compared after the next call has changed the
    // notice.
    return Notice(0).FindDeep("RewardIcon")->Get<Image>()->Picture->Name;
  };
  // The order in which the two calls run is not fixed, but the check holds either way.
  EXPECT_NE(refuse("Special_PlantFig1x1"), refuse("Special_Radio2x1"));
  SecondsUntilClosed();

  for (const char* news : {"one", "two", "three"}) Tell(news);
  // What these two return is ignored, since the list is full and the top notice is still one of
  // the news. The later piece must win while both wait.
  refuse("Special_PlantFig1x1");
  refuse("Special_Radio2x1");
  Play("seconds 7");
  EXPECT_THAT(Notice(0).FindDeep("RewardIcon")->Get<Image>()->Picture->Name, HasSubstr("Radio")) << "it had to wait";
}

TEST_F(SmallRewardsTest, OneThatComesWhileTheWindowClosesGetsAFreshOne) {
  int32_t idleFrames = 0;
  // The dog alone opens nothing, and the queue must get past it to the gems that follow.
  Show<RewardItemDogParams>("DOG001");
  Play("seconds 0.3");
  EXPECT_FALSE(IsShown(SmallRewards)) << "nothing to show";

  Rewards().GiveReward(RewardTypes::HC, "", 1);
  Play("seconds 1");
  // Added after the dog has been dealt with, so its closing is not counted.
  Queue().OnRewardDisplayClosed.Add(*this, [&] { ++idleFrames; });
  // Gives the next reward at the moment the first has finished floating, just when the window is
  // about to close.
  Scenes::FindObject(SmallRewards)
      ->GetInChildren<IRewardFloatingView>()
      ->OnAnimationCompleted.Add(*this, [](IRewardFloatingView&) { Rewards().GiveReward(RewardTypes::HC, "", 2); });
  Play("seconds 5");
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("+2"));
  // Zero means that the display did not report itself closed between the two rewards, although the
  // window was on its way out.
  EXPECT_EQ(idleFrames, 0);
  SecondsUntilClosed();
  Play("frames 3");
  EXPECT_GT(idleFrames, 0);
}

TEST_F(SmallRewardsTest, AllNineNoticesSayWhatCameClearOfTheHud) {
  const auto notices = ShowSampleNotices(*Player);
  const std::string says[] = {"Tin of something",
                              "Sunday sofa",
                              "Mack’s bobble hat",
                              "5/5",
                              "a fresh list on the puzzle table",
                              "Now you can make",
                              "For a while",
                              "A parcel is on its way",
                              "A parcel has come"};
  ASSERT_EQ(notices.size(), std::size(says));
  const auto bounds = [](const std::string& button) {
    return Script::BoundsOf(*Scenes::FindObject("GameButtonPanelUI")->FindDeep(button));
  };
  for (std::size_t i = 0; i < notices.size(); ++i) {
    // The samples are matched by position, so says must keep the order of the notices from the top
    // down.
    EXPECT_THAT(TextsIn(&Notice(i)), Contains(HasSubstr(says[i])));
    const Rect card = Script::BoundsOf(*Notice(i).Find("Holder"));
    EXPECT_GT(card.x, 0) << says[i];
    EXPECT_FALSE(card.Overlaps(bounds("QuestsButton")) || card.Overlaps(bounds("SettingsButton"))) << says[i];
  }

  // The amount is added to the notice's own 2 and not to the last update: 2 + 3 = 5, then 2 + 1 =
  // 3 and not 6.
  notices[0]->UpdateAmountToShow(0, 3);
  EXPECT_THAT(TextsIn(&Notice(0)), Contains("+5"));
  notices[0]->UpdateAmountToShow(0, 1);
  EXPECT_THAT(TextsIn(&Notice(0)), Contains("+3"));
}

TEST_F(SmallRewardsTest, NoticesStandBelowWhatIsToBeReadAtTheTop) {
  Tell("news");
  Play("seconds 1.2");
  // Finds the notice and measures it at each call, because it moves during the test.
  const auto card = [] { return Script::BoundsOf(*Notice(0).Find("Holder")); };
  const Rect alone = card();

  Get<InputController>().TriggerButton(ButtonIDs::SHOP);
  Play("seconds 1.5");
  const Object& window = *Scenes::FindObject("ShopUI")->FindDeep("Window");
  for (const char* part : {"Strap", "Tabs"})
    EXPECT_FALSE(card().Overlaps(Script::BoundsOf(*window.Find(part)))) << part;

  // The news must live through all the waits, 1.2 + 1.5 + 2 = 4.7 seconds, or there would be no
  // notice left to measure.
  Play("key Escape", "seconds 2");
  EXPECT_NEAR(card().y, alone.y, 1);
}

TEST_F(SmallRewardsTest, NoticesMakeWayForTheHand) {
  Tell("news");
  Play("seconds 1.2");
  const auto card = [] { return Script::BoundsOf(*Notice(0).Find("Holder")); };
  const Rect alone = card();

  Object& window = Object::Create("window", Scenes::Current());
  window.Add<Canvas>().Type = Canvas::Kind::Overlay;
  Object& button = Object::Create("button", window);
  button.Add<RectTransform>();
  // Puts the target at the middle of the notice's left edge, so that the hand pointing at it would
  // lie over the card if the card did not move.
  button.SetPosition(Camera::Main()->View().ScreenToWorld({alone.x, alone.Center().y}));
  button.Add<GuidanceTarget>().OverrideID("BUTTON").Register();
  Play("point BUTTON tap", "seconds 1");
  const Object& hand = *Scenes::FindObject("Guidance")->FindDeep("Pointer")->FindDeep("Hand");
  // Measured anew in each of sixty frames, so that a passing overlap is caught as well.
  for (int32_t frame = 0; frame < 60; ++frame) {
    Player->RunFrame();
    EXPECT_FALSE(card().Overlaps(Script::BoundsOf(hand)));
  }

  // Without a target the pointing ends, and the notice has to return to its old height.
  Play("point", "seconds 1");
  EXPECT_NEAR(card().y, alone.y, 1);
}

TEST_F(SmallRewardsTest, AFeaturesOwnNoticeIsAskedForByItsName) {
  struct Own : IRewardItemSideViewDynamicFactory::IFactory {
    Handle<IRewardItemSideView> Create(std::shared_ptr<RewardItemBaseParams> reward, const RewardDisplayParams&,
                                       Object&) override {
      Asked.push_back(reward->ItemID);
      // Returning nothing makes the type's usual notice appear, so the test can see both the
      // request and what takes its place.
      return nullptr;
    }
    Texts Asked;
  } first, second;
  auto& factories = Get<IRewardItemSideViewDynamicFactory>();
  factories.RegisterFactory("fete", first);
  // The name is already taken, so the first factory keeps it and the second is not asked.
  factories.RegisterFactory("fete", second);
  // Three ways to name a factory: "fete" is found, "Fete" is not, as case counts, and a blank one
  // means that none is wanted and so logs no error.
  for (const std::string id : {"fete", "Fete", " "})
    Show<RewardItemNotificationParams>("by " + id, RewardDisplayParams().SetFactory(id));
  Play("seconds 0.5");
  // The registry refers to the local object itself, so the name must be released before the test
  // returns.
  factories.DeregisterFactory("fete");

  EXPECT_THAT(first.Asked, ElementsAre("by fete"));
  EXPECT_THAT(second.Asked, IsEmpty());
  EXPECT_THAT(TextsIn(List), SizeIs(3)) << "the type's own notice stands in";
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Missing factory with id 'Fete'"));
  EXPECT_FALSE(Log->Contains(LogLevel::Error, "Missing factory with id ' '"));
}

}  // namespace
