#pragma once
#include <string_view>

#include "engine/core/run/task.h"
#include "engine/core/values/values.h"
#include "ui/i_view.h"

class Object;

// Small views that a controller has made, and puts where it needs them.
struct IPlacedView : virtual IView {
  virtual void SetPosition(Vector2 position) = 0;  // in the world
  virtual void SetParent(Object& parent) = 0;      // it keeps its local place
};

struct IUITextLineImageView : virtual IPlacedView {};

struct IBadgeView : virtual IPlacedView {
  virtual void ToggleVisible(bool isVisible) = 0;
};
struct IBadgeViewFactory {
  virtual ~IBadgeViewFactory() = default;
  virtual Handle<IBadgeView> CreateBadgeView() = 0;
};

struct ITooltipView : virtual IPlacedView {
  // With a delay it fades in, stays for that long, fades out and destroys itself; without one it is there and stays.
  virtual void ShowTooltip(std::string_view text, float fadeOutDelay) = 0;
  virtual Task Animate(float fadeOutDelay) = 0;
  virtual void HideTooltip() = 0;
};
struct ITooltipViewFactory {
  virtual ~ITooltipViewFactory() = default;
  virtual Handle<ITooltipView> CreateTooltipView() = 0;
};
