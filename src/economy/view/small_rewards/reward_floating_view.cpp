/*
 * Shows one reward as a text and an icon that grow, stay a while and shrink away. Initialise takes
 * the reward from the view's container, sets text, sound and place, and asks for pictures that may
 * come later; Animate runs the rest and ends by destroying the view. The factory binds the reward
 * in that container for Initialise to find. Room is measured against other floating views below
 * the same parent, to keep them apart.
 */
#include "economy/view/small_rewards/reward_floating_view.h"

#include <algorithm>
#include <array>
#include <limits>

#include "app/audio/i_audio_interface.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/notices/skin_sprite.h"
#include "engine/core/log/log.h"
#include "engine/core/values/random.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/canvas.h"
#include "ui/ongoing_show.h"
#include "ui/theme/icon_locator.h"

void RewardFloatingView::Initialise(Container& container) {
  _audioInterface = &container.Get<IAudioInterface>();
  const RewardItemBaseParams& reward = container.Get<RewardItemBaseParams>();
  // An amount of 0 or less shows the text for a full purse instead of a number.
  _rewardText->SetText(reward.AddAmount > 0 ? "+" + ShownNumber(reward.AddAmount)
                                            : container.Get<ILocalisationManager>().GetString("PURSE_FULL"));
  ShowBuiltInIcon(reward);
  // A failure here is only logged, because the scale and place below must be set all the same.
  try {
    LoadIcon(reward);
  } catch (const std::exception& error) {
    Log::Error(error.what());
  }
  // Hidden by its size until Animate has waited.
  Owner().SetLocalScale(0);
  Owner().SetLocalPosition(DrawPlace());
}

// Of several places by chance the freest, so that those that come together can all be read.
Vector2 RewardFloatingView::DrawPlace() const {
  // An eighth to either side: on a canvas 1600 wide, x falls between -200 and 200.
  const Vector2 reach = Canvas::Of(Owner())->Size() * 0.125f;
  std::array<Vector2, 24> places;
  for (Vector2& place : places)
    place = {Random::Looks().Range(-reach.x, reach.x), Random::Looks().Range(-reach.y, reach.y)};
  // With no others about, each place has the same room and the first one drawn wins.
  return std::ranges::max(places, {}, [this](Vector2 place) { return RoomAt(place); });
}

// Several that come out of one place line up towards the middle.
void RewardFloatingView::SetPosition(Vector3 position) {
  constexpr float Width = 160;
  // Set as a scene position, then read back as a local one, since RoomAt compares local places.
  Owner().SetPosition(Vector2(position));
  Vector2 place(Owner().LocalPosition());
  // The direction is chosen once, at the start. With a neighbour at -400, a view sent there has
  // room 0, steps to -240, has room 160 and stops. A step is as wide as the stretch that a
  // neighbour blocks, so each neighbour holds up one step at most.
  for (const float step = place.x < 0 ? Width : -Width; RoomAt(place) < Width / 2;) place.x += step;
  Owner().SetLocalPosition(place);
}

// How far the nearest other one is.
float RewardFloatingView::RoomAt(Vector2 place) const {
  float room = std::numeric_limits<float>::max();
  // The view itself is left out, or its own place would count as taken. With no neighbours the
  // room stays the largest float, and SetPosition doesn't step at all.
  for (const Object* other : Owner().Parent()->Children())
    if (other != &Owner() && other->Get<RewardFloatingView>())
      room = std::min(room, Distance(place, Vector2(other->LocalPosition())));
  return room;
}

void RewardFloatingView::ShowBuiltInIcon(const RewardItemBaseParams& reward) {
  const auto show = [this](InternalIcons icon, std::string_view sound) {
    ShowIcon(GetContainer().Get<IconLocator>().GetSprite(icon));
    _audioEventID = sound;
  };
  const RewardTypes type = reward.RewardType();
  // Types not named here keep an empty sound, and Animate stays silent for them. A donation
  // package shows this icon until LoadIcon brings one of its own.
  if (type == RewardTypes::DonationPackage) show(InternalIcons::Donations, "event:/SFX/Rewards/ReceiveDonationPackage");
  if (type == RewardTypes::SC) show(InternalIcons::SC, "event:/SFX/Rewards/ReceiveSC");
  if (type == RewardTypes::HC) show(InternalIcons::HC, "event:/SFX/Rewards/ReceiveHC");
}

void RewardFloatingView::LoadIcon(const RewardItemBaseParams& reward) {
  const RewardTypes type = reward.RewardType();
  if (type == RewardTypes::Item || type == RewardTypes::DonationPackage || type == RewardTypes::InventoryItem) {
    const auto show = [this](Maybe<const DogItem> item) {
      if (item) LoadSprite(item->SpriteBundle, item->SpriteName, item->DefaultColor);
    };
    GetContainer().Get<DatabaseManager>().DogItems.GetItemAsync(reward.ItemID, {*this, show});
  } else if (const auto* piece = dynamic_cast<const RewardItemFurnitureParams*>(&reward)) {
    if (piece->Furniture) LoadSprite(piece->Furniture->GetIconBundle(), piece->Furniture->Icon);
  } else if (const auto* skin = dynamic_cast<const RewardItemDogSkinParams*>(&reward)) {
    LoadSkinIcon(skin->SkinCode());
  }
}

void RewardFloatingView::LoadSkinIcon(const std::string& skinCode) {
  // The code is copied because the answer may come when the caller's string has gone.
  const auto show = [this, skinCode](Maybe<const SkinDefinition> skin) {
    if (!skin) return Log::Plain("#Rewards# Invalid skin " + skinCode);
    LoadSkinSprite(GetContainer(), *skin, {*this, [this](const SpriteRef& sprite) { ShowIcon(sprite); }});
  };
  GetContainer().Get<DatabaseManager>().SkinDefinitions.GetItemAsync(skinCode, {*this, show});
}

void RewardFloatingView::LoadSprite(const std::string& bundle, const std::string& name, Color tint) {
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      bundle, name, {*this, [this, tint](const Asset<Sprite>& sprite) { ShowIcon(sprite, tint); }});
}

void RewardFloatingView::ShowIcon(SpriteRef sprite, Color tint) const {
  // An empty sprite leaves the picture that is there, such as the built-in one.
  if (!sprite) return;
  _rewardIcon->SetPicture(std::move(sprite));
  _rewardIcon->Tint = tint;
}

// Each waits a little by chance, so that several that come together don't pop up as one.
Task RewardFloatingView::Animate() {
  constexpr float ShownSeconds = 2;
  const float wait = Random::Looks().Range(0.f, 0.6f);
  // With a wait of 0.4 this is 2.4 seconds: the wait and the time until shrinking begins, without
  // the shrinking itself.
  GetContainer().Get<OngoingShow>().Last(wait + ShownSeconds);
  co_await Seconds(wait);
  if (!_audioEventID.empty()) _audioInterface->PlayOneShot(_audioEventID);
  Tween::Scale(Owner(), 1.25f, 0.5f, Ease::Linear);
  Tween::Scale(Owner(), 0.f, 0.5f, Ease::Linear).After(ShownSeconds);
  // Neither tween is awaited; growing ends after 0.5 seconds and shrinking after 2.5, well within
  // this time.
  co_await Seconds(4.5);
  // Listeners get a reference to the view, so they are told before it is destroyed.
  OnAnimationCompleted(*this);
  DestroySelf();
}

Handle<IRewardFloatingView> InGameRewardFloatingViewFactory::Create(
    std::shared_ptr<RewardItemBaseParams> rewardParams) {
  // Initialise looks for the reward in the copy's container, so it is bound there. The captured
  // pointer shares ownership and keeps the reward alive as long as the binding.
  const auto bind = [&](Container& own) {
    own.BindMade<RewardItemBaseParams>([rewardParams] { return rewardParams; });
  };
  return _view.Copy(*_parent, bind).Get<IRewardFloatingView>();
}
