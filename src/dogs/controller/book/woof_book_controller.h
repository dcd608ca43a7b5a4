#pragma once
#include <string>

#include "app/controllers/controller_base.h"

class DatabaseManager;
class DogModel;
class GameLocalData;
class GameServerData;
class ISceneLoader;
struct DogDescription;
struct IWoofBookGalleryView;
struct IWoofBookProfileView;
struct IWoofBookView;

// The older dog book: a profile and a gallery for the dog that the device's settings name.
//
//   _router.OpenOldWoofBook();
// Nothing in the game uses it yet.
class WoofBookController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<WoofBookController>()> {
    using function::function;
    void FireAndForget(ControllerBase& parentController) const;  // it goes when it asks to be closed
  };

  explicit WoofBookController(Container& container);

  std::string DogID;
  Handle<DogModel> Dog;  // none when the player hasn't got it

  void ShowDogPage(Maybe<const DogDescription> dog);
  void HideAllWindows();

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnBookLoaded(const Handle<IWoofBookView>& book);
  void OnProfileLoaded(const Handle<IWoofBookProfileView>& page);
  void HandleOnProfileButtonPressed();
  void HandleOnGalleryButtonPressed();
  void BubbleUpOnCloseRequested();

  ISceneLoader& _sceneLoader;
  GameLocalData& _gameLocalData;
  DatabaseManager& _databaseManager;
  GameServerData& _gameServerData;
  Handle<IWoofBookView> _woofBookView;
  Handle<IWoofBookProfileView> _woofBookProfileView;
  Handle<IWoofBookGalleryView> _woofBookGalleryView;
  Maybe<const DogDescription> _viewedDog;
};
