#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "ui/buttons/i_button_view.h"
#include "ui/hud/button_ids.h"
#include "ui/i_view.h"

// The HUD's buttons. It shows and reports; the router decides.
struct IGameButtonPanelView : virtual IView {
  Event<> OnShopButtonTapDown, OnProfileButtonTapDown, OnWoofBookButtonTapDown, OnDebugButtonTapDown,
      OnSettingsButtonTapDown, OnShelfButtonTapDown, OnNewsButtonTapDown, OnSnapshotModeButtonTapDown,
      OnComputerButtonTapDown, OnQuestButtonTapDown, OnDecorateButtonTapDown, OnCloseButtonTapDown,
      OnCameraButtonTapDown, OnToyButtonTapDown, OnLiveStreamButtonTapDown, OnGameResetRequested,
      OnMilestoneChecklistTapDown, OnFoodTapDown, OnToyInvTapDown;

  virtual void ActivateButtons(ButtonIDs mask) = 0;
  // Of the bar and the side; EXIT is the close button.
  virtual Handle<IButtonView> GetButtonView(ButtonIDs id) const = 0;
  virtual void ToggleButtonsVisible(bool isVisible) = 0;  // the whole panel
  virtual void ToggleSideButtonsVisible(bool isVisible) = 0;
  virtual void PlayHUDMoveOut() = 0;  // the bar makes way for a drawer
  virtual void PlayHUDMoveIn() = 0;

  virtual void ShowCloseButton(bool isVisible) = 0;       // in place of the side buttons
  virtual void SetCloseButtonPosition(ButtonIDs id) = 0;  // onto that button
  virtual void DelaySetCloseButtonPosition(ButtonIDs id) = 0;

  virtual void ToggleBadge(ButtonIDs id, bool isVisible) = 0;
  virtual void PerformSpineAnimation(ButtonIDs id) = 0;  // the button calls for attention
  virtual void StopSpineAnimation(ButtonIDs id) = 0;
  virtual void ShowOfflineIndicator(bool isOffline) = 0;

  virtual void EnableDebugMenu(bool isEnabled) = 0;
  virtual void ToggleDebugButton(bool isVisible) = 0;

  // One offer at a time.
  virtual void AddPopBundleButton(const std::string& packID, Callback<> onTap) = 0;
  virtual void RemoveExpiredBundleButton(const std::string& packID) = 0;
  virtual void UpdateBundleButtonTimer(const std::string& packID, const std::string& text) = 0;
};
