#pragma once
#include "content/rows/items/shop_pack_definition.h"

// A pack as the shop offers it.
struct ShopPackInstance {
  const ShopPackDefinition& Definition;
};
