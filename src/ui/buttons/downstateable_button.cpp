/*
 * Darkens a set of sprites while pressed and gives them back their saved tints afterwards.
 */
#include "ui/buttons/downstateable_button.h"

void DownstateableButton::OnPress(Touch&) {
  // A second press before Restore would save the darkened tints as the originals.
  if (!_spritesOriginalColors.empty()) return;
  for (const auto& sprite : _spritesToDarkenOnTap) {
    Color& color = sprite->Tint;
    _spritesOriginalColors.push_back(color);
    color = {color.r - _tapDarkness01, color.g - _tapDarkness01, color.b - _tapDarkness01, color.a};
  }
}

void DownstateableButton::Restore() {
  for (std::size_t i = 0; i < _spritesOriginalColors.size(); ++i)
    _spritesToDarkenOnTap[i]->Tint = _spritesOriginalColors[i];
  _spritesOriginalColors.clear();
}
