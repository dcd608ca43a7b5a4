/*
 * Fetches an outfit's sprite from its bundle and passes it on when it arrives.
 */
#include "economy/view/notices/skin_sprite.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/dogs/skin_definition.h"
#include "engine/core/log/log.h"

void LoadSkinSprite(Container& container, const SkinDefinition& skin, Callback<SpriteRef> show) {
  const std::string bundle = skin.GetIconBundle(), name = skin.GetIconName();
  // Captures copies, not skin, since the answer may come after this function has returned.
  container.Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundle, name, [=](const Asset<Sprite>& sprite) {
    if (sprite)
      show(sprite);
    else
      Log::Plain("#Rewards# sprite was null for: Bundle:" + bundle + " Sprite:" + name);
  });
}
