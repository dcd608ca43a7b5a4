#pragma once
#include "engine/core/run/every.h"
#include "ui/carousel/carousel.h"

// Turns the carousel beside it on by a page every few seconds, and from the last one back to the first.
// Nothing in the game uses it yet.
class CarouselAutoScroll : public Component {
 public:
  float showTime = 5;

  void Initialise(Container&) override { _carouselNode = Owner().Get<Carousel>(); }
  void OnUpdate() override {
    if (!Every(showTime, _waited)) return;
    const int32_t next = _carouselNode->CurrentWholeIndex() + 1;
    _carouselNode->SetIndex(next < _carouselNode->Count() ? static_cast<float>(next) : 0);
  }

 private:
  Handle<Carousel> _carouselNode;
  float _waited = 0;
  DESCRIBE(showTime)
};
