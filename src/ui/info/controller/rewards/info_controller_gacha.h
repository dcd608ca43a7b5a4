/*
 * Opens the popup for MaterialGacha rewards with the base class's loading and closing, but with a
 * filling of its own.
 */
#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"
#include "ui/info/view/interfaces/i_item_info_view.h"

// Explains boxes of materials.
class InfoController_Gacha : public InfoControllerByID {
 public:
  explicit InfoController_Gacha(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoMaterialGacha, "PopupInfoMaterialGacha") {}

  // Overridden because this view is an IItemInfoView, whose SetItemInformation takes a second
  // argument, left empty here.
  void ShowView(const std::string& id) override {
    Open<IItemInfoView>([id](IItemInfoView& view) { view.SetItemInformation(id, {}); });
  }

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::MaterialGacha; }
};
