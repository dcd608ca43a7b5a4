/*
 * Switches the children on or off in each late update, by whether the object's position lies
 * within the nearest clip above it.
 */
#include "ui/widgets/hidden_when_clipped.h"

#include "engine/scene/drawing/clip.h"
#include "engine/scene/layout/rect_transform.h"

void HiddenWhenClipped::OnLateUpdate() {
  const bool isSeen = !IsClipped();
  // The object itself stays active, or this update would stop and never bring the children back.
  for (Object* child : Owner().Children()) child->SetActive(isSeen);
}

bool HiddenWhenClipped::IsClipped() const {
  const Vector2 place(Owner().Position());
  // The nearest Clip decides and those further up aren't asked; without one the children are
  // shown.
  for (const Object* above = Owner().Parent(); above; above = above->Parent())
    if (above->Get<Clip>()) return !above->GetRect()->WorldBounds().Contains(place);
  return false;
}
