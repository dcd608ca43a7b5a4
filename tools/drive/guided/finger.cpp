/*
 * Finds out what a finger could touch and turns gestures into script lines in whole pixels.
 * Callers speak of places in the world, which the main camera converts, so a camera has to exist;
 * FindReachable checks that for itself. Reaches is the test on which searching, tapping by path
 * and scrolling rest. The longer gestures are built from one press, several moves and one release.
 */
#include "tools/drive/guided/finger.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/data/text.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/touch/touch.h"
#include "tools/drive/guided/sight.h"
#include "tools/drive/script.h"
#include "ui/buttons/refuses_tapping_on.h"
#include "world/view/camera/camera_dragger.h"
#include "world/view/camera/drag_enabler.h"

namespace {

// The result holds only for the present view: once the camera moves, the same place has another
// pixel.
Vector2 ToPixel(Vector2 place) { return Camera::Main()->View().WorldToScreen(place); }
Vector2 ToPlace(Vector2 pixel) { return Camera::Main()->View().ScreenToWorld(pixel); }
Vector2 ScreenSize() { return {static_cast<float>(Display::Size().x), static_cast<float>(Display::Size().y)}; }

void CollectShown(const Object& object, const std::string& path, std::vector<Handle<Object>>& found) {
  // Whatever is below an inactive object isn't shown either, so the search doesn't go down there.
  if (!object.IsActive()) return;
  if (const Handle<Object> below = object.Find(path); below && below->IsActive()) found.push_back(below);
  for (const Object* child : object.Children()) CollectShown(*child, path, found);
}

// Asks who would get a drag that starts here. A list or a dog in front would take it instead of
// the floor.
bool IsFloor(Vector2 pixel) {
  const Handle<Object> handler = Touches::FindHandler<IDragHandler>(Touches::Find(ToPlace(pixel)).Get());
  return handler && (handler->Get<CameraDragger>() || handler->Get<DragEnabler>());
}

}  // namespace

// --- looking

bool Finger::IsOnScreen(Vector2 place, float margin) {
  // The margin narrows only the width: 0.2 on a screen of 1000 leaves the pixels between 200 and
  // 800.
  const Vector2 pixel = ToPixel(place), size = ScreenSize();
  return pixel.x > size.x * margin && pixel.x < size.x * (1 - margin) && pixel.y > 0 && pixel.y < size.y;
}

bool Finger::IsInWorld(const Object& object) {
  const Handle<Canvas> canvas = Canvas::Of(object);
  return !canvas || canvas->Type == Canvas::Kind::World;
}

Vector2 Finger::PlaceOf(const Object& object) { return ToPlace(Script::PlaceOf(object)); }

// Between two things that stand before it there may be less than a pixel free.
bool Finger::Reaches(const Object& object) {
  const Vector2 pixel = Script::PlaceOf(object);
  // Do rounds to whole pixels. When careful, the test looks at that same rounded pixel, so that a
  // narrow gap can't pass here and be missed by the tap.
  const Vector2 place = ToPlace(IsCareful ? Vector2{std::round(pixel.x), std::round(pixel.y)} : pixel);
  const Handle<Object> hit = IsOnScreen(place) ? Touches::Find(place) : nullptr;
  return hit && (hit->IsIn(object) || hit.Get() == object.Parent());  // a card takes the touches of its pictures
}

std::optional<Vector2> Finger::FreePlaceOn(const Object& object) {
  if (Reaches(object)) return PlaceOf(object);
  const Rect area = Script::BoundsOf(object);
  // Tries 25 points, row by row, beginning at half the height. Unlike in Reaches, a hit on the
  // parent doesn't count here.
  for (const float up : {0.5f, 0.7f, 0.3f, 0.9f, 0.1f})
    for (const float across : {0.5f, 0.3f, 0.7f, 0.1f, 0.9f}) {
      const Vector2 place = ToPlace({std::round(area.x + area.width * across), std::round(area.y + area.height * up)});
      if (const Handle<Object> hit = IsOnScreen(place) ? Touches::Find(place) : nullptr; hit && hit->IsIn(object))
        return place;
    }
  return std::nullopt;
}

std::vector<Handle<Object>> Finger::FindShown(const std::string& path) {
  std::vector<Handle<Object>> found;
  for (const Scene* scene : Scenes::All()) {
    // The scene is asked for paths that begin at a root, and CollectShown for those that begin
    // further down.
    if (const Handle<Object> whole = scene->Find(path); whole && whole->IsActive()) found.push_back(whole);
    for (const Object* root : scene->Roots()) CollectShown(*root, path, found);
  }
  return found;
}

Handle<Object> Finger::FindReachable(const std::string& path) {
  if (!Camera::Main()) return nullptr;  // between two scenes
  for (const Handle<Object>& object : FindShown(path))
    if (Reaches(*object)) return object;
  return nullptr;
}

// --- gestures

void Finger::Do(const std::string& verb, Vector2 pixel) {
  _script.Do(Format("{0} {1},{2}", {verb, RoundToInt(pixel.x), RoundToInt(pixel.y)}));
}

void Finger::Tap(Vector2 place) { Do("tap", ToPixel(place)); }

bool Finger::AnswersQuestion(const Object& button) {
  const auto question = button.GetInParents<RefusesTappingOn>();
  return question && question->IsShown();
}

bool Finger::TapIfReachable(const std::string& path) {
  const Handle<Object> object = FindReachable(path);
  if (object) Tap(PlaceOf(*object));
  // False means that nothing was touched.
  return static_cast<bool>(object);
}

// To and fro three times a second.
void Finger::Rub(Vector2 place, double longest, const std::function<bool()>& isEnough) {
  // Three full swings a second, each 110 to either side in the world. The pixel is worked out anew
  // at each step, in case the view moves meanwhile.
  constexpr double Reach = 110, Pace = 3 * 2 * std::numbers::pi;
  Vector2 pixel = ToPixel(place);
  Do("press", pixel);
  for (double time = _script.Step(); time < longest && !(isEnough && isEnough()); time += _script.Step()) {
    if (!Sight::IsPlayable()) break;  // a new dog's story has begun
    pixel = ToPixel(place + Vector2{static_cast<float>(Reach * std::sin(Pace * time)), 0});
    Do("move", pixel);
  }
  // Reached after the break as well, so the finger doesn't stay down.
  Do("release", pixel);
}

void Finger::Carry(Vector2 from, Vector2 to) {
  constexpr int32_t Steps = 8;
  // The way up is an eighth of the screen's height, and both pixels are fixed before the finger
  // goes down.
  const Vector2 start = ToPixel(from), lifted = start + Vector2{0, ScreenSize().y / 8}, end = ToPixel(to);
  Do("press", start);
  for (int32_t step = 1; step <= Steps; ++step) Do("move", Lerp(start, lifted, static_cast<float>(step) / Steps));
  for (int32_t step = 1; step <= Steps; ++step) Do("move", Lerp(lifted, end, static_cast<float>(step) / Steps));
  _script.RunSeconds(0.3);
  Do("release", end);
}

// The finger rests before it lifts, so that nothing swings on.
void Finger::Pull(Vector2 start, Vector2 way) {
  constexpr int32_t Steps = 10;
  Do("press", start);
  // The first ten moves cover the way; min keeps the other ten at its end, which is the rest
  // before lifting.
  for (int32_t step = 1; step <= 2 * Steps; ++step)
    Do("move", start + way * std::min(1.f, static_cast<float>(step) / Steps));
  Do("release", start + way);
}

bool Finger::ScrollTo(const Handle<Object>& entry, const Object& list) {
  constexpr int32_t MostPulls = 20;
  // The entry is tested on every round because it can vanish while the list moves. After 20 pulls
  // the search is given up.
  for (int32_t pulls = 0; pulls < MostPulls && entry && !Reaches(*entry); ++pulls) {
    const Rect area = Script::BoundsOf(list);
    // From the entry to the middle of the list, at most 40 % of its size in one pull. In a list
    // 600 high, an entry 400 off takes a pull of 240 and then one for what is left.
    const Vector2 whole = area.Center() - Script::PlaceOf(*entry), most{area.width * 0.4f, area.height * 0.4f};
    Pull(area.Center(), {std::clamp(whole.x, -most.x, most.x), std::clamp(whole.y, -most.y, most.y)});
  }
  return entry && Reaches(*entry);
}

// The view goes about twice as far as the finger.
bool Finger::PanTo(Vector2 place) {
  // A little less than half the distance, as the view goes twice as far: from pixel 900 to the
  // middle at 500 the finger moves by 180.
  const Vector2 size = ScreenSize(), before = ToPixel(place), whole = (size * 0.5f - before) * 0.45f;
  const Vector2 way{std::clamp(whole.x, -size.x * 0.6f, size.x * 0.6f), std::clamp(whole.y, -size.y / 4, size.y / 4)};
  for (const float aside : {0.f, -0.12f, 0.12f})  // in a full room much of the floor is taken
    for (const float height : {0.5f, 0.6f, 0.7f, 0.4f, 0.3f, 0.8f, 0.55f, 0.65f, 0.45f, 0.35f, 0.75f, 0.25f}) {
      // Half the way is taken off so that the pull has its middle at the point tried, which keeps
      // both ends on the screen more often.
      const Vector2 start = Vector2{size.x * (0.5f + aside), size.y * height} - way * 0.5f;
      if (!IsFloor(start)) continue;
      Pull(start, way);
      // Only one pull is made. It counts if the place has moved by more than a fiftieth of the
      // width, which fails at the edge of the world, or if a story has begun.
      return !Sight::IsPlayable() || Distance(ToPixel(place), before) > size.x / 50;
    }
  return false;
}
