#pragma once
#include <utility>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/touch/touch.h"

enum class EventTriggerType {
  PointerEnter,
  PointerExit,
  PointerDown,
  PointerUp,
  PointerClick,
  BeginDrag,
  Drag,
  EndDrag
};

// Tells of what fingers do on its object, for views that want no component of their own for it. It takes presses,
// clicks and drags, whether or not anybody listens.
//
//   _card->Get<EventTrigger>()->AddTrigger(EventTriggerType::PointerDown, {*this, [this](Touch&) { Lift(); }});
// Nothing in the game uses it yet.
class EventTrigger : public Component,
                     public IHoverHandler,
                     public IPressHandler,
                     public IClickHandler,
                     public IDragHandler {
 public:
  void AddTrigger(EventTriggerType triggerType, Callback<Touch&> action) {
    _triggers.emplace_back(triggerType, std::move(action));
  }

  void OnEnter(Touch& touch) override { Run(EventTriggerType::PointerEnter, touch); }
  void OnLeave(Touch& touch) override { Run(EventTriggerType::PointerExit, touch); }
  void OnPress(Touch& touch) override { Run(EventTriggerType::PointerDown, touch); }
  void OnRelease(Touch& touch) override { Run(EventTriggerType::PointerUp, touch); }
  void OnClick(Touch& touch) override { Run(EventTriggerType::PointerClick, touch); }
  void OnBeginDrag(Touch& touch) override { Run(EventTriggerType::BeginDrag, touch); }
  void OnDrag(Touch& touch) override { Run(EventTriggerType::Drag, touch); }
  void OnEndDrag(Touch& touch) override { Run(EventTriggerType::EndDrag, touch); }

 private:
  void Run(EventTriggerType happened, Touch& touch) const {
    const auto triggers = _triggers;  // an action may add another
    for (const auto& [type, action] : triggers)
      if (type == happened) action(touch);
  }

  std::vector<std::pair<EventTriggerType, Callback<Touch&>>> _triggers;
};
