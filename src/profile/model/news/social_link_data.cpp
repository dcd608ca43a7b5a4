/*
 * Derives the about window's links from the names and the order of the enum.
 */
#include "profile/model/news/social_link_data.h"

#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"

std::vector<SocialLinkData> SocialLinkData::Table(const std::string& site) {
  using enum NewsSocialButtonTypes;
  std::vector<SocialLinkData> table;
  // Photos gives "LinkPhotos" and "ABOUT_LINK_PHOTOS". Renaming an enumerator therefore changes a
  // saved key, a text key and, for most links, the address.
  const auto add = [&](NewsSocialButtonTypes type, const char* button, std::string address) {
    table.push_back({type, "Link" + NameOf(type), "ABOUT_LINK_" + ToUpper(NameOf(type)), button, std::move(address)});
  };
  add(Website, "ABOUT_VISIT", site + "/about");
  for (const auto type : {Photos, Films, Diary, Community}) add(type, "ABOUT_VISIT", site + "/corners/" + NameOf(type));
  add(Newsletter, "ABOUT_SIGN_UP", "");
  // Types declared after Newsletter count as games, so a new one gets its link here unasked.
  for (const auto type : AllValues<NewsSocialButtonTypes>())
    if (type > Newsletter) add(type, "ABOUT_HAVE_A_LOOK", site + "/games/" + NameOf(type));
  return table;
}
