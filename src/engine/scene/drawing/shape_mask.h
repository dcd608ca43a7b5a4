#pragma once
#include <optional>

#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

struct Mask;
class Object;

// Shows what follows it on its object, and all below, only where a picture lies, or only where it
// doesn't. The picture is an Image or a SpriteView of its own object or of another, which may move,
// turn and be clear itself:
//
//   <Image Picture="box"/><ShapeMask/>                                    what lies on it has its round corners
//   <ShapeMask Of="Cutout" IsInverse="true"/><Image Tint="shade"/>        a dark layer with a hole
class ShapeMask : public Component {
 public:
  Handle<Object> Of;
  bool IsInverse = false;
  std::optional<float> Cutoff;  // shows all where the picture is this solid, nothing elsewhere

  void OnDraw(Painter& painter) override;

 private:
  Mask MakeMask() const;
  DESCRIBE(Of, IsInverse, Cutoff)
};
