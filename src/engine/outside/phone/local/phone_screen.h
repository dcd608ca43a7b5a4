#pragma once
#include <deque>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/shared_bytes.h"
#include "engine/core/data/text.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "engine/core/run/task.h"

// What the phone itself shows over the game: a video, a page with a list, a question, a banner. The local services put
// it here; a view draws it and brings the player's answers, or a test does.
//
//   _screen.Ask({.Title = _screen.Say("PHONE_SHARE"), .Yes = ..., .Answered = {*this, [this](bool yes) { ... }}});
class PhoneScreen : public Tracked {
 public:
  struct Video {
    double SecondsLeft = 0;
    Callback<> Clicked, Left;
  };
  struct Row {
    std::string Title, Text = {};
    std::optional<float> Progress = {};  // from 0 to 1
    Callback<> Tapped = {};
  };
  struct Page {
    std::string Title, Text = {};
    std::vector<Row> Rows = {};
    bool IsLoading = false;
    Callback<const std::string&> Send = {};  // with it the page has a text field and a button
    Callback<> Back = {};                    // shows the page before; without it, back leaves
    Callback<> Left = {};
  };
  struct Question {
    std::string Title, Text = {};
    SharedBytes Picture = {};  // a PNG or JPEG file
    std::string Yes, No;
    Callback<bool> Answered;
  };
  struct Banner {
    std::string Sender, Title, Text = {};
    bool IsSmall() const { return Text.empty(); }
    double Seconds() const { return IsSmall() ? 4 : 6; }
  };

  // Finds a text by its key, in the player's language.
  using Translate = std::function<std::string(std::string_view key)>;

  // The game's name is a key, too.
  explicit PhoneScreen(
      std::string appName, Translate translate = [](std::string_view key) { return std::string(key); })
      : _appName(std::move(appName)), _translate(std::move(translate)) {}
  std::string AppName() const { return _translate(_appName); }
  std::string Say(std::string_view key, std::initializer_list<FormatValue> values = {}) const;

  void ShowVideo(std::optional<Video> video);  // none takes it away
  void ShowPage(Page page);                    // in place of the one that is there
  void Ask(Question question);                 // after those that are open
  void ShowBanner(Banner banner);              // likewise
  void RemoveBanners(const std::string& sender);

  const std::optional<Video>& GetVideo() const { return _video; }
  const std::optional<Page>& GetPage() const { return _page; }
  Maybe<const Question> GetQuestion() const { return _questions.empty() ? nullptr : &_questions.front(); }
  Maybe<const Banner> GetBanner() const { return _banners.empty() ? nullptr : &_banners.front(); }
  bool CoversTheGame() const { return _video || _page || !_questions.empty(); }
  Event<> OnVideoChanged, OnPageChanged, OnQuestionChanged, OnBannerChanged;

  // What the player does.
  void Answer(bool yes);
  void LeavePage();
  void DismissBanner();
  void GoBack();  // from what lies in front: the question, else the page, else the video

 private:
  const std::string _appName;
  const Translate _translate;
  void BeginBanner();

  std::optional<Video> _video;
  std::optional<Page> _page;
  std::deque<Question> _questions;
  std::deque<Banner> _banners;
  TaskRun _bannerTime;
};
