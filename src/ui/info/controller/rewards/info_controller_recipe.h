/*
 * Opens the recipe popup for bus requests of type Recipe; the base class hands the requested ID to
 * the view.
 */
#pragma once
#include "ui/info/controller/rewards/info_controller_by_id.h"

// Explains recipes.
class InfoController_Recipe : public InfoControllerByID {
 public:
  explicit InfoController_Recipe(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoRecipeUI, "PopupInfoRecipeView") {}

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::Recipe; }
};
