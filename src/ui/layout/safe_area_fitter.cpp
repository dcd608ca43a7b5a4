/*
 * Turns the display's safe area into anchors, and does nothing while that area is unchanged.
 */
#include "ui/layout/safe_area_fitter.h"

#include "engine/scene/drawing/display.h"
#include "engine/scene/layout/rect_transform.h"

void SafeAreaFitter::Refresh() {
  const Rect area = Display::SafeArea();
  if (area == _lastSafeArea) return;
  _lastSafeArea = area;
  const auto width = static_cast<float>(Display::Size().x), height = static_cast<float>(Display::Size().y);
  // Anchors are shares of the screen: 100 of 2000 pixels gives 0.05.
  Owner().GetRect()->SetAnchors({area.x / width, area.y / height}, {area.MaxX() / width, area.MaxY() / height});
}
