/*
 * Moves a row of pages by means of two places counted in pages: the intended one, which swipes,
 * arrows and SetIndex set, and the current one, which is drawn. Each frame the speed left from a
 * swipe pushes the intended place, settling pulls it to a whole page, and the current place then
 * follows and the pages are laid out again. A drag counts from the intended place at its start.
 * Callbacks, arrows and dots go by the current place, so they change only as the pages really
 * move.
 */
#include "ui/carousel/carousel.h"

#include <cmath>

#include "engine/core/run/clock.h"
#include "utility/curves/value_interpolator.h"

namespace {

constexpr float MostPagesInAFrame = 0.3f;
constexpr float SwingTime = 0.33f;    // seconds for which a swipe leads on
constexpr float LeastSwipe = 40;      // who lets go nearer to the start has come back
constexpr float UsualFrames = 60;     // a second
constexpr float StillComing = 0.02f;  // so much of a page from its place

// The tolerance is relative, so beside page 0 only an exact 0 passes.
bool IsAbout(float a, float b) { return std::abs(a - b) <= 1e-6f * std::max(std::abs(a), std::abs(b)); }

}  // namespace

// The axis gets length 1 so that Spacing alone decides how far apart pages stand; a zero axis is
// left as it is.
void Carousel::Initialise(Container&) {
  if (const float length = Length(LayoutAxis); length > 0) LayoutAxis = LayoutAxis * (1 / length);
}

void Carousel::OnStart() {
  if (_nextButton) _nextButton->Clicked.Add<&Carousel::HandleNextClicked>(*this);
  if (_prevButton) _prevButton->Clicked.Add<&Carousel::HandlePrevClicked>(*this);
}

// --- pages

void Carousel::AddItem(RectTransform& obj, Callback<> OnSelected) {
  obj.Owner().SetParent(_spawnIn->Owner(), Object::Keep::LocalPlace);
  // Pages get their AlphaGroup only here, so ControlAlpha has to be set before they are added.
  _pages.push_back({&obj, std::move(OnSelected), ControlAlpha ? &obj.Owner().GetOrAdd<AlphaGroup>() : nullptr});
  if (DotDisplay) DotDisplay->SetCount(Count());
  UpdatedOffsets();
  UpdateArrows();
}

void Carousel::Clear() {
  _pages.clear();
  _currentIndex = _intendedIndex = _heldAt = 0;
}

void Carousel::SetIndex(float index) {
  if (_pages.empty()) return;
  const auto count = static_cast<float>(Count());
  // With 5 looping pages -1 becomes 4 and 5 becomes 0; without the loop they stop at 0 and 4. The
  // count is added once, which is enough for places down to -count.
  _intendedIndex = Loop() ? std::fmod(count + index, count) : std::clamp(index, 0.f, count - 1);
}

int32_t Carousel::WholeIndex(float index) const {
  // On a loop of 5 pages, 4.6 rounds to 5, which the remainder turns into page 0.
  return _pages.empty() ? RoundToInt(index) : (RoundToInt(index) + Count()) % Count();
}

// --- the finger

// Nobody has aimed at a page that is still coming.
void Carousel::OnCatch(Touch& touch) {
  const bool isComing = std::abs(_intendedIndex - _currentIndex) > StillComing;
  if (isComing && touch.Hit->IsIn(_spawnIn->Owner())) touch.GivesClick = false;
}

void Carousel::OnBeginDrag(Touch& touch) {
  _dragging = true;
  // The intended place, not the current one, so that a swipe during a glide counts from the page
  // already aimed at.
  _heldAt = _intendedIndex;
  Touches::Pass(Owner().Parent(), &IDragHandler::OnBeginDrag, touch);
}

void Carousel::OnDrag(Touch& touch) {
  // Measured from where the drag began, so steps can't add up to an error: held at page 2 with a
  // spacing of 900, a finger 450 to the left gives 2.5.
  SetIndex(_heldAt - OnCanvas(touch.Way()).x / Spacing());
  const float pagesASecond = OnCanvas(touch.Moved).x / Clock::Delta() / _spawnIn->Size().x;
  // With a DragSmoothing of 0.8, a frame at 60 a second keeps 0.8 of the speed and one at 30 keeps
  // 0.64, the same as two short ones.
  const float kept = std::pow(DragSmoothing, UsualFrames * Clock::Delta());  // or a swipe is weaker in longer frames
  // A frame of no length or a page without width divides by zero, and an infinity or NaN would
  // never leave the speed again.
  if (std::isfinite(pagesASecond)) _velocity = _velocity * kept - (1 - kept) * pagesASecond * DragSpeed;
  Touches::Pass(Owner().Parent(), &IDragHandler::OnDrag, touch);
}

void Carousel::OnEndDrag(Touch& touch) {
  _dragging = false;
  // Without relaxing the speed is kept, and Glide carries the pages on.
  if (_relaxToWhole) Turn(OnCanvas(touch.Way()));
  Touches::Pass(Owner().Parent(), &IDragHandler::OnEndDrag, touch);
}

// Only a swipe swings on, not a finger that came back or goes up and down a list.
void Carousel::Turn(Vector2 way) {
  const bool isSwipe = std::abs(way.x) > std::max(std::abs(way.y), LeastSwipe);
  // The speed is taken out here, or Glide would push the chosen page further.
  const float swing = std::exchange(_velocity, 0.f) * (isSwipe ? SwingTime : 0);
  const float passed = -way.x / Spacing(), side = std::copysign(1.f, passed);
  // The swing can complete one page but add none beyond those the finger passed. With a spacing of
  // 900, a swipe of 200 to the left passes 0.22 pages; a speed of 1.5 adds 0.5, and 0.72 rounds to
  // the next page. Without the swing 0.22 rounds back to the start. The lower bound keeps a late
  // flick backwards from turning to the other side.
  const float turned = std::clamp(side * (passed + swing), 0.f, std::max(side * passed, 1.f));
  SetIndex(_heldAt + side * std::round(turned));
}

// There the zoom of the world behind it makes no difference.
Vector2 Carousel::OnCanvas(Vector2 way) const { return _spawnIn->Owner().World().Inverse().Direction(way); }

// --- each frame

void Carousel::OnUpdate() {
  if (_pages.empty()) return;
  if (_velocity != 0) Glide();
  if (RelaxToWhole()) Settle();
  if (_currentIndex != _intendedIndex) Follow();
  if (_placedFor != _spawnIn->Size().x) UpdatedOffsets();  // a layout or another window has given it a new width
}

void Carousel::Glide() {
  // During a drag the finger sets the place and the speed only fades, so resting before letting go
  // weakens the swing.
  if (!_dragging)
    SetIndex(_intendedIndex + std::clamp(_velocity * Clock::Delta(), -MostPagesInAFrame, MostPagesInAFrame));
  _velocity = ValueInterpolator::Interpolate(0, _velocity, Clock::Delta(), RATE_MULT);
}

void Carousel::Settle() {
  const auto whole = static_cast<float>(IntendedWholeIndex());
  if (!IsAbout(_intendedIndex, whole)) _intendedIndex = Approach(whole, _intendedIndex, RATE_MULT);
}

void Carousel::Follow() {
  // On a loop the rate grows with the speed of the swipe, so that the current place lags less
  // behind a fast one.
  _currentIndex = Approach(_intendedIndex, _currentIndex, Loop() ? std::abs(_velocity) + RATE_MULT : RATE_MULT);
  if (DotDisplay) DotDisplay->SetIndex(_currentIndex);
  UpdatedOffsets();
  // A page counts as arrived once the current place rounds to it, half a page early, so pages
  // passed on a long glide can have their callbacks run too.
  if (CurrentWholeIndex() == _lastIndex) return;
  const Callback<> onSelected = _pages[CurrentWholeIndex()].onSelected;  // it may fill the carousel anew
  onSelected();
  UpdateArrows();
  // Read again, since the callback may have changed the pages or the place.
  _lastIndex = CurrentWholeIndex();
}

float Carousel::Approach(float goal, float from, float rate) const {
  if (!Loop()) return ValueInterpolator::Interpolate(goal, from, Clock::Delta(), rate);
  return ValueInterpolator::InterpolateLooped(goal, from, static_cast<float>(Count()), Clock::Delta(), rate);
}

// --- what is seen

void Carousel::UpdatedOffsets() {
  // OnUpdate compares this with the present width to notice a new layout.
  _placedFor = _spawnIn->Size().x;
  for (int32_t index = 0; index < Count(); ++index)
    if (_pages[index].rect) Place(index);
}

void Carousel::Place(int32_t index) {
  const Page& page = _pages[index];
  const float straight = static_cast<float>(index) - _currentIndex;
  // With 5 pages and page 0 in the middle, page 4 is 4 away straight but -1 wrapped, so on a loop
  // it stands just to the left.
  const float wrapped = ValueInterpolator::WrappedDifference(straight, static_cast<float>(Count()));
  const float distance = std::abs(wrapped), scale = ScaleFromDelta(distance);
  page.rect->Owner().SetLocalScale({scale, scale, scale});
  if (ShowAdjacent && ControlAlpha && page.alphaGroup)
    page.alphaGroup->SetAlpha(std::max(0.f, 1 - AdjacentAlphaSubtract * distance));
  const float offset = Loop() ? wrapped : straight;
  // At place 1.3 pages 1 and 2 are active, being 0.3 and 0.7 away; at rest only the middle one is.
  if (!ShowAdjacent && DisableOffscreen) page.rect->Owner().SetActive(std::abs(offset) < 1);
  page.rect->SetAnchoredPosition(LayoutAxis * (Spacing() * offset));
}

float Carousel::ScaleFromDelta(float delta) const {
  return ShowAdjacent ? std::max(0.f, 1 - AdjacentSizeSubtract * delta) : 1;
}

float Carousel::GetItemAlpha(int32_t index) const {
  const Handle<AlphaGroup>& group = _pages.at(index).alphaGroup;
  return group ? group->Alpha : 1;
}

void Carousel::UpdateArrows() {
  // AddItem comes here each time because the fourth page can turn the loop on, and then both
  // arrows stay.
  if (_prevButton) _prevButton->Owner().SetActive(Loop() || CurrentWholeIndex() > 0);
  if (_nextButton) _nextButton->Owner().SetActive(Loop() || CurrentWholeIndex() < Count() - 1);
}
