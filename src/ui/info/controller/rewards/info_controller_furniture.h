/*
 * Opens the furniture popup for bus requests of type Furniture; loading, filling by ID and closing
 * are left to the base class.
 */
#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"

// Explains furniture.
class InfoController_Furniture : public InfoControllerByID {
 public:
  explicit InfoController_Furniture(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoFurnitureUI, "PopupInfoFurnitureView") {}

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::Furniture; }
};
