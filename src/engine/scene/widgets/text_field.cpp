/*
 * Keeps a line of text with a caret, a draft and a mark, whose places count letters as ToLetters()
 * gives them, not bytes. Typing, pasting, drafts and deleting all go through Replace(), which
 * settles what gives way and calls Changed; SetText() goes round it, without an event or the limit
 * of letters. ShowText() then fills the label, starts the blinking anew and brings the caret into
 * sight. Touches holds the focus, which OnSelect and OnDeselect follow.
 */
#include "engine/scene/widgets/text_field.h"

#include <algorithm>
#include <cmath>

#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "engine/outside/clipboard.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

constexpr double BlinkTime = 0.5;
constexpr float CaretWidth = 4;  // and the height of the line below a draft

// OnText drops control characters, which would turn two pasted lines "one" and "two" into
// "onetwo"; here a space comes between them. The test for 0 spares the bytes of longer letters,
// which are negative where char is signed.
std::string InOneLine(std::string text) {
  std::ranges::replace_if(text, [](char letter) { return letter >= 0 && letter < ' '; }, '\n');
  return Join(Split(text, "\n", false), " ");
}

}  // namespace

void TextField::Initialise(Container&) { ShowText(); }

void TextField::SetText(const std::string& text) {
  if (text == _text) return;
  _text = text;
  _caret = static_cast<int32_t>(ToLetters(text).size());
  // The old draft's bounds mean nothing in the new text, so the next draft must not replace what
  // lies between them.
  _draftEnd = _draftBegin;
  ShowText();
}

bool TextField::HasFocus() const { return Touches::Selected() == Handle(&Owner()); }
void TextField::Focus() { Touches::Select(&Owner()); }

void TextField::Leave() {
  if (HasFocus()) Touches::Select(nullptr);
}

// A window may ask for the focus while it opens, when nobody is told yet, and be destroyed with it.
void TextField::OnStart() {
  if (HasFocus()) OnSelect();
}

void TextField::OnDisable() {
  Leave();
  // If the focus had already gone without word of it, Leave() does nothing, and the typing still
  // has to be ended.
  if (_isWriting) OnDeselect();
}

// --- focus

void TextField::OnSelect() {
  _isWriting = true;
  if (const Handle<Image> frame = Owner().Get<Image>()) frame->ShowInstead(Focused);
  MoveCaret(static_cast<int32_t>(ToLetters(_text).size()));
  const Maybe<Window> window = Display::GetWindow();
  const Handle<Camera> camera = Camera::Main();
  if (!window || !camera) return;
  const Rect bounds = Owner().GetRect()->WorldBounds();
  const Vector2 low = camera->View().WorldToScreen({bounds.x, bounds.y}),
                high = camera->View().WorldToScreen({bounds.MaxX(), bounds.MaxY()});
  window->BeginTyping({low.x, low.y, high.x - low.x, high.y - low.y});
}

void TextField::OnDeselect() {
  _isWriting = false;
  if (const Handle<Image> frame = Owner().Get<Image>()) frame->ShowInstead({});
  _isMarked = false;
  // The draft's letters stay in the text; they just can't be replaced as a draft any more.
  _draftEnd = _draftBegin;
  ShowText();
  if (const Maybe<Window> window = Display::GetWindow()) window->EndTyping();
}

void TextField::OnClick(Touch& touch) {
  if (touch.IsHeld) return;  // that has marked the text
  // The touch that brings the focus leaves the caret at the end; only a later one places it.
  if (!HasFocus()) return Focus();
  const Rect rect = Letters->Owner().GetRect()->GetRect();
  MoveCaret(Letters->Lines().LetterAt(Letters->Owner().ToLocal(touch.World()) - Vector2{rect.x, rect.y}));
}

void TextField::OnHold(Touch&) {
  // The focus comes first, because OnSelect moves the caret, and that takes the mark away.
  Focus();
  MarkAll();
}

void TextField::MarkAll() {
  _isMarked = !_text.empty();
  ShowText();
}

// --- writing

void TextField::OnText(std::string_view text) {
  std::u32string letters = ToLetters(text);
  std::erase_if(letters, [](char32_t letter) { return letter < ' '; });
  if (!letters.empty()) Replace(_caret, _caret, letters);
}

void TextField::OnDraft(std::string_view text, int32_t caret) {
  // An empty draft where there is none must not reach Replace(), which would delete a marked text.
  if (text.empty() && _draftBegin == _draftEnd) return;
  Replace(_caret, _caret, ToLetters(text));
  // Replace() has left the caret behind the new letters and _draftBegin before them. A draft "ab"
  // written at 3 covers 3 to 5, and a caret of 1 within it stands at 4; the next draft replaces 3
  // to 5. The limit may have cut the draft short, hence the min below.
  _draftEnd = _caret;
  if (caret >= 0) MoveCaret(std::min(_draftBegin + caret, _draftEnd));
}

void TextField::OnKey(std::string_view key) {
  const bool isControlDown = Touches::IsDown("Left Ctrl") || Touches::IsDown("Right Ctrl");
  if (isControlDown && key == "A") return MarkAll();
  if (isControlDown && key == "V") return OnText(InOneLine(Clipboard::GetText()));
  if (isControlDown && _isMarked && (key == "C" || key == "X")) {
    const bool isCopied = Clipboard::SetText(_text);
    // The text goes only once the clipboard has it. The empty range is widened by Replace() to the
    // whole marked text, if no draft is open.
    if (isCopied && key == "X") Replace(0, 0, {});
    return;
  }
  if (key == "Backspace") return Replace(_caret - 1, _caret, {});
  if (key == "Delete") return Replace(_caret, _caret + 1, {});
  if (key == "Left") return MoveCaret(_caret - 1);
  if (key == "Right") return MoveCaret(_caret + 1);
  if (key == "Home") return MoveCaret(0);
  if (key == "End") return MoveCaret(INT32_MAX);
  if (key != "Return" && key != "Keypad Enter") return;
  // A copy, and the focus given up first: a listener may set the text or take the focus again.
  const std::string text = _text;
  Leave();
  Submitted(text);
}

// A draft gives way to whatever is written, as the input method sends it anew or confirms it; else a marked text does.
void TextField::Replace(int32_t from, int32_t to, std::u32string_view written) {
  std::u32string letters = ToLetters(_text);
  const auto count = static_cast<int32_t>(letters.size());
  const bool wasMarked = std::exchange(_isMarked, false);
  if (_draftBegin < _draftEnd)
    from = _draftBegin, to = _draftEnd;
  else if (wasMarked)
    from = 0, to = count;
  from = std::clamp(from, 0, count);
  to = std::clamp(to, from, count);
  if (MostLetters > 0)
    written = written.substr(0, static_cast<std::size_t>(std::max(0, MostLetters - count + to - from)));
  letters.replace(static_cast<std::size_t>(from), static_cast<std::size_t>(to - from), written);
  _draftBegin = _draftEnd = from;
  _caret = from + static_cast<int32_t>(written.size());
  const std::string text = FromLetters(letters);
  const bool isNew = text != _text;
  _text = text;
  ShowText();
  // This comes last and passes the local copy, so a listener may call SetText() on this field.
  if (isNew) Changed(text);
}

void TextField::MoveCaret(int32_t to) {
  _caret = std::clamp(to, 0, static_cast<int32_t>(ToLetters(_text).size()));
  _isMarked = false;
  ShowText();
}

// --- looks

void TextField::ShowText() {
  if (!Letters) return;
  Letters->SetText(_text);
  if (Hint) Hint->SetActive(_text.empty());
  _shownSince = Clock::UnscaledTime();

  // What is being written stays in sight.
  RectTransform& rect = *Letters->Owner().GetRect();
  // In a field 400 wide, a caret that ends at 454 shifts the letters by -54. Shorter texts stay at
  // the left, and without the focus the beginning shows.
  const float right = Letters->Lines().CaretAt(_caret).Foot.x + CaretWidth, width = rect.Size().x;
  rect.SetAnchoredPosition({HasFocus() ? std::min(0.f, width - right) : 0, rect.AnchoredPosition().y});
}

void TextField::OnDraw(Painter& painter) {
  if (!HasFocus() || !Letters) return;
  const RectTransform& place = *Letters->Owner().GetRect();
  const Rect rect = place.GetRect();
  const TextLayout& lines = Letters->Lines();
  // From one letter to another, as far as they are in sight.
  const auto areaOf = [&](int32_t from, int32_t to) {
    const TextLayout::Caret begin = lines.CaretAt(from);
    // The letters' shift to the left is what is hidden there: at -54, only 54 to 54 + width is
    // painted. A part wholly out of sight gets a width of 0.
    const float hidden = -place.AnchoredPosition().x;
    const float left = std::max(begin.Foot.x, hidden), right = std::min(lines.CaretAt(to).Foot.x, hidden + rect.width);
    return Rect{rect.x + left, rect.y + begin.Foot.y, std::max(right - left, 0.f), begin.Height};
  };
  if (_isMarked) return painter.MakeBrush(*Letters, MarkColor).PaintRectangle(areaOf(0, lines.LetterCount()));

  const Brush brush = painter.MakeBrush(*Letters, Letters->Tint);
  Rect draft = areaOf(_draftBegin, _draftEnd), caret = areaOf(_caret, _caret);
  draft.height = caret.width = CaretWidth;
  if (_draftBegin < _draftEnd) brush.PaintRectangle(draft);
  if (std::fmod(Clock::UnscaledTime() - _shownSince, 2 * BlinkTime) < BlinkTime) brush.PaintRectangle(caret);
}
