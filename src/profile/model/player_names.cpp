/*
 * Looks up the texts of rolled keys and joins a full name in the manner of the language.
 */
#include "profile/model/player_names.h"

#include "content/texts/i_localisation_manager.h"

std::string PlayerNames::TextOf(std::string_view entry, const ILocalisationManager& texts) {
  // An empty key is answered here and never reaches the lookup.
  return entry.empty() ? "" : texts.GetString(entry);
}

std::string PlayerNames::Compose(const std::string& title, const std::string& firstName, const std::string& surname,
                                 SystemLanguage language) {
  using enum SystemLanguage;
  // These languages write names without gaps; the others get a blank between the three pieces.
  const bool hasNoBlanks = language == Chinese || language == ChineseSimplified || language == ChineseTraditional ||
                           language == Japanese || language == Korean;
  const std::string gap = hasNoBlanks ? "" : " ";
  return title + gap + firstName + gap + surname;
}
