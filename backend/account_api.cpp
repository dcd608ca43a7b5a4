#include "backend/account_api.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/outside/crypto.h"

namespace {

enum AccountType { Guest = 6, Last = 9 };

// A login whose reply was lost leaves the player with an older token.
constexpr int TokensPerDevice = 5;

// Whoever reaches the server can begin a game on it, and must not fill the disk with them.
constexpr int NewPlayersPerDay = 100, DevicesPerPlayer = 20, AccountsPerPlayer = 20;

bool IsTaken(ApiCall& call, int64_t gameID) {
  return !call.Database.Ask("SELECT 1 FROM users WHERE id = ?", {gameID}).empty();
}

Identities::Identity IdentityOfUser(ApiCall& call) {
  return {call.Database.Ask("SELECT user_id FROM users WHERE id = ?", {call.User}).at(0).Text(0), call.User};
}

void Link(ApiCall& call, const Identities::Account& account) {
  call.Database.Ask("INSERT INTO accounts (type, account_id, user) VALUES (?, ?, ?)",
                    {account.Type, account.Key, call.User});
  call.Known.Set(account, IdentityOfUser(call));
}

// Whoever has only logged in makes room, or one neighbour could keep all others out for the day. Should they play after
// all, their device begins the same game again.
void MakeRoomForNewcomer(ApiCall& call) {
  const auto idle = call.Database.Ask(
      "DELETE FROM users WHERE id = (SELECT id FROM users WHERE save_seq = 0 AND created_on BETWEEN ?1 - 86400 AND ?1 "
      "AND NOT EXISTS (SELECT 1 FROM accounts WHERE user = users.id AND type <> ?2) ORDER BY created_on LIMIT 1) "
      "RETURNING id",
      {call.Now, static_cast<int>(Guest)});
  Require(!idle.empty(), ApiError::NoNewPlayer, 429);
  call.Database.Ask("DELETE FROM newcomers WHERE rowid = (SELECT MIN(rowid) FROM newcomers)");
}

// Also those who have erased their game since: each leaves small files behind.
void CountNewcomer(ApiCall& call) {
  call.Database.Ask("DELETE FROM newcomers WHERE created_on NOT BETWEEN ?1 - 86400 AND ?1", {call.Now});
  const auto today = call.Database.Ask("SELECT COUNT(*) FROM newcomers");
  if (today.at(0).Number(0) >= NewPlayersPerDay) MakeRoomForNewcomer(call);
  call.Database.Ask("INSERT INTO newcomers VALUES (?)", {call.Now});
}

void AddUser(ApiCall& call, const Identities::Account& account) {
  Identities::Identity identity = call.Known.Of(account);
  // After the loss of the database the player may have come back with another of their accounts.
  if (const auto known = call.Database.Ask("SELECT id FROM users WHERE user_id = ?", {identity.UserID});
      !known.empty()) {
    call.User = known[0].Number(0);
    return Link(call, account);
  }
  CountNewcomer(call);
  while (IsTaken(call, identity.GameID)) identity = call.Known.Renew(account);
  const std::string name = call.OptionalText("name");
  call.User = identity.GameID;
  call.Database.Ask(
      "INSERT INTO users (id, user_id, username, email, created_on, updated_on) VALUES (?, ?, ?, ?, ?, ?)",
      {call.User, identity.UserID, name.empty() ? "Guest" : name, call.OptionalText("email"), call.Now, call.Now});
  Link(call, account);
  // Recovering an account on its device needs a guest's id, whatever the player logged in with.
  if (account.Type != Guest) Link(call, {Guest, Crypto::NewGuid()});
}

void RememberDevice(ApiCall& call) {
  call.Database.Ask("INSERT OR REPLACE INTO devices (digest, user) VALUES (?, ?)", {call.Device, call.User});
  call.Database.Ask(
      "DELETE FROM devices WHERE user = ?1 AND rowid NOT IN "
      "(SELECT rowid FROM devices WHERE user = ?1 ORDER BY rowid DESC LIMIT ?2)",
      {call.User, DevicesPerPlayer});
  call.Database.Ask("DELETE FROM tokens WHERE user = ?1 AND device NOT IN (SELECT digest FROM devices WHERE user = ?1)",
                    {call.User});
}

std::string NewToken(ApiCall& call) {
  std::string token = Crypto::ToBase64(Crypto::RandomBytes(32));
  call.Database.Ask("INSERT INTO tokens (digest, user, device) VALUES (?, ?, ?)",
                    {Sha256(token), call.User, call.Device});
  call.Database.Ask(
      "DELETE FROM tokens WHERE user = ?1 AND device = ?2 AND id NOT IN "
      "(SELECT id FROM tokens WHERE user = ?1 AND device = ?2 ORDER BY id DESC LIMIT ?3)",
      {call.User, call.Device, TokensPerDevice});
  return token;
}

std::string AccountJson(ApiCall& call, int64_t user, int32_t type, const std::string& id) {
  const auto row = call.Database.Ask("SELECT user_id, username FROM users WHERE id = ?", {user}).at(0);
  return ApiRecord()
      .Set("user_id", row.Text(0))
      .Set("account_type", type)
      .Set("account_id", id)
      .Set("username", row.Text(1))
      .ToJson();
}

std::string UserJson(ApiCall& call, int64_t user) {
  const auto row =
      call.Database.Ask("SELECT created_on, email, user_id, updated_on, username FROM users WHERE id = ?", {user})
          .at(0);
  return ApiRecord()
      .Set("created_on", row.Number(0))
      .Set("email", row.Text(1))
      .Set("emailVerified", false)
      .Set("id", row.Text(2))
      .Set("maintenance", false)
      .Set("updated_on", row.Number(3))
      .Set("username", row.Text(4))
      .ToJson();
}

std::string GameRecordJson(ApiCall& call, int64_t user) {
  const auto row = call.Database
                       .Ask(
                           "SELECT created_on, public, sponsor_parent_id, updated_on, gdpr_acceptance, save_seq, "
                           "allow_data_sharing FROM users WHERE id = ?",
                           {user})
                       .at(0);
  return ApiRecord()
      .Set("created_on", row.Number(0))
      .Set("id", user)
      .Set("maintenance", false)
      .SetJson("public", row.Text(1))
      .Set("reset", false)
      .Set("sponsor_parent_id", row.Text(2))
      .Set("updated_on", row.Number(3))
      .Set("gdpr_acceptance", row.Number(4) != 0)
      .Set("save_seq", row.Number(5))
      .Set("allow_data_sharing", row.Number(6) != 0)
      .ToJson();
}

// A device names its saves between two loads of the game a branch, and numbers rise along it.
struct SavePoint {
  std::string Branch;
  int64_t Sequence = 0;
};

SavePoint NewestSave(ApiCall& call) {
  const auto row = call.Database.Ask("SELECT save_branch, save_seq FROM users WHERE id = ?", {call.User}).at(0);
  return {row.Text(0), row.Number(1)};
}

// The saves that a device's game holds, each standing for those before it on its branch: "ab:40 cd:52". The first is
// the last that the device knows to have arrived here, the others are its own since.
std::vector<SavePoint> ReadHistory(const std::string& text) {
  std::vector<SavePoint> history;
  for (const std::string& entry : Split(text, " ")) {
    const std::size_t colon = entry.find(':');
    const auto sequence = colon == std::string::npos ? std::nullopt : ParseInt64(entry.substr(colon + 1));
    Require(sequence.has_value());
    history.push_back({entry.substr(0, colon), *sequence});
  }
  return history;
}

bool Holds(const std::vector<SavePoint>& history, const SavePoint& newest) {
  const bool hasLostSaves = newest.Sequence < history.at(0).Sequence;  // this database has; the game brings them back
  return hasLostSaves || std::ranges::any_of(history, [&](const SavePoint& held) {
           return newest.Branch == held.Branch && newest.Sequence <= held.Sequence;
         });
}

ApiRecord UserReply(ApiCall& call) {
  const SavePoint newest = NewestSave(call);
  return ApiRecord()
      .Set("serverVersion", call.Content.Settings["version"].AsInt())
      .SetJson("errors", "[]")
      .Set("time", call.Now)
      .SetJson("user", UserJson(call, call.User))
      .SetJson("userGame", GameRecordJson(call, call.User))
      .Set("history", newest.Branch + ":" + ToText(newest.Sequence));
}

// As if it had been lost: a device that has a copy sends it again, and whoever has none begins anew.
void ForgetUnreadableGame(ApiCall& call) {
  const auto saved = call.Database.Ask("SELECT game FROM games WHERE user = ?", {call.User});
  const auto game = saved.empty() ? std::nullopt : Document::TryParse(saved[0].Text(0));
  if (saved.empty() || (game && game->IsRecord())) return;
  call.Database.Ask("DELETE FROM games WHERE user = ?", {call.User});
  call.Database.Ask("UPDATE users SET save_seq = 0 WHERE id = ?", {call.User});
}

void SaveGameRecord(ApiCall& call, const Document& record) {
  // Whoever is logged in can't write into another player's game.
  Require(record["id"].AsInt64() == call.User, ApiError::BadParameters, 403);
  const std::string shown = record["public"].IsRecord() ? record["public"].ToJson() : "{}";
  const std::string sponsor = record["sponsor_parent_id"].AsText();
  Require(shown.size() <= LongestText && sponsor.size() <= LongestText);
  call.Database.Ask(
      "UPDATE users SET public = ?, sponsor_parent_id = ?, gdpr_acceptance = ?, allow_data_sharing = ? WHERE id = ?",
      {shown, sponsor, record["gdpr_acceptance"].AsBool(), record["allow_data_sharing"].AsBool(), call.User});
}

}  // namespace

void AccountApi::Identify(ApiCall& call) {
  const auto rows =
      call.Database.Ask("SELECT user FROM tokens WHERE digest = ? AND device = ?", {call.TokenDigest(), call.Device});
  Require(!rows.empty(), ApiError::BadToken, 401);
  call.User = rows[0].Number(0);
}

std::string AccountApi::Login(ApiCall& call) {
  const int32_t type = call.Number("socialType");
  Require(type > 0 && type <= Last, ApiError::NoAccountType);
  // An account's id is its key: a guest's is random and known to nobody else, and here is no outside
  // service that could vouch for the others.
  const std::string id = call.Text("userId");
  const auto known = call.Database.Ask("SELECT user FROM accounts WHERE type = ? AND account_id = ?", {type, id});
  if (known.empty()) {
    AddUser(call, {type, id});
  } else {
    call.User = known[0].Number(0);
    call.Known.Set({type, id}, IdentityOfUser(call));  // should its file have been lost
  }
  RememberDevice(call);
  return ApiRecord::Reply()
      .SetJson("userAccount", AccountJson(call, call.User, type, id))
      .Set("access_token", NewToken(call))
      .ToJson();
}

std::string AccountApi::RecoverUser(ApiCall& call) {
  std::vector<std::string> users;
  const auto known = call.Database.Ask(  // with each guest's key, the latest first
      "SELECT devices.user, MIN(account_id) FROM devices JOIN accounts ON accounts.user = devices.user AND type = ?2 "
      "WHERE digest = ?1 GROUP BY devices.user ORDER BY MAX(devices.rowid) DESC",
      {call.Device, int32_t{Guest}});
  for (const auto& row : known)
    users.push_back(ApiRecord()
                        .SetJson("userAccount", AccountJson(call, row.Number(0), Guest, row.Text(1)))
                        .SetJson("user", UserJson(call, row.Number(0)))
                        .SetJson("userGame", GameRecordJson(call, row.Number(0)))
                        .ToJson());
  return ApiRecord::Reply().SetJson("users", ToJsonList(users)).ToJson();
}

std::string AccountApi::AddAccount(ApiCall& call) {
  const int32_t type = call.Number("account_type");
  Require(type > 0 && type <= Last && type != Guest, ApiError::NoAccountType);
  // Games name the account that they are logged in with, by either of its ids.
  const std::string owner = call.Text("user_id");
  Require(!call.Database
               .Ask("SELECT 1 FROM users WHERE id = ?1 AND (user_id = ?2 OR EXISTS "
                    "(SELECT 1 FROM accounts WHERE user = ?1 AND account_id = ?2))",
                    {call.User, owner})
               .empty(),
          ApiError::BadParameters, 403);
  const std::string id = call.Text("account_id");
  const auto known = call.Database.Ask("SELECT user FROM accounts WHERE type = ? AND account_id = ?", {type, id});
  Require(known.empty() || known[0].Number(0) == call.User, ApiError::AccountIsTaken);
  if (known.empty()) {
    const auto linked = call.Database.Ask("SELECT COUNT(*) FROM accounts WHERE user = ?", {call.User});
    Require(linked.at(0).Number(0) < AccountsPerPlayer);
    Link(call, {type, id});
  }
  return ApiRecord::Reply().ToJson();
}

std::string AccountApi::EraseData(ApiCall& call) {
  for (const auto& row : call.Database.Ask("SELECT type, account_id FROM accounts WHERE user = ?", {call.User}))
    call.Known.Renew({static_cast<int32_t>(row.Number(0)), row.Text(1)});  // or a device's copy would bring it back
  call.Database.Ask("DELETE FROM users WHERE id = ?", {call.User});        // and with it all that belongs to the player
  return ApiRecord::Reply().ToJson();
}

std::string AccountApi::GetUser(ApiCall& call) {
  ForgetUnreadableGame(call);
  ApiRecord reply = UserReply(call);
  const auto saved = call.Database.Ask("SELECT game FROM games WHERE user = ?", {call.User});
  if (!saved.empty()) reply.SetJson("userGameBucket", saved[0].Text(0));
  const std::string history = call.Request.Header("save-history");  // of the device's copy
  if (!history.empty() && !Holds(ReadHistory(history), NewestSave(call)))
    reply.Set("errors", std::vector{static_cast<int32_t>(ApiError::NewerGame)});
  return reply.ToJson();
}

std::string AccountApi::SaveUser(ApiCall& call) {
  const int64_t sequence = ParseInt64(call.Request.Header("save-seq")).value_or(0);
  Require(sequence > 0 && sequence <= UINT32_MAX);
  const std::string sent = call.Request.Header("save-history");
  const auto history = sent.empty() ? std::vector<SavePoint>{{}} : ReadHistory(sent);  // earlier builds name no branch
  const std::string& branch = history.back().Branch;
  const SavePoint newest = NewestSave(call);
  Require(newest.Branch == branch || Holds(history, newest), ApiError::NewerGame);
  Require(newest.Sequence < sequence, ApiError::OldSequence);
  call.Database.Ask("UPDATE users SET save_branch = ?, save_seq = ?, updated_on = ? WHERE id = ?",
                    {branch, sequence, call.Now, call.User});

  if (call.Body["userGame"].IsRecord()) SaveGameRecord(call, call.Body["userGame"]);
  if (const Document& game = call.Body["userGameBucket"]; game.Exists()) {
    Require(game.IsRecord());
    call.Database.Ask("INSERT OR REPLACE INTO games (user, game) VALUES (?, ?)", {call.User, game.ToJson()});
  }
  return UserReply(call).ToJson();  // without the game, which the player has
}
