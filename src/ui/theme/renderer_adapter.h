#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/sprite_view.h"

// The picture on its object, whether that lies on a canvas or stands in the world.
class RendererAdapter : public Component {
 public:
  void OnCreate() override;

  const Color& GetColor() const { return _image ? _image->Tint : _sprite->Tint; }
  void SetColor(const Color& color) { (_image ? _image->Tint : _sprite->Tint) = color; }
  SpriteRef GetSprite() const { return _image ? _image->Picture : _sprite->Picture; }
  void SetSprite(const SpriteRef& sprite);
  bool IsVisible() const { return Renderer().IsEnabled(); }
  void SetVisible(bool isVisible) { Renderer().SetEnabled(isVisible); }

 private:
  Component& Renderer() const;

  Handle<Image> _image;
  Handle<SpriteView> _sprite;
  DESCRIBE()
};
