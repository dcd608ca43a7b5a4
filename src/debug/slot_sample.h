#pragma once
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "engine/scene/files/references.h"

// Fills the slot, cell or row on its object from the file, for WidgetsScene; without any it shows a box in large.
//
//   <itemSlot><SlotSample Type="Furniture" ID="Sofa_Brick5x2" Count="2"/></itemSlot>
class SlotSample : public Component {
 public:
  void OnStart() override;

 private:
  void Show();

  RewardTypes Type = RewardTypes::Item;
  std::string ID, Flavor, Color;
  int32_t Count = 1;
  DESCRIBE(Type, ID, Count, Flavor, Color)
};

// What slots need of the sanctuary's services, in a scene that has none of them.
class SlotSampleServices : public Installer {
 public:
  void Install(Container& scene) override;
  DESCRIBE()
};

void AddSampleComponents();  // for scene files
