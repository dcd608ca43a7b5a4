#pragma once
#include "ui/i_view.h"

struct IDeleteDataUIView : virtual IView, virtual ICloseRequester {
  Event<> OnConfirmDeleteTapped;  // once; after it the view no longer asks to be closed
};
