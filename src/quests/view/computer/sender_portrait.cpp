/*
 * Shows a sender's face in one of two ways, as a picture loaded from a bundle or as a face
 * generated from a number. Show hides both before it chooses, so they never stand together.
 */
#include "quests/view/computer/sender_portrait.h"

#include <random>

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/quests/quest_character.h"

namespace {

// The same on every device, so that a name keeps its face.
int32_t SeedOf(std::string_view name) {
  // The standard fixes what seed_seq generates, which it does not do for std::hash. The range
  // holds a single number, the seed.
  uint32_t seed = 0;
  std::seed_seq(name.begin(), name.end()).generate(&seed, &seed + 1);
  return static_cast<int32_t>(seed);
}

}  // namespace

void SenderPortrait::Show(Maybe<const QuestCharacter> sender) {
  // The order of the cases matters: a drawing goes before a generated face. A sender with avatar
  // data but no drawing gets neither and stays hidden.
  Hide();
  if (!sender)
    ShowGenerated(0);
  else if (sender->HasImgIcon())
    ShowDrawing(sender->ImgID());
  else if (!sender->HasAvatarData())
    ShowGenerated(SeedOf(sender->Name()));
}

void SenderPortrait::Hide() {
  // Begin is called for its effect alone. A drawing still on its way belongs to an older request
  // and must not reappear over what is shown next.
  _drawing.Begin();
  for (Object* part : {&_profilePic->Owner(), &*_backing, &_randomPortraitFromSeed->Owner()}) part->SetActive(false);
}

void SenderPortrait::ShowDrawing(const std::string& imgID) {
  const auto show = [this](SpriteRef drawing) {
    // An empty result leaves the picture as it was.
    if (drawing) _profilePic->SetPicture(std::move(drawing));
    _profilePic->Owner().SetActive(true);
    _backing->SetActive(true);
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>("yarnsprites", imgID,
                                                                           {_drawing.Begin(), show});
}

void SenderPortrait::ShowGenerated(int32_t seed) {
  _randomPortraitFromSeed->Owner().SetActive(true);
  _randomPortraitFromSeed->CreatePortraitFromSeed(seed);
}
