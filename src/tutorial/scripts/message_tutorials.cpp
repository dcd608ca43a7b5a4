// The computer: a first letter is answered, and a first request is met. Any letter or request will do.
#include "app/state/game_server_data.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/email_entry_manager.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/scripts/tutorial_factory.h"

using enum GuidanceTargetName;
using enum GuidanceType;
using namespace InteractionIDs;

namespace {

// Each ID serves twice: it finds the chain in the EmailChainManager, and it tells the MESSAGE
// target which entry to point at. The two uses must stay the same.
constexpr const char *WrennasLetter = "MackC1P1Email1", *DailyTask = "DailyTaskMessage";

}  // namespace

// It has left the list then, or stands at the answer.
bool TutorialFactory::IsAnswered(std::string_view letter) const {
  // A chain at position 0 is unanswered, one at 1 or beyond is answered. A chain that can't be
  // found counts as answered too, even if it has not arrived yet, so a caller who may ask too
  // early needs a check of its own.
  const auto chain = _container.Get<EmailChainManager>().GetEmailChain(letter);
  return !chain || chain->LastActivatedPosition() > 0;
}

void TutorialFactory::BuildMessageTutorials() {
  // Being static, it isn't copied by the [=] captures below. The setup actions use this one object
  // after the function has returned.
  static const Pointer WrennaMessageGuidanceID{MESSAGE, WrennasLetter};
  const auto isAnswered = [this] { return IsAnswered(WrennasLetter); };
  // Each step that uses this unlocks the computer itself and doesn't rely on an earlier step's
  // setup. The list is passed on at once, since an initializer_list mustn't be kept beyond the
  // call.
  const auto showWay = [this](std::initializer_list<Pointer> pointers) {
    UnlockButton(ButtonIDs::COMPUTER);
    _guide.Point(pointers);
    _guide.Text("TUTORIAL_CHECK_MESSAGES");
  };
  // Reading and replying share one list, from the reply button back to the HUD, so the way is the
  // same wherever the player has stopped.
  const auto showLetter = [=] {
    showWay({MESSAGE_REPLY_BUTTON, WrennaMessageGuidanceID, MESSAGE_CLOSE_BUTTON, MESSAGE_REQUESTS_BUTTON,
             HUD_MESSAGES_BUTTON});
  };

  Tutorial("MESSAGES")
      .AddStep("Unlock Messages")
      .AddSkipIfFunc([=, this] { return IsInSanctuary() && isAnswered(); })  // the story that starts this has sent it
      .AddOnSetupAction([=] { showWay({HUD_MESSAGES_BUTTON}); })             // the story has left the book open
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::COMPUTER))
      .BuildStep()
      .LeadsTo("TUTORIAL_READ_MESSAGE");

  Tutorial("TUTORIAL_READ_MESSAGE")
      .AddStep("READ MESSAGE")
      .AddSkipIfFunc(isAnswered)
      .AddOnSetupAction(showLetter)
      .AddSimpleObserveInteractionFunc(MESSAGE_TAPPED)
      .BuildStep()
      .LeadsTo("TUTORIAL_REPLY_MESSAGE");

  Tutorial("TUTORIAL_REPLY_MESSAGE")
      .AddStep("REPLY MESSAGE")
      .AddSkipIfFunc(isAnswered)
      .AddOnSetupAction(showLetter)
      .AddSimpleObserveInteractionFunc(MESSAGE_REPLY_TAPPED)
      .BuildStep()
      .AddOnCompleteAction([this] {
        // BuildStep() has brought the chain back to the node, so the reward hangs on the node's
        // completion and not on the step's.
        _container.Get<IRewardManager>().GiveReward("FirstRoutineTaskReward", RewardDisplayParams::None());
      });
}

void TutorialFactory::BuildToDoTutorials() {
  static const Pointer DailyTaskGuidanceID{MESSAGE, DailyTask};
  const auto isAnswered = [this] {  // the first request of all; it comes when the player has been shown round
    // The count is needed because a request that hasn't come yet has no chain, and IsAnswered
    // alone would call it answered and pass over the lesson.
    return _gameServerData.ComputerData.RoutineQuestData.ForcedQuestsShown > 0 && IsAnswered(DailyTask);
  };
  // Wider than isAnswered: it also holds while the request is still open but its current entry's
  // requirements are fulfilled. With no request shown and no chain, both halves are false and the
  // step stays.
  const auto isMet = [=, this] {
    const auto request = _container.Get<EmailChainManager>().GetEmailChain(DailyTask);
    return isAnswered() ||
           (request && _container.Get<EmailEntryManager>().IsEmailRequirementsMet(request->CurrentEntryID()));
  };

  Tutorial("TUTORIAL_READ_REQUEST")
      .AddStep("TUTORIAL_READ_REQUEST")
      .AddSkipIfFunc(isAnswered)
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::COMPUTER);
        _guide.Point({DailyTaskGuidanceID, MESSAGE_CLOSE_BUTTON, MESSAGE_REQUESTS_BUTTON, HUD_MESSAGES_BUTTON});
        _guide.Text("TUTORIAL_CHECK_MESSAGES");
      })
      .AddSimpleObserveInteractionFunc(MESSAGE_TAPPED)
      .BuildStep()
      .LeadsTo("TODO");

  // The supplies make room for a stroke before the step asks for one. Petting any dog ends it,
  // though the pointer leads to Mack.
  Tutorial("TODO")
      .AddStep("Complete ToDo")
      .AddSkipIfFunc(isMet)
      .AddSupplies([this] { FirstDog::AllowStroke(_mack.Saved()); })
      .AddOnSetupAction([this] {
        // A locked dog can't be stroked, so he is released first. His rub target must then be
        // taken over before Point asks for it, as other dogs carry the same ID.
        FirstDog::Release(_mack.Saved());
        _mack.TakeOverTarget(DOG_VIEW_RUB);
        _guide.Point({{DOG_VIEW_RUB, RUB}});
        _guide.Text("TUTORIAL_PET_MACK");
      })
      .AddSimpleObserveInteractionFunc(PET_ANY)
      .BuildStep()
      .LeadsTo("TUTORIAL_REPLY_MESSAGE_2");

  // Skipped on isAnswered and not on isMet, for a request whose requirements are met still has to
  // be replied to.
  Tutorial("TUTORIAL_REPLY_MESSAGE_2")
      .AddStep("Reply to the ToDo")
      .AddSkipIfFunc(isAnswered)
      .AddOnSetupAction([this] {
        _guide.Point({MESSAGE_REPLY_BUTTON, DailyTaskGuidanceID, MESSAGE_CLOSE_BUTTON, MESSAGE_REQUESTS_BUTTON,
                      HUD_MESSAGES_BUTTON});
        _guide.Text("TUTORIAL_CHECK_TODOS");
      })
      .AddSimpleObserveInteractionFunc(QUEST_COMPLETED_ANY)
      .BuildStep()
      .AddOnCompleteAction([this] { _tutorialManager.StartTutorial("SECOND_DOG", true); });  // no part of this one
}
