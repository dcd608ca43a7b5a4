#include "engine/core/run/heap.h"

#include <malloc.h>

void GiveLargeBlocksBack() {
  constexpr int Large = 1 << 20;
  mallopt(M_MMAP_THRESHOLD, Large);
  mallopt(M_TRIM_THRESHOLD, 8 * Large);
  mallopt(M_ARENA_MAX, 3);  // or each of the many threads has a heap, which keeps what it has freed for itself
}

void GiveFreedMemoryBack() { malloc_trim(0); }
