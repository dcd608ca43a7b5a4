/*
 * Ties together the about window's links, its news tab and the newsletter sign-up. A tapped link
 * goes through SetupAndShowLinkPopup to the link popup, and a tap there opens the address, the
 * email popup or both. Rewards aren't booked here: they leave as events with an ID and a position,
 * and the badge is then drawn again from the given-states in GameServerData. OnCreate has to
 * gather the links before SetupSocialDataLookup runs, since badges and heights are set through
 * those lists.
 */
#include "profile/view/about/about_view.h"

#include <algorithm>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/values/random.h"
#include "profile/model/news/maker_site.h"

void AboutView::OnCreate() {
  PopupBaseView::OnCreate();
  _linkParents = Owner().GetAllInChildren<LinkParentView>();
  _links = Owner().GetAllInChildren<SocialLinkView>();
  for (const auto& link : _links) link->OnTapped.Add<&AboutView::SetupAndShowLinkPopup>(*this);
  _newsTab->Owner().Get<Button>()->Clicked.Add<&AboutView::ActivateNewsTab>(*this);
  _linkPopupView->OnLinkTapped.Add<&AboutView::HandlePopupLinkTapped>(*this);
  _linkPopupView->OnCloseTapped.Add<&AboutView::HideLinkPopup>(*this);
  _emailInputPopupView->OnSuccessCallback.Add<&AboutView::HandleEmailSignUpSuccessCallback>(*this);
  _emailInputPopupView->OnFailureCallback.Add<&AboutView::HandleEmailSignUpFailureCallback>(*this);
  _emailInputPopupView->OnCloseTapped.Add<&AboutView::HideEmailPopup>(*this);
  // The address is put together at the tap, so it follows the language chosen at that moment.
  _watchDogsButton->OnButtonTap.Add(*this, [this](IButtonView&) {
    Device::Current().OpenAddress(MakerSite::BaseUrl(GetContainer().Get<ApplicationSettings>()) +
                                  MakerSite::LanguagePath(GetContainer().Get<ILocalisationManager>().LanguageCode()) +
                                  "/corners/Dogs");
  });
}

void AboutView::ActivateAboutTab() { _aboutTab->SetOn(true); }

// Also run by SetupNewsItems when items arrive with the tab open, so OnNewsShown can fire again
// without a tap. The alert goes out last, which undoes what SetupNewsItems has just set.
void AboutView::ActivateNewsTab() {
  _newsTab->SetOn(true);
  OnNewsShown();
  _newsAlert->SetActive(false);
}

void AboutView::SetupNewsItems(const std::vector<NewsViewItem>& items) {
  const std::string_view language = GetContainer().Get<ILocalisationManager>().LanguageCode();
  int32_t highestID = 0;
  for (const NewsViewItem& item : items) {
    const auto id = ParseInt(item.ID);
    // An ID that isn't a number is left out too, as it couldn't be compared with the last one
    // seen.
    if (!item.IsActive || item.LanguageCode != language || !id) continue;
    highestID = std::max(highestID, *id);
    auto& post = GetContainer().Get<NewsPostView::Factory>().Create(*_newsParent, item);
    post.OnIncentivisedLinkVisited.Add(*this, [this](const auto&... visit) { OnIncentivisedNewsVisited(visit...); });
    // Hidden as soon as one post exists, and left as it is when no item passes.
    _noNews->SetActive(false);
  }
  // With 7 as the last seen ID and posts 5 and 9 shown, highestID is 9 and the alert lights; once
  // 9 has been seen it stays dark.
  _newsAlert->SetActive(GetContainer().Get<GameServerData>().NewsData.LastSeenNewsID < highestID);
  if (_newsTab->IsOn()) ActivateNewsTab();  // they came while the player waited there
}

// --- links

void AboutView::SetupSocialDataLookup(std::vector<SocialLinkData> links) {
  SocialDataLookup = std::move(links);
  ChooseSocialLinkToIncentivise();
}

// Draws one link at random among those with no count in either table, or None when all have paid.
void AboutView::ChooseSocialLinkToIncentivise() {
  const SeenNewsData& paid = GetContainer().Get<GameServerData>().NewsData;
  std::vector<NewsSocialButtonTypes> unpaid;
  for (const SocialLinkData& link : SocialDataLookup)
    if (paid.LinkIncentiveGivenStates.GetCount(link.SocialID) == 0 &&
        paid.NewsIncentiveGivenStates.GetCount(link.SocialID) == 0)  // where the newsletter's sign-up counts
      unpaid.push_back(link.SocialType);
  // The size itself is passed as the upper bound, so Range has to exclude it: three unpaid links
  // need index 0, 1 or 2.
  _incentivisedSocial = unpaid.empty() ? NewsSocialButtonTypes::None
                                       : unpaid[Random::Shared().Range(0, static_cast<int32_t>(unpaid.size()))];
  for (const auto& link : _links) link->SetIncentiveBadgeActive(link->ButtonType == _incentivisedSocial);
  // Comes after the badges, because the groups measure themselves by which badges are showing.
  for (const auto& group : _linkParents) group->UpdateHeightForIncentives();
}

// A type without a row in the lookup opens nothing. The shared picture is used unless the tapped
// button brings its own.
void AboutView::SetupAndShowLinkPopup(NewsSocialButtonTypes type) {
  const auto link = std::ranges::find(SocialDataLookup, type, &SocialLinkData::SocialType);
  if (link == SocialDataLookup.end()) return;
  SpriteRef picture = _popupSocialImage;
  for (const auto& button : _links)
    if (button->ButtonType == type && button->PopupImage) picture = button->PopupImage;
  _linkPopupView->Show(*link, type == _incentivisedSocial, picture);
}

// A link without an address isn't paid here. The newsletter goes on to the email popup, and a
// successful sign-up pays later.
void AboutView::HandlePopupLinkTapped() {
  const SocialLinkData& link = _linkPopupView->Link;
  if (!link.ButtonLinkURL.empty()) {
    Device::Current().OpenAddress(link.ButtonLinkURL);
    if (_linkPopupView->IsIncentivised) {
      // The event goes before the new draw, so that a listener which books the payment at once
      // keeps this link from being drawn again.
      OnIncentivisedLinkVisited(link.SocialID, _linkPopupView->Owner().Position());
      ChooseSocialLinkToIncentivise();
    }
  }
  if (link.SocialType == NewsSocialButtonTypes::Newsletter) {
    _newsletterID = link.SocialID;
    _emailInputPopupView->Owner().SetActive(true);
  }
  HideLinkPopup();
}

void AboutView::HideLinkPopup() { _linkPopupView->Owner().SetActive(false); }

// --- the newsletter

void AboutView::HideEmailPopup() { _emailInputPopupView->Owner().SetActive(false); }

// The payment is handed over with the thank-you popup instead of being made at once. It is made
// whether or not the newsletter wears the badge; the badge is drawn again only if the newsletter
// had it.
void AboutView::HandleEmailSignUpSuccessCallback() {
  const auto pay = [this] {
    OnIncentivisedNewsVisited(_newsletterID,
                              std::vector{RewardBundleItem("", SocialLinkData::SignUpReward, RewardTypes::HC)},
                              _linkPopupView->Owner().Position());
    if (_incentivisedSocial == NewsSocialButtonTypes::Newsletter) ChooseSocialLinkToIncentivise();
  };
  OnPopupShown("COUPON_SUCCESS_TITLE", "THANK_YOU", Callback<>(*this, pay));
  HideEmailPopup();
}

// The email popup is left open, so the player can correct the address and try again.
void AboutView::HandleEmailSignUpFailureCallback() { OnPopupShown("ERROR_TITLE", "COUPON_ERROR_TITLE", Callback<>()); }

// Has to run before the first news arrive: SetupNewsItems and the posts it creates fetch these
// factories.
void ViewInstaller_AboutUI::Install(Container& container) {
  NewsPostView::Factory::Bind(container, NewsPostViewPrefab);
  NewsPostRewardDisplay::Factory::Bind(container, NewsPostRewardDisplayPrefab);
}
