/*
 * The about window as its driver sees it: calls choose a tab and fill in news and links, while
 * events report visits and ask for popups.
 */
#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"
#include "profile/model/news/news_view_item.h"
#include "profile/model/news/social_link_data.h"
#include "ui/i_view.h"

struct IAboutView : virtual IView, virtual ICloseRequester {
  Event<const std::string&, Vector3> OnIncentivisedLinkVisited;  // the link's id, and where its reward appears
  Event<> OnNewsShown;
  Event<const std::string&, const std::string&, const Callback<>&> OnPopupShown;  // title, message, what follows it
  // Unlike the event for links, this one brings the rewards along.
  Event<const std::string&, const std::vector<RewardBundleItem>&, Vector3> OnIncentivisedNewsVisited;

  virtual void ActivateAboutTab() = 0;
  virtual void ActivateNewsTab() = 0;
  virtual void SetupNewsItems(const std::vector<NewsViewItem>& items) = 0;
  // Taken by value, so that an implementation can move the list into its own keeping.
  virtual void SetupSocialDataLookup(std::vector<SocialLinkData> links) = 0;
};
