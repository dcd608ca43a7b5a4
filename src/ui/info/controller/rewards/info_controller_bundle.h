/*
 * Ties the bundle popup to the bus: the base class opens it for requests of type Bundle and passes
 * over the others.
 */
#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"

// Explains rewards that come together.
class InfoController_Bundle : public InfoControllerByID {
 public:
  explicit InfoController_Bundle(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoBundleUI, "PopupInfoBundleView") {}

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::Bundle; }
};
