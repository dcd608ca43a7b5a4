#include "platform/offline/kept_game.h"

#include <ranges>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/outside/crypto.h"

namespace {

// Earlier builds kept none, and gave their saves no branch.
std::string HistoryOf(const UserData& game) {
  return game.history.empty() ? ":0 :" + ToText(game.userGame.save_seq) : game.history;
}

// Each load of a game that the server hasn't answered for adds to it, and no request may grow without end.
std::string Shortened(const std::string& history) {
  constexpr std::size_t Most = 50;
  auto points = Split(history, " ");
  if (points.size() > Most) points.erase(points.begin() + 1, points.end() - Most + 1);
  return Join(points, " ");
}

}  // namespace

KeptGame::KeptGame(CacheFiles& files) : _files(files) {
  const auto mark = Split(_files.Read(CacheKind::PRIOR_SAVE).value_or(""), " ");
  _offlineSave = ParseUInt(mark.front());
  _unsentBranches.assign(mark.begin() + 1, mark.end());  // earlier builds named none
}

Maybe<UserData> KeptGame::Copy() {
  if (!_copy) _copy = _files.ReadReply<UserData>(CacheKind::USER_DATA);
  return _copy ? &*_copy : nullptr;
}

std::string KeptGame::History() { return Copy() ? HistoryOf(*_copy) : ""; }

bool KeptGame::PassTo(const std::string& userID, bool isLastErased) {
  if (Copy() && _copy->user.id == userID) return false;
  const bool wasAnothers = _copy.has_value();
  if (wasAnothers && IsUnsent() && !isLastErased)
    _files.PutAside(CacheKind::USER_DATA, _copy->user.id);
  else if (wasAnothers)
    Log::Plain(
        Format("Deleting local cached user data because its user id: {0} does not match the logged in account "
               "user id: {1}",
               {_copy->user.id, userID}));
  Forget();
  // Marked before it is there, or a kill between the two would let the next logout forget it.
  _files.Write(CacheKind::PRIOR_SAVE, "sending");
  if (!_files.TakeBack(CacheKind::USER_DATA, userID)) CountAsSent();
  return wasAnothers;
}

std::optional<UserData> KeptGame::Open() {
  if (Copy()) BeginBranch();
  return _copy;
}

void KeptGame::ChooseNewer(UserData& reply, const std::string& json) {
  const bool isOutdated = reply.Has(Constants::ERROR_RELOAD);  // another device has gone on with the game
  if (Copy() && !isOutdated && reply.userGame.save_seq < _copy->userGame.save_seq) {
    const std::vector<int32_t> errors = std::move(reply.errors);
    reply = *_copy;
    reply.IsSuccessStatusCode = true;
    reply.errors = errors;
    return BeginBranch();
  }
  if (reply.HasErrors({Constants::ERROR_RELOAD}) || reply.userGame.id == 0 || reply.user.maintenance ||
      reply.userGame.maintenance)
    return;
  // What this device hadn't sent gives way: the player hears of it before the other game opens.
  const bool givesWay = isOutdated && HoldsWhatIsMissingIn(reply);
  _files.Write(CacheKind::USER_DATA, json);
  _copy = reply;
  BeginBranch();
  if (givesWay) reply.userGame.reset = true;
  CountAsSent();
}

// After a full disk the copy may lack the save that is marked, and be older than what has arrived from this device.
bool KeptGame::HoldsWhatIsMissingIn(const UserData& newest) {
  if (!IsUnsent() || _unsentBranches.empty()) return IsUnsent();
  const auto latestIn = [this](const std::string& history) {
    return std::find_if(_unsentBranches.rbegin(), _unsentBranches.rend(),
                        [&](const std::string& branch) { return history.find(branch + ":") != std::string::npos; });
  };
  return latestIn(History()) < latestIn(newest.history);  // counted from the latest
}

void KeptGame::BeginBranch() {
  _history = Shortened(HistoryOf(*_copy));
  _branch = Crypto::NewGuid().substr(0, 8);
  if (!IsUnsent() || !_unsentBranches.empty()) return;
  // The mark of an earlier build names none, nor does that of a game that lay aside.
  const auto saves = Split(_history, " ");
  for (const std::string& save : saves | std::views::drop(1))  // the first has arrived
    if (!save.starts_with(':')) _unsentBranches.push_back(save.substr(0, save.find(':')));
}

void KeptGame::Forget() {
  _files.Delete(CacheKind::USER_DATA);
  _copy.reset();
  CountAsSent();
}

void KeptGame::CountAsSent() {
  _files.Delete(CacheKind::PRIOR_SAVE);
  _offlineSave.reset();
  _unsentBranches.clear();
}

void KeptGame::MarkUnsent(const std::string& save) {
  if (!IsMarked()) _unsentBranches.push_back(_branch);
  _files.Write(CacheKind::PRIOR_SAVE, save + " " + Join(_unsentBranches, " "),
               [this, branch = _branch](bool isWritten) {
                 if (!isWritten) std::erase(_unsentBranches, branch);  // the next save tries again
               });
}

std::string KeptGame::KeepSent(const Change& change) {
  ++change.Record.save_seq;
  std::string history = HistoryWith(change.Record);
  if (change.GameJson.empty()) return history;
  std::string copy = Keep(change).ToCachedJson();
  // Without a sequence: the server may get this one, so an offline save needs the next.
  if (!IsMarked()) MarkUnsent("sending");
  _files.Write(CacheKind::USER_DATA, std::move(copy));
  return history;
}

void KeptGame::KeepOffline(const Change& change, std::function<void(const UserData&, bool)> done) {
  // Once in an offline period: the copy must be newer than what the server has.
  const bool isFirst = _offlineSave != change.Record.save_seq;
  if (isFirst) _offlineSave = ++change.Record.save_seq;
  UserData saved = Keep(change);
  std::string json = saved.ToCachedJson();
  _files.Write(CacheKind::USER_DATA, std::move(json),
               [done = std::move(done), saved = std::move(saved)](bool isWritten) { done(saved, isWritten); });
  // After the game, or a kill between the two would leave later saves without a sequence of their own.
  if (isFirst || !IsMarked()) MarkUnsent(ToText(change.Record.save_seq));
}

void KeptGame::HandleArrival(const UserData& reply) {
  if (!_copy || reply.userGame.id != _copy->userGame.id || reply.userGame.save_seq != _copy->userGame.save_seq) return;
  _copy->history = _history = HistoryOf(reply);
  std::exchange(_isLeaving, false) ? Forget() : CountAsSent();
}

std::string KeptGame::HistoryWith(const UserGame& save) const {
  return _history + " " + _branch + ":" + ToText(save.save_seq);
}

UserData& KeptGame::Keep(const Change& change) {
  const Maybe<UserData> copy = Copy();
  if (!copy) throw InvalidDataError("There is no game to which this save belongs: none has been loaded.");
  copy->errors.clear();
  copy->time = static_cast<uint32_t>(DateTime::UtcNow().ToUnixSeconds());
  if (change.Account) copy->user = *change.Account;
  copy->userGame = change.Record;
  copy->history = HistoryWith(change.Record);
  copy->userGameBucketsJson = change.GameJson;
  return *copy;
}
