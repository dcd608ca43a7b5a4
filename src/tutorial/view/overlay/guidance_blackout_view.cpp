/*
 * Keeps one copy of the blackout template over the first target in the manager's list that can be
 * seen. A change of that list is looked at right away, a change in the registry only after the
 * base class's delay. Both end in Recheck, which replaces the copy when the choice has changed,
 * while Place moves, sizes and turns it in each late update.
 */
#include "tutorial/view/overlay/guidance_blackout_view.h"

#include "engine/scene/layout/rect_transform.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "ui/buttons/i_button_view.h"

void GuidanceBlackoutView::Initialise(Container& container) {
  GuidanceOverlay::Initialise(container);
  _manager = &container.Get<IGuidanceBlackoutManager>();
  _registry = &container.Get<IGuidanceBlackoutTargetRegistry>();
  _interactionEventManager = &container.Get<InteractionEventManager>();
}

void GuidanceBlackoutView::OnCreate() {
  _manager->OnTargetsChanged.Add<&GuidanceBlackoutView::HandleTargetsChanged>(*this);
  _registry->OnRegistryChanged.Add<&GuidanceBlackoutView::RecheckSoon>(*this);
}

void GuidanceBlackoutView::HandleTargetsChanged(const std::vector<std::string>& ids) {
  // With no callback set the canvas goes deaf and touches reach what lies below. An empty list
  // leaves the flag as it was.
  if (!ids.empty()) _canvas->IsDeaf = !_manager->OnClickCallback;
  Recheck();
}

void GuidanceBlackoutView::Recheck() {
  const std::vector<std::string> ids = _manager->CurrentTargets();
  const std::size_t first = FirstShown(ids, *_registry);
  // Holds both for an empty list and for one in which no target can be seen.
  if (first == ids.size()) return RemoveBlackout();
  const Handle<IGuidanceBlackoutTarget> target = _registry->GetGuidanceByID(ids[first]);
  // Without this, every recheck would build the same blackout again and restart its glide.
  if (target == _currentTarget && ids[first] == _targetString) return;

  // Must come before MakeBlackout, which destroys the object whose position the glide starts from.
  BeginGlide(_spawnedGuidance);
  MakeBlackout();
  // Set only now, because MakeBlackout clears it by way of RemoveBlackout.
  _currentTarget = target;
  _targetString = ids[first];
  if (const Handle<Object> cutout = _spawnedGuidance->Find("Rotator/Cutout"); cutout && target->GetMaskSprite()) {
    cutout->Get<Image>()->SetPicture(target->GetMaskSprite());
    // A target with 2 pixels per unit gets a border scale of 0.5.
    cutout->Get<Image>()->BorderScale = 1 / target->GetMaskPixelsPerUnit();
  }
  Place();
}

// The hole goes on from the size that it had; the first one closes in from the template's.
void GuidanceBlackoutView::MakeBlackout() {
  Object& blackout = _blackoutGuidancePrefab.Copy(_canvas->Owner());
  // The old copy is still needed for its size here, so it is removed only afterwards, and before
  // _spawnedGuidance names the new one.
  if (_spawnedGuidance) blackout.GetRect()->SetSize(_spawnedGuidance->GetRect()->Size());
  RemoveBlackout();
  _spawnedGuidance = &blackout;
  if (const Handle<IButtonView> button = blackout.GetInChildren<IButtonView>())
    button->OnButtonTap.Add<&GuidanceBlackoutView::HandleTap>(*this);
}

void GuidanceBlackoutView::RemoveBlackout() {
  if (_spawnedGuidance) _spawnedGuidance->Destroy();
  _currentTarget = nullptr;
}

void GuidanceBlackoutView::Place() {
  if (!_spawnedGuidance) return;
  _spawnedGuidance->SetActive(!_manager->HideGuidance);
  // When the target vanishes, the hole stays where it was until a recheck chooses again.
  if (!_manager->HasTarget() || !IsValid(_currentTarget)) return;
  std::array<Vector2, 4> corners = _currentTarget->GetRectTransform().WorldCorners();
  for (Vector2& corner : corners) corner = OnCanvas(corner);
  // Corner 1 lies above corner 0 and corner 3 beside it. Corners (0,0), (0,50), (100,50), (100,0)
  // give a size of 100 by 50, the middle (50,25) and no turn.
  const Vector2 size{Distance(corners[0], corners[3]), Distance(corners[0], corners[1])};
  const float share = GlideShare();
  RectTransform& hole = *_spawnedGuidance->GetRect();
  // Size and turn start from their present values in each frame, the position from the fixed
  // _glideStart. Once the share is 1, all three follow the target exactly.
  hole.SetSize(Lerp(hole.Size(), size, share));
  _spawnedGuidance->SetLocalPosition(Lerp(_glideStart, Lerp(corners[0], corners[2], 0.5f), share));
  _spawnedGuidance->SetLocalRotation(
      TurnTowards(_spawnedGuidance->LocalRotation(), TurnOf(corners[1] - corners[0]), share));
}

void GuidanceBlackoutView::HandleTap(IButtonView&) {
  if (_interactionEventManager)
    _interactionEventManager->ObserveInteraction(InteractionIDs::BLACKOUT_GUIDANCE_CLOSED, 1);
  const Callback<> onClick = _manager->OnClickCallback;  // which may put another in its place
  onClick();
}
