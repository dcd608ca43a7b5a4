#include "tutorial/scripts/toolkit/tutorial_guide.h"

#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"

// All lessons are given in the house: whoever has strayed into the garden is shown the door back. While the player
// decorates, neither dogs nor the room's spots can be touched, and any drawer lies on the HUD's lower buttons.
void TutorialGuide::Point(std::initializer_list<Pointer> pointers, bool isDrawerNeeded) const {
  using enum GuidanceTargetName;
  static const Pointer EndDecorating{CLOSE_DOG_INV, "DECORATE"}, WayHome{KITCHEN_DOOR, TUTORIAL_END_ZONE};
  const auto hand = _container.Find<IGuidanceTargetManager>();
  if (!hand) return;
  const auto add = [&](const Pointer& pointer) { hand->AddGuidanceTarget(pointer.Target, pointer.Type); };
  hand->StartNewGuidanceSet();
  if (!pointers.begin()->Target.starts_with(NameOf(FURN_INV_STUB))) add(EndDecorating);
  for (const Pointer& pointer : pointers) add(pointer);
  add(WayHome);
  if (!isDrawerNeeded) add(CLOSE_DOG_INV);
  hand->FinaliseGuidanceSet();
}

void TutorialGuide::PointAt(Maybe<const IGuidableObject> view) const {
  if (const auto hand = _container.Find<IGuidanceTargetManager>()) hand->SetHint(view);
}

void TutorialGuide::ClearPointers() const {
  if (const auto hand = _container.Find<IGuidanceTargetManager>()) hand->ClearGuidanceTargets();
}

void TutorialGuide::Text(std::string_view guidanceID) const {
  if (const auto guidance = _container.Find<GuidanceController>()) guidance->ShowGuidanceText(guidanceID);
}

void TutorialGuide::Help(const std::string& guidanceID, std::string stepName) const {
  Text(guidanceID);
  if (const auto guidance = _container.Find<GuidanceController>())
    guidance->ShowGuidanceDelayed(guidanceID, std::move(stepName));
}

void TutorialGuide::Window(std::string_view guidanceID) const {
  if (const auto guidance = _container.Find<GuidanceController>()) guidance->ShowGuidance(guidanceID);
}

void TutorialGuide::Avatar(std::string_view guidanceID, std::function<void()> then) {
  if (const auto guidance = _container.Find<GuidanceController>())
    guidance->ShowGuidanceAvatar(guidanceID, {*this, std::move(then)});
}

void TutorialGuide::Blackout(std::string_view target) const {
  if (const auto blackout = _container.Find<IGuidanceBlackoutManager>()) blackout->SetGuidanceTarget(target);
}

void TutorialGuide::ClearBlackout() const {
  if (const auto blackout = _container.Find<IGuidanceBlackoutManager>()) blackout->ClearGuidanceTargets();
}
