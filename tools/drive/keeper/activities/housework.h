#pragma once
#include "tools/drive/keeper/visit.h"

// Empties the donation box on arrival. In the morning it doubles the night's coins by a video.
class Donations : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};

// Takes what is done out of the oven and off the workbench.
class Collecting : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};

// Collects the gems of the checklist's goals.
class Goals : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};

// Comes back in: a tap on what has just gone may have met the garden's door.
class WayHome : public Activity {
 public:
  using Activity::Activity;
  bool Do() override { return Scenes::FindObject("DoorHouse") && _visit.Tap("ZoneView/DoorHouse", 3); }
};

// Clears up the messes that it can get at.
class Tidying : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  std::vector<Handle<Object>> _tried;
};
