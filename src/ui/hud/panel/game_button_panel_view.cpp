/*
 * Wires the HUD's buttons to the panel's events and decides which of them show, where they stand
 * and how they signal alerts. Initialise builds the entries; ActivateButtons then stores the mask
 * and locks, shows and arranges the buttons by it. Much follows from whether the close button is
 * visible: the side buttons, the rims, the alerts and, on a wide screen, the whole panel.
 * ShowCloseButton therefore refreshes them all.
 */
#include "ui/hud/panel/game_button_panel_view.h"

#include "app/settings/application_settings.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "quests/view/checklist/milestone_checklist_hud_button_factory.h"
#include "ui/animated/spine_ui_view.h"
#include "ui/buttons/text_button_view.h"
#include "ui/hud/button_masks.h"
#include "ui/layout/i_rotation_detector.h"

using enum ButtonIDs;

namespace {

constexpr ButtonIDs BarButtons[] = {SHOP, COMPUTER, LIVESTREAM, WOOF_BOOK, PROFILE};  // from the left
constexpr ButtonIDs SideButtons[] = {FURN_INVENTORY, FOOD_INVENTORY, TOY_INVENTORY};
// This is a mask and not a list, because GetButtonView tests ids against it: these buttons have
// entries, but their views aren't given out.
constexpr ButtonIDs CornerButtons = SETTINGS | SHELF | ABOUT | SNAPSHOT;
// These four carry a SpineUIView that ShowAlerts drives by animation name; the livestream button
// is handled apart from them.
constexpr ButtonIDs AnimatedButtons[] = {WOOF_BOOK, PROFILE, COMPUTER, SHOP};
constexpr float ScreenMargin = 24;

}  // namespace

void GameButtonPanelView::Initialise(Container& container) {
  // The close button is in place before the router hears of the tap.
  for (const auto& [id, button] : {std::pair{SHOP, _shopButton},
                                   {COMPUTER, _computerButton},
                                   {WOOF_BOOK, _woofBookButton},
                                   {PROFILE, _profileButton}})
    button->OnButtonTap.Add(*this, [this, tapped = id](IButtonView&) { SetCloseButtonPosition(tapped); });

  // The entries must come after the loop above, so that its listeners are the first to be added.
  AddEntry(SHOP, _shopButton, OnShopButtonTapDown);
  AddEntry(COMPUTER, _computerButton, OnComputerButtonTapDown);
  AddEntry(LIVESTREAM, _liveStreamButton, OnLiveStreamButtonTapDown);
  AddEntry(WOOF_BOOK, _woofBookButton, OnWoofBookButtonTapDown);
  AddEntry(PROFILE, _profileButton, OnProfileButtonTapDown);
  AddEntry(FURN_INVENTORY, _decorateButton, OnDecorateButtonTapDown);
  AddEntry(FOOD_INVENTORY, _foodButton, OnFoodTapDown);
  AddEntry(TOY_INVENTORY, _toyInvButton, OnToyInvTapDown);
  AddEntry(QUESTS, _questsButton, OnQuestButtonTapDown);
  AddEntry(SETTINGS, _settingsButton, OnSettingsButtonTapDown);
  AddEntry(SHELF, _shelfButton, OnShelfButtonTapDown);
  AddEntry(ABOUT, _newsButton, OnNewsButtonTapDown);
  AddEntry(SNAPSHOT, _snapshotButton, OnSnapshotModeButtonTapDown);
  Forward(_debugButton, OnDebugButtonTapDown);
  Forward(_resetButton, OnGameResetRequested);
  Forward(_closeButton, OnCloseButtonTapDown);
  if (const auto checklist = Owner().Get<MilestoneChecklistHUDButtonFactory>())
    checklist->OnMilestoneClicked.Add(*this, [this] { OnMilestoneChecklistTapDown(); });
  EnableResetButton(container.Get<ApplicationSettings>().EnableDemoReset);
}

void GameButtonPanelView::AddEntry(ButtonIDs id, const Handle<ButtonView>& button, Event<>& tapped) {
  // The icon is read now, while the button still shows its own. After ActivateButtons has put the
  // lock on it, the original couldn't be read back.
  _entries.push_back({id, button, button->GetIconSprite()});
  Forward(button, tapped);
}

void GameButtonPanelView::Forward(const Handle<ButtonView>& button, Event<>& tapped) {
  // The event is captured by reference, so it must live as long as the listener. The callers pass
  // the panel's own events.
  button->OnButtonTap.Add(*this, [&tapped](IButtonView&) { tapped(); });
}

void GameButtonPanelView::OnStart() {
  GetContainer().Get<IRotationDetector>().OnResolutionChanged.Add(*this, [this](Vector2) { ShowOnlyWhereWanted(); });
  ShowOnlyWhereWanted();
}

// A screen that is wider than tall shows the sanctuary alone, but for the way out of a window.
void GameButtonPanelView::ShowOnlyWhereWanted() {
  const Vector2 screen = GetContainer().Get<IRotationDetector>().GetResolution();
  // At 1920 by 1080 the panel is hidden unless the close button is visible. A square screen counts
  // as tall and keeps it.
  const bool isHidden = screen.x > screen.y && !_closeButton->GetVisibleState();
  AlphaGroup& group = *Owner().Get<AlphaGroup>();
  // The panel is hidden by its alpha and not switched off, so its objects stay active, and IsDeaf
  // goes with it.
  group.Alpha = isHidden ? 0 : 1;
  group.IsDeaf = isHidden;
}

// --- which buttons there are

void GameButtonPanelView::ActivateButtons(ButtonIDs mask) {
  // The mask is kept because ToggleSideButtonsVisible and ArrangeBar read it, also on later calls.
  _cachedMask = mask;
  for (const Entry& entry : _entries) {
    const bool isIn = HasAll(mask, entry.ID);
    entry.Button->SetChildIconSprite(isIn ? entry.Icon : LockSprite);
    entry.Button->SetEnabled(isIn);
    entry.Button->SetVisible(isIn);
  }
  for (const auto& button : {_decorateButton, _foodButton, _toyInvButton}) button->SetSelected(false);
  // The loop has just shown every side button the mask allows, so with a window open they have to
  // be hidden again.
  ToggleSideButtonsVisible(!_closeButton->GetVisibleState());
  ArrangeBar();
}

void GameButtonPanelView::ArrangeBar() {
  std::vector<ButtonIDs> shown;
  std::ranges::copy_if(BarButtons, std::back_inserter(shown), [this](ButtonIDs id) { return HasAll(_cachedMask, id); });
  _bar->SetActive(!shown.empty());
  // An empty bar stops here, before the division by count and the look-up of a middle button.
  if (shown.empty()) return;
  const auto count = static_cast<float>(shown.size());
  // The widest spacing gives way when the buttons wouldn't fit between the two margins.
  const float spacing = std::min(_widestSpacing, (Canvas::Reference.x - 2 * ScreenMargin) / count);
  _bar->GetRect()->SetSize({spacing * count, _bar->GetRect()->Size().y});
  // Places are counted from the bar's middle. Three buttons at a spacing of 258 make a bar 774
  // wide, with places at -258, 0 and 258.
  float x = -spacing * (count - 1) / 2;
  for (const ButtonIDs id : shown) {
    RectTransform& rect = *GetButtonView(id)->GetTransform().GetRect();
    rect.SetAnchoredPosition({x, rect.AnchoredPosition().y});
    x += spacing;
  }
  // Five buttons give the third and four also give the third, as the division rounds down.
  if (_closeButtonPlace == None) _closeButtonPlace = shown[shown.size() / 2];
  // This comes last, because the button that the close button stands on may just have moved.
  _closeButton->SetPosition(GetButtonView(_closeButtonPlace)->GetTransform());
}

Handle<IButtonView> GameButtonPanelView::GetButtonView(ButtonIDs id) const {
  if (id == EXIT) return _closeButton;
  const auto entry = std::ranges::find(_entries, id, &Entry::ID);
  // Callers must expect null, both for an id without an entry and for a corner button.
  if (entry == _entries.end() || HasAll(CornerButtons, id)) return nullptr;
  return entry->Button;
}

void GameButtonPanelView::ToggleSideButtonsVisible(bool isVisible) {
  for (const ButtonIDs id : SideButtons) GetButtonView(id)->SetVisible(isVisible && HasAll(_cachedMask, id));
}

// The guiding hand mustn't follow the bar out of the screen.
void GameButtonPanelView::MoveHUD(bool isOut) {
  // A repeated call in the same direction doesn't restart the clip, as when the router changes the
  // contents of an open drawer.
  if (std::exchange(_isMovedOut, isOut) == isOut) return;
  _hudParent->Play(isOut ? "MoveOut@HUD" : "MoveIn@HUD");
  for (const ButtonIDs id : BarButtons) GetButtonView(id)->GetTransform().Find("GuidanceTarget")->SetActive(!isOut);
}

// --- the close button: on the button of its window, or else it covers that one's name with its own

void GameButtonPanelView::ShowCloseButton(bool isVisible) {
  // Only hiding forgets the place. Showing keeps it, so a caller may set the place first and show
  // the button afterwards.
  if (!isVisible) ForgetCloseButtonPosition();
  ToggleSideButtonsVisible(!isVisible);
  // The visibility has to change before the last two calls, since both read it from the button.
  _closeButton->SetVisible(isVisible);
  _backing->SetActive(isVisible);
  ShowOnlyWhereWanted();
  ShowAlerts();
}

// A window that has no button in the bar is closed from its middle.
void GameButtonPanelView::ForgetCloseButtonPosition() {
  _closeCaption->SetActive(true);
  // None must be set before ArrangeBar, which replaces it with the middle button when the bar has
  // any.
  _closeButtonPlace = None;
  ArrangeBar();
}

void GameButtonPanelView::SetCloseButtonPosition(ButtonIDs id) {
  const Handle<IButtonView> button = GetButtonView(id);
  // An id without a view leaves the close button and its caption as they were.
  if (!button) return Log::Plain(Format("Button ID: {0} not found", {NameOf(id)}));
  _closeButtonPlace = id;
  _closeCaption->SetActive(false);
  _closeButton->SetPosition(button->GetTransform());
  // The covered button has changed, and with it the one whose alert is held back.
  ShowAlerts();
}

// The id is taken by value, because it is read after the wait, when the caller's call has long
// returned.
Task GameButtonPanelView::SetCloseButtonPositionLater(ButtonIDs id) {
  co_await Seconds(0.34);
  SetCloseButtonPosition(id);
}

// --- alerts, badges and signs

void GameButtonPanelView::SetAlert(ButtonIDs id, bool isOn) {
  // An alert is remembered even while it can't be seen, so it shows again once the close button
  // has gone.
  _alerts = isOn ? _alerts | id : _alerts & ~id;
  ShowAlerts();
}

// Beside an open window the bar's buttons step back: they lose their rims, and the one under the close button its
// badge.
void GameButtonPanelView::ShowAlerts() {
  const bool hasBorder = !_closeButton->GetVisibleState();
  _liveStreamButton->SetShowBorder(hasBorder);
  _liveStreamButton->Owner().Find("Spine")->SetActive(hasBorder || _closeButtonPlace != LIVESTREAM);
  for (const ButtonIDs id : AnimatedButtons) {
    // With PROFILE and SHOP both alerted and the close button on PROFILE, PROFILE plays Off and
    // SHOP plays On. With no close button both play On_Boarder.
    const bool isOn = HasAll(_alerts, id) && (hasBorder || id != _closeButtonPlace);
    const std::string_view animation = hasBorder ? (isOn ? "On_Boarder" : "Off_Boarder") : (isOn ? "On" : "Off");
    // An animation is set only when its name changes, so a refresh doesn't restart one that is
    // playing.
    if (std::exchange(_playing[id], animation) != animation)
      GetButtonView(id)->GetTransform().Find("Spine")->Get<SpineUIView>()->SetAnimation(animation);
  }
}

void GameButtonPanelView::ToggleBadge(ButtonIDs id, bool isVisible) {
  // The shelf button is reached through its field, as GetButtonView gives null for a corner
  // button.
  if (id == SHELF) _shelfButton->Owner().Find("Badge")->SetActive(isVisible);
  if (id == FURN_INVENTORY) _decorateButton->Owner().Find("Badge")->SetActive(isVisible);
}

void GameButtonPanelView::ShowOfflineIndicator(bool isOffline) {
  Log::Plain(Format("<color=red>Going {0}</color>", {isOffline ? "OFFLINE" : "ONLINE"}));
  _offlineIndicator->SetActive(isOffline);
}

// --- a bundle on offer

void GameButtonPanelView::AddPopBundleButton(const std::string& packID, Callback<> onTap) {
  // There is room for one offer: while its button exists, a further call is dropped, even for
  // another pack.
  if (_bundleButton) return;
  _bundleButton = &GetContainer().Get<ButtonView::Factory>().CreateTextButton("", *_leftButtons,
                                                                              ButtonView::Factory::Wording::AsGiven);
  // The pack's ID is kept as the object's name, and the two methods below compare it, so a call
  // for another pack changes nothing.
  _bundleButton->Owner().Name = packID;
  _bundleButton->OnButtonTap.Add(*this, [onTap = std::move(onTap)](IButtonView&) { onTap(); });
}

void GameButtonPanelView::RemoveExpiredBundleButton(const std::string& packID) {
  if (_bundleButton && _bundleButton->Owner().Name == packID) _bundleButton->DestroySelf();
}

void GameButtonPanelView::UpdateBundleButtonTimer(const std::string& packID, const std::string& text) {
  if (_bundleButton && _bundleButton->Owner().Name == packID) _bundleButton->SetTextExplicit(text);
}
