/*
 * Compares the background's width with the last one told, and announces changes.
 */
#include "world/view/furniture/furniture_view.h"

void FurnitureView::OnLateUpdate() {
  if (std::exchange(_toldWidth, GetBackgroundWidth()) != GetBackgroundWidth()) OnBackgroundWidthChanged();
}
