#pragma once
#include "engine/scene/objects/object.h"

// Shows its children, a picture at the foot of a scrolling list, where the list's rows leave them room.
class RestingPicture : public Component {
 public:
  void OnLateUpdate() override;

 private:
  bool HasRoom() const;

  Handle<Object> Rows;  // optional, for a list with an empty end: what lies above that
  DESCRIBE(Rows)
};
