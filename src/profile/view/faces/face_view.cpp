/*
 * Puts a face together from separate pictures and swaps it in one go. Show waits for the tables
 * and hands the chosen parts to Request, which counts the pictures it asks for in _missing and
 * gathers them in _coming; ShowIfWhole draws once that count is back at zero.
 */
#include "profile/view/faces/face_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/data/enums.h"

void FaceView::Initialise(Container&) {
  for (const char* name : {"Head", "Eyes", "Eyebrows", "Nose", "Mouth", "Hair", "HairBack", "Accessory", "Body"})
    if (const Handle<Object> child = Owner().Find(name)) _layers[name] = child->Get<Image>();
}

void FaceView::Show(std::function<Face(const FaceTables&)> choose) {
  FaceTables::Load(GetContainer().Get<DatabaseManager>(),
                   {_request.Begin(), [this, choose](const FaceTables& tables) { Request(choose(tables)); }});
}

void FaceView::Request(const Face& face) {
  _coming.clear();
  _missing = 0;
  for (const auto& [part, color] : face) {
    const Color tint = color ? color->PartColor : Color();
    Request(NameOf(part->PartType), part->ID, tint);
    if (part->PartType == AvatarPartTypes::Hair && !part->LinkedSprite.empty())
      Request("HairBack", part->LinkedSprite, tint);
  }
  // A face without parts gets no answers, so the layers have to be emptied from here.
  ShowIfWhole();
}

void FaceView::Request(const std::string& layer, const std::string& picture, Color tint) {
  const auto take = [=, this](Asset<Sprite> sprite) {
    _coming[layer] = {std::move(sprite), tint};
    --_missing;
    ShowIfWhole();
  };
  // Counted before asking, so that an answer given within the call can't take the count below
  // zero.
  ++_missing;
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>("avatarparts", picture,
                                                                           {_request.Current(), take});
}

void FaceView::ShowIfWhole() {
  if (_missing > 0) return;
  for (const auto& [name, layer] : _layers) {
    if (!layer) continue;
    // A layer without a new picture finds an empty look and is switched off, so nothing of the
    // former face stays.
    const Look& look = _coming[name];
    layer->SetPicture(look.Picture);
    layer->Tint = look.Tint;
    layer->SetEnabled(static_cast<bool>(look.Picture));
  }
  _coming.clear();
}
