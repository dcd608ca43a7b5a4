#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// Keeps a list that hangs from the top of the screen below all that is KeptReadable. It glides there when a window
// opens under it, and back.
class NoticeList : public Component {
 public:
  void OnCreate() override;
  void OnStart() override;
  void OnLateUpdate() override;

 private:
  Vector2 Place() const;

  float _aside = 0;  // where its cards come to stand, from the middle of the list
  float _highest = 0;
  DESCRIBE(_aside)
};
