/*
 * Finds the tagged stretch of a label's text, takes the tags out and moves its letters frame by
 * frame. The label's event only raises a flag; the endless Animate sees it, has ReadText rebuild
 * _shaking and then calls Shake for each entry. While nothing shakes, it looks again every quarter
 * of a second.
 */
#include "debug/view/shaking_text_test.h"

namespace {

constexpr std::string_view OpeningTag = "<Shake>", ClosingTag = "</Shake>";

}  // namespace

void ShakingTextTest::OnCreate() {
  _text = Owner().Get<Label>();
  _text->OnTextChanged.Add(*this, [this] { _hasTextChanged = true; });
}

void ShakingTextTest::OnStart() { Start(Animate()); }

Task ShakingTextTest::Animate() {
  for (;;) {
    // The flag is lowered first, because ReadText sets the label's text itself and may raise it
    // again. The next round then finds _knownText and keeps the list.
    if (std::exchange(_hasTextChanged, false)) ReadText();
    if (_shaking.empty()) {
      co_await Seconds(0.25);
      continue;
    }
    for (const VertexAnim& anim : _shaking) Shake(anim);
    ++_loopCount;
    co_await NextFrame();
  }
}

void ShakingTextTest::ReadText() {
  std::string text = _text->Text();
  if (text != _knownText) _shaking.clear();
  // A missing opening tag is covered too, as npos is greater than any position.
  const std::size_t begin = text.find(OpeningTag), closing = text.find(ClosingTag);
  if (closing == text.npos || begin > closing) return;
  // The closing tag goes first, so that begin still fits.
  text.erase(closing, ClosingTag.size()).erase(begin, OpeningTag.size());

  const int32_t first = CountLetters(text.substr(0, begin));
  // closing was found with the opening tag in place. In "a<Shake>bc</Shake>" it is 10, and 10 - 7
  // = 3 is the end of "abc", so letters 1 and 2 shake.
  const int32_t end = CountLetters(text.substr(0, closing - OpeningTag.size()));
  Random& random = Random::Looks();
  for (int32_t letter = first; letter < end; ++letter)
    _shaking.push_back({letter, random.Range(2.f, 5.f), random.Range(0.25f, 1.f), random.Range(1.f, 3.f)});
  _text->SetText(_knownText = text);
}

// As the label counts: other tags are none, and a letter may take several bytes.
int32_t ShakingTextTest::CountLetters(std::string_view text) {
  // This overwrites the label, so ReadText must put the whole text back afterwards.
  _text->SetText(text);
  return _text->LetterCount();
}

void ShakingTextTest::Shake(const VertexAnim& anim) {
  if (!_text->IsLetterVisible(anim.letter)) return Log::Plain("Not visible");
  const float phase = static_cast<float>(_loopCount) / 25 * anim.speed * SpeedMultiplier;
  // Goes from 0 to 1 and back while the phase grows by 2; the next line slows it at both ends, so
  // 0.25 becomes about 0.16.
  const float swing = 1 - std::abs(std::fmod(std::abs(phase), 2.f) - 1);
  const float angle = std::lerp(-anim.angleRange, anim.angleRange, swing * swing * (3 - 2 * swing));
  const float reach = anim.jitterRange * JitterMultiplier;
  const Vector2 jitter{Random::Looks().Range(-reach, reach), Random::Looks().Range(-reach, reach)};

  Quad corners = _text->LetterCorners(anim.letter);
  const Vector2 centre{(corners[0].x + corners[2].x) / 2, corners[2].y / 2};
  const Affine place = Affine::Of(centre + jitter, angle * AngleMultiplier, {1, 1});
  for (Vector2& corner : corners) corner = place * (corner - centre);
  _text->MoveLetter(anim.letter, corners);
}
