#pragma once
#include "ui/i_view.h"

struct GuidanceData;

// A guide who speaks one line for each item.
struct IGuidanceAvatarUIView : virtual IView, virtual ICloseRequester {
  virtual void SetGuidance(const GuidanceData& guidance) = 0;
  virtual bool ShowNextPanel() = 0;  // true when there was none left, and it has asked to be closed
};
