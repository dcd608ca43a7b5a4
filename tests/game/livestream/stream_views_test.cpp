/*
 * Drives the stream's windows as a player would, with scripted taps, drags and waits, and checks
 * what is on the screen. Where a state would be awkward to reach by playing, a test edits the
 * model or calls the view itself, then lets frames pass so that the screen can follow. Elements
 * are looked up among those shown, so a test has to open a window before it asks about its parts.
 */
#include "content/rows/items/dog_item.h"
#include "dogs/model/dog_model.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/view/hud/live_stream_button_view.h"
#include "livestream/view/interfaces/i_live_stream_launch_ui_view.h"
#include "livestream/view/level_select/level_card_view.h"
#include "livestream/view/play/live_stream_request_view.h"
#include "livestream/view/play/live_stream_score_bar.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/livestream/stream_windows_fixture.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

namespace {

template <class View>
View& ViewAt(const std::string& path) {
  return *Script::FindShown(path).Get<View>();
}

TEST_F(StreamWindowsTest, TheButtonIsLockedThenOffAndCallsAtItsNextRedraw) {
  // Open isn't used because it also loads studio.json, after which the button works without
  // UnlockMilestone.
  Play("load tests/data/games/dogs.json", "seconds 1");
  SetStanding(4, 1);
  const LiveStreamButtonView& button = ViewAt<LiveStreamButtonView>("LiveStreamButton");
  EXPECT_EQ(button.Animation(), "Locked_Boarder");
  Tap("LiveStreamButton");
  EXPECT_TRUE(IsShown("LockedPopup"));
  Play("seconds 2");
  EXPECT_FALSE(IsShown("LockedPopup"));

  Get<UnlockManager>().UnlockMilestone("LiveStream");
  EXPECT_EQ(button.Animation(), "Off_Boarder");
  // This power is enough for the boss of level 4, but the button shows it only once the tap has it
  // redrawn.
  SetStanding(4, 130);
  Play("seconds 0.2");
  EXPECT_EQ(button.Animation(), "Off_Boarder");
  Tap("LiveStreamButton");
  EXPECT_EQ(button.Animation(), "On");
}

TEST_F(StreamWindowsTest, ATileShowsEachOfItsItemsOnceARoundAndASwipeOverItMovesTheCarousel) {
  Open(15, 1);
  Tap("LiveStreamButton");
  auto& tile = ViewAt<LiveStreamRewardThreadStub>("GrindCard/Tiles/ThreadTile");
  tile.Populate({{"TOY_BALL_T0"}, {""}, {"FOOD_CAN"}, {"TOY_BALL_T0"}}, 7);
  EXPECT_THAT(tile.DisplayIDs(), ElementsAre("TOY_BALL_T0", "FOOD_CAN"));
  EXPECT_THAT(Shown("GrindCard/Tiles/ThreadTile"), ElementsAre("Item")) << "no star for a goal that has none";

  const Vector2 from = Script::PlaceOf(tile.Owner());
  Play("step 16", Format("drag {0},{1} 10,{1} 0.3", {RoundToInt(from.x), RoundToInt(from.y)}), "seconds 1");
  // The carousel has moved with the finger, and as no launch window opened, the same gesture
  // wasn't taken for a tap on the card.
  EXPECT_LT(Script::PlaceOf(tile.Owner()).x, from.x - 400);
  EXPECT_FALSE(Scenes::Find("LiveStreamLaunchUI"));
}

TEST_F(StreamWindowsTest, SlotsCountTheirItemsAndAMissingDogBarsThem) {
  Open(4, 1);
  Tap("LiveStreamButton");
  Tap("BossCard/Go");
  auto& launch = ViewAt<ILiveStreamLaunchUIView>("LiveStreamLaunchUI");
  const LiveStreamRef stream = Get<LiveStreamLevelManager>().GetAvailableBossLevel();
  stream->Config.ToySlots = 0;
  stream->Config.ItemsRequiredPerFoodSlot = 3;
  launch.DisplayInfo(stream);
  launch.DisplayItems({}, {{"FOOD_CAN", 5}, {"FOOD_BISCUITS_T0", 2}});
  // A list shorter than the two slots is passed over whole: the numbers below are still those of
  // the first call, where 5 cans show as 3 of 3.
  launch.DisplayItems({}, {{"FOOD_CAN", 1}});  // not one for each slot
  Play("frames 2");
  EXPECT_THAT(Shown("Slots"), ElementsAre("Treats"));
  EXPECT_EQ(Play("text Slot0/Number"), "3/3");
  EXPECT_EQ(Play("text Slot1/Number"), "2/3");

  const Vector2 left = Script::FindShown("Slot0").Position(), right = Script::FindShown("Slot1").Position();
  // Shares of the distance between the slots: the nearer one wins on either side of 0.5. Past the
  // last slot a point still counts at 0.6 of that distance, but not at 0.9.
  for (const auto& [share, index] : {std::pair{0.45f, 0}, {0.55f, 1}, {1.6f, 1}, {1.9f, -1}})
    EXPECT_EQ(launch.GetIndexForPosition(DogItemTypes::Food, left + (right - left) * share), index) << share;
  EXPECT_EQ(launch.GetIndexForPosition(DogItemTypes::Toy, left), -1);

  Saved().DogData.GetDog("DOG002")->UnlockState = DogUnlockStates::InCrate;
  // Two ways to be missing: one dog is still in its crate, the other is the id that the level
  // generator fills in. Either way the portrait stays and the picker is barred.
  for (const char* missing : {"DOG002", "DOG420"}) {
    stream->GennedLevel->SelectedDogs = {"DOG001", missing};
    launch.DisplayInfo(stream);
    Play("seconds 0.2");
    EXPECT_EQ(Play("text Words/Text"), "One of these dogs doesn’t live with you yet.");
    EXPECT_TRUE(Script::FindShown("Dogs/Row").Children().at(1)->Find("Face/Portrait")->IsActive()) << missing;
    Tap("Slot0");
    EXPECT_FALSE(IsShown("Picker"));
  }
}

TEST_F(StreamWindowsTest, AnEmptyPickerLeadsToWhereTheItemsComeFrom) {
  Open(4, 1);
  Saved().Inventory.Clear();
  Tap("LiveStreamButton");
  Tap("BossCard/Go");
  Tap("Treats/Row/Slot0");
  // Treats lead to the kitchen and the shop, toys to the shop alone.
  EXPECT_THAT(Shown("Empty/Links"), ElementsAre("KitchenButton", "ShopButton"));
  Tap("Toys/Row/Slot0");
  EXPECT_THAT(Shown("Empty/Links"), ElementsAre("ShopButton"));
  Play("tap Links/ShopButton", "seconds 2");
  EXPECT_TRUE(Scenes::Find("ShopUI"));
  EXPECT_FALSE(Scenes::Find("LiveStreamLaunchUI"));
}

TEST_F(StreamWindowsTest, CardsShowTheirWishesAndLeaveInThreeWays) {
  Open(4, 1);
  Play("stream boss");
  // The config and requests are changed after the stream is chosen but before it goes on the air,
  // so that the cards are made from them.
  LiveStreamLevelConfig& config = Get<LiveStreamManager>().CurrentConfig();
  config.ActiveRequests = 3;
  config.ShowWaiting = 1;
  auto& requests = Get<LiveStreamManager>().CurrentRequestSet().Requests;
  // The viewer is borrowed from a generated request, so this must come before requests.clear().
  LiveStreamRequest anything{.Duration = 10, .Character = requests.at(0)->Character}, fussy = anything;
  fussy.ActionType = LiveStreamActionType::Feed;
  fussy.TargetDog = 1;
  for (const auto& [key, value] : {std::pair{"shape", "Food_Cake"}, {"color", "COLOR_RED"}, {"smell", "STRONG"}})
    fussy.ExpectedProperties.Set(key, value);
  requests.clear();
  for (const LiveStreamRequest& wish : {fussy, anything, anything, fussy, fussy})
    requests.push_back(std::make_shared<LiveStreamRequest>(wish));
  Play("onair");

  const std::vector<Object*> cards = Script::FindShown("Screen/Requests").Children();
  // Of the five requests three are active and one is shown waiting, which makes four cards.
  ASSERT_THAT(cards, SizeIs(4));
  EXPECT_THAT(Shown("Request/Body/Bubble/Kinds"), ElementsAre("Shape", "Color"));
  for (const char* part : {"Body/Bubble/Action", "Body/Bubble/Frame/Dog"}) {
    EXPECT_TRUE(cards[0]->Find(part)->IsActive()) << part;
    EXPECT_FALSE(cards[1]->Find(part)->IsActive()) << part;
  }
  const auto fill = [&] {
    return cards[0]->FindDeep("Fill")->GetRect()->Size().x / cards[0]->FindDeep("Bar")->GetRect()->Size().x;
  };
  const float before = fill();
  Play("seconds 2");
  // 2 of 10 seconds would be 0.2, which the tolerance rules out: the fill grows a little slower
  // than that.
  EXPECT_NEAR(fill() - before, 0.18f, 0.01f);

  // Unlike Tap this adds no wait, so the exit clip can be read while it plays.
  const auto tap = [&](const Object& card) {
    const Vector2 place = Script::PlaceOf(card);
    Play(Format("tap {0},{1}", {RoundToInt(place.x), RoundToInt(place.y)}));
  };
  const auto exitOf = [](const Object& card) { return card.Get<ClipPlayer>()->Playing(); };
  tap(*cards[3]);
  EXPECT_THAT(exitOf(*cards[3]), IsEmpty()) << "it still waits";

  config.FailAll = true;
  // The offer to DOG001 meets the two cards that take anything, a combo of two. FailAll then fails
  // the first, which wants the other dog, and 5 - 3 leaves 2.
  Play("offer 0 DOG001");
  EXPECT_EQ(exitOf(*cards[0]), "RequestOutFail");
  EXPECT_EQ(exitOf(*cards[1]), "RequestOutSuccess");
  EXPECT_EQ(ViewAt<ClipPlayer>("SmallCombo").Playing(), "ComboSmall");
  EXPECT_EQ(Play("text Remaining/Text"), "2");
  Play("seconds 2.5");
  // The three cards before it have left the row, so of the saved pointers only cards[3] is used
  // from here on.
  ASSERT_EQ(Script::FindShown("Screen/Requests").Children().at(0), cards[3]);
  EXPECT_NEAR(cards[3]->GetRect()->AnchoredPosition().y, 0, 1);
  tap(*cards[3]);
  EXPECT_EQ(exitOf(*cards[3]), "RequestOutSkipped");
}

TEST_F(StreamWindowsTest, TheBarLightsEachGoalAsItPassesAndTheLastSecondsAreCountedDown) {
  Open(4, 0.001f);
  Play("stream boss", "onair");
  auto& executor = Get<LiveStreamExecutor>();
  ViewAt<LiveStreamScoreBar>("Desk/ScoreBar").SetGoals({100, 200, 400});
  const float width = Script::FindShown("ScoreBar/Bar/Inside").GetRect()->Size().x;
  // A goal stands at its share of the last one: 100 of 400 is a quarter of the width.
  EXPECT_FLOAT_EQ(Script::FindShown("Goals/Goal1").GetRect()->AnchoredPosition().x, width / 4);

  executor.SetScore(200);
  Play("frames 2");
  EXPECT_FALSE(IsShown("Goal1/On")) << "the bar is still on its way";
  Play("seconds 1.5");
  EXPECT_EQ(Play("text ScoreBar/Score"), "200/100");
  EXPECT_TRUE(IsShown("Goal2/On"));
  EXPECT_FALSE(IsShown("Goal3/On"));
  executor.SetScore(0);
  Play("frames 1");
  EXPECT_EQ(Play("text ScoreBar/Score"), "0/100");

  EXPECT_THAT(Play("sounds"), HasSubstr("LiveStreamStart"));
  EXPECT_FALSE(IsShown("BigTimer"));
  // Leaves 5.3 seconds; after 0.2 more the 5.1 that remain show as 5, not rounded up to 6.
  Get<LiveStreamManager>().CurrentConfig().TotalTime = executor.ElapsedTime() + 5.3f;
  Play("seconds 0.2");
  EXPECT_EQ(Play("text BigTimer"), "5");
  Play("seconds 2");
  // Each call gives the sounds since the one before, so the start is gone. The end is heard with
  // about 3 seconds still to go.
  EXPECT_THAT(Play("sounds"), testing::AllOf(HasSubstr("LiveStreamEnd"), Not(HasSubstr("LiveStreamStart"))));
}

}  // namespace
