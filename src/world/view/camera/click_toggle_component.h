#pragma once
#include "engine/scene/files/references.h"
#include "engine/scene/touch/touch.h"

// A switch in the world: each tap on its object flips it.
//
//   <ClickToggleComponent On="Glow/Object.SetActive(true)" Off="Glow/Object.SetActive(false)"/>
class ClickToggleComponent : public Component, public IClickHandler {
 public:
  Actions On, Off;
  bool Toggled = false;

  void SetToggled(bool isToggled) {
    Toggled = isToggled;
    (isToggled ? On : Off)();
  }
  void OnClick(Touch&) override { SetToggled(!Toggled); }

 private:
  DESCRIBE(On, Off, Toggled)
};
