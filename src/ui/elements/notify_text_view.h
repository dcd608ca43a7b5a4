#pragma once
#include <functional>
#include <string>

#include "engine/core/described.h"
#include "engine/scene/objects/component.h"

// A short notice that rises from the top of a window and goes by itself:
//
//   _notifyText("SHARE_FAIL", Owner());                   // _notifyText(container.Get<NotifyTextView::Factory>())
class NotifyTextView : public Component {
 public:
  struct Factory : std::function<Handle<NotifyTextView>(const std::string& text, Object& parent)> {
    using function::function;
  };

  float FloatDistance = 200;
  float DeathTimer = 2.5f;  // seconds

  void OnStart() override;
  void OnUpdate() override;

 private:
  Vector2 _start;
  float _time = 0;
  DESCRIBE(FloatDistance, DeathTimer)
};
