/*
 * Answers players' requests with JSON, from authored content, which is only read here, and from
 * the database, which keeps what came of it. Mailbox and RedeemCoupon meet in the mails table:
 * both write through Send, and the reason stored there tells later calls what a player already
 * had. That is why a read mail is only marked and its row has to stay. The hard-currency handlers
 * all end in RecordHC, which changes the balance and logs the change.
 */
#include "backend/player_api.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/values/date_time.h"

namespace {

constexpr int64_t SecondsPerDay = 24 * 60 * 60;

// Reports hold a whole saved game each. Of what a player can add to without end only the latest stay.
constexpr int KeptReports = 20, KeptTransactions = 200, KeptSubscriptions = 5;

// What players add to a counter in one run, in days of what the others add: nobody counts it to its end alone.
constexpr double CountedDays = 1;

enum MailType { AdminMail = 1, CouponMail = 6 };

// The reason is what a player gets only one mail for.
void Send(ApiCall& call, const Authored::Letter& letter, const std::string& reason, MailType type) {
  const std::string& message = letter.MessageIn(call.Request.Header("Accept-Language"));
  ApiRecord data;
  data.Set("mailType", static_cast<int32_t>(type));
  if (type == CouponMail) {
    // This kind nests its gift under "data" and "Hollowmere" and has no field for an amount, so
    // RedeemCoupon takes it only for a gift of one.
    const std::string gift = ApiRecord()
                                 .Set("fromName", letter.Sender)
                                 .Set("messageText", message)
                                 .Set("friendPicUrl", "")
                                 .Set("giftID", letter.Gift)
                                 .ToJson();
    data.SetJson("data", ApiRecord().SetJson("Hollowmere", gift).ToJson());
  } else {
    data.Set("message", message).Set("data", letter.Gift).Set("amount", letter.Amount);
  }
  // Callers must have looked for the reason first. The data is stored as finished JSON, which
  // Mailbox passes on as it is.
  call.Database.Ask("INSERT INTO mails (user, reason, created_on, sender, data) VALUES (?, ?, ?, ?, ?)",
                    {call.User, reason, call.Now, letter.Sender, data.ToJson()});
}

// No timer sends letters: they become mails when Mailbox is asked. Who stays away until several
// are due gets them together.
void SendDueLetters(ApiCall& call) {
  // Whoever began on a clock that ran ahead begins now that it is right.
  call.Database.Ask("UPDATE users SET created_on = ?1 WHERE id = ?2 AND created_on > ?1", {call.Now, call.User});
  const int64_t first = call.Database.Ask("SELECT created_on FROM users WHERE id = ?", {call.User}).at(0).Number(0);
  for (const Authored::Letter& letter : call.Content.Letters) {
    const std::string reason = "letter " + letter.ID;
    // A letter of day 2 is due after 172800 seconds, one of day 0 at once. The query counts read
    // mails too, so that a read letter isn't sent again.
    if (call.Now - first >= letter.Day * SecondsPerDay &&
        call.Database.Ask("SELECT 1 FROM mails WHERE user = ? AND reason = ?", {call.User, reason}).empty())
      Send(call, letter, reason, AdminMail);
  }
}

std::string PictureAddress(const ApiCall& call, const Authored::Post& post) {
  return post.Picture.empty() ? "" : call.Address + "/pictures/" + post.Picture;
}

// A post needs at least one text: the first gives the title outside the language map, and at(0)
// throws without it.
std::string NewsJson(const ApiCall& call, const Authored::Post& post) {
  ApiRecord texts;
  for (const Authored::Post::Text& text : post.Texts)
    texts.SetJson(text.Language,
                  ApiRecord().Set("Title", text.Title).Set("Body", text.Body).Set("Button", text.Button).ToJson());
  const DateTime date = DateTime::Parse(post.Date);
  return ApiRecord()
      .Set("id", post.ID)
      .Set("created_on", date.ToUnixSeconds())
      .Set("titleText", post.Texts.at(0).Title)
      .Set("bodyText", texts.ToJson())  // a text that holds JSON, as the rewards
      .Set("dateText", date.ToString("d MMMM yyyy"))
      .Set("discussLink", post.LinkAt(call.Address))
      .Set("imageUrl", PictureAddress(call, post))
      .Set("inGameMenu", "")
      .Set("isActive", true)
      .Set("isInternational", true)
      .Set("isShareable", false)
      .Set("rewardData", post.Rewards.empty() ? "" : ApiRecord().Set("Rewards", post.Rewards).ToJson())
      .ToJson();
}

std::string GlobalNewsJson(const ApiCall& call, const Authored::Post& post) {
  return ApiRecord()
      .Set("id", post.ID)
      .Set("title", post.Texts.at(0).Title)
      .Set("body", post.Texts.at(0).Body)
      .Set("date_text", DateTime::Parse(post.Date).ToString("d MMMM yyyy") + " [Hollowmere]")
      .Set("image_url", PictureAddress(call, post))
      .Set("link", post.LinkAt(call.Address))
      .ToJson();
}

// Returns a reference into the content's own list, because CounterJson works out the id from the
// element's address.
const Authored::Counter& FindCounter(const ApiCall& call) {
  const auto counter = std::ranges::find(call.Content.Counters, call.Text("counter_key"), &Authored::Counter::Key);
  Require(counter != call.Content.Counters.end());
  return *counter;
}

// Who comes back in the next run asks for the last one.
std::string CounterJson(ApiCall& call, const Authored::Counter& counter) {
  // A run_start ahead of the server's clock is cut to now.
  const Document start = call.Body["run_start"];
  const Authored::EventCycle::Run run =
      call.Content.Cycle(counter.Event).Latest(start.Exists() ? std::min(start.AsInt64(), call.Now) : call.Now);
  const auto own = call.Database.Ask("SELECT value FROM counters WHERE key = ? AND run = ?", {counter.Key, run.Start});
  // The others' part grows evenly and stands still once the run is over. With PerDay 1000, twelve
  // hours in, days is 0.5 and gives 500; 30 from players make it 530.
  const double days = static_cast<double>(std::clamp(call.Now, run.Start, run.End) - run.Start) / SecondsPerDay;
  const int64_t value = static_cast<int64_t>(days * counter.PerDay) + (own.empty() ? 0 : own[0].Number(0));
  // The id is the place in the content's list plus one, so reordering that list changes ids.
  return ApiRecord()
      .Set("counter_key", counter.Key)
      .Set("counter_value", std::min<int64_t>(value, INT32_MAX))
      .Set("created_on", run.Start)
      .Set("id", static_cast<int32_t>(&counter - call.Content.Counters.data()) + 1)
      .ToJson();
}

std::string SingleCounter(ApiCall& call, const Authored::Counter& counter) {
  return ApiRecord::Reply().SetJson(counter.Key, CounterJson(call, counter)).ToJson();
}

// The amount carries its sign, so one addition serves spending and earning. The balance lives in
// users.hc and isn't summed from the records, so deleting old ones doesn't change it.
std::string RecordHC(ApiCall& call, const std::string& purpose, int32_t amount, int32_t quantity = 1) {
  call.Database.Ask("UPDATE users SET hc = hc + ? WHERE id = ?", {amount, call.User});
  call.Database.Ask(
      "INSERT INTO hc_records (user, created_on, purpose, amount, quantity, last_transaction) VALUES (?, ?, ?, ?, ?, "
      "?)",
      {call.User, call.Now, purpose, amount, quantity, call.Body["last_transaction"].AsInt()});
  const int64_t id = call.Database.LastId();
  // The subquery skips the player's 200 latest records and finds the 201st, which goes with all
  // older ones. With 200 or fewer it yields NULL, and nothing is deleted.
  call.Database.Ask(
      "DELETE FROM hc_records WHERE user = ?1 AND id <= "
      "(SELECT id FROM hc_records WHERE user = ?1 ORDER BY id DESC LIMIT 1 OFFSET ?2)",
      {call.User, KeptTransactions});
  const int64_t balance = call.Database.Ask("SELECT hc FROM users WHERE id = ?", {call.User}).at(0).Number(0);
  return ApiRecord::Reply()
      .Set("hc_transaction_id", id)
      .Set("current_hc", std::clamp<int64_t>(balance, INT32_MIN, INT32_MAX))
      .ToJson();
}

bool IsEmail(std::string_view address) {
  const std::size_t at = address.find('@');
  return at != 0 && at != std::string_view::npos && address.find('.', at + 2) < address.size() - 1 &&
         address.find('@', at + 1) == std::string_view::npos &&
         address.find_first_of(" \t\r\n") == std::string_view::npos;
}

}  // namespace

// Due letters are sent first so that they are in this very reply. Fetching marks nothing: a mail
// comes again until MarkAsRead.
std::string PlayerApi::Mailbox(ApiCall& call) {
  SendDueLetters(call);
  std::vector<std::string> mails;
  for (const auto& row : call.Database.Ask(
           "SELECT id, created_on, sender, data FROM mails WHERE user = ? AND NOT is_read ORDER BY id", {call.User}))
    mails.push_back(ApiRecord()
                        .Set("id", row.Number(0))
                        .Set("created_on", row.Number(1))
                        .Set("sender", row.Text(2))
                        .SetJson("data", row.Text(3))
                        .ToJson());
  return ApiRecord::Reply().SetJson("mailItems", ToJsonList(mails)).ToJson();
}

std::string PlayerApi::MarkAsRead(ApiCall& call) {
  const Document& marks = call.Body["platformTasks"]["mailItemRead"];
  Require(marks.IsList());
  for (const Document& mark : marks.Items()) {
    // RETURNING gives a row only when the mail exists, is this player's and was unread. An id that
    // stands twice in the list therefore fails the second time.
    const auto marked =
        call.Database.Ask("UPDATE mails SET is_read = 1 WHERE id = ? AND user = ? AND NOT is_read RETURNING id",
                          {mark["mail_item_id"].AsInt64(), call.User});
    Require(!marked.empty(), ApiError::NoSuchMail);
  }
  return ApiRecord::Reply().ToJson();
}

std::string PlayerApi::RedeemCoupon(ApiCall& call) {
  const std::string typed = call.Text("code");
  const auto coupon = std::ranges::find_if(
      call.Content.Coupons, [&](const Authored::Coupon& known) { return EqualsIgnoreCase(known.Code, Trim(typed)); });
  Require(coupon != call.Content.Coupons.end(), ApiError::NoSuchCoupon);
  Require(coupon->Until.empty() || call.Now < DateTime::Parse(coupon->Until).ToUnixSeconds(), ApiError::CouponIsOver);

  // Built from the authored code, not the typed one: otherwise other capitals would make another
  // reason and allow another use.
  const std::string reason = "coupon " + coupon->Code;
  // Counts this coupon's mails to all players, and tells whether one is this player's. TOTAL gives
  // a float; the comparison makes it an integer, which is needed because Ask returns floats as
  // text and Number reads text as 0.
  const auto uses =
      call.Database.Ask("SELECT COUNT(*), TOTAL(user = ?) > 0 FROM mails WHERE reason = ?", {call.User, reason}).at(0);
  // Uses 0 sets no common limit. With Uses 100, the last player to get the coupon sees a count of
  // 99.
  Require(uses.Number(1) == 0 && (coupon->Uses == 0 || uses.Number(0) < coupon->Uses), ApiError::CouponIsUsedUp);

  // A coupon's own kind of mail always brings one of its gift.
  Send(call, coupon->Letter, reason, coupon->Letter.Amount == 1 ? CouponMail : AdminMail);
  return ApiRecord::Reply().ToJson();
}

std::string PlayerApi::News(ApiCall& call) {
  std::vector<std::string> posts;
  for (const Authored::Post& post : call.Content.NewsAt(call.Now)) posts.push_back(NewsJson(call, post));
  return ApiRecord::Reply().SetJson("newsItems", ToJsonList(posts)).ToJson();
}

std::string PlayerApi::GlobalNews(ApiCall& call) {
  std::vector<std::string> posts;
  for (const Authored::Post& post : call.Content.NewsAt(call.Now)) posts.push_back(GlobalNewsJson(call, post));
  return ApiRecord::Reply().SetJson("news_items", ToJsonList(posts)).ToJson();
}

std::string PlayerApi::CheckCounters(ApiCall& call) {
  if (call.Body["counter_key"].Exists()) return SingleCounter(call, FindCounter(call));
  ApiRecord counters;
  for (const Authored::Counter& counter : call.Content.Counters)
    counters.SetJson(counter.Key, CounterJson(call, counter));
  return ApiRecord::Reply().Set("success", true).Set("message", "").SetJson("counters", counters.ToJson()).ToJson();
}

std::string PlayerApi::IncrementCounter(ApiCall& call) {
  const Authored::Counter& counter = FindCounter(call);
  const int32_t increment = call.Number("increment");
  Require(increment > 0);
  // Both branches cap the players' part of a run: with PerDay 1000, 990 stored and 30 more give
  // 1000. The run is that of the server's time; a run_start in the request affects only the reply.
  call.Database.Ask(
      "INSERT INTO counters (key, run, value) VALUES (?1, ?2, MIN(?3, ?4)) "
      "ON CONFLICT DO UPDATE SET value = MIN(value + ?3, ?4)",
      {counter.Key, call.Content.Cycle(counter.Event).Latest(call.Now).Start, increment,
       static_cast<int64_t>(counter.PerDay * CountedDays)});
  return SingleCounter(call, counter);
}

std::string PlayerApi::SpendHC(ApiCall& call) {
  const int32_t cost = call.Number("cost");  // games send what they spend as a negative number
  Require(cost <= 0);
  return RecordHC(call, call.Text("item"), cost, call.Number("quantity"));
}

std::string PlayerApi::AddHC(ApiCall& call) {
  const int32_t amount = call.Number("amount");
  Require(amount >= 0);
  return RecordHC(call, call.Text("source"), amount);
}

// The balance is zeroed before the addition, so that current_hc comes back as just the amount.
// Earlier records stay.
std::string PlayerApi::InitialiseHC(ApiCall& call) {
  call.Database.Ask("UPDATE users SET hc = 0 WHERE id = ?", {call.User});  // a new game begins
  return AddHC(call);
}

std::string PlayerApi::LogError(ApiCall& call) {
  Require(call.Body.IsRecord());
  call.Database.Ask("INSERT INTO error_reports (user, created_on, report) VALUES (?, ?, ?)",
                    {call.User, call.Now, call.Request.Body});
  // Counted over all players together, unlike the hard-currency records: after id 57, those up to
  // 37 go and 38 to 57 stay.
  call.Database.Ask("DELETE FROM error_reports WHERE id <= ?", {call.Database.LastId() - KeptReports});
  return ApiRecord::Reply().ToJson();
}

// A malformed address is no failed request: nothing is stored, and the reply says so in success
// and message.
std::string PlayerApi::Subscribe(ApiCall& call) {
  const std::string email = call.OptionalText("email");
  const bool isEmail = IsEmail(email);
  if (isEmail) {
    call.Database.Ask("INSERT OR REPLACE INTO subscriptions (list_id, email, lang, user) VALUES (?, ?, ?, ?)",
                      {call.Number("list_id"), email, call.OptionalText("lang"), call.User});
    call.Database.Ask(
        "DELETE FROM subscriptions WHERE user = ?1 AND rowid NOT IN "
        "(SELECT rowid FROM subscriptions WHERE user = ?1 ORDER BY rowid DESC LIMIT ?2)",
        {call.User, KeptSubscriptions});
  }
  return ApiRecord::Reply()
      .Set("success", isEmail)
      .Set("message", isEmail ? "" : "This isn't an e-mail address.")
      .ToJson();
}
