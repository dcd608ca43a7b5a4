// The computer: a first letter is answered, and a first request is met. Any letter or request will do.
#include "economy/model/i_reward_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/scripts/tutorial_factory.h"

using enum GuidanceTargetName;
using enum GuidanceType;
using namespace InteractionIDs;

void TutorialFactory::BuildMessageTutorials() {
  static const Pointer WrennaMessageGuidanceID{MESSAGE, "MackC1P1Email1"};
  const auto showWay = [this](std::initializer_list<Pointer> pointers) {
    UnlockButton(ButtonIDs::COMPUTER);
    _guide.Point(pointers);
    _guide.Text("TUTORIAL_CHECK_MESSAGES");
  };

  Tutorial("MESSAGES")
      .AddStep("Unlock Messages")
      .AddOnSetupAction([=] { showWay({HUD_CLOSE_BUTTON, HUD_MESSAGES_BUTTON}); })  // the story has left the book open
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::COMPUTER))
      .BuildStep()
      .AddOnCompleteAction(Then("TUTORIAL_READ_MESSAGE"));

  Tutorial("TUTORIAL_READ_MESSAGE")
      .AddStep("READ MESSAGE")
      .AddOnSetupAction([=] { showWay({WrennaMessageGuidanceID, HUD_MESSAGES_BUTTON}); })
      .AddSimpleObserveInteractionFunc(MESSAGE_TAPPED)
      .BuildStep()
      .AddOnCompleteAction(Then("TUTORIAL_REPLY_MESSAGE"));

  Tutorial("TUTORIAL_REPLY_MESSAGE")
      .AddStep("REPLY MESSAGE")
      .AddOnSetupAction([=] { showWay({MESSAGE_REPLY_BUTTON, WrennaMessageGuidanceID, HUD_MESSAGES_BUTTON}); })
      .AddSimpleObserveInteractionFunc(MESSAGE_REPLY_TAPPED)
      .AddOnCompleteAction(ClearPointers())
      .BuildStep()
      .AddOnCompleteAction([this] {
        _container.Get<IRewardManager>().GiveReward("FirstRoutineTaskReward", RewardDisplayParams::None());
      });
}

void TutorialFactory::BuildToDoTutorials() {
  static const Pointer DailyTaskGuidanceID{MESSAGE, "DailyTaskMessage"};

  Tutorial("TUTORIAL_READ_REQUEST")
      .AddStep("TUTORIAL_READ_REQUEST")
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::COMPUTER);
        _guide.Point({DailyTaskGuidanceID, MESSAGE_CLOSE_BUTTON, MESSAGE_REQUESTS_BUTTON, HUD_MESSAGES_BUTTON});
        _guide.Text("TUTORIAL_CHECK_MESSAGES");
      })
      .AddSimpleObserveInteractionFunc(MESSAGE_TAPPED)
      .AddOnCompleteAction(ClearPointers())
      .BuildStep()
      .AddOnCompleteAction(Then("TODO"));

  Tutorial("TODO")
      .AddStep("Complete ToDo")
      .AddOnSetupAction([this] {
        FirstDog::Release(_mack.Saved());
        _mack.TakeOverTarget(DOG_VIEW_RUB);
        _guide.Point({HUD_CLOSE_BUTTON, {DOG_VIEW_RUB, RUB}});
        _guide.Text("TUTORIAL_PET_MACK");
      })
      .AddSimpleObserveInteractionFunc(PET_ANY)
      .BuildStep()
      .AddOnCompleteAction(Then("TUTORIAL_REPLY_MESSAGE_2"));

  Tutorial("TUTORIAL_REPLY_MESSAGE_2")
      .AddStep("Reply to the ToDo")
      .AddOnSetupAction([this] {
        _guide.Point({MESSAGE_REPLY_BUTTON, DailyTaskGuidanceID, MESSAGE_CLOSE_BUTTON, MESSAGE_REQUESTS_BUTTON,
                      HUD_MESSAGES_BUTTON});
        _guide.Text("TUTORIAL_CHECK_TODOS");
      })
      .AddSimpleObserveInteractionFunc(QUEST_COMPLETED_ANY)
      .AddOnCompleteAction(ClearPointers())
      .BuildStep()
      .AddOnCompleteAction(Then("SECOND_DOG"));
}
