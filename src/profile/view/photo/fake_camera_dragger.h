#pragma once
#include "engine/scene/touch/touch.h"
#include "world/view/camera/camera_dragger.h"

// Hands the drags that it gets to the sanctuary's camera, which follows them unless it is locked.
class FakeCameraDragger : public Component, public IDragHandler {
 public:
  void OnStart() override { _mainCameraDragger = dynamic_cast<CameraDragger*>(&GetContainer().Get<ICameraDragger>()); }
  void OnBeginDrag(Touch& touch) override { _mainCameraDragger->OnBeginDrag(touch); }
  void OnDrag(Touch& touch) override { _mainCameraDragger->OnDrag(touch); }
  void OnEndDrag(Touch& touch) override { _mainCameraDragger->OnEndDrag(touch); }

 private:
  Handle<CameraDragger> _mainCameraDragger;
  DESCRIBE()
};
