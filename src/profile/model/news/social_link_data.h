#pragma once
#include <cstdint>
#include <string>
#include <vector>

enum class NewsSocialButtonTypes : int32_t {
  None,
  Website,
  Photos,
  Films,
  Diary,
  Community,
  Newsletter,
  // the maker's other games
  GoosePatrol,
  TeaAtFour,
  SlowPost,
  PrizeMarrow,
  NightFerry,
  SockDrawer,
  HedgeHotel,
  KiteWeather,
  OwlLibrary,
  BeeBorough
};

// One link of the about window.
struct SocialLinkData {
  NewsSocialButtonTypes SocialType = NewsSocialButtonTypes::None;
  std::string SocialID;              // its key in the saved game
  std::string BodyText, ButtonText;  // keys
  std::string ButtonLinkURL;         // the newsletter has none

  static constexpr int32_t LinkReward = 1, SignUpReward = 10;  // gems, once for each link
  static int32_t RewardOf(NewsSocialButtonTypes type) {
    return type == NewsSocialButtonTypes::Newsletter ? SignUpReward : LinkReward;
  }

  static std::vector<SocialLinkData> Table(const std::string& site);  // a link of each type, to pages below `site`
};
