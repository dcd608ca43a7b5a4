/*
 * Notes the call stack of a throw and turns stacks into readable text. The `__cxa_throw` below
 * stores the stack with the thrown object's address in a ring that all threads share under one
 * lock, then hands the throw on. StackTrace::Of finds the entry again by that address. Names are
 * looked up only when text is asked for, so a throw pays just for the walk and a copy.
 */
#include "engine/core/log/stack_trace.h"

#include <dlfcn.h>
#include <elf.h>
#include <execinfo.h>
#include <fcntl.h>
#include <link.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cstdlib>
#include <mutex>
#include <span>
#include <typeinfo>

#include "engine/core/data/type_name.h"

#if __has_feature(address_sanitizer)
#include <sanitizer/asan_interface.h>
#endif

namespace {

struct Stack {
  const void* thrown = nullptr;
  std::array<void*, 40> calls{};
  size_t size = 0;
};

// The calls from the one that goes on at `caller`; those inside it are our own and the sanitizer's.
Stack StackFrom(void* caller, const void* thrown = nullptr) {
  Stack stack{thrown};
  const auto end = stack.calls.begin() + backtrace(stack.calls.data(), static_cast<int>(stack.calls.size()));
  // When `caller` isn't among the 40 addresses that fit, find gives `end`, and the stack stays
  // empty.
  const auto begin = std::find(stack.calls.begin(), end, caller);
  stack.size = static_cast<size_t>(std::copy(begin, end, stack.calls.begin()) - stack.calls.begin());
  return stack;
}

// The latest throws of all threads.
std::mutex lock;
std::array<Stack, 32> stacks;
// Counts on without wrapping; the slot is the count modulo 32, so the 33rd throw overwrites the
// first.
size_t thrownCount = 0;

// Lambdas, tasks and whatever else isn't exported is named only in the program file's own table.
const char* NameInProgram(uintptr_t offset) {
  // Mapped once and never unmapped, because the names returned point into it. A failed open leaves
  // the size 0, which mmap refuses, so the answer is null from then on.
  static const std::byte* const file = [] {
    const int program = open("/proc/self/exe", O_RDONLY | O_CLOEXEC);
    struct stat status{};
    fstat(program, &status);
    void* mapped = mmap(nullptr, static_cast<size_t>(status.st_size), PROT_READ, MAP_PRIVATE, program, 0);
    close(program);
    return mapped == MAP_FAILED ? nullptr : static_cast<const std::byte*>(mapped);
  }();
  if (!file) return nullptr;
  const auto& header = *reinterpret_cast<const ElfW(Ehdr)*>(file);
  const std::span sections(reinterpret_cast<const ElfW(Shdr)*>(file + header.e_shoff), header.e_shnum);
  for (const auto& section : sections) {
    if (section.sh_type != SHT_SYMTAB) continue;
    const std::span symbols(reinterpret_cast<const ElfW(Sym)*>(file + section.sh_offset),
                            section.sh_size / sizeof(ElfW(Sym)));
    // The subtraction is unsigned, so one comparison checks both ends: for a function at 0x1000 of
    // size 0x40, offset 0x1010 gives 0x10 and fits, while 0xff0 wraps to a huge number.
    for (const auto& symbol : symbols)
      if (ELF64_ST_TYPE(symbol.st_info) == STT_FUNC && offset - symbol.st_value < symbol.st_size)
        return reinterpret_cast<const char*>(file + sections[section.sh_link].sh_offset + symbol.st_name);
  }
  return nullptr;
}

std::string Describe(void* returnAddress) {
  // A return address is that of the instruction after the call, which may already belong to the
  // next function; one byte back lies within the call.
  const void* call = static_cast<char*>(returnAddress) - 1;
  Dl_info info{};
  link_map* library = nullptr;
  if (!dladdr1(call, &info, reinterpret_cast<void**>(&library), RTLD_DL_LINKMAP)) return "?";
  // The dynamic linker lists the main program under an empty name.
  const bool isProgram = !library->l_name || !*library->l_name;
  const char* name = isProgram ? NameInProgram(reinterpret_cast<uintptr_t>(call) - library->l_addr) : info.dli_sname;
  return name ? ReadableName(name) : info.dli_fname;
}

std::string Describe(const Stack& stack) {
  std::string text;
  for (void* call : std::span(stack.calls).first(stack.size)) text += (text.empty() ? "" : "\n") + Describe(call);
  return text;
}

}  // namespace

std::string StackTrace::Of(const std::exception& thrown) {
  // Gives the start of the whole object, as `__cxa_throw` received it; a base class may lie at
  // another address inside it.
  const void* object = dynamic_cast<const void*>(&thrown);
  Stack found;
  {
    const std::lock_guard held(lock);
    // Newest first, since a later exception can reuse the address of a freed one.
    for (size_t age = 1; age <= std::min(thrownCount, stacks.size()) && !found.thrown; ++age)
      if (const Stack& stack = stacks[(thrownCount - age) % stacks.size()]; stack.thrown == object) found = stack;
  }
  return Describe(found);
}

std::string StackTrace::Here() { return Describe(StackFrom(__builtin_return_address(0))); }

// Stands before the C++ library's own function of this name, which every `throw` calls.
extern "C" [[noreturn]] void __cxa_throw(void* thrown, std::type_info* type, void (*destroy)(void*)) {
  using Throw = void (*)(void*, std::type_info*, void (*)(void*));
  // RTLD_NEXT skips this definition; a plain lookup could find it again and recurse without end.
  static const auto next = reinterpret_cast<Throw>(dlsym(RTLD_NEXT, "__cxa_throw"));
  {
    const Stack stack = StackFrom(__builtin_return_address(0), thrown);
    const std::lock_guard held(lock);
    stacks[thrownCount++ % stacks.size()] = stack;
  }
#if __has_feature(address_sanitizer)
  __asan_handle_no_return();
#endif
  next(thrown, type, destroy);
  std::abort();
}
