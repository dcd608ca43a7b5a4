/*
 * Plays the jigsaw event, its task list and its raffle mostly as a player would, by script lines
 * and taps, and checks the windows, the save, the currencies and the analytics. JigsawTest begins
 * with a loaded game, a running JigsawA and its start popup already dismissed; JigsawStartTest
 * leaves that out, to test when the popup comes. The helpers look the run up by ID at each call,
 * because a restart replaces its objects, and a test that starts another run has to set ID anew.
 * Coupons tie the parts together: tasks earn them, and cells and raffle tickets cost them.
 */
#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/scene/layout/rect_transform.h"
#include "events/core/lt_event_stat_block.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "events/jigsaw/controller/jigsaw_display_controller_mock.h"
#include "events/jigsaw/model/raffle_manager.h"
#include "events/jigsaw/model/todos/event_todo_list_manager.h"
#include "events/jigsaw/model/todos/event_todo_master_factory.h"
#include "events/jigsaw/view/raffle/raffle_animation_controller.h"
#include "shop/model/shop_manager.h"
#include "shop/model/shop_pack_purchase_manager.h"
#include "tests/game/events/event_fixture.h"
#include "ui/popups/popup_visit.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

// The first is offered once the raffle has been opened, the second from the start until it is
// bought.
constexpr const char *RafflePack = "JIGSAW_Special_TableTea2x2", *EventPack = "JIGSAW_Carpet_Check5x5";
// The children of Covers are the cells not yet bought, 20 on a new board. Those of Rows follow the
// order of the slots: 0 is the gift and 1 the dogs' task.
constexpr const char* Covers = "NoticeBoard/SlideIn/MainContent/EventUIHolder/JigsawPanel/Page/Board/Picture";
constexpr const char* Rows = "EventTodosUI/Stage/Window/List/Viewport/Content";
constexpr const char* DialogButtons = "PopupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel";
constexpr int32_t Day = 86400;

class JigsawTest : public EventTest {
 protected:
  JigsawTest() : EventTest({"Jigsaw"}) {
    Play("step 100", "enter", "load tests/data/games/dogs.json");
    ID = Play("event JigsawA");
    Play("until JigsawStartPopup", "seconds 1", "tap BeginButton", "seconds 1");
  }

  // ID must name a running event of this kind. Don't keep the reference across ComeBackAfter,
  // which restarts the game.
  JigsawAndRaffleEvent& Jigsaw() const { return Running<JigsawAndRaffleEvent>(ID); }
  JigsawAndRaffleSaveData& Save() const { return Jigsaw().SaveData(); }
  // Looks in the run's own container, not in the game's: the task list and the raffle belong to
  // one run.
  template <class Service>
  Service& Own() const {
    return Jigsaw().GetContainer().Get<Service>();
  }
  EventTodoListManager& List() const { return Own<EventTodoListManager>(); }
  EventTodoSlotInstance& Slot(std::string_view id) const { return *Save().TodoSave.GetSlot(id); }
  static GameServerData& Saved() { return Get<GameServerData>(); }
  static const std::vector<Object*>& ChildrenOf(const char* path) { return Scenes::FindObject(path)->Children(); }

  // Pass(0) is useful too: it leaves the clock alone but plays 1.2 seconds, in which the run
  // notices what has changed.
  void Pass(int32_t seconds) { Play(Format("clock +{0}", {seconds}), "seconds 1.2"); }
  void Tap(const std::string& path) { Play("seconds 0.4", "tap " + path, "seconds 0.6"); }
  // The script finds objects by name, so this one gets a unique name for the tap. The tap may
  // destroy it, as it does a bought cover, so the old name is given back only if the handle still
  // holds.
  void Tap(Object& object) {  // one of many with the same name
    const Handle<Object> tapped(&object);
    const std::string name = std::exchange(object.Name, "Tapped");
    Tap("Tapped");
    if (tapped) tapped->Name = name;
  }
  // The number of taps is limited so that a guide who never leaves fails the test instead of
  // hanging it. A failed ASSERT ends this helper, but the test itself goes on.
  void HearTheGuide() {
    Play("until GuidanceAvatarUI");
    for (int32_t taps = 0; taps < 5 && IsShown("GuidanceAvatarUI"); ++taps) Tap("540,1500");
    ASSERT_FALSE(IsShown("GuidanceAvatarUI"));
  }
  void OpenBoard() { Play("seconds 0.5", "tap NoticeBoardButton", "until JigsawPanel", "seconds 0.5"); }
  // Marks the explanations as already heard, so it has to come before the board or the list is
  // opened.
  void SkipTheGuides() {
    Save().JigsawData.TutorialStepsShown = JigsawData::RaffleExplained;
    Save().JigsawData.HasOpenedTodo = true;
  }
  // Does enough of several kinds of deed that the caller needn't know which task the slot holds,
  // as a refresh may change it. The tap then claims it, so the list must be open.
  void FinishTheDogsTask() {
    Play("deed FEED_ANY_ANY 9", "deed PET_ANY 9", "deed ITEM_ANY_ANY 9", "deed COLLECT_LOYALTY 9");
    Tap(*ChildrenOf(Rows)[1]);
  }
  // Looks the covers up again for each tap, since a bought one disappears. With too few coupons
  // the cover stays, and the same one is tapped again.
  void BuyCells(int32_t count) {
    for (int32_t cell = 0; cell < count; ++cell) Tap(*ChildrenOf(Covers).back());
  }

  std::string ID;
};

struct JigsawStartTest : EventTest {
  JigsawStartTest() : EventTest({"Jigsaw"}) {}
  // The visit comes first, so that the run and the bundle both begin while another popup has its
  // turn, and both have something waiting to be shown.
  void BeginDuringAVisit() {
    Play("step 100", "enter", "load tests/data/games/dogs.json", "seconds 7");
    PopupVisit another;
    another.Begin(Get<Visitors>(), {Get<Visitors>(), [] {}});
    Play("event JigsawA", "command startbundle BUNDLE_WELCOME", "seconds 1");
  }
  // A short look at a window. The tests use the moment after it closes, when a waiting popup may
  // come.
  void LookInto(const std::string& button, const std::string& window) {
    Play("tap " + button, "until " + window, "seconds 1", "nod", "key Escape", "seconds 1");
  }
};

TEST_F(JigsawStartTest, ARunThatBeginsDuringAStreamIsAnnouncedAtHome) {
  Play("step 100", "enter", "load tests/data/games/dogs.json", "load tests/data/games/studio.json");
  Play("stream boss", "onair", "event JigsawA", "seconds 3");
  EXPECT_FALSE(IsShown("JigsawStartPopup"));
  // The run began in the studio, where its popup stayed away. The change of scene must not lose
  // it.
  Get<ISceneLoader>().LoadSceneAsync("GameScene");
  Play("enter", "until JigsawStartPopup");
}

TEST_F(JigsawStartTest, ItsPopupComesBeforeAnOffer) {
  BeginDuringAVisit();
  LookInto("ShopButton", "ShopUI");
  Play("until JigsawStartPopup", "seconds 1");
  EXPECT_FALSE(IsShown("PopupBundleCanvas"));
  Play("tap BeginButton", "seconds 1");
  LookInto("ShopButton", "ShopUI");
  Play("until PopupBundleCanvas");
}

// Same beginning as above, but the player opens the board first. The next popup is then the offer,
// without the event's own before it.
TEST_F(JigsawStartTest, WhoFindsItByThemselvesSeesNoPopupThatTellsOfIt) {
  BeginDuringAVisit();
  LookInto("NoticeBoardButton", "GuidanceAvatarUI");
  Play("until PopupBundleCanvas");
}

TEST_F(JigsawTest, IsPlayedFromItsStartToTheNextPicture) {
  Play("stories real");
  EXPECT_TRUE(Jigsaw().DoShowEventBoardAlert());
  OpenBoard();
  HearTheGuide();
  EXPECT_FALSE(IsShown("GotoRaffleButton"));
  // Nothing has been earned yet, so the tap must leave all 20 covers in place.
  BuyCells(1);
  EXPECT_THAT(ChildrenOf(Covers), SizeIs(20)) << "without coupons";

  Tap("EarnCouponsButton");
  HearTheGuide();
  ASSERT_THAT(ChildrenOf(Rows), SizeIs(5)) << "the sixth opens later";
  Tap(*ChildrenOf(Rows)[0]);
  Tap(*ChildrenOf(Rows)[3]);
  EXPECT_EQ(Save().CouponsCollected(), 5) << "the gift, and not what is unfinished";
  Tap("EventTodosUI/Stage/Window/CloseButton");
  HearTheGuide();
  EXPECT_EQ(Save().JigsawData.TutorialStepsShown, JigsawData::RaffleExplained);

  Play("deed PET_ANY 7", "until JigsawTodoNotice", "seconds 4");
  // Each command gives 100 coupons, which with the gift's 5 makes 505.
  for (int32_t times = 0; times < 5; ++times) Play("command givetickets");
  BuyCells(5);
  EXPECT_THAT(Play("tell 1"), HasSubstr("Condition: warm"));
  Play("seconds 1");
  EXPECT_EQ(Save().GetYarnValue("$EVENT_Way"), "paid");
  // A story came with the fifth cell, and the next comes 14 rewards later, with the nineteenth.
  // The twentieth completes the picture.
  EXPECT_EQ(Jigsaw().RewardsUntilYarn(), 14);

  ComeBackAfter(TimeSpan::FromDays(3));
  Play("step 100", "stories real", "until JigsawTodoButton", "seconds 5");
  if (IsShown("PopupCanvas")) Play("key Escape", "seconds 1");  // the back end's mail
  // The seven pets from before the restart still count, as do the five bought cells below.
  EXPECT_EQ(Slot("Rounds").Todo()->CurrentProgress(), 7);
  EXPECT_FALSE(IsShown("JigsawStartPopup"));
  OpenBoard();
  ASSERT_THAT(ChildrenOf(Covers), SizeIs(15));
  BuyCells(14);
  // The line depends on the choice made in the first story, so its variable has to have outlived
  // the restart.
  EXPECT_THAT(Play("tell"), HasSubstr("We had paid for a corner"));
  Play("until JigsawTodoButton");
  OpenBoard();
  EXPECT_FALSE(Scenes::FindObject("JigsawPanel")->FindDeep("Next")->IsActive());
  BuyCells(1);
  // The 20 cells cost 360 together, so 145 coupons are left for the raffle.
  EXPECT_EQ(Save().CouponsCollected(), 505 - 360);
  EXPECT_THAT(Analytics("LTEvent_Complete"), SizeIs(1));

  // Measured while the button is still there: the second tap falls on the same place when the
  // raffle already covers it.
  const Vector2 place = Script::PlaceOf("GotoRaffleButton");
  Play("seconds 0.4", "tap GotoRaffleButton", "seconds 0.4");
  ASSERT_TRUE(IsShown("EventRaffleUI/Stage/Window/Page/Stall/Hint"));
  Play(Format("tapon {0},{1} 0.6", {place.x, place.y}), "seconds 0.6");
  EXPECT_EQ(Save().CouponsCollected(), 145) << "who taps on draws nothing";
  // Ten tickets cost 50, or 5 each. The first Escape must not close the raffle while the drum
  // runs; the second tap skips to the prizes, and the next Escape leaves them shown.
  Tap("TenTicketsButton");
  Play("key Escape");       // the prizes have yet to be seen
  Tap("TenTicketsButton");  // skips
  Play("key Escape", "seconds 0.7");
  EXPECT_EQ(Save().CouponsCollected(), 145 - 50);
  EXPECT_THAT(Analytics("spin"), SizeIs(10));
  EXPECT_TRUE(IsShown("EventRaffleUI/Show/All"));
  EXPECT_GE(ChildrenOf("EventRaffleUI/Show/All/Slots").size(), 10u);
  Tap("540,300");
  // Without coupons, the first tap brings the message and Escape closes it again. The second
  // brings it back, and accepting leads from the raffle to the list.
  Play("command resettickets");
  Tap("OneTicketButton");
  Play("key Escape", "seconds 0.7");
  ASSERT_FALSE(IsShown("EventRaffleUI/NotEnough"));
  Tap("OneTicketButton");
  Tap("EventRaffleUI/NotEnough/Message/Buttons/AcceptButton");
  EXPECT_FALSE(IsShown("EventRaffleUI"));
  EXPECT_THAT(ChildrenOf(Rows), SizeIs(6));
  Tap("EventTodosUI/Stage/Window/CloseButton");

  Tap("ShareButton");
  EXPECT_TRUE(Saved().ProfileData.IsStoryElementAdded("JigsawPicnic"));
  Play("until ProfileUI", "seconds 1", "key Escape", "endevent Jigsaw");
  HearTheGuide();
  EXPECT_THAT(RunningIDs(), IsEmpty());
  // The run brought the command with it and has to take it away, or it would outlive what it works
  // on.
  EXPECT_FALSE(Get<CommandManager>().HasCommand("givetickets"));

  ID = Play("event JigsawB");
  EXPECT_EQ(Save().JigsawData.CollectedCellCount(), 0);
  EXPECT_EQ(Jigsaw().NextUnplayedStory()->YarnStartNode, "JigsawNap1");
}

TEST_F(JigsawTest, AWrongClocksEndDoesntMakeItBeginAnew) {
  // A copy, because the save it comes from is replaced at each restart. The raffle's opening
  // counts from this time, so a new one would put it off.
  const DateTime joined = Save().PlayerStartEventTime;
  for (const int32_t days : {20, -20}) ComeBackAfter(TimeSpan::FromDays(days));
  EXPECT_EQ(Save().PlayerStartEventTime.DateTime(), joined) << "the raffle opens when it was to open";
}

TEST_F(JigsawTest, SlotsRefreshByTheClockByTheClaimOrUntilTheirPoolIsDry) {
  EXPECT_FALSE(Slot("Late").Todo());
  const DateTime midnight = Get<TimeManager>().GetTime().Date().AddDays(1);
  EXPECT_THAT(Jigsaw().GetNextNotification(), IsEmpty()) << "what isn't claimed stays on the list";

  // A bonus on top of the usual points: the gift's 5 become 7.5, of which 7 are paid out.
  Get<LTEventStatBlock>().PointGainMultiplier = 0.5f;
  EXPECT_TRUE(List().TryClaimTodo("Gift"));
  EXPECT_FALSE(List().TryClaimTodo("Gift"));
  EXPECT_EQ(List().GetSoonestRefreshTime(), midnight);
  ASSERT_THAT(Jigsaw().GetNextNotification(), SizeIs(1));
  // The game's clock stands at about ten in the morning, fourteen hours before midnight. The 30
  // seconds allow for the time already played.
  EXPECT_NEAR(Jigsaw().GetNextNotification()[0].Time, 14 * 3600, 30);
  EXPECT_EQ(Save().CouponsCollected(), 7);
  const std::string unclaimed = Slot("Dogs").ConfigID();
  // One minute before midnight the gift is still claimed, and a minute later it is new. The dogs'
  // task wasn't claimed, so midnight leaves it as it was.
  Pass(14 * 3600 - 60);
  EXPECT_TRUE(Slot("Gift").Claimed());
  Pass(60);
  EXPECT_TRUE(List().IsSlotClaimable("Gift"));
  EXPECT_EQ(Slot("Dogs").ConfigID(), unclaimed);

  // This slot refreshes upon the claim, without waiting for the clock. It starts with PetMore and
  // comes back to it after three claims, with its progress at 0 again.
  std::vector<std::string> rounds;
  for (const char* deed : {"PET_ANY", "FEED_ANY_ANY", "ITEM_ANY_ANY"}) {
    Play(Format("deed {0} 20", {deed}));
    EXPECT_TRUE(List().TryClaimTodo("Rounds"));
    Pass(0);
    rounds.push_back(Slot("Rounds").ConfigID());
  }
  EXPECT_THAT(rounds, ElementsAre("FeedMore", "PlayMore", "PetMore"));
  EXPECT_EQ(Slot("Rounds").Todo()->CurrentProgress(), 0);

  const int32_t claimable = List().NumberTodosClaimable();
  // Written straight into the profile, so no message reaches the task. It is found complete only
  // when the list looks again, during Pass(0).
  for (int32_t post = 0; post < 6; ++post) Saved().ProfileData.UnlockStoryElement("DOG001", ToText(post));
  Pass(0);
  EXPECT_EQ(List().NumberTodosClaimable(), claimable + 1) << "posts tell nobody";
  // With its pool empty the slot has nothing to follow the claimed task, and stays empty even
  // after three days.
  Save().TodoSave.GetPool("Milestones")->ConfigIDs.clear();
  EXPECT_TRUE(List().TryClaimTodo("Milestones"));
  Pass(3 * Day);
  EXPECT_FALSE(Slot("Milestones").Todo());
  EXPECT_EQ(Slot("Late").ConfigID(), "Stream");

  // The list is put away before its tuning changes and then set up again on the same save. PetMore
  // is no longer in the pool, so Bake replaces it, and the slot missing from the tuning leaves the
  // save.
  List().Dispose();  // and a new tuning comes
  EventTodoListConfig& config = Jigsaw().TuningData().EventTodoListTuningData;
  config.Pools[3].ConfigIDs = {"Bake"};
  config.Slots.pop_back();
  List().Initialize();
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Sanitising PetMore"));
  EXPECT_EQ(Slot("Rounds").ConfigID(), "Bake");
  EXPECT_FALSE(Save().TodoSave.GetSlot("Late"));
}

TEST_F(JigsawTest, EachKindOfTodoMeasuresItsOwn) {
  // Makes an action for later, and so captures the id by value.
  const auto skin = [](const char* id) {
    return [id] { Get<IRewardManager>().GiveReward(RewardTypes::DogSkin, id, 1); };
  };
  // The order matters. The skin count is read while this table is built, before any case has run:
  // with 10 skins the goal is 12, Hat03 from the fourth case makes 11 and Hat01 from the fifth
  // makes 12.
  const struct {
    std::string Kind, Text;
    std::function<void()> Act;
    std::vector<float> Told;
  } cases[] = {
      {"basic",
       " FEED_ANY_ANY 3 ",
       [this] { Play("deed FEED_ANY_ANY 2", "deed PET_ANY", "deed FEED_ANY_ANY 2"); },
       {2, 4}},
      {"levelup", "40", [] { Saved().SanctuaryData.Level = 40; }, {40}},
      {"buybundles", "1", [] { Saved().GameplayData.SkusPurchased.Increment("SCPACK_001", 1); }, {1}},
      {"dogskinunlock", "Hat03 DOG001", skin("DOG001|Hat03"), {1}},
      {"dogskinunlock",
       ToText(Saved().DogData.CountAllDogSkins() + 2),
       skin("DOG001|Hat01"),
       {static_cast<float>(Saved().DogData.CountAllDogSkins() + 2)}},
  };
  for (const auto& [kind, text, act, expected] : cases) {
    SCOPED_TRACE(kind + text);
    const auto todo = Own<EventTodoMasterFactory>().GenerateTodo({"Test", kind, text});
    todo->Initialize();
    EXPECT_FALSE(todo->IsComplete());
    std::vector<float> told;
    todo->OnProgressMade.Add(Jigsaw(), [&](IEventTodo&, float, float to) { told.push_back(to); });
    act();
    todo->Dispose();
    EXPECT_TRUE(todo->IsComplete());
    EXPECT_EQ(told, expected);
  }

  const EventTodoMasterFactory& factory = Own<EventTodoMasterFactory>();
  EXPECT_TRUE(factory.GenerateTodo({"Test", "dog_unlock", "DOG001"})->IsComplete());
  EXPECT_FALSE(factory.GenerateTodo({"Test", "dog_unlock", "DOG099"})->IsComplete());
  // A known kind with an unreadable number counts as complete and logs an error. An unknown kind
  // gives no task at all.
  EXPECT_TRUE(factory.GenerateTodo({"Test", "basic", "PET_ANY many"})->IsComplete());
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Invalid todo config 'Test' config: PET_ANY many"));
  EXPECT_FALSE(factory.GenerateTodo({"Test", "juggling", ""}));
}

TEST_F(JigsawTest, AClaimedSlotIsRefreshedForGemsOrLeadsToTheShop) {
  SkipTheGuides();
  // Asked for twice in a row. At the end of the test no such window may be left open, not even a
  // second one.
  Jigsaw().ShowTodos();
  Jigsaw().ShowTodos();
  Play("until EventTodosUI", "command givehc 20");
  FinishTheDogsTask();
  const int32_t gems = Saved().Currencies.HardCurrency();
  Tap(*ChildrenOf(Rows)[1]->FindDeep("RefreshButton"));
  Tap(*ChildrenOf(DialogButtons)[1]);
  Pass(0);
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems - 5) << "just under fourteen hours";
  EXPECT_FALSE(Slot("Dogs").Claimed());

  // After the refresh for 5 gems this spends the rest, so that the next refresh can't be paid and
  // leads to the shop.
  Get<HardCurrencyManager>().SpendHC(gems - 5, "test");
  FinishTheDogsTask();
  Tap(*ChildrenOf(Rows)[1]->FindDeep("RefreshButton"));
  Tap(DialogButtons);
  Play("until ShopUI", "seconds 1");
  EXPECT_FALSE(IsShown("EventTodosUI"));
}

TEST_F(JigsawTest, PromisesNoTaskForAfterItsEnd) {
  SkipTheGuides();
  // Claims the task and returns what its row says about the next one. The text is copied before
  // Escape closes the window.
  const auto wait = [this] {
    Jigsaw().ShowTodos();
    Play("until EventTodosUI");
    FinishTheDogsTask();
    const std::string text = ChildrenOf(Rows)[1]->FindDeep("Timer")->Get<Label>()->Text();
    Play("key Escape", "seconds 1");
    return text;
  };
  EXPECT_THAT(wait(), HasSubstr("in 13 h"));
  // It is then about nine in the morning, and the next midnight is 15 hours off but the run's end
  // is nearer. The row must not name a time for a task that won't come.
  Pass(14 * Day - 3600);
  EXPECT_EQ(wait(), "A new task now?");
}

TEST_F(JigsawTest, BigPrizesAndLimitedPacksAreHadOnce) {
  const auto reopen = [this] { ComeBackAfter(TimeSpan::FromHours(1)), Play("seconds 1"); };
  Play("command givehc 100");
  Get<ShopPackPurchaseManager>().BuyPack(*Get<ShopManager>().GetShopPack(EventPack), {});
  ASSERT_EQ(Saved().GameplayData.SkusPurchased.GetCount(EventPack), 1);
  EXPECT_FALSE(Get<ShopManager>().IsActive(RafflePack));
  Save().RaffleData.HasOpenedRaffle = true;
  // Opening the game anew lets the shop judge its packs again, by the purchase and by the opened
  // raffle.
  reopen();
  EXPECT_FALSE(Get<ShopManager>().IsActive(EventPack));
  EXPECT_TRUE(Get<ShopManager>().IsActive(RafflePack));

  Save().SetCouponsCollected(100);
  // So long a row of small prizes makes a big one certain. Each big prize sets the count to 0,
  // which the exchange below checks before it raises it again.
  Save().RaffleData.SmallRewardsInARow = 1000;  // beyond what a float holds
  for (int32_t big = 0; big < 3; ++big) {
    EXPECT_FALSE(Own<RaffleManager>().PurchaseRaffleTicket()->IsRepeatable);
    EXPECT_EQ(std::exchange(Save().RaffleData.SmallRewardsInARow, 1000), 0);
  }
  EXPECT_THAT(Save().RaffleData.CollectedRewards, ElementsAre(1, 1, 1, 0, 0, 0, 0, 0));
  // Leaves the three prizes already won, which can't be won twice. The draw gives null and takes
  // no coupons: 100 less three tickets of 5 is 85.
  Jigsaw().TuningData().RaffleTuningData.Items.resize(3);
  EXPECT_FALSE(Own<RaffleManager>().PurchaseRaffleTicket());
  EXPECT_EQ(Save().CouponsCollected(), 85) << "nothing to win costs nothing";
  reopen();
  EXPECT_FALSE(Get<ShopManager>().IsActive(RafflePack));
}

TEST_F(JigsawTest, TheRaffleOpensForWhoeverJoinsLateToo) {
  // Moves the joining instead of the clock. The raffle opens two days after it, so 14 days leave
  // 12. With 2.5 days left that would leave half a day, so it opens a full day before the end
  // instead; with 0.5 left, that moment has already passed.
  const auto daysOpen = [this](double daysLeft) {
    Save().PlayerStartEventTime = Jigsaw().GetEndTime() - TimeSpan::FromDays(daysLeft);
    return (Jigsaw().GetEndTime() - Jigsaw().GetRaffleStartTime()).TotalDays();
  };
  EXPECT_EQ(daysOpen(14), 12);
  EXPECT_EQ(daysOpen(2.5), 1);
  EXPECT_EQ(daysOpen(0.5), 1) << "it is open already";
}

TEST_F(JigsawTest, ThePurseCountsAPrizeWhenTheDrumHasShownIt) {
  SkipTheGuides();
  std::vector<RaffleItem>& prizes = Jigsaw().TuningData().RaffleTuningData.Items;
  // With just coins left to win, whichever prize is drawn shows up in the purse.
  std::erase_if(prizes, [](const RaffleItem& item) { return item.RewardType != RewardTypes::SC; });
  ASSERT_FALSE(prizes.empty());
  Jigsaw().TuningData().RaffleTuningData.RaffleStartDelay = 0;
  const auto counted = [] { return Get<MainCurrencyController>().GetScoreView(RewardTypes::SC)->ScoreValue(); };
  OpenBoard();
  Play("command givetickets");
  Tap("GotoRaffleButton");
  Play("seconds 3");
  const int32_t before = counted();
  Tap("OneTicketButton");
  // The save has the coins at once, while the purse on the screen waits for the drum, so as not to
  // give the prize away.
  EXPECT_GT(Saved().Currencies.SoftCurrency(), before);
  EXPECT_EQ(counted(), before);
  Play("seconds 3");
  EXPECT_EQ(counted(), Saved().Currencies.SoftCurrency());

  Tap("EventRaffleUI/Show");  // whatever is still shown
  Tap("OneTicketButton");
  EXPECT_LT(counted(), Saved().Currencies.SoftCurrency());
  // The run ends while coins are still held back from the purse. Closing the window has to release
  // them, or the shown sum would stay too low.
  Play("endevent Jigsaw", "seconds 1");
  EXPECT_EQ(counted(), Saved().Currencies.SoftCurrency()) << "the window went before the drum had stopped";
}

TEST_F(JigsawTest, EndsWithItsWindowsOpenAndPlaysWithoutATuning) {
  SkipTheGuides();
  // The list is taken down around the change, as it works from the tuning that is replaced here.
  List().Dispose();
  Jigsaw().TuningData() = {};
  List().Initialize();
  OpenBoard();
  Play("command givetickets");
  const int32_t coins = Saved().Currencies.SoftCurrency();
  BuyCells(1);
  // Even without a tuning, a cell pays 40 coins.
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins + 40);
  Tap("GotoRaffleButton");
  Play("seconds 3");
  Tap("TenTicketsButton");
  // There are no prizes to draw, so the drum must not start and wait for one.
  EXPECT_FALSE(Scenes::FindObject("EventRaffleUI")->Get<RaffleAnimationController>()->IsDrawing());
  Jigsaw().ShowTodos();
  Play("until EventTodosUI", "endevent Jigsaw", "seconds 1");
  for (const char* window : {"EventTodosUI", "EventRaffleUI", "JigsawPanel"}) EXPECT_FALSE(IsShown(window)) << window;
}

TEST_F(JigsawTest, IsOnTheBoardOnlyWhileItRuns) {
  // A day back lies before the run's start, so the board's button goes. When the clock returns the
  // run has to come back once, without a duplicate.
  Play("clock -86400", "seconds 1.2");
  EXPECT_FALSE(IsShown("NoticeBoardButton"));
  Play("clock +86400", "until JigsawStartPopup 130", "seconds 1", "tap BeginButton", "seconds 1");
  OpenBoard();
  EXPECT_TRUE(IsShown("JigsawPanel"));
  EXPECT_FALSE(Log->Contains(LogLevel::Error, "duplicate"));
}

TEST_F(JigsawTest, ItsTodosHaveTheirOwnNoticeWhateverBecomesOfOtherRuns) {
  // Its tuning is broken JSON, so this run can't be set up. The failure must not take the running
  // event's task notices with it.
  LTEventScheduleData unreadable;
  unreadable.ID = unreadable.LTEventBundleID = "Unreadable";
  unreadable.LTEventConfigID = "JigsawEventB";
  unreadable.LTEventTuningData = "{";
  Get<LTEventManager>().StartFreshLTEvent(&unreadable);
  Play("seconds 2", "deed PET_ANY 3", "until JigsawTodoNotice");

  ComeBackAfter(TimeSpan::FromDays(20));
  Play("step 100");
  HearTheGuide();  // at the old run's end
  ID = Play("event JigsawB");
  Play("until JigsawStartPopup 130", "seconds 1", "tap BeginButton", "seconds 1");
  EXPECT_THAT(RunningIDs(), ElementsAre(ID));
  Play("deed PET_ANY 3", "until JigsawTodoNotice");
  EXPECT_FALSE(Log->Contains(LogLevel::Error, "factory"));
}

TEST_F(JigsawTest, CountsAStreamInTheStudioAndCanEndThere) {
  Play("load tests/data/games/studio.json", "seconds 1");
  // Three days open the late slot, whose task is a stream. Going on air isn't enough to complete
  // it; the stream has to last a while.
  Pass(3 * Day);
  Play("stream boss", "onair");
  EXPECT_FALSE(List().IsSlotClaimable("Late"));
  Play("seconds 80");
  EXPECT_TRUE(List().IsSlotClaimable("Late"));
  Play("endevent Jigsaw", "seconds 1");
  EXPECT_THAT(RunningIDs(), IsEmpty());
}

TEST_F(JigsawTest, TheMockPlaysABoardOfItsOwn) {
  SkipTheGuides();
  OpenBoard();
  Object& board = *Scenes::FindObject(Covers)->Parent();
  // Switched off while the mock gets its fields, and on again once they are filled, so that it
  // doesn't start without a view or costs.
  board.SetActive(false);
  auto& mock = board.Add<JigsawDisplayControllerMock>();
  mock.JigsawDisplayView = board.Get<IJigsawDisplayView>();
  mock.JigsawHiddenSprites = Jigsaw().JigsawCoverArray;
  mock.JigsawCellCosts.assign(20, 9);
  // Enough for one cell at 9. The 1 left over can't buy a second, so 19 covers remain.
  mock.AvailableCurrency = 10;
  board.SetActive(true);
  Play("frames 2");

  Object& cover = *ChildrenOf(Covers)[7];
  // On a grid of 5 by 4, cell 7 is in column 2 and row 1, counted from 0 and from the top. That
  // gives 2/5 to 3/5 across, and 1 - 2/4 to 1 - 1/4 upwards.
  EXPECT_EQ(cover.GetRect()->AnchorMin(), (Vector2{0.4f, 0.5f}));
  EXPECT_EQ(cover.GetRect()->AnchorMax(), (Vector2{0.6f, 0.75f}));
  Tap(cover);
  BuyCells(1);
  EXPECT_TRUE(mock.CollectedCells[7]);
  EXPECT_THAT(ChildrenOf(Covers), SizeIs(19));
  // A grid of 5 by 4 needs 20 costs, so 19 are refused.
  EXPECT_THAT([&] { mock.JigsawDisplayView->SetJigsaw({.Size = {5, 4}, .CellCosts = std::vector(19, 1)}); },
              testing::ThrowsMessage<ArgumentError>(HasSubstr("cell costs provided (19) provided for Grid (5,4)")));
}

}  // namespace
