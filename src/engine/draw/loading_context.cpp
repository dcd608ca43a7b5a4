/*
 * Keeps a second graphics context that shares objects with the window's, so that Use can run work
 * on another thread. It has to be made while the window's context is current. One lock guards the
 * pointer to it, and also makes the destructor wait for running work.
 */
#include "engine/draw/loading_context.h"

#include <EGL/egl.h>
#include <GLES3/gl3.h>

#include <mutex>

namespace {

std::mutex lock;
LoadingContext* current = nullptr;

EGLConfig ConfigOf(EGLDisplay display, EGLContext context) {
  // The query fills the second slot with the id of the shown context's config, which the choice
  // then has to match.
  EGLint wanted[] = {EGL_CONFIG_ID, 0, EGL_NONE}, count = 0;
  EGLConfig config = nullptr;
  eglQueryContext(display, context, EGL_CONFIG_ID, &wanted[1]);
  eglChooseConfig(display, wanted, &config, 1, &count);
  return config;
}

}  // namespace

LoadingContext::LoadingContext() : _display(eglGetCurrentDisplay()) {
  constexpr EGLint Version[] = {EGL_CONTEXT_CLIENT_VERSION, 3, EGL_NONE};
  const EGLContext shown = eglGetCurrentContext();
  _context = eglCreateContext(_display, ConfigOf(_display, shown), shown, Version);
  const std::lock_guard held(lock);
  current = this;
}

LoadingContext::~LoadingContext() {
  const std::lock_guard held(lock);
  current = nullptr;
  if (_context) eglDestroyContext(_display, _context);
}

void LoadingContext::Use(const std::function<void()>& work) {
  const std::lock_guard held(lock);
  if (!current || !eglMakeCurrent(current->_display, EGL_NO_SURFACE, EGL_NO_SURFACE, current->_context)) return;
  work();
  // Waits until the driver has carried out the commands, not just taken them.
  glFinish();
  // A context can be current on one thread only, so it is released for the next caller's.
  eglMakeCurrent(current->_display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
}
