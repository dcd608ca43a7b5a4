/*
 * Holds the request paths, error codes, account types and mailing list id that the client shares
 * with the platform server, and two settings of the client itself. There is no logic here, just
 * compile-time constants that other code reads. As the server goes by the same values, a change on
 * this side alone would break the match.
 */
#pragma once
#include <cstdint>
#include <string_view>

// What the platform server and its clients have agreed on.

namespace UrlEndpoints {

// The paths start with a slash and name no host, so a caller has to put the server's address
// before them.
constexpr std::string_view SETTINGS = "/hollowmere/api/settings";
constexpr std::string_view LOGIN = "/hollowmere/api/loginNative";
constexpr std::string_view GETUSER = "/hollowmere/api/user";
// The same path as GETUSER, so the path alone doesn't tell loading from saving.
constexpr std::string_view SAVEUSER = "/hollowmere/api/user";
constexpr std::string_view LOG = "/hollowmere/api/log";
constexpr std::string_view ADD_ACCOUNT = "/hollowmere/api/account/add";
constexpr std::string_view SPEND_HC = "/hollowmere/api/hc/spend";
constexpr std::string_view ADD_HC = "/hollowmere/api/hc/earn";
constexpr std::string_view INIT_HC = "/hollowmere/api/hc/initialise";
constexpr std::string_view CHECK_MAILBOX = "/hollowmere/api/mailbox";
constexpr std::string_view SUBSCRIBE = "/hollowmere/api/subscribe";
constexpr std::string_view SESSION = "/hollowmere/api/session";
constexpr std::string_view RECOVER_USER = "/hollowmere/api/user/findByDeviceId";
constexpr std::string_view NEWS = "/hollowmere/api/news";
constexpr std::string_view GLOBAL_NEWS = "/hollowmere/api/v2/game-info/global-news";
constexpr std::string_view COUNTER_CHECK = "/hollowmere/api/counter/value";
constexpr std::string_view COUNTER_INCREMENT = "/hollowmere/api/counter/increment";
constexpr std::string_view COUPON_REDEEM = "/hollowmere/api/coupon/redeem";
constexpr std::string_view ERASE_DATA = "/hollowmere/api/account/delete-personal-data";

}  // namespace UrlEndpoints

namespace Constants {

constexpr bool ENCRYPT_CACHE = true;
constexpr int32_t MIN_OFFLINE_TIME = 30;  // seconds

// The codes in a reply's "errors". Their spelling is the server's.
enum errors : int32_t {
  // The numbers are written out because they have gaps, such as 13, 14 and 28. The enum is
  // unscoped, so a code turns into the int32_t of a reply's list without a cast.
  ERROR_UNKNOWN = 0,
  ERROR_SESSION_REGAINED = 1,
  ERROR_OAUTH_TOKEN_CLIENT_ERROR = 2,
  ERROR_GAME_SETTINGS_NOT_FOUND = 3,
  ERROR_MAILIBOX_NOT_FOUND = 4,
  ERROR_MAILITEM_NOT_FOUND = 5,
  ERROR_USER_NOT_FOUND_IN_OUATH = 6,
  ERROR_SOCIAL_ACCOUNT_COULD_NOT_BE_REMOVED = 7,
  ERROR_MAILITEM_RECEPIENT_NOT_FOUND = 8,
  ERROR_SOCIAL_ACCOUNT_EXISTS = 9,
  ERROR_ACCOUNT_TYPE_NOT_SPECIFIED = 10,
  ERROR_OAUTH_CLIENT_NOT_FOUND = 11,
  ERROR_ACCOUNT_NOT_FOUND_TO_CLAIM = 12,
  ERROR_CREATING_NEW_USER_ACCOUNT = 15,
  ERROR_PARAMS_INCORRECT = 16,
  ERROR_UPDATING_SESSION = 17,
  ERROR_UPDATING_USER = 18,
  ERROR_CREATING_LOG = 19,
  ERROR_CREATING_MAILITEM = 20,
  ERROR_UPDATING_FRIENDS = 21,
  ERROR_CURRENCY_NOT_FOUND = 22,
  ERROR_GAME_IN_MAINTENANCE = 23,
  ERROR_USER_MAINTENANCE = 24,
  // With this code in a reply, KeptGame::ChooseNewer no longer prefers the device's copy for its
  // higher save_seq: a copy at 9 beats a reply at 7 only without it.
  ERROR_RELOAD = 25,
  ERROR_SAVING_CERT = 26,
  ERROR_LOADING_CERT = 27,
  ERROR_INCORRECT_SEQUENCE = 29,
  ERROR_USERGAME_MAINTENANCE = 30,
  ERROR_LOGGING_API_CALL = 31,
  ERROR_SAVE_DATA_EMPTY = 32,
  ERROR_FACEBOOK_LOGIN_FAILED = 33,
  ERROR_MIGRATION_FAILED = 34,
  ERROR_SOCIAL_ACCOUNT_EXISTS_UNMOVABLE = 36,
  ERROR_INVALID_COUPON = 37,
  ERROR_AUTH_DATA_UPDATE_REQUIRED = 38,
  ERROR_EXTERNAL_LOGIN_FAILED = 44,
  ERROR_FRIEND_LIMIT_EXCEEDED = 45,
  ERROR_DUPLICATED_FRIEND = 46,
  ERROR_INVALID_FRIEND_CODE = 47,
  ERROR_FRIEND_CODE_EXHAUSTED = 48,
  ERROR_COUPON_INVALID = 49,
  ERROR_COUPON_EXPIRED = 50,
  ERROR_COUPON_EXHAUSTED = 51,

  // The client's own.
  ERROR_DESERIALISING_ON_RESUME = 40,  // a save's reply is missing or can't be read
  // 40 to 43 lie between the server's 38 and 44, so both kinds can share a list of errors without
  // two meanings for a number.
  OFFLINE_OK = 41,                     // answered from the cache, or kept for later
  OFFLINE_ERROR = 42,                  // nothing is cached to answer with
  OFFLINE_NOPE = 43,                   // needs the server
};

enum class AccountTypes : int32_t {
  // Counting starts at 1, so a zeroed value matches no type.
  MOBAGE = 1,
  FACEBOOK = 2,
  GOOGLE_PLAY = 3,
  GAME_CENTER = 4,
  LCD = 5,
  GUEST = 6,
  AMAZON = 7,
  TWITTER = 8,
  APPLE = 9,
};

enum class MailingListIDs : int32_t { HOLLOWMERE = 8 };

}  // namespace Constants
