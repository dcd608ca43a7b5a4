#pragma once
#include <string>

#include "engine/scene/drawing/label.h"
#include "profile/view/faces/avatar_display_view.h"

// The card on which a picture leaves the game: with the player's face, name and motto, the logo and a code that leads
// to the game. It fills the screen for as long as it takes to capture that.
class ShareWithLogoView : public Component {
 public:
  void SetText(const std::string& name, const std::string& motto);
  void SetStoryImg(SpriteRef shareSprite) { Show(*_storyImg, *_customImg, std::move(shareSprite)); }
  void SetCustomImg(SpriteRef shareSprite) { Show(*_customImg, *_storyImg, std::move(shareSprite)); }
  Task SetAvatarAndQRCode();  // moves them into the screen's corners

  void Initialise(Container&) override { _displayView->CreateAvatarIfMade(); }

 private:
  void Show(Image& slot, Image& other, SpriteRef picture) const;

  Handle<Image> _storyImg, _customImg;
  Vector2 _pictureRoom;
  Handle<AvatarDisplayView> _displayView;
  Handle<Label> _name, _motto;
  Handle<RectTransform> _avatarNode, _QRcodeNode;
  DESCRIBE(_storyImg, _customImg, _pictureRoom, _displayView, _name, _motto, _avatarNode, _QRcodeNode)
};
