#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "platform/constants.h"
#include "platform/records/returned_data.h"

// A piece of the game's news, in the languages that it has been written in.
class NewsItem {
 public:
  struct NewsLanguage {
    std::string LanguageCode, Title, Body, Button;
  };

  int32_t id = 0;
  std::string titleText, bodyText;
  int32_t created_on = 0;
  std::string dateText, discussLink, imageUrl, inGameMenu;
  bool isActive = false, isInternational = false, isShareable = false;
  std::string rewardData;
  std::vector<NewsLanguage> Languages;  // of an international item

  // As chosen by CacheLocalisedText.
  std::string LocalisedTitle, LocalisedBody, LocalisedButton, CachedLanguageCode;

  void CacheLocalisedText(std::string_view languageCode);  // English when it isn't written in this language
  std::string ToString() const;

 private:
  bool CacheLocalisation(std::string_view languageCode);
};

struct NewsData : ReturnedData {
  static constexpr int32_t UnreadableError = Constants::ERROR_MAILITEM_NOT_FOUND;
  std::vector<NewsItem> newsItems;

  void Read(std::string_view json);  // throws InvalidDataError; an item that can't be read is left out
};

// News of the maker, the same for all games.
struct GlobalNewsItem {
  int32_t id = 0;
  std::string title, body, date_text, image_url, link;
};

struct GlobalNewsData : ReturnedData {
  static constexpr int32_t UnreadableError = Constants::ERROR_MAILITEM_NOT_FOUND;
  std::vector<GlobalNewsItem> globalNewsItems;

  void Read(std::string_view json);
};
