#pragma once
#include <string>

#include "dogs/controller/book/woof_book_pages.h"
#include "ui/hud/hud_dogs.h"

class DogListController;
class DogModel;
class InputController;
class ISceneLoader;
struct ICameraDragger;
struct IDogInfoView;

// The card of the dog that the player last turned to. It goes when the camera goes elsewhere or a window opens; while
// it is on its way in or out, wishes are ignored.
//
//   _dogInfoUIController.ShowInfo(dog);
class DogInfoUIController : public ControllerBase, public IHudDogInfo {
 public:
  explicit DogInfoUIController(Container& container);

  void ShowInfo(DogModel& dog);
  void HideInfo() override;

  void OpenWardrobe(DogModel& dog) { OpenBook(dog, WoofBookPages::Wardrobe); }
  void OpenDetails(DogModel& dog) { OpenBook(dog, WoofBookPages::Profile); }
  void OpenFriendship(DogModel& dog) { OpenBook(dog, WoofBookPages::Friendship); }

  void RegisterInInputController();

 protected:
  void SetupController() override;

 private:
  void HandleViewLoaded(Handle<IDogInfoView> view, Handle<DogModel> dog);
  void Display(DogModel& dog);
  void OpenBook(const DogModel& dog, const std::string& page);

  ICameraDragger& _cameraDragger;
  ISceneLoader& _sceneLoader;
  InputController& _inputController;
  const DogListController& _dogListController;

  Handle<IDogInfoView> _dogInfoView;
  bool _loading = false;  // or closing
};
