#pragma once
#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/object.h"
#include "stories/stage/view/interfaces/i_scenery_views.h"

// Moves the Camera beside it. A camera always looks upright, so while this one is turned the stage is drawn turned the
// other way; the dialogue box stays level.
class DogInteractionCameraView : public Component, public virtual IDogInteractionCameraView {
 public:
  Task Shake() override;
  Task MoveToPosition(Vector2 position, float speed) override;
  Task Zoom(Vector2 position, float zoomLevel, float timer) override;

  void Initialise(Container& container) override;
  void OnLateUpdate() override;

 private:
  void TurnStage(float degrees);

  Handle<Camera> _camera;
  Handle<Object> _stage;
  DESCRIBE(_stage)
};
