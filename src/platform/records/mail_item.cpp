/*
 * Reads the server's mailbox reply into typed mail items. MailboxData::Read walks the list, and
 * ReadBody picks the kind of body by the mailType number; items of an unknown type are left out.
 */
#include "platform/records/mail_item.h"

#include <optional>

#include "engine/core/data/document.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

namespace {

CouponBody ReadCoupon(const Document& coupon) {
  // A coupon comes in two forms: a bare value is the gift id itself and leaves the other fields
  // empty, while a record also names the sender. The key here is giftID, but giftId in a social
  // mail.
  if (!coupon.IsRecord()) {
    Log::Plain("Main Loading string type : " + NameOf(coupon.GetKind()));
    return {.giftId = coupon.AsText()};
  }
  Log::Plain("Main Loading Object type");
  CouponBody body = {.fromName = coupon["fromName"].AsText(),
                     .messageText = coupon["messageText"].AsText(),
                     .friendPicUrl = coupon["friendPicUrl"].AsText(),
                     .giftId = coupon["giftID"].AsText()};
  Log::Plain("Got gift type:" + body.giftId);
  return body;
}

CouponMailBody ReadCoupons(const Document& coupons) {
  CouponMailBody body;
  for (std::size_t i = 0; i < coupons.Names().size(); ++i) {
    const std::string& game = coupons.Names()[i];
    // Names and Items belong together by index. A mailType entry among the coupons isn't one, so
    // it keeps its place with an empty body.
    body.coupons.emplace_back(game, game == "mailType" ? CouponBody() : ReadCoupon(coupons.Items()[i]));
  }
  return body;
}

std::optional<decltype(MailItem::data)> ReadBody(const Document& data) {
  switch (data["mailType"].AsInt(-1)) {
    case SocialMailBody::Type:
      return SocialMailBody{.fromName = data["fromName"].AsText(),
                            .friendPicUrl = data["friendPicUrl"].AsText(),
                            .giftId = data["giftId"].AsText()};
    case SupportMailBody::Type:
      return SupportMailBody{
          .message = data["message"].AsText(), .data = data["data"].AsText(), .amount = data["amount"].AsInt()};
    case CouponMailBody::Type:
      return ReadCoupons(data["data"]);
    default:
      return std::nullopt;
  }
}

}  // namespace

// Adds to mailItems without clearing it, so reading twice into one object keeps both lists.
void MailboxData::Read(std::string_view json) {
  const Document reply = ReadDocument(json);
  for (const Document& item : reply["mailItems"].Items())
    if (auto body = ReadBody(item["data"]))
      mailItems.push_back({.created_on = item["created_on"].AsInt(),
                           .id = item["id"].AsInt(),
                           .sender = item["sender"].AsText(),
                           .data = std::move(*body)});
}
