/*
 * Passes accepted clicks on to OnButtonTap with a sound, and copies text buttons from a template.
 * It also reads and changes the pictures of the button and of its child "Icon"; where the object
 * or its image is absent, reading gives an empty SpriteRef and writing does nothing.
 */
#include "ui/buttons/button_view.h"

#include "app/audio/i_audio_interface.h"
#include "engine/scene/drawing/image.h"
#include "ui/buttons/text_button_view.h"

namespace {

SpriteRef PictureOf(const Handle<Object>& object) {
  const Handle<Image> image = object ? object->Get<Image>() : nullptr;
  return image ? image->Picture : SpriteRef();
}

void SetPictureOf(const Handle<Object>& object, SpriteRef sprite) {
  if (const Handle<Image> image = object ? object->Get<Image>() : nullptr) image->SetPicture(std::move(sprite));
}

}  // namespace

TextButtonView& ButtonView::Factory::CreateTextButton(const std::string& text, Object& parent, Wording wording) const {
  TextButtonView& button = *_textButton.Copy(parent).Get<TextButtonView>();
  if (wording == Wording::Key)
    button.UpdateText(text);
  else
    button.SetTextExplicit(text);
  return button;
}

void ButtonView::Initialise(Container& container) { _audioInterface = &container.Get<IAudioInterface>(); }

void ButtonView::OnPointerClick() {
  // Ask just once for each click, since an accepted tap is recorded and would make a second call
  // fail. A refused one neither reaches the listeners nor sounds.
  if (!LimitClick()) return;
  OnButtonTap(*this);
  _audioInterface->PlayOneShot("event:/SFX/UI/GenericButton");
}

void ButtonView::SetSprite(SpriteRef sprite) { SetPictureOf(&Owner(), std::move(sprite)); }
SpriteRef ButtonView::GetSprite() const { return PictureOf(&Owner()); }
void ButtonView::SetChildIconSprite(SpriteRef sprite) { SetPictureOf(Owner().Find("Icon"), std::move(sprite)); }
SpriteRef ButtonView::GetIconSprite() const { return PictureOf(Owner().Find("Icon")); }

Handle<IGuidanceTargetCore> ButtonView::GetGuidanceTarget() const {
  // Only a missing _guidanceTarget falls back to the button's own object; a named one is the only
  // place searched.
  return (_guidanceTarget ? *_guidanceTarget : Owner()).Get<IGuidanceTargetCore>();
}
