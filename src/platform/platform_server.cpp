/*
 * Turns the game's calls into HTTP requests, and answers them on the spot or puts them by when
 * there is no connection. A call that wants the server asks UseOnlineMode first, which may itself
 * switch between offline and online. Online, the request gets the headers it needs, and its reply
 * runs through Answering, which parses it, lets the call keep or correct something, and then
 * passes it to the caller. Offline, the answer comes from the kept files or is an otherwise empty
 * reply, while records wait in the replay queue, which later sends them through SendQueued.
 * Protected calls need a Login for the device id, and AccessToken set.
 */
#include "platform/platform_server.h"

#include <algorithm>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/outside/device.h"

using namespace std::chrono_literals;

namespace {

template <class Reply>
Reply ToReply(const HttpReply& http) {
  // Only a body with a success status is parsed. `unreadable` is copied before that, so nothing
  // half read can get into the answer to a broken body.
  Reply reply;
  reply.StatusCode = http.Status;
  reply.IsSuccessStatusCode = http.IsSuccess();
  if (!http.IsSuccess()) return reply;
  Reply unreadable = reply;
  try {
    return ReadReply(http.Body, reply);
  } catch (const InvalidDataError&) {  // networks that want a login first answer anything with their own page
    // A reply type with its own UnreadableError stays a success and carries that error. For the
    // others the success flag is taken back: an HTML page with status 200 gives StatusCode 200 and
    // IsSuccessStatusCode false, a pair by which SaveUserToServer recognises the case.
    if constexpr (requires { Reply::UnreadableError; })
      unreadable.errors = {Reply::UnreadableError};
    else
      unreadable.IsSuccessStatusCode = false;
    return unreadable;
  }
}

// Also for signs of life: the game's own server lets those with its key keep their connection.
RequestHandler RequestWith(HttpClient& http, std::string address, const std::string& serverKey) {
  RequestHandler request(http, std::move(address));
  if (!serverKey.empty()) request.SetHeader("server-key", serverKey);
  return request;
}

// Not a network's login page, nor a gateway's excuse, whatever their status.
bool IsFromServer(const HttpReply& http) {
  const auto json = Document::TryParse(http.Body);
  return json && json->IsRecord() && (*json)["errors"].IsList();
}

// Sorts a raw reply for the replay queue, and the order of the tests counts: 503 has to be
// Postponed before the test for 500 and above would make it NoReply. The first statuses are judged
// without a look at the body, so a 429 from a gateway postpones too.
ReplayQueue::Outcome OutcomeOf(const HttpReply& http) {
  using enum ReplayQueue::Outcome;
  using namespace Constants;
  // Status 0 means that no HTTP reply came. WasSent then decides whether the request may still
  // have been booked, which matters for hard currency, as that must not be sent twice.
  if (http.Status == 0) return http.WasSent ? NoReply : NotSent;
  if (http.Status == 401 || http.Status == 429 || http.Status == 503) return Postponed;
  if (http.Status >= 500 || !IsFromServer(http)) return NoReply;
  const auto reply = ToReply<EmptyData>(http);
  for (const int32_t error : {ERROR_GAME_IN_MAINTENANCE, ERROR_USER_MAINTENANCE, ERROR_USERGAME_MAINTENANCE})
    if (reply.Has(error)) return Postponed;
  return reply.HasErrors({ERROR_MAILITEM_NOT_FOUND}) ? Refused : Arrived;
}

// An answer without the server.
template <class Reply>
Reply Offline(std::optional<int32_t> error = std::nullopt, Reply reply = {}) {
  // Status 0 together with success marks an answer made on the device. The code is added to
  // whatever errors the given reply already holds.
  reply.StatusCode = 0;
  reply.IsSuccessStatusCode = true;
  if (error) reply.errors.push_back(*error);
  return reply;
}

// Or what is kept of an earlier one of the server's.
template <class Reply>
Reply OfflineFrom(std::optional<Reply> kept) {
  return kept ? Offline(Constants::OFFLINE_OK, std::move(*kept)) : Offline<Reply>(Constants::OFFLINE_ERROR);
}

// The default serves the error reports. Read marks don't come here, as SendQueued turns them aside
// first.
std::string_view PathOf(CacheKind record) {
  switch (record) {
    case CacheKind::SPEND_HC:
      return UrlEndpoints::SPEND_HC;
    case CacheKind::ADD_HC:
      return UrlEndpoints::ADD_HC;
    case CacheKind::INIT_HC:
      return UrlEndpoints::INIT_HC;
    default:
      return UrlEndpoints::LOG;
  }
}

// The game is spliced in as it is, so gameJson must be complete JSON or empty. Without a user,
// {"a":1} gives {"userGame":...,"userGameBucket":{"a":1},"return_user": true}; an empty one leaves
// out the whole userGameBucket member.
std::string ServerJson(const UserGame& userGame, const std::string& gameJson, const std::optional<User>& user) {
  std::string json = "{";
  if (user) json += "\"user\":" + WriteJson(*user, JsonForm::Sent) + ",";
  json += "\"userGame\":" + WriteJson(userGame, JsonForm::Sent);
  if (!gameJson.empty()) json += ",\"userGameBucket\":" + gameJson;
  return json + ",\"return_user\": true}";
}

}  // namespace

// _kept and _queue hold on to _files, so it has to stay declared before them. The probe has a
// client of its own with short timeouts, which also keeps it out of the Abort in GiveUp.
PlatformServer::PlatformServer(std::string url, const PlatformServerSettings& settings, HttpTimeouts timeouts)
    : _urlBase(std::move(url)),
      _http(timeouts),
      _probe({.Reply = 9s, .Body = 1s}),
      _files(settings),
      _kept(_files),
      _queue(_files, [this](CacheKind kind, const std::string& record, Callback<ReplayQueue::Outcome> done) {
        SendQueued(kind, record, std::move(done));
      }) {
  // Set here and not in the list above, because _isOnline is declared before _files and would be
  // initialised from a member that doesn't exist yet. The file is the state of the last run:
  // GoOffline writes it, GoOnline and Logout delete it.
  _isOnline = !_files.Exists(CacheKind::OFFLINE);
}

bool PlatformServer::IsAndroid() const { return Device::Current().IsAndroid(); }
bool PlatformServer::IsAmazon() const { return IsAndroid() && Device::Current().Manufacturer == "Amazon"; }

RequestHandler PlatformServer::Request(std::string_view path) {
  return RequestWith(_http, _urlBase + std::string(path), ServerKey);
}

RequestHandler PlatformServer::DeviceRequest(std::string_view path, const std::string& deviceId) {
  RequestHandler request = Request(path);
  request.SetHeader("device-id", deviceId);
  return request;
}

// Lacking identity is thrown at the caller and not reported through the callback. Whoever calls
// this without UseOnlineMode has to check the login first, as SendQueued does.
RequestHandler PlatformServer::ProtectedRequest(std::string_view path) {
  if (!_deviceId) throw InvalidOperationError("Attempt to perform API call without device id.");
  if (!AccessToken) throw InvalidOperationError("Attempt to perform protected API call without login credentials.");
  RequestHandler request = Request(path);
  request.SetHeader("device-id", *_deviceId);
  request.SetHeader("Authorization", "Bearer " + *AccessToken);
  return request;
}

template <class Reply>
Callback<HttpReply> PlatformServer::Answering(Callback<Reply> callback, std::type_identity_t<Take<Reply>> take) {
  const auto answer = [this, callback = std::move(callback), take](const HttpReply& http) {
    Reply reply = ToReply<Reply>(http);
    if (take) take(reply, http);
    // Only a reply that counts as Arrived frees a held queue; a login page with status 200
    // doesn't. While the client is still offline the replay is left to GoOnline, which starts it
    // anyway.
    if (_queue.IsHeld() && OutcomeOf(http) == ReplayQueue::Outcome::Arrived) {
      _queue.Release();
      if (_isOnline) _queue.Replay();
    }
    callback(std::move(reply));
  };
  return {*this, answer};
}

// Settings, login and session

void PlatformServer::GetSettings(Callback<JsonData> callback) {
  if (!UseOnlineMode()) return callback(OfflineFrom(_files.ReadReply<JsonData>(CacheKind::SETTINGS)));
  const auto keep = [this](const JsonData& reply, const HttpReply&) {
    // A reply with errors must not replace the last good settings, since these are the offline
    // answer.
    if (!reply.HasErrors()) _files.Write(CacheKind::SETTINGS, reply.jsonString);
  };
  Request(UrlEndpoints::SETTINGS).PerformGet(Answering(std::move(callback), keep));
}

void PlatformServer::Login(std::string deviceId, const LoginRequest& request, Callback<LoginData> callback) {
  // Set before the connection is looked at, so that a login answered from the file also leaves a
  // device id for later protected calls.
  _deviceId = std::move(deviceId);
  _kept.Stay();
  if (!UseOnlineMode()) return callback(OfflineFrom(_files.ReadReply<LoginData>(CacheKind::LOGIN_DATA)));
  const auto keep = [this](LoginData& reply, const HttpReply&) {
    if (reply.HasErrors()) return;
    reply.IsSuccessStatusCode = !reply.userAccount.user_id.empty();  // or it isn't the server's JSON
    if (!reply.IsSuccessStatusCode) return;
    // Without a token UseOnlineMode goes by the device alone, so a login can succeed while
    // _isOnline is still false. With the time cleared, LongEnough lets the next call go online at
    // once.
    _wentOffline.reset();  // the server is there
    KeepLogin(reply.userAccount);
  };
  RequestHandler login = DeviceRequest(UrlEndpoints::LOGIN, *_deviceId);
  login.PostJson(WriteJson(request, JsonForm::Sent), Answering(std::move(callback), keep));
}

void PlatformServer::KeepLogin(const UserAccountStruct& account) {
  // Once its data has been erased, an account leads to a new player.
  const auto last = _files.ReadReply<LoginData>(CacheKind::LOGIN_DATA);
  // The old login has to be read before the new one is written below, or the two would always
  // agree. An account kept with user "A" that now comes with user "B" counts as erased; a
  // different account doesn't.
  const bool isLastErased =
      last && last->userAccount.account_id == account.account_id && last->userAccount.user_id != account.user_id;
  // Without the token: all these files have one key.
  _files.Write(CacheKind::LOGIN_DATA, "{\"userAccount\":" + WriteJson(account, JsonForm::Sent) + "}");
  // Hard currency records and read marks name no player: they go out under the token of whoever is
  // logged in then. So they must be gone when the game passes to somebody else.
  if (_kept.PassTo(account.user_id, isLastErased)) _queue.Clear();
}

// The settings stay: they are nobody's, and whoever plays next may start without a network.
void PlatformServer::Logout() {
  _files.Delete(CacheKind::LOGIN_DATA);
  _files.Delete(CacheKind::OFFLINE);
  _queue.Clear();
  _wentOffline.reset();  // the next login needn't wait
  _kept.ForgetOnceSent();
}

void PlatformServer::GetSession(Callback<SessionData> callback) {
  if (!UseOnlineMode()) return callback(Offline<SessionData>(Constants::OFFLINE_NOPE));
  ProtectedRequest(UrlEndpoints::SESSION).PerformGet(Answering(std::move(callback)));
}

// The player's game

void PlatformServer::GetUser(Callback<UserData> callback) {
  if (!UseOnlineMode()) return callback(OfflineFrom(_kept.Open()));
  // Runs ahead of the caller's callback, so the choice between the server's game and the kept one
  // is made before the game sees the reply.
  const auto chooseNewer = [this](UserData& reply, const HttpReply& http) { _kept.ChooseNewer(reply, http.Body); };
  RequestHandler request = ProtectedRequest(UrlEndpoints::GETUSER);
  if (_kept.Copy()) request.SetHeader("save-history", _kept.History());
  request.PerformGet(Answering(std::move(callback), chooseNewer));
}

void PlatformServer::SaveUser(UserGame& userGame, std::string gameJson, Callback<UserData> callback,
                              const std::optional<User>& user) {
  // Checked before anything is kept or sent, so a record without a player can't overwrite the
  // copy.
  if (userGame.id == 0) throw PlayerIDInvalidException("userGame id is 0");
  if (UseOnlineMode()) return SaveUserToServer(userGame, std::move(gameJson), std::move(callback), user);
  if (gameJson.empty()) return;
  // The caller hears of success only when the copy has been written, as offline it is the only
  // place where this progress is kept. A failed write answers with OFFLINE_ERROR.
  _kept.KeepOffline({userGame, std::move(gameJson), user}, [callback](const UserData& saved, bool isWritten) {
    if (isWritten) return callback(Offline(Constants::OFFLINE_OK, saved));
    UserData failed;
    failed.errors = {Constants::OFFLINE_ERROR};
    callback(std::move(failed));
  });
}

void PlatformServer::SaveUserToServer(UserGame& userGame, std::string gameJson, Callback<UserData> callback,
                                      const std::optional<User>& user) {
  RequestHandler request = ProtectedRequest(UrlEndpoints::SAVEUSER);
  // The copy is made before the request, and Written is asked only after that, so the wait covers
  // this very save. A save without a game has nothing to wait for.
  const std::string history = _kept.KeepSent({userGame, gameJson, user});
  // The server is never ahead of the copy, from which the next start may go on offline.
  if (!gameJson.empty()) request.WaitAt(_files.Written());
  request.SetHeader("is-diff", "n");
  request.SetHeader("save-seq", ToText(userGame.save_seq));
  request.SetHeader("new-save", "y");
  request.SetHeader("save-history", history);
  const auto checkBody = [this, hasGame = !gameJson.empty()](UserData& reply, const HttpReply& http) {
    // ToReply has taken back the success flag of a 2xx reply it couldn't read. The flag is
    // restored here and an error added instead, so the caller sees a success with
    // ERROR_DESERIALISING_ON_RESUME. An empty body gets the same error whatever its status.
    const bool isUnreadable = http.IsSuccess() && !reply.IsSuccessStatusCode;
    if (isUnreadable) reply.IsSuccessStatusCode = true;
    if (isUnreadable || http.Body.empty()) reply.errors.push_back(Constants::ERROR_DESERIALISING_ON_RESUME);
    // The account was erased on another device, or the server has forgotten this login: only a new one leads on.
    if (http.Status == 401 && IsFromServer(http)) reply.errors = {Constants::ERROR_RELOAD};
    // Has to come after the errors above are added, or an unreadable reply would count as an
    // arrived game. A save of the account or game record alone proves nothing about the copy.
    if (hasGame && !reply.HasErrors()) _kept.HandleArrival(reply);
  };
  request.PostJson(ServerJson(userGame, gameJson, user), Answering(std::move(callback), checkBody));
}

void PlatformServer::EraseAccountData(Callback<JsonData> callback) {
  if (!UseOnlineMode()) return callback(Offline<JsonData>(Constants::OFFLINE_NOPE));
  const auto forget = [this](const JsonData& reply, const HttpReply&) {
    // The local game goes only once the server has confirmed; after a failed call the player still
    // has it.
    if (!reply.HasErrors()) _kept.Forget();
  };
  ProtectedRequest(UrlEndpoints::ERASE_DATA).PerformGet(Answering(std::move(callback), forget));
}

void PlatformServer::RecoverUser(const std::string& deviceId, Callback<RecoveredUserData> callback) {
  if (!UseOnlineMode()) return callback(Offline<RecoveredUserData>(Constants::OFFLINE_NOPE));
  DeviceRequest(UrlEndpoints::RECOVER_USER, deviceId).PerformGet(Answering(std::move(callback)));
}

std::optional<RecoveredUserData::Entry> PlatformServer::KeptUser() {
  const auto login = _files.ReadReply<LoginData>(CacheKind::LOGIN_DATA);
  const Maybe<UserData> copy = _kept.Copy();
  // The login and the copy are separate files and may stem from different players. Without this
  // test one player's account could be offered with another's game.
  if (!login || !copy || login->userAccount.user_id != copy->user.id) return std::nullopt;
  if (login->userAccount.account_type != Constants::AccountTypes::GUEST) return std::nullopt;  // who signs in elsewhere
  return RecoveredUserData::Entry{login->userAccount, copy->user, copy->userGame};
}

bool PlatformServer::KeepsAnybody() const {
  return _files.Exists(CacheKind::LOGIN_DATA) || _files.Exists(CacheKind::USER_DATA);
}

void PlatformServer::AddAccount(const UserAccountStruct& userAccount, Callback<EmptyData> callback) {
  if (!UseOnlineMode()) return callback(Offline<EmptyData>(Constants::OFFLINE_NOPE));
  ProtectedRequest(UrlEndpoints::ADD_ACCOUNT)
      .PostJson(WriteJson(userAccount, JsonForm::Sent), Answering(std::move(callback)));
}

// Mail, news, counters, coupons, newsletter

void PlatformServer::CheckMailbox(Callback<MailboxData> callback) {
  if (!UseOnlineMode()) return callback(Offline<MailboxData>());
  ProtectedRequest(UrlEndpoints::CHECK_MAILBOX).PerformGet(Answering(std::move(callback)));
}

void PlatformServer::MarkAsRead(int32_t id, Callback<EmptyData> callback) {
  if (UseOnlineMode())
    PostMarkAsRead(id, Answering(std::move(callback)));
  else
    SendLater(CacheKind::MARK_READ, WriteJson(::MarkAsRead{id}));
}

// A read mark goes to the address for saves, as a task without a game and with sequence 0. Id 42
// becomes { "platformTasks": { "mailItemRead": [{ "mail_item_id": 42 }]}}. The handler takes the
// raw reply because the replay queue judges by status and body, while a direct call passes
// Answering.
void PlatformServer::PostMarkAsRead(int32_t id, Callback<HttpReply> handler) {
  RequestHandler request = ProtectedRequest(UrlEndpoints::SAVEUSER);
  request.SetHeader("is-diff", "n");
  request.SetHeader("save-seq", "0");
  request.PostJson("{ \"platformTasks\": { \"mailItemRead\": [{ \"mail_item_id\": " + ToText(id) + " }]}}",
                   std::move(handler));
}

void PlatformServer::CheckNews(Callback<NewsData> callback) {
  if (!UseOnlineMode()) return callback(Offline<NewsData>());
  ProtectedRequest(UrlEndpoints::NEWS).PerformGet(Answering(std::move(callback)));
}

void PlatformServer::CheckGlobalNews(Callback<GlobalNewsData> callback) {
  if (!UseOnlineMode()) return callback(Offline<GlobalNewsData>());
  ProtectedRequest(UrlEndpoints::GLOBAL_NEWS).PerformGet(Answering(std::move(callback)));
}

void PlatformServer::PublicCountersCheckAll(Callback<PublicCountersListData> callback,
                                            std::optional<DateTime> runStart) {
  if (!UseOnlineMode()) return callback(Offline<PublicCountersListData>());
  // The start is sent in whole Unix seconds: one minute past midnight on 1 January 1970 gives
  // {"run_start": 60}. The body stays a valid record without it.
  const std::string json = runStart ? "{\"run_start\": " + ToText(runStart->ToUnixSeconds()) + "}" : "{}";
  ProtectedRequest(UrlEndpoints::COUNTER_CHECK).PostJson(json, Answering(std::move(callback)));
}

void PlatformServer::PublicCounterCheck(const std::string& counterKey, Callback<PublicCounterData> callback) {
  if (!UseOnlineMode()) return callback(Offline<PublicCounterData>());
  // Same address as for all counters; only the key in the body narrows the request to one.
  ProtectedRequest(UrlEndpoints::COUNTER_CHECK)
      .PostJson("{\"counter_key\": " + WriteJson(counterKey) + "}", Answering(std::move(callback)));
}

void PlatformServer::PublicCounterIncrement(const std::string& counterKey, int32_t increment,
                                            Callback<PublicCounterData> callback) {
  if (!UseOnlineMode()) return callback(Offline<PublicCounterData>());
  ProtectedRequest(UrlEndpoints::COUNTER_INCREMENT)
      .PostJson("{\"counter_key\": " + WriteJson(counterKey) + ", \"increment\": " + ToText(increment) + "}",
                Answering(std::move(callback)));
}

void PlatformServer::CouponRedeem(const std::string& couponCode, Callback<EmptyData> callback) {
  if (!UseOnlineMode()) return callback(Offline<EmptyData>(Constants::OFFLINE_ERROR));
  // WriteJson supplies the quotation marks and escapes, which is why the literal has none around
  // the code.
  const std::string json = "{\"code\": " + WriteJson(couponCode) + "}";
  Log::Plain("Sending to " + _urlBase + std::string(UrlEndpoints::COUPON_REDEEM) + ": " + json);
  ProtectedRequest(UrlEndpoints::COUPON_REDEEM).PostJson(json, Answering(std::move(callback)));
}

void PlatformServer::SubcribeToNewsletter(const std::string& email, const std::string& lang,
                                          Constants::MailingListIDs list, Callback<SubscriptionData> callback) {
  if (!UseOnlineMode()) return callback(Offline<SubscriptionData>(Constants::OFFLINE_NOPE));
  ProtectedRequest(UrlEndpoints::SUBSCRIBE)
      .PostJson("{\"email\":" + WriteJson(email) + ",\"lang\":" + WriteJson(lang) +
                    ",\"list_id\":" + ToText(static_cast<int32_t>(list)) + "}",
                Answering(std::move(callback)));
}

// Hard currency and error reports

template <class Record>
void PlatformServer::RecordHC(CacheKind kind, Record record, Callback<HCTransactionData> callback) {
  if (UseOnlineMode())
    return ProtectedRequest(PathOf(kind)).PostJson(WriteJson(record, JsonForm::Sent), Answering(std::move(callback)));
  record.last_transaction = 0;  // by the time it is sent there are later ones
  // OFFLINE_OK below means put by, not booked. The queue sends the record to the same path later,
  // but that outcome goes to the queue and no longer to this caller.
  SendLater(kind, WriteJson(record, JsonForm::Sent));
  callback(Offline<HCTransactionData>(Constants::OFFLINE_OK));
}

void PlatformServer::SpendHC(const std::string& item, int32_t cost, int32_t quantity, int32_t lastTransaction,
                             Callback<HCTransactionData> callback) {
  // The caller gives a positive cost and the record holds the change: 50 is sent as -50. The
  // leading :: picks the record type, which the method of the same name would hide.
  RecordHC(CacheKind::SPEND_HC, ::SpendHC{item, -cost, quantity, lastTransaction}, std::move(callback));
}

void PlatformServer::AddHC(const std::string& source, int32_t amount, int32_t lastTransaction,
                           Callback<HCTransactionData> callback) {
  RecordHC(CacheKind::ADD_HC, ::AddHC{source, amount, lastTransaction}, std::move(callback));
}

void PlatformServer::InitialiseHCBalance(const std::string& source, int32_t startBalance,
                                         Callback<HCTransactionData> callback) {
  // The starting balance uses the record of an addition without a last transaction; the kind alone
  // sends it to another path.
  RecordHC(CacheKind::INIT_HC, ::AddHC{source, startBalance}, std::move(callback));
}

void PlatformServer::LogError(const ErrorLog& log) {
  const std::string json = WriteJson(log, JsonForm::Sent);
  // The login is tested first because ProtectedRequest throws without a token, and an error report
  // must not cause the next error. A report sent directly has no handler, so one that fails on the
  // way isn't queued.
  if (IsLoggedIn() && UseOnlineMode())
    ProtectedRequest(UrlEndpoints::LOG).PostJson(json, nullptr);
  else
    SendLater(CacheKind::ERROR_LOG, json);
}

void PlatformServer::SendLater(CacheKind kind, std::string record) {
  if (!IsWithoutAccount) _queue.Add(kind, std::move(record));
}

// The queue calls this for one record at a time. NotSent without a login tells it that nothing has
// left the device, so even a hard currency record may go back to its file.
void PlatformServer::SendQueued(CacheKind kind, const std::string& record, Callback<ReplayQueue::Outcome> done) {
  if (!IsLoggedIn()) return done(ReplayQueue::Outcome::NotSent);
  Callback<HttpReply> handler = {*this, [done](const HttpReply& http) { done(OutcomeOf(http)); }};
  if (kind != CacheKind::MARK_READ) return ProtectedRequest(PathOf(kind)).PostJson(record, std::move(handler));
  ::MarkAsRead mark;
  // A read mark is kept as its own small record and not as the body for the server, so its id is
  // read back and the request built as for a direct call.
  ReadJson(record, mark);
  PostMarkAsRead(mark.id, std::move(handler));
}

// The connection

void PlatformServer::Unsubscribe(IOfflineSubscribable& listener) {
  // Takes out the first match only. Subscribe doesn't look for duplicates, so a listener added
  // twice has to be removed twice.
  const auto found = std::ranges::find(_subscribers, Handle<IOfflineSubscribable>(&listener));
  if (found != _subscribers.end()) _subscribers.erase(found);
}

// Only reports, while UseOnlineMode may also switch the state. Before a login nothing but the
// device's own connection counts.
bool PlatformServer::IsOnline() const { return AccessToken ? _isOnline : Device::Current().IsConnected(); }

// Decides where a call goes and brings the state up to date on the way, so listeners may be called
// from inside it. Without a token it looks at the device alone, or nobody could log in while
// offline.
bool PlatformServer::UseOnlineMode() {
  if (IsWithoutAccount) return false;
  const bool isReachable = Device::Current().IsConnected();
  const bool isLongEnough = LongEnough();
  if (!AccessToken) return isReachable;
  if (_isOnline && !isReachable)
    GoOffline();
  else if (!_isOnline && isReachable && isLongEnough)
    GoOnline();
  // _isOnline is read afresh, since the branches above may have changed it. A device that is
  // connected again too early still gets false, as does one for which GoOnline found an empty
  // token.
  return isReachable && _isOnline;
}

bool PlatformServer::LongEnough() const {
  if (!_wentOffline) return true;
  // Fractions are cut off and the limit itself isn't enough: with a limit of 30, 30.9 seconds
  // count as 30 and don't pass, 31 do.
  const int64_t seconds = (DateTime::UtcNow() - *_wentOffline).Ticks / TimeSpan::TicksPerSecond;
  Log::Plain("Checking... been offline for " + ToText(seconds) + " seconds");
  return seconds < 0 || seconds > Constants::MIN_OFFLINE_TIME;  // the device's clock may have been set back
}

void PlatformServer::CheckConnectionStatus() {
  // One probe at a time: the exchange sets the flag and returns what it was. The flag falls when
  // the reply is judged, a failed one included.
  if (std::exchange(_isProbing, true)) return;
  const auto judge = [this](const HttpReply& http) {
    _isProbing = false;
    // Any status but success takes the client offline. While it is online, a good probe is also
    // the occasion to try waiting records again; while offline it is still bound by the minimum
    // time.
    if (!http.IsSuccess()) {
      if (_isOnline) GoOffline();
    } else if (_isOnline) {
      if (IsLoggedIn()) _queue.Replay();
    } else if (LongEnough()) {
      GoOnline();
    }
  };
  RequestWith(_probe, _urlBase, ServerKey).PerformGet({*this, judge});
}

// Does the whole switch on each call: listeners are told again and the wait starts anew, even if
// the client was offline already. That is why UseOnlineMode and the probe look at _isOnline before
// they call it.
void PlatformServer::GoOffline() {
  _files.Write(CacheKind::OFFLINE, "offline");
  _isOnline = false;
  TellListeners(&IOfflineSubscribable::GoOffline);
  _wentOffline = DateTime::UtcNow();
}

void PlatformServer::GiveUp() {
  // Offline comes first, so that the callbacks of the aborted requests find the client already
  // switched.
  GoOffline();
  _http.Abort();
}

void PlatformServer::GoOnline() {
  // The saves of the listeners and the replay need a token, so without one the client stays
  // offline.
  if (!IsLoggedIn()) return;
  // A listener that saves the game comes back here, and finishes the switch before the others are told.
  if (!std::exchange(_isGoingOnline, true)) {
    TellListeners(&IOfflineSubscribable::GoOnline);
    _isGoingOnline = false;
    // Say a listener saves: SaveUser asks UseOnlineMode, which calls GoOnline again. There the
    // flag is already set, so it skips the listeners, does the switch below and lets the save go
    // to the server. Back here _isOnline is true, and a second replay is spared. If no listener
    // did so, the switch is still to be done.
    if (_isOnline) return;
  }
  _files.Delete(CacheKind::OFFLINE);
  _isOnline = true;
  _wentOffline.reset();
  _queue.Replay();
}

void PlatformServer::TellListeners(void (IOfflineSubscribable::*change)()) {
  // A copy, because a listener may subscribe or unsubscribe while it is told, which would upset a
  // loop over the member. The handles are tested one by one, as a listener may be destroyed during
  // the round.
  const std::vector<Handle<IOfflineSubscribable>> subscribers = _subscribers;
  for (const auto& subscriber : subscribers)
    if (subscriber) Frame::Guard([&] { ((*subscriber).*change)(); });
}
