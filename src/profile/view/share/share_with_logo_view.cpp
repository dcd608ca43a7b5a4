#include "profile/view/share/share_with_logo_view.h"

#include "engine/scene/layout/rect_transform.h"

void ShareWithLogoView::SetText(const std::string& name, const std::string& motto) {
  _name->SetText(name);
  _motto->SetText(motto);
}

void ShareWithLogoView::Show(Image& slot, Image& other, SpriteRef picture) const {
  const Vector2 size = picture->Size;
  slot.Owner().GetRect()->SetSize(size * std::min(_pictureRoom.x / size.x, _pictureRoom.y / size.y));
  slot.SetPicture(std::move(picture));
  slot.Owner().SetActive(true);
  other.Owner().SetActive(false);
}

Task ShareWithLogoView::SetAvatarAndQRCode() {
  co_await EndOfFrame();
  const auto moveTo = [](RectTransform& node, Vector2 corner, Vector2 offset) {
    node.SetAnchors(corner, corner);
    node.SetOffsets(offset, node.OffsetMax());
  };
  moveTo(*_avatarNode, {1, 1}, {-20, -20});
  moveTo(*_QRcodeNode, {0, 0}, {20, 20});
}
