/*
 * Declares the window for links, news and the newsletter, and the installer that supplies its post
 * and reward templates. Data comes in through SetupSocialDataLookup and SetupNewsItems, and what
 * the player does goes out through inherited events. Both popups are switched on and off, not
 * created for each use.
 */
#pragma once
#include "engine/scene/widgets/toggle.h"
#include "profile/view/about/email_input_popup_view.h"
#include "profile/view/about/link_parent_view.h"
#include "profile/view/about/link_popup_view.h"
#include "profile/view/about/news_post_view.h"
#include "profile/view/interfaces/i_about_view.h"
#include "ui/popups/popup_base_view.h"

// Two tabs: the maker's links, of which one that hasn't paid yet wears a badge, and the game's news.
class AboutView : public PopupBaseView, public virtual IAboutView {
 public:
  void ActivateAboutTab() override;
  void ActivateNewsTab() override;
  void SetupNewsItems(const std::vector<NewsViewItem>& items) override;
  void SetupSocialDataLookup(std::vector<SocialLinkData> links) override;

  void OnCreate() override;

 private:
  void ChooseSocialLinkToIncentivise();
  void SetupAndShowLinkPopup(NewsSocialButtonTypes type);
  void HandlePopupLinkTapped();
  void HideLinkPopup();
  void HideEmailPopup();
  void HandleEmailSignUpSuccessCallback();
  void HandleEmailSignUpFailureCallback();

  // Gathered once in OnCreate, like the links below; groups or links added later get no badge,
  // height or tap handler.
  std::vector<Handle<LinkParentView>> _linkParents;
  std::vector<Handle<SocialLinkView>> _links;
  // Replaced as a whole by each setup, which also draws the badge anew. Buttons find their row by
  // type, and the first match wins.
  std::vector<SocialLinkData> SocialDataLookup;
  // None while no link is left to pay, or before the lookup has come.
  NewsSocialButtonTypes _incentivisedSocial = NewsSocialButtonTypes::None;
  std::string _newsletterID;  // a sign-up is booked under it, whichever link is open when the answer comes

  Handle<Toggle> _aboutTab, _newsTab;
  Handle<Object> _newsAlert, _newsParent, _noNews;
  Handle<LinkPopupView> _linkPopupView;
  Handle<EmailInputPopupView> _emailInputPopupView;
  // Used for a link whose button has no PopupImage.
  SpriteRef _popupSocialImage;
  Handle<ButtonView> _watchDogsButton;
  DESCRIBE_MORE(PopupBaseView, _aboutTab, _newsTab, _newsAlert, _newsParent, _noNews, _linkPopupView,
                _emailInputPopupView, _popupSocialImage, _watchDogsButton)
};

class ViewInstaller_AboutUI : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template NewsPostViewPrefab, NewsPostRewardDisplayPrefab;
  DESCRIBE(NewsPostViewPrefab, NewsPostRewardDisplayPrefab)
};
