#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "ui/i_view.h"

enum class ShelfPages : int32_t { home = 1, subscribe, news, about };  // named as in the site's addresses

struct IShelfView : virtual IView, virtual ICloseRequester {
  Event<> OnNewsPageViewed;                                    // when it is asked for
  Event<const std::string&, const std::string&> OnPopupShown;  // title and message

  // Without a page, the site's root.
  virtual void OnShowSelf(std::optional<ShelfPages> page, const std::string& userID, bool showSpinner) = 0;
};
