/*
 * Works on the object's Image if it has one, else on its SpriteView, which must then be there,
 * since it is dereferenced unchecked.
 */
#include "ui/theme/renderer_adapter.h"

Component& RendererAdapter::Renderer() const {
  if (const auto image = Owner().Get<Image>()) return *image;
  return *Owner().Get<SpriteView>();
}

Color& RendererAdapter::Tint() const {
  if (const auto image = Owner().Get<Image>()) return image->Tint;
  return Owner().Get<SpriteView>()->Tint;
}

SpriteRef RendererAdapter::GetSprite() const {
  if (const auto image = Owner().Get<Image>()) return image->Picture;
  return Owner().Get<SpriteView>()->Picture;
}

// An Image takes the whole reference through SetPicture, a SpriteView just its Picture.
void RendererAdapter::SetSprite(const SpriteRef& sprite) {
  if (const auto image = Owner().Get<Image>())
    image->SetPicture(sprite);
  else
    Owner().Get<SpriteView>()->Picture = sprite.Picture;
}
