/*
 * Shows one colour and reports it with its part; SetElements must come before a tap, which
 * dereferences both.
 */
#include "profile/view/editor/avatar_color_view.h"

void AvatarColorView::Initialise(Container&) {
  _button->OnButtonTap.Add(*this, [this](IButtonView&) { OnColorRequested(*_part, *_color); });
}

void AvatarColorView::SetElements(const AvatarPart& part, const AvatarColor& color) {
  _part = &part;
  _color = &color;
  Owner().Name = color.ID;
  _image->Tint = color.PartColor;
  SetSelected(false);
}
