#include "tests/allocations.h"

#include <cstdlib>
#include <new>

#if __has_feature(thread_sanitizer)  // lets nobody replace its own operators, but tells of each call
extern "C" void __sanitizer_malloc_hook(const volatile void*, size_t) { ++AllocationCount; }
#else

// All forms that may free each other's memory are replaced, or the address sanitizer would complain.
void* operator new(size_t size, const std::nothrow_t&) noexcept {
  ++AllocationCount;
  return std::malloc(size ? size : 1);
}
void* operator new(size_t size) {
  if (void* memory = operator new(size, std::nothrow)) return memory;
  throw std::bad_alloc();
}
void* operator new[](size_t size, const std::nothrow_t&) noexcept { return operator new(size, std::nothrow); }
void* operator new[](size_t size) { return operator new(size); }
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete[](void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }
void operator delete[](void* memory, size_t) noexcept { std::free(memory); }
void operator delete(void* memory, const std::nothrow_t&) noexcept { std::free(memory); }
void operator delete[](void* memory, const std::nothrow_t&) noexcept { std::free(memory); }

#endif
