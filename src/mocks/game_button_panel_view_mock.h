/*
 * Stands in for the panel of game buttons, so that a test can press them without a scene. Presses
 * go out through the trigger methods, which raise the interface's own events; whatever a
 * controller tells the panel to do is dropped.
 */
#pragma once
#include "ui/hud/panel/i_game_button_panel_view.h"

class GameButtonPanelViewMock : public Tracked, public virtual IGameButtonPanelView {
 public:
  void TriggerOnShopButtonTapDown() { OnShopButtonTapDown(); }
  /* Raises the profile event, for the interface has that name for this button. */
  void TriggerOnDogButtonTapDown() { OnProfileButtonTapDown(); }
  void TriggerOnDebugButtonTapDown() { OnDebugButtonTapDown(); }
  void TriggerOnSettingsButtonTapDown() { OnSettingsButtonTapDown(); }
  void TriggerOnComputerButtonTapDown() { OnComputerButtonTapDown(); }
  void TriggerOnQuestButtonTapDown() { OnQuestButtonTapDown(); }
  void TriggerOnCloseButtonTapDown() { OnCloseButtonTapDown(); }
  void TriggerOnWoofBookButtonTapDown() { OnWoofBookButtonTapDown(); }
  void TriggerOnDecorateButtonTapDown() { OnDecorateButtonTapDown(); }
  void TriggerOnCameraButtonTapDown() { OnCameraButtonTapDown(); }
  void TriggerOnToyButtonTapDown() { OnToyButtonTapDown(); }

  void ActivateButtons(ButtonIDs) override {}
  /* No button exists here, so code that asks for one has to cope with a null handle. */
  Handle<IButtonView> GetButtonView(ButtonIDs) const override { return nullptr; }
  void ToggleButtonsVisible(bool) override {}
  void ToggleSideButtonsVisible(bool) override {}
  void PlayHUDMoveOut() override {}
  void PlayHUDMoveIn() override {}
  void ShowCloseButton(bool) override {}
  void SetCloseButtonPosition(ButtonIDs) override {}
  void DelaySetCloseButtonPosition(ButtonIDs) override {}
  void ToggleBadge(ButtonIDs, bool) override {}
  void PerformSpineAnimation(ButtonIDs) override {}
  void StopSpineAnimation(ButtonIDs) override {}
  void ShowOfflineIndicator(bool) override {}
  void EnableDebugMenu(bool) override {}
  void ToggleDebugButton(bool) override {}
  /* The callback is not kept, so a bundle button can't be pressed through this mock. */
  void AddPopBundleButton(const std::string&, Callback<>) override {}
  void RemoveExpiredBundleButton(const std::string&) override {}
  void UpdateBundleButtonTimer(const std::string&, const std::string&) override {}
};
