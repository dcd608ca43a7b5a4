#pragma once
#include "profile/view/about/social_link_view.h"

// A group of links, which grows to make room for a badge above them.
class LinkParentView : public Component {
 public:
  virtual void UpdateHeightForIncentives() = 0;

 protected:
  void FitHeight(const Object& topRow, float plain, float withBadge);
};

class SocialLinkParentView : public LinkParentView {
 public:
  void UpdateHeightForIncentives() override { FitHeight(Owner(), 110, 180); }

 private:
  DESCRIBE()
};

class GameLinkParentView : public LinkParentView {
 public:
  void UpdateHeightForIncentives() override { FitHeight(*_topRowLinks, 410, 470); }

 private:
  Handle<Object> _topRowLinks;
  DESCRIBE(_topRowLinks)
};
