/*
 * Plays through the big reward window, from a reward entering the display queue to the window
 * closing and the small rewards taking over. AwaitOpening waits for the window, GoThrough taps it
 * from the closed rig through the single cards and the summary until it is gone, and the tests
 * compare the card texts with what was given and paid. The window exists only during an opening,
 * so View and Rig must be called between those two steps. Several tests also check that the queue
 * is idle afterwards, because a window that fails to finish would hold up what comes next.
 */
#include <set>

#include "content/tables/database_manager.h"
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/big_rewards/reward_big_view.h"
#include "economy/view/reward_window/segmented_progress_bar_view.h"
#include "engine/core/run/frame.h"
#include "engine/scene/files/scene_files.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/economy/shown_rewards_fixture.h"
#include "tests/game/videos.h"
#include "ui/popups/popup_visit.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using namespace testing;
using enum RewardBigView::State;

// Stage is built from Window and so must be declared after it. It ends in a slash so that a
// child's name can be appended.
const std::string Window = "RewardBigCanvas", Stage = Window + "/FullScreenButton/";
// A reward given with this display gets a big opening; one without it goes to the small rewards,
// unless it follows a big one in the same frame.
const RewardDisplayParams Parcel{RewardDisplayTypes::PARCEL};

class Openings : public ShownRewardsTest {
 protected:
  Openings() { Enter(); }

  static RewardDisplayController& Queue() { return Get<RewardDisplayController>(); }
  // Looks the window up afresh at each call, as every opening brings a new one; call it only while
  // the window is in the scene.
  static RewardBigView& View() { return *Scenes::FindObject(Window)->Get<RewardBigView>(); }
  static Maybe<Skeleton> Rig() {
    return Scenes::FindObject(Window)->GetInChildren<RewardRigView>()->SkeletonInstance();
  }
  void TapOn(double seconds = 0.6) { Play("tap 200,300", Format("seconds {0}", {seconds})); }
  void AwaitOpening() { Play("until " + Window, "seconds 0.6"); }

  // As a patient player does; answers with what each card says.
  std::vector<std::string> GoThrough() {
    std::vector<std::string> cards;
    // Held from the start because the window is gone after the last tap; the handle then reads as
    // false, which is how the closing is checked.
    const Handle<RewardBigView> view = &View();
    TapOn();
    SecondsUntil([] { return View().CurrentState() == ONE_BY_ONE; }, 3);
    // The newest card is the last child, so its texts are those of the card just turned. They are
    // joined into one string, as in "x100|Gems|You had|4".
    for (Play("seconds 0.6"); view->CurrentState() == ONE_BY_ONE; TapOn())
      cards.push_back(Join(TextsIn(Scenes::FindObject(Stage + "OneByOne")->Children().back()), "|"));
    Play("seconds 1");
    // Counted before the next tap, which closes the window and takes the summary with it.
    InSummary = Scenes::FindObject(Stage + "Summary")->GetAllInChildren<RewardCardView>().size();
    TapOn();
    EXPECT_FALSE(view);
    return cards;
  }
  // Taking the reports also clears them, so a test that opens several windows can expect one
  // closing per round.
  std::ptrdiff_t TakeClosings() { return std::ranges::count(TakeReported(), "BIG_REWARD_CLOSE"); }

  std::size_t InSummary = 0;
};

TEST_F(Openings, TheFirstParcelAfterAStartIsOneOpeningWithACardForEverything) {
  // Uneven balances, so that the "You had" of the cards can be told from the amounts given: 4 gems
  // before the 100, 30 coins before the 500.
  Purse().SetHardCurrency(4);
  Purse().SetSoftCurrency(30);
  Play("command givepack BETA_REWARDS");
  EXPECT_TRUE(Queue().IsCurrentlyActive());
  AwaitOpening();
  EXPECT_EQ(Rig()->Playing(), "Closed");
  const Vector2 camera = CameraPlace();
  // The wheel would move the camera behind the window if the opening let input through.
  Play("wheel 3", "seconds 0.3");
  EXPECT_EQ(CameraPlace(), camera);

  EXPECT_THAT(GoThrough(),
              ElementsAre("x100|Gems|You had|4", "x500|Coins|You had|30", EndsWith("|You had|0"), "Bobble hat"));
  EXPECT_EQ(InSummary, 4u);
  EXPECT_EQ(TakeClosings(), 1);
  EXPECT_FALSE(Queue().IsCurrentlyActive() || IsShown(SmallRewards));
}

TEST_F(Openings, NobodyComesUnaskedInTheMiddleOfOne) {
  bool hasCome = false;
  Play("open PARCEL HC::1");
  AwaitOpening();
  PopupVisit guide;
  // The visitor asks for its turn while the window is open and must be kept waiting until the
  // opening is over.
  guide.Begin(Get<Visitors>(), {guide, [&] { hasCome = true; }}, Visitors::Turn::Awaited);
  EXPECT_FALSE(hasCome);
  GoThrough();
  Play("seconds 0.5");
  EXPECT_TRUE(hasCome);
}

TEST_F(Openings, EachOfTheFourChestsHasItsOwnLookAndPaysWhatItsCardsSay) {
  Get<UnlockManager>().UnlockMilestone("Lvl1");
  // Counts wood and fabric only, so a card for another material would make the sums below differ.
  const auto stock = [] {
    return Saved().Inventory.GetItemCount("MATERIAL_WOOD") + Saved().Inventory.GetItemCount("MATERIAL_FABRIC");
  };
  std::set<std::vector<int32_t>> looks;
  for (const std::string box :
       {"open PARCEL:Chest:Wood Bundle:WoodGachaBox01:1", "command givereward SILVER_CHEST MaterialGacha 1",
        "command givereward GOLD_CHEST MaterialGacha 1", "command givereward PLAT_CHEST MaterialGacha 1"}) {
    // Read before the box is given, so that adding the cards' amounts gives the stock to expect. A
    // card "x3|..." adds 3, since stoi stops at the bar; coins are left out because they are not
    // stock.
    int32_t shown = stock();
    Play(box);
    AwaitOpening();
    std::vector<int32_t> pictures;
    for (const Skeleton::Drawn& part : Rig()->Pictures()) pictures.push_back(part.picture);
    looks.insert(pictures);
    for (const std::string& card : GoThrough())
      if (card.starts_with('x') && card.find("Coins") == card.npos) shown += std::stoi(card.substr(1));
    EXPECT_EQ(stock(), shown) << box;
    EXPECT_EQ(TakeClosings(), 1) << box;
  }
  // A set drops equal entries, so two chests drawn with the same pictures would leave fewer than
  // four.
  EXPECT_THAT(looks, SizeIs(4));
}

TEST_F(Openings, BigOnesComeFirstInTheirOrderAndTakeAlongWhatFollowsInTheirFrame) {
  bool isThrough = false;
  // Comes before the big one and so is not taken along: it waits for the small rewards at the end,
  // while the 3 given after the parcel joins its cards.
  Rewards().GiveReward(RewardTypes::HC, "", 1);
  Rewards().GiveReward(RewardTypes::HC, "", 2, Parcel);
  const auto news = std::make_shared<RewardItemNotificationParams>();
  news->ItemID = "News";
  Queue().AddReward(news, {});
  Rewards().GiveReward(RewardTypes::HC, "", 3);
  // Waits for the big openings alone: it is through once the third has closed, with the small
  // rewards still on screen.
  Frame::Tasks().Start(*this, Queue().WaitForRewardsCoroutine([&] { isThrough = true; }));
  for (const int32_t gems : {4, 5}) {
    // A frame passes before each gift, so 4 and 5 fall into frames of their own and get an opening
    // each instead of joining the first.
    Play("frames 1");
    Rewards().GiveReward(RewardTypes::HC, "", gems, Parcel);
  }
  AwaitOpening();
  EXPECT_THAT(GoThrough(), ElementsAre(StartsWith("x2"), StartsWith("x3")));
  for (const char* card : {"x4", "x5"}) {
    AwaitOpening();
    EXPECT_FALSE(isThrough || IsShown(SmallRewards));
    EXPECT_THAT(GoThrough(), ElementsAre(StartsWith(card)));
  }
  EXPECT_TRUE(isThrough);
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("News", "+1")) << "only what pays has a card";
}

TEST_F(Openings, HoweverFastOneTapsEachCardComesOnceAndItClosesOnce) {
  for (const std::string look :
       {"PARCEL:Event_Parcel:04", "LEVELUP", "DOG:DOG001", "SHOP", "PARCEL:Lost", "DOG:None"}) {
    Play("open " + look + " HC::1 HC::2 HC::3");
    SecondsUntil([] { return IsShown(Window); });
    while (View().CurrentState() != ONE_BY_ONE) View().OnBackgroundTapped();  // the rig is still on its way
    Play("seconds 2");
    // The hurried taps must not be saved up: two seconds later the first card still stands and the
    // second has not come.
    EXPECT_THAT(TextsIn(Stage + "OneByOne"), AllOf(Contains("x1"), Not(Contains("x2")))) << look;
    int taps = 0;
    for (; View().CurrentState() == ONE_BY_ONE; ++taps) Play("tap 200,300");
    EXPECT_EQ(taps, 3) << look;
    // Calls the view directly, with no frame played in between, so the taps crowd into the summary
    // and the closing. Closing twice would show up as a second report.
    for (int tap = 0; tap < 8; ++tap) View().OnBackgroundTapped();
    Play("seconds 0.6");
    EXPECT_FALSE(Queue().IsCurrentlyActive()) << look;
    EXPECT_EQ(TakeClosings(), 1) << look;
  }
}

TEST_F(Openings, ADishIsShownAsAnItemAndTheSummaryHoldsNine) {
  const auto recipe = Get<DatabaseManager>().Recipes.GetItemSynchronous("RECIPE_BISCUITS_T0");
  Queue().AddReward(std::make_shared<RewardItemRecipeParams>(*recipe), Parcel);
  Queue().AddReward(std::make_shared<RewardItemDogParams>(), Parcel);
  Rewards().GiveReward(RewardTypes::Buff, "BUFF_MACK", 60);
  // Makes ten rewards with the recipe, the dog and the buff: 3 + 7. Each gets a card of its own,
  // but the summary stops at nine.
  for (int card = 0; card < 7; ++card) Rewards().GiveReward(RewardTypes::Item, "FOOD_CAN", 1);
  AwaitOpening();
  // Starts a fresh log, so that the check at the end sees nothing from before the cards.
  Log.emplace();
  const auto cards = GoThrough();
  ASSERT_THAT(cards, SizeIs(10));
  EXPECT_EQ(cards[0], "1|How-to|Bone biscuit") << "with the level that a treat's slot shows";
  EXPECT_EQ(cards[1], "A surprise");
  EXPECT_THAT(cards[2], EndsWith("Mack’s good day"));
  // The seventh can, so its "You had" counts the six before it.
  EXPECT_EQ(cards[9], "1|x1|Tin of something|You had|6");
  EXPECT_EQ(InSummary, 9u);
  // Lines above the plain level are tolerated if they carry this one text, which comes from a dog
  // reward without an ID; they are not required.
  for (const LogLine& line : Log->Lines())
    if (line.level != LogLevel::Plain) EXPECT_EQ(line.text, "Creating item for type not found: Dog");
}

TEST_F(Openings, AWindowThatDoesNotArriveHoldsNothingUp) {
  Get<ISceneLoader>().LoadUIAsync<IView>(UIScene::RewardBigUI, Window, {}, false);
  AwaitOpening();
  // The window is loaded beforehand and renamed, so a search by its name finds nothing. That is
  // how the test brings about a window that does not arrive.
  Scenes::FindObject(Window)->Name = "Mislaid";
  Rewards().GiveReward(RewardTypes::HC, "", 1, Parcel);
  Play("frames 1");
  // Given a frame later, so it is not part of the parcel and must still be shown once the queue
  // has given the window up.
  Rewards().GiveReward(RewardTypes::HC, "", 2);
  Play("seconds 0.6");
  EXPECT_FALSE(Queue().IsCurrentlyActive());
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("+2"));
}

TEST_F(Openings, TheFreeDoublePaysAgainUnseenIfItsVideoIsWatched) {
  HaveShortVideos();
  Purse().SetHardCurrency(0);
  Play("open PARCEL HC::5");
  AwaitOpening();
  // The skipped video comes first: the balance stays at 5 and the offer stands, so the same button
  // can be pressed again for 5 + 5 = 10.
  for (const auto& [video, gems] : {std::pair{"skip", 5}, {"ok", 10}}) {
    Play("phone video " + std::string(video), "seconds 2");
    View().OnFreeButtonPressed();
    Play("seconds 2");
    EXPECT_EQ(Purse().HardCurrency(), gems) << video;
  }
  // The second payment adds neither a card nor a small reward.
  EXPECT_THAT(GoThrough(), SizeIs(1));
  EXPECT_FALSE(Queue().IsCurrentlyActive() || IsShown(SmallRewards));
}

TEST_F(Openings, TheCompletionPanelsShowRowsOfTables) {
  Play("open PARCEL HC::1");
  AwaitOpening();
  Object& stage = *Scenes::FindObject(Window + "/FullScreenButton");
  auto& single =
      *Template(Get<SceneFiles>(), "rewardOneByOneComplete").Copy(stage).Get<RewardBigOneByOneCompleteView>();
  auto& summary = *Template(Get<SceneFiles>(), "rewardSummaryComplete").Copy(stage).Get<RewardBigSummaryCompleteView>();
  // Counts the signals of both panels together.
  int32_t ends = 0;
  single.OnShowingComplete.Add(*this, [&] { ++ends; });
  summary.OnFinished.Add(*this, [&] { ++ends; });
  const auto start = [](auto& panel) {
    // The 4 is what the player had and the 2 what is given, as the texts "x2" and "You had", "4"
    // show.
    panel.QueueItem(*Get<DatabaseManager>().DogItems.GetItemSynchronous("FOOD_CAN"), 4, 2);
    panel.QueueUnlock(*Get<DatabaseManager>().DogItems.GetItemSynchronous("FOOD_BISCUITS_T0"));
    panel.StartPlayback();
  };
  start(single);
  start(summary);
  // The single panel shows its first entry alone, while the summary has the item and the unlock
  // side by side.
  EXPECT_THAT(TextsIn(&single.Owner()), ElementsAre("x2", "Tin of something", "You had", "4"));
  EXPECT_THAT(TextsIn(&summary.Owner()), ElementsAre("x2", "Tin of something", "You had", "4", "Bone biscuit"));
  single.OnSingleSkipRequested();
  summary.OnSkipRequested();  // only hurries them
  EXPECT_EQ(ends, 0);
  single.OnSingleSkipRequested();
  summary.OnSkipRequested();
  summary.OnSkipRequested();
  EXPECT_EQ(ends, 3);
}

TEST_F(Openings, AChestOpensAboveThePopupThatSoldItAndStays) {
  Play("load tests/data/games/shop.json", "seconds 3", "buy GACHAPACK_SILVER", "seconds 1",
       "tap PopupInfoMaterialGacha/Stage/Window/Buttons/BuyButton");
  AwaitOpening();
  // Aims at the popup's close button, but the chest lies above it and takes the tap as its own,
  // which starts the opening and leaves the popup standing.
  Play("tap PopupInfoMaterialGacha/Stage/Window/CloseButton", "seconds 0.6");
  EXPECT_NE(View().CurrentState(), INIT) << "the tap was the chest’s";
  EXPECT_FALSE(GoThrough().empty());
  EXPECT_TRUE(IsShown("PopupInfoMaterialGacha"));
}

TEST_F(Openings, TheListingWindowSortsItsEntriesAndOffersTheDoubleForGoodsOnly) {
  const std::string list = Window + "/RewardView/RewardWindow/";
  Play("load tests/data/games/mack.json");
  Play(
      "rewardwindow PARCEL SC::25 Item:FOOD_CAN:3 Furniture:Sofa_Brick5x2:2 DogSkin:DOG001|Hat01:1 "
      "Loyalty:DOG001:10",
      "seconds 2");
  // The collect button comes late; after two seconds it must still be hidden.
  EXPECT_FALSE(IsShown(list + "CollectButtonFrame"));
  Play("seconds 1.5");
  EXPECT_THAT(TextsIn(list + "TitleHolder"), ElementsAre("FOR YOU"));
  // Coins and food are listed as items with their amounts, furniture and skins as unlocks.
  // Supersets are enough, since the lists may hold further texts.
  EXPECT_THAT(TextsIn(list + "RewardItems"), IsSupersetOf({"+25", "+3"}));
  EXPECT_THAT(TextsIn(list + "RewardUnlockList"), IsSupersetOf({"Sunday sofa", "+2", "Mack", "Bobble hat"}));
  EXPECT_GT(Scenes::FindObject(Window)->GetInChildren<SegmentedProgressBarView>()->FillAmount(), 0);

  // Refers to a label inside the window, so it must not be used after the collect button has
  // closed it.
  const Label& doubled = *Scenes::FindObject(Window)->FindDeep("RewardDoubleText")->Get<Label>();
  EXPECT_EQ(doubled.Tint.a, 0);
  Play("tap " + list + "FreeButtonFrame/FreeButton", "seconds 0.6");
  EXPECT_EQ(doubled.Tint.a, 1);
  EXPECT_FALSE(IsShown(list + "FreeButtonFrame"));
  Play("tap " + list + "CollectButtonFrame/CollectButton", "seconds 0.6");
  ASSERT_FALSE(IsShown(Window));

  for (const std::string what : {"SHOP SC::5", "LEVELUP Furniture:Sofa_Brick5x2:1"}) {
    // Waits for the collect button first, so that the free button is not missed merely by looking
    // too early.
    Play("rewardwindow " + what, "until " + list + "CollectButtonFrame");
    EXPECT_FALSE(IsShown(list + "FreeButtonFrame")) << what;
    Play("tap " + list + "CloseButton", "seconds 0.6");
  }
}

}  // namespace
