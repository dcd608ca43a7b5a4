/*
 * Sends the content that the owner last set along one of two ways: a share button leads to the
 * phone's share service, a save button to its gallery. Initialise wires the buttons differently
 * for iPhone and Android, and a tap hands a copy of _content to a task. Tasks that make a picture
 * first wait in TakeTurn, which raises _isPreparing, and the callback at the end of their work
 * lowers it again. Sharing answers through OnShareSucceed and OnShareFail, saving through a short
 * notice on the screen.
 */
#include "profile/view/share/native_share_view.h"

#include "app/settings/application_settings.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "engine/core/data/enums.h"
#include "engine/draw/kept_texture.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/i_gallery_service.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/layout/rect_transform.h"
#include "profile/model/share_files.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/elements/notify_text_view.h"
#include "ui/widgets/widget_templates.h"

// The popup and the card move out from under the panel to the canvas, because stretching fills the
// parent and they have to cover the screen. From then on they no longer go when the panel goes,
// which is why DestroySelf removes them by hand.
NativeShareView& NativeShareView::Factory::Create(Object& parent) const {
  NativeShareView& panel = *Prefab.Copy(parent).Get<NativeShareView>();
  for (Object* screenful : {&panel._popup->Owner(), &panel._shareLogoView->Owner()}) {
    screenful->SetParent(Canvas::Of(parent)->Owner(), Object::Keep::LocalPlace);
    screenful->GetRect()->Stretch();
  }
  return panel;
}

// Only the height comes from posNode; the horizontal position is always 0.
NativeShareView& NativeShareView::Factory::Create(const Object& posNode, Object& parent) const {
  NativeShareView& panel = Create(parent);
  panel.Owner().GetRect()->SetAnchoredPosition({0, posNode.GetRect()->AnchoredPosition().y});
  return panel;
}

// --- the buttons

void NativeShareView::Initialise(Container& container) {
  // With sharing off no button gets a listener, and ShowShareButton leaves the nodes as they are.
  if (!container.Get<ApplicationSettings>().EnableSharing) return;
  Log::Plain("Initialise NativeShareView");
  if (Device::Current().IsIPhone())
    SetupiOSSharing();
  else
    SetupAndroidSharing();
  _popup->OnAccepted.Add<&NativeShareView::CheckSystemPermission>(*this);
  _popup->OnAppSettingsRequested.Add(*this, [this] { GetContainer().Get<IGalleryService>().OpenAppSettings(); });
  // The saved choice is put on the switch before the listener is added, so that restoring it can't
  // raise OnWithLogoChanged.
  _togWithLogo->SetOn(CheckIfShareWithLogo());
  _togWithLogo->Changed.Add(*this, [this](bool isOn) {
    GetContainer().Get<GameLocalData>().ShareWithLogo = isOn;
    OnWithLogoChanged();
  });
}

void NativeShareView::SetupAndroidSharing() {
  Log::Plain("NativeShareView SetupAndroidSharing()");
  // The package name serves twice: to hide the button of an app that isn't installed, and as the
  // target when it is tapped.
  const auto offerIfInstalled = [this](ButtonView& button, const std::string& app) {
    button.SetVisible(GetContainer().Get<IShareService>().IsInstalled(app));
    ShareOnTap(button, app);
  };
  offerIfInstalled(*_btnTt, "com.twitter.android");
  offerIfInstalled(*_btnFb, "com.facebook.katana");
  offerIfInstalled(*_btnIns, "com.instagram.android");
  ShareOnTap(*_btnSms, "com.android.mms");
  ShareOnTap(*_btnMore, "");
  // Here saving goes straight to the permission check, whereas on iOS CheckIfWarningPermission may
  // explain the request first.
  _btnSave->OnButtonTap.Add(*this, [this](IButtonView&) { CheckSystemPermission(); });
  _btnShare->OnButtonTap.Add(*this, [this](IButtonView&) { _androidList->SetActive(!_androidList->IsActiveSelf()); });
  _btnShut->OnButtonTap.Add(*this, [this](IButtonView&) { ShutAndroidList(); });
}

void NativeShareView::SetupiOSSharing() {
  ShareOnTap(*_btnShare, "");
  _btnSaveIOS->SetVisible(true);
  _btnSaveIOS->OnButtonTap.Add<&NativeShareView::CheckIfWarningPermission>(*this);
}

// The target is fixed when the button is wired, but _content is read at the tap, so the button
// shares whatever was set last. Share takes both by value because it suspends and would outlive
// references to them.
void NativeShareView::ShareOnTap(ButtonView& button, const std::string& targetApp) {
  button.OnButtonTap.Add(*this, [this, targetApp](IButtonView&) { Start(Share(_content, targetApp)); });
}

// --- for its owner

std::string NativeShareView::MakeShareText(const std::string& header, const std::string& link,
                                           const std::vector<std::string>& topics) {
  // The header "Hi", the link "L" and the topics "a" and "b" give "Hi L #a #b".
  std::string text = header + " " + link;
  for (const std::string& topic : topics) text += " #" + topic;
  return text;
}

void NativeShareView::SetShareContent(std::string shareText, Sharingtype sharingtype, SharingImgType imgType,
                                      SpriteRef shareImg) {
  // The new Content is built whole before it is assigned, so the old picture can still be copied
  // into it. Clearing _isReported lets the next success count again, which ChangeShareImage on its
  // own doesn't do.
  _content = {std::move(shareText), sharingtype, imgType, shareImg ? std::move(shareImg) : _content.Image};
  _isReported = false;
}

void NativeShareView::ShowShareButton(bool active) {
  const bool isEnabled = GetContainer().Get<ApplicationSettings>().EnableSharing;
  Log::Plain(Format("_applicationSettings.EnableSharing: {0}", {isEnabled}));
  if (!isEnabled) return;
  _shareNode->SetActive(active);
  _btnShut->SetVisible(active);
}

bool NativeShareView::CheckIfShareWithLogo() const { return GetContainer().Get<GameLocalData>().ShareWithLogo; }

void NativeShareView::DestroySelf() {
  if (_shareLogoView) _shareLogoView->Owner().Destroy();
  if (_popup) _popup->Owner().Destroy();
}

// --- sharing

Task NativeShareView::Share(Content content, std::string targetApp) {
  using enum Sharingtype;
  if (content.Type == CompositeImage || content.Type == SnapshotMode) co_return;
  // These two send their text alone. They write no file, so they wait for the end of the frame but
  // take no turn.
  if (content.Type == OnlyText || content.Type == StaticImage) {
    co_await EndOfFrame();
    co_return OpenShareSheet({.Text = content.Text, .TargetApp = targetApp});
  }
  // Checked before the turn is taken: returning after TakeTurn without lowering _isPreparing would
  // block each later picture.
  if (content.Type == ReadImage && !content.Image) co_return OnShareFail();
  co_await TakeTurn();
  const std::string path = content.Type == Snapshot ? ShareFiles::Screenshot() : ShareFiles::Picture();
  // A snapshot is the screen itself, which TakeTurn has let finish its frame. The request is
  // copied into the callback, since this task may be over before the file is written. The turn
  // ends whether or not the writing worked.
  SavePicture(content.Type == Snapshot ? std::make_shared<Picture>(Display::Capture()) : ProcessImage(content), path,
              {*this, [this, request = IShareService::Request{content.Text, path, targetApp}](bool isWritten) {
                 _isPreparing = false;
                 isWritten ? OpenShareSheet(request) : OnShareFail();
               }});
}

void NativeShareView::OpenShareSheet(const IShareService::Request& request) {
  GetContainer().Get<IShareService>().Share(
      request, {*this, [this](const IShareService::Reply& reply) {
                  Log::Plain("Share result: " + NameOf(reply.What) + ", selected app: " + reply.App);
                  DealTheShareResult(reply.What);
                }});
}

// Anything but Shared counts as a failure. Sending one picture to two apps raises OnShareSucceed
// twice but reports SHARE_ANY once, as the second exchange finds _isReported already true.
void NativeShareView::DealTheShareResult(IShareService::Result result) {
  if (result != IShareService::Result::Shared) return OnShareFail();
  OnShareSucceed();
  if (!std::exchange(_isReported, true))
    GetContainer().Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::SHARE_ANY, 1);
}

// --- saving

void NativeShareView::CheckIfWarningPermission(IButtonView&) {
  // The popup's OnAccepted leads to the same CheckSystemPermission, so both branches meet there
  // once the player agrees.
  if (GetContainer().Get<GameLocalData>().DontAskAgainPermissionStorageWrite)
    CheckSystemPermission();
  else
    _popup->ShowPermission();
}

// Only Granted starts a save. After Denied the way leads through the app settings, and after a
// request this method does nothing more, so saving takes another call.
void NativeShareView::CheckSystemPermission() {
  auto& gallery = GetContainer().Get<IGalleryService>();
  switch (gallery.GetPermission()) {
    case IGalleryService::Permission::Granted:
      return void(Start(AtemptSavingImage(_content)));
    case IGalleryService::Permission::Denied:
      return _popup->ShowAppSettings();
    case IGalleryService::Permission::ShouldAsk:
      return gallery.RequestPermission(nullptr);
  }
}

Task NativeShareView::AtemptSavingImage(Content content) {
  // Left before TakeTurn, so there is no turn to give back; ProcessImage relies on the picture
  // being there.
  if (!content.Image) co_return ShowSaveResult(std::nullopt);
  const std::string fileName = "HMIMG" + ToText(DateTime::UtcNow().ToFileTimeUtc()) + ".png";
  co_await TakeTurn();
  const Callback<std::optional<std::string>> done{*this, [this](const auto& path) {
                                                    _isPreparing = false;
                                                    ShowSaveResult(path);
                                                  }};
  // Not bound to the panel: the picture is saved though its window closes meanwhile.
  const Handle<IGalleryService> gallery = &GetContainer().Get<IGalleryService>();
  // Whether encoding fails, the gallery is gone or the save has run, the outcome goes through
  // done, which ends the turn as well as showing the result.
  EncodePicture(ProcessImage(content), [gallery, fileName, done](const SharedBytes& png) {
    if (!png || !gallery) return done(std::nullopt);
    gallery->SaveImage(png, "HollowmereDogGame", fileName, done);
  });
}

void NativeShareView::ShowSaveResult(const std::optional<std::string>& path) {
  Log::Plain(Format("Media save result: {0} {1}", {path.has_value(), path.value_or("")}));
  GetContainer().Get<NotifyTextView::Factory>().Create(path ? "IMG_SAVE_DONE" : "IMG_SAVE_FAILED", *_notifyTextNode);
}

// --- the picture

// One at a time, at the end of a frame: two would write the same file.
Task NativeShareView::TakeTurn() {
  // Waits for at least one frame end, then for as long as another picture is in work. Nothing
  // suspends between the last check and raising the flag, so of two waiting tasks the first to
  // wake takes the turn and the second goes round again. Whoever calls this must see to it that
  // _isPreparing is lowered on each way out.
  do co_await EndOfFrame();
  while (_isPreparing);
  _isPreparing = true;
}

// A FullZone picture, or one with the switch off, goes out as it is. The others are put on the
// card. The switch is read now, not at the tap.
std::shared_ptr<const Picture> NativeShareView::ProcessImage(const Content& content) const {
  const bool isOnCard = content.ImgType != SharingImgType::FullZone && CheckIfShareWithLogo();
  return isOnCard ? std::make_shared<Picture>(ProcessImgWithLogo(content)) : KeptTexture::PixelsOf(*content.Image);
}

// The card is gone again before the player's screen is drawn.
Picture NativeShareView::ProcessImgWithLogo(const Content& content) const {
  // FullZone has been turned away by ProcessImage, so the else branch means Custom.
  if (content.ImgType == SharingImgType::Story)
    _shareLogoView->SetStoryImg(content.Image);
  else
    _shareLogoView->SetCustomImg(content.Image);
  const PlayerProfileData& profile = GetContainer().Get<GameServerData>().ProfileData;
  _shareLogoView->SetText(profile.PlayerName, profile.PlayerMotto);
  _shareLogoView->Owner().SetActive(true);
  // The card covers the screen, so capturing the display captures the card; that works only
  // between the two SetActive calls.
  Picture card = Display::Capture();
  _shareLogoView->Owner().SetActive(false);
  return card;
}

void ViewInstaller_NativeShare::Install(Container& scene) { BindPrefabFactory<NativeShareView>(scene, _panel); }
