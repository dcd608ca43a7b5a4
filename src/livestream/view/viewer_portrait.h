/*
 * Puts a viewer's profile picture into an image, looked up by bundle, atlas and sprite name.
 */
#pragma once
#include "content/bundles/asset_bundle_manager.h"
#include "engine/scene/drawing/image.h"
#include "livestream/model/levels/live_stream_character.h"

inline void ShowViewerPortrait(const LiveStreamCharacter& viewer, Image& image) {
  image.GetContainer().Get<AssetBundleManager>().GetSpriteFromAtlasIntoImage(
      viewer.ProfilePicBundle, viewer.ProfilePicAtlas, viewer.ProfilePic, image);
}
