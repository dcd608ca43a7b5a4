#include "profile/controller/news/shelf_controller.h"

#include "profile/controller/news/news_download_controller.h"
#include "profile/view/interfaces/i_shelf_view.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

ShelfController::ShelfController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _news(container.Get<NewsDownloadController>()),
      _popupController(container.Get<IPopupController>()) {}

void ShelfController::SetupViews() {
  _sceneLoader.LoadUIAsync<IShelfView>(UIScene::ShelfUI, "ShelfUI",
                                       {*this, [this](const auto& view) { OnViewLoaded(view); }}, true);
}

void ShelfController::OnViewLoaded(const Handle<IShelfView>& view) {
  if (!view) return;  // the HUD closes a window whose view is missing
  _view = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnNewsPageViewed.Add(*this, [this] { _news.HandleOnNewsopened(); });
  view->OnPopupShown.Add(*this, [this](const std::string& title, const std::string& message) {
    _popupController.ShowDialog({.Title = title, .Message = message});
  });
  view->OnShowSelf(_news.IsNewNews() ? ShelfPages::news : ShelfPages::home, "", true);
  OnLoadingComplete();
}

void ShelfController::CleanupViews() { _sceneLoader.UnloadUIAsync(UIScene::ShelfUI, std::exchange(_view, nullptr)); }
