#include "ui/theme/renderer_adapter.h"

void RendererAdapter::OnCreate() {
  _image = Owner().Get<Image>();
  _sprite = Owner().Get<SpriteView>();
}

Component& RendererAdapter::Renderer() const {
  if (_image) return *_image;
  return *_sprite;
}

void RendererAdapter::SetSprite(const SpriteRef& sprite) {
  if (_image)
    _image->SetPicture(sprite);
  else
    _sprite->Picture = sprite.Picture;
}
