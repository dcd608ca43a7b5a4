// The HUD with all its buttons.
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "quests/model/unlock_manager.h"
#include "tools/drive/script.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/input_controller.h"

namespace {

Container& Services() { return Scenes::Current().GetContainer(); }

// With the notice board the events would begin, and their popups come first: that is left to `event`.
ButtonIDs ButtonsToUnlock(const Script& script) {
  const auto& events = script.Game().GetOptions().Events;
  using enum ButtonIDs;
  return events && events->empty() ? AllButtons : AllButtons & ~NOTICEBOARD;
}

void AddHudLines(Script& script) {
  script.Add("hud", "[BUTTON]", "unlocks all buttons; then triggers this one: KITCHEN", [&script](const Words& words) {
    auto& router = Services().Get<InputController>();
    Services().Get<UnlockManager>().UnlockMilestoneTemp("LiveStream");
    Services().Get<ButtonManager>().UnlockButton(ButtonsToUnlock(script), true);
    if (!words.empty()) {
      const std::optional<ButtonIDs> button = ParseEnum<ButtonIDs>(words[0]);
      if (!button) throw InvalidOperationError("There is no such button");
      router.TriggerButton(*button);
    }
    script.RunSeconds(0.5);
  });
}

const Script::Lines hudLines(AddHudLines);

}  // namespace
