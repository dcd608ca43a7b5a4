#pragma once
#include <malloc.h>

#include <cstdint>

// Bytes of the heap, by all threads.
inline int64_t MemoryInUse() {
  const auto memory = mallinfo2();
  return static_cast<int64_t>(memory.uordblks + memory.hblkhd);
}
