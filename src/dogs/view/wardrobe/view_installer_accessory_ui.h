/*
 * Binds SkinDisplayView's factory to the prefab in the container, where code that creates skin
 * pictures looks it up.
 */
#pragma once
#include "dogs/view/wardrobe/skin_display_view.h"
#include "ui/widgets/widget_templates.h"

// Lets the wardrobe make pictures of skins.
class ViewInstaller_AccessoryUI : public Installer {
 public:
  void Install(Container& container) override { SkinDisplayView::Factory::Bind(container, SkinDisplayViewPrefab); }

 private:
  Template SkinDisplayViewPrefab;
  DESCRIBE(SkinDisplayViewPrefab)
};
