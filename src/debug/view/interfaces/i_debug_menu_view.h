#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "ui/i_view.h"

struct IDebugMenuView : virtual IView, virtual ICloseRequester {
  // The text is shown as it is. The action answers whether the menu is to close.
  virtual void AddMenuButton(const std::string& buttonText, std::function<bool()> onClickAction) = 0;
  virtual void ShowVersionText(const std::string& versionText, const std::string& dlcUrl, uint32_t userID) = 0;
};
