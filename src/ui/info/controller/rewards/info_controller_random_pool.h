#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"

// Explains what a pool may give: "POOL_SHED" for all of it, "POOL_SHED/1" for one of its threads.
class InfoController_RandomPool : public InfoControllerByID {
 public:
  explicit InfoController_RandomPool(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoRandomPoolUI, "PopupInfoRandomPoolView") {}

  void ShowView(const std::string& id) override;

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::RandomPool; }
};
