#pragma once
#include <string_view>

#include "dogs/controller/book/wardrobe_slot.h"
#include "ui/hud/contextual_open_params.h"

class DogModel;
class GuidanceController;
class IRewardManager;
class ISceneLoader;
class InteractionEventManager;
struct IWoofBookDetailView;

// One dog's pages in the dog book, its profile and its friendship path. It pays the gifts of that path.
class WoofBookDetailController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<WoofBookDetailController>(DogModel&)>;

  WoofBookDetailController(Container& container, DogModel& dogModel);

  Event<> OnLoadingComplete;

  void SetOpenParams(const ContextualOpenParams& openParams);  // for when the window has come
  void ShowDogDetail(Handle<DogModel> dogModel, ContextualOpenParams openParams);
  void HandleCollectRewardRequested(int32_t level);
  void OpenWardrobe();
  std::string_view GuidanceID() const;

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IWoofBookDetailView>& view);
  void HandleCloseButton();

  Handle<DogModel> _dogModel;
  ISceneLoader& _sceneLoader;
  InteractionEventManager& _questManager;
  IRewardManager& _rewardManager;
  GuidanceController& _guidanceController;
  Handle<IWoofBookDetailView> _view;
  WardrobeSlot _wardrobe;
  ContextualOpenParams _openParams;
};
