/*
 * Builds one post from a news item and handles its button, which can open a link, collect rewards
 * or do both. SetElements copies the item first, because the picture, the rewards and the button's
 * state are all read from that copy. A tap marks the copy as given, tells the listener and starts
 * the displays' motion, so a lasting record is up to the listener.
 */
#include "profile/view/about/news_post_view.h"

#include "engine/draw/web_picture.h"
#include "engine/outside/device.h"
#include "engine/scene/widgets/button.h"

void NewsPostView::SetElements(const NewsViewItem& item) {
  _newsItem = item;
  _title->SetText(item.Title);
  _body->SetText(item.Body);
  // The button needs a text and also something to do, be it a link or a reward.
  _buttonParent->SetActive(!item.ButtonText.empty() && (!item.ButtonLinkURL.empty() || !item.Rewards.empty()));
  _buttonText->SetTextExplicit(item.ButtonText);
  _button->OnButtonTap.Add<&NewsPostView::HandleLinkButtonTapped>(*this);
  DownloadPicture();
  ShowRewards();
  ShowState();
}

// Its room is kept meanwhile, so that the list doesn't jump.
void NewsPostView::DownloadPicture() {
  _imageParent->SetActive(!_newsItem.ImageURL.empty());
  if (_newsItem.ImageURL.empty()) return;
  const auto show = [this](std::shared_ptr<const Sprite> picture) {
    // Without a picture the kept room is given up. The test has to come before the move, which
    // empties the pointer.
    _imageParent->SetActive(picture != nullptr);
    _postImage->SetPicture(std::move(picture));
  };
  WebPicture::Download(_http, _newsItem.ImageURL, {*this, show});
}

void NewsPostView::ShowRewards() {
  _rewardDisplayParent->SetActive(!_newsItem.Rewards.empty());
  _tapAndHoldInfoParent->SetActive(!_newsItem.Rewards.empty());
  for (const RewardBundleItem& reward : _newsItem.Rewards) {
    auto& display = GetContainer().Get<NewsPostRewardDisplay::Factory>().Create(*_rewardDisplayParent);
    display.SetRewardInfo(reward);
    display.SetState(_newsItem.IncentiveGiven);
    _rewardDisplays.emplace_back(&display);
  }
}

void NewsPostView::ShowState() {
  _incentiveBadge->SetActive(!_newsItem.Rewards.empty() && !_newsItem.IncentiveGiven);
  // A button with a link stays usable after collecting, since the link can be opened again.
  if (!_newsItem.IncentiveGiven || !_newsItem.ButtonLinkURL.empty()) return;
  _button->Owner().Get<Button>()->SetUsable(false);
  _buttonText->SetKeyAndUpdate("COLLECTED");
}

void NewsPostView::HandleLinkButtonTapped(IButtonView&) {
  if (!_newsItem.ButtonLinkURL.empty()) Device::Current().OpenAddress(_newsItem.ButtonLinkURL);
  // The exchange returns the old value and sets the mark, so the first tap goes on and later ones
  // stop here. A post without rewards stops before its mark is touched.
  if (_newsItem.Rewards.empty() || std::exchange(_newsItem.IncentiveGiven, true)) return;
  OnIncentivisedLinkVisited(_newsItem.ID, _newsItem.Rewards, _button->Owner().Position());
  ShowState();
  Start(RedeemOneByOne());
}

Task NewsPostView::RedeemOneByOne() {
  for (const auto& display : _rewardDisplays) {
    display->RunCollectRewardFeedback();
    // The displays start 0.3 seconds apart and overlap: three of them begin at 0, 0.3 and 0.6.
    co_await Seconds(0.3);
  }
}
