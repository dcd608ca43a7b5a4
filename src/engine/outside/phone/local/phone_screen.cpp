#include "engine/outside/phone/local/phone_screen.h"

#include "engine/core/run/frame.h"

// Without the values, if a translation has no such places.
std::string PhoneScreen::Say(std::string_view key, std::initializer_list<FormatValue> values) const {
  const std::string text = _translate(key);
  return TryFormat(text, values).value_or(text);
}

void PhoneScreen::ShowVideo(std::optional<Video> video) {
  _video = std::move(video);
  OnVideoChanged();
}

void PhoneScreen::ShowPage(Page page) {
  _page = std::move(page);
  OnPageChanged();
}

void PhoneScreen::LeavePage() {
  if (!_page) return;
  const Callback<> left = std::exchange(_page, std::nullopt)->Left;
  OnPageChanged();
  left();
}

void PhoneScreen::Ask(Question question) {
  _questions.push_back(std::move(question));
  if (_questions.size() == 1) OnQuestionChanged();
}

void PhoneScreen::Answer(bool yes) {
  if (_questions.empty()) return;
  const Callback<bool> answered = std::move(_questions.front().Answered);
  _questions.pop_front();
  OnQuestionChanged();
  answered(yes);
}

// The callbacks are copied: they replace what holds them.
void PhoneScreen::GoBack() {
  if (!_questions.empty()) return Answer(false);
  if (_page) return _page->Back ? Callback(_page->Back)() : LeavePage();
  if (_video) Callback(_video->Left)();
}

void PhoneScreen::ShowBanner(Banner banner) {
  _banners.push_back(std::move(banner));
  if (_banners.size() == 1) BeginBanner();
}

void PhoneScreen::DismissBanner() {
  if (_banners.empty()) return;
  _banners.pop_front();
  BeginBanner();
}

void PhoneScreen::RemoveBanners(const std::string& sender) {
  const bool isShown = !_banners.empty() && _banners.front().Sender == sender;
  std::erase_if(_banners, [&](const Banner& banner) { return banner.Sender == sender; });
  if (isShown) BeginBanner();
}

void PhoneScreen::BeginBanner() {
  _bannerTime.Stop();
  if (!_banners.empty())
    _bannerTime = Frame::Tasks().After(*this, UnscaledSeconds(_banners.front().Seconds()), [this] { DismissBanner(); });
  OnBannerChanged();
}
