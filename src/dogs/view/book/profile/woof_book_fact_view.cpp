/*
 * Shows the one of three objects that fits a fact's stage, and animates the step from covered to
 * written. The tap itself changes nothing here: it goes out as an event, and the listener calls
 * WriteDown.
 */
#include "dogs/view/book/profile/woof_book_fact_view.h"

#include "engine/motion/tween.h"
#include "engine/scene/drawing/label.h"

namespace {

constexpr float WritingTime = 0.5f;

}  // namespace

void WoofBookFactView::Initialise(Container&) {
  Owner().Get<ButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) {
    if (_takesTaps) OnRevealTapped();
  });
}

void WoofBookFactView::Display(UnlockStages stage) {
  _locked->SetActive(stage == UnlockStages::Locked);
  _hidden->SetActive(stage == UnlockStages::Hidden);
  _unlocked->SetActive(stage == UnlockStages::Displayed);
  // Never reset, so a fact that was covered once goes on reporting taps, while one that starts out
  // displayed stays silent.
  if (stage == UnlockStages::Hidden) _takesTaps = true;
  if (stage == UnlockStages::Displayed) _image->SetAlpha(0);
}

void WoofBookFactView::WriteDown() {
  // Only a covered fact is written, so a repeated call doesn't start the animation again.
  if (!_hidden->IsActiveSelf()) return;
  Display(UnlockStages::Displayed);
  const Handle<Label> text = _unlocked->Get<Label>();
  // Content without a label, such as a picture, gets a short punch in scale instead of letters.
  if (!text) return static_cast<void>(Tween::PunchScale(*_unlocked, 0.3f, WritingTime, 3));
  text->VisibleLetters = 0;
  const auto write = [text](float share) {
    // With 40 letters, a share of 0.25 shows 10. The end lifts the limit, so a longer text set
    // later isn't cut.
    text->VisibleLetters = share < 1 ? RoundToInt(share * static_cast<float>(text->LetterCount())) : INT32_MAX;
  };
  Tween::Run(*text, WritingTime, write, Ease::Linear);
}
