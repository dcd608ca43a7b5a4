#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "app/controllers/controller_base.h"

class DogModel;
class GameServerData;
class GuidanceController;
class InteractionEventManager;
class ISceneLoader;
struct IAccessoryView;
struct IDogView;

// The wardrobe: dresses one dog in what it has been given. Every change is worn and saved at once.
//
//   const auto wardrobe = _accessoryFactory(dog, dogController ? dogController->DogViewInteract() : nullptr);
//   InitialiseChildController(*wardrobe);  // and destroy it on its OnCloseRequested
class DogAccessoryController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<DogAccessoryController>(std::shared_ptr<DogModel>, Handle<IDogView>)>;

  // What a dog wears one of at a time.
  struct SkinList {
    std::string_view Prefix;
    std::string Bare;                     // what it wears without any
    std::vector<std::string> Skins = {};  // that one first, then those that it has been given
  };

  // With its view in the sanctuary, if it has one.
  DogAccessoryController(Container& container, std::shared_ptr<DogModel> dogModel, Handle<IDogView> dogView);

  Event<> OnLoadingComplete;  // also when the window couldn't be had; it then asks to be closed

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleViewLoaded(Handle<IAccessoryView> view);
  void SetUpSkinLists();

  void HandleOnNeckRequested() { Browse(_unlockedNecks); }
  void HandleOnHeadRequested() { Browse(_unlockedHeads); }
  void HandleOnBodyRequested() { Browse(_unlockedBodies); }
  void Browse(const SkinList& typeList);
  void HandleOnNextRequested(bool next);
  void HandleOnRandomiseRequested();
  void ShowItemNumber();

  void HandleChangeSkinRequested(const SkinList& typeList, const std::string& skin);
  void UpdateSkin();

  const std::shared_ptr<DogModel> _dogModel;
  const Handle<IDogView> _dogView;
  ISceneLoader& _sceneLoader;
  GameServerData& _gameServerData;
  InteractionEventManager& _questManager;
  GuidanceController& _guidanceController;

  Handle<IAccessoryView> _accessoryView;
  SkinList _unlockedNecks{"Neck", ""}, _unlockedHeads{"Hat", ""}, _unlockedBodies{"Body", "01"};
  const SkinList* _currentList = &_unlockedNecks;
  std::size_t _currentIndex = 0;
};
