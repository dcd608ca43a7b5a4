#pragma once
#include <string>

#include "engine/outside/phone/i_share_service.h"
#include "ui/buttons/button_view.h"

enum class Sharingtype : int32_t { OnlyText, Snapshot, ReadImage, StaticImage, CompositeImage, SnapshotMode };
enum class SharingImgType : int32_t { Story, Custom, FullZone };

// The panel through which something leaves the game. So far it is one button, which hands the text to the phone's
// share sheet: the list of apps, pictures and saving are still to come.
class NativeShareView : public Component {
 public:
  struct Factory {
    Template Prefab;
    NativeShareView& Create(const Object& posNode, Object& parent) const;  // at that height, as wide as the parent
  };

  Event<> OnShareSucceed, OnShareFail;

  // Without a picture the one before stays.
  void SetShareContent(std::string shareText, Sharingtype sharingtype, SharingImgType imgType, SpriteRef shareImg);
  const SpriteRef& ShareImage() const { return _shareImg; }
  void ShowShareButton(bool active);
  void ShutAndroidList() {}
  void DealTheShareResult(IShareService::Result result);
  void DestroySelf() {}

  void Initialise(Container& container) override;

 private:
  void Share(IButtonView&);

  std::string _shareText;
  SpriteRef _shareImg;
  Sharingtype _sharingType = Sharingtype::OnlyText;
  SharingImgType _imgType = SharingImgType::Story;

  Handle<Object> _shareNode;
  Handle<ButtonView> _btnShare;
  DESCRIBE(_shareNode, _btnShare)
};

class ViewInstaller_NativeShare : public Installer {
 public:
  void Install(Container& scene) override;

 private:
  Template _panel;
  DESCRIBE(_panel)
};
