/*
 * Tests the server as a whole through its sockets: what it serves and refuses, how it copes with
 * broken or idle connections, and how it carries out ordered faults and delays or survives a kill.
 * Proper requests go through Pending and Player, while malformed ones go through Connect and
 * SendRaw, which write bytes straight to the port. BackendServer adds a logged-in Ada to the
 * fixture's server. Tests that need a key start a second server from WithKey, with a data folder
 * of its own.
 */
#include "backend/backend.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <thread>

#include "backend/authored.h"
#include "content/downloads/encryption_manager.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"
#include "tests/backend/backend_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Mishap = Backend::Mishap;

// Uses only the port, the digits after the last colon, and always goes to the loopback address.
// The caller has to close the descriptor.
int Connect(const std::string& address) {
  const int connection = socket(AF_INET, SOCK_STREAM, 0);
  const int port = std::stoi(address.substr(address.rfind(':') + 1));
  const sockaddr_in server{
      .sin_family = AF_INET, .sin_port = htons(static_cast<uint16_t>(port)), .sin_addr = {htonl(INADDR_LOOPBACK)}};
  EXPECT_EQ(connect(connection, reinterpret_cast<const sockaddr*>(&server), sizeof server), 0);
  return connection;
}

// Sends bytes that no proper client sends, and returns the reply's first line.
std::string SendRaw(const std::string& address, const std::string& bytes) {
  const int connection = Connect(address);
  // Without MSG_NOSIGNAL a server that hangs up before it has read everything could end the test
  // process with SIGPIPE.
  send(connection, bytes.data(), bytes.size(), MSG_NOSIGNAL);
  char line[256];
  const ssize_t size = recv(connection, line, sizeof line, 0);
  close(connection);
  // recv returns -1 on an error. As a size that would be enormous, so it becomes 0 and the reply
  // an empty string.
  const std::string reply(line, static_cast<std::size_t>(std::max<ssize_t>(0, size)));
  return reply.substr(0, reply.find('\r'));
}

class BackendServer : public BackendTest {
 protected:
  Answer Fetch(const std::string& path, const std::string& range = "") {
    HttpRequest request{.Url = Server->Address() + path};
    if (!range.empty()) request.Headers["Range"] = range;
    return Pending(std::move(request)).Wait();
  }
  // As the game has it, for itself alone.
  Backend::Options WithKey() const {
    return {.DataFolder = Folder + "/own",
            .ContentFolder = Folder + "/content",
            .AuthoredFolder = "tests/backend/authored",
            .Key = "secret"};
  }
  const Player Ada = NewPlayer("Ada");
};

TEST_F(BackendServer, SettingsLeadToTheContentAndToTheEvents) {
  const Answer settings = Fetch("/hollowmere/api/settings");
  EXPECT_EQ(settings["dlc_url"].AsText(), Server->Address() + "/content/");
  EXPECT_EQ(settings["store_url_web"].AsText(), Server->Address() + "/pages/store.html");
  EXPECT_EQ(settings["store_url_ios"].AsText(), "https://store.test");
  EXPECT_EQ(settings["version"].AsInt(), 7);
  EXPECT_EQ(settings["settings"]["dlcVersionsAndroid"][0]["dlcVersion"].AsText(), "red");
  const Document& game = settings["settings"]["platformSettings"]["Hollowmere"];
  EXPECT_TRUE(game["disableBacktraceErrors"].AsBool());

  std::vector<std::string> runs;
  for (const Document& item : game["calendar"].Items())
    runs.push_back(item["id"].AsText() + " " + item["type"].AsText() + " " +
                   DateTime::FromUnixSeconds(item["startTime"].AsInt64()).ToString("d.M.") + "-" +
                   DateTime::FromUnixSeconds(item["endTime"].AsInt64()).ToString("d.M."));
  // A run of the fair or the fete begins every ten days, in turn, and the number in the ID counts
  // them together. Fair_0 is over by 11 January and still listed.
  EXPECT_THAT(runs, testing::IsSupersetOf({"Fair_0 event 1.1.-3.1.", "Fete_1 event 11.1.-13.1.",
                                           "Fair_2 event 21.1.-23.1.", "Walk_1 weekendBonus 11.1.-21.1."}));
}

TEST_F(BackendServer, TheScheduleHasARowForEachRunOfTheCalendar) {
  const auto write = [this](const std::string& name, std::string_view text) {
    Files::Write(Folder + "/content/1/" + name, EncryptionManager::Encrypt(text));
  };
  write("EventScheduleData.json", R"({"_items": [{"ID": "Fair", "Stall": "buns"}, {"ID": "Fete", "Stall": "jam"}]})");
  write("_manifest.json",
        R"({"Items": [{"file": "Other", "md5": "kept"}, {"file": "EventScheduleData", "md5": "old"}]})");
  // This is 369 days after 1 January 2026. Run 36 began on day 360 and run 37 follows on day 370,
  // so the rows reach from 17 runs back to 6 ahead.
  const DateTime now(2027, 1, 5);
  Server->SetClock(now);

  const std::string served = Fetch("/content/1/EventScheduleData.json").Reply.Body;
  const std::string text = EncryptionManager::Decrypt(served).value();
  const Document manifest =
      Document::Parse(EncryptionManager::Decrypt(Fetch("/content/1/_manifest.json").Reply.Body).value());
  EXPECT_EQ(manifest["Items"][0]["md5"].AsText(), "kept");
  // The first sum covers the plain text, the second the encrypted bytes as they were sent, so both
  // must be taken anew when the rows change.
  EXPECT_EQ(manifest["Items"][1]["md5"].AsText(), Crypto::Md5(text));
  EXPECT_EQ(manifest["Items"][1]["md5enc"].AsText(), Crypto::Md5(served));

  const Document rows = Document::Parse(text)["_items"];
  const Document calendar = Fetch("/hollowmere/api/settings")["settings"]["platformSettings"]["Hollowmere"]["calendar"];
  ASSERT_EQ(rows.Size(), 24u) << "runs 19 to 42, and no walks: they have no row";
  EXPECT_EQ(rows[0]["ID"].AsText(), "Fete_19");
  for (std::size_t i = 0; i < rows.Size(); ++i) {
    EXPECT_EQ(rows[i]["ID"].AsText(), calendar[i]["id"].AsText());
    // Index 0 is run 19, an odd one and so a fete with jam; index 1 is run 20, a fair with buns.
    EXPECT_EQ(rows[i]["Stall"].AsText(), i % 2 ? "buns" : "jam");
    for (const char* start : {"preStartUnixTimestamp", "startUnixTimestamp"})
      EXPECT_EQ(rows[i][start].AsInt64(), calendar[i]["startTime"].AsInt64());
    EXPECT_EQ(rows[i]["endUnixTimestamp"].AsInt64(), calendar[i]["endTime"].AsInt64());
  }
}

TEST_F(BackendServer, ServesTheContentFolderAndNothingElse) {
  Files::Write(Folder + "/content/1/Android/dogs", "0123456789");
  Files::Write(Folder + "/content/1/an empty one", "");
  const auto get = [&](const std::string& range) {
    const Answer answer = Fetch("/content/1/Android/dogs", range);
    return std::to_string(answer.Status()) + " " + answer.Reply.Body;
  };
  EXPECT_EQ(get(""), "200 0123456789");
  // The file has the bytes 0 to 9, and both ends of a range count. An end beyond the file is cut
  // to fit, so 8-99 gives 89, and -99 gives everything but still as 206. Byte 10 doesn't exist,
  // hence 416. Several ranges at once are answered with the whole file.
  EXPECT_EQ(get("bytes=2-4"), "206 234");
  EXPECT_EQ(get("bytes=7-"), "206 789");
  EXPECT_EQ(get("bytes=-3"), "206 789");
  EXPECT_EQ(get("bytes=8-99"), "206 89");
  EXPECT_EQ(get("bytes=-99"), "206 0123456789");
  EXPECT_EQ(get("bytes=10-"), "416 ");
  EXPECT_EQ(get("bytes=0-1,4-5"), "200 0123456789");
  EXPECT_EQ(Fetch("/content/1/an%20empty%20one").Status(), 200);

  // Sent raw, since a client may tidy up the dots in a path before it sends it. The data folder
  // lies beside the content folder, so one step up from there would reach server.db.
  for (const std::string& path : std::initializer_list<std::string>{
           "/content/1/" + std::string(300, 'a'), "/pages/" + std::string(5000, 'a'), "/content/../data/server.db",
           "/content/1/../../data/server.db", "/content/%2e%2e/data/server.db", "/content/..%2fdata%2fserver.db",
           "/content//", "/content/1", "/content/1/missing", "/pictures/../settings.json", "/data/server.db",
           "/hollowmere/api/nothing", "/hollowmere/api"})
    EXPECT_EQ(SendRaw(Server->Address(), "GET " + path + " HTTP/1.1\r\n\r\n"), "HTTP/1.1 404 Not Found") << path;
}

TEST_F(BackendServer, PagesComeInTheReadersLanguage) {
  const auto read = [&](const std::string& languages, const std::string& page) {
    HttpRequest request{.Url = Server->Address() + "/pages/" + page};
    request.Headers["Accept-Language"] = languages;
    return Pending(std::move(request)).Wait().Reply;
  };
  for (const char* languages : {"", "en-GB,ja;q=0.5", "nl", "*"})
    EXPECT_EQ(read(languages, "rules.html").Body, "Be kind.\n");
  EXPECT_EQ(read("ja-JP,en;q=0.5", "rules.html").Body, "やさしく。\n");
  // A language must not act as a folder name that leads out of the pages.
  EXPECT_EQ(read("..", "settings.json").Status, 404);
}

TEST_F(BackendServer, SurvivesWhatNoClientSends) {
  // One chunk of 1 MiB, whose size stands in hex. Nine of them are sent without the closing chunk,
  // so the server has to refuse the body while it is still coming in.
  const std::string chunk = "100000\r\n" + std::string(0x100000, 'x') + "\r\n";
  std::string endless = "POST /hollowmere/api/log HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n";
  for (int i = 0; i < 9; ++i) endless += chunk;
  EXPECT_EQ(SendRaw(Server->Address(), endless), "HTTP/1.1 413 Payload Too Large");
  EXPECT_EQ(SendRaw(Server->Address(), "\x01\x02\r\n\r\n"), "HTTP/1.1 400 Bad Request");
  for (const std::string method : {"PUT", "PATCH", "DELETE", "PRI"})  // refused before its body is waited for
    EXPECT_EQ(SendRaw(Server->Address(), method + " / HTTP/1.1\r\nContent-Length: 128000000\r\n\r\n"),
              "HTTP/1.1 405 Method Not Allowed");
  std::string headers = "GET / HTTP/1.1\r\n";
  for (int i = 0; i < 2500; ++i) headers += "Name: " + std::string(4000, 'x') + "\r\n";
  EXPECT_EQ(SendRaw(Server->Address(), headers + "\r\n"), "HTTP/1.1 400 Bad Request");
  const std::string chunked = "GET / HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n";
  // A chunk extension, the digits of a size and a trailer, each running on for 1 MiB without a
  // line end. The server must give up rather than wait for the rest.
  for (const std::string begun : {"3;", "00000", "0\r\nName: "})
    EXPECT_EQ(SendRaw(Server->Address(), chunked + begun + std::string(1 << 20, '0')), "HTTP/1.1 400 Bad Request")
        << begun;
  EXPECT_EQ(Fetch("/").Status(), 200);
}

TEST_F(BackendServer, WhoOnlyHoldsConnectionsMakesRoomForThoseWhoAsk) {
  const int asking = Connect(Server->Address());
  const auto isServed = [](int connection) {
    static constexpr std::string_view Request = "GET / HTTP/1.1\r\n\r\n";
    send(connection, Request.data(), Request.size(), MSG_NOSIGNAL);
    char reply[1024];
    return recv(connection, reply, sizeof reply, 0) > 0;
  };
  const auto isOpen = [](int connection) {
    char byte;
    // 0 means that the server has closed. With nothing to read from an open connection recv gives
    // -1, which counts as open.
    return recv(connection, &byte, 1, MSG_DONTWAIT) != 0;
  };
  EXPECT_TRUE(isServed(asking));
  std::vector<int> idle;
  for (int i = 0; i < 200; ++i) {
    idle.push_back(Connect(Server->Address()));
    send(idle.back(), "GET / HT", 8, MSG_NOSIGNAL);  // and the rest never comes
  }
  EXPECT_TRUE(isServed(asking)) << "it has been quiet for longest, but it had asked for something";
  EXPECT_EQ(Ada.Get("/user").Status(), 200);
  for (int tries = 0; tries < 500 && std::ranges::count_if(idle, isOpen) > 64; ++tries)
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  EXPECT_LE(std::ranges::count_if(idle, isOpen), 64);
  for (const int connection : idle) close(connection);
  close(asking);
}

TEST_F(BackendServer, NobodyWaitsForThePagesOfThoseWhoHaveGone) {
  // Ada's login is in the list and would end the wait below at once.
  Server->ForgetRequests();
  static constexpr std::string_view Request = "GET / HTTP/1.1\r\n\r\n";
  for (int i = 0; i < 30; ++i) {
    const int connection = Connect(Server->Address());
    send(connection, Request.data(), Request.size(), MSG_NOSIGNAL | MSG_MORE);  // it goes out with the farewell
    close(connection);
  }
  // Ends early only if a request shows up, so a pass takes the whole 300 ms.
  for (int tries = 0; tries < 30 && Server->Requests().empty(); ++tries)
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  EXPECT_TRUE(Server->Requests().empty());
}

TEST_F(BackendServer, WithAKeyItTellsOthersNoMoreThanItsPages) {
  const Backend own(WithKey());
  const auto ask = [&](const std::string& path, const std::string& key, std::optional<std::string> body = {}) {
    HttpRequest request{.Url = own.Address() + path, .Headers = {{"device-id", "d"}}, .Body = std::move(body)};
    if (!key.empty()) request.Headers["server-key"] = key;
    return Pending(std::move(request)).Wait().Status();
  };
  const std::string login = R"({"userId":"guest","socialType":6})", api = "/hollowmere/api/";
  // No key, one letter short, one too many and the wrong case: only an exact match counts.
  for (const char* key : {"", "secre", "secrets", "SECRET"}) {
    EXPECT_EQ(ask(api + "settings", key), 403) << key;
    EXPECT_EQ(ask(api + "user/findByDeviceId", key), 403) << key;
    EXPECT_EQ(ask(api + "loginNative", key, login), 403) << key;
    EXPECT_EQ(ask("/", key, login), 403) << key;
    EXPECT_EQ(ask("/pages/rules.html", key), 200) << key;
  }
  EXPECT_TRUE(own.Requests().empty() || own.Requests().back().Path == "/pages/rules.html");
  EXPECT_EQ(ask(api + "loginNative", "secret", login), 200);

  // Nor can they get in its way: who has the key keeps the connection.
  const int player = Connect(own.Address());
  const std::string request = "GET /hollowmere/api/settings HTTP/1.1\r\nserver-key: secret\r\n\r\n";
  const auto isServed = [&] {
    send(player, request.data(), request.size(), MSG_NOSIGNAL);
    std::string reply(1 << 16, ' ');
    return recv(player, reply.data(), reply.size(), 0) > 0;
  };
  EXPECT_TRUE(isServed());
  for (int i = 0; i < 100; ++i) EXPECT_EQ(SendRaw(own.Address(), "GET / HTTP/1.1\r\n\r\n"), "HTTP/1.1 200 OK");
  std::vector<int> others;
  // These connections ask for nothing and crowd the server; the older one that showed the key has
  // to stay open all the same.
  for (int i = 0; i < 100; ++i) others.push_back(Connect(own.Address()));
  EXPECT_TRUE(isServed());
  for (const int connection : others) close(connection);
  close(player);
}

TEST_F(BackendServer, WhoHoldsConnectionsForeverShutsTheGameOutInNoWay) {
  Files::Write(Folder + "/content/1/long", std::string(8 << 20, 'x'));
  std::optional<Backend> own(WithKey());
  const auto isPlayable = [&] {
    return Pending({.Url = own->Address() + "/hollowmere/api/settings", .Headers = {{"server-key", "secret"}}})
               .Wait()
               .Status() == 200;
  };
  const std::string ways[] = {
      "",
      "GET / HT",
      "GET / HTTP/1.1\r\n\r\n",                                          // answered
      "POST /hollowmere/api/log HTTP/1.1\r\nContent-Length: 9\r\n\r\n",  // refused
      "GET /content/1/long HTTP/1.1\r\n\r\n",                            // never reads the answer
  };
  // Client and server share this process, so its open descriptors count for both. The iterator's
  // own descriptor is in each count and cancels out in the difference.
  const auto openFiles = [] { return std::ranges::distance(std::filesystem::directory_iterator("/proc/self/fd")); };
  EXPECT_TRUE(isPlayable());
  const auto before = openFiles();
  std::vector<int> held;
  for (int i = 0; i < 150; ++i) {
    const std::string& sent = ways[i % std::size(ways)];
    held.push_back(Connect(own->Address()));
    send(held.back(), sent.data(), sent.size(), MSG_NOSIGNAL);
    if (i % 10 == 0) EXPECT_TRUE(isPlayable()) << i;
  }
  SendRaw(own->Address(), ways[2]);  // once this one has had its turn, all others have been let in
  // What is left after the descriptors from before and the test's own ends belongs to the server.
  const auto ofTheServer = [&] { return openFiles() - before - std::ssize(held); };
  constexpr std::ptrdiff_t Most = 2 * 64;  // a connection each, and the file that it sends
  for (int tries = 0; tries < 500 && ofTheServer() > Most; ++tries)
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  EXPECT_LE(ofTheServer(), Most);
  own.reset();  // which waits for none of them either
  for (const int connection : held) close(connection);
}

TEST_F(BackendServer, FailsAsOrdered) {
  // What the client sees and what the server has done are separate: a lost request changes
  // nothing, while a lost or shortened reply gives status 0 although the purchase went through.
  // Errors are read from the body, so a garbled one gives none.
  struct Case {
    const char* name;
    Backend::Fault fault;
    int status;
    std::vector<int> errors;
    bool isCarriedOut;
  };
  const Case cases[] = {
      {"status", {.Status = 503}, 503, {}, false},
      {"codes", {.Errors = {23, 24}}, 200, {23, 24}, false},
      {"a hotel's page", {.Body = "<html>"}, 200, {}, false},
      {"request lost", {.Happens = Mishap::RequestLost}, 0, {}, false},
      {"reply lost", {.Happens = Mishap::ReplyLost}, 0, {}, true},
      {"cut short", {.Happens = Mishap::ReplyCutShort}, 0, {}, true},
      {"garbled", {.Happens = Mishap::ReplyGarbled}, 200, {}, true},
  };
  // Earning 0 reads the balance without changing it. Its path doesn't match the fault below, so it
  // can't use up the fault's one turn.
  const auto balance = [&] { return Ada.Post("/hc/earn", R"({"source":"x","amount":0})")["current_hc"].AsInt(); };
  for (Case ordered : cases) {
    const int before = balance();  // also leaves a kept connection, on which clients like to repeat
    ordered.fault.Requests = "POST */hc/spend";
    ordered.fault.Times = 1;
    Server->Add(ordered.fault);
    const char* const spend = R"({"item":"x","cost":-1,"quantity":1})";
    const Answer answer = Ada.Post("/hc/spend", spend);
    EXPECT_EQ(answer.Status(), ordered.status) << ordered.name;
    EXPECT_EQ(answer.Errors(), ordered.errors) << ordered.name;
    // With a cost of -1, a purchase that was carried out lowers the balance by one, say from 5 to
    // 4, and the difference is 1.
    EXPECT_EQ(before - balance(), ordered.isCarriedOut ? 1 : 0) << ordered.name;
    EXPECT_EQ(Ada.Post("/hc/spend", spend).Status(), 200) << "after " << ordered.name;
  }
  // With one turn only, a repeat by the client would get a 200 and hide the loss.
  Server->Add({.Requests = "GET */user", .Times = 1, .Happens = Mishap::RequestLost});
  EXPECT_EQ(Ada.Get("/user").Status(), 0) << "clients repeat a GET when nothing at all comes back";
  // Without a pattern a fault hits other paths too, and without a count it lasts until
  // ClearFaults.
  Server->Add({.Status = 500});
  EXPECT_EQ(Fetch("/").Status(), 500);
  EXPECT_EQ(Fetch("/content/x").Status(), 500);
  Server->ClearFaults();
  EXPECT_EQ(Fetch("/").Status(), 200);
}

TEST_F(BackendServer, LateRepliesWaitForTheClock) {
  // Delays run on the test's clock, not on real time, so 1e9 seconds never pass by themselves.
  Server->Add({.Requests = "*/session", .Times = 1, .Delay = 100});
  Server->Add({.Requests = "*/mailbox", .Delay = 1e9});
  // Both requests have to arrive before the clock moves, or their delays would start from the
  // later time.
  const Pending session(Ada.Request("/session")), mailbox(Ada.Request("/mailbox"));
  while (Server->LateReplies() < 2) std::this_thread::yield();
  EXPECT_EQ(Ada.Get("/user").Status(), 200) << "others aren't held up";

  Advance(99);
  std::this_thread::sleep_for(std::chrono::milliseconds(20));
  EXPECT_FALSE(session.IsAnswered());
  EXPECT_EQ(Server->LateReplies(), 2);
  Advance(1);
  // The count has to fall as soon as the clock is set, before the client has taken the reply.
  EXPECT_EQ(Server->LateReplies(), 1) << "due, so a frame waits for it";
  EXPECT_EQ(session.Wait().Status(), 200);

  // Clearing the faults also lets go of the replies that they hold back.
  Server->ClearFaults();
  EXPECT_EQ(mailbox.Wait().Status(), 200);

  // Neither a client that gave up nor the server's end waits for the clock.
  Server->Add({.Requests = "*/session", .Delay = 1e9});
  HttpClient impatient;
  impatient.Send(Ada.Request("/session"), nullptr);
  while (Server->LateReplies() < 1) std::this_thread::yield();
  impatient.Abort();
  while (Server->LateReplies() > 0) std::this_thread::yield();
  const Pending last(Ada.Request("/session"));
  while (Server->LateReplies() < 1) std::this_thread::yield();
  // The wait below has no time limit, so the server must end held requests as it shuts down.
  Server.reset();
  last.Wait();
}

TEST_F(BackendServer, ListsTheRequestsItSaw) {
  Server->ForgetRequests();
  Ada.Post("/hc/earn", R"({"source":"x","amount":1})");
  Server->Add({.Requests = "*/user", .Happens = Mishap::RequestLost});
  Ada.Get("/user");
  const std::vector<Backend::Request> seen = Server->Requests();
  ASSERT_EQ(seen.size(), 2u);
  EXPECT_EQ(seen[0].Method + " " + seen[0].Path, "POST /hollowmere/api/hc/earn");
  EXPECT_EQ(seen[0].Body, R"({"source":"x","amount":1})");
  EXPECT_EQ(seen[0].Header("Device-ID"), Ada.Device);
  EXPECT_EQ(seen[0].Status, 200);
  EXPECT_EQ(seen[1].Status, 0);

  // 24 bodies of 500 KB make 12 MB, of which fewer than 18, so at most 8.5 MB, may remain. The
  // long paths after them make 12 MB too, and they have to push out old requests just as bodies
  // do.
  for (int i = 0; i < 24; ++i) Ada.Post("/log", "{\"msg\":\"" + std::string(500'000, 'x') + "\"}");
  EXPECT_LT(Server->Requests().size(), 18u);
  for (int i = 0; i < 200; ++i) SendRaw(Server->Address(), "GET /" + std::string(60'000, 'x') + " HTTP/1.1\r\n\r\n");
  EXPECT_LT(Server->Requests().size(), 140u);
}

TEST_F(BackendServer, EachDataFolderHasItsPort) {
  const Backend::Options options{.DataFolder = Folder + "/other", .ContentFolder = Folder};
  std::optional<Backend> other(options);
  const std::string address = other->Address();
  EXPECT_NE(address, Server->Address());
  Backend second(options);
  EXPECT_NE(second.Address(), address) << "taken";
  EXPECT_THROW(Backend({.DataFolder = "/proc/no", .ContentFolder = ""}), std::exception);
  EXPECT_THROW(Backend({.DataFolder = Folder + "/x", .ContentFolder = "", .AuthoredFolder = Folder}),
               std::runtime_error);
}

TEST_F(BackendServer, AKillLosesNothingThatWasAnswered) {
  const std::string padding(200'000, 'x');
  int64_t acknowledged = 0;  // the sequence number of the last save that was
  for (int round = 0; round < 10; ++round) {
    // The child needs the folder and its port to be free. Besides, fork copies only the calling
    // thread, so a running server would lose its others.
    Server.reset();
    int ready[2];
    ASSERT_EQ(pipe(ready), 0);
    const pid_t process = fork();
    if (process == 0) {
      // The child serves until it is killed. The byte in the pipe tells the parent that the server
      // is up, so no save is sent too early.
      Restart();
      if (write(ready[1], "!", 1) == 1) pause();
      _exit(1);
    }
    char mark;
    ASSERT_EQ(read(ready[0], &mark, 1), 1);
    close(ready[0]);
    close(ready[1]);
    std::atomic<int> answers = 0;
    std::thread killer([&] {  // in the middle of one of the next saves
      while (answers <= round) std::this_thread::yield();
      // Round 3 kills 2.1 ms after the fourth answer, so the blow shifts within the saves from
      // round to round.
      std::this_thread::sleep_for(std::chrono::microseconds(700 * round));
      kill(process, SIGKILL);
    });
    const auto save = [&](int64_t sequence) {
      const std::string number = std::to_string(sequence);
      return Ada.Save(sequence, R"({"userGameBucket":{"sequence":)" + number + R"(,"rest":")" + padding + "\"}}");
    };
    // Ends at the first save without a 200, which is how the parent notices the kill.
    for (; save(acknowledged + 1).Status() == 200; ++answers) ++acknowledged;
    killer.join();
    // Waits until the child is gone, as Restart needs its folder and port.
    waitpid(process, nullptr, 0);

    Restart();
    const Document user = Ada.Get("/user").Body;
    const int64_t stored = user["userGame"]["save_seq"].AsInt64();
    // The save under way at the kill may have been stored without its answer getting through, so
    // one more than acknowledged is fine; one less would be a loss.
    EXPECT_THAT(stored, testing::AnyOf(acknowledged, acknowledged + 1)) << "round " << round;
    // The first number came in a header and this one in the body, so they differ if only one of
    // them was written.
    EXPECT_EQ(user["userGameBucket"]["sequence"].AsInt64(), stored) << "half a save";
    acknowledged = stored;
  }
}

}  // namespace
