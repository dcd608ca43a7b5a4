#include "ui/popups/stands_aside.h"

#include <algorithm>
#include <tuple>
#include <vector>

#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/touch/touch.h"
#include "ui/buttons/refuses_tapping_on.h"

namespace {

constexpr float Reach = 180;  // of a thumb that taps on
constexpr float Above = 300;  // with the guidance's line of help
constexpr float Below = 60;
constexpr float Buttons = 280;  // of the HUD, which it covers only to get away from a tap
constexpr float Stride = 10;

// Where it lies once the popup has come in.
Rect AreaIn(const Object& stage, const RectTransform& rect) {
  const auto corners = rect.WorldCorners();
  const Vector2 low = stage.ToLocal(corners[0]), high = stage.ToLocal(corners[2]);
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

std::vector<Rect> AnswersOf(const Object& popup) {
  std::vector<Rect> areas;
  popup.ForEachInChildren<RefusesTappingOn>([&](const RefusesTappingOn& answer) {
    if (answer.IsActive()) areas.push_back(AreaIn(*popup.Parent(), *answer.Owner().GetRect()));
  });
  return areas;
}

// Where the thumb may go next: to the answers of what lies below.
std::vector<Vector2> PlacesBelow(const Object& popup) {
  std::vector<Vector2> places;
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots())
      root->ForEachInChildren<RefusesTappingOn>([&](const RefusesTappingOn& answer) {
        if (answer.IsActive() && !answer.Owner().IsIn(popup))
          places.push_back(answer.Owner().GetRect()->WorldBounds().Center());
      });
  return places;
}

// But for its own answers: whoever buys one thing after the other finds them where they were. Those before the last two
// are too long ago for whoever answers next to be taken for tapping on there.
std::vector<Vector2> PlacesOfTaps(const Object& popup) {
  std::vector<std::string> answers;
  popup.ForEachInChildren<RefusesTappingOn>([&](const RefusesTappingOn& answer) {
    if (answer.IsActive()) answers.push_back(answer.Owner().Path());
  });
  std::vector<Vector2> places = Touches::LatestTaps(answers);
  if (places.size() > 2) places.erase(places.begin(), places.end() - 2);
  for (Vector2& place : places) place = Camera::Main()->View().ScreenToWorld(place);
  return places;
}

// With the thumb's reach.
std::vector<Rect> AreasAround(const std::vector<Vector2>& places, const Object& canvas) {
  std::vector<Rect> areas;
  for (const Vector2& place : places) {
    const Vector2 thumb = canvas.ToLocal(place);
    areas.push_back({thumb.x - Reach, thumb.y - Reach, 2 * Reach, 2 * Reach});
  }
  return areas;
}

}  // namespace

void StandsAside::OnCreate() { _place = Owner().GetRect()->AnchoredPosition(); }

void StandsAside::OnLateUpdate() {
  if ((!_hasJustCome && !IsTappedOver()) || AnswersOf(Owner()).empty()) return;
  _hasJustCome = false;
  Owner().GetRect()->SetAnchoredPosition(_place);
  Layout::Update();
  Owner().GetRect()->SetAnchoredPosition(_place + Vector2{0, WayFromThumb()});
}

// Such a tap may clear away what covers it, as with a chest's cards. Beside another popup it would be seen to jump.
bool StandsAside::IsTappedOver() const {
  if (Touches::Lifted().empty()) return false;
  const Handle<Object> top = Touches::Find(Owner().GetRect()->WorldBounds().Center());
  const Handle<Canvas> over = top ? Canvas::Of(*top) : nullptr;
  return over && over != Canvas::Of(Owner()) && !over->Owner().GetInChildren<StandsAside>();
}

// To the nearest place at which no answer lies where the player has tapped or may go next; where there is no such
// place, to the one that is reached by the fewest.
float StandsAside::WayFromThumb() const {
  const Object& canvas = Canvas::Of(Owner())->Owner();
  const Rect room = canvas.GetRect()->GetRect(), area = AreaIn(*Owner().Parent(), *Owner().GetRect());
  const float up = std::max(room.MaxY() - Above - area.MaxY(), 0.f), down = std::min(area.y - room.y - Below, Down);
  const std::vector<Rect> answers = AnswersOf(Owner()), taps = AreasAround(PlacesOfTaps(Owner()), canvas),
                          below = AreasAround(PlacesBelow(Owner()), canvas);
  const auto reached = [&](const std::vector<Rect>& areas, float way) {
    return std::ranges::count_if(areas, [&](Rect place) {
      place.y -= way;
      return std::ranges::any_of(answers, [&](const Rect& answer) { return answer.Overlaps(place); });
    });
  };
  const auto harm = [&](float way) {
    const bool coversButtons = way < 0 && area.y + way < room.y + Buttons;
    return std::tuple(reached(taps, way), coversButtons, reached(below, way));
  };
  std::vector<float> ways = {0};  // the nearest first
  for (float way = Stride; way <= std::max(up, down); way += Stride) {
    if (way <= up) ways.push_back(way);
    if (way <= down) ways.push_back(-way);
  }
  return std::ranges::min(ways, {}, harm);
}
