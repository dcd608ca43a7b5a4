#pragma once
#include <cstdlib>
#include <new>

// Counts what each thread of a program allocates. It replaces `new` and `delete`,
// in all forms that may free each other's memory, or the address sanitizer would complain.
inline thread_local size_t AllocationCount = 0;

[[gnu::weak]] void* operator new(size_t size, const std::nothrow_t&) noexcept {
  ++AllocationCount;
  return std::malloc(size ? size : 1);
}
[[gnu::weak]] void* operator new(size_t size) {
  if (void* memory = operator new(size, std::nothrow)) return memory;
  throw std::bad_alloc();
}
[[gnu::weak]] void* operator new[](size_t size, const std::nothrow_t&) noexcept {
  return operator new(size, std::nothrow);
}
[[gnu::weak]] void* operator new[](size_t size) { return operator new(size); }
[[gnu::weak]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::weak]] void operator delete[](void* memory) noexcept { std::free(memory); }
[[gnu::weak]] void operator delete(void* memory, size_t) noexcept { std::free(memory); }
[[gnu::weak]] void operator delete[](void* memory, size_t) noexcept { std::free(memory); }
[[gnu::weak]] void operator delete(void* memory, const std::nothrow_t&) noexcept { std::free(memory); }
[[gnu::weak]] void operator delete[](void* memory, const std::nothrow_t&) noexcept { std::free(memory); }
