#pragma once
#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/object.h"
#include "engine/scene/objects/sorting_layer.h"

// The root of a user interface. It fills what its camera sees, however that moves, and lies in the same
// world as everything else: a world position is one, whether a dog's or a button's. Its own lengths
// count as if the screen were 1080 x 1920; a screen of another shape gives more room one way.
class Canvas : public Component, public Object::Space {
 public:
  enum class Kind : int32_t {
    Camera,
    Overlay,
    World
  };  // an overlay is above all layers; one in the world keeps its place

  static constexpr Vector2 Reference{1080, 1920};

  Kind Type = Kind::Camera;
  SortingLayer Layer;
  int32_t Order = 0;
  bool IsDeaf = false;  // touches reach what lies below

  Handle<Camera> GetCamera() const;  // its own, or the main one
  void SetCamera(Handle<Camera> camera) { _camera = std::move(camera); }

  Vector2 Size() const;
  float Scale() const;  // world units for each of its own
  Affine ToWorld() const override;

  static Handle<Canvas> Of(const Object& object);  // the nearest above

  void Initialise(Container& container) override;
  void OnUpdate() override;
  void Surround(Surroundings& below) const override;

 private:
  void Fit();
  Handle<Camera> _camera;
  DESCRIBE(Type, Layer, Order, IsDeaf)
};
