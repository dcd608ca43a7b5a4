/*
 * Declares a popup that is filled anew for each link. It keeps what it was last shown for, so
 * whoever hears OnLinkTapped can read the link and its payment from here.
 */
#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "profile/model/news/social_link_data.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"

// Says where a link leads before it is followed.
class LinkPopupView : public Component {
 public:
  // A copy, so it doesn't depend on the list it came from.
  SocialLinkData Link;
  // As it stood when Show was called; a later draw of the badge doesn't change it.
  bool IsIncentivised = false;

  Event<> OnLinkTapped, OnCloseTapped;

  void Show(const SocialLinkData& link, bool isIncentivised, const SpriteRef& picture);
  void HideIncentiveBadge() { _incentiveBadge->SetActive(false); }

  void Initialise(Container& container) override;

 private:
  Handle<Image> _mainImage;
  Handle<LocalisedText> _bodyText, _buttonText;
  Handle<Object> _incentiveBadge;
  Handle<Label> _incentiveAmount;
  Handle<ButtonView> _linkButton, _closeButton;
  DESCRIBE(_mainImage, _bodyText, _buttonText, _incentiveBadge, _incentiveAmount, _linkButton, _closeButton)
};
