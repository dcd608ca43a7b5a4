#pragma once
#include "profile/view/faces/face_view.h"
#include "profile/view/interfaces/i_avatar_display_view.h"
#include "ui/widgets/stub_factory.h"

// The player's face. The template fills its parent, and is empty until it is told what to show:
//
//   <avatarDisplay name="Face"/>      _face->CreateAvatar();
class AvatarDisplayView : public FaceView, public virtual IAvatarDisplayView {
 public:
  using Factory = StubFactory<AvatarDisplayView>;

  void CreateAvatar() override;
  void CreateAvatarIfMade();  // who has none yet leaves what lies behind it in sight: a `pawFace`
  void CreateAvatar(const SerializableStringDictionary& avatar,
                    const SerializableStringDictionary& avatarColors) override;
  void ToggleVisible(bool active) override { Owner().SetActive(active); }
  void DestroySelf() override { Owner().Destroy(); }

 private:
  SerializableStringDictionary _displayAvatar, _displayAvatarColors;  // copies: the tables may answer later
};
