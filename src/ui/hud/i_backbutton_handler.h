#pragma once

struct IBackbuttonHandler {
  virtual ~IBackbuttonHandler() = default;
  virtual bool TriggerBackButton() = 0;  // whether it did something
};
