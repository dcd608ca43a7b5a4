/*
 * Shows one cover with its price, passes taps on with the cell's index and position, and fades
 * away once the cell is bought. SetCellProperties has to come first, as later updates compare
 * against the cost and colours that it copies.
 */
#include "events/jigsaw/view/board/jigsaw_display_hidden_cell_view.h"

#include "app/audio/i_audio_interface.h"
#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"

void JigsawDisplayHiddenCellView::OnCreate() {
  _button->OnButtonTap.Add(*this, [this](IButtonView&) { OnCellTapped(_cell, Owner().Position()); });
}

void JigsawDisplayHiddenCellView::SetCellProperties(Object& parent, const JigsawBoard& board, int32_t cell,
                                                    Vector2 anchorMin, Vector2 anchorMax) {
  Owner().SetParent(parent, Object::Keep::LocalPlace);
  Owner().GetRect()->SetAnchors(anchorMin, anchorMax);
  // Without offsets the cover fills exactly the part of the parent between its anchors, and scales
  // with it.
  Owner().GetRect()->SetOffsets({}, {});
  _cell = cell;
  _cellCost = board.CellCosts[cell];
  _availableColor = board.AvailableColor;
  _unavailableColor = board.UnavailableColor;
  _image->SetPicture(board.Covers[cell]);
  CurrencyIcon->SetPicture(board.CurrencySprite);
  CurrencyText->SetText(std::to_string(_cellCost));
  // Needs the cost and both colours, so it comes last.
  UpdateAvailableCurrency(board.AvailableCurrency);
}

void JigsawDisplayHiddenCellView::UpdateAvailableCurrency(int32_t availableCurrency) {
  const bool isAffordable = availableCurrency >= _cellCost;
  CurrencyText->Tint = isAffordable ? _availableColor : _unavailableColor;
  _shine->Amount = isAffordable ? 1 : 0;
}

void JigsawDisplayHiddenCellView::SetOutlineColor(Color color) {
  for (const Handle<Image>& outline : OutlineRenderers) outline->Tint = color;
}

void JigsawDisplayHiddenCellView::SetOutlineVisible(bool top, bool bottom, bool left, bool right) {
  std::size_t side = 0;
  // The sides go in the order of OutlineRenderers; at() throws if there are fewer than four.
  for (const bool isShown : {top, bottom, left, right}) OutlineRenderers.at(side++)->SetEnabled(isShown);
}

void JigsawDisplayHiddenCellView::AnimateCellOut() {
  // A fading cover must not be tapped again.
  _button->SetEnabled(false);
  CurrencyIcon->Owner().SetActive(false);
  CurrencyText->Owner().SetActive(false);
  FeedbackParticleSystem->Play();
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/SmallSparkles");
  Start(FadeOut());
}

Task JigsawDisplayHiddenCellView::FadeOut() {
  // Fading starts from the present alphas, so a translucent seam doesn't flash up. The first
  // outline stands for the rest, so there must be one.
  const float cover = _image->Tint.a, seam = OutlineRenderers.front()->Tint.a;
  for (float time = 0; time < FadeSeconds; time += Clock::Delta()) {
    // After 0.125 of the 0.5 seconds, 0.75 of each alpha is left.
    const float left = 1 - time / FadeSeconds;
    _image->SetAlpha(cover * left);
    for (const Handle<Image>& outline : OutlineRenderers) outline->SetAlpha(seam * left);
    co_await NextFrame();
  }
  Owner().Destroy();
}
