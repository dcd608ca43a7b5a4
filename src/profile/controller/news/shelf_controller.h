#pragma once
#include "profile/view/interfaces/i_shelf_view.h"
#include "ui/window_controller.h"

class IPopupController;
class NewsDownloadController;

// The shelf, which the HUD opens and closes: the maker's site, at its news while there is any.
class ShelfController : public WindowController<IShelfView> {
 public:
  explicit ShelfController(Container& container);

 private:
  void Fill(IShelfView& view) override;

  NewsDownloadController& _news;
  IPopupController& _popupController;
};
