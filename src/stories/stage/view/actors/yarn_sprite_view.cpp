/*
 * Shows a single picture from an asset bundle in the child "Sprite", and fades it or changes its
 * material on command. Initialise must come before the rest, since it finds both the bundle
 * manager and the renderer they use.
 */
#include "stories/stage/view/actors/yarn_sprite_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/material.h"
#include "stories/stage/stage_measures.h"

void YarnSpriteView::Initialise(Container& container) {
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _spriteRenderer = Owner().Find("Sprite")->Get<SpriteView>();
}

void YarnSpriteView::Load(const std::string& bundleID, const std::string& spriteName, float alpha,
                          Callback<> onLoaded) {
  const auto show = [=, this](Asset<Sprite> sprite) {
    // The scale has to be read before the sprite is moved away below. A sprite with a Scale of 1
    // is drawn at 1/192, so 1920 of its pixels make ten units.
    if (sprite) _spriteRenderer->Owner().SetLocalScale(sprite->Scale / StagePixelsPerUnit);
    // If the load failed this empties the renderer; alpha is still set and onLoaded still called,
    // so that nobody waits in vain.
    _spriteRenderer->Picture = std::move(sprite);
    _spriteRenderer->Tint.a = alpha;
    onLoaded();
  };
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(bundleID, spriteName, {*this, show});
}

Task YarnSpriteView::SetAlpha(float alpha, float speed) {
  Tween::Fade(*_spriteRenderer, alpha, speed, Ease::InOutCubic);
  // Nothing of the view is used after this wait, which may outlast it.
  co_await Seconds(speed);
}

void YarnSpriteView::SetSpriteMaterial(const std::string& bundleID, const std::string& materialID) {
  const auto apply = [this](Asset<Material> material) {
    // Without the material the picture keeps its present look.
    if (material) material->ApplyTo(*_spriteRenderer);
  };
  _assetBundleManager->GetAssetFromBundleAsync<Material>(bundleID, Material::FileOf(materialID), {*this, apply});
}
