/*
 * Makes the base address, which follows the staging setting, and the path of a language.
 */
#include "profile/model/news/maker_site.h"

#include <algorithm>

#include "app/settings/application_settings.h"

std::string MakerSite::BaseUrl(const ApplicationSettings& settings) {
  return (settings.UseStagingServer() ? settings.StagingServerURL : settings.ServerURL) + "/shelf";
}

std::string MakerSite::LanguagePath(std::string_view languageCode) {
  constexpr std::string_view shelfSupportedLanguages[] = {"fr", "it", "de", "es", "zh-cn", "ja", "ko"};
  // Renamed before the lookup, which is exact: "zh-Hans" gives "/zh-cn", "en" gives nothing.
  if (languageCode == "zh-Hans") languageCode = "zh-cn";
  return std::ranges::count(shelfSupportedLanguages, languageCode) ? "/" + std::string(languageCode) : "";
}
