#pragma once
#include "app/controllers/controller_base.h"

class IPopupController;
class ISceneLoader;
class NewsDownloadController;
struct IShelfView;

// The shelf, which the HUD opens and closes: the maker's site, at its news while there is any.
class ShelfController : public ControllerBase {
 public:
  explicit ShelfController(Container& container);

  Event<> OnLoadingComplete;

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IShelfView>& view);

  ISceneLoader& _sceneLoader;
  NewsDownloadController& _news;
  IPopupController& _popupController;
  Handle<IShelfView> _view;
};
