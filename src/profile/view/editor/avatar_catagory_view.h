/*
 * Declares a button that remembers its part type and reports it when tapped. It doesn't mark
 * itself, because marking one means unmarking the others, which its owner does.
 */
#pragma once
#include "content/rows/avatar_part.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/stub_factory.h"

// The editor's button for one type of part.
class AvatarCatagoryView : public Component {
 public:
  using Factory = StubFactory<AvatarCatagoryView>;

  Event<AvatarPartTypes> OnSortTypeRequested;

  void SetElements(AvatarPartTypes buttonType);
  AvatarPartTypes ButtonType() const { return _buttonType; }
  // Changes only the look and fires no event.
  void SetSelected(bool state);

  void Initialise(Container& container) override;

 private:
  // Holds Head until SetElements has run.
  AvatarPartTypes _buttonType = AvatarPartTypes::Head;
  Handle<ButtonView> _button;
  Handle<Label> _text;
  Handle<Image> _icon, _background;
  Handle<Object> _outline;
  DESCRIBE(_button, _text, _icon, _background, _outline)
};
