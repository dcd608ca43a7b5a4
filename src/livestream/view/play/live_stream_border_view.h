#pragma once
#include "engine/scene/drawing/label.h"
#include "profile/view/faces/avatar_display_view.h"

// Who is streaming: the player's face and name.
class LiveStreamBorderView : public Component {
 public:
  void OnStart() override;

 private:
  Handle<AvatarDisplayView> _avatar;
  Handle<Label> _name;
  DESCRIBE(_avatar, _name)
};
