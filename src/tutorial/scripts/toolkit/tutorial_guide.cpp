/*
 * Hands the lessons' instructions to the guidance services of the sanctuary scene. FindAtHome is
 * the gate for them: elsewhere it yields null and the call ends without effect. The pointing
 * methods differ only in the fallbacks that they put around the wanted targets, and Show submits
 * the result as one ordered set. Text also records its line in the player's tutorial data, and
 * Avatar ties what follows a guide to the step that was running when the guide was called.
 */
#include "tutorial/scripts/toolkit/tutorial_guide.h"

#include "app/state/game_server_data.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "ui/scenes/i_scene_loader.h"

using enum GuidanceTargetName;

namespace {

const Pointer EndDecorating{CLOSE_DOG_INV, "DECORATE"}, HouseDoor{KITCHEN_DOOR, TUTORIAL_END_ZONE};

}  // namespace

// Null outside the sanctuary, even if the container has the service, so each caller has to test
// the result.
template <class Service>
Maybe<Service> TutorialGuide::FindAtHome() const {
  return _container.Get<ISceneLoader>().IsInSanctuary() ? _container.Find<Service>() : nullptr;
}

// Nearly all lessons are given in the house: whoever has strayed into the garden is shown the door back. While the
// player decorates, neither dogs nor the room's spots can be touched, and any drawer lies on the HUD's lower buttons.
void TutorialGuide::Point(std::vector<Pointer> ways) const {
  // Order is priority. Point({KITCHEN_DOOR}) becomes EndDecorating, KITCHEN_DOOR, HouseDoor,
  // CLOSE_DOG_INV. An empty list is fine too: the hand then just leads back to the house with its
  // drawers closed.
  ways.insert(ways.begin(), EndDecorating);
  ways.insert(ways.end(), {HouseDoor, CLOSE_DOG_INV});
  Show(ways);
}

// EndDecorating is left out, as it would lead the player away from the very mode in which pieces
// are placed. If the piece can't be seen, the button of the furniture list is next.
void TutorialGuide::PointAtPiece(const Pointer& piece) const {
  Show({piece, HUD_FURNITURE_INV, HouseDoor, CLOSE_DOG_INV});
}

void TutorialGuide::LeadToDogs(std::string_view zoneID) const {
  Show({EndDecorating, zoneID.empty() ? HouseDoor : Pointer(KITCHEN_DOOR, zoneID)});
}

// A list of furniture that is folded away has its buttons below the screen.
void TutorialGuide::Show(const std::vector<Pointer>& ways) const {
  const auto hand = FindAtHome<IGuidanceTargetManager>();
  if (!hand) return;
  // Targets count as one set between this call and FinaliseGuidanceSet. The folded list goes ahead
  // of the ways, and the crosses of windows come last, for when nothing else can be reached.
  hand->StartNewGuidanceSet();
  hand->AddGuidanceTarget(GuidanceTargetID(HUD_FURNITURE_INV, "FOLDED"), GuidanceType::TAP);
  for (const Pointer& way : ways) hand->AddGuidanceTarget(way.Target, way.Type);
  for (const GuidanceTargetName cross : WindowCrosses) hand->AddGuidanceTarget(NameOf(cross), GuidanceType::TAP);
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

// The step name should be the one given to AddStep, since the delayed page depends on that step
// still running.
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
  // The step's address is only compared, never followed, so it does no harm if the step is gone by
  // then. If no step runs either now or later, both are null and the continuation runs. Without
  // guidance it is not called at all, so nothing that a lesson can't do without belongs in it.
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
