#pragma once
#include <functional>

// Lets other threads fill the window's graphics memory while the main thread goes on: to make room for a large
// page and to copy it takes longer than a frame. The window owns it, as it does the renderer.
//
//   LoadingContext::Use([&] { texture->Name(); });
class LoadingContext {
 public:
  LoadingContext();  // beside the current context, whose textures and buffers it shares
  LoadingContext(const LoadingContext&) = delete;
  ~LoadingContext();  // waits for work under way

  // Runs the work, one at a time, on any thread but that which draws; what it has sent is there afterwards.
  // Does nothing when there is no window, or its driver can't do this.
  static void Use(const std::function<void()>& work);

 private:
  void *_display, *_context;
};
