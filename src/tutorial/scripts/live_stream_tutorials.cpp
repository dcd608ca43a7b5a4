// The way into the first stream and out of it. What is taught inside is the stream's own.
#include "app/analytics/analytics_event.h"
#include "app/analytics/i_analytics.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "app/time/time_manager.h"
#include "dogs/model/dog_model.h"
#include "livestream/model/live_stream_level_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/scripts/tutorial_factory.h"

using enum GuidanceTargetName;
using namespace InteractionIDs;

// Leads from the HUD button through level, treats and toys to the start button. What this node
// switches on, the tutorial scene and the forced first levels, stays on when it ends;
// TUTORIAL_LIVESTREAM_IN_GAME, which it leads to, switches both off again.
void TutorialFactory::BuildLiveStreamStartTutorial() {
  // The returned action runs long after this function has ended and holds only a view of the
  // choice, so pass it a constant and not a temporary string.
  const auto logCompletion = [this](std::string_view choice) {
    return [this, choice] { _container.Get<IAnalytics>().LogAnalytic(AnalyticsEvent::TutorialCompletedID(choice)); };
  };
  // The targets run from the launch screen's start button outward to the HUD button, so that a
  // player who has left the screen still has a target in the list.
  const auto pointInside = [this](const char* itemID, GuidanceTargetName slot) {
    _guide.Point({LIVESTREAM_START_STREAM_BUTTON,
                  {LIVESTREAM_ITEMSELECT_BUTTON, itemID},
                  slot,
                  LIVESTREAM_GRIND_BUTTON,
                  HUD_LIVESTREAM_BUTTON});
  };

  // The items may be taken in any order, and the stream be started at any step.
  TutorialNode& open = Tutorial("OPEN_LIVESTREAM")
                           .MustBeFinished()
                           .AddForceCompleteInteraction(std::string(LIVESTREAM_START_STREAM))
                           .LeadsTo("TUTORIAL_LIVESTREAM_IN_GAME");
  WaitForMenus(open, "Wait for menus before opening Livestream");
  open.AddStep("Wait for the cast")  // whose story starts this before it is told, and may be broken off
      .AddSkipIfFunc([this] {
        // Only a Bagel who exists and isn't in the world yet is waited for. With no such dog in
        // the data there is nobody to come, and the step is passed over.
        const auto bagel = _gameServerData.DogData.GetDog(SECOND_DOG);
        return !bagel || bagel->UnlockState == DogUnlockStates::InWorld;
      })
      .AddOnSetupAction([this] { _guide.Point({}); })  // he doesn't come while a drawer is open
      .AwaitVisitor();
  open.AddStep("OpenLiveStream")
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::LIVESTREAM);
        UnlockMilestone("LiveStream");
        // Stays raised until the next node completes. The steps there read a lowered flag as a
        // stream already won, so it has to be up before they are reached.
        _gameServerData.LiveStreamData.LoadTutorialScene = true;
        SetForceFirstLevels(true);
        _guide.Avatar("AVATAR_LIVESTREAMSTART", [this] {
          _guide.Point({HUD_LIVESTREAM_BUTTON});
          _guide.Text("TUTORIAL_LIVESTREAMSTART");
        });
      })
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::LIVESTREAM));
  open.AddStep("SelectLiveStream")
      .AddOnSetupAction([this] {
        _guide.Avatar("AVATAR_LIVESTREAMSELECT",
                      [this] { _guide.Point({LIVESTREAM_GRIND_BUTTON, HUD_LIVESTREAM_BUTTON}); });
      })
      .AddSimpleObserveInteractionFunc(LIVESTREAM_LEVEL_SELECTED)
      .AddOnCompleteAction(logCompletion(LIVESTREAM_LEVEL_SELECTED));
  // The minimums fall with the steps: two treats and two toys here, one and two for the toys, one
  // and one at the start. Each later step asks for one less of what the step before had the player
  // pick.
  open.AddStep("SelectLiveStreamTreats")
      .AddSupplies([this] { EnsureWeHaveStreamItems(2, 2); })
      .AddOnSetupAction([=, this] {
        _guide.Avatar("AVATAR_LIVESTREAMITEMSELECT", [=] { pointInside(TreatItemID, LIVESTREAM_TREATS_BUTTON); });
      })
      .AddSimpleObserveInteractionFunc(LIVESTREAM_TREAT_SELECTED)
      .AddOnCompleteAction(logCompletion(LIVESTREAM_TREAT_SELECTED));
  open.AddStep("SelectLiveStreamToys")
      .AddSupplies([this] { EnsureWeHaveStreamItems(1, 2); })
      .AddOnSetupAction([=, this] {
        // The blackout lies over the screen during the explanation. The follow-up must clear it
        // before it points at the toys, for no later step here does.
        _guide.Blackout(GuidanceBlackoutTargetName::LS_FOLLOWERS_DOGS);
        _guide.Avatar("LS_INFO_EXPLAIN", [=, this] {
          _guide.ClearBlackout();
          pointInside(ToyItemID, LIVESTREAM_TOY_BUTTON);
        });
      })
      .AddSimpleObserveInteractionFunc(LIVESTREAM_TOY_SELECTED)
      .AddOnCompleteAction(logCompletion(LIVESTREAM_TOY_SELECTED));
  // Has no interaction of its own to wait for. It ends when LIVESTREAM_START_STREAM
  // force-completes the whole node.
  open.AddStep("StartStream").AddSupplies([this] { EnsureWeHaveStreamItems(1, 1); }).AddOnSetupAction([this] {
    _guide.Avatar("LS_START_STREAMING");
    PointToStart();
  });
}

void TutorialFactory::BuildLiveStreamEndTutorials() {
  constexpr int32_t LevelUpPanel = 2;  // of the summary

  TutorialNode& inGame = Tutorial("TUTORIAL_LIVESTREAM_IN_GAME").MustBeFinished().LeadsTo("TUTORIAL_LEVELUP_PART2");
  // Both switches are turned back and the end time is set before SaveGame, so that the save holds
  // the finished state. The guidance controller is looked up with Find and may be absent; the rest
  // is done all the same.
  inGame.AddOnCompleteAction([this] {
    if (const auto guides = _container.Find<GuidanceController>()) guides->ShowGuidanceAvatar("LS_LEVELUP_EXPLAIN");
    SetForceFirstLevels(false);
    _gameServerData.LiveStreamData.LoadTutorialScene = false;
    _gameServerData.GameplayData.TutorialEndTime = _container.Get<TimeManager>().GetTime();
    _container.Get<PersistenceManager>().SaveGame();
  });
  // This node lowers the flag itself only on completion, so finding it down while the steps still
  // run means that the stream is behind the player. Both steps are then passed over, but not
  // before the player is back in the sanctuary.
  const auto isWon = [this] {  // but they left before the end of the summary, or it brought no new level
    return !_gameServerData.LiveStreamData.LoadTutorialScene && IsInSanctuary();
  };
  inGame.AddStep("FinishTut")
      .AddSkipIfFunc(isWon)
      .AddSupplies([this] { EnsureWeHaveStreamItems(1, 1); })
      .AddOnSetupAction([this] {
        // Forced anew, as this flag sits in the level manager and not in the game data beside
        // LoadTutorialScene. The step thus doesn't depend on OpenLiveStream having been set up in
        // the same run.
        SetForceFirstLevels(true);
        PointToStart();
      })
      .AddSimpleObserveInteractionFunc(LIVESTREAM_MAINTUT_COMPLETE);
  // Shows nothing and only waits for the summary's next button with index 2. Other indices don't
  // end it, so the node's completion action comes no sooner than the level-up panel.
  inGame.AddStep("WaitForEnd")
      .AddSkipIfFunc(isWon)
      .AddSimpleObserveInteractionFunc(LIVESTREAM_SUMMARY_NEXT_INDEX(LevelUpPanel));

  // Unlike the two nodes before it, this one isn't marked MustBeFinished and leads to no other.
  TutorialNode& score = Tutorial("TUTORIAL_LEVELUP_PART2");
  score.AddStep("WaitForLevelSelect")
      .AddOnSetupAction([this] {
        _guide.Point({HUD_LIVESTREAM_BUTTON});
        _guide.Text("TUTORIAL_LIVESTREAMSTART");  // the latest line may be another lesson's
      })
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::LIVESTREAM));
  score.AddStep("Show Guidance")
      .AddOnSetupAction([this] { _guide.Avatar("LS_SCORE_DESC"); })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
}

// A launch screen that is opened anew has empty slots.
void TutorialFactory::PointToStart() const {
  // Names both items and both slots, where pointInside names one of each, because at this point
  // either slot may need filling again.
  _guide.Point({LIVESTREAM_START_STREAM_BUTTON,
                {LIVESTREAM_ITEMSELECT_BUTTON, TreatItemID},
                {LIVESTREAM_ITEMSELECT_BUTTON, ToyItemID},
                LIVESTREAM_TREATS_BUTTON,
                LIVESTREAM_TOY_BUTTON,
                LIVESTREAM_GRIND_BUTTON,
                HUD_LIVESTREAM_BUTTON});
}

void TutorialFactory::EnsureWeHaveStreamItems(int32_t treats, int32_t toys) const {
  _supplies.EnsureWeHaveItem(TreatItemID, treats);
  _supplies.EnsureWeHaveItem(ToyItemID, toys);
}

void TutorialFactory::SetForceFirstLevels(bool isForced) const {
  _container.Get<LiveStreamLevelManager>().ForceFirstLevels = isForced;
}
