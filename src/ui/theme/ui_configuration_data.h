/*
 * Holds the look of the interface as plain data: a palette, text styles, sizes, pictures and
 * tints, which a settings file lays over the defaults written here. An element takes a tint
 * straight from a member, or has UIKeyToColor look up a palette key. Text styles go the second
 * way, so ApplyFont needs the configuration as well as the label. Pictures are held as names and
 * fetched on use, while colours are settled on loading.
 */
#pragma once
#include <string>

#include "ui/theme/themed_settings.h"

class Label;
// Declared ahead because ApplyFont takes it, while it holds styles by value and so has to be
// defined after them.
struct UIConfigurationData;

// The values index the table in UIKeyToColor: HLColour_1 is 0, BGColour_1 is 8 and BGColour_8 is
// 15. A new key needs its entry there at the same position.
enum class UIColourKey : int32_t {
  HLColour_1,
  HLColour_2,
  HLColour_3,
  HLColour_4,
  HLColour_5,
  HLColour_6,
  HLColour_7,
  HLColour_8,
  BGColour_1,
  BGColour_2,
  BGColour_3,
  BGColour_4,
  BGColour_5,
  BGColour_6,
  BGColour_7,
  BGColour_8
};
// The first four index the table in UIFontKeyToDefinition, where Decorative gives TitleFontDetail.
// Paragraph has to stay past the table's end to get its own style.
enum class UIFontKey : int32_t { Decorative, Header1, Header2, Header3, Paragraph };

// A style of texts.
struct FontDetailDefinition {
  std::string Name;
  // The family that ApplyFont gives the label, in header and paragraph styles too.
  std::string TitleFont = {};
  // Zero is HLColour_1, so a style that names no colour takes the first of the palette.
  UIColourKey ColourKey{};
  bool IsBold = false, IsUppercase = false;  // notes for authors

  // Sets the family and the tint, and leaves size and wording to the caller. The colour is copied
  // at the call, so a later change of the palette doesn't reach the label.
  void ApplyFont(Label& text, const UIConfigurationData& theme) const;
  DESCRIBE(Name, TitleFont, ColourKey, IsBold, IsUppercase)
};

// Which colour and picture of the theme each kind of button, panel, slot, icon and text has, from
// settings/ui_configuration.json. The themed components (UIConfiguredItemBase) dress their elements by it. It stands in
// the app's container.
struct UIConfigurationData {
  // Zero alpha makes a colour that the file leaves out invisible, where a bare Color would be
  // white.
  static constexpr Color Clear{0, 0, 0, 0};

  UIConfigurationData() = default;
  // The defaults below are in place before the file is read, so it only needs to name what differs
  // from them.
  explicit UIConfigurationData(Container& container);

  Color UIKeyToColor(UIColourKey key) const;
  // The reference points into this object and mustn't outlive it.
  const FontDetailDefinition& UIFontKeyToDefinition(UIFontKey key) const;

  Color UIColor = Clear, TextColor = Clear;
  Vector2 CanvasReferenceSize{1080, 1920};

  // The palette.
  Color HLColour_1 = Clear, HLColour_2 = Clear, HLColour_3 = Clear, HLColour_4 = Clear, HLColour_5 = Clear,
        HLColour_6 = Clear, HLColour_7 = Clear, HLColour_8 = Clear;
  Color BGColour_1 = Clear, BGColour_2 = Clear, BGColour_3 = Clear, BGColour_4 = Clear, BGColour_5 = Clear,
        BGColour_6 = Clear, BGColour_7 = Clear, BGColour_8 = Clear;

  // Texts; fonts are families of settings/fonts.json.
  FontDetailDefinition TitleFontDetail{"Decorative"}, Header1FontDetail{"Header1"}, Header2FontDetail{"Header2"},
      Header3FontDetail{"Header3"}, ParagraphFontDetail{"Paragraph"};
  // Separate from the TitleFont inside each style: UIConfiguredMenu takes this one for a head that
  // the scene file made, and TitleFontDetail for a head it builds itself.
  std::string TitleFont, Header1Font, Header2Font, Header3Font, ParagraphFont, DecorativeFont, TextFont;

  // Menus that fill the screen.
  int32_t HUDTopCurrencyHeight = 0, HUDBottomButtonHeight = 0, MenuHeaderHeight = 0;
  ThemePicture FullScreenHeader9Slice, FullScreenContentTileable, TabSelected9Slice, TabUnselected9Slice, TileImage;
  // Palette keys rather than colours, so both start as HLColour_1. A TiledDogs panel resolves them
  // when it is skinned.
  UIColourKey TileBackgroundColour{}, TileImageColour{};
  // Replaces the alpha of the tile colour. At the default of 0 the pattern is laid but can't be
  // seen.
  float TileImageOpacity = 0;
  Color ToDoMainColor = Clear, BarkMailMainColor = Clear, WoofStoreMainColor = Clear;

  // Panels.
  ThemePicture TodoBackground9Slice, PopupBackground9Slice, PopupOutline, PopupInsetBackground9Slice,
      PopupSpeedupBackground9Slice, BlockerPanel, MenuBackingPanel, MenuBackingTile, SectionBackingPanel,
      SectionBackingTile;
  // These start white, not Clear, so a picture whose tint isn't given shows in its own colours.
  Color TodoColorTint, PopupColorTint, PopupOutlineColor, PopupInsetColorTint;
  // The gaps around a PopupWindowInset. Stretch takes them as left, bottom, right, top, which
  // isn't the order here.
  int32_t PopupPaddingTop = 0, PopupPaddingLeft = 0, PopupPaddingRight = 0, PopupPaddingBottom = 0;
  Color DonationsBlockerColor = Clear, DonationsMenuColor = Clear, DonationsMenuTileColor = Clear,
        DonationsSectionColor = Clear, DonationsSectionTileColor = Clear;

  // Icons.
  ThemePicture SCIcon, HCIcon, PackagelIcon, SanctuaryEXPIcon;
  ThemePicture AffectionIcon, LoyaltyIcon, TimerIcon, SpeedupIcon, FoodTypeIcon, ToyTypeIcon, FurnitureTypeIcon,
      IngredientTypeIcon, MaterialTypeIcon;

  // Buttons. A coloured one is the normal picture, tinted and outlined, unless it has been drawn for itself.
  ThemePicture ButtonLarge, ButtonMedium, ButtonSmall, ButtonXSmall, ButtonSquareGreen, ButtonSquareOrange,
      ButtonSquareYellow;
  ThemePicture NextButtonSprite, PreviousButtonSprite, RandomButtonSprite, ButtonBackgroundDark9Slice,
      CancelButtonIconSprite, AcceptButtonIconSprite, HurryButtonIconSprite, GuidanceButtonIconSprite,
      NormalButtonSprite, NormalButtonOutlineSprite;
  // Each may be left out: the button then takes NormalButtonSprite in the matching colour below.
  // Orange and red have no picture here and always go that way.
  ThemePicture YellowButtonSprite, GreenButtonSprite, CreamButtonSprite, InactiveButtonSprite;
  // ButtonTint goes on the buttons with a sign, ButtonDarkTint on the CustomDark ground.
  Color ButtonTint, ButtonDarkTint;
  // Not used where a button has a picture of its own. With neither picture nor colour in the file,
  // the face is tinted Clear and can't be seen.
  Color YellowButtonColor = Clear, GreenButtonColor = Clear, OrangeButtonColor = Clear, CreamButtonColor = Clear,
        RedButtonColor = Clear, InactiveButtonColor = Clear;

  // Slots.
  ThemePicture SlotWideBottomSprite, SlotFlatSprite, SlotRoundSprite, OutlineWideBottomSprite, OutlineFlatSprite,
      OutlineDotSprite, OutlineRoundSprite, ShadowWideBottomSprite;
  // For the slot kinds with an S. SlotCommonBgColor also replaces the tint of a slot that is still
  // white in OnCreate.
  Color SlotCommonBgColor, SlotCommonOutlineColor, SlotCommonShadowColor, SlotCommonFlatColor, SlotItemSlotBgColor,
      SlotItemSlotOutlineColor, SlotRoundCommonColor, SlotRoundOutlineCommonColor;

  // The file's members are found by these names. A member that is missing here can't be set, and a
  // file that names it fails to load with InvalidDataError.
  DESCRIBE(UIColor, TextColor, CanvasReferenceSize, HLColour_1, HLColour_2, HLColour_3, HLColour_4, HLColour_5,
           HLColour_6, HLColour_7, HLColour_8, BGColour_1, BGColour_2, BGColour_3, BGColour_4, BGColour_5, BGColour_6,
           BGColour_7, BGColour_8, TitleFontDetail, Header1FontDetail, Header2FontDetail, Header3FontDetail,
           ParagraphFontDetail, TitleFont, Header1Font, Header2Font, Header3Font, ParagraphFont, DecorativeFont,
           TextFont, HUDTopCurrencyHeight, HUDBottomButtonHeight, MenuHeaderHeight, FullScreenHeader9Slice,
           FullScreenContentTileable, TabSelected9Slice, TabUnselected9Slice, TileImage, TileBackgroundColour,
           TileImageColour, TileImageOpacity, ToDoMainColor, BarkMailMainColor, WoofStoreMainColor,
           TodoBackground9Slice, PopupBackground9Slice, PopupOutline, PopupInsetBackground9Slice,
           PopupSpeedupBackground9Slice, BlockerPanel, MenuBackingPanel, MenuBackingTile, SectionBackingPanel,
           SectionBackingTile, TodoColorTint, PopupColorTint, PopupOutlineColor, PopupInsetColorTint, PopupPaddingTop,
           PopupPaddingLeft, PopupPaddingRight, PopupPaddingBottom, DonationsBlockerColor, DonationsMenuColor,
           DonationsMenuTileColor, DonationsSectionColor, DonationsSectionTileColor, SCIcon, HCIcon, PackagelIcon,
           SanctuaryEXPIcon, AffectionIcon, LoyaltyIcon, TimerIcon, SpeedupIcon, FoodTypeIcon, ToyTypeIcon,
           FurnitureTypeIcon, IngredientTypeIcon, MaterialTypeIcon, ButtonLarge, ButtonMedium, ButtonSmall,
           ButtonXSmall, ButtonSquareGreen, ButtonSquareOrange, ButtonSquareYellow, NextButtonSprite,
           PreviousButtonSprite, RandomButtonSprite, ButtonBackgroundDark9Slice, CancelButtonIconSprite,
           AcceptButtonIconSprite, HurryButtonIconSprite, GuidanceButtonIconSprite, NormalButtonSprite,
           NormalButtonOutlineSprite, YellowButtonSprite, GreenButtonSprite, CreamButtonSprite, InactiveButtonSprite,
           ButtonTint, ButtonDarkTint, YellowButtonColor, GreenButtonColor, OrangeButtonColor, CreamButtonColor,
           RedButtonColor, InactiveButtonColor, SlotWideBottomSprite, SlotFlatSprite, SlotRoundSprite,
           OutlineWideBottomSprite, OutlineFlatSprite, OutlineDotSprite, OutlineRoundSprite, ShadowWideBottomSprite,
           SlotCommonBgColor, SlotCommonOutlineColor, SlotCommonShadowColor, SlotCommonFlatColor, SlotItemSlotBgColor,
           SlotItemSlotOutlineColor, SlotRoundCommonColor, SlotRoundOutlineCommonColor)
};
