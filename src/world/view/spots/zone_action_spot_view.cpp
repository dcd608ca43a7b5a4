/*
 * Turns a spot's row into a tappable picture and passes taps on as events. Initialise finds the
 * services and the parts of its own object, SetZoneActionSpot then places the spot and fetches its
 * sprite, and the touch area follows from the sprite that arrives. The icon depends on the HUD
 * button instead and is updated whenever the active buttons change. Picture, touch box, label and
 * icons may be missing in places, as subclasses build their objects differently.
 */
#include "world/view/spots/zone_action_spot_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/world/zone_definition.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/objects/scene.h"
#include "tutorial/model/guidance_target_name.h"
#include "ui/hud/button_manager.h"
#include "world/view/atmosphere/light_switch.h"

namespace {

// Gives null when the spot has no child "Icon", which both callers check for.
Handle<Image> IconOf(const Object& spot) {
  const Handle<Object> icon = spot.Find("Icon");
  return icon ? icon->Get<Image>() : nullptr;
}

}  // namespace

void ZoneActionSpotView::Initialise(Container& container) {
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _buttonManager = &container.Get<ButtonManager>();
  _audioInterface = &container.Get<IAudioInterface>();
  _image = Owner().Get<SpriteView>();
  _collider = Owner().Get<TouchBox>();
  // The call is virtual, so a subclass that overrides HandleButtonsChanged is told without
  // subscribing itself.
  _buttonManager->OnActiveButtonsChanged.Add(*this, [this](ButtonIDs) { HandleButtonsChanged(); });
  if (AttentionButtonView) AttentionButtonView->OnButtonTap.Add<&ZoneActionSpotView::HandleOnAttentionTapped>(*this);
}

// --- its picture

void ZoneActionSpotView::Place(const ZoneActionSpot& spot) {
  // Keeps a pointer and no copy, so the row must outlive the view; later loads and SetVisible
  // still read it.
  _spot = &spot;
  Owner().Name = spot.SpotName;
  Owner().SetLocalPosition(Vector3{spot.PositionX, spot.PositionY, 0});
}

void ZoneActionSpotView::SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) {
  Place(spot);
  if (_image) _image->Order = spot.LayerOrder;
  if (spot.TapAction == "WARP_TO_ZONE")  // a door is known by where it leads
    _guidanceTarget->OverrideID(GuidanceTargetID(GuidanceTargetName::KITCHEN_DOOR, spot.TapActionModifier)).Register();
  if (spot.SpriteName.empty() || spot.SpriteBundle.empty()) {
    Log::Plain(Format("Invalid ZoneActionSpot({0}) => {1}|{2}", {spot.ToString(), spot.SpriteName, spot.SpriteBundle}));
    if (_image) _image->SetEnabled(false);
    // A row without a picture is complete at once, so that a caller waiting for its spots isn't
    // held up.
    return onComplete();
  }
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(spot.SpriteBundle, spot.SpriteName,
                                                       {*this, [this, onComplete](Asset<Sprite> sprite) {
                                                          // A missing sprite only logs a warning in here, so
                                                          // onComplete follows in both cases.
                                                          HandleSpriteLoaded(std::move(sprite));
                                                          onComplete();
                                                        }});
}

void ZoneActionSpotView::HandleSpriteLoaded(SpriteRef sprite) {
  if (!sprite)
    return Log::Warning("Unable to find ZoneActionSpot sprite called " + _spot->SpriteBundle + "-" + _spot->SpriteName +
                        " for Spot:" + _spot->ID);
  // SetSprite sets the touch area to the whole picture, so the smaller area of a listed part has
  // to be applied after it.
  SetSprite(std::move(sprite));
  const auto part = std::ranges::find(_tappedParts, _spot->SpriteName, &TappedPart::Sprite);
  if (part != _tappedParts.end()) _collider->Area = part->Area;
}

void ZoneActionSpotView::SetSprite(SpriteRef sprite) {
  if (!_image) return;
  _image->SetEnabled(true);
  _image->Picture = std::move(sprite);
  if (_spot) _image->Order = _spot->LayerOrder;
  // An empty sprite leaves the touch area as it was, there being no bounds to take.
  if (_image->Picture && _collider) _collider->Area = _image->LocalBounds();
}

// A lamp takes its glow along.
void ZoneActionSpotView::SetVisible(bool activeState) {
  Owner().SetActive(activeState);
  if (!_spot || _spot->TapAction != "TOGGLE_LIGHT") return;
  // For this tap action the modifier is the name of the light's object in the scene.
  if (const Handle<Object> lights = Scenes::FindObject(_spot->TapActionModifier)) lights->SetActive(activeState);
}

void ZoneActionSpotView::SetChildIconSprite(SpriteRef sprite) {
  if (const auto icon = IconOf(Owner())) icon->SetPicture(std::move(sprite));
}

SpriteRef ZoneActionSpotView::GetIconSprite() const {
  const auto icon = IconOf(Owner());
  return icon ? icon->Picture : SpriteRef();
}

void ZoneActionSpotView::UpdateText(const std::string& text) {
  const Handle<Object> name = Owner().Find("ObjectName");
  if (!name) return;
  name->Get<Label>()->SetText(text);
  // An empty text hides the label altogether, which is how the machines go without one.
  name->SetActive(!text.empty());
}

// --- taps

void ZoneActionSpotView::OnPointerClick() {
  if (LimitClick()) OnButtonTap(*this);
}

void ZoneActionSpotView::ToggleLight(const std::string& switchName) {
  const Handle<Object> object = Scenes::FindObject(switchName);
  // A switch that is missing or inactive is neither toggled nor heard. The sound follows the state
  // that ToggleLights returns.
  const Handle<LightSwitch> lights = object && object->IsActive() ? object->Get<LightSwitch>() : nullptr;
  if (!lights) return;
  _audioInterface->PlayOneShot(lights->ToggleLights() ? "event:/SFX/UI/DeskLampOn" : "event:/SFX/UI/DeskLampOff");
}

// --- attention

void ZoneActionSpotView::HandleButtonsChanged() { ShowAttention(_buttonManager->IsButtonActive(_associatedButton)); }

void ZoneActionSpotView::ShowAttention(bool isShown) {
  if (_attention) _attention->Owner().SetActive(isShown);
}

void ZoneActionSpotView::HandleOnAttentionTapped(IButtonView& button) {
  // The icon is a marker that can stand for a spot out of view. On screen its tap counts as a tap
  // on the spot; otherwise it asks for a move to the spot's position plus the marker's offset.
  if (_attention->IsOnScreen())
    OnButtonTap(button);
  else
    OnMoveRequested(Vector2(Owner().Position()) + _attention->SubjectOffset);
}
