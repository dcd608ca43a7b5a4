/*
 * Fills the card before it is captured, with one of two picture slots shown and the other hidden.
 */
#include "profile/view/share/share_with_logo_view.h"

#include "engine/scene/layout/rect_transform.h"
#include "profile/view/share/fit_picture.h"

void ShareWithLogoView::SetText(const std::string& name, const std::string& motto) {
  _name->SetText(name);
  _motto->SetText(motto);
}

void ShareWithLogoView::Show(Image& slot, Image& other, SpriteRef picture) const {
  FitPicture(slot, std::move(picture), _pictureRoom);
  slot.Owner().SetActive(true);
  other.Owner().SetActive(false);
}

Task ShareWithLogoView::SetAvatarAndQRCode() {
  co_await EndOfFrame();
  // Both anchors go to one corner; only the lower offset changes, and the upper is passed back as
  // read.
  const auto moveTo = [](RectTransform& node, Vector2 corner, Vector2 offset) {
    node.SetAnchors(corner, corner);
    node.SetOffsets(offset, node.OffsetMax());
  };
  moveTo(*_avatarNode, {1, 1}, {-20, -20});
  moveTo(*_QRcodeNode, {0, 0}, {20, 20});
}
