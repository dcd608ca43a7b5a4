#pragma once
#include "engine/scene/drawing/label.h"
#include "profile/model/news/social_link_data.h"
#include "ui/buttons/button_view.h"

// One link's button, with a badge while following it pays.
class SocialLinkView : public Component {
 public:
  NewsSocialButtonTypes ButtonType = NewsSocialButtonTypes::None;
  SpriteRef PopupImage;  // its own; without one, that which all links share

  Event<NewsSocialButtonTypes> OnTapped;

  bool IsIncentiveShowing() const { return _incentiveBadge->IsActiveSelf(); }
  void SetIncentiveBadgeActive(bool isActive) { _incentiveBadge->SetActive(isActive); }

  void OnCreate() override;

 private:
  Handle<Object> _incentiveBadge;
  Handle<Label> _incentiveAmount;
  DESCRIBE(ButtonType, PopupImage, _incentiveBadge, _incentiveAmount)
};
