#include <chrono>
#include <iostream>
#include <thread>

#include "app/roof/program.h"
#include "engine/scene/drawing/display.h"

int main(int count, char** words) try {
  using namespace std::chrono;
  Program program(Program::ReadOptions(count, words));
  for (auto last = steady_clock::now(); !program.IsOver();) {
    std::this_thread::sleep_until(last + nanoseconds(1'000'000'000) / Display::FrameRate);
    const auto now = steady_clock::now();
    program.RunFrame(duration<double>(now - last).count());
    program.GetWindow().Present();
    last = now;
  }
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
