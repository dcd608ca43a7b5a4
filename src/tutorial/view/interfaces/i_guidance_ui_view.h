#pragma once
#include "ui/i_view.h"

struct GuidanceData;

// A page of help: a title, and a picture with its caption for each item.
struct IGuidanceUIView : virtual IView, virtual ICloseRequester {
  virtual void ShowGuidance(const GuidanceData& guidance) = 0;
};
