#include "tutorial/scripts/toolkit/tutorial_guide.h"

#include "app/state/game_server_data.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "ui/hud/input_controller.h"

template <class Service>
Maybe<Service> TutorialGuide::FindAtHome() const {
  return _container.Find<InputController>() ? _container.Find<Service>() : nullptr;
}

// Nearly all lessons are given in the house: whoever has strayed into the garden is shown the door back. While the
// player decorates, neither dogs nor the room's spots can be touched, and any drawer lies on the HUD's lower buttons. A
// list of furniture that is folded away has its buttons below the screen.
void TutorialGuide::Point(std::initializer_list<Pointer> pointers, bool isDrawerNeeded, std::string_view zoneID) const {
  using enum GuidanceTargetName;
  static const Pointer Unfold{HUD_FURNITURE_INV, "FOLDED"}, EndDecorating{CLOSE_DOG_INV, "DECORATE"};
  const auto hand = FindAtHome<IGuidanceTargetManager>();
  if (!hand) return;
  const auto add = [&](const Pointer& pointer) { hand->AddGuidanceTarget(pointer.Target, pointer.Type); };
  hand->StartNewGuidanceSet();
  add(Unfold);
  if (pointers.size() == 0 || !pointers.begin()->Target.starts_with(NameOf(FURN_INV_STUB))) add(EndDecorating);
  for (const Pointer& pointer : pointers) add(pointer);
  add({KITCHEN_DOOR, zoneID.empty() ? TUTORIAL_END_ZONE : zoneID});
  if (!isDrawerNeeded) add(CLOSE_DOG_INV);
  hand->FinaliseGuidanceSet();
}

void TutorialGuide::PointAt(Maybe<const IGuidableObject> view) const {
  if (const auto hand = FindAtHome<IGuidanceTargetManager>()) hand->SetHint(view);
}

void TutorialGuide::Text(std::string_view guidanceID) const {
  const auto guidance = FindAtHome<GuidanceController>();
  if (!guidance) return;
  _container.Get<GameServerData>().TutorialData.LatestLine = guidanceID;
  guidance->ShowGuidanceText(guidanceID);
}

void TutorialGuide::Help(const std::string& guidanceID, std::string stepName) const {
  Text(guidanceID);
  if (const auto guidance = FindAtHome<GuidanceController>())
    guidance->ShowGuidanceDelayed(guidanceID, std::move(stepName));
}

void TutorialGuide::Window(std::string_view guidanceID) const {
  if (const auto guidance = FindAtHome<GuidanceController>()) guidance->ShowGuidance(guidanceID);
}

void TutorialGuide::Avatar(std::string_view guidanceID, std::function<void()> then) {
  const auto guidance = FindAtHome<GuidanceController>();
  if (!guidance) return;
  const auto goOn = [this, step = RunningStep().Get(), then = std::move(then)] {
    if (RunningStep().Get() == step) then();
  };
  guidance->ShowGuidanceAvatar(guidanceID, {*this, goOn});
}

Maybe<TutorialStep> TutorialGuide::RunningStep() const {
  const auto tutorial = _container.Get<ITutorialManager>().CurrentTutorial();
  return tutorial ? tutorial->CurrentStep() : nullptr;
}

void TutorialGuide::Blackout(std::string_view target) const {
  if (const auto blackout = FindAtHome<IGuidanceBlackoutManager>()) blackout->SetGuidanceTarget(target);
}

void TutorialGuide::ClearBlackout() const {
  if (const auto blackout = FindAtHome<IGuidanceBlackoutManager>()) blackout->ClearGuidanceTargets();
}
