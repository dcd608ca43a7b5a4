#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"
#include "ui/info/view/interfaces/i_popup_info_views.h"

// Explains recipes.
class InfoController_Recipe : public InfoControllerByID {
 public:
  explicit InfoController_Recipe(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoRecipeUI, "PopupInfoRecipeView") {}

  void ShowView(const std::string& id) override {
    Open<IPopupInfoRecipeView>([id](IPopupInfoRecipeView& view) { view.SetItemInformation(id); });
  }

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::Recipe; }
};
