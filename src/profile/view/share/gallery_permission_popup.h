#pragma once
#include "engine/motion/clip_player.h"
#include "engine/scene/widgets/toggle.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"

class GameLocalData;

// The share panel's popup: says why the game is about to ask for the gallery, or where a refusal is taken back.
class GalleryPermissionPopup : public Component {
 public:
  Event<> OnAccepted, OnAppSettingsRequested;

  void ShowPermission() { Show("PERMISSION_STORAGE_WRITE_TITLE", "PERMISSION_STORAGE_WRITE_CONTENT", true); }
  void ShowAppSettings() { Show("CHECK_APPSETTING_TITLE", "CHECK_APPSETTING_CONTENT", false); }

  void Initialise(Container& container) override;

 private:
  void Show(std::string_view title, std::string_view content, bool isQuestion);
  void ClosePopup(bool dontAskAgain);
  Task HideLater();

  Maybe<GameLocalData> _gameLocalData;
  TaskRun _hiding;

  Handle<ClipPlayer> _popupNode;
  Handle<LocalisedText> _titleText, _popupContent;
  Handle<Object> _toggleRow;
  Handle<Toggle> _toggle;
  Handle<ButtonView> _btnDeny, _btnAccept, _btnAppSetting, _btnClose;
  DESCRIBE(_popupNode, _titleText, _popupContent, _toggleRow, _toggle, _btnDeny, _btnAccept, _btnAppSetting, _btnClose)
};
