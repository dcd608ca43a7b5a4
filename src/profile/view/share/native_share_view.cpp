#include "profile/view/share/native_share_view.h"

#include "app/settings/application_settings.h"
#include "engine/scene/layout/rect_transform.h"

NativeShareView& NativeShareView::Factory::Create(const Object& posNode, Object& parent) const {
  Object& panel = Prefab.Copy(parent);
  panel.GetRect()->SetAnchoredPosition({0, posNode.GetRect()->AnchoredPosition().y});
  return *panel.Get<NativeShareView>();
}

void NativeShareView::Initialise(Container&) { _btnShare->OnButtonTap.Add<&NativeShareView::Share>(*this); }

void NativeShareView::SetShareContent(std::string shareText, Sharingtype sharingtype, SharingImgType imgType,
                                      SpriteRef shareImg) {
  _shareText = std::move(shareText);
  _sharingType = sharingtype;
  _imgType = imgType;
  if (shareImg) _shareImg = std::move(shareImg);
}

void NativeShareView::ShowShareButton(bool active) {
  if (GetContainer().Get<ApplicationSettings>().EnableSharing) _shareNode->SetActive(active);
}

void NativeShareView::Share(IButtonView&) {
  const auto sheet = GetContainer().Find<IShareService>();
  if (!sheet) return OnShareFail();
  sheet->Share({.Text = _shareText},
               {*this, [this](const IShareService::Reply& reply) { DealTheShareResult(reply.What); }});
}

void NativeShareView::DealTheShareResult(IShareService::Result result) {
  if (result == IShareService::Result::Shared)
    OnShareSucceed();
  else
    OnShareFail();
}

void ViewInstaller_NativeShare::Install(Container& scene) {
  scene.BindMade<NativeShareView::Factory>(
      [panel = _panel] { return std::make_shared<NativeShareView::Factory>(NativeShareView::Factory{panel}); });
}
