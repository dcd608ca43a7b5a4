/*
 * Shows a person as two pictures, loaded one after the other and changed together. SetPose fetches
 * the face, then the body, and only then lets ShowPose touch the renderers, so a new body isn't
 * seen with the old face. The flip is remembered in _flipped, because a pose brings its own body
 * scale.
 */
#include "stories/stage/view/actors/yarn_npc_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/dogs/yarn_npc.h"
#include "engine/motion/tween.h"

void YarnNPCView::SetPose(const YarnNPC& yarnNPC, Callback<> onLoadedCallback) {
  AssetBundleManager& bundles = GetContainer().Get<AssetBundleManager>();
  // The pose is copied into the callbacks, as the caller's row may be gone when the pictures come.
  // The handle tells whether the view still exists by then; the callback runs either way.
  const auto withFace = [&bundles, self = Handle(this), yarnNPC, onLoadedCallback](Asset<Sprite> face) {
    bundles.GetAssetFromBundleAsync<Sprite>(yarnNPC.BundleID, yarnNPC.BodySpriteID, [=](Asset<Sprite> body) {
      if (self) self->ShowPose(yarnNPC, body, face);
      onLoadedCallback();
    });
  };
  bundles.GetAssetFromBundleAsync<Sprite>(yarnNPC.BundleID, yarnNPC.FaceSpriteID, withFace);
}

void YarnNPCView::ShowPose(const YarnNPC& pose, SpriteRef body, SpriteRef face) {
  // Without a new body the former picture stays, whereas a missing face leaves the face renderer
  // empty.
  if (body) _bodyRenderer->Picture = std::move(body);
  _bodyRenderer->Owner().SetLocalPosition(pose.BodyOffset);
  // A BodyScale.x of 1.2 becomes -1.2 while the person is flipped, so a change of pose doesn't
  // turn them back.
  _bodyRenderer->Owner().SetLocalScale({_flipped ? -pose.BodyScale.x : pose.BodyScale.x, pose.BodyScale.y, 1});
  _faceRenderer->Picture = std::move(face);
  _faceRenderer->Owner().SetLocalPosition(pose.FaceOffset);
}

void YarnNPCView::OrderNPC(int32_t order) {
  _bodyRenderer->Order = order;
  // The face lies one above the body. At INT32_MAX there is no higher order, and adding one would
  // overflow.
  _faceRenderer->Order = order == INT32_MAX ? order : order + 1;
}

Task YarnNPCView::ScaleNPC(float scale, float time) { co_await Tween::Scale(Owner(), scale, time); }

void YarnNPCView::FlipNPC() {
  _flipped = !_flipped;
  Mirror(_bodyRenderer->Owner());
}

void YarnNPCView::ToggleVisible(bool visible) {
  _bodyRenderer->SetEnabled(visible);
  _faceRenderer->SetEnabled(visible);
}
