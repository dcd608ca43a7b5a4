#pragma once
#include "engine/scene/drawing/image.h"

// A small heart, full or dark, that can beat.
//
//   container.Get<FriendshipHeartView::Factory>().Create(row, true).Animate();
class FriendshipHeartView : public Component {
 public:
  struct Factory {
    Template Prefab;
    FriendshipHeartView& Create(Object& parent, bool filled) const;
  };

  void SetElements(bool filled);
  void Animate() { _animatingHeart = true; }  // before its start

  void OnStart() override;

 private:
  Task Pulse();

  Handle<Image> _bG, _fullHeart, _darkHeart;
  bool _animatingHeart = false;
  DESCRIBE(_bG, _fullHeart, _darkHeart)
};
