#pragma once
#include <cstdint>

/* The values run from None at 0 to Barking at 5; Event stands apart at 64, so they can't serve as
   gapless indexes. */
enum class Rarities : int32_t { None, Common, Uncommon, Rare, Epic, Barking, Event = 64 };
