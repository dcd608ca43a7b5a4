/*
 * Shows the tutorial's guidance without playing up to it: its texts, the pointing hand and the
 * darkening, each through a service of the current scene. For the hand and the darkening, a line
 * without words takes away what an earlier one has shown. `nod` and `touch` work the other way
 * round and play the part of the player, with taps sent through script.Do.
 */
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "tutorial/view/interfaces/i_guidance_target.h"

namespace {

template <class Service>
Service& Get() {
  return Scenes::Current().GetContainer().Get<Service>();
}

// The first word chooses the form, and a word that is none of the three throws before anything is
// shown.
void ShowGuidance(const Words& words) {
  auto& guidance = Get<GuidanceController>();
  const std::string id = words.size() > 1 ? words[1] : "";
  if (words[0] == "page")
    guidance.ShowGuidance(id);
  else if (words[0] == "line")
    guidance.ShowGuidanceText(id);
  else if (words[0] == "guide")
    guidance.ShowGuidanceAvatar(id);
  else
    throw ArgumentError("Guidance is a page, a line or a guide", words[0]);
}

void Point(const Words& words) {
  auto& pointer = Get<IGuidanceTargetManager>();
  if (words.empty()) return pointer.ClearGuidanceTargets();
  // A missing word means a tap. Only a word that can't be read leaves this empty, so words[1]
  // surely exists for the error.
  const auto type = words.size() > 1 ? ParseEnum<GuidanceType>(words[1], EnumReading::IgnoreCase) : GuidanceType::TAP;
  if (!type) throw ArgumentError("The hand can tap, drag and rub", words[1]);
  pointer.SetGuidanceTarget(words[0], *type);
}

void Darken(const Words& words) {
  auto& blackout = Get<IGuidanceBlackoutManager>();
  if (words.empty()) return blackout.ClearGuidanceTargets();
  // Set before the target, so that the very first tap already finds it. The tap has to end the
  // darkening here, because no step of a tutorial is waiting to do so.
  blackout.OnClickCallback = [&blackout] { blackout.ClearGuidanceTargets(); };
  blackout.SetGuidanceTarget(words[0]);
}

void HearGuideOut(Script& script) {
  constexpr int32_t MostPages = 9;
  // The guide is looked for again before each tap, as any page may be the last. The limit keeps
  // one that doesn't go from holding the script for ever: it gives up after nine taps, a second
  // apart.
  for (int32_t page = 0; page < MostPages && Scenes::FindObject("GuidanceAvatarUI"); ++page) {
    script.Do("tap GuidanceAvatarUI/FullScreenButton");
    script.RunSeconds(1);
  }
}

std::string Touch(Script& script, const std::string& id) {
  const auto target = Get<IGuidanceTargetRegistry>().GetGuidanceByID(id);
  // A target can be registered while it is hidden, and a tap on it would then reach nothing or
  // something else.
  if (!target || !target->IsActiveInHierarchy()) throw InvalidOperationError("There is no " + id + " to be seen");
  return script.Do("tap " + target->GetTransform().Path());
}

void AddGuidanceLines(Script& script) {
  script.Add("guidance", "page|line|guide [ID]", "shows a row of the table Guidance; a line without an id goes",
             ShowGuidance);
  script.Add("nod", "", "hears a guide out", [&script](const Words&) { HearGuideOut(script); });
  script.Add("point", "[TARGET] [tap|drag|rub]", "the guiding hand points there, or goes", Point);
  script.Add("touch", "TARGET", "taps where the hand would point: KITCHEN_BAKE",
             [&script](const Words& words) { return Touch(script, words[0]); });
  script.Add("blackout", "[TARGET]", "darkens all around it until a tap, or ends that", Darken);
}
const Script::Lines guidanceLines(AddGuidanceLines);

}  // namespace
