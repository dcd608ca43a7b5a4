/*
 * Runs the client's calls from one shared table against a local server and checks the exact
 * requests, the answers to failures and the answers given offline. Each entry in the table starts
 * one call and passes its reply on as plain ReturnedData, so that a loop can treat them alike. The
 * tests look up what they expect by the name of the entry. The last two tests stand apart: one
 * covers calls made before a login, the other how a reply decides whether it has errors.
 */
#include "platform/platform_server.h"

#include <map>

#include "engine/core/log/errors.h"
#include "tests/platform/platform_fixture.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Every call of the client that answers, each counting its answers.
struct Call {
  // The key for the tables of expectations below, so it has to be spelled the same there.
  std::string name;
  std::function<void(PlatformServer& client, std::function<void(const ReturnedData&)> answer)> run;
};

// Fits a callback for any reply type to one that takes the common base. Whoever stores that reply
// by value keeps the base part alone: status and errors, but not the data.
template <class Reply>
Callback<Reply> To(const std::function<void(const ReturnedData&)>& answer) {
  return [answer](const Reply& reply) { answer(reply); };
}

const std::vector<Call>& AllCalls() {
  // Static, so that the reference given to SaveUser is still valid after the lambda has returned.
  static UserGame game;
  using Answer = std::function<void(const ReturnedData&)>;
  // Login stands before the protected calls on purpose: a fresh client has no device id, and
  // GetSession throws without one.
  static const std::vector<Call> calls = {
      {"GetSettings", [](auto& client, const Answer& answer) { client.GetSettings(To<JsonData>(answer)); }},
      {"Login",
       [](auto& client, const Answer& answer) { client.Login("device", {.userId = "guest"}, To<LoginData>(answer)); }},
      {"GetSession", [](auto& client, const Answer& answer) { client.GetSession(To<SessionData>(answer)); }},
      {"GetUser", [](auto& client, const Answer& answer) { client.GetUser(To<UserData>(answer)); }},
      {"SaveUser",
       [](auto& client, const Answer& answer) {
         // Emptied for each run, so that the save is a first one with sequence 1 every time. The
         // id is needed because SaveUser refuses a game that has none.
         game = {};
         game.id = 1;
         client.SaveUser(game, "{\"a\":1}", To<UserData>(answer));
       }},
      {"RecoverUser",
       [](auto& client, const Answer& answer) { client.RecoverUser("device", To<RecoveredUserData>(answer)); }},
      {"AddAccount",
       [](auto& client, const Answer& answer) { client.AddAccount({.user_id = "guest"}, To<EmptyData>(answer)); }},
      {"EraseAccountData", [](auto& client, const Answer& answer) { client.EraseAccountData(To<JsonData>(answer)); }},
      {"CheckMailbox", [](auto& client, const Answer& answer) { client.CheckMailbox(To<MailboxData>(answer)); }},
      {"MarkAsRead", [](auto& client, const Answer& answer) { client.MarkAsRead(17, To<EmptyData>(answer)); }},
      {"CheckNews", [](auto& client, const Answer& answer) { client.CheckNews(To<NewsData>(answer)); }},
      {"CheckGlobalNews",
       [](auto& client, const Answer& answer) { client.CheckGlobalNews(To<GlobalNewsData>(answer)); }},
      {"PublicCountersCheckAll",
       [](auto& client, const Answer& answer) { client.PublicCountersCheckAll(To<PublicCountersListData>(answer)); }},
      {"PublicCounterCheck",
       [](auto& client, const Answer& answer) { client.PublicCounterCheck("c", To<PublicCounterData>(answer)); }},
      {"PublicCounterIncrement",
       [](auto& client, const Answer& answer) {
         client.PublicCounterIncrement("c", 2, To<PublicCounterData>(answer));
       }},
      {"CouponRedeem", [](auto& client, const Answer& answer) { client.CouponRedeem("A\"B", To<EmptyData>(answer)); }},
      {"SubcribeToNewsletter",
       [](auto& client, const Answer& answer) {
         client.SubcribeToNewsletter("a@b.example", "en", Constants::MailingListIDs::HOLLOWMERE,
                                     To<SubscriptionData>(answer));
       }},
      {"SpendHC",
       [](auto& client, const Answer& answer) { client.SpendHC("Speedup", 50, 1, 7, To<HCTransactionData>(answer)); }},
      {"AddHC",
       [](auto& client, const Answer& answer) { client.AddHC("Reward", 5, 7, To<HCTransactionData>(answer)); }},
      {"InitialiseHCBalance",
       [](auto& client, const Answer& answer) {
         client.InitialiseHCBalance("GameStart", 10, To<HCTransactionData>(answer));
       }},
  };
  return calls;
}

// Compares method, path, headers and body literally, down to the spaces in the JSON. A change in
// the order of fields fails here even if the meaning is the same.
TEST_F(PlatformTest, RequestsGoOutAsTheServerKnowsThem) {
  struct Expected {
    std::string request;
    std::map<std::string, std::string> headers;
    std::string body;
  };
  // The game as it stands inside the body of a save. Its save_seq of 1 has to agree with the
  // save-seq header below.
  const std::string record =
      R"({"created_on":0,"id":1,"maintenance":false,"public":{"PlayerName":null,"level":0,"GameBuild":0},)"
      R"("reset":false,"sponsor_parent_id":null,"updated_on":0,"gdpr_acceptance":false,"save_seq":1,)"
      R"("allow_data_sharing":false})";
  // An empty value means that the header must be missing or empty, so these entries also check
  // that no device id or token is sent where it is not wanted.
  const std::map<std::string, std::string> none = {{"device-id", ""}, {"Authorization", ""}};
  const std::map<std::string, std::string> device = {{"device-id", "device"}, {"Authorization", ""}};
  const std::map<std::string, std::string> both = {{"device-id", "device"}, {"Authorization", "Bearer token"}};
  // Saves and read marks go to the same path and differ in their headers: a save has sequence 1
  // and new-save "y", a mark has sequence 0 and no new-save.
  auto save = both, mark = both;
  save.insert({{"is-diff", "n"}, {"save-seq", "1"}, {"new-save", "y"}});
  mark.insert({{"is-diff", "n"}, {"save-seq", "0"}, {"new-save", ""}});
  // Some values change on their way: a spend of 50 goes out as a cost of -50, and the quote in the
  // coupon A"B is escaped. Online, the given last transaction of 7 is sent as it is.
  const std::map<std::string, Expected> expected = {
      {"GetSettings", {"GET /hollowmere/api/settings", none}},
      {"Login",
       {"POST /hollowmere/api/loginNative", device,
        R"({"userId":"guest","storeUserId":"","socialType":6,"access_token":null,"name":null,"email":null})"}},
      {"GetSession", {"GET /hollowmere/api/session", both}},
      {"GetUser", {"GET /hollowmere/api/user", both}},
      {"SaveUser",
       {"POST /hollowmere/api/user", save,
        "{\"userGame\":" + record + ",\"userGameBucket\":{\"a\":1},\"return_user\": true}"}},
      {"RecoverUser", {"GET /hollowmere/api/user/findByDeviceId", device}},
      {"AddAccount",
       {"POST /hollowmere/api/account/add", both,
        R"({"user_id":"guest","account_type":0,"account_id":"","username":null})"}},
      {"EraseAccountData", {"GET /hollowmere/api/account/delete-personal-data", both}},
      {"CheckMailbox", {"GET /hollowmere/api/mailbox", both}},
      {"MarkAsRead",
       {"POST /hollowmere/api/user", mark, R"({ "platformTasks": { "mailItemRead": [{ "mail_item_id": 17 }]}})"}},
      {"CheckNews", {"GET /hollowmere/api/news", both}},
      {"CheckGlobalNews", {"GET /hollowmere/api/v2/game-info/global-news", both}},
      {"PublicCountersCheckAll", {"POST /hollowmere/api/counter/value", both, "{}"}},
      {"PublicCounterCheck", {"POST /hollowmere/api/counter/value", both, R"({"counter_key": "c"})"}},
      {"PublicCounterIncrement",
       {"POST /hollowmere/api/counter/increment", both, R"({"counter_key": "c", "increment": 2})"}},
      {"CouponRedeem", {"POST /hollowmere/api/coupon/redeem", both, R"({"code": "A\"B"})"}},
      {"SubcribeToNewsletter",
       {"POST /hollowmere/api/subscribe", both, R"({"email":"a@b.example","lang":"en","list_id":8})"}},
      {"SpendHC",
       {"POST /hollowmere/api/hc/spend", both, R"({"item":"Speedup","cost":-50,"quantity":1,"last_transaction":7})"}},
      {"AddHC", {"POST /hollowmere/api/hc/earn", both, R"({"source":"Reward","amount":5,"last_transaction":7})"}},
      {"InitialiseHCBalance",
       {"POST /hollowmere/api/hc/initialise", both, R"({"source":"GameStart","amount":10,"last_transaction":0})"}},
  };

  LogRecorder log;
  LogIn();
  // Replaces the real token with a known word, for the Authorization header and for the search of
  // the log at the end.
  Client->AccessToken = "token";
  for (const Call& call : AllCalls()) {
    Server->ForgetRequests();
    call.run(*Client, [](const ReturnedData&) {});
    Settle();
    const auto requests = Server->Requests();
    // Ends the test if the number is wrong, since the lines below read the first request.
    ASSERT_EQ(requests.size(), 1u) << call.name;
    // Throws if the name is unknown, so a call added to the table also needs an entry here.
    const Expected& wanted = expected.at(call.name);
    EXPECT_EQ(requests[0].Method + " " + requests[0].Path, wanted.request) << call.name;
    EXPECT_EQ(requests[0].Body, wanted.body) << call.name;
    EXPECT_EQ(requests[0].Header("X-Client-Platform"), "android") << call.name;
    if (!wanted.body.empty()) EXPECT_EQ(requests[0].Header("Content-Type"), "application/json") << call.name;
    for (const auto& [header, value] : wanted.headers)
      EXPECT_EQ(requests[0].Header(header), value) << call.name << " " << header;
  }
  // The word would also be found in a field name such as access_token, so a logged login body
  // fails this as well.
  for (const LogLine& line : log.Lines()) EXPECT_THAT(line.text, testing::Not(HasSubstr("token"))) << line.text;
}

// Starts all calls together under each fault, so it also shows that failures side by side do not
// take or double each other's answers.
TEST_F(PlatformTest, EveryFailureOfEveryRequestEndsInOneAnswer) {
  const LogRecorder log;
  using Mishap = Backend::Mishap;
  const std::vector<std::pair<std::string, Backend::Fault>> failures = {
      {"no reply", {.Happens = Mishap::RequestLost}},
      {"time-out", {.Delay = 3600, .Status = 500}},
      {"500", {.Status = 500}},
      {"503", {.Status = 503}},
      {"cut short", {.Happens = Mishap::ReplyCutShort}},
      {"a page", {.Body = "<html>Welcome to the hotel</html>"}},
      {"a text", {.Body = "\"ok\""}},
      {"nothing", {.Body = ""}},
      {"error codes", {.Errors = {16, 23}}},
  };
  // The server's clock stands still from here on, so a reply delayed by 3600 seconds never falls
  // due. The client's own limit of one second ends the wait.
  Server->SetClock(Now);
  StartGame({.Reply = std::chrono::seconds(1), .Body = std::chrono::seconds(1)});
  for (const auto& [failure, fault] : failures) {
    // A new guest for each fault, logged in before the fault is set, since the login would
    // otherwise meet it too.
    LogIn("guest before " + failure);
    Server->Add(fault);
    std::map<std::string, std::vector<ReturnedData>> answers;
    // The answers arrive during Settle, long after this loop, so each callback has its own copy of
    // the name.
    for (const Call& call : AllCalls())
      call.run(*Client, [&, name = call.name](const ReturnedData& reply) { answers[name].push_back(reply); });
    EXPECT_THAT(answers, IsEmpty()) << "answered inside the call: " << failure;
    Settle();
    for (const Call& call : AllCalls()) {
      // Indexing creates an empty list for a call that never answered, which is then reported as
      // size 0.
      ASSERT_EQ(answers[call.name].size(), 1u) << call.name << ": " << failure;
      // A newer copy of the game is an answer to any failure.
      if (call.name != "GetUser") EXPECT_TRUE(answers[call.name][0].HasErrors()) << call.name << ": " << failure;
    }
    Server->ClearFaults();
    // Shows that the client has recovered and can still obtain a game after the fault is gone.
    EXPECT_NE(LogIn("guest after " + failure).userGame.id, 0u) << failure;
  }
  // The recorder has listened since the start, so an exception logged under any of the faults is
  // found here.
  EXPECT_FALSE(log.Contains(LogLevel::Exception, ""));
}

TEST_F(PlatformTest, OfflineAnswersComeAtOnceAndFromWhatIsKept) {
  const LogRecorder log;
  // With nothing kept yet, settings, login and game answer 42; once there is a copy they answer
  // 41, as the second half shows. Recorded transactions answer 41 at once. SaveUser and MarkAsRead
  // are not listed, so the loop skips them.
  const std::map<std::string, std::vector<int32_t>> codes = {{"GetSettings", {42}},
                                                             {"Login", {42}},
                                                             {"GetSession", {43}},
                                                             {"GetUser", {42}},
                                                             {"RecoverUser", {43}},
                                                             {"AddAccount", {43}},
                                                             {"EraseAccountData", {43}},
                                                             {"CheckMailbox", {}},
                                                             {"CheckNews", {}},
                                                             {"CheckGlobalNews", {}},
                                                             {"PublicCountersCheckAll", {}},
                                                             {"PublicCounterCheck", {}},
                                                             {"PublicCounterIncrement", {}},
                                                             {"CouponRedeem", {42}},
                                                             {"SubcribeToNewsletter", {43}},
                                                             {"SpendHC", {41}},
                                                             {"AddHC", {41}},
                                                             {"InitialiseHCBalance", {41}}};
  SetConnected(false);
  Client->AccessToken = "token";
  for (const Call& call : AllCalls()) {
    if (!codes.contains(call.name)) continue;
    std::optional<ReturnedData> answer;
    call.run(*Client, [&](const ReturnedData& reply) { answer = reply; });
    // There is no Settle before this: offline, the answer must be there when the call returns.
    ASSERT_TRUE(answer) << call.name;
    // An offline answer counts as a success with status 0, so a caller can tell it from an online
    // one by its error codes.
    EXPECT_TRUE(answer->IsSuccessStatusCode) << call.name;
    EXPECT_EQ(answer->StatusCode, 0) << call.name;
    EXPECT_EQ(answer->errors, codes.at(call.name)) << call.name;
  }

  SetConnected(true);
  // Leaves the half minute behind in which the client would stay offline, so that the login
  // reaches the server.
  Wait(31);
  // Fills the copies of login and game that are read back below; GetSettings then adds that of the
  // settings.
  const UserData online = LogIn();
  Replies<JsonData> settings;
  Client->GetSettings(settings.Callback());
  const std::string json = settings.One().jsonString;

  SetConnected(false);
  // A new client has nothing in memory, so the answers below can only come from the files.
  StartGame();
  Replies<JsonData> cached;
  Client->GetSettings(cached.Callback());
  EXPECT_EQ(cached.at(0).jsonString, json);
  EXPECT_THAT(cached[0].errors, ElementsAre(41));
  Replies<LoginData> login;
  Client->Login("device", {.userId = "guest"}, login.Callback());
  EXPECT_THAT(login.at(0).errors, ElementsAre(41));
  EXPECT_EQ(login[0].userAccount.account_id, "guest");
  // The token is not among what is kept, so a login from the copy returns none and the test sets
  // it by hand.
  EXPECT_EQ(login[0].access_token, "");
  Client->AccessToken = Token;
  Replies<UserData> user;
  Client->GetUser(user.Callback());
  EXPECT_THAT(user.at(0).errors, ElementsAre(41));
  EXPECT_EQ(user[0].userGame.id, online.userGame.id);
}

// The inner catch checks the text and throws again, so that EXPECT_THROW can check the type as
// well.
TEST_F(PlatformTest, ProtectedCallsNeedALogin) {
  EXPECT_THROW(
      {
        try {
          Client->GetSession(nullptr);
        } catch (const InvalidOperationError& error) {
          EXPECT_STREQ(error.what(), "Attempt to perform API call without device id.");
          throw;
        }
      },
      InvalidOperationError);
  // Login makes the device id known but does not set AccessToken; LogIn of the fixture does that
  // itself. The next protected call therefore gets past the first check and fails at the second.
  Client->Login("device", {.userId = "guest"}, nullptr);
  Settle();
  EXPECT_THROW(
      {
        try {
          Client->CheckMailbox(nullptr);
        } catch (const InvalidOperationError& error) {
          EXPECT_STREQ(error.what(), "Attempt to perform protected API call without login credentials.");
          throw;
        }
      },
      InvalidOperationError);
  UserGame none;
  // There is still no token here, yet the exception is the one about the player, so the id is
  // checked first.
  EXPECT_THROW(Client->SaveUser(none, "{}", nullptr), PlayerIDInvalidException);
}

// An ignored code excuses one occurrence: with {41, 41} the first is passed over and the second
// still counts. A reply without a success status has errors whatever is ignored, as the last two
// cases show.
TEST(ReturnedDataTest, ErrorsCanBeIgnoredOnceEach) {
  struct {
    bool isSuccess;
    std::vector<int32_t> errors;
    bool hasErrors, hasErrorsBesides41, hasErrorsOffline;
  } const cases[] = {{true, {}, false, false, false},    {true, {41}, true, false, false},
                     {true, {41, 41}, true, true, true}, {true, {43}, true, true, false},
                     {true, {41, 5}, true, true, true},  {false, {}, true, true, true},
                     {false, {41}, true, true, true}};
  for (const auto& expected : cases) {
    ReturnedData reply;
    reply.IsSuccessStatusCode = expected.isSuccess;
    reply.errors = expected.errors;
    EXPECT_EQ(reply.HasErrors(), expected.hasErrors) << reply.ErrorText();
    // Passing false ignores nothing and must agree with the call without arguments.
    EXPECT_EQ(reply.HasErrors(false), expected.hasErrors) << reply.ErrorText();
    EXPECT_EQ(reply.HasErrors({41}), expected.hasErrorsBesides41) << reply.ErrorText();
    // Passing true lets a 41 or a 43 pass, as the offline answers carry them, but not the 5 in
    // {41, 5}.
    EXPECT_EQ(reply.HasErrors(true), expected.hasErrorsOffline) << reply.ErrorText();
  }
}

}  // namespace
