#pragma once
#include <functional>
#include <optional>
#include <string>

#include "app/controllers/controller_base.h"
#include "engine/core/run/callback.h"

class AvatarMasterController;
class GameServerData;
class ILocalisationManager;
class InteractionEventManager;
class NameManager;
struct IProfileInfoView;

// The player's card in the profile window: rolls and accepts name and motto, and opens the avatar editor.
class ProfileInfoController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<ProfileInfoController>()>;

  explicit ProfileInfoController(Container& container);

  void RegisterView(Handle<IProfileInfoView> profileInfoView);
  void UpdatePosts();
  void Cleanup();  // once the window is out of sight

 private:
  using Rolled = std::optional<std::string>;  // a text in the player's language; none before the first roll
  using DrawEntry = void (NameManager::*)(Callback<std::string>);
  using ShowText = void (IProfileInfoView::*)(std::string_view);

  void RollOn(Event<>& request, DrawEntry draw, std::string_view interactionID, Rolled& rolled, ShowText show);
  void ShowProfile();
  void AcceptName();
  void AcceptMotto();
  void OpenAvatarUI();
  void CloseAvatarUI();

  Container& _container;
  GameServerData& _gameServerData;
  NameManager& _nameManager;
  InteractionEventManager& _questManager;
  ILocalisationManager& _localisationManager;

  Handle<IProfileInfoView> _profileInfoView;
  Rolled _tempTitle, _tempFirstName, _tempSurname, _tempMotto;
  std::shared_ptr<AvatarMasterController> _avatarMasterController;
};
