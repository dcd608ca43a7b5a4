/*
 * Declares the panel through which the router works the HUD by way of IGameButtonPanelView. Its
 * state is small: the mask of buttons, the mask of alerts and the place of the close button.
 * Methods change one of these and then redraw what depends on it, so nothing should set them
 * without that refresh. Initialise has to run before ActivateButtons, which goes through the
 * entries made there, and it uses the button handles without testing them.
 */
#pragma once
#include <map>
#include <vector>

#include "engine/motion/clip_player.h"
#include "livestream/view/hud/live_stream_button_view.h"
#include "ui/buttons/button_view_selectable.h"
#include "ui/hud/panel/i_game_button_panel_view.h"

// The HUD: the bar of main buttons, the side buttons above its right end, and the small ones in the corners. A button
// that the player hasn't got yet isn't there, and the bar is as wide as its buttons need.
class GameButtonPanelView : public Component, public virtual IGameButtonPanelView {
 public:
  void ActivateButtons(ButtonIDs mask) override;
  Handle<IButtonView> GetButtonView(ButtonIDs id) const override;
  // This switches the whole object, while the hiding on wide screens works on the alpha group, so
  // neither undoes the other.
  void ToggleButtonsVisible(bool isVisible) override { Owner().SetActive(isVisible); }
  void ToggleSideButtonsVisible(bool isVisible) override;
  void PlayHUDMoveOut() override { MoveHUD(true); }
  void PlayHUDMoveIn() override { MoveHUD(false); }

  void ShowCloseButton(bool isVisible) override;
  void SetCloseButtonPosition(ButtonIDs id) override;
  // The call returns at once; the place changes when the task's wait is over.
  void DelaySetCloseButtonPosition(ButtonIDs id) override { Start(SetCloseButtonPositionLater(id)); }

  void ToggleBadge(ButtonIDs id, bool isVisible) override;
  // No animation is started directly. The alert is stored, and ShowAlerts picks the animation that
  // suits the close button.
  void PerformSpineAnimation(ButtonIDs id) override { SetAlert(id, true); }
  void StopSpineAnimation(ButtonIDs id) override { SetAlert(id, false); }
  void ShowOfflineIndicator(bool isOffline) override;

  void EnableDebugMenu(bool isEnabled) override { _debugButton->SetVisible(isEnabled); }
  void ToggleDebugButton(bool isVisible) override { _debugButton->SetVisible(isVisible); }
  void EnableResetButton(bool isEnabled) { _resetButton->SetVisible(isEnabled); }

  void AddPopBundleButton(const std::string& packID, Callback<> onTap) override;
  void RemoveExpiredBundleButton(const std::string& packID) override;
  void UpdateBundleButtonTimer(const std::string& packID, const std::string& text) override;

  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override;

 private:
  struct Entry {  // a button that the mask governs
    ButtonIDs ID;
    Handle<ButtonView> Button;
    SpriteRef Icon;  // its own, in place of the lock
  };
  void AddEntry(ButtonIDs id, const Handle<ButtonView>& button, Event<>& tapped);
  void Forward(const Handle<ButtonView>& button, Event<>& tapped);
  void ShowOnlyWhereWanted();
  void ArrangeBar();
  void ForgetCloseButtonPosition();
  void MoveHUD(bool isOut);
  void SetAlert(ButtonIDs id, bool isOn);
  void ShowAlerts();
  Task SetCloseButtonPositionLater(ButtonIDs id);

  Handle<ButtonView> _shopButton, _computerButton, _woofBookButton, _profileButton;
  Handle<LiveStreamButtonView> _liveStreamButton;
  Handle<ButtonViewSelectable> _foodButton, _toyInvButton, _decorateButton;
  Handle<ButtonView> _settingsButton, _shelfButton, _newsButton, _snapshotButton, _questsButton, _debugButton,
      _resetButton, _closeButton;
  Handle<ClipPlayer> _hudParent;
  Handle<Object> _bar, _backing, _closeCaption, _offlineIndicator, _leftButtons;
  SpriteRef LockSprite;
  // This is an upper limit; ArrangeBar goes below it when the screen is too narrow.
  float _widestSpacing = 258;  // of the bar's buttons, when there are few

  std::vector<Entry> _entries;
  // Until the first ActivateButtons the mask is empty, so showing the side buttons shows none of
  // them.
  ButtonIDs _cachedMask = ButtonIDs::None, _alerts = ButtonIDs::None;
  // None asks ArrangeBar to choose the middle of the bar.
  ButtonIDs _closeButtonPlace = ButtonIDs::None;
  // The views point to string literals, so they may be kept. A button without an entry compares as
  // empty, and its first animation is set.
  std::map<ButtonIDs, std::string_view> _playing;  // by the buttons' figures
  // The HUD starts in place, so a move in before any move out does nothing.
  bool _isMovedOut = false;
  Handle<TextButtonView> _bundleButton;

  DESCRIBE(_shopButton, _computerButton, _liveStreamButton, _woofBookButton, _profileButton, _foodButton, _toyInvButton,
           _decorateButton, _settingsButton, _shelfButton, _newsButton, _snapshotButton, _questsButton, _debugButton,
           _resetButton, _closeButton, _hudParent, _bar, _backing, _closeCaption, _offlineIndicator, _leftButtons,
           LockSprite, _widestSpacing)
};
