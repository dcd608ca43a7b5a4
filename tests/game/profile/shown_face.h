/*
 * Turns the enabled layers of a drawn face back into names, by comparing each layer's sprite and
 * tint with the avatar tables of the current scene.
 */
#pragma once
#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/objects/scene.h"

// What a face draws, from the back to the front: "Accessory_Hills Head_Elder:Skin_Almond ...".
inline std::string ShownFace(const Object& face) {
  Container& scene = Scenes::Current().GetContainer();
  auto& bundles = scene.Get<AssetBundleManager>();
  const auto& database = scene.Get<DatabaseManager>();
  std::string shown;
  face.ForEachInChildren<Image>([&](const Image& layer) {
    if (!layer.IsEnabled()) return;
    std::string name = "?", category;
    // Asks whether a sprite is ready before fetching it. A layer that matches no part keeps the
    // name "?".
    for (const AvatarPart* part : database.AvatarParts.GetAllItemsSynchronous())
      for (const std::string& picture : {part->ID, part->LinkedSprite})
        if (!picture.empty() && bundles.IsSpriteReady("avatarparts", picture) &&
            layer.Picture == bundles.GetSprite("avatarparts", picture))
          name = picture, category = part->ColorCategory;
    std::string tint = layer.Tint == Color() ? "" : ":?";
    // A tint may occur in several categories: the first match replaces ":?", and a later one
    // counts if it belongs to the part's own category.
    for (const AvatarColor* color : database.AvatarColors.GetAllItemsSynchronous())
      if (color->PartColor == layer.Tint && (tint == ":?" || color->ColorCategory == category)) tint = ":" + color->ID;
    shown += (shown.empty() ? "" : " ") + name + tint;
  });
  return shown;
}
