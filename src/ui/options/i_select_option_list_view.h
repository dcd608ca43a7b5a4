#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/run/callback.h"
#include "ui/i_view.h"

using SelectOption = std::pair<std::string, std::string>;  // a key, and the text that is shown for it
using OnOptionSelectedHandler = Callback<const SelectOption&>;

// A list to pick from, for the developers' tools: its texts are shown as they are. Whoever opened it closes it.
struct ISelectOptionListView : virtual IView {
  Callback<> OnCloseRequested;

  virtual void RenderList(std::string_view title, const std::vector<SelectOption>& items,
                          OnOptionSelectedHandler selectionAction) = 0;
};
