#pragma once
#include "app/controllers/controller_base.h"
#include "engine/core/values/values.h"

class Object;

// An event's window on the notice board. It is set up, then given its place; its close request closes the board.
class NoticeBoardWindowController : public ControllerBase {
 public:
  virtual void SetViewParent(Object& parent) = 0;
  virtual void SetViewPosition(Vector3 position) {}
};
