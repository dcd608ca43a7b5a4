#include "engine/core/run/heap.h"

#include <malloc.h>

void GiveLargeBlocksBack() {
  constexpr int Large = 1 << 20;
  mallopt(M_MMAP_THRESHOLD, Large);
  mallopt(M_TRIM_THRESHOLD, 8 * Large);
}

void GiveFreedMemoryBack() { malloc_trim(0); }
