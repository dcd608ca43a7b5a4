#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"

class InventoryItem;

// Explains stacks, and every kind of reward that has no popup of its own and isn't mere points.
class InfoController_ItemView : public InfoControllerByID {
 public:
  explicit InfoController_ItemView(Container& container);

  void ShowView(const std::string& id) override;
  void ShowView(const InventoryItem& item);

 private:
  bool Answers(RewardTypes type) const override;
  void HandleItemRequested(const InventoryItem& item) { ShowView(item); }
};
