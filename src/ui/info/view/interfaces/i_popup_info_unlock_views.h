#pragma once
#include <string>
#include <vector>

#include "ui/i_view.h"

struct Recipe;

// The popups that tell what an unlock brings.

struct IPopupInfoUnlockCoinCapView : virtual IView, virtual ICloseRequester {};  // it knows the caps by itself

struct IPopupInfoUnlockRecipesView : virtual IView, virtual ICloseRequester {  // the kitchen's and the workshop's
  virtual void SetUpStubs(const std::vector<const Recipe*>& recipes) = 0;
};

struct IPopupInfoUnlockItemsView : virtual IView, virtual ICloseRequester {  // those for the shop, too
  virtual void SetUpStubs(const std::vector<std::string>& ids) = 0;
};
