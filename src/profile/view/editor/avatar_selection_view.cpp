/*
 * Runs the editor's controls and passes the player's taps up as events. Swatches are replaced by
 * calling RefreshColors and then CreateColorView for each colour. This view only keeps the marks
 * on buttons and swatches; applying a choice is up to the listeners.
 */
#include "profile/view/editor/avatar_selection_view.h"

#include "app/audio/i_audio_interface.h"

void AvatarSelectionView::Initialise(Container&) {
  // Only the direction is sent; what happens at either end of the parts is for the listener.
  _next->OnButtonTap.Add(*this, [this](IButtonView&) { OnChangePartRequested(1); });
  _previous->OnButtonTap.Add(*this, [this](IButtonView&) { OnChangePartRequested(-1); });
  _randomise->OnButtonTap.Add<&AvatarSelectionView::HandleRandomiseTap>(*this);
}

void AvatarSelectionView::HandleRandomiseTap(IButtonView&) {
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/Randomise");
  OnRandomiseRequested();
}

void AvatarSelectionView::CreateButtonView(AvatarPartTypes buttonType) {
  AvatarCatagoryView& button = GetContainer().Get<AvatarCatagoryView::Factory>().Create(*_catagories, buttonType);
  button.OnSortTypeRequested.Add<&AvatarSelectionView::HandleSortTypeRequested>(*this);
  // Head starts out marked, so one category is marked before the first tap.
  button.SetSelected(buttonType == AvatarPartTypes::Head);
  catagoryButtons.push_back(&button);
}

void AvatarSelectionView::HandleSortTypeRequested(AvatarPartTypes type) {
  OnSortTypeRequested(type);
  SetSelectedButton(type);
}

void AvatarSelectionView::SetSelectedButton(AvatarPartTypes catagory) {
  for (const auto& button : catagoryButtons) button->SetSelected(button->ButtonType() == catagory);
}

void AvatarSelectionView::RefreshColors() {
  // The handles go first, so none is left for a swatch that is being destroyed.
  _colorButtons.clear();
  _colors->DestroyChildren();
  // Stands until CreateColorView adds the first swatch, so a part without colours keeps it.
  _noColors->SetActive(true);
}

void AvatarSelectionView::CreateColorView(const AvatarPart& part, const AvatarColor& color) {
  AvatarColorView& swatch = GetContainer().Get<AvatarColorView::Factory>().Create(*_colors, part, color);
  swatch.OnColorRequested.Add<&AvatarSelectionView::BubbleUpOnColorRequested>(*this);
  _colorButtons.push_back(&swatch);
  _noColors->SetActive(false);
}

void AvatarSelectionView::BubbleUpOnColorRequested(const AvatarPart& part, const AvatarColor& color) {
  // The event goes first: should a listener rebuild the swatches, the loop below marks the new
  // ones.
  OnColorRequested(part, color);
  // Compared by address, so two colours that look the same aren't both marked.
  for (const auto& swatch : _colorButtons) swatch->SetSelected(&swatch->GetColor() == &color);
}
