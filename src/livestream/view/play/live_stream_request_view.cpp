/*
 * Shows one viewer's request as a card and takes it from waiting to finished. SetData fills in the
 * wish and leaves the card dim, SetActive wakes it, OnUpdate fills its time bar, and OnCompleted
 * picks the way out. Rows and sprites may arrive later through callbacks, so pictures can appear
 * after SetData has returned.
 */
#include "livestream/view/play/live_stream_request_view.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/run/clock.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/view/viewer_portrait.h"

namespace {

constexpr float WaitingAlpha = 0.3f;
// The bar starts a tenth full, not empty.
constexpr float FirstFill = 0.1f;

}  // namespace

void LiveStreamRequestView::SetData(LiveStreamRequestRef request, const LiveStreamDataInstance& instance) {
  _request = std::move(request);
  SetActive(false);

  const LiveStreamRequest& wish = *_request->Request;
  if (wish.Character) ShowViewerPortrait(*wish.Character, *ProfileImage);
  ShowAction(wish.ActionType);
  ShowDog(wish.TargetDog, instance);
  for (std::size_t i = 0; i < wish.ExpectedProperties.Count(); ++i)
    ShowProperty(wish.ExpectedProperties.Keys()[i], wish.ExpectedProperties.Values()[i]);
}

void LiveStreamRequestView::ShowAction(LiveStreamActionType action) {
  const bool isAny = action == LiveStreamActionType::Any;
  _anyAction->SetActive(isAny);
  ActionImage->Owner().SetActive(!isAny);
  // An action without an entry in the list leaves the picture as it was.
  const auto found = std::ranges::find(ActionTypeToSprites, action, &ActionSprite::type);
  if (found != ActionTypeToSprites.end()) ActionImage->SetPicture(found->sprite);
}

void LiveStreamRequestView::ShowDog(int32_t targetDog, const LiveStreamDataInstance& instance) {
  // A negative number stands for any dog; otherwise it is an index into the stream's relevant
  // dogs, not an ID.
  _anyDog->SetActive(targetDog < 0);
  // Stays hidden until Load has a sprite to show.
  DogImage->Owner().SetActive(false);
  if (targetDog < 0) return;
  const auto show = [this](Maybe<const DogDescription> dog) {
    if (dog) Load(*DogImage, dog->ID, dog->WoofbookIcon);
  };
  GetContainer().Get<DatabaseManager>().DogDescriptions.GetItemAsync(instance.GetRelevantDogs().at(targetDog),
                                                                     {*this, show});
}

void LiveStreamRequestView::ShowProperty(const std::string& key, const std::string& value) {
  const auto display = std::ranges::find(PropertyDisplays, key, &PropertyDisplay::Property);
  if (display == PropertyDisplays.end()) return;
  // The arrow goes as soon as one property has a display; a key without one has returned above and
  // leaves it.
  _arrow->SetActive(false);
  display->backing->Owner().SetActive(true);
  if (const auto color = _colorPalette.GetColorByID(value)) display->backing->Tint = *color;

  const auto show = [this, image = display->propertyImage](auto row) {
    if (row) Load(*image, row->SpriteBundle, row->SpriteName);
  };
  // The value may name an item or a category. Items are tried first because their manager answers
  // directly, without a callback.
  if (const auto item = GetContainer().Get<DogItemManager>().GetItem(value))
    show(item);
  else
    GetContainer().Get<DatabaseManager>().DogItemCategories.GetItemAsync(value, {*this, show});
}

void LiveStreamRequestView::Load(Image& image, std::string_view bundle, std::string_view sprite) {
  const auto show = [&image](Asset<Sprite> picture) {
    // A sprite that could not be had hides the image.
    image.Owner().SetActive(picture != nullptr);
    image.SetPicture(std::move(picture));
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundle, sprite, {image, show});
}

void LiveStreamRequestView::SetActive(bool isActive) {
  _active = isActive;
  CanvasGroup->Alpha = isActive ? 1 : WaitingAlpha;
  CanvasGroup->IsDeaf = !isActive;  // a dog behind it can be touched
  _guidanceTarget->SetActive(isActive);
}

void LiveStreamRequestView::OnUpdate() {
  if (!_request) return;
  const auto duration = static_cast<float>(_request->Request->Duration);
  // A duration of 0 counts as wholly passed, which also avoids dividing by it.
  const float passed = duration > 0 ? static_cast<float>(Clock::Time() - _request->WorldStartTime) / duration : 1;
  // Halfway through, lerp gives 0.55 and empty is 0.45, so 90 of a bar 200 wide stay unfilled. The
  // clamp holds the bar full when time runs over.
  const float empty = std::clamp(1 - std::lerp(FirstFill, 1.f, passed), 0.f, 1.f);
  FillBar->Stretch(0, 0, empty * FillBarParent->Size().x, 0);
}

void LiveStreamRequestView::OnClick(Touch&) {
  // A card that is waiting or already finished ignores the click.
  if (_active) GetContainer().Get<LiveStreamExecutor>().HandleRequestSkipRequested(_request);
}

void LiveStreamRequestView::RequestUpdated(const LiveStreamRequestInstance& request) {
  if (!request.BaseComplete) return;
  for (const Handle<Image>& image : RecolorOnComplete) image->Tint = CompleteColor;
}

// Does what SetActive(false) would do except for the alpha, so that the card does not turn dim
// while its way out plays.
void LiveStreamRequestView::OnCompleted() {
  _active = false;
  CanvasGroup->IsDeaf = true;
  _guidanceTarget->SetActive(false);
  IAudioInterface& audio = GetContainer().Get<IAudioInterface>();
  // Tested first, so a request that was skipped after its base was complete still leaves as
  // skipped. Success has no sound here, because LiveStreamInGameView plays one according to the
  // combo.
  if (_request->Skipped) {
    audio.PlayOneShot("event:/SFX/UI/ItemTrashed");
    Animation->Play("RequestOutSkipped");
  } else if (_request->BaseComplete) {
    Animation->Play("RequestOutSuccess");
  } else {
    audio.PlayOneShot("event:/SFX/UI/ItemError");
    Animation->Play("RequestOutFail");
  }
}

Vector2 LiveStreamRequestView::GetPopoutSpawnPos() const {
  // Halfway between these two corners lies the middle of the bar's right edge, in world space; the
  // caller converts it.
  const std::array<Vector2, 4> corners = FillBarParent->WorldCorners();
  return Lerp(corners[2], corners[3], 0.5f);
}
