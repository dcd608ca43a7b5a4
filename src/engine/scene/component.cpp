/*
 * Ties a component to its owner's container and to the frame's tasks.
 */
#include "component.h"

#include "engine/core/frame.h"
#include "object.h"
#include "object_life.h"

Container& Component::GetContainer() const { return _owner->GetContainer(); }

void Component::SetEnabled(bool isEnabled) {
  if (_isEnabled == isEnabled) return;
  _isEnabled = isEnabled;
  // Without an owner only the flag is kept.
  if (_owner) ObjectLife::UpdateActivity(*this);
}

TaskRun Component::Start(Task task) const { return Frame::Tasks().Start(*this, std::move(task)); }
