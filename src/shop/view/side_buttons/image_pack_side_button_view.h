#pragma once
#include "engine/scene/drawing/image.h"
#include "shop/view/side_buttons/default_pack_side_button_view.h"

// The same with the picture that the pack's row names.
class ImagePackSideButtonView : public DefaultPackSideButtonView {
 public:
  void OnStart() override;

 private:
  Handle<Image> _mainImage;
  DESCRIBE_MORE(DefaultPackSideButtonView, _mainImage)
};
