/*
 * Opens the shelf at its news page if there is unseen news and at its home page otherwise, and
 * marks the news as seen when the view reports that page.
 */
#include "profile/controller/news/shelf_controller.h"

#include "profile/controller/news/news_download_controller.h"
#include "ui/i_popup_controller.h"

ShelfController::ShelfController(Container& container)
    : WindowController(container, UIScene::ShelfUI, "ShelfUI"),
      _news(container.Get<NewsDownloadController>()),
      _popupController(container.Get<IPopupController>()) {}

void ShelfController::Fill(IShelfView& view) {
  view.OnNewsPageViewed.Add(*this, [this] { _news.HandleOnNewsopened(); });
  view.OnPopupShown.Add(*this, [this](const std::string& title, const std::string& message) {
    _popupController.ShowDialog({.Title = title, .Message = message});
  });
  // Comes last, so that the handlers above are in place if showing the page raises their events.
  view.OnShowSelf(_news.IsNewNews() ? ShelfPages::news : ShelfPages::home, "", true);
}
