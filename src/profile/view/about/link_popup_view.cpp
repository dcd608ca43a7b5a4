/*
 * Fills the popup from one link and passes its two buttons on as events; opening the address and
 * hiding the popup are left to the listener.
 */
#include "profile/view/about/link_popup_view.h"

#include "content/texts/shown_number.h"

void LinkPopupView::Initialise(Container&) {
  _linkButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnLinkTapped(); });
  _closeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseTapped(); });
}

void LinkPopupView::Show(const SocialLinkData& link, bool isIncentivised, const SpriteRef& picture) {
  Link = link;
  IsIncentivised = isIncentivised;
  _mainImage->SetPicture(picture);
  _bodyText->SetKeyAndUpdate(link.BodyText);
  _buttonText->SetKeyAndUpdate(link.ButtonText);
  _incentiveBadge->SetActive(isIncentivised);
  // Set even while the badge is hidden, so no amount from an earlier link remains.
  _incentiveAmount->SetText("+" + ShownNumber(SocialLinkData::RewardOf(link.SocialType)));
  Owner().SetActive(true);
}
