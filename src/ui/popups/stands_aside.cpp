#include "ui/popups/stands_aside.h"

#include <utility>

#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/touch/touch.h"
#include "ui/buttons/refuses_tapping_on.h"

namespace {

constexpr float Reach = 180;  // of a thumb that taps on
constexpr float Above = 300;  // the guidance's line of help
constexpr float Below = 60;
constexpr float Stride = 10;

// Where it lies once the popup has come in.
Rect AreaIn(const Object& stage, const RectTransform& rect) {
  const auto corners = rect.WorldCorners();
  const Vector2 low = stage.ToLocal(corners[0]), high = stage.ToLocal(corners[2]);
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

}  // namespace

void StandsAside::OnCreate() { _place = Owner().GetRect()->AnchoredPosition(); }

void StandsAside::OnLateUpdate() {
  if (!std::exchange(_hasJustCome, false)) return;
  Owner().GetRect()->SetAnchoredPosition(_place);
  Layout::Update();
  Owner().GetRect()->SetAnchoredPosition(_place + Vector2{0, WayFromThumb()});
}

// To the nearest place at which no answer lies where a tap was. The first taps count as far as there is room.
float StandsAside::WayFromThumb() const {
  const Object &canvas = Canvas::Of(Owner())->Owner(), &stage = *Owner().Parent();
  std::vector<Rect> answers, reached;
  Owner().ForEachInChildren<RefusesTappingOn>([&](const RefusesTappingOn& answer) {
    if (answer.IsActive()) answers.push_back(AreaIn(stage, *answer.Owner().GetRect()));
  });
  for (const Vector2& tap : Touches::LatestTaps()) {
    const Vector2 thumb = canvas.ToLocal(Camera::Main()->View().ScreenToWorld(tap));
    reached.push_back({thumb.x - Reach, thumb.y - Reach, 2 * Reach, 2 * Reach});
  }
  const auto isReached = [&](Rect answer, float way) {
    answer.y += way;
    return std::ranges::any_of(reached, [&](const Rect& place) { return place.Overlaps(answer); });
  };
  const Rect room = canvas.GetRect()->GetRect(), area = AreaIn(stage, *Owner().GetRect());
  const float up = room.MaxY() - Above - area.MaxY(), down = area.y - room.y - Below;
  for (; !reached.empty(); reached.erase(reached.begin()))
    for (float step = 0; step <= std::max({up, down, 0.f}); step += Stride)
      for (const float way : {step, -step})
        if ((step == 0 || (-down <= way && way <= up)) &&
            std::ranges::none_of(answers, [&](const Rect& answer) { return isReached(answer, way); }))
          return way;
  return 0;
}
