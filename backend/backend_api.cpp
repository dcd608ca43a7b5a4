/*
 * Turns a platform request into a reply: it is matched against a table of routes, its device
 * header and body are checked, and a handler then runs under the lock in a transaction that is
 * committed only after the handler has returned. A handler refuses by throwing, which skips the
 * commit and becomes a JSON reply with an error number. The constructor opens the database or
 * replaces an unreadable one, and SetAddress has to follow before the first request, because the
 * settings contain links made from that address.
 */
#include "backend/backend_api.h"

#include <algorithm>
#include <filesystem>
#include <iostream>

#include "backend/account_api.h"
#include "backend/player_api.h"
#include "engine/core/log/errors.h"
#include "engine/outside/files.h"

namespace {

// Runs at each start, so every statement has to do nothing on a file that has its table already. A
// column added here therefore doesn't reach an existing table; it needs an ALTER TABLE too, as
// save_branch has in OpenDatabase. The cascades need foreign keys switched on for the connection,
// which SQLite by default leaves off. Rows in newcomers and counters name no user and outlive the
// players.
constexpr ServerDatabase::Statement Schema = R"(
  BEGIN IMMEDIATE;
  CREATE TABLE IF NOT EXISTS server (port INTEGER NOT NULL);
  CREATE TABLE IF NOT EXISTS users (
    id INTEGER PRIMARY KEY AUTOINCREMENT, user_id TEXT NOT NULL UNIQUE, username TEXT NOT NULL, email TEXT NOT NULL,
    created_on INTEGER NOT NULL, updated_on INTEGER NOT NULL,
    public TEXT NOT NULL DEFAULT '{}', sponsor_parent_id TEXT NOT NULL DEFAULT '',
    gdpr_acceptance INTEGER NOT NULL DEFAULT 0, allow_data_sharing INTEGER NOT NULL DEFAULT 1,
    save_seq INTEGER NOT NULL DEFAULT 0, hc INTEGER NOT NULL DEFAULT 0, save_branch TEXT NOT NULL DEFAULT '');
  CREATE TABLE IF NOT EXISTS newcomers (created_on INTEGER NOT NULL);
  CREATE TABLE IF NOT EXISTS games (
    user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE, game TEXT NOT NULL);
  CREATE TABLE IF NOT EXISTS accounts (
    type INTEGER NOT NULL, account_id TEXT NOT NULL, user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
    PRIMARY KEY (type, account_id));
  CREATE TABLE IF NOT EXISTS devices (
    digest TEXT NOT NULL, user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE, PRIMARY KEY (digest, user));
  CREATE TABLE IF NOT EXISTS tokens (
    id INTEGER PRIMARY KEY AUTOINCREMENT, digest TEXT NOT NULL UNIQUE, device TEXT NOT NULL,
    user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE);
  CREATE TABLE IF NOT EXISTS mails (
    id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
    reason TEXT NOT NULL, created_on INTEGER NOT NULL, sender TEXT NOT NULL, data TEXT NOT NULL,
    is_read INTEGER NOT NULL DEFAULT 0, UNIQUE (user, reason));
  CREATE TABLE IF NOT EXISTS counters (
    key TEXT NOT NULL, run INTEGER NOT NULL, value INTEGER NOT NULL, PRIMARY KEY (key, run));
  CREATE TABLE IF NOT EXISTS hc_records (
    id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
    created_on INTEGER NOT NULL, purpose TEXT NOT NULL, amount INTEGER NOT NULL, quantity INTEGER NOT NULL,
    last_transaction INTEGER NOT NULL);
  CREATE TABLE IF NOT EXISTS error_reports (
    id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
    created_on INTEGER NOT NULL, report TEXT NOT NULL);
  CREATE TABLE IF NOT EXISTS subscriptions (
    list_id INTEGER NOT NULL, email TEXT NOT NULL, lang TEXT NOT NULL,
    user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE, PRIMARY KEY (list_id, email));
  COMMIT)";

// One item for each run, not for each event: with two runs around now an event is listed twice,
// each time with that run's id and times.
std::string CalendarJson(const ApiCall& call) {
  std::vector<std::string> items;
  for (const Authored::EventCycle& event : call.Content.Events)
    for (const Authored::EventCycle::Run& run : event.Around(call.Now))
      items.push_back(ApiRecord()
                          .Set("id", run.ID)
                          .Set("name", event.Name)
                          .Set("type", event.Type)
                          .Set("desc", event.Description)
                          .Set("gameDesc", event.Teaser)
                          .Set("startTime", run.Start)
                          .Set("endTime", run.End)
                          .Set("buffIcon", event.BuffIcon)
                          .ToJson());
  return ToJsonList(items);
}

// Built from the inside out, since each level is finished JSON text before the one around it takes
// it: calendar into Hollowmere, that into platformSettings, that into settings. The authored
// document stays as it is, so each request starts from it afresh.
std::string Settings(ApiCall& call) {
  const Document& written = call.Content.Settings;
  const Document& inner = written["settings"];
  const Document& platform = inner["platformSettings"];
  const std::string game = ApiRecord(platform["Hollowmere"]).SetJson("calendar", CalendarJson(call)).ToJson();
  ApiRecord settings(written);
  // A value of "/store" becomes the address followed by "/store", because an authored file can't
  // know the port. Whatever doesn't begin with a slash is sent as written.
  for (const char* store : {"store_url_amazon", "store_url_android", "store_url_ios", "store_url_web"})
    if (const std::string page = written[store].AsText(); page.starts_with('/'))  // one of this server's own
      settings.Set(store, call.Address + page);
  return settings.Set("dlc_url", call.Address + "/content/")
      .Set("time", call.Now)
      .SetJson("settings", ApiRecord(inner)
                               .SetJson("platformSettings", ApiRecord(platform).SetJson("Hollowmere", game).ToJson())
                               .ToJson())
      .ToJson();
}

std::string Session(ApiCall& call) {
  return ApiRecord::Reply().Set("time", call.Now).Set("version", call.Content.Settings["version"].AsInt()).ToJson();
}

// Two requests share this path, and the mere presence of platformTasks decides: a body that has it
// goes to MarkAsRead alone, even if it holds other fields.
std::string PostUser(ApiCall& call) {
  return call.Body["platformTasks"].Exists() ? PlayerApi::MarkAsRead(call) : AccountApi::SaveUser(call);
}

// Device asks for a "device-id" header that isn't empty. Login asks for the same and also has
// AccountApi::Identify run before the handler.
enum class Needs { Nothing, Device, Login };

struct Route {
  std::string_view Method, Path;
  Needs Identity;
  std::string (*Answer)(ApiCall&);
};

constexpr Route Routes[] = {
    {"GET", "/settings", Needs::Nothing, Settings},
    {"POST", "/loginNative", Needs::Device, AccountApi::Login},
    {"GET", "/user/findByDeviceId", Needs::Device, AccountApi::RecoverUser},
    {"GET", "/session", Needs::Login, Session},
    {"GET", "/user", Needs::Login, AccountApi::GetUser},
    {"POST", "/user", Needs::Login, PostUser},
    {"POST", "/account/add", Needs::Login, AccountApi::AddAccount},
    {"GET", "/account/delete-personal-data", Needs::Login, AccountApi::EraseData},
    {"GET", "/mailbox", Needs::Login, PlayerApi::Mailbox},
    {"POST", "/coupon/redeem", Needs::Login, PlayerApi::RedeemCoupon},
    {"GET", "/news", Needs::Login, PlayerApi::News},
    {"GET", "/v2/game-info/global-news", Needs::Login, PlayerApi::GlobalNews},
    {"POST", "/counter/value", Needs::Login, PlayerApi::CheckCounters},
    {"POST", "/counter/increment", Needs::Login, PlayerApi::IncrementCounter},
    {"POST", "/hc/spend", Needs::Login, PlayerApi::SpendHC},
    {"POST", "/hc/earn", Needs::Login, PlayerApi::AddHC},
    {"POST", "/hc/initialise", Needs::Login, PlayerApi::InitialiseHC},
    {"POST", "/log", Needs::Login, PlayerApi::LogError},
    {"POST", "/subscribe", Needs::Login, PlayerApi::Subscribe},
};

// "/hollowmere/api/user" leaves "/user", which is compared whole and together with the method. A
// known path with another method finds nothing either, and so ends as a 404. The pointer leads
// into the constant table and stays valid.
const Route* FindRoute(const Backend::Request& request) {
  static constexpr std::string_view Root = "/hollowmere/api";
  if (!request.Path.starts_with(Root)) return nullptr;
  const std::string_view path = std::string_view(request.Path).substr(Root.size());
  const auto route = std::ranges::find_if(
      Routes, [&](const Route& known) { return known.Path == path && known.Method == request.Method; });
  return route == std::end(Routes) ? nullptr : route;
}

// Takes the first free number: with unreadable-1 and unreadable-2 there, the files go to
// unreadable-3, and nothing put aside earlier is overwritten.
void PutDatabaseAside(const std::filesystem::path& folder) {
  std::filesystem::path aside;
  for (int number = 1; aside.empty() || std::filesystem::exists(aside); ++number)
    aside = folder / ("unreadable-" + std::to_string(number));
  std::filesystem::create_directory(aside);
  // The main file goes last. If it went first and the process were killed in between, the next
  // start would make a new server.db beside the old one's log.
  for (const char* name : {"server.db-shm", "server.db-wal", "server.db"})
    if (std::filesystem::exists(std::filesystem::symlink_status(folder / name)))  // also a link that leads nowhere
      std::filesystem::rename(folder / name, aside / name);
}

BackendApi::Reply Refused(int status, ApiError error) {
  return {status, ApiRecord().Set("errors", std::vector{static_cast<int32_t>(error)}).ToJson()};
}

// A body sent with GET is ignored, however it looks. For the other methods handlers can rely on a
// record and needn't check for a list or a bare value.
Document ReadBody(const Backend::Request& request) {
  if (request.Method == "GET") return {};
  auto body = Document::TryParse(request.Body);
  Require(body && body->IsRecord(), ApiError::BadParameters, 400);
  return std::move(*body);
}

}  // namespace

BackendApi::BackendApi(const std::string& dataFolder, const std::string& authoredFolder)
    : _authored(authoredFolder), _identities(dataFolder + "/identities") {
  std::filesystem::create_directories(dataFolder);
  Files::MakePrivate(dataFolder);  // it holds the keys of all players
  try {
    // Only Unreadable leads to an empty database. Another exception leaves the constructor, so
    // that a passing trouble doesn't cost the players their accounts.
    OpenDatabase(dataFolder);
  } catch (const ServerDatabase::Unreadable& error) {
    std::cerr << std::string(error.what()) + ". It is put aside.\n";
    // If a statement failed rather than the opening, the database is still open here. It has to be
    // closed before its files are renamed, which Windows, for one, may refuse for open files.
    _database.reset();
    PutDatabaseAside(dataFolder);
    OpenDatabase(dataFolder);
  }
}

void BackendApi::OpenDatabase(const std::string& dataFolder) {
  _database.emplace(dataFolder + "/server.db");
  _database->Run(Schema);
  // An earlier server's file has no branches, and names devices and linked accounts by what their neighbours know, too.
  if (_database->Ask("SELECT 1 FROM pragma_table_info('users') WHERE name = 'save_branch'").empty()) {
    _database->Run("DELETE FROM devices");
    // Deleting the rows isn't enough: Identities would derive the same ids from the same type and
    // key again. Renew gives each of these accounts new ones. Accounts of type 6 keep both their
    // rows and their ids.
    for (const auto& row : _database->Ask("DELETE FROM accounts WHERE type <> 6 RETURNING type, account_id"))
      _identities.Renew({static_cast<int32_t>(row.Number(0)), row.Text(1)});
    // Last on purpose: the column is the sign that this step is done. A server killed before it
    // repeats the deletions at its next start.
    _database->Run("ALTER TABLE users ADD COLUMN save_branch TEXT NOT NULL DEFAULT ''");
  }
  // A server that has opened such a file since has listed those devices.
  if (!_database->Ask("SELECT 1 FROM sqlite_master WHERE name = 'former_devices'").empty())
    _database->Run(
        "DELETE FROM devices WHERE digest IN (SELECT digest FROM former_devices); DROP TABLE former_devices");
  if (const auto rows = _database->Ask("SELECT port FROM server"); !rows.empty())
    _port = static_cast<int>(rows[0].Number(0));
}

// Takes no lock, which is why it has to come before the first request. The address is always
// taken, but the database is written only for a changed port. Deleting and inserting in one
// transaction keeps the table at one row, and a kill in between doesn't lose the old port.
void BackendApi::SetAddress(const std::string& address, int port) {
  _address = address;
  if (port == _port) return;
  _port = port;
  ServerDatabase::Transaction transaction(*_database);
  _database->Ask("DELETE FROM server");
  _database->Ask("INSERT INTO server (port) VALUES (?)", {port});
  transaction.Commit();
}

// The handlers belong to the whole function, so an exception from Commit ends there too. By then
// the locals are gone: the transaction has ended and the lock is free before the refusal is put
// together.
BackendApi::Reply BackendApi::Answer(const Backend::Request& request, DateTime now) try {
  const Route* const route = FindRoute(request);
  if (!route) return {404, ""};

  const std::string device = request.Header("device-id");
  // This and the body are checked before the lock is taken, so a malformed request doesn't hold up
  // the others.
  Require(route->Identity == Needs::Nothing || !device.empty(), ApiError::BadToken, 401);
  Document body = ReadBody(request);

  // The lock comes before the transaction and is thus released after it. All threads share one
  // connection, and SQLite can't begin a second transaction on it while one is open.
  const std::lock_guard lock(_lock);
  ServerDatabase::Transaction transaction(*_database);
  // Handlers get the digest of the device id, which is what the tables hold; the id itself is only
  // in the request's header.
  ApiCall call{request,  std::move(body), now.ToUnixSeconds(), _authored,
               _address, *_database,      _identities,         Sha256(device)};
  if (route->Identity == Needs::Login) AccountApi::Identify(call);
  Reply reply{200, route->Answer(call)};
  // Has to precede the return: a client must not hear of something that isn't stored. If it
  // throws, the finished reply is dropped for a 500.
  transaction.Commit();
  return reply;
} catch (const ApiRefusal& refusal) {
  return Refused(refusal.Status, refusal.Error);
} catch (const std::exception& error) {
  // The cause is only printed here; the client learns no more than Unknown.
  std::cerr << request.Method + " " + request.Path + ": " + error.what() + "\n";
  return Refused(500, ApiError::Unknown);
}
