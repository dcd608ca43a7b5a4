#pragma once
#include <memory>

#include "ui/i_view.h"

class BuffInstance;

// The HUD's strip of running buffs.
struct IBuffView : virtual IView {
  virtual void Refresh() = 0;  // empties it, and closes what explains them
  virtual void DisplayBuff(std::shared_ptr<const BuffInstance> buff) = 0;
};
