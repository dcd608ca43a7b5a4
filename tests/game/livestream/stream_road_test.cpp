/*
 * Takes the player through the real windows by touches and script commands, from the HUD to the
 * level select, the packing screen, the studio, the summary and home, and then compares the saved
 * game and the belongings. A second strand cuts the game off at awkward moments: what a broken-off
 * stream still owes is held in the saved IfCutOff, read before the kill and compared with what the
 * player owns after the restart. Saving is turned off before each such restart, so only what was
 * saved up to then can count.
 */
#include "app/state/persistence_manager.h"
#include "economy/model/inventory_manager.h"
#include "engine/scene/widgets/scroll_area.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_level_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/livestream/stream_windows_fixture.h"
#include "tests/game/videos.h"
#include "tools/drive/keeper/ledger.h"
#include "ui/buttons/button_view.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsSupersetOf;
using testing::Not;
using testing::SizeIs;

namespace {

// From the HUD's button to the studio and home again, by touches.
class StreamRoadTest : public StreamWindowsTest {
 protected:
  using Belongings = std::map<std::string, int32_t>;

  // What the player owns of the things that a cut-off stream pays, once it has.
  static Belongings OwnedIfCutOff() {
    Belongings owned;
    // An item's present count is looked up only the first time its id appears, and each entry is
    // added to it. Someone who owns 3 and is owed 2 and 1 of the same item comes to 6.
    for (const InventoryItem& item : Saved().LiveStreamData.IfCutOff.Items)
      owned.try_emplace(item.ID, Owned(item.ID)).first->second += item.Quantity;
    return owned;
  }
  void ExpectAfterAKill(const Belongings& owned) {
    // With nothing owed the loop below would compare nothing and the test would pass without a
    // check.
    ASSERT_FALSE(owned.empty());
    // Must come before the restart, or the game could save on its way down, which a killed one
    // does not do.
    Scenes::App().Get<PersistenceManager>().DisableSave(*this);
    Restart();
    Play("step 33", "enter");
    for (const auto& [id, count] : owned) EXPECT_EQ(Owned(id), count) << id;
  }
};

TEST_F(StreamRoadTest, AWonBossStreamLeadsFromLevelOneToLevelTwo) {
  Open(1, 0.1f);
  // Counted before anything is spent, so the later checks hold whatever the player starts with.
  const int32_t biscuits = Owned("FOOD_BISCUITS_T0"), balls = Owned("TOY_BALL_T0"), ducks = Owned("TOY_SQ_T1");
  // If the workshop were open already, its unlocking at the end would prove nothing.
  ASSERT_FALSE(Get<UnlockManager>().IsUnlocked("WORKSHOP_FUNC", false));

  Tap("LiveStreamButton");
  EXPECT_EQ(Play("text BossCard/Title"), "The big stream to level 2");
  EXPECT_THAT(Shown("Grinds/Viewport/Pages"), ElementsAre("GrindLocked"));
  Tap("BossCard/Go");
  Tap("Treats/Row/Slot0");
  Tap("FOOD_BISCUITS_T0");
  EXPECT_TRUE(IsShown("FOOD_BISCUITS_T0/Selected")) << "whatever came in its place would be what a second tap chooses";
  // A treat alone is not enough: the start button appears only when the toy slot is filled too.
  EXPECT_FALSE(IsShown("StartButton"));
  Tap("Toys/Row/Slot0");
  // The treat was placed by a tap and the toy is dragged, so both ways of filling a slot are used.
  Play("drag TOY_BALL_T0 Toys/Row/Slot0", "seconds 0.7", "tap StartButton", "onair");
  EXPECT_EQ(Owned("FOOD_BISCUITS_T0"), biscuits - 1);
  EXPECT_EQ(Owned("TOY_BALL_T0"), balls - 1);

  // The limit of 60 turns keeps a stream that never ends from hanging the test.
  for (int turn = 0; turn < 60 && Get<LiveStreamExecutor>().Started(); ++turn) Play("grant", "seconds 1");
  Play("until LiveStreamSummaryView", "seconds 1");
  EXPECT_EQ(Play("text Summary/Window/Title"), "What a show");
  EXPECT_THAT(Play("sounds"), Not(HasSubstr("LiveStreamStart")));
  Tap("Summary/Window/NextButton");
  Tap("ClaimButton");
  EXPECT_EQ(Play("text LevelUp/Window/Title"), "Level 2");
  EXPECT_THAT(Shown("LevelUp/Window/Page/List/Viewport/Content"), IsSupersetOf({"Kitchen", "Workshop", "Shop"}));

  // While the tile is held nothing may open, not even after 0.4 seconds. The popup comes with the
  // release.
  Play("press Content/Kitchen", "seconds 0.4");
  EXPECT_FALSE(Scenes::Find("PopupInfoUnlockKitchenItemsUI"));
  Play("seconds 0.5", "release Content/Kitchen");
  EXPECT_TRUE(Scenes::Find("PopupInfoUnlockKitchenItemsUI"));
  Play("seconds 0.5", "tap CloseButton", "seconds 2");
  // The sound of the close button must have died away, or the next line could not tell that the
  // workshop tile makes its own.
  EXPECT_THAT(Play("sounds"), Not(HasSubstr("GenericButton")));
  EXPECT_THAT(Play("tap Content/Workshop", "frames 2", "sounds"), HasSubstr("GenericButton"));
  Play("seconds 0.5", "tap CloseButton", "seconds 1");
  EXPECT_EQ(Saved().SanctuaryData.Level, 1) << "only the last button pays";

  Play("tap HomeButton", "enter");
  EXPECT_EQ(Saved().SanctuaryData.Level, 2);
  EXPECT_TRUE(Get<UnlockManager>().IsUnlocked("WORKSHOP_FUNC", false));
  EXPECT_EQ(Owned("TOY_SQ_T1"), ducks + 2);
}

TEST_F(StreamRoadTest, ALostStreamIsTriedAgainAfterAVideoAndPaysNothing) {
  Open(4, 20);
  HaveShortVideos();
  Play("stream boss", "onair");
  // Taken on air, when the treats and toys are already paid for. Being equal at the end therefore
  // means that the lost stream pays nothing and that the second take costs nothing more.
  const std::string inventory = Play("state Inventory"), firstScore = Play("text ScoreBar/Score");
  Play("grant", "seconds 1");
  // The score must have moved first, or finding the old one after the restart of the stream would
  // show nothing.
  ASSERT_NE(Play("text ScoreBar/Score"), firstScore);
  EndStream();
  EXPECT_THAT(Play("sounds"), Not(HasSubstr("LiveStreamStart")));
  Tap("Summary/Window/NextButton");
  EXPECT_THAT(Shown("Window/Buttons"), ElementsAre("LeaveButton", "TryAgainButton"));
  EXPECT_FALSE(IsShown("Choice/Caption"));

  // The way back to the studio: the button, the video, the popup that follows it and its own
  // button. The score and the lit goals must then start afresh.
  Play("tap TryAgainButton", "until PopupCanvas", "seconds 0.7", "tap ContentWindow/ButtonPanel", "onair");
  EXPECT_EQ(Play("text ScoreBar/Score"), firstScore);
  EXPECT_FALSE(IsShown("Goal1/On"));
  EndStream();
  Tap("Summary/Window/NextButton");
  Play("tap LeaveButton", "enter");
  EXPECT_EQ(Saved().SanctuaryData.Level, 4);
  EXPECT_EQ(Play("state Inventory"), inventory);
}

TEST_F(StreamRoadTest, AKillBringsBackWhatTheStreamHasCostOrPaysWhatItHasWon) {
  Open(1, 0.1f);
  const int32_t biscuits = Owned("FOOD_BISCUITS_T0"), balls = Owned("TOY_BALL_T0"), ducks = Owned("TOY_SQ_T1");
  // The save made on losing focus is the last one, as saving is off from there on. The restart
  // thus finds the game exactly as it stood at that moment.
  const auto killAndReturn = [this] {
    Play("focus off");  // which saves the game
    Scenes::App().Get<PersistenceManager>().DisableSave(*this);
    Restart();
    Play("step 33", "enter");
  };
  const auto goOnAir = [this] {
    Tap("LiveStreamButton");
    Tap("BossCard/Go");
    Tap("Treats/Row/Slot0");
    Tap("FOOD_BISCUITS_T0");
    Tap("Toys/Row/Slot0");
    Tap("TOY_BALL_T0");
    Play("tap StartButton", "onair");
  };
  goOnAir();
  EXPECT_EQ(Owned("FOOD_BISCUITS_T0"), biscuits - 1);
  EXPECT_EQ(Owned("TOY_BALL_T0"), balls - 1);
  // Killed on air: nothing has been won yet, so the treat and the ball come back and the level
  // stays.
  killAndReturn();
  EXPECT_EQ(Owned("FOOD_BISCUITS_T0"), biscuits);
  EXPECT_EQ(Owned("TOY_BALL_T0"), balls);
  EXPECT_EQ(Saved().SanctuaryData.Level, 1);

  // The second try can be packed in the same way only because the first one's items were given
  // back.
  goOnAir();
  for (int turn = 0; turn < 60 && Get<LiveStreamExecutor>().Started(); ++turn) Play("grant", "seconds 1");
  Play("until LiveStreamSummaryView");
  // Killed at the summary, before any button there has been tapped. The level and the prizes must
  // be paid on the return.
  killAndReturn();
  EXPECT_EQ(Saved().SanctuaryData.Level, 2);
  EXPECT_EQ(Owned("TOY_SQ_T1"), ducks + 2);
  EXPECT_TRUE(Get<UnlockManager>().IsUnlocked("WORKSHOP_FUNC", false));
  // Once paid, the debt must be gone from the save: a second return leaves two more than at the
  // start and not four.
  killAndReturn();
  EXPECT_EQ(Owned("TOY_SQ_T1"), ducks + 2) << "it is paid once";
}

TEST_F(StreamRoadTest, WhoHasTooFewKindsOfTreatsIsToldSo) {
  Open(5, 60);
  Tap("LiveStreamButton");
  Tap("BossCard/Go");
  Tap("Treats/Row/Slot0");
  EXPECT_EQ(Play("text Picker/Caption"), "Tap one, or drag it to a slot");
  Play("key Escape", "seconds 0.7");  // closes the cupboard alone
  Saved().Inventory.Clear();
  // Twelve treats are plenty, but they are all of one kind, and each slot wants its own.
  Get<InventoryManager>().AddItems(std::vector<InventoryItem>{{"FOOD_CAN", 12}});
  Tap("Treats/Row/Slot0");
  EXPECT_EQ(Play("text Picker/Caption"), "Each slot wants a different treat. Bake one more kind.");
}

TEST_F(StreamRoadTest, AStarThatIsLitOutlastsAKill) {
  Open(4, 20);
  Play("stream boss", "onair");
  // Puts the score right on the goal and lets a real action follow, instead of playing until it is
  // reached.
  Get<LiveStreamExecutor>().SetScore(static_cast<float>(Get<LiveStreamManager>().GoalScore()));
  Get<LiveStreamExecutor>().HandleDogPet(*Saved().DogData.ActiveDogs[0]);
  Play("seconds 6");
  // The argument is worked out before the function runs, so what is owed is read before the kill.
  // The game has not lost focus here, so it must have saved the star by itself.
  ExpectAfterAKill(OwnedIfCutOff());
  EXPECT_EQ(Saved().SanctuaryData.Level, 5);
  Play("until PopupCanvas");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("level 5")) << "and is announced";
}

TEST_F(StreamRoadTest, TheSecondStarOfASmallStreamOutlastsAKillThatFollowsAtOnce) {
  Open(4, 20);
  Play("stream 0", "onair");
  for (const int32_t goal : {0, 1}) {
    Get<LiveStreamExecutor>().SetScore(static_cast<float>(Get<LiveStreamManager>().CurrentConfig().Goals.at(goal)));
    Get<LiveStreamExecutor>().HandleDogPet(*Saved().DogData.ActiveDogs[0]);
    // Two frames are all the time there is after each star, so saving must not wait for a later
    // moment.
    Play("frames 2");
  }
  ExpectAfterAKill(OwnedIfCutOff());
  Play("until PopupCanvas");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("prizes are in the cupboard"));
}

TEST_F(StreamRoadTest, APrizeThatAVideoHasDoubledOutlastsAKill) {
  Open(4, 130);
  HaveShortVideos();
  Play("stream boss", "onair");
  EndStream();
  Tap("Summary/Window/NextButton");
  // Leaves time for the video before the button and for the doubling after it. What is read next
  // must already hold the doubled prize.
  Play("seconds 12", "tap DoubleButton", "seconds 8");
  ExpectAfterAKill(OwnedIfCutOff());
}

TEST_F(StreamRoadTest, AnotherTakeThatAVideoHasEarnedOutlastsAKillBeforeItBegins) {
  Open(4, 20);
  HaveShortVideos();
  Play("stream boss", "onair");
  // Read on air, before the stream is lost. A take that the video has earned must be worth as much
  // after a kill as the one that was cut off.
  const Belongings expected = OwnedIfCutOff();
  EndStream();
  Tap("Summary/Window/NextButton");
  // The popup is left unanswered, so the new take is earned but not begun when the game saves and
  // is killed.
  Play("tap TryAgainButton", "until PopupCanvas", "focus off");
  ExpectAfterAKill(expected);
}

TEST_F(StreamRoadTest, TheKeepersLedgerTellsWhatAStreamHasUsedUpFromWhatIsLost) {
  Open(4, 20);
  HaveShortVideos();
  Restart();
  // Made after the restart and before the game is entered, so that it watches from the beginning.
  // The standing is set again below, as the one given to Open belonged to the game before the
  // restart.
  const Ledger ledger;
  Play("step 33", "enter");
  SetStanding(4, 20);
  Play("stream boss", "onair");
  EndStream();
  EXPECT_THAT(TakeExceptions(), testing::IsEmpty()) << "a failed stream pays nothing";

  Tap("Summary/Window/NextButton");
  Play("tap TryAgainButton", "until PopupCanvas", "seconds 0.7", "tap ContentWindow/ButtonPanel", "onair");
  // With the record wiped, the items used on air are no longer owed to anybody. The ledger must
  // notice within a frame, while it kept quiet about the stream that simply failed.
  Saved().LiveStreamData.IfCutOff = {};
  Play("frames 1");
  EXPECT_THAT(TakeExceptions(), ElementsAre(HasSubstr("Given away for nothing: on air: ")));
}

TEST_F(StreamRoadTest, AChoiceIsDoubledAndItsFirstTileCountsUntilAnotherIsInTheMiddle) {
  Open(4, 130);
  HaveShortVideos();
  for (const int32_t chosen : {0, 1}) {
    Play("stream boss", "onair");
    // A copy, since it is still needed after the stream is over and the level has changed.
    const auto offered = Get<LiveStreamManager>().CurrentRewardPool().RewardThreads.at(0).Rewards;
    const int32_t first = Owned(offered.at(0).ID), second = Owned(offered.at(1).ID);
    std::vector<std::string> deeds;
    Get<InteractionEventManager>().OnEventObserved.Add(*this,
                                                       [&](std::string_view id, int32_t) { deeds.emplace_back(id); });
    EndStream();
    // The claim comes a quarter of a second after the summary, too early to be meant. It must not
    // count, and the choice must still be there a second later.
    Play("tap Summary/Window/NextButton", "seconds 0.25", "tap ClaimButton", "seconds 1");  // nobody has seen it yet
    EXPECT_TRUE(IsShown("Choice/Caption"));
    // Next and previous lead back to the first tile, and the tap then brings the second to the
    // middle. The other round touches nothing and so gets the first.
    if (chosen == 1) {
      Tap("Carousel/NextButton");
      Tap("Carousel/PreviousButton");
      Tap("object(DogItem(" + offered[1].ID + "))");
    }
    // After the doubling only the claim is left, so a prize cannot be doubled twice.
    Play("tap DoubleButton", "seconds 1.5");
    EXPECT_THAT(Shown("Window/Buttons"), ElementsAre("ClaimButton"));

    ButtonView& claim = *Script::FindShown("ClaimButton").Get<ButtonView>();
    // Two taps in the same instant, without the script's waiting in between, must move the summary
    // on by one page only.
    for (int tap = 0; tap < 2; ++tap) claim.OnButtonTap(claim);
    Play("seconds 0.7", "tap HomeButton", "enter");
    EXPECT_THAT(deeds, Contains("LIVESTREAM_SUMMARY_NEXT_2"));
    EXPECT_THAT(deeds, Not(Contains("LIVESTREAM_SUMMARY_NEXT_3")));
    // Only the chosen prize is paid, and twice over: a quantity of 3 adds 6, while the other prize
    // adds nothing.
    EXPECT_EQ(Owned(offered[0].ID), first + (chosen == 0 ? 2 * offered[0].Quantity : 0));
    EXPECT_EQ(Owned(offered[1].ID), second + (chosen == 1 ? 2 * offered[1].Quantity : 0));
    // The won boss has raised the level, so the power is set far higher for the second round to be
    // won as well.
    SetStanding(Saved().SanctuaryData.Level, 10000);
  }
}

TEST_F(StreamRoadTest, TheShopsBannerAndAMissingItemLeadToTheLevelSelect) {
  Open(4, 1);
  Saved().TutorialData.CompletedTutorials.emplace_back("TUTORIAL_LEVELUP_PART2");
  Play("hud SHOP", "seconds 2");
  Object& banner = Script::FindShown("Content/Stream");
  // A banner outside the visible part of the list could not be tapped, so it is scrolled into view
  // first.
  banner.GetInParents<ScrollArea>()->ScrollTo(banner, 0);
  Play("frames 2", "tap Content/Stream/Button", "seconds 1.5");
  EXPECT_TRUE(IsShown("BossCard"));
  EXPECT_FALSE(Scenes::Find("ShopUI"));
  Tap("CloseUIButton");
  ASSERT_FALSE(IsShown("BossCard"));

  // The other way to the level select: from the window that tells the player an item is missing.
  Play("missing MATERIAL_WOOD", "seconds 0.7", "tap LSButton", "seconds 1.5");
  EXPECT_TRUE(IsShown("BossCard"));
}

TEST_F(StreamRoadTest, TheLevelSelectShowsWhatEachLevelHas) {
  Open(15, 1);
  Tap("LiveStreamButton");
  EXPECT_EQ(Play("text BossCard/Title"), "The big stream to level 16");
  EXPECT_THAT(Shown("Unlocks/Tiles"), ElementsAre("Workshop", "Shop", "CoinCap"));
  for (const auto& [source, popup] : {std::pair{"Tiles/Workshop", "PopupInfoUnlockWorkshopItemsUI"},
                                      {"Tiles/CoinCap", "PopupInfoUnlockCoinCapUI"},
                                      {"BossCard/Prizes/Tiles/Pack", "PopupInfoItemPackUI"}}) {
    // The tiles lie on the card, which has a tap of its own. The short press must open the tile's
    // popup and not start the stream's launch window.
    Play(Format("press {0}", {source}), "seconds 0.1", Format("release {0}", {source}), "seconds 0.7");
    EXPECT_TRUE(Scenes::Find(popup)) << popup;
    EXPECT_FALSE(Scenes::Find("LiveStreamLaunchUI")) << "the card below " << source << " took the tap";
    Play("key Escape", "seconds 1");
  }
  Tap("CloseUIButton");

  // 0.8 of 32500 is 26000, the standing with which the last boss is looked at.
  SetStanding(29, 32500 * 0.8f);
  Play("seconds 0.5");
  Tap("LiveStreamButton");
  EXPECT_EQ(Play("text BossCard/Title"), "The big stream to level 30");
  Tap("CloseUIButton");

  SetStanding(30, 32500);
  Play("seconds 0.5");
  Tap("LiveStreamButton");
  // At the highest level a notice takes the boss's place, but the three small streams must still
  // be on offer.
  EXPECT_THAT(Play("text BossLocked/Text"), HasSubstr("no higher level"));
  EXPECT_THAT(Shown("Grinds/Viewport/Pages"), SizeIs(3));
  Tap("GrindCard/Tea");
  EXPECT_EQ(Play("text Words/Text"), "A small stream, for practice and prizes.");
}

TEST_F(StreamRoadTest, TheBossCardSaysWhatIsMissing) {
  Open(4, 1);
  // Opens the level select at a given share of the level's mark and returns the last part shown in
  // the power display, which is the verdict. For a mark of 200, a share of 0.5 sets a power of
  // 100.
  const auto verdict = [this](int32_t level, float shareOfMark) {
    const float mark = Get<LiveStreamLevelManager>().GetRecommendedScoreRange(level).AutoCompleteLevel;
    Saved().LiveStreamData.PreviousPowerLevel = mark / 2;
    SetStanding(level, shareOfMark * mark);
    Play("seconds 0.5");
    Tap("LiveStreamButton");
    const std::vector<std::string> shown = Shown("BossCard/Power");
    Tap("CloseUIButton");
    return shown.back();
  };
  EXPECT_EQ(verdict(4, 0.01f), "NotReady") << "the first ones are won by playing";
  // Each pair is a level and the least share its card accepts. For level 8 that means 0.49 is too
  // early, 0.51 is not ready yet and 0.99 is ready, so the limit is tested closely from both
  // sides.
  for (const auto& [level, least] : {std::pair{8, 0.5f}, {15, 0.68f}, {21, 0.77f}, {29, 0.8f}}) {
    SCOPED_TRACE(level);
    EXPECT_EQ(verdict(level, 0.01f), "TooEarly");
    EXPECT_EQ(verdict(level, least - 0.01f), "TooEarly");
    EXPECT_EQ(verdict(level, least + 0.01f), "NotReady");
    EXPECT_EQ(verdict(level, 0.99f), "Ready");
  }
}

}  // namespace
