/*
 * Picks the text keys of a generated letter to suit its sender, and turns keys into the text that
 * is shown. BuildText draws a prefix, a body and a suffix by personality and formality, and
 * returns keys, not words. LocaliseQuestText looks such keys up, joins them and repeats the
 * emojis.
 */
#include "quests/model/letters/quest_text_builder.h"

#include <regex>

#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "utility/collections/list_extensions.h"

namespace {

// Signs of Chinese and Japanese bring their own room.
std::string AddPunctuationSpace(const std::string& text) {
  constexpr char32_t FirstWideSign = 0x3000;
  // "Hi!" becomes "Hi! ", while a text that ends in the full stop U+3002 stays as it is. An empty
  // text has no last letter, so a space stands in for it.
  const char32_t last = text.empty() ? U' ' : ToLetters(text).back();
  return IsPunctuation(last) && last < FirstWideSign ? text + " " : text;
}

std::string MultiplyEmojis(const std::string& text, int32_t amount) {
  static const std::regex emoji("<[ ]*?sprite(.*?)>");
  std::string copies;
  // "$&" stands for the whole match, so an amount of 3 puts each sprite tag there three times, and
  // 0 removes it.
  for (int32_t i = 0; i < amount; ++i) copies += "$&";
  return std::regex_replace(text, emoji, copies);
}

}  // namespace

QuestTextBuilder::QuestTextBuilder(Container& container)
    : QuestTextBuilder(container.Get<DatabaseManager>().QuestTextDataBlob, container.Get<ILocalisationManager>()) {}

std::optional<std::vector<std::string>> QuestTextBuilder::BuildText(const QuestCharacter& character,
                                                                    TaskContext context, std::string_view questTypeID,
                                                                    int32_t seed) const {
  const auto &personalities = character.Personalities(), &formalities = character.Formalities();
  const auto bodies = _blob.GetBodyTextFor(questTypeID, personalities, formalities);
  const auto prefixes = _blob.GetPrefixTextFor(context, personalities, formalities);
  const auto suffixes = _blob.GetSuffixTextFor(context, personalities, formalities);
  if (bodies.empty() || prefixes.empty() || suffixes.empty()) {
    Log::Error(
        Format("Failed to generate text for: {0} '{1}' '{2}'", {character.ToString(), questTypeID, NameOf(context)}));
    return std::nullopt;
  }
  // Seeded right before the draws, whose order is part of the result: drawing the prefix before
  // the body could give another letter for the same seed.
  Random::Shared().Seed(seed);
  const auto body = ListExtensions::RandomItem(bodies);
  const auto prefix = ListExtensions::RandomItem(prefixes);
  const auto suffix = ListExtensions::RandomItem(suffixes);
  return std::vector{prefix->Text, body->Text, suffix->Text};
}

std::string QuestTextBuilder::LocaliseQuestText(std::span<const std::string> keys,
                                                const QuestCharacter& character) const {
  std::string text;
  for (const std::string& key : keys) text += AddPunctuationSpace(_localisationManager.GetString(key));
  return MultiplyEmojis(text, character.EmojiLove());
}
