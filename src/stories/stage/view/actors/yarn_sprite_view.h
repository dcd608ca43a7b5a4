#pragma once
#include <functional>

#include "engine/scene/drawing/sprite_view.h"
#include "stories/stage/view/actors/yarn_actor_view.h"

class AssetBundleManager;

// A picture on the stage, in its child "Sprite". Whatever it was drawn for, its pixels are as large as the stage's.
class YarnSpriteView : public YarnActorView, public virtual IYarnSpriteView {
 public:
  using Factory = std::function<Handle<YarnSpriteView>()>;

  void Load(const std::string& bundleID, const std::string& spriteName, float alpha, Callback<> onLoaded);

  Task SetAlpha(float alpha, float speed) override;
  void FlipSprite() override { Mirror(_spriteRenderer->Owner()); }
  void OrderSprite(int32_t order) override { _spriteRenderer->Order = order; }
  void SetSpriteMaterial(const std::string& bundleID, const std::string& materialID) override;

  void Initialise(Container& container) override;

 private:
  Maybe<AssetBundleManager> _assetBundleManager;
  Handle<SpriteView> _spriteRenderer;
};
