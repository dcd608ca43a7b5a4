#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/sprite_view.h"

// The picture on its object, whether that lies on a canvas or stands in the world, and whether or not it was ever
// shown.
class RendererAdapter : public Component {
 public:
  const Color& GetColor() const { return Tint(); }
  void SetColor(const Color& color) { Tint() = color; }
  SpriteRef GetSprite() const;
  void SetSprite(const SpriteRef& sprite);
  bool IsVisible() const { return Renderer().IsEnabled(); }
  void SetVisible(bool isVisible) { Renderer().SetEnabled(isVisible); }

 private:
  Component& Renderer() const;
  Color& Tint() const;
  DESCRIBE()
};
