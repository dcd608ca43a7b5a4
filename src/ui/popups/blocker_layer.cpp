/*
 * Builds an invisible cover that stretches over the element, stays out of its layout and takes
 * touches through a BlockerLayer.
 */
#include "ui/popups/blocker_layer.h"

#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/layout_element.h"
#include "engine/scene/layout/rect_transform.h"

void BlockerLayer::Cover(Object& element) {
  Object& cover = Object::Create("Cover", element);
  cover.Add<RectTransform>().Stretch();
  cover.Add<LayoutElement>().IsIgnored = true;
  cover.Add<Image>().SetAlpha(0);
  cover.Add<BlockerLayer>();
}
