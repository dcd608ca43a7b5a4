/*
 * Links a component to its object's container and activity, and ties its tasks to itself.
 */
#include "engine/scene/objects/component.h"

#include "engine/core/run/frame.h"
#include "engine/scene/objects/object.h"
#include "engine/scene/objects/object_life.h"

Container& Component::GetContainer() const { return _owner->GetContainer(); }

void Component::SetEnabled(bool isEnabled) {
  if (_isEnabled == isEnabled) return;
  _isEnabled = isEnabled;
  // Without an owner there is no activity yet; Object::Add attaches it later, and the switch is
  // read then.
  if (_owner) ObjectLife::UpdateActivity(*this);
}

TaskRun Component::Start(Task task) const { return Frame::Tasks().Start(*this, std::move(task)); }
