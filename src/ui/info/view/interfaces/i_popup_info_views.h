#pragma once
#include <cstdint>
#include <string>

#include "ui/i_view.h"

// The popups that explain a reward by its id. Each fill replaces the one before.

struct IPopupInfoByIDView : virtual IView, virtual ICloseRequester {
  virtual void SetItemInformation(const std::string& id) = 0;
};
struct IPopupInfoBundleView : IPopupInfoByIDView {};
struct IPopupInfoCurrencyView : IPopupInfoByIDView {};
struct IPopupInfoFurnitureView : IPopupInfoByIDView {};
struct IPopupInfoRecipeView : IPopupInfoByIDView {};

struct IPopupInfoRandomPoolView : virtual IView, virtual ICloseRequester {
  static constexpr int32_t AllThreads = -1;
  virtual void SetItemInformation(const std::string& id, int32_t threadIndex) = 0;
};
