#pragma once
#include "engine/core/run/event.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/touch/touch.h"

// Moves its content under the finger; the content goes on after a push, slows down and springs back
// from beyond its ends. The parent of the content is what one looks through: it clips. A drag across
// the direction in which it moves goes to the next handler above, such as another scroll area. A cell
// may keep a drag and pass its events on: the area follows until the drag ends, or is no longer the cell's.
//
//   <scrollList name="List"> ... </scrollList>        with Viewport/Content, which grows with its rows
class ScrollArea : public Component, public ICatchHandler, public IDragHandler, public IWheelHandler {
 public:
  Handle<RectTransform> Content;
  bool Horizontal = false, Vertical = true;
  bool IsElastic = true;    // or it stops dead at its ends
  bool IsCentered = false;  // content that leaves room on both sides stands in the middle
  Event<> Moved;

  Vector2 Share() const;  // 0 0 shows the left and upper end, 1 1 the others
  void SetShare(Vector2 share);
  void ScrollTo(Object& element, float seconds = 0.3f);  // until it is wholly in sight
  void ScrollToTopOf(Object& element, float seconds);    // until it is the first in sight, or the end has come
  void ScrollToStart() { SetShare({0, 0}); }
  void ScrollToEnd() { SetShare({1, 1}); }
  void Stop();

  void OnUpdate() override;

 private:
  void OnCatch(Touch& touch) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnEndDrag(Touch& touch) override;
  void OnWheel(float notches, Vector2 world) override;

  bool IsDragged() const;  // by a finger whose drag hasn't been handed on meanwhile

  // All in the viewport's lengths; the offset is how far the content has left its beginning.
  Vector2 Offset() const;
  void SetOffset(Vector2 offset);
  void FlyTo(Vector2 offset, float seconds);
  Vector2 Range() const;                 // the furthest offset
  Vector2 Beyond(Vector2 offset) const;  // how far it is outside the range

  struct {
    int32_t finger = 0;
    Handle<Object> holder = nullptr;  // whose drag it is: this area's, or that of a cell which passes it on
    Handle<Object> above = nullptr;   // who gets a cell's drag that goes across
  } _drag;
  Vector2 _speed;
  Vector2 _dragged, _before;  // the offset without the ends' resistance: now, and a frame ago
  struct {
    Vector2 from, to;
    float time = 0, seconds = 0;
  } _flight;  // of ScrollTo
  DESCRIBE(Content, Horizontal, Vertical, IsElastic, IsCentered)
  CALLABLE(&ScrollArea::ScrollToStart, &ScrollArea::ScrollToEnd, &ScrollArea::Stop)
};
