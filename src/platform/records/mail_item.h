#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

#include "platform/constants.h"
#include "platform/records/returned_data.h"

// The kinds of letters in a player's mailbox.
struct SocialMailBody {
  static constexpr int32_t Type = 0;
  std::string fromName, friendPicUrl, giftId;
};
struct SupportMailBody {
  static constexpr int32_t Type = 1;
  std::string message;
  std::string data;  // what is given
  int32_t amount = 0;
};
struct CouponBody {
  std::string fromName, messageText, friendPicUrl, giftId;
};
struct CouponMailBody {
  static constexpr int32_t Type = 6;
  std::vector<std::pair<std::string, CouponBody>> coupons;  // by the name of the game that each is for
};

struct MailItem {
  int32_t created_on = 0;
  int32_t id = 0;
  std::string sender;
  std::variant<SocialMailBody, SupportMailBody, CouponMailBody> data;

  int32_t MailType() const {
    return std::visit([](const auto& body) { return body.Type; }, data);
  }
};

struct MailboxData : ReturnedData {
  static constexpr int32_t UnreadableError = Constants::ERROR_MAILITEM_NOT_FOUND;
  std::vector<MailItem> mailItems;  // of other kinds than these there are none

  void Read(std::string_view json);  // throws InvalidDataError
};
