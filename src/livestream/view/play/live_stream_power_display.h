#pragma once
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"

// The sanctuary's level as a number.
class LiveStreamPowerDisplay : public Component {
 public:
  void OnUpdate() override { ShowLevel(); }

 protected:
  void ShowLevel();

  Handle<Label> _scoreText;
  DESCRIBE(_scoreText)
};
