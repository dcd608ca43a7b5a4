#pragma once
#include <functional>
#include <string>

#include "profile/view/interfaces/i_profile_creation_view.h"
#include "ui/window_controller.h"

class GameServerData;
class ILocalisationManager;
class InteractionEventManager;
class NameManager;
struct IAudioInterface;

// A new player's name and motto. Each roll goes straight into the profile, and is stored with the next save.
class ProfileCreationController : public WindowController<IProfileCreationView> {
 public:
  using Factory = std::function<std::shared_ptr<ProfileCreationController>()>;

  explicit ProfileCreationController(Container& container);

 private:
  void Fill(IProfileCreationView& view) override;
  void RollName();
  void SetName(const std::string& title, const std::string& firstName, const std::string& surname);
  void RollMotto();
  void SetMotto(const std::string& motto);

  GameServerData& _gameServerData;
  InteractionEventManager& _questManager;
  NameManager& _nameManager;
  ILocalisationManager& _localisationManager;
  IAudioInterface& _audioInterface;
};
