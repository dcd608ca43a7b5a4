/*
 * Declares a swatch that refers to a part and a colour held elsewhere. Its owner marks it, as only
 * one should be marked.
 */
#pragma once
#include "content/rows/avatar_color.h"
#include "content/rows/avatar_part.h"
#include "engine/scene/drawing/image.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/stub_factory.h"

// One colour that a part can have.
class AvatarColorView : public Component {
 public:
  using Factory = StubFactory<AvatarColorView>;

  Event<const AvatarPart&, const AvatarColor&> OnColorRequested;

  void SetElements(const AvatarPart& part, const AvatarColor& color);
  // Needs SetElements first. The selection view compares the address of this result.
  const AvatarColor& GetColor() const { return *_color; }
  void SetSelected(bool state) { _outline->SetActive(state); }

  void Initialise(Container& container) override;

 private:
  // Refers to the caller's objects, which must outlive the swatch.
  Maybe<const AvatarPart> _part;
  Maybe<const AvatarColor> _color;
  Handle<ButtonView> _button;
  Handle<Image> _image;
  Handle<Object> _outline;
  DESCRIBE(_button, _image, _outline)
};
