/*
 * Plays logins from the first guest to linked accounts against a test server, and checks what the
 * player is told, what stays on disk and what the server received. Callbacks and error events push
 * words into one list, which a test takes and compares after everything pending has settled. A
 * restart replaces the client and the game but leaves the data folder, so whatever a later login
 * finds must have been stored. Many tests follow the same path: make a guest, load and save its
 * account file, restart, and log in with that file.
 */
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/outside/credential_store.h"
#include "engine/outside/key_chain.h"
#include "tests/platform/game_fixture.h"
#include "tests/platform/platform_fixture.h"

namespace {

using Constants::AccountTypes;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

class LoginTest : public PlatformTest, public Tracked {
 protected:
  LoginTest() { Restart(); }

  // Plays the end and the next start of the program. The old game ends first, since its managers
  // were built on the old Client. The new managers know no listeners, so the three events are
  // connected again each time.
  void Restart() {
    Game.reset();
    StartGame();
    Game.emplace(*Client);
    Login().OnLoginError.Add(*this, [this](const LoginErrorEventArgs&) { Heard.emplace_back("error"); });
    Login().OnExternalAccountLoginCancelled.Add(*this, [this](AccountTypes) { Heard.emplace_back("cancelled"); });
    Accounts().OnErrorDuringAddAccount.Add(*this, [this](const EmptyData&) { Heard.emplace_back("not added"); });
  }
  LoginManager& Login() { return Game->Login(); }
  PlayerAccountManager& Accounts() { return Game->Accounts(); }
  Callback<> Hear(const std::string& what) {
    return [this, what] { Heard.push_back(what); };
  }
  // Settles first, so that answers still under way are included, and empties the list, so that
  // each check sees only what happened since the one before.
  std::vector<std::string> TakeHeard() {
    Settle();
    return std::exchange(Heard, {});
  }

  // What the load sequence does: log in with the file, load, and write it again.
  void LoadGame() {
    Accounts().AccountInformation->GameUserData = Load().userGame;
    Login().SaveLocalAccountInformation(*Accounts().AccountInformation);
  }
  void NewGuest() {
    Login().LoginNewUser(Hear("in"));
    EXPECT_THAT(TakeHeard(), ElementsAre("in"));
    LoadGame();
  }
  // Needs an account file: value() throws when there is none.
  void LogInAgain() { Login().Login(Login().LoadLocalAccountInformation().value(), Hear("in")); }

  // Game is the last member and so the first to be destroyed, while the log and the list its
  // callbacks write to still exist.
  LogRecorder Log;
  std::vector<std::string> Heard;
  std::optional<TestGame> Game;
};

TEST_F(LoginTest, AGuestComesBackAndTheTokenStaysOutOfFilesAndLog) {
  EXPECT_FALSE(Login().LocalAccountInformationExists());
  NewGuest();
  // The order counts: the state is reset before the new game is announced, and the load is
  // expected last.
  EXPECT_THAT(Game->Events, ElementsAre("reset", "first load", "StartupNewGameCreated", "expect load"));
  const AccountInformationInstance guest = *Accounts().AccountInformation;
  const std::string token = guest.AccessToken.value();
  EXPECT_EQ(Accounts().AccountID(), ToText(guest.GameUserData->id));

  // The guest has a token at this point, yet the file must show an empty AccessToken. The pattern
  // covers the whole file, so a new, renamed or reordered field fails here too.
  const std::string file = *Files::Read(Login().SavePath());
  EXPECT_THAT(file, testing::MatchesRegex(R"(\{
    "UserID": "[0-9a-f-]{36}",
    "AccountID": "[0-9a-f-]{36}",
    "GameUserData": \{
        "created_on": [0-9]+,
        "id": [0-9]+,
        "maintenance": false,
        "public": \{
            "PlayerName": "",
            "level": 0,
            "GameBuild": 0
        \},
        "reset": false,
        "sponsor_parent_id": "",
        "updated_on": [0-9]+,
        "gdpr_acceptance": false,
        "save_seq": 0,
        "allow_data_sharing": (true|false)
    \},
    "AccessToken": "",
    "AccountType": 6,
    "ProfileName": "",
    "ProfileEmail": "",
    "ProfileImageURL": "",
    "Check": "[0-9a-f]{32}"
\})"));

  // Connected first, then not: the second login has no server to ask and must still bring the same
  // account and a token, from what earlier logins left behind.
  for (const bool isConnected : {true, false}) {
    SetConnected(isConnected);
    Restart();
    LogInAgain();
    EXPECT_THAT(TakeHeard(), ElementsAre("in"));
    EXPECT_EQ(Accounts().AccountInformation->AccountID, guest.AccountID);
    EXPECT_FALSE(Client->AccessToken->empty());
    Login().SaveLocalAccountInformation(*Accounts().AccountInformation);
  }
  EXPECT_EQ(Load().userGame.id, guest.GameUserData->id);
  for (const LogLine& line : Log.Lines()) EXPECT_THAT(line.text, Not(HasSubstr(token)));

  Login().Logout();
  EXPECT_FALSE(Login().LocalAccountInformationExists());
  // Deleting the file isn't enough: the token is kept apart from it under the UserID, and has to
  // go as well.
  EXPECT_EQ(CredentialStore::Get(guest.UserID), "");
}

TEST_F(LoginTest, OnlyAFailureOfTheAccountForgetsIt) {
  using Mishap = Backend::Mishap;
  // A lost reply, an unreadable page, a 500 or maintenance says nothing about the account, so the
  // file stays. 401, 403, 404 and error 6 do, and the file goes. When 23 and 6 come together, 6
  // decides.
  struct {
    std::string name;
    Backend::Fault fault;
    bool isKept;
  } const cases[] = {
      {"no reply", {.Happens = Mishap::RequestLost}, true},
      {"a hotel's page", {.Body = "<html>"}, true},
      {"500", {.Status = 500}, true},
      {"401", {.Status = 401}, false},
      {"403", {.Status = 403}, false},
      {"404", {.Status = 404}, false},
      {"game in maintenance", {.Errors = {23}}, true},
      {"user in maintenance", {.Errors = {24}}, true},
      {"record in maintenance", {.Errors = {30}}, true},
      {"no such user", {.Errors = {6}}, false},
      {"no such user in maintenance", {.Errors = {23, 6}}, false},
  };
  for (const auto& expected : cases) {
    // Each case needs a fresh guest, because the one before may have lost its account file.
    Restart();
    NewGuest();
    Server->Add(expected.fault);
    LogInAgain();
    EXPECT_THAT(TakeHeard(), ElementsAre("error")) << expected.name;
    EXPECT_EQ(Login().LocalAccountInformationExists(), expected.isKept) << expected.name;
    // Otherwise the fault could still hit the next case, while it makes its guest.
    Server->ClearFaults();
  }

  Restart();
  NewGuest();
  SetConnected(false);
  // Takes away the stored login, whose file is named by the MD5 of the device id followed by
  // "loginData". Offline, nothing is then left to answer the login, but that is no verdict on the
  // account either.
  std::filesystem::remove(Files::DataFolder() + "/" + Crypto::Md5(Device::Current().Id + "loginData") + ".save");
  Restart();
  LogInAgain();
  EXPECT_THAT(TakeHeard(), ElementsAre("error"));
  EXPECT_TRUE(Login().LocalAccountInformationExists()) << "nothing cached to log in with";
}

TEST_F(LoginTest, AnAccountFileMayBeOldOrBad) {
  const std::string path = Login().SavePath();
  // An object without a user, an empty user, JSON that is cut off and an empty file all count as
  // no account, and none of them may throw.
  for (const char* absent : {"{}", "{\"UserID\":\"\"}", "{\"UserID\":\"u\"", ""}) {
    Files::Write(path, absent);
    EXPECT_FALSE(Login().LocalAccountInformationExists()) << absent;
  }
  // Once the token stood in the file; the next write takes it out.
  Files::Write(path, R"({"UserID":"u","AccessToken":"old token"})");
  const auto record = Login().LoadLocalAccountInformation();
  ASSERT_TRUE(record);
  EXPECT_EQ(record->AccessToken, "old token");
  // The file names no type, and a missing one is read as a guest.
  EXPECT_EQ(record->AccountType, AccountTypes::GUEST);
  Login().SaveLocalAccountInformation(*record);
  EXPECT_THAT(*Files::Read(path), Not(HasSubstr("old token")));
  // The token is no longer in the file, so loading must have put it back from where the save moved
  // it.
  EXPECT_EQ(Login().LoadLocalAccountInformation()->AccessToken, "old token");

  LogInAgain();  // without an account id it is a new account
  EXPECT_THAT(TakeHeard(), ElementsAre("in"));
  EXPECT_EQ(Accounts().AccountInformation->AccountID.size(), 36u);

  // The file is written whole and then changed by one digit, to show that its check value covers
  // the account id and the type.
  Login().SaveLocalAccountInformation({.AccountID = "account 7", .AccountType = AccountTypes::APPLE});
  const std::string whole = *Files::Read(path);
  for (const std::string digit : {"account 7", "Type\": 9"}) {
    std::string changed = whole;
    const std::size_t place = changed.find(digit);
    ASSERT_NE(place, std::string::npos);
    // Replaces the last character of the match: "account 7" becomes "account 6", and type 9,
    // Apple, becomes 6, the number a guest has. Both results are well-formed JSON, so only the
    // check can reject them.
    changed[place + digit.size() - 1] = '6';
    Files::Write(path, changed);
    EXPECT_FALSE(Login().LocalAccountInformationExists()) << digit;
  }
}

TEST_F(LoginTest, AFullDiskKeepsNobodyFromPlaying) {
  NewGuest();
  const auto before = Files::Read(Login().SavePath());
  // A directory with this name blocks the new file that a save writes first. The old file is
  // replaced only after that has worked, which is why it must be unchanged below.
  std::filesystem::create_directory(Login().SavePath() + ".new");  // nothing can be written there
  AccountInformationInstance changed = *Accounts().AccountInformation;
  changed.ProfileName = "Wren";
  EXPECT_NO_THROW(Login().SaveLocalAccountInformation(changed));
  EXPECT_TRUE(Log.Contains(LogLevel::Error, "PlayerAccountInstance.json"));
  EXPECT_EQ(Files::Read(Login().SavePath()), before);
}

TEST_F(LoginTest, ABuildThatSavesLocallyHasACurrentRecord) {
  // Has to be set before the login. From then on no request may reach the server.
  Game->Settings.SaveLocally = true;
  Login().LoginNewUser(Hear("in"));
  EXPECT_THAT(TakeHeard(), ElementsAre("in"));
  EXPECT_THAT(Arrived(), IsEmpty());
  EXPECT_TRUE(Login().LoggedIn);
  EXPECT_TRUE(Accounts().AllowDataSharing());
  EXPECT_FALSE(Accounts().PrivacyTermsAccepted());
  Accounts().AcceptPrivacyTerms();
  // The acceptance is in the record in memory until this save; the next start reads it from the
  // file.
  Login().SaveLocalAccountInformation(*Accounts().AccountInformation);
  Restart();
  // Restart made a new TestGame, and that begins with SaveLocally off.
  Game->Settings.SaveLocally = true;
  LogInAgain();
  EXPECT_TRUE(Accounts().PrivacyTermsAccepted());
  EXPECT_EQ(Accounts().UserName(), "Guest");
}

TEST_F(LoginTest, AGuestLinkedToAppleOrFacebookKeepsTheGame) {
  for (const AccountTypes type : {AccountTypes::APPLE, AccountTypes::FACEBOOK}) {
    Restart();
    NewGuest();
    // The id of the game is what has to survive: it is compared after the restart, with the second
    // guest, and after signing in.
    const uint32_t game = Load().userGame.id;
    const auto link = [&] {
      if (type == AccountTypes::APPLE)
        Login().LoginGuestWithApple(Hear("linked"), Hear("gave up"), Hear("taken"));
      else
        Login().LoginGuestWithFacebook(Hear("linked"), Hear("gave up"), Hear("failed"));
    };
    link();
    EXPECT_THAT(TakeHeard(), ElementsAre("linked"));

    Restart();
    // Linking must have written the new type to the file by itself, as nothing here saves it.
    EXPECT_EQ(Login().LoadLocalAccountInformation()->AccountType, type);
    LogInAgain();
    EXPECT_THAT(TakeHeard(), ElementsAre("in"));
    EXPECT_EQ(Load().userGame.id, game);

    // Another guest can't have it, but gets the game back by signing in.
    Login().Logout();
    Restart();
    NewGuest();
    EXPECT_NE(Load().userGame.id, game);
    link();
    // The refusal is heard twice: from the callback given to the call, then from the event for
    // accounts that couldn't be added.
    EXPECT_THAT(TakeHeard(), ElementsAre(type == AccountTypes::APPLE ? "taken" : "failed", "not added"));
    Login().Logout();
    // The same sign-in that was refused as a link now leads to the first guest's game, since it is
    // used to log in and not to attach.
    Login().LoginExternalAccount(type, Hear("in"));
    EXPECT_THAT(TakeHeard(), ElementsAre("in"));
    EXPECT_EQ(Load().userGame.id, game);
    Login().Logout();
  }
}

TEST_F(LoginTest, ASignInServiceMayFailOrBeCancelled) {
  // These are the objects the managers use, so changing their fields decides how the next sign-in
  // ends. A Restart would bring new ones with the default answers.
  auto& facebook = Game->Services.Get<LocalFacebookService>();
  auto& apple = Game->Services.Get<LocalAppleSignInService>();
  NewGuest();
  const std::string file = *Files::Read(Login().SavePath());

  facebook.Starts = false;  // says nothing about the account
  Login().LoginExternalAccount(AccountTypes::FACEBOOK, Hear("in"));
  EXPECT_THAT(TakeHeard(), ElementsAre("error"));
  EXPECT_TRUE(Login().LocalAccountInformationExists());
  // Only the record in memory is gone; the file is still there for the next login.
  EXPECT_FALSE(Accounts().AccountInformation);

  facebook.Starts = true;
  facebook.Player = LocalSignIn::Choice::Cancel;
  Login().LoginExternalAccount(AccountTypes::FACEBOOK, Hear("in"));
  EXPECT_THAT(TakeHeard(), ElementsAre("cancelled"));
  EXPECT_TRUE(Login().LoginCancelled);
  // Unlike a service that didn't start, a player who cancels loses the account file.
  EXPECT_FALSE(Login().LocalAccountInformationExists());

  // The cancelled login removed the file. It is put back so that the next check shows the Apple
  // error removing it.
  Files::Write(Login().SavePath(), file);
  apple.Answer.Error = "no";
  Login().LoginExternalAccount(AccountTypes::APPLE, Hear("in"));
  EXPECT_THAT(TakeHeard(), ElementsAre("error"));
  EXPECT_FALSE(Login().LocalAccountInformationExists());
}

TEST_F(LoginTest, AnIPhoneSignsInWithoutAToken) {
  Device::Current().Platform = "iPhone";
  FacebookManager& manager = Game->Services.Get<FacebookManager>();
  // Starts with a text, so that a callback that gives no token can be told from one that never
  // came.
  std::optional<std::string> token = "none yet";
  manager.Login([&](const std::string&, std::optional<std::string> given) { token = std::move(given); }, nullptr,
                nullptr);
  Settle();
  EXPECT_EQ(token, std::nullopt);
  EXPECT_EQ(manager.ProfileName, "Player");
  manager.Logout();
  EXPECT_EQ(manager.ProfileName, std::nullopt);

  // A sign-in that brings no user id counts as failed, even though the service itself reported no
  // error.
  Game->Services.Get<LocalFacebookService>().User.UserId = "";
  manager.Login([](const std::string&, const auto&) { FAIL(); }, nullptr, Hear("failed"));
  EXPECT_THAT(TakeHeard(), ElementsAre("failed"));
}

TEST_F(LoginTest, DeviceAccountsAreFoundAgain) {
  NewGuest();
  const AccountInformationInstance guest = *Accounts().AccountInformation;
  std::vector<RecoveredUserData::Entry> found;
  Accounts().GetAccountsRegisteredToDevice([&](const auto& users) { found = users; });
  Settle();
  ASSERT_EQ(found.size(), 1u);
  EXPECT_EQ(found[0].userGame.id, guest.GameUserData->id);
  EXPECT_EQ(found[0].userAccount.account_id, guest.AccountID);
  Replies<RecoveredUserData> others;
  // Asks with the bare device id and finds nobody, so the manager's own request above must
  // identify the device by something else.
  Client->RecoverUser(Device::Current().Id, others.Callback());
  EXPECT_THAT(others.One().users, IsEmpty()) << "for whoever knows what everybody on the machine does";

  SetConnected(false);
  // Answers at once when offline, without Settle. The list still held one entry from before, so
  // finding it empty proves that the callback ran.
  Accounts().GetAccountsRegisteredToDevice([&](const auto& users) { found = users; });
  EXPECT_THAT(found, IsEmpty());
}

TEST_F(LoginTest, TheNewsletterGetsTheDevicesLanguage) {
  NewGuest();
  // With the override on, the language comes from the settings, and German is sent as "de".
  Game->Settings.OverrideLanguage = true;
  Game->Settings.Language = SystemLanguage::German;
  Accounts().RegisterEmail("a@b.example", Hear("registered"), Hear("failed"));
  EXPECT_THAT(TakeHeard(), ElementsAre("registered"));
  EXPECT_EQ(Server->Requests().back().Body, R"({"email":"a@b.example","lang":"de","list_id":8})");
  Accounts().RegisterEmail("nonsense", Hear("registered"), Hear("failed"));
  EXPECT_THAT(TakeHeard(), ElementsAre("failed"));
}

TEST_F(LoginTest, TheKeyChainOutlivesTheDataFolder) {
  // The game's container has no KeyChainAccessGroupData, and without it storing a user id has no
  // effect.
  KeyChainManager& none = Game->Services.Get<KeyChainManager>();
  none.StoreUserID("guest");
  EXPECT_FALSE(none.HasUserIDStored());

  KeyChainAccessGroupData data{
      .UserIDKey = "user", .GeneratedKeyChainAccessGroup = "group", .GeneratedKeyChainService = "service"};
  // A nested container adds the group data and a manager of its own, so the game's manager stays
  // as it was.
  Container services(&Game->Services);
  services.BindInstance<KeyChainAccessGroupData>(data);
  services.Bind<KeyChainManager>();
  KeyChainManager& manager = services.Get<KeyChainManager>();
  EXPECT_FALSE(manager.RunKeyChainTests());  // this platform has none
  // The test run stores an id and reads it back; here nothing comes back, so the retrieved id in
  // the message is empty.
  EXPECT_TRUE(Log.Contains(LogLevel::Error, "Stored ID: AKJH_TCNK_OX, retrieved ID:  mismatch!"));

  Device::Current().Platform = "iPhone";
  EXPECT_TRUE(manager.RunKeyChainTests());
  manager.StoreUserID("guest");
  // With the whole data folder gone, the id can only come from the key chain.
  std::filesystem::remove_all(Files::DataFolder());
  EXPECT_EQ(manager.GetUserID(), "guest");
  // The user entry is separate from the user id, though both are in the same group: clearing the
  // id must leave it, and another group must not see it.
  KeyChain::BindSetKeyChainUser("Ada", "1-2", *manager.GetKeyChainAccessGroup());
  manager.ClearUserID();
  EXPECT_FALSE(manager.HasUserIDStored());
  EXPECT_EQ(KeyChain::BindGetKeyChainUser("group"), R"({"userId":"Ada","uuid":"1-2"})");
  EXPECT_FALSE(KeyChain::BindGetKeyChainUser("other group"));
  KeyChain::BindDeleteKeyChainUser("group");
  EXPECT_FALSE(KeyChain::BindGetKeyChainUser("group"));
}

}  // namespace
