#pragma once
#include <string_view>

#include "engine/scene/drawing/label.h"

// Counts down to the next change of the rotating packs.
class ShopRotationCountdownTimer : public Component {
 public:
  static constexpr std::string_view REFRESH_KEY = "ROTATION_REFRESH";

  void OnStart() override { OnUpdate(); }
  void OnUpdate() override;

 private:
  Handle<Label> _timer;
  DESCRIBE(_timer)
};
