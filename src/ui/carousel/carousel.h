#pragma once
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/button.h"
#include "ui/carousel/dot_display.h"

// A row of pages of which one stands in the middle; swipes and arrows bring the others there. A swipe turns one page,
// or as many as the finger has passed. Places count in pages.
//
//   <carousel name="Recipes" size="900 640" loop="true"/>
//   _recipes->AddItem(*card.GetRect(), {*this, [=, this] { ShowRecipe(id); }});
//
// Whoever handles drags above it hears of them too, so that a list around it still scrolls.
class Carousel : public Component, public IDragHandler, public ICatchHandler {
 public:
  static constexpr float RATE_MULT = 10;

  std::string Name;  // for whoever gave it
  Handle<::DotDisplay> DotDisplay;
  float DragSpeed = 1.5f;      // with which a swipe swings on, in pages for each page's width
  float DragSmoothing = 0.8f;  // what the speed keeps of itself in a sixtieth of a second
  Vector2 LayoutAxis{1, 0};

  // Neighbours are seen, this far apart, and smaller and fainter by so much for each page from the middle.
  bool ShowAdjacent = false, ControlAlpha = false;
  float AdjacentSpacing = 0, AdjacentSizeSubtract = 0, AdjacentAlphaSubtract = 0;
  bool DisableOffscreen = false;  // where they aren't seen

  // The callback runs whenever the page arrives in the middle; not for the one that is there at first.
  void AddItem(RectTransform& obj, Callback<> OnSelected = {});
  void Clear();  // forgets the pages, which are still their maker's
  int32_t Count() const { return static_cast<int32_t>(_pages.size()); }

  void SetIndex(float index);  // where it glides to
  void HandleNextClicked() { SetIndex(_intendedIndex + 1); }
  void HandlePrevClicked() { SetIndex(_intendedIndex - 1); }
  int32_t CurrentWholeIndex() const { return WholeIndex(_currentIndex); }
  int32_t IntendedWholeIndex() const { return WholeIndex(_intendedIndex); }

  bool Loop() const { return _loop && Count() > 3; }
  bool RelaxToWhole() const { return _relaxToWhole && !_dragging; }

  float GetItemScale(int32_t index) const { return _pages.at(index).rect->Owner().LocalScale().x; }
  float GetItemAlpha(int32_t index) const;
  float ScaleFromDelta(float delta) const;
  void UpdatedOffsets();
  void UpdateArrows();

  void Initialise(Container& container) override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDisable() override { _dragging = false; }

 private:
  struct Page {
    Handle<RectTransform> rect;
    Callback<> onSelected;
    Handle<AlphaGroup> alphaGroup;
  };

  void OnCatch(Touch& touch) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnEndDrag(Touch& touch) override;
  void Turn(Vector2 way);
  Vector2 OnCanvas(Vector2 way) const;

  void Glide();
  void Settle();
  void Follow();
  float Approach(float goal, float from, float rate) const;
  void Place(int32_t index);
  float Spacing() const { return ShowAdjacent ? AdjacentSpacing : _spawnIn->Size().x; }
  int32_t WholeIndex(float index) const;

  bool _loop = false, _relaxToWhole = false;
  Handle<Button> _nextButton, _prevButton;
  Handle<RectTransform> _spawnIn;  // holds the pages, and is as wide as one

  std::vector<Page> _pages;
  float _currentIndex = 0, _intendedIndex = 0, _velocity = 0;
  float _heldAt = 0;     // the page at which the finger came
  float _placedFor = 0;  // the width of a page
  int32_t _lastIndex = 0;
  bool _dragging = false;
  DESCRIBE(DotDisplay, DragSpeed, DragSmoothing, _loop, _relaxToWhole, ShowAdjacent, AdjacentSpacing,
           AdjacentSizeSubtract, ControlAlpha, AdjacentAlphaSubtract, DisableOffscreen, LayoutAxis, _nextButton,
           _prevButton, _spawnIn)
};
