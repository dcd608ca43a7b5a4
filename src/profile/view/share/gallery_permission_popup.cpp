/*
 * Asks for gallery access, or in its other variant offers the way to the app settings. Show picks
 * the variant and ClosePopup stores the don't-ask-again choice before it fades the popup out. The
 * object is only deactivated, so it can be shown again.
 */
#include "profile/view/share/gallery_permission_popup.h"

#include "app/state/game_local_data.h"
#include "engine/scene/objects/object.h"

void GalleryPermissionPopup::Initialise(Container& container) {
  _gameLocalData = &container.Get<GameLocalData>();
  _toggle->Changed.Add(*this, [this](bool isOn) { _gameLocalData->DontAskAgainPermissionStorageWrite = isOn; });
  // A refusal clears don't-ask-again, even if the switch was on.
  for (const auto& refusal : {_btnClose, _btnDeny})
    refusal->OnButtonTap.Add(*this, [this](IButtonView&) { ClosePopup(false); });
  const auto goOn = [this](ButtonView& button, Event<>& next) {
    button.OnButtonTap.Add(*this, [this, &next](IButtonView&) {
      // ClosePopup has the same guard, but without this one a second tap during the fade would
      // still raise the event.
      if (_hiding.IsRunning()) return;
      // Closed before the event is raised: a listener may call Show, and closing afterwards would
      // hide what it has just opened.
      ClosePopup(_toggle->IsOn());
      next();
    });
  };
  goOn(*_btnAccept, OnAccepted);
  goOn(*_btnAppSetting, OnAppSettingsRequested);
}

void GalleryPermissionPopup::Show(std::string_view title, std::string_view content, bool isQuestion) {
  // A pending HideLater would switch the reopened popup off within half a second.
  _hiding.Stop();  // yes to the question can lead straight to the other variant
  _titleText->SetKeyAndUpdate(title);
  _popupContent->SetKeyAndUpdate(content);
  _toggleRow->SetActive(isQuestion);
  // Set in both variants, so that going on to the app settings, where the row is hidden, stores
  // the old choice again.
  _toggle->SetOn(_gameLocalData->DontAskAgainPermissionStorageWrite);
  _btnDeny->SetVisible(isQuestion);
  _btnAccept->SetVisible(isQuestion);
  _btnAppSetting->SetVisible(!isQuestion);
  Owner().SetActive(true);
  _popupNode->Play("Popup@ScaleIn");
}

void GalleryPermissionPopup::ClosePopup(bool dontAskAgain) {
  if (_hiding.IsRunning()) return;
  _gameLocalData->DontAskAgainPermissionStorageWrite = dontAskAgain;
  _toggle->SetOn(dontAskAgain);
  _popupNode->Play("Popup@ScaleOut");
  _hiding = Start(HideLater());
}

Task GalleryPermissionPopup::HideLater() {
  // Leaves time for the scale-out clip; while this wait runs, further taps are ignored.
  co_await Seconds(0.5);
  Owner().SetActive(false);
}
