#pragma once
#include "engine/outside/http.h"
#include "profile/model/news/news_view_item.h"
#include "profile/view/about/news_post_reward_display.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"

// One post of the news: a title and a text, and perhaps a picture from the web, rewards, and a button for them or
// for a link.
class NewsPostView : public Component {
 public:
  using Factory = StubFactory<NewsPostView>;

  Event<const std::string&, const std::vector<RewardBundleItem>&, Vector3> OnIncentivisedLinkVisited;

  void SetElements(const NewsViewItem& item);

  void OnDestroy() override { _http.Abort(); }

 private:
  void DownloadPicture();
  void ShowRewards();
  void ShowState();
  void HandleLinkButtonTapped(IButtonView&);
  Task RedeemOneByOne();

  NewsViewItem _newsItem;
  std::vector<Handle<NewsPostRewardDisplay>> _rewardDisplays;
  HttpClient _http;

  Handle<Label> _title, _body;
  Handle<ButtonView> _button;
  Handle<LocalisedText> _buttonText;
  Handle<Image> _postImage;
  Handle<Object> _buttonParent, _imageParent, _incentiveBadge, _rewardDisplayParent, _tapAndHoldInfoParent;
  DESCRIBE(_title, _body, _button, _buttonText, _postImage, _buttonParent, _imageParent, _incentiveBadge,
           _rewardDisplayParent, _tapAndHoldInfoParent)
};
