/*
 * Tests a touch in the object's own space, where Area lies.
 */
#include "touch_box.h"

#include "object.h"

bool TouchBox::IsTouchedAt(Vector2 world) const { return Area.Contains(Owner().ToLocal(world)); }
