/*
 * Starts this same test program again as a child process that plays and saves, kills it, and
 * starts it again on the same folder. The child reports over a pipe the number of the last
 * acknowledged save, and the parent checks that no later start begins below a number it was told.
 * Several players do this at once against one server, each with a folder of its own. At the end
 * the requests that reached the server are searched for records sent twice.
 */
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

#include "engine/core/data/text.h"
#include "tests/platform/game_fixture.h"
#include "tests/platform/platform_fixture.h"

// A game that saves in a loop, online and offline, is killed at random moments. What it was told to be
// saved must be there at the next start.

namespace {

#if __has_feature(address_sanitizer)
constexpr int KillsPerPlayer = 5;
#else
constexpr int KillsPerPlayer = 25;
#endif
// Each player is a thread: 8 players with 25 kills make 200 starts, or 40 with the 5 kills under
// the address sanitizer.
constexpr int Players = 8;

// The game, in a process of its own. It writes a line for each start and for each save that was
// acknowledged: how much has been saved.
TEST(KilledGame, DISABLED_Plays) {
  // The variables come from PlayUntilKilled. An ordinary run doesn't have them, which is why the
  // test is disabled and the parent asks for disabled tests.
  const auto setting = [](const char* name) { return std::string(std::getenv(name)); };
  const LogRecorder log;
  DateTime now = DateTime::UtcNow();
  Device::Current().Network = NetworkReachability::ReachableViaLocalAreaNetwork;
  Files::SetDataFolder(setting("KILLED_FOLDER"));
  PlatformServer server(setting("KILLED_SERVER"),
                        {.CacheKey = std::string(32, '1'), .CacheVector = std::string(32, '2')});
  TestGame game(server);

  // The first start in a folder finds no account and makes one. Later starts must come back to
  // that account, or the number would begin at 0 again.
  if (const auto account = game.Login().LoadLocalAccountInformation())
    game.Login().Login(*account, nullptr);
  else
    game.Login().LoginNewUser(nullptr);
  Settle();
  // Leaves without telling a line, so the parent reads the end of the pipe and finds fewer lines
  // than it waited for.
  if (!game.Login().LoggedIn) _exit(1);
  Replies<UserData> loaded;
  server.GetUser(loaded.Callback());
  UserData user = loaded.One();
  game.Accounts().AccountInformation->GameUserData = user.userGame;
  // Written before the first line is told, so whoever has told a number has an account file to
  // come back with.
  game.Login().SaveLocalAccountInformation(*game.Accounts().AccountInformation);

  int64_t saved = Document::Parse(user.userGameBucketsJson)["saved"].AsInt64();
  // dprintf writes straight to the descriptor. Text in a stdio buffer would be lost with SIGKILL,
  // and the parent would miss saves that were acknowledged.
  const auto tell = [&] { dprintf(STDOUT_FILENO, "%lld\n", static_cast<long long>(saved)); };
  tell();
  for (int i = 0;; ++i) {
    // Four rounds online, then four offline: i = 0 to 3 is connected, 4 to 7 is not, 8 to 11 is
    // again.
    Device::Current().Network =
        i / 4 % 2 == 0 ? NetworkReachability::ReachableViaLocalAreaNetwork : NetworkReachability::NotReachable;
    DateTime::SetUtcNow(now = now.AddSeconds(31));
    // The text differs for each round and process, so the parent can tell a record sent twice from
    // two records.
    server.AddHC("record " + ToText(i) + " of " + ToText(getpid()), 1, 0, nullptr);
    Replies<UserData> answer;
    // The filling makes each save more than 20,000 characters long, which gives a kill more chance
    // to fall into the middle of writing it.
    server.SaveUser(*game.Accounts().UserGameData(),
                    "{\"saved\":" + ToText(saved + 1) + ",\"filling\":\"" + std::string(20'000, 'x') + "\"}",
                    answer.Callback());
    while (answer.empty()) MainThread::RunPosted();  // as a frame does: nothing else is waited for
    // A refused save doesn't count: the next round tries the same number again.
    if (answer[0].HasErrors(true)) continue;
    ++saved;
    tell();
  }
}

class KilledTest : public PlatformTest {
 protected:
  // Answers what the game told, line by line.
  std::vector<int64_t> PlayUntilKilled(const std::string& folder, std::ptrdiff_t lines,
                                       std::chrono::microseconds longer) {
    int pipe[2];
    // Other players spawn at the same time. Without O_CLOEXEC their games would inherit this write
    // end, and reading to the end would wait for them too. The copy made by adddup2 stays open in
    // the child.
    if (pipe2(pipe, O_CLOEXEC) != 0) throw std::runtime_error("no pipe");
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, pipe[1], STDOUT_FILENO);
    // The brief output matters: the reading loop below counts every line, including any that gtest
    // prints.
    const char* arguments[] = {"game", "--gtest_filter=KilledGame.*", "--gtest_also_run_disabled_tests",
                               "--gtest_brief=1", nullptr};
    std::string settings[] = {"KILLED_FOLDER=" + folder + "/data", "KILLED_SERVER=" + Server->Address(),
                              "XDG_CONFIG_HOME=" + folder + "/configuration"};
    // The child gets these three variables and nothing else of the parent's environment.
    char* environment[] = {settings[0].data(), settings[1].data(), settings[2].data(), nullptr};
    pid_t game = 0;
    const int error = posix_spawn(&game, "/proc/self/exe", &files, nullptr, const_cast<char**>(arguments), environment);
    posix_spawn_file_actions_destroy(&files);
    // The parent's own write end has to go, or read would never report the end once the game is
    // dead.
    close(pipe[1]);
    if (error != 0) throw std::runtime_error("no process");

    std::string told;
    char buffer[4096];
    ssize_t count = 0;
    while (std::ranges::count(told, '\n') < lines && (count = read(pipe[0], buffer, sizeof buffer)) > 0)
      told.append(buffer, static_cast<std::size_t>(count));
    std::this_thread::sleep_for(longer);
    // What was written before the kill is still in the pipe, so the rest is read only afterwards,
    // up to the end.
    kill(game, SIGKILL);
    while ((count = read(pipe[0], buffer, sizeof buffer)) > 0) told.append(buffer, static_cast<std::size_t>(count));
    close(pipe[0]);
    // Reaps the child, so that it is gone before the next start uses the same folder.
    waitpid(game, nullptr, 0);

    std::vector<int64_t> numbers;
    for (const std::string& line : Split(told, "\n"))
      if (const auto number = ParseInt64(line)) numbers.push_back(*number);
    return numbers;
  }
};

TEST_F(KilledTest, LosesNoAcknowledgedSave) {
  std::vector<std::thread> players;
  for (int player = 0; player < Players; ++player)
    players.emplace_back([this, player] {
      // A fixed seed per player repeats the choices, though not the exact moment at which a kill
      // strikes.
      std::minstd_rand random(static_cast<unsigned>(player + 1));
      int64_t saved = 0;
      for (int i = 0; i < KillsPerPlayer; ++i) {
        const int lines = static_cast<int>(random() % 6);  // none: perhaps before it has even loaded
        const auto told = PlayUntilKilled(Folder + "/player" + std::to_string(player), lines,
                                          std::chrono::microseconds(random() % 30'000));
        // A failed ASSERT leaves only this lambda, so it ends this player while the others go on.
        ASSERT_GE(std::ssize(told), lines) << "the game ended by itself after kill " << i;
        if (told.empty()) continue;
        // More than the last number told is fine: if 7 was told and save 8 was stored just before
        // the kill, the next start begins with 8. Only less is a loss.
        ASSERT_GE(told.front(), saved) << "lost with kill " << i;
        saved = told.back();
      }
      EXPECT_GT(saved, 0);
    });
  for (std::thread& player : players) player.join();

  // Counts equal request bodies. A record that was sent, and sent again after a restart, would
  // stand here with 2; one that never arrived isn't noticed.
  std::map<std::string, int> records;
  for (const Backend::Request& request : Server->Requests())
    if (request.Path == "/hollowmere/api/hc/earn") ++records[request.Body];
  EXPECT_FALSE(records.empty());
  for (const auto& [record, count] : records) EXPECT_EQ(count, 1) << record;
}

}  // namespace
