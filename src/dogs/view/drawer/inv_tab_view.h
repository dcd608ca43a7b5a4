#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/widgets/button.h"

// The parts of one of the drawer's tabs.
class InvTabView : public Component {
 public:
  Handle<Button> button;
  Handle<Image> icon;
  DESCRIBE(button, icon)
};
