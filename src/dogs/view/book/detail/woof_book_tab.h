#pragma once
#include "engine/scene/drawing/image.h"
#include "ui/buttons/text_button_view.h"

// A tab of the dog book that changes its own picture, where no TabView does so.
// Nothing in the game uses it yet.
class WoofBookTab : public TextButtonView {
 public:
  void SetSelected(bool isSelected) { Owner().Get<Image>()->SetPicture(isSelected ? _active : _inactive); }

 private:
  SpriteRef _active, _inactive;
  DESCRIBE_MORE_AS(TextButtonView, "active", _active, "inactive", _inactive)
};
