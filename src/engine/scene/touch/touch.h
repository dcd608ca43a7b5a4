#pragma once
#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

#include "engine/draw/window.h"
#include "engine/scene/objects/object.h"

// A finger on the screen, from its press to its release; the mouse is finger 0. Handlers may change
// it, and so hand the rest of the gesture on to others.
struct Touch {
  int32_t Finger = 0;        // hands that rest on the screen aren't counted
  int32_t WindowFinger = 0;  // as the window counts them
  Vector2 Screen, Pressed;   // in pixels from the lower left corner: now, and at the press
  Vector2 Moved;             // in the world, since the last event
  Vector2 World() const;     // through the main camera
  Vector2 Way() const;       // in the world, since the press
  bool HasLeftItsSpot() const;

  Handle<Object> Hit;            // what lies topmost under it now
  Handle<Object> PressedObject;  // who took the press or is to get the click
  Handle<Object> DragObject;     // who is to get the drag; none: nobody
  bool IsDragging = false;
  bool GivesClick = true;
  double PressedAt = 0;     // unscaled time
  double TappingSince = 0;  // the first in its row of quick taps here; 0: something else has come there meanwhile
  bool IsHeld = false;
};

// A component gets what it has an interface for. A press goes to the nearest object at or above the one
// touched that handles presses, likewise a click or drag; there all components that handle it get it.
struct IPressHandler {
  virtual void OnPress(Touch& touch) = 0;
  virtual void OnRelease(Touch&) {}  // wherever the finger is by then; before the end of a drag
};
struct IClickHandler {
  virtual void OnClick(Touch& touch) = 0;
};  // released over the same object, and nobody else's drag
struct ICatchHandler {
  virtual void OnCatch(Touch& touch) = 0;
};  // pressed anywhere in it, whoever gets the press
struct IHoldHandler {
  virtual void OnHold(Touch& touch) = 0;
};  // half a second on the same spot
struct IDragHandler {
  virtual void OnBeginDrag(Touch&) {}
  virtual void OnDrag(Touch& touch) = 0;
  virtual void OnEndDrag(Touch&) {}
};
struct IHoverHandler {
  virtual void OnEnter(Touch& touch) = 0;
  virtual void OnLeave(Touch& touch) = 0;
};
struct IWheelHandler {
  virtual void OnWheel(float notches, Vector2 world) = 0;
};
struct ISelectHandler {  // typing goes to the selected one, until a touch elsewhere or the back key
  virtual void OnSelect() = 0;
  virtual void OnDeselect() = 0;
  virtual void OnText(std::string_view) {}
  virtual void OnDraft(std::string_view, int32_t /*caret*/) {}  // of an input method, as the window tells it
  virtual void OnKey(std::string_view) {}
};

class Touches {
 public:
  static void Begin();                                    // with the frame loop
  static void Take(std::span<const WindowEvent> events);  // each frame, from the window or a script

  // For who looks at fingers and keys himself, such as the camera's pinch.
  static const std::vector<Touch>& All();      // on the screen, in the order in which they came
  static const std::vector<Touch>& Lifted();   // those that have left it in this frame
  static Vector2 Pointer();                    // where finger 0 or the mouse was last, on the screen
  static bool WentDown(std::string_view key);  // in this frame; "Escape" is the back key
  static bool AnyWentDown();                   // a key or a finger, in this frame
  static bool WentUp(std::string_view key);
  static bool IsDown(std::string_view key);
  static void UseUp(std::string_view key);  // somebody has answered this press: for all others it didn't go down

  // A finger that has done its work, such as a hold: its drag ends, and it begins no other and gives no click.
  static void EndGesture(int32_t finger);
  // One that taps what the game itself asks for: it gives its click, whoever had taken it.
  static void GiveClick(int32_t finger);

  static Handle<Object> Selected();
  static void Select(Handle<Object> object);

  // The topmost thing at a point of the world: in the interface first, then by the order of drawing.
  static Handle<Object> Find(Vector2 world);

  // Hands an event to the nearest handler at or above an object; false when there is none.
  //   Touches::Pass(Owner().Parent(), &IDragHandler::OnDrag, touch);
  template <class Handler, class... Arguments>
  static bool Pass(const Object* from, void (Handler::*event)(Arguments...),
                   std::type_identity_t<Arguments>... arguments) {
    const Handle<Object> object = FindHandler<Handler>(from);
    if (!object) return false;
    Send(*object, event, std::forward<Arguments>(arguments)...);
    return true;
  }
  template <class Handler>
  static Handle<Object> FindHandler(const Object* from) {
    for (; from; from = from->Parent())
      for (const auto& component : from->Components())
        if (component->IsShown() && dynamic_cast<Handler*>(component.get())) return const_cast<Object*>(from);
    return nullptr;
  }

 private:
  // Only this object: when it is hidden or gone by now, those above know nothing of the gesture.
  template <class Handler, class... Arguments>
  static void Tell(const Handle<Object>& object, void (Handler::*event)(Arguments...),
                   std::type_identity_t<Arguments>... arguments) {
    if (object) Send(*object, event, std::forward<Arguments>(arguments)...);
  }
  template <class Handler, class... Arguments>
  static void Send(Object& object, void (Handler::*event)(Arguments...), std::type_identity_t<Arguments>... arguments) {
    for (std::size_t i = 0; i < object.Components().size(); ++i) {
      Component& component = *object.Components()[i];
      const bool hears = component.IsShown() && component.IsAlive();  // one before it may have ended them all
      if (const auto handler = hears ? dynamic_cast<Handler*>(&component) : nullptr)
        (handler->*event)(std::forward<Arguments>(arguments)...);
    }
  }
  static void Press(const WindowEvent& event);
  static void EndRest(const Handle<Object>& dragged);
  static void Move(const WindowEvent& event);
  static void Release(int32_t windowFinger, bool isCancelled);
  static void Hover(Touch& touch);
  static void Hold();
};
