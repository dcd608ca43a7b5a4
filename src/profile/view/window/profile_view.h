#pragma once
#include "engine/scene/widgets/button.h"
#include "profile/view/interfaces/i_profile_view.h"
#include "ui/hud/hud_panel_close_view.h"

// The profile window: the player's card above, the posts below.
class ProfileView : public HUDPanelCloseView, public virtual IProfileView {
 public:
  Handle<IProfileInfoView> GetProfileInfoView() override;
  Handle<IProfilePostsView> GetProfilePostsView() override;

  void Initialise(Container& container) override;

 private:
  Handle<IProfileInfoView> _infoView;
  Handle<IProfilePostsView> _postsView;

  Handle<Object> _infoPanel, _postsPanel;
  Handle<Button> _guidanceButton;
  DESCRIBE_MORE(HUDPanelCloseView, _infoPanel, _postsPanel, _guidanceButton)
};

// For a scene that lists posts.
// Nothing in the game uses it yet.
class ProfileInjection : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _dogSelect, _dogStory;
  DESCRIBE(_dogSelect, _dogStory)
};

class ViewInstaller_ProfileUI : public ProfileInjection {
 public:
  void Install(Container& container) override;

 private:
  Template _info, _posts, _avatarDisplay;
  DESCRIBE_MORE(ProfileInjection, _info, _posts, _avatarDisplay)
};
