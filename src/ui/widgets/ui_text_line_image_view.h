#pragma once
#include <functional>

#include "ui/widgets/placed_view.h"

// A ruled line under a line of text. Its template is "textLineImage".
class UITextLineImageView : public PlacedView, public virtual IUITextLineImageView {
 public:
  using Factory = std::function<Handle<UITextLineImageView>()>;
};
