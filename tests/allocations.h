#pragma once
#include <cstddef>

// What this thread has allocated with `new`, in the test programs and the measurements.
inline thread_local size_t AllocationCount = 0;
