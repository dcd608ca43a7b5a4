#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "quests/view/interfaces/i_computer_view.h"
#include "ui/hud/contextual_open_params.h"
#include "ui/window_controller.h"

class EmailChainManager;
class GameServerData;
class GuidanceController;
class InteractionEventManager;
class IQuestManager;
class PopupController;
class RewardedVideoManager;
class RoutineQuestManager;
class TimeManager;
struct IAudioInterface;

// The computer, for as long as it is open: lists the letters, opens their conversations, ends the quests that have
// been answered, and sells other requests.
//
//   _inputController.TriggerButton(ButtonIDs::COMPUTER, {.SubMenu = "COMPUTER_INBOX", .ItemID = quest.ChainID});
class ComputerController : public WindowController<IComputerView> {
 public:
  explicit ComputerController(Container& container);

  void SetContextualOpenParams(ContextualOpenParams openParams) { _openParams = std::move(openParams); }
  bool AlertRequired() const;

  void RefreshEmailViews();  // all rows anew
  // Nothing happens while another conversation is open.
  void OpenEmailChain(std::string_view emailChainID);
  void OpenEmailChain(std::shared_ptr<QuestInstance> questInstance);
  void UpdateEmailChainView(Maybe<const EmailChain> emailChain);

  void UpdateController() override;

 private:
  void SetupController() override;
  void Fill(IComputerView& view) override;
  void FollowOpenParams(const ContextualOpenParams& openParams);
  void CleanupViews() override;

  void AddPlaceholder();
  void AddRow(const std::shared_ptr<QuestInstance>& quest);
  void RemoveRow(const std::shared_ptr<QuestInstance>& quest);
  Handle<IEmailView> FindRow(std::string_view emailChainID) const;
  void HandlePlaceholderExpired();
  void CheckForBadges();

  void HandleEmailTapped(IEmailView& row);
  void EndQuest(IEmailChainView& panel);
  void CloseEmailChain();

  void RefreshEmailHandler(std::shared_ptr<QuestInstance> quest);
  void HandlePlaceholderRefreshTapped(std::shared_ptr<QuestInstance>);

  GameServerData& _gameServerData;
  EmailChainManager& _emailManager;
  IQuestManager& _questManager;
  TimeManager& _timeManager;
  PopupController& _popupController;
  InteractionEventManager& _eventManager;
  GuidanceController& _guidanceController;
  RoutineQuestManager& _routineQuestManager;
  RewardedVideoManager& _rewardedVideoManager;
  IAudioInterface& _audioInterface;

  std::vector<Handle<IEmailView>> _emailViews;
  Handle<IEmailChainView> _emailChainView;
  ContextualOpenParams _openParams;
  std::vector<std::string> _listedRoutineIDs;  // what the slots held at the last rebuild
  bool _alertUnread = false;
  bool _isFillOffered = false;  // the dialog that sells an early request is open
};
