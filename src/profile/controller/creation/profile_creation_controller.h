#pragma once
#include <string>

#include "app/controllers/controller_base.h"

class GameServerData;
class ILocalisationManager;
class ISceneLoader;
class InteractionEventManager;
class NameManager;
struct IAudioInterface;
struct IProfileCreationView;

// A new player's name and motto. Each roll goes straight into the profile, and is stored with the next save.
class ProfileCreationController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<ProfileCreationController>()> {
    using function::function;
  };

  explicit ProfileCreationController(Container& container);

  Event<> OnLoadingComplete;  // the first rolls are under way

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IProfileCreationView>& view);
  void RollName();
  void SetName(const std::string& title, const std::string& firstName, const std::string& surname);
  void RollMotto();
  void SetMotto(const std::string& motto);
  void Close();

  ISceneLoader& _sceneLoader;
  GameServerData& _gameServerData;
  InteractionEventManager& _questManager;
  NameManager& _nameManager;
  ILocalisationManager& _localisationManager;
  IAudioInterface& _audioInterface;
  Handle<IProfileCreationView> _profileCreationView;
};
