/*
 * Overwrites the inherited place outright, so the depth that parents have added no longer counts.
 */
#include "engine/scene/objects/own_order.h"

#include "engine/scene/objects/surroundings.h"

void OwnOrder::Surround(Surroundings& below) const { below.Order = {Layer.Index, Order, 0}; }
