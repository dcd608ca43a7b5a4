/*
 * Depth gathered above is dropped together with the inherited layer and order.
 */
#include "own_order.h"

#include "surroundings.h"

void OwnOrder::Surround(Surroundings& below) const { below.Order = {Layer.Index, Order, 0}; }
