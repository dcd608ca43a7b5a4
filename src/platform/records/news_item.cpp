/*
 * Turns replies with news into items and picks an item's texts for a language. Both Read methods
 * go through ReadDocument, which also gathers the reply's errors, and then let ReadItems build the
 * entries one at a time. The localised fields stay empty until CacheLocalisedText copies into them
 * from what was read.
 */
#include "platform/records/news_item.h"

#include <algorithm>

#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

namespace {

// The exception ends up in ReadItems, so a global item that lacks one of its members is dropped
// whole. ReadNewsItem reads its members without this check.
const Document& Required(const Document& record, std::string_view member) {
  const Document& value = record[member];
  if (!value.Exists()) throw MissingKeyError(member);
  return value;
}

// The text is itself JSON, keyed by language code: {"en": {"Title": ...}}. Names and items run in
// parallel, so one index serves both. An entry that isn't a record is logged and skipped, and the
// other languages are kept.
std::vector<NewsItem::NewsLanguage> ReadLanguages(std::string_view json) {
  const Document texts = Document::Parse(json);
  std::vector<NewsItem::NewsLanguage> languages;
  for (std::size_t i = 0; i < texts.Names().size(); ++i) {
    const Document& text = texts.Items()[i];
    if (text.IsRecord())
      languages.push_back({texts.Names()[i], text["Title"].AsText(), text["Body"].AsText(), text["Button"].AsText()});
    else
      Log::Plain("Error parsing news item language " + texts.Names()[i]);
  }
  return languages;
}

NewsItem ReadNewsItem(const Document& item) {
  NewsItem news;
  news.id = item["id"].AsInt();
  news.titleText = item["titleText"].AsText();
  news.bodyText = item["bodyText"].AsText();
  news.created_on = item["created_on"].AsInt();
  news.dateText = item["dateText"].AsText();
  news.discussLink = item["discussLink"].AsText();
  news.imageUrl = item["imageUrl"].AsText();
  news.inGameMenu = item["inGameMenu"].AsText();
  news.isActive = item["isActive"].AsBool();
  news.isInternational = item["isInternational"].AsBool();
  news.isShareable = item["isShareable"].AsBool();
  // The reward is expected as text. With a record or list in its place the item is still kept, but
  // its rewardData stays empty.
  if (const Document& reward = item["rewardData"]; reward.IsRecord() || reward.IsList())
    Log::Plain(Format("NewsItem {0} ({1}) didn't have valid rewardData", {news.id, news.titleText}));
  else
    news.rewardData = reward.AsText();
  // Needs bodyText from above: for an international item that is where the translations are.
  if (news.isInternational) news.Languages = ReadLanguages(news.bodyText);
  return news;
}

GlobalNewsItem ReadGlobalNewsItem(const Document& item) {
  return {.id = Required(item, "id").AsInt(),
          .title = Required(item, "title").AsText(),
          .body = Required(item, "body").AsText(),
          .date_text = Required(item, "date_text").AsText(),
          .image_url = Required(item, "image_url").AsText(),
          .link = Required(item, "link").AsText()};
}

template <class Item>
void ReadItems(const Document& items, Item (*read)(const Document&), std::vector<Item>& into) {
  // The try stands inside the loop, so an entry that throws is logged and the ones after it are
  // still read.
  for (const Document& item : items.Items()) try {
      into.push_back(read(item));
    } catch (const std::exception& error) {
      Log::Warning(
          Format("Got Exception while building localised newsItem (id:{0}): {1}", {item["id"].AsInt(), error.what()}));
    }
}

}  // namespace

void NewsItem::CacheLocalisedText(std::string_view languageCode) {
  // An empty title counts as not cached yet, so an item without a title is worked out again on
  // each call.
  if (!LocalisedTitle.empty() && CachedLanguageCode == languageCode) return;
  if (!CacheLocalisation(languageCode)) CacheLocalisation("en");
}

bool NewsItem::CacheLocalisation(std::string_view languageCode) {
  CachedLanguageCode = languageCode;
  // The plain texts go in first and stay if the language isn't found. When neither the asked
  // language nor "en" exists, they are what remains.
  LocalisedTitle = titleText;
  LocalisedBody = bodyText;
  if (!isInternational) return true;
  const auto language = std::ranges::find(Languages, languageCode, &NewsLanguage::LanguageCode);
  if (language == Languages.end()) return false;
  LocalisedTitle = language->Title;
  LocalisedBody = language->Body;
  LocalisedButton = language->Button;
  return true;
}

std::string NewsItem::ToString() const {
  return Format("NewsItem(id:{0}, Title:{1})", {id, LocalisedTitle.empty() ? titleText : LocalisedTitle});
}

void NewsData::Read(std::string_view json) {
  const Document reply = ReadDocument(json);
  ReadItems(reply["newsItems"], &ReadNewsItem, newsItems);
}

void GlobalNewsData::Read(std::string_view json) {
  const Document reply = ReadDocument(json);
  ReadItems(reply["news_items"], &ReadGlobalNewsItem, globalNewsItems);
}
