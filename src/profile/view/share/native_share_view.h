#pragma once
#include <string>
#include <vector>

#include "engine/outside/phone/i_share_service.h"
#include "profile/view/share/gallery_permission_popup.h"
#include "profile/view/share/share_with_logo_view.h"

enum class Sharingtype : int32_t { OnlyText, Snapshot, ReadImage, StaticImage, CompositeImage, SnapshotMode };
enum class SharingImgType : int32_t { Story, Custom, FullZone };  // the last never comes on a card

// The panel through which a text or a picture leaves the game: to another app, or into the phone's gallery.
//
//   _share = &container.Get<NativeShareView::Factory>().Create(*_shareNode);
//   _share->SetShareContent(text, Sharingtype::ReadImage, SharingImgType::Story, picture);
//   _share->ShowShareButton(true);
class NativeShareView : public Component {
 public:
  struct Factory {
    Template Prefab;
    NativeShareView& Create(Object& parent) const;
    NativeShareView& Create(const Object& posNode, Object& parent) const;  // at that height, as wide as the parent
  };

  Event<> OnShareSucceed, OnShareFail;
  Event<> OnWithLogoChanged;  // by the player's switch

  static std::string MakeShareText(const std::string& header, const std::string& link,
                                   const std::vector<std::string>& topics);
  // Without a picture the one before stays.
  void SetShareContent(std::string shareText, Sharingtype sharingtype, SharingImgType imgType, SpriteRef shareImg);
  void ChangeShareImage(SpriteRef shareImg) { _content.Image = std::move(shareImg); }  // still counts as the same
  const SpriteRef& ShareImage() const { return _content.Image; }
  void ShowShareButton(bool active);
  void ShutAndroidList() { _androidList->SetActive(false); }
  void ResetState() { ShutAndroidList(); }
  void ShareText(std::string text) { Start(Share({.Text = std::move(text)}, "")); }
  bool CheckIfShareWithLogo() const;
  void DealTheShareResult(IShareService::Result result);
  void DestroySelf();

  void Initialise(Container& container) override;

 private:
  // Each tap takes a copy: the owner may have gone on to the next picture by the time its turn comes.
  struct Content {
    std::string Text;
    Sharingtype Type = Sharingtype::OnlyText;
    SharingImgType ImgType = SharingImgType::Story;
    SpriteRef Image = {};
  };

  void SetupAndroidSharing();
  void SetupiOSSharing();
  void ShareOnTap(ButtonView& button, const std::string& targetApp);

  Task Share(Content content, std::string targetApp);
  void OpenShareSheet(const IShareService::Request& request);
  void CheckIfWarningPermission(IButtonView&);
  void CheckSystemPermission();
  Task AtemptSavingImage(Content content);
  void ShowSaveResult(const std::optional<std::string>& path);

  Task TakeTurn();
  std::shared_ptr<const Picture> ProcessImage(const Content& content) const;
  Picture ProcessImgWithLogo(const Content& content) const;

  Content _content;
  bool _isPreparing = false;
  bool _isReported = false;  // a picture counts once, to whichever apps it goes

  Handle<Object> _shareNode, _androidList, _notifyTextNode;
  Handle<ButtonView> _btnShare, _btnShut, _btnTt, _btnFb, _btnIns, _btnSms, _btnMore, _btnSave, _btnSaveIOS;
  Handle<Toggle> _togWithLogo;
  Handle<GalleryPermissionPopup> _popup;
  Handle<ShareWithLogoView> _shareLogoView;
  DESCRIBE(_shareNode, _androidList, _notifyTextNode, _btnShare, _btnShut, _btnTt, _btnFb, _btnIns, _btnSms, _btnMore,
           _btnSave, _btnSaveIOS, _togWithLogo, _popup, _shareLogoView)
};

class ViewInstaller_NativeShare : public Installer {
 public:
  void Install(Container& scene) override;

 private:
  Template _panel;
  DESCRIBE(_panel)
};
