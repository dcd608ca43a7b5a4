#pragma once
#include "ui/widgets/placed_view.h"

// A ruled line under a line of text. Its template is "textLineImage".
class UITextLineImageView : public PlacedView, public virtual IUITextLineImageView {
 public:
  struct Factory : std::function<Handle<UITextLineImageView>()> {
    using function::function;
  };
};
