#pragma once
#include "engine/scene/objects/object.h"
#include "events/noticeboard/view/interfaces/i_notice_board_view.h"

// What the windows of all events do alike; their templates fill the place that they are given.
class NoticeBoardWindowView : public Component, public virtual INoticeBoardWindowView {
 public:
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void DestroySelf() override { Owner().Destroy(); }
};
