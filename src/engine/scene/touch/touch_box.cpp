/*
 * Brings the point into the object's space and tests Area there.
 */
#include "engine/scene/touch/touch_box.h"

#include "engine/scene/objects/object.h"

bool TouchBox::IsTouchedAt(Vector2 world) const { return Area.Contains(Owner().ToLocal(world)); }
