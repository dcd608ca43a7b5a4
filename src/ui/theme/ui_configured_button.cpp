/*
 * Dresses a button by its type in one of two ways: a sliced face in a colour, or a sign in the
 * common button tint. Each way is a lambda that ends in the base class's Show, and the coloured
 * one may add an outline child.
 */
#include "ui/theme/ui_configured_button.h"

#include "ui/theme/ui_configuration_data.h"

namespace {

constexpr Color White, CreamOutline{125 / 255.f, 78 / 255.f, 48 / 255.f, 1},
    InactiveOutline{160 / 255.f, 160 / 255.f, 160 / 255.f, 200 / 255.f};

}  // namespace

void UIConfiguredButton::OnSkinUI(const UIConfigurationData& theme) {
  // Show comes before Outline, which reads the border scale of the image that Show makes. A
  // picture drawn for its colour stays white, so that it isn't tinted twice.
  const auto coloured = [&](const ThemePicture& drawn, Color tint, Color outline) {
    Show(drawn ? drawn : theme.NormalButtonSprite, ImageKind::Sliced).Tint = drawn ? White : tint;
    if (!drawn) Outline(theme.NormalButtonOutlineSprite).Tint = outline;
  };
  const auto sign = [&](const ThemePicture& picture, ImageKind kind = ImageKind::Simple) {
    Show(picture, kind).Tint = theme.ButtonTint;
  };
  // Read before Show overwrites it, so that Accept and Hurry can keep the kind that the scene file
  // chose.
  const ImageKind asItIs = Owner().GetOrAdd<Image>().Kind;
  switch (ButtonType) {
    using enum UIButtonType;
    case Yellow:
      return coloured(theme.YellowButtonSprite, theme.YellowButtonColor, White);
    case Green:
      return coloured(theme.GreenButtonSprite, theme.GreenButtonColor, White);
    case Orange:
      // No picture is passed, so this always tints the normal one.
      return coloured({}, theme.OrangeButtonColor, White);
    case Cream:
      return coloured(theme.CreamButtonSprite, theme.CreamButtonColor, CreamOutline);
    case Red:
      return coloured({}, theme.RedButtonColor, White);
    case Inactive:
      return coloured(theme.InactiveButtonSprite, theme.InactiveButtonColor, InactiveOutline);
    case Next:
      return sign(theme.NextButtonSprite);
    case Previous:
      // An absolute angle, so skinning again doesn't turn the button back.
      Owner().SetLocalRotation(180);
      return sign(theme.PreviousButtonSprite);
    case Random:
      return sign(theme.RandomButtonSprite);
    case Cancel:
      return sign(theme.CancelButtonIconSprite);
    case Guidance:
      return sign(theme.GuidanceButtonIconSprite);
    case Accept:
      return sign(theme.AcceptButtonIconSprite, asItIs);
    case Hurry:
      return sign(theme.HurryButtonIconSprite, asItIs);
    case CustomDark:
      Show(theme.ButtonBackgroundDark9Slice, ImageKind::Sliced).Tint = theme.ButtonDarkTint;
  }
}
