#pragma once
#include "ui/popups/i_popup_view.h"

// The cat's offer: a gift for a video.
struct IPopupVideoCatView : virtual IPopupViewSimple {
  Event<> OnAccept;
};
