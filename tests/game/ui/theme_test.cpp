/*
 * Checks how the theme reaches the elements on screen: through components that skin an element by
 * its kind, through colours and pictures given in templates, and through palettes looked up by
 * name. Elements are fresh copies of templates, put under the current scene's first root, so a
 * change in one case doesn't touch the next. Expected colours are read from the theme by name,
 * which lets its values change without breaking these tests.
 */
#include "engine/scene/files/theme.h"
#include "content/rows/rarities.h"
#include "engine/core/data/enums.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/layout/rect_transform.h"
#include "tests/game/game_fixture.h"
#include "ui/theme/color_palette.h"
#include "ui/theme/icon_locator.h"
#include "ui/theme/renderer_adapter.h"
#include "ui/theme/ui_configuration_data.h"
#include "ui/theme/ui_configured_button.h"
#include "ui/theme/ui_configured_icon.h"
#include "ui/theme/ui_configured_menu.h"
#include "ui/theme/ui_configured_panel.h"
#include "ui/theme/ui_configured_slot.h"

namespace {

class UiThemeTest : public GameTest {
 protected:
  UiThemeTest() { Play("frames 3"); }

  static Object& Copy(const std::string& name) {
    return Template(Get<SceneFiles>(), name).Copy(*Scenes::Current().Roots().front());
  }
  // The result is dereferenced unchecked, so the name must exist in the theme.
  static Color Named(const std::string& name) { return *Get<Theme>().FindColor(name); }

  // A picture that the theme lacks throws.
  template <class Themed, class Kind>
  static void SkinAll(Kind Themed::* field) {
    // Going through all values of the enum means that a newly added kind is covered without
    // touching the test. Class and enum are both deduced from the member pointer, so the field has
    // to be declared in the themed class itself, not in a base.
    for (const Kind kind : AllValues<Kind>()) {
      Object& element = Copy("picture");
      Themed& themed = element.Add<Themed>();
      themed.*field = kind;
      themed.Skin();
      const std::size_t layers = element.Children().size();
      // Skinning again must reuse the layers of the first time; otherwise the number of children
      // would grow with each call.
      themed.Skin();
      EXPECT_EQ(element.Children().size(), layers) << NameOf(kind);
    }
  }
};

TEST_F(UiThemeTest, EveryKindHasItsPicturesAndBuildsItsLayersOnce) {
  SkinAll(&UIConfiguredButton::ButtonType);
  SkinAll(&UIConfiguredPanel::PanelType);
  SkinAll(&UIConfiguredSlot::SlotType);
  SkinAll(&UIConfiguredCurrencyIcon::CurrencyType);
  SkinAll(&UIConfiguredLabelIcon::LabelType);
  // Unknown is the one icon that has no sprite.
  for (const InternalIcons icon : AllValues<InternalIcons>())
    EXPECT_EQ(static_cast<bool>(Get<IconLocator>().GetSprite(icon)), icon != InternalIcons::Unknown) << NameOf(icon);

  auto& menu = Copy("windowCanvas").Add<UIConfiguredMenu>();
  menu.MenuType = UIMenuType::Basic;
  menu.MenuTitle = "Dogs";
  menu.Skin();
  EXPECT_EQ(menu.Owner().Find("MainPanel/TitlePanel/TitleText")->Get<Label>()->Text(), "Dogs");
  EXPECT_TRUE(menu.Owner().Find("MainPanel/ContentPanel/DogTiles"));
}

TEST_F(UiThemeTest, WhatAFileSaysAfterTheThemeHolds) {
  EXPECT_EQ(Copy("label").Get<Label>()->Tint, Named("soft"));
  EXPECT_EQ(Copy("heading").Get<Label>()->Tint, Named("ink"));
  EXPECT_EQ(Copy("badge").GetInChildren<Label>()->Tint, Named("white"));
  EXPECT_EQ(Copy("primaryButton").Get<Image>()->Picture, SpriteRef(Get<Theme>().GetPicture("btn-primary")));

  Object& white = Copy("picture");
  // Adding the component is enough to tint the picture; nobody calls Skin. The slot inside the
  // ingredient template keeps the colour that its file gives instead.
  white.Add<UIConfiguredSlot>();
  EXPECT_EQ(white.Get<Image>()->Tint, Get<UIConfigurationData>().SlotCommonBgColor);
  EXPECT_EQ(Copy("ingredient").Find("Slot")->Get<Image>()->Tint, Named("enoughBack"));
}

TEST_F(UiThemeTest, PalettesKnowEveryRarityByItsExactName) {
  const ColorPalette slots = Get<ColorPalettes>().Find("slots").value(),
                     rarities = Get<ColorPalettes>().Find("rarities").value();
  for (const Rarities rarity : AllValues<Rarities>()) {
    EXPECT_TRUE(rarities.GetColorByID(NameOf(rarity)));
    // Each rarity needs three colours in the slots palette, with keys put together from a prefix
    // and the enum's name. Renaming a rarity therefore means renaming its keys.
    for (const char* part : {"Slot_", "Outline_", "Pattern_"}) EXPECT_TRUE(slots.GetColorByID(part + NameOf(rarity)));
  }
  EXPECT_EQ(slots.GetColorByID("Outline_Event"), Named("rarity7"));
  // The key differs only in its capitals and isn't found.
  EXPECT_FALSE(slots.GetColorByID("outline_event"));
}

TEST_F(UiThemeTest, APictureThatWasNeverShownCanBeColoured) {
  Object& hidden = *Copy("slot").Find("Icon");
  // No frame runs between adding the adapter and setting the colour, so it has to find its image
  // without having been shown first.
  hidden.Add<RendererAdapter>().SetColor(Named("leaf"));
  EXPECT_EQ(hidden.Get<Image>()->Tint, Named("leaf"));
}

}  // namespace
