#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "app/controllers/controller_base.h"
#include "engine/core/run/callback.h"

class CommandManager;
class ConstantsManager;
class DatabaseManager;
class GameServerData;
class GuidanceAvatarController;
class GuidanceTextController;
class GuidanceWindowController;
class IGuidanceTargetManager;
class InteractionEventManager;
class Visitors;
struct GuidanceData;

// All help in words and pictures, by the ids of the table "Guidance": pages of help, the line of help at the screen's
// edge, and the guides who speak. Only the sanctuary and the live stream have it.
//
//   _guidanceController.ShowGuidanceIfUnseen(helpID);   // when a window opens
//   _guidanceController.ShowGuidance(helpID);           // from its help button
class GuidanceController : public ControllerBase {
 public:
  explicit GuidanceController(Container& container);

  // A page. While one is open others are dropped, and so are their callbacks.
  void ShowGuidance(std::string_view guidanceID, Callback<> onCloseCallback = {});
  void ShowGuidanceIfUnseen(std::string_view guidanceID);
  void ShowGuidanceItem(Maybe<const GuidanceData> guidanceItem, Callback<> onCloseCallback = {});
  // The same in a while, unless the player has got through that step or opened the page by then. Replaces an earlier
  // wish. It waits until nothing else is open and the finger rests.
  void ShowGuidanceDelayed(std::string guidanceID, std::string tutorialStepID);
  void HandleOnTutorialStepCompleted(std::string_view stepName);

  // The line; an empty or unknown id hides it.
  void ShowGuidanceText(std::string_view guidanceId);
  void ShowGuidanceTextItem(Maybe<const GuidanceData> guidanceItem);
  void HideGuidanceText();

  // A guide. The end is reported as AVATAR_GUIDANCE_CLOSED: at once for an unknown id, or while another one speaks.
  void ShowGuidanceAvatar(std::string_view guidanceId, Callback<> onCloseCallback = {});
  void CloseAvatar();  // reports nothing

  bool IsGuidanceVisible() const { return _windowController || _avatarController; }
  bool IsTextVisible() const;
  bool HideIfVisible();  // the back key; false when it wasn't for guidance

  void UpdateController() override;

 private:
  struct DelayedGuidance {
    std::string guidanceID, tutorialStepID;
    float secondsLeft;
  };

  void SetupController() override;
  bool AreButtonsMissed() const;
  void ShowGuidanceInTime();
  bool IsPlayerBusy() const;
  void MarkSeen(const std::string& guidanceID);
  void ShowAvatarItem(Maybe<const GuidanceData> guidanceItem, const Callback<>& onCloseCallback);
  void EndAvatar(const Callback<>& onCloseCallback);

  Container& _container;
  GameServerData& _gameServerData;
  DatabaseManager& _databaseManager;
  const ConstantsManager& _constantsManager;
  InteractionEventManager& _interactionEventManager;
  IGuidanceTargetManager& _guidanceTargetManager;
  CommandManager& _commandManager;
  Visitors& _visitors;

  Handle<GuidanceWindowController> _windowController;
  Handle<GuidanceTextController> _textController;
  Handle<GuidanceAvatarController> _avatarController;
  std::optional<DelayedGuidance> _delayed;
};
