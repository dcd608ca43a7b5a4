/*
 * Keeps the mask of active buttons in the saved game's data and merges unlocks into it by name.
 * HandleSetupComplete brings in what is already unlocked, HandleUnlock what comes later. Of these
 * methods only UnlockButton can clear bits, and only it saves and raises the event.
 */
#include "ui/hud/button_manager.h"

#include "app/state/game_server_data.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "quests/model/unlock_manager.h"
#include "ui/hud/button_masks.h"

namespace {

constexpr const char* NameOfAll = "AllButtons";  // only single bits have names that can be looked up

}  // namespace

ButtonManager::ButtonManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()), _unlockManager(container.Get<UnlockManager>()) {
  auto& unlocks = container.Get<UnlockManager>();
  unlocks.OnSetupComplete.Add<&ButtonManager::HandleSetupComplete>(*this);
  unlocks.OnUnlock.Add<&ButtonManager::HandleUnlock>(*this);
}

void ButtonManager::HandleSetupComplete() {
  for (const ButtonIDs button : AllValues<ButtonIDs>())
    if (_unlockManager.IsUnlocked(NameOf(button), false)) _gameServerData.GameplayData.ActiveButtons |= button;
  if (_unlockManager.IsUnlocked(NameOfAll, false)) HandleUnlock(NameOfAll);
}

void ButtonManager::HandleUnlock(const std::string& id) {
  // Unlocks of other things arrive here too; an id that names no button parses to nothing and
  // leaves the mask alone.
  const auto button =
      ToLower(id) == ToLower(NameOfAll) ? ButtonIDs::AllButtons : ParseEnum<ButtonIDs>(id, EnumReading::IgnoreCase);
  if (button) _gameServerData.GameplayData.ActiveButtons |= *button;
}

bool ButtonManager::IsButtonActive(ButtonIDs button) const {
  return HasAll(ActiveButtons(), button) || _unlockManager.IsUnlocked(NameOf(button), false);
}

ButtonIDs ButtonManager::ActiveButtons() const { return _gameServerData.GameplayData.ActiveButtons; }

void ButtonManager::UnlockButton(ButtonIDs buttonID, bool isUnlocked) {
  ButtonIDs& active = _gameServerData.GameplayData.ActiveButtons;
  // Taking SHOP (0x10) from 0x12 leaves 0x02, PROFILE.
  active = isUnlocked ? active | buttonID : active & ~buttonID;
  _gameServerData.SaveState(false);
  OnActiveButtonsChanged(active);
}
