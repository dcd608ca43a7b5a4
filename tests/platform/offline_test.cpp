/*
 * Exercises what the client does while the network or the server is away: which copies and records
 * it keeps in files, when it goes back online, and what it then sends. The tests switch the
 * network flag and a fake clock through the fixture, let work finish with Settle, and read the
 * requests the local server received. A typical path is GoOffline, some recorded calls, then
 * Reconnect, after which Bodies shows the replay in order of arrival. Several tests restart the
 * client or damage its files in between, so that the files alone decide what is sent.
 */
#include <cstdio>

#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/outside/crypto.h"
#include "platform/records/returned_data_serialiser.h"
#include "tests/platform/platform_fixture.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class OfflineTest : public PlatformTest {
 protected:
  // The name is a digest of the device id and the word, so a test finds a file only while
  // Device::Current().Id is the one the client used.
  std::string PathOf(const std::string& word) const {
    return Files::DataFolder() + "/" + Crypto::Md5(Device::Current().Id + word) + ".save";
  }
  // Leaves out GET requests such as the probe and the news, so that what remains are the records
  // and saves sent.
  std::vector<std::string> Bodies() const {
    std::vector<std::string> bodies;
    for (const Backend::Request& request : Server->Requests())
      if (request.Method == "POST") bodies.push_back(request.Body);
    return bodies;
  }
  // The network is back, and half a minute has passed.
  void Reconnect() {
    SetConnected(true);
    // The client stays offline until more than 30 seconds have passed, so 31 is the first whole
    // second that works.
    Wait(31);
    // Cleared before the probe, because the replay starts with it; Bodies then holds what this
    // reconnection sent.
    Server->ForgetRequests();
    Client->CheckConnectionStatus();
    Settle();
  }
  void GoOffline() {
    SetConnected(false);
    // Changing the flag alone tells the client nothing. It notices the lost network when the next
    // call is made.
    Client->CheckNews(nullptr);
  }
};

TEST(ReturnedDataSerialiserTest, WritesBytesAsThreeDigits) {
  // The length is given because the first byte is zero, which would otherwise end the string at
  // once. The bytes 0, 9, 10, 99, 100 and 255 cover each number of digits and both ends of the
  // range.
  const std::string bytes("\0\x09\x0A\x63\x64\xFF", 6);
  EXPECT_EQ(ReturnedDataSerialiser::BytesToString(bytes), "000009010099100255");
  EXPECT_EQ(ReturnedDataSerialiser::StringToBytes("000009010099100255"), bytes);
  // In turn: a length that is not a multiple of three, a value above 255, a character that is no
  // digit, and a sign that a lenient number parser would accept.
  for (const char* bad : {"0000", "256", "12a", "-01"})
    EXPECT_THROW(ReturnedDataSerialiser::StringToBytes(bad), InvalidDataError) << bad;
}

TEST(ReturnedDataSerialiserTest, TheBuildHasAKey) {
  PlatformServerSettings settings;
  ReadJson(Files::Read("assets/settings/platform_server.json").value(), settings);
  const ReturnedDataSerialiser serialiser(settings);
  EXPECT_EQ(serialiser.Deserialise(serialiser.Serialise("text")), "text");
  // With false as the second argument the text passes through unchanged.
  EXPECT_EQ(ReturnedDataSerialiser(settings, false).Serialise("text"), "text");
}

TEST_F(OfflineTest, KeptFilesOpenWithTheConfiguredKey) {
  const UserData user = LogIn();
  Settle();
  const std::string encrypted = Folder + "/encrypted", plain = Folder + "/plain";
  // The file holds three digits for each encrypted byte, so it is turned back into bytes before
  // openssl can read it.
  Files::Write(encrypted, ReturnedDataSerialiser::StringToBytes(*Files::Read(PathOf("userData"))));
  // An independent program decrypts the file, which shows that the format is plain AES-128 in CBC
  // mode and not just something the serialiser can read back itself. It needs openssl on the
  // search path.
  const std::string command = "openssl enc -d -aes-128-cbc -K " + Settings.CacheKey + " -iv " + Settings.CacheVector +
                              " -in '" + encrypted + "' -out '" + plain + "'";
  ASSERT_EQ(std::system(command.c_str()), 0);
  EXPECT_THAT(*Files::Read(plain), HasSubstr("\"id\":\"" + user.user.id + "\""));
  for (const auto& file : std::filesystem::recursive_directory_iterator(Files::DataFolder()))
    if (file.is_regular_file()) EXPECT_THAT(*Files::Read(file.path()), testing::Not(HasSubstr(Token))) << file.path();
}

// Or a kill in between, followed by offline saves, would give the newer game the lower sequence.
TEST_F(OfflineTest, TheServerHearsOfASaveOnlyWhenItsCopyIsOnTheDisk) {
  UserGame game = LogIn().userGame;
  // Half a million characters make the file slow to write, so a request sent too early would find
  // it absent or still short.
  const std::string large = "{\"Text\":\"" + std::string(500'000, 'a') + "\"}";
  Server->ForgetRequests();
  Client->SaveUser(game, large, nullptr);
  while (Server->Requests().empty()) std::this_thread::yield();
  // This is checked before Settle, at the moment the first request is seen. A finished copy has
  // three digits per byte, so it is well above the size of the text.
  EXPECT_GT(std::filesystem::file_size(PathOf("userData")), large.size());
  Settle();
}

struct Listener : Tracked, IOfflineSubscribable {
  // A reference, so the vector has to outlive the listener. It also lets a test read the lines
  // after the listener is gone.
  std::vector<std::string>& heard;
  std::function<void()> whenOnline;
  explicit Listener(
      std::vector<std::string>& lines, std::function<void()> call = [] {})
      : heard(lines), whenOnline(std::move(call)) {}
  void GoOnline() override {
    heard.push_back("online");
    whenOnline();
  }
  void GoOffline() override { heard.push_back("offline"); }
};

TEST_F(OfflineTest, SwitchesWithTheNetworkButNotBackWithinHalfAMinute) {
  const LogRecorder log;
  const std::string marker = Files::DataFolder() + "/offline.save";
  std::vector<std::string> first, second;
  UserGame game = LogIn().userGame;
  // The game saves when it is back online, which asks for the connection again.
  Listener saving(first, [&] { Client->SaveUser(game, "{\"coins\":1}", nullptr); }), other(second);
  Client->Subscribe(saving);
  Client->Subscribe(other);
  EXPECT_TRUE(Client->IsOnline());

  GoOffline();
  // The marker file is written in the background, so it can be checked only after this.
  Settle();
  EXPECT_FALSE(Client->IsOnline());
  EXPECT_TRUE(Files::Exists(marker));

  SetConnected(true);
  // Exactly 30 seconds are still too few; the one added below tips the balance.
  Wait(30);
  Client->CheckNews(nullptr);
  EXPECT_FALSE(Client->IsOnline());
  Wait(1);
  Client->CheckNews(nullptr);
  EXPECT_TRUE(Client->IsOnline());
  Settle();
  EXPECT_FALSE(Files::Exists(marker));
  EXPECT_THAT(first, ElementsAre("offline", "online"));
  EXPECT_THAT(second, ElementsAre("offline", "online"));

  Client->Unsubscribe(other);
  {
    // Destroyed without Unsubscribe, this listener must not be called when the client goes offline
    // further down. Neither it nor the unsubscribed one may add a line to second.
    Listener gone(second);
    Client->Subscribe(gone);
  }
  Server.reset();  // the network is there, but the server isn't
  Client->CheckConnectionStatus();
  Settle();
  EXPECT_FALSE(Client->IsOnline());
  EXPECT_THAT(second, ElementsAre("offline", "online"));
}

TEST_F(OfflineTest, AClockThatIsSetBackDoesNotKeepTheGameOffline) {
  LogIn();
  GoOffline();
  SetConnected(true);
  // The time since going offline is now about minus 86400 seconds. A bare comparison with 30 would
  // keep the client offline for a whole day.
  Wait(-24 * 60 * 60);
  Client->CheckNews(nullptr);
  EXPECT_TRUE(Client->IsOnline());
}

TEST_F(OfflineTest, OneProbeAtATime) {
  LogIn();
  // The delay of the reply follows this clock, which stands still until it is moved. The first
  // probe is therefore under way for as long as the test needs.
  Server->SetClock(Now);
  Server->Add({.Requests = "GET /", .Times = 1, .Delay = 3});
  for (int i = 0; i < 3; ++i) Client->CheckConnectionStatus();
  while (Server->LateReplies() == 0) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  // Four seconds are past the delay of three, so the held reply is let go.
  Server->SetClock(Now.AddSeconds(4));
  Settle();
  EXPECT_EQ(std::ranges::count(Arrived(), "GET /"), 1);
  Client->CheckConnectionStatus();
  Settle();
  // Arrived still contains the first probe, so two means that one more was sent once the way was
  // free.
  EXPECT_EQ(std::ranges::count(Arrived(), "GET /"), 2);
}

// Records go out by kind and not in the order they were made: spending, initial balance, earnings,
// read marks, then error reports. Within a kind the older comes first, as the earnings of 5 and 6
// show.
TEST_F(OfflineTest, RecordsArriveInOrderAndOnce) {
  const LogRecorder log;
  LogIn();
  GoOffline();
  Replies<HCTransactionData> answers;
  Client->LogError({.msg = "first"});
  Client->MarkAsRead(3, [](const EmptyData&) { FAIL() << "a read mark has no answer offline"; });
  Client->AddHC("Reward", 5, 9, answers.Callback());
  Client->InitialiseHCBalance("GameStart", 10, answers.Callback());
  Client->SpendHC("Speedup", 50, 1, 9, answers.Callback());
  Client->AddHC("Reward", 6, 9, answers.Callback());
  // Checked without Settle, since offline these four calls answer before they return.
  EXPECT_EQ(answers.size(), 4u);
  StartGame();  // they are in files
  LogIn();
  Client->LogError({.msg = "second"});

  Reconnect();
  const auto bodies = Bodies();
  ASSERT_EQ(bodies.size(), 7u);
  // The calls were given 9 as the last transaction, but a replayed record carries 0.
  EXPECT_EQ(bodies[0], R"({"item":"Speedup","cost":-50,"quantity":1,"last_transaction":0})");
  EXPECT_EQ(bodies[1], R"({"source":"GameStart","amount":10,"last_transaction":0})");
  EXPECT_EQ(bodies[2], R"({"source":"Reward","amount":5,"last_transaction":0})");
  EXPECT_EQ(bodies[3], R"({"source":"Reward","amount":6,"last_transaction":0})");
  EXPECT_THAT(bodies[4], HasSubstr("\"mail_item_id\": 3"));
  EXPECT_THAT(bodies[5], HasSubstr("first"));
  EXPECT_THAT(bodies[6], HasSubstr("second"));
  for (const char* word : {"spendHC", "initHC", "addHC", "markRead", "errorLog"})
    EXPECT_FALSE(Files::Exists(PathOf(word))) << word;

  GoOffline();
  Reconnect();
  // A second reconnection sends nothing, because a delivered record is taken out of its file.
  EXPECT_THAT(Bodies(), IsEmpty());
}

// A spend whose fate is unknown is dropped, since repeating it could charge the player twice,
// while a report may safely arrive twice. Error codes are an answer from the server itself, so
// then the report is not repeated either.
TEST_F(OfflineTest, WhatDidNotArriveIsSentAgainUnlessItWouldCountTwice) {
  const LogRecorder log;
  using Mishap = Backend::Mishap;
  struct {
    Backend::Fault fault;
    bool isSpendRepeated, isLogRepeated;
  } const cases[] = {
      {{.Requests = "POST *", .Status = 500}, false, true},
      {{.Requests = "POST *", .Happens = Mishap::ReplyLost}, false, true},
      {{.Requests = "POST *", .Body = "<html>"}, false, true},
      {{.Requests = "POST *", .Errors = {16}}, false, false},
  };
  LogIn();
  for (const auto& expected : cases) {
    GoOffline();
    Client->SpendHC("Speedup", 50, 1, 0, nullptr);
    Client->LogError({.msg = "report"});
    Server->Add(expected.fault);
    // The first attempt meets the fault. The next Reconnect forgets these requests, so the counts
    // below, where a bool stands for 0 or 1, cover the second attempt alone.
    Reconnect();
    Server->ClearFaults();
    GoOffline();
    Reconnect();
    Client->CheckNews(nullptr);
    Settle();
    EXPECT_EQ(std::ranges::count(Arrived(), "POST /hollowmere/api/hc/spend"), expected.isSpendRepeated);
    EXPECT_EQ(std::ranges::count(Arrived(), "POST /hollowmere/api/log"), expected.isLogRepeated);
    GoOffline();
    Reconnect();
    EXPECT_THAT(Bodies(), IsEmpty());
  }

  // A spend that never left the device keeps its place.
  GoOffline();
  Client->SpendHC("First", 1, 1, 0, nullptr);
  Client->SpendHC("Second", 2, 1, 0, nullptr);
  SetConnected(true);
  Wait(31);
  // No connection comes about here, so the spends cannot have arrived. Both are kept, in their
  // order, unlike those whose reply was lost.
  Client->SetUrlBase("http://127.0.0.1:1");
  Client->CheckNews(nullptr);
  Settle();
  Client->SetUrlBase(Server->Address());
  Server->ForgetRequests();
  Client->CheckConnectionStatus();  // the next sign of life is enough
  Settle();
  EXPECT_THAT(Bodies(), ElementsAre(HasSubstr("First"), HasSubstr("Second")));
}

TEST_F(OfflineTest, WhatTheServerCannotProcessHoldsUpNothingForLong) {
  const LogRecorder log;
  LogIn();
  for (const Backend::Fault& fault :
       {Backend::Fault{.Requests = "POST */log", .Status = 500},
        Backend::Fault{.Requests = "POST */log", .Happens = Backend::Mishap::ReplyLost}}) {
    GoOffline();
    Client->LogError({.msg = "too much for it"});
    Client->LogError({.msg = "next"});
    Server->Add(fault);
    // The reconnection and the two rounds below give the first report up to three attempts. After
    // that it is given up, and "next" must be the one that arrives.
    Reconnect();
    for (int i = 0; i < 2; ++i) {  // each of its answers begins another attempt
      Client->CheckNews(nullptr);
      Settle();
    }
    Server->ClearFaults();
    Server->ForgetRequests();
    Client->CheckNews(nullptr);
    Settle();
    EXPECT_THAT(Bodies(), ElementsAre(HasSubstr("next")));
  }
}

TEST_F(OfflineTest, TheReportOfTheNextPlayerHasAllItsAttempts) {
  const LogRecorder log;
  for (const char* report : {"of who leaves", "of who comes"}) {
    LogIn(report);
    GoOffline();
    Client->LogError({.msg = report});
    Server->Add({.Requests = "POST */log", .Happens = Backend::Mishap::ReplyLost});
    // Each report fails here and once more at CheckNews, which is not yet enough to give it up. If
    // failures were carried over from the first player, the second report would have four and be
    // lost.
    Reconnect();
    Client->CheckNews(nullptr);
    Settle();
    Server->ClearFaults();
    Server->ForgetRequests();
    if (report == std::string_view("of who leaves")) Client->Logout();
  }
  Client->CheckNews(nullptr);
  Settle();
  EXPECT_THAT(Bodies(), ElementsAre(HasSubstr("of who comes")));
}

TEST_F(OfflineTest, AnErrorBeforeALoginIsReportedAfterIt) {
  for (const char* report : {"in the first title", "in a later one"}) {
    // Without a token the report has to wait. The second pass shows that this also holds after an
    // earlier login.
    Client->AccessToken.reset();
    Client->LogError({.msg = report});
    LogIn();
    Server->ForgetRequests();
    Client->CheckConnectionStatus();
    Settle();
    EXPECT_THAT(Bodies(), ElementsAre(HasSubstr(report)));
  }
}

TEST_F(OfflineTest, WhoBeginsWithoutANetworkPlaysAsSoonAsItIsBack) {
  for (const bool isLogout : {false, true}) {
    SetConnected(false);
    Client->GoOffline();
    if (isLogout) Client->Logout();
    SetConnected(true);
    // No half minute is waited for here. An answer from a kept copy would carry an error code, so
    // having none means that the server replied.
    EXPECT_FALSE(LogIn().HasErrors()) << isLogout;
  }
}

TEST_F(OfflineTest, KeepsTheFirstReportAndTheNewestFour) {
  LogIn();
  GoOffline();
  // Five places are kept: the sixth report pushes out the second and the seventh the third, which
  // leaves 1, 4, 5, 6 and 7.
  for (int i = 1; i <= 7; ++i) Client->LogError({.msg = "report " + std::to_string(i)});
  Reconnect();
  EXPECT_THAT(Bodies(), ElementsAre(HasSubstr("report 1"), HasSubstr("report 4"), HasSubstr("report 5"),
                                    HasSubstr("report 6"), HasSubstr("report 7")));
}

TEST_F(OfflineTest, AnUnreadableFileHoldsNothingUp) {
  const LogRecorder log;
  LogIn();
  GoOffline();
  Client->AddHC("Reward", 5, 0, nullptr);
  Settle();
  // Two digits are no whole byte, so reading these files fails. The file with the earnings is left
  // intact, and its record must still be sent.
  for (const char* word : {"spendHC", "markRead", "settings", "loginData", "userData"})
    Files::Write(PathOf(word), "00");
  StartGame();
  Client->SpendHC("Speedup", 50, 1, 0, nullptr);
  Replies<JsonData> settings;
  Client->GetSettings(settings.Callback());
  EXPECT_THAT(settings.at(0).errors, ElementsAre(42));
  Replies<LoginData> login;
  Client->Login("device", {}, login.Callback());
  EXPECT_THAT(login.at(0).errors, ElementsAre(42));
  // An offline login yields no token, and loading the game needs one.
  Client->AccessToken = Token;
  EXPECT_THAT(Load().errors, ElementsAre(42));

  Reconnect();
  EXPECT_TRUE(Client->IsOnline());
  // The unreadable file of spends does not stop a new spend from being recorded, and it goes
  // before the older reward.
  EXPECT_THAT(Bodies(), ElementsAre(HasSubstr("Speedup"), HasSubstr("Reward")));
}

// The record that finds it out may be lost, since it may have arrived.
TEST_F(OfflineTest, ReplayStopsUntilTheServerItselfAnswersAgain) {
  const LogRecorder log;
  // The number is how many of five rewards are left. After a foreign page or a 502 the first may
  // have been processed, so it is given up and four remain. After 503, 401 or error code 23 it is
  // kept.
  const std::pair<Backend::Fault, int> cases[] = {
      {{.Body = "<html>Welcome to our network</html>"}, 4}, {{.Body = R"({"login":"required"})"}, 4},
      {{.Requests = "*/api/*", .Status = 502}, 4},          {{.Requests = "*/api/*", .Status = 503}, 5},
      {{.Requests = "*/api/*", .Status = 401}, 5},          {{.Requests = "*/api/*", .Errors = {23}}, 5}};
  LogIn();
  for (const auto& [fault, left] : cases) {
    GoOffline();
    for (int i = 0; i < 5; ++i) Client->AddHC("Reward", 1, 0, nullptr);
    Server->Add(fault);
    // Five rounds with several calls each would use up all five records if every failure cost one.
    for (int i = 0; i < 5; ++i) {
      Reconnect();
      Reconnect();
      Client->CheckNews(nullptr);
      Settle();
      // The last round stays as it is, so that the single CheckNews below suffices without another
      // wait.
      if (i < 4) GoOffline();
    }
    Server->ClearFaults();
    Server->ForgetRequests();
    Client->CheckNews(nullptr);
    Settle();
    EXPECT_EQ(std::ranges::count(Arrived(), "POST /hollowmere/api/hc/earn"), left)
        << fault.Body.value_or("") << fault.Status;
  }
}

}  // namespace
