/*
 * Ties a FurnitureLocation to the object that shows it. SetFurniture listens for moves and for
 * changes of the background's width, fits the touch area and selection frame to the picture, then
 * loads and places the piece. Both events lead back to Place, which sets position, mirroring, name
 * and drawing order together. The switch writes its state back into the location, so that outlasts
 * the view.
 */
#include "world/view/furniture/furniture_item_view.h"

#include "app/audio/i_audio_interface.h"
#include "engine/core/log/log.h"
#include "engine/core/values/random.h"
#include "engine/motion/tween.h"
#include "world/model/furniture_looks.h"
#include "world/model/map_manager.h"
#include "world/view/camera/click_toggle_component.h"
#include "world/view/interfaces/i_furniture_view.h"
#include "world/view/view_constants.h"

using ViewConstants::FurnitureRenderOrder;

namespace {

constexpr Color BlockedTint{1, 0, 0, 1};
constexpr float FrameMargin = 14;  // the selection frame's line lies so far within its picture

bool IsCollectableBox(const std::string& id) {
  // Both parts must occur in the ID, in either order.
  return id.find("Special_Box") != id.npos && id.find("Collectable") != id.npos;
}

}  // namespace

void FurnitureItemView::Initialise(Container& container) {
  _mapManager = &container.Get<MapManager>();
  _furnitureView = &container.Get<IFurnitureView>();
}

void FurnitureItemView::SetFurniture(std::shared_ptr<FurnitureLocation> piece) {
  _furnitureLocation = std::move(piece);
  // Without a definition the piece is kept, but nothing is listened to, fitted or placed.
  if (!_furnitureLocation->Definition)
    return Log::Error(Format("Unable to load Furniture with NULL definition {0}", {ToString()}));
  _furnitureLocation->OnPositionChanged.Add<&FurnitureItemView::HandlePositionChanged>(*this);
  _furnitureView->OnBackgroundWidthChanged.Add<&FurnitureItemView::Place>(*this);
  SetSelected(false);
  FitAroundPicture();
  LoadFurniture(_furnitureLocation->Definition);
}

void FurnitureItemView::FitAroundPicture() {
  // The touch area takes the sprite's local bounds unchanged, which works because both sit on the
  // same object.
  const Rect bounds = _collider->Area = _spriteRenderer->LocalBounds();
  // The corner goes by way of world space, from the sprite's own space into the piece's. The seats
  // below end in that same space.
  const Vector2 corner = Owner().ToLocal(_spriteRenderer->Owner().ToWorld({bounds.x, bounds.y}));
  FurnitureLooks::Look look{{corner.x, corner.y, bounds.width, bounds.height}, {}};
  for (const Handle<Object>& spot : _dogSpots) look.Seats.push_back(Owner().ToLocal(spot->Position()));
  GetContainer().Get<FurnitureLooks>().Note(_furnitureLocation, std::move(look));
  // The look is noted before this check, so a missing frame costs only the frame.
  if (!_furnitureSelectionBox) return Log::Warning("Missing furniture selection box for " + ToString());
  _furnitureSelectionBox->Owner().SetPosition(_spriteRenderer->Owner().ToWorld(bounds.Center()));
  // The margin counts on both sides: a picture of 100 by 80 gets a frame of 128 by 108.
  _furnitureSelectionBox->Size = {bounds.width + 2 * FrameMargin, bounds.height + 2 * FrameMargin};
}

void FurnitureItemView::LoadFurniture(Maybe<const FurnitureDefinition> row) {
  // Beyond this check the row only decides about the pumping clip. Place reads the location, so
  // SetFurniture must have stored one first.
  if (!row) return;
  _isZoneLeftAligned = _mapManager->IsZoneLeftAligned();
  Place();
  StopAnimation();
  if (IsCollectableBox(row->ID)) RandomDelayPlayAnimation("Box@Pump");
}

void FurnitureItemView::Place() {
  Vector2 position = _mapManager->GetWorldPosition(_furnitureLocation->Position.x, _furnitureLocation->Position.y);
  // In a left-aligned zone, a map x of -300 with a background 1000 wide becomes 700. The width can
  // change later, which is why Place is also bound to that event.
  if (_isZoneLeftAligned) position.x += _furnitureView->GetBackgroundWidth();
  Owner().SetLocalPosition(position);
  // Mirrored only if the zone's side differs from the one the piece was drawn for.
  if (_isZoneLeftAligned != _isAlignedLeft) Owner().SetLocalScale({-1, 1, 1});
  Owner().Name = ToString();
  UpdateSortingOrder();
}

void FurnitureItemView::UpdateSortingOrder() {
  const int32_t order = SortOrder();
  for (const RendererData& data : _renderData) {
    // Layers keep their order among themselves: with the piece at 500, a layer with SortingOrder 2
    // gets 502.
    data.Renderer->Order = order + data.SortingOrder;
    if (_furnitureLocation->Definition->IsRug()) data.Renderer->Layer = SortingLayer::Named("Rugs");
  }
}

// The switch shows what was stored, and from then on stores what it shows.
void FurnitureItemView::OnStart() {
  const Handle<ClickToggleComponent> toggle = Owner().Get<ClickToggleComponent>();
  if (!toggle || !_furnitureLocation) return;
  // The stored state is set before the listeners are added, so restoring it doesn't play the
  // switch's sound.
  toggle->SetToggled(_furnitureLocation->IsLit);
  toggle->On.Add([this] { HandleSwitched(true); });
  toggle->Off.Add([this] { HandleSwitched(false); });
}

void FurnitureItemView::HandleSwitched(bool isOn) {
  _furnitureLocation->IsLit = isOn;
  GetContainer().Get<IAudioInterface>().PlayOneShot(isOn ? "event:/SFX/UI/DeskLampOn" : "event:/SFX/UI/DeskLampOff");
}

void FurnitureItemView::OnClick(Touch&) { OnButtonTap(); }

// --- in decorate mode

void FurnitureItemView::SetSelected(bool isSelected) {
  if (_furnitureSelectionBox) _furnitureSelectionBox->Owner().SetActive(isSelected);
  _dragEnabler->EnableDragging(isSelected);
}

void FurnitureItemView::HandlePositionChanged(FurnitureLocation&, Vector2) {
  Place();
  // A move clears the red tint, so whoever finds the new place blocked must tint the piece after
  // moving it.
  SetSpriteBlocked(false);
}

void FurnitureItemView::SetSpriteBlocked(bool isBlocked) {
  for (const RendererData& data : _renderData) data.Renderer->Tint = isBlocked ? BlockedTint : Color();
}

// --- clips

// So that boxes side by side don't keep time.
void FurnitureItemView::RandomDelayPlayAnimation(std::string clip) {
  // At most one clip waits at a time; a newer request replaces the one before it.
  _delayedAnimation.Stop();
  _delayedAnimation = Start(PlayAfter(Random::Looks().Range(0.f, 1.f), std::move(clip)));
}

Task FurnitureItemView::PlayAfter(float seconds, std::string clip) {
  co_await Seconds(seconds);
  _animClips->AddClip(clip);
  _animClips->Play(clip);
}

void FurnitureItemView::StopAnimation() {
  // A clip that is still waiting must be stopped too, or it would start after this.
  _delayedAnimation.Stop();
  _animClips->Stop();
  // Scale and rotation go back to rest, whatever the clip had made of them.
  _animClips->Owner().SetLocalScale(1);
  _animClips->Owner().SetLocalRotation(0);
}

// An unpacked box folds up before the player's eyes.
void FurnitureItemView::DestroySelf() {
  constexpr float FoldTime = 0.3f;
  // Other pieces, and a view that never got a location, go at once.
  if (!_furnitureLocation || !IsCollectableBox(_furnitureLocation->FurnitureID)) return Owner().Destroy();
  StopAnimation();
  // The area is emptied first, so the box can't be touched while it folds.
  _collider->Area = {};
  Tween::Scale(_animClips->Owner(), 0, FoldTime, Ease::InBack).Then({*this, [this] { Owner().Destroy(); }});
}

// --- what others ask

int32_t FurnitureItemView::InstanceID() const { return _furnitureLocation ? _furnitureLocation->InstanceID : 0; }

// Rugs and other furniture use the same position and differ only in the render order handed on.
int32_t FurnitureItemView::SortOrder() const {
  const bool isRug = _furnitureLocation->Definition->IsRug();
  return ViewConstants::CalcSortOrder(_furnitureLocation->SortPosition(),
                                      isRug ? FurnitureRenderOrder::Rug : FurnitureRenderOrder::Furniture);
}

int32_t FurnitureItemView::SortOrderFront() const {
  return ViewConstants::CalcSortOrder(_furnitureLocation->SortPosition(), FurnitureRenderOrder::Furniture2Layer);
}

Handle<IGuidanceTargetCore> FurnitureItemView::GetGuidanceTarget() const {
  const Handle<Object> target = Owner().Find("FurnitureRenderer/GuidanceTarget");
  // The target is optional in a template; without it the answer is null.
  return target ? target->Get<IGuidanceTargetCore>() : nullptr;
}

std::string FurnitureItemView::ToString() const {
  // Works without a location too, so it can be used in error messages.
  return "FurnitureItemView(" + (_furnitureLocation ? _furnitureLocation->ToString() : "NULL Location") + ")";
}
