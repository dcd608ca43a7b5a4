#pragma once
#include "engine/scene/drawing/image.h"
#include "ui/widgets/stub_factory.h"

// A small heart, full or dark, that can beat.
//
//   container.Get<FriendshipHeartView::Factory>().Create(row, true).Animate();
class FriendshipHeartView : public Component {
 public:
  using Factory = StubFactory<FriendshipHeartView>;

  void SetElements(bool filled);
  void Animate() { _animatingHeart = true; }  // before its start

  void OnStart() override;

 private:
  Task Pulse();

  Handle<Image> _bG, _fullHeart, _darkHeart;
  bool _animatingHeart = false;
  DESCRIBE(_bG, _fullHeart, _darkHeart)
};
