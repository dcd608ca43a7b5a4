#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "backend/authored.h"
#include "backend/backend.h"
#include "backend/identities.h"
#include "backend/server_database.h"
#include "engine/core/data/document.h"
#include "engine/core/data/json.h"

// What the functions behind the server's paths work with. Each takes an ApiCall, returns the reply's
// text, and throws an ApiRefusal when it can't do what was asked.

// The codes that a reply's "errors" hold.
enum class ApiError : int32_t {
  Unknown = 0,
  BadToken = 2,
  NoSuchMail = 5,
  AccountIsTaken = 9,
  NoAccountType = 10,
  NoNewPlayer = 15,
  BadParameters = 16,
  NewerGame = 25,
  OldSequence = 29,
  NoSuchCoupon = 49,
  CouponIsOver = 50,
  CouponIsUsedUp = 51,
};

struct ApiRefusal {
  ApiError Error;
  int Status = 200;  // most refusals are successful replies with a code
};
inline void Require(bool condition, ApiError error = ApiError::BadParameters, int status = 200) {
  if (!condition) throw ApiRefusal{error, status};
}

constexpr std::size_t LongestText = 1024;  // more than any honest one holds, but for a saved game

struct ApiCall {
  const Backend::Request& Request;
  const Document Body;  // nothing for a GET
  const int64_t Now;    // Unix seconds
  const Authored& Content;
  const std::string& Address;
  ServerDatabase& Database;
  const Identities& Known;
  std::string Device;  // a digest: whoever reads the file can't log in with it
  int64_t User = 0;    // the id of the player's game record, on paths that need a login

  int32_t Number(std::string_view member) const;            // refuses the request when there is none
  std::string Text(std::string_view member) const;          // the same for "" and for one that is too long
  std::string OptionalText(std::string_view member) const;  // "" when there is none
  std::string TokenDigest() const;                          // of an earlier login; "" when none is shown
};

// A JSON object, member by member.
class ApiRecord {
 public:
  ApiRecord() = default;
  explicit ApiRecord(const Document& document);  // to be changed

  template <class T>
  ApiRecord& Set(std::string_view name, const T& value) {
    return SetJson(name, WriteJson(value));
  }
  ApiRecord& Set(std::string_view name, const char* text) { return Set(name, std::string(text)); }
  ApiRecord& SetJson(std::string_view name, std::string json);
  std::string ToJson() const;

  static ApiRecord Reply() { return ApiRecord().SetJson("errors", "[]"); }

 private:
  std::vector<std::pair<std::string, std::string>> _members;
};
std::string ToJsonList(const std::vector<std::string>& items);

std::string Sha256(std::string_view text);
