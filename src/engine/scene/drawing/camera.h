#pragma once
#include "engine/draw/camera_view.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"

// Looks at the world from its object's place. All cameras of one scene and of all others draw into the
// window, the lower Depth first; the one named main is what canvases fill and touches go through.
class Camera : public Component {
 public:
  float Size = 960;  // half the height that it shows
  int32_t Depth = 0;
  bool IsMain = true;
  SortingLayers Layers;
  Color Background{0, 0, 0, 1};
  bool Clears = true;

  const CameraView& View() const;  // as it stands now

  // What this camera would show now, as a picture: portraits, photos.
  Picture Capture(Vector2Int size);
  static Picture Capture(const CameraView& view, Vector2Int size);

  // The latest enabled main one; there is none before the first scene.
  static Handle<Camera> Main();

  static void DrawAll();  // into the window

  void OnEnable() override;
  void OnDisable() override;

 private:
  mutable CameraView _view;
  DESCRIBE(Size, Depth, IsMain, Layers, Background, Clears)
};
