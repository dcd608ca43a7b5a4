#pragma once
#include "engine/scene/drawing/label.h"

// Tells testers what kind of build they are running; one for players has nothing to say.
class DebugWarningPanel : public Component {
 public:
  void OnCreate() override;

 private:
  Handle<Label> WarningText;
  DESCRIBE(WarningText)
};
