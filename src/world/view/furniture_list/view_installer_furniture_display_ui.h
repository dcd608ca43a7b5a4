/*
 * Binds a factory for FurnitureListItemView in the container, so that the list can ask for new
 * cells without knowing the template behind them.
 */
#pragma once
#include "ui/widgets/widget_templates.h"
#include "world/view/furniture_list/furniture_list_item_view.h"

// Lets the furniture list make its cells.
class ViewInstaller_FurnitureDisplayUI : public Installer {
 public:
  void Install(Container& container) override {
    BindTemplateFactory<FurnitureListItemView>(container, FurnitureDisplayItemViewPrefab, Owner());
  }

 private:
  Template FurnitureDisplayItemViewPrefab;
  DESCRIBE(FurnitureDisplayItemViewPrefab)
};
