#pragma once
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/lifetime.h"
#include "engine/core/values/date_time.h"
#include "engine/outside/http.h"
#include "platform/i_platform_server.h"
#include "platform/offline/cache_files.h"
#include "platform/offline/i_offline_subscribable.h"
#include "platform/offline/kept_game.h"
#include "platform/offline/replay_queue.h"
#include "platform/records/mail_item.h"
#include "platform/records/news_item.h"
#include "platform/records/public_counter.h"
#include "platform/records/user_data.h"
#include "platform/request_handler.h"

struct EmptyData : ReturnedData {};

struct SubscriptionData : ReturnedData {
  bool success = false;
  std::string message;

  DESCRIBE_MORE(ReturnedData, success, message)
};

class PlayerIDInvalidException : public std::invalid_argument {
  using invalid_argument::invalid_argument;
};

// The one client of the platform server: accounts, saved games, mail, news, counters, coupons and the
// record of the hard currency.
//
// Every call but LogError, and MarkAsRead while offline, answers through its callback, whatever happens;
// HasErrors of the reply tells how it went. The server's answers arrive in a later frame. Without a
// connection the client answers by itself, inside the call, from what it has kept, or keeps the request
// until it is online again; only an offline save answers later, once it is written.
class PlatformServer : public Tracked, public IPlatformServer {
 public:
  PlatformServer(std::string url, const PlatformServerSettings& settings, HttpTimeouts timeouts = {});

  // The bearer token of the player, set after a login. Calls that need it throw an
  // InvalidOperationError without one.
  std::optional<std::string> AccessToken;
  std::string ServerKey;  // for a server that answers nobody else
  // Nobody logs in, as the game is saved on this device alone: as offline, but nothing is kept for later.
  bool IsWithoutAccount = false;

  void SetUrlBase(std::string url) { _urlBase = std::move(url); }
  bool IsAndroid() const override;
  bool IsAmazon() const override;

  // The player and the saved game. What other players may see and the save sequence stand in the game
  // record, which a save counts up.
  void GetSettings(Callback<JsonData> callback);
  void Login(std::string deviceId, const LoginRequest& request, Callback<LoginData> callback);
  void Logout();  // forgets what is kept of the player, but not a game that the server may lack
  void GetSession(Callback<SessionData> callback);
  void GetUser(Callback<UserData> callback);
  void SaveUser(UserGame& userGame, std::string gameJson, Callback<UserData> callback,
                const std::optional<User>& user = std::nullopt);  // the account too, if that has changed
  void RecoverUser(const std::string& deviceId, Callback<RecoveredUserData> callback);
  std::optional<RecoveredUserData::Entry> KeptUser();  // the guest whose game this device has a copy of
  bool KeepsAnybody() const;                           // or at least something of a player's
  void AddAccount(const UserAccountStruct& userAccount, Callback<EmptyData> callback);
  void EraseAccountData(Callback<JsonData> callback);
  void ForgetGame() { _kept.Forget(); }  // also what the server lacks, as the account was erased

  // What the server holds for the player or for everybody.
  void CheckMailbox(Callback<MailboxData> callback);
  void MarkAsRead(int32_t id, Callback<EmptyData> callback);  // offline without an answer
  void CheckNews(Callback<NewsData> callback);
  void CheckGlobalNews(Callback<GlobalNewsData> callback);
  void PublicCountersCheckAll(Callback<PublicCountersListData> callback,
                              std::optional<DateTime> runStart = {});  // of events that were under way then, if not now
  void PublicCounterCheck(const std::string& counterKey, Callback<PublicCounterData> callback);
  void PublicCounterIncrement(const std::string& counterKey, int32_t increment, Callback<PublicCounterData> callback);
  void CouponRedeem(const std::string& couponCode, Callback<EmptyData> callback);
  void SubcribeToNewsletter(const std::string& email, const std::string& lang, Constants::MailingListIDs list,
                            Callback<SubscriptionData> callback);

  // The record of the hard currency. What it costs is given as a positive number.
  void SpendHC(const std::string& item, int32_t cost, int32_t quantity, int32_t lastTransaction,
               Callback<HCTransactionData> callback);
  void AddHC(const std::string& source, int32_t amount, int32_t lastTransaction, Callback<HCTransactionData> callback);
  void InitialiseHCBalance(const std::string& source, int32_t startBalance, Callback<HCTransactionData> callback);
  void LogError(const ErrorLog& log) override;

  // The connection. Losing it is noticed by the next call or probe; it counts again after half a minute.
  void Subscribe(IOfflineSubscribable& listener) { _subscribers.emplace_back(&listener); }
  void Unsubscribe(IOfflineSubscribable& listener);
  bool IsOnline() const;
  void CheckConnectionStatus();  // asks the server for a sign of life
  void GoOffline();
  void GiveUp();  // also on all that is under way, which answers as failed
  void GoOnline();

 private:
  template <class Reply>
  using Take = std::function<void(Reply&, const HttpReply&)>;
  RequestHandler Request(std::string_view path);           // without identity
  RequestHandler ProtectedRequest(std::string_view path);  // with the device and the token
  RequestHandler DeviceRequest(std::string_view path, const std::string& deviceId);
  template <class Reply>  // `take` sees the reply before the caller
  Callback<HttpReply> Answering(Callback<Reply> callback, std::type_identity_t<Take<Reply>> take = nullptr);

  bool UseOnlineMode();
  bool LongEnough() const;
  void TellListeners(void (IOfflineSubscribable::*change)());
  bool IsLoggedIn() const { return AccessToken && !AccessToken->empty(); }
  void SendLater(CacheKind kind, std::string record);
  void SendQueued(CacheKind kind, const std::string& record, Callback<ReplayQueue::Outcome> done);

  void KeepLogin(const UserAccountStruct& account);
  void SaveUserToServer(UserGame& userGame, std::string gameJson, Callback<UserData> callback,
                        const std::optional<User>& user);

  void PostMarkAsRead(int32_t id, Callback<HttpReply> handler);
  template <class Record>
  void RecordHC(CacheKind kind, Record record, Callback<HCTransactionData> callback);

  std::string _urlBase;
  std::optional<std::string> _deviceId;
  std::vector<Handle<IOfflineSubscribable>> _subscribers;
  bool _isOnline;
  std::optional<DateTime> _wentOffline;
  bool _isGoingOnline = false;
  bool _isProbing = false;

  HttpClient _http;
  HttpClient _probe;
  CacheFiles _files;
  KeptGame _kept;
  ReplayQueue _queue;
};
