#pragma once
#include "ui/i_view.h"

struct GuidanceData;

struct IGuidanceRequester {
  virtual ~IGuidanceRequester() = default;
  Event<> OnGuidanceRequested;  // the player wants to know more
};

// The line of help at the screen's edge.
struct IGuidanceTextUIView : virtual IView, virtual IGuidanceRequester {
  virtual void SetGuidance(Maybe<const GuidanceData> guidance) = 0;  // none hides it
};
