/*
 * Turns the window's pointer, wheel, key and text events into calls on the components that handle
 * them. Take goes through the events in order: a press looks for the topmost thing under it and
 * settles who gets the press and the drag, and the moves and the release that follow go to those.
 * Hold looks at resting fingers in the input step, and the end of the frame clears what counts for
 * one frame only; Begin sets up both. All share one State, which handlers may change in the middle
 * of a method, hence the copies and exchanges before calls.
 */
#include "engine/scene/touch/touch.h"

#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/objects/surroundings.h"

namespace {

constexpr float DragDistance = 20;  // on a screen 1080 wide
constexpr double HoldTime = 0.5;
constexpr double TapPause = 0.8;   // from tap to tap; whoever takes longer has looked first
constexpr float TapReach = 0.25f;  // of the screen's width: how far a tapping thumb strays

// Stays in the list until the end of the frame in which it went up, so a key pressed and let go
// within one frame answers both WentDown and WentUp.
struct Key {
  std::string name;
  bool isDown = true, isNew = true;
};

// lastTap is a copy, as the next press needs it when its finger is long gone. The mouse keeps its
// Hit between presses, so that each enter is followed by its leave.
struct State : Tracked {
  std::vector<Touch> touches, lifted;
  Touch lastTap;
  std::vector<int32_t> palms;  // hands that rest on the screen, by the window's numbers
  Touch mouse;                 // hovers without being pressed
  Vector2 pointer;
  std::vector<Key> keys;
  bool anyWentDown = false;
  Handle<Object> selected;
};

State& Now() {
  static State state;
  return state;
}

// Points into the list, so it holds only until a touch is added or removed. The number is the
// window's, unless kind asks for the game's.
Touch* FindTouch(int32_t number, int32_t Touch::* kind = &Touch::WindowFinger) {
  const auto found = std::ranges::find(Now().touches, number, kind);
  return found == Now().touches.end() ? nullptr : &*found;
}

// Without the resting hands.
int32_t NumberOf(int32_t windowFinger) {
  // Example: window finger 0 rests and 1 still plays as finger 1. A new window finger 2 starts at
  // 2 - 1 = 1, finds that taken and becomes 2.
  auto finger = windowFinger - static_cast<int32_t>(std::ranges::count_if(
                                   Now().palms, [&](int32_t palm) { return palm < windowFinger; }));
  while (FindTouch(finger, &Touch::Finger)) ++finger;
  return finger;
}

// The way through everything that is shown, as the painter takes it.
class Search {
 public:
  explicit Search(Vector2 point) : _point(point) {
    if (const Handle<Camera> camera = Camera::Main()) _now.Seen = camera->Layers.Bits;
  }
  Handle<Object> Found;

  // The surroundings add up on the way down and are put back at the end, so that siblings don't
  // inherit from each other. Children are visited even where the object itself is ruled out, since
  // each is judged by its own surroundings.
  void Look(const Object& object) {
    if (!object.IsActive()) return;
    const Surroundings before = _now;
    _now.Add(object);
    if (_now.Alpha > 0 && !_now.IsDeaf && (!_now.Clip || _now.Clip->Contains(_point)))
      for (const auto& component : object.Components()) Consider(*component);
    for (const Object* child : object.Children()) Look(*child);
    _now = before;
  }

 private:
  void Consider(const Component& component) {
    // The touch hook must stand for an ITouchable: the cast below is to a reference and throws for
    // anything else.
    if (!component.GetHooks().touch || !component.IsShown()) return;
    // In a group, the first group's layer decides, not the object's own. With Seen at binary 101,
    // layer 2 is seen and layer 1 is not.
    if (!(_now.Seen >> (_now.Groups.Count > 0 ? _now.Groups.Orders[0] : _now.Order).Layer & 1)) return;
    if (IsBelow(_now, _best) || !dynamic_cast<const ITouchable&>(component).IsTouchedAt(_point)) return;
    // What is shrunk to nothing would take every point for its origin.
    if (const Vector2 scale = component.Owner().WorldScale(); scale.x == 0 || scale.y == 0) return;
    _best = _now;
    Found = &component.Owner();
  }

  // Compares group by group from the first one, and an object's own order after its last group. So
  // a thing of order 0 in a group of order 5 lies above a lone one of order 3 on the same layer: 5
  // meets 3 at depth 0, and the inner 0 is never asked. At equal orders, the greater Z lies below.
  bool IsBelow(const Surroundings& one, const Surroundings& other) const {
    if (!Found) return false;
    if (one.IsInterface != other.IsInterface) return other.IsInterface;
    const auto orderAt = [](const Surroundings& from, int32_t depth) {
      return depth < from.Groups.Count ? from.Groups.Orders[static_cast<std::size_t>(depth)] : from.Order;
    };
    // Goes one past the shorter list of groups, so that the own order of the one is compared as
    // well.
    for (int32_t depth = 0; depth <= std::min(one.Groups.Count, other.Groups.Count); ++depth) {
      const DrawOrder a = orderAt(one, depth), b = orderAt(other, depth);
      if (a.Layer != b.Layer) return a.Layer < b.Layer;
      if (a.Order != b.Order) return a.Order < b.Order;
      if (a.Z != b.Z) return a.Z > b.Z;
    }
    return false;  // the later one lies on top
  }

  Vector2 _point;
  Surroundings _now, _best;
};

Vector2 ToWorld(Vector2 screen) {
  const Handle<Camera> camera = Camera::Main();
  return camera ? camera->View().ScreenToWorld(screen) : screen;
}

// Whether the same thing still lies at its place.
bool IsStillThere(const Touch& tap) {
  const auto met = [](const Handle<Object>& hit) {
    const Handle<Object> clicked = Touches::FindHandler<IClickHandler>(hit.Get());
    return clicked ? clicked : hit;  // what takes no clicks may have covered what does
  };
  // The old screen place is looked up through the camera as it is now, so a view that has moved on
  // counts as changed when it brings something else there.
  return met(tap.Hit) == met(Touches::Find(ToWorld(tap.Pressed)));
}

// Whoever taps on quickly at one place doesn't look at what comes there, so each tap knows when that began.
double FindTappingSince(const Touch& tap, const Touch& last) {
  // Each tap is measured against the one before, not the first: taps at 10.0, 10.5 and 11.0 on one
  // button all get 10.0. Once a tap gets 0, the rest of its row inherits it, until a pause or a
  // distant tap starts a new one.
  const bool isQuick = tap.PressedAt - last.PressedAt < TapPause;
  const bool isNear = Distance(tap.Pressed, last.Pressed) < TapReach * static_cast<float>(Display::Size().x);
  if (!isQuick || !isNear) return tap.PressedAt;
  return IsStillThere(last) ? last.TappingSince : 0;
}

}  // namespace

Vector2 Touch::World() const { return ToWorld(Screen); }
Vector2 Touch::Way() const { return World() - ToWorld(Pressed); }

// On a screen 540 wide, 10 pixels are enough. Once a drag has begun it stays true, even if the
// finger comes back.
bool Touch::HasLeftItsSpot() const {
  return IsDragging || Distance(Screen, Pressed) >= DragDistance * static_cast<float>(Display::Size().x) / 1080;
}

void Touches::Begin() {
  Now().lastTap = {};  // by the clock of an earlier run
  Frame::Add(Step::Input, Now(), &Touches::Hold);
  Frame::Add(Step::EndOfFrame, Now(), [] {
    Now().lifted.clear();
    Now().anyWentDown = false;
    std::erase_if(Now().keys, [](const Key& key) { return !key.isDown; });
    for (Key& key : Now().keys) key.isNew = false;
  });
}

const std::vector<Touch>& Touches::All() { return Now().touches; }
const std::vector<Touch>& Touches::Lifted() { return Now().lifted; }
Vector2 Touches::Pointer() { return Now().pointer; }

// Scenes and roots are taken in their order, because among equals the last one found wins.
Handle<Object> Touches::Find(Vector2 world) {
  Search search(world);
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots()) search.Look(*root);
  return search.Found;
}

void Touches::Take(std::span<const WindowEvent> events) {
  for (const WindowEvent& event : events) {
    // A return in here leaves only this event; the loop goes on with the next.
    Frame::Guard([&] {
      switch (event.What) {
        case WindowEvent::Kind::PointerDown:
          Now().anyWentDown = true;
          return Press(event);
        case WindowEvent::Kind::PointerMove:
          return Move(event);
        case WindowEvent::Kind::PointerUp:
          return Release(event.Finger, false);
        case WindowEvent::Kind::PointerCancel:
          return Release(event.Finger, true);
        case WindowEvent::Kind::Wheel: {
          const Vector2 world = ToWorld(event.Position);
          Pass(Find(world).Get(), &IWheelHandler::OnWheel, event.Wheel, world);
          return;
        }
        case WindowEvent::Kind::KeyDown:
          // A repeat is no new press, so WentDown and AnyWentDown don't see it, but the selected
          // object still gets it as OnKey.
          Now().anyWentDown |= !event.IsRepeat;
          if (!event.IsRepeat) Now().keys.push_back({event.Text});
          // The back key first gives up the selection. It is used up by that, so WentDown doesn't
          // report it to others in the same frame, and the selected object gets no OnKey.
          if (event.Text == "Escape" && Now().selected) {
            UseUp(event.Text);
            return Select(nullptr);
          }
          Tell(Now().selected, &ISelectHandler::OnKey, event.Text);
          return;
        case WindowEvent::Kind::KeyUp:
          for (Key& key : Now().keys)
            if (key.name == event.Text) key.isDown = false;
          return;
        case WindowEvent::Kind::Text:
          return Tell(Now().selected, &ISelectHandler::OnText, event.Text);
        case WindowEvent::Kind::Draft:
          return Tell(Now().selected, &ISelectHandler::OnDraft, event.Text, event.Caret);
        default:
          return;
      }
    });
  }
}

// --- gestures

void Touches::Press(const WindowEvent& event) {
  Release(event.Finger, true);  // its end may have been lost
  // Has to come before NumberOf, which counts the palms: if window finger 0 becomes one here, the
  // new window finger 1 plays as finger 0.
  EndRest(FindHandler<IDragHandler>(Find(ToWorld(event.Position)).Get()));
  const int32_t finger = NumberOf(event.Finger);
  if (finger == 0) Now().pointer = event.Position;
  Touch& touch = Now().touches.emplace_back();
  touch.Finger = finger;
  touch.WindowFinger = event.Finger;
  touch.Screen = touch.Pressed = event.Position;
  touch.PressedAt = Clock::UnscaledTime();
  if (finger == 0) touch.Hit = std::exchange(Now().mouse.Hit, nullptr);  // it has entered that already
  Hover(touch);
  // What takes clicks but no presses is kept as well, since Release gives no click without a
  // pressed object.
  touch.PressedObject = FindHandler<IPressHandler>(touch.Hit.Get());
  if (!touch.PressedObject) touch.PressedObject = FindHandler<IClickHandler>(touch.Hit.Get());
  touch.DragObject = FindHandler<IDragHandler>(touch.Hit.Get());
  // Needs the tap before, so lastTap is replaced only afterwards.
  touch.TappingSince = FindTappingSince(touch, Now().lastTap);
  Now().lastTap = touch;
  for (Object* object = touch.Hit.Get(); object; object = object->Parent())
    Send(*object, &ICatchHandler::OnCatch, touch);
  // A touch inside the selected object leaves it selected; one elsewhere or on nothing doesn't.
  if (const Handle<Object> selected = Now().selected; selected && !(touch.Hit && touch.Hit->IsIn(*selected)))
    Select(nullptr);
  Tell(touch.PressedObject, &IPressHandler::OnPress, touch);
}

// Who rests a hand on the screen plays with another finger. As soon as that one touches something else, it counts
// alone. Two on the same thing may pinch.
void Touches::EndRest(const Handle<Object>& dragged) {
  // Goes through a copy, as Release removes from the list. Two fingers that would both drag
  // nothing count as being on the same thing.
  for (const Touch& touch : std::vector(Now().touches)) {
    if (!touch.IsHeld || touch.HasLeftItsSpot() || touch.DragObject == dragged) continue;
    Release(touch.WindowFinger, true);
    // Only after Release, which takes the number off the palms.
    Now().palms.push_back(touch.WindowFinger);
  }
}

void Touches::Move(const WindowEvent& event) {
  // A resting hand is no longer among the touches, so without this its moves would be taken for
  // the mouse's.
  if (std::ranges::count(Now().palms, event.Finger)) return;
  Touch* const found = FindTouch(event.Finger);
  Touch& touch = found ? *found : Now().mouse;
  if (touch.Finger == 0) Now().pointer = event.Position;
  // Has to be worked out before Screen changes, as World still gives the old place.
  touch.Moved = ToWorld(event.Position) - touch.World();
  touch.Screen = event.Position;
  Hover(touch);
  if (!found || !touch.DragObject) return;
  if (!touch.IsDragging) {
    if (!touch.HasLeftItsSpot()) return;
    touch.IsDragging = true;
    // The first OnDrag gets the whole way since the press, or what is dragged would lag behind by
    // the distance that made it a drag.
    touch.Moved = touch.Way();
    Tell(touch.DragObject, &IDragHandler::OnBeginDrag, touch);
    // The drag belongs to somebody else, so the press ends here without a click. PressedObject is
    // emptied so that Release doesn't tell it again. Who handles both keeps the press.
    if (touch.PressedObject && touch.PressedObject != touch.DragObject) {
      touch.GivesClick = false;
      Tell(std::exchange(touch.PressedObject, nullptr), &IPressHandler::OnRelease, touch);
    }
    // It is no tap: who moves a list and then taps in it has chosen what is there now.
    if (!touch.PressedObject) Now().lastTap = {};
  }
  Tell(touch.DragObject, &IDragHandler::OnDrag, touch);
}

// Tells of the release, the click, the end of the drag and the leaving, in this order. The touch
// is off the list before any of them hears of it, and they share one copy: an OnRelease that
// clears GivesClick still prevents the click.
void Touches::Release(int32_t windowFinger, bool isCancelled) {
  std::erase(Now().palms, windowFinger);
  Touch* const found = FindTouch(windowFinger);
  if (!found) return;
  Touch touch = *found;  // a handler may begin something new
  std::erase_if(Now().touches, [&](const Touch& other) { return other.WindowFinger == windowFinger; });
  Now().lifted.push_back(touch);
  if (!isCancelled) Frame::Guard([&] { Hover(touch); });  // something may have come under the resting finger
  Frame::Guard([&] { Tell(touch.PressedObject, &IPressHandler::OnRelease, touch); });
  const Handle<Object> clicked = FindHandler<IClickHandler>(touch.Hit.Get());
  // Compares who takes the click, not what was hit: pressed on a button's label and let go on its
  // icon is still a click.
  const bool isSame = clicked && clicked == FindHandler<IClickHandler>(touch.PressedObject.Get());
  if (!isCancelled && touch.GivesClick && isSame && touch.PressedObject->IsActive())
    Frame::Guard([&] { Send(*clicked, &IClickHandler::OnClick, touch); });
  if (touch.IsDragging) Frame::Guard([&] { Tell(touch.DragObject, &IDragHandler::OnEndDrag, touch); });
  // Finger 0 goes on hovering as the mouse and keeps its Hit; others leave, and so does a
  // cancelled one.
  if (touch.Finger != 0 || isCancelled)
    Pass(touch.Hit.Get(), &IHoverHandler::OnLeave, touch);
  else
    Now().mouse = std::move(touch);
}

// DragObject is emptied first, so Release can't end the drag twice. PressedObject stays and still
// gets its OnRelease.
void Touches::EndGesture(int32_t finger) {
  Touch* const touch = FindTouch(finger, &Touch::Finger);
  if (!touch) return;
  touch->GivesClick = false;
  const Handle<Object> dragged = std::exchange(touch->DragObject, nullptr);
  if (touch->IsDragging) Tell(dragged, &IDragHandler::OnEndDrag, *touch);
}

// Only sets the flag again; the other conditions in Release still hold.
void Touches::GiveClick(int32_t finger) {
  if (Touch* const touch = FindTouch(finger, &Touch::Finger)) touch->GivesClick = true;
}

// Handlers already see the new Hit. Going from one child to another under the same hover handler
// tells nobody.
void Touches::Hover(Touch& touch) {
  const Handle<Object> hit = Find(touch.World());
  const Handle<Object> left = FindHandler<IHoverHandler>(touch.Hit.Get()),
                       entered = FindHandler<IHoverHandler>(hit.Get());
  touch.Hit = hit;
  if (left == entered) return;
  if (left) Send(*left, &IHoverHandler::OnLeave, touch);
  if (entered) Send(*entered, &IHoverHandler::OnEnter, touch);
}

void Touches::Hold() {
  for (std::size_t i = 0; i < Now().touches.size(); ++i) {
    Touch& touch = Now().touches[i];
    if (touch.IsHeld || touch.HasLeftItsSpot() || Clock::UnscaledTime() - touch.PressedAt < HoldTime) continue;
    // Set even if nobody handles the hold: it comes once a touch, and EndRest knows a resting hand
    // by it.
    touch.IsHeld = true;
    Pass(touch.Hit.Get(), &IHoldHandler::OnHold, touch);
  }
}

// --- keys and the selected one

bool Touches::WentDown(std::string_view key) {
  return std::ranges::any_of(Now().keys, [&](const Key& held) { return held.name == key && held.isNew; });
}
bool Touches::AnyWentDown() { return Now().anyWentDown; }
bool Touches::WentUp(std::string_view key) {
  return std::ranges::any_of(Now().keys, [&](const Key& held) { return held.name == key && !held.isDown; });
}
bool Touches::IsDown(std::string_view key) {
  return std::ranges::any_of(Now().keys, [&](const Key& held) { return held.name == key && held.isDown; });
}

// The key still counts as down for IsDown, and AnyWentDown stays as it is.
void Touches::UseUp(std::string_view key) {
  for (Key& held : Now().keys)
    if (held.name == key) held.isNew = false;
}

Handle<Object> Touches::Selected() { return Now().selected; }

void Touches::Select(Handle<Object> object) {
  if (object == Now().selected) return;
  // Exchanged before anybody is told, so OnDeselect may already select something else.
  const Handle<Object> before = std::exchange(Now().selected, object);
  // Hidden ones, too, or they would still look selected when they are shown again.
  for (std::size_t i = 0; before && i < before->Components().size(); ++i)
    if (const auto handler = dynamic_cast<ISelectHandler*>(before->Components()[i].get())) handler->OnDeselect();
  // Not if an OnDeselect has chosen another meanwhile.
  if (Now().selected == object) Tell(object, &ISelectHandler::OnSelect);
}
