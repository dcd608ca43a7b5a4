#pragma once
#include <algorithm>
#include <atomic>
#include <cstddef>
#include <thread>
#include <vector>

// Does the work for 0 to count - 1 on all cores. It must not throw.
template <class Work>
void ForEachInParallel(std::size_t count, const Work& work) {
  std::atomic<std::size_t> next = 0;
  std::vector<std::jthread> threads(std::min<std::size_t>(count, std::max(1u, std::thread::hardware_concurrency())));
  for (std::jthread& thread : threads)
    thread = std::jthread([&] {
      for (std::size_t i; (i = next++) < count;) work(i);
    });
}
