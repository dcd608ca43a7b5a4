#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/core/run/lifetime.h"
#include "platform/offline/cache_files.h"
#include "platform/records/user_data.h"

// The player's game as this device has it: the latest that was loaded or saved, whether or not the server has it too.
// The saves between two loads are a branch; by the branches of a game's history the server knows whether another
// device has gone on with it. What one player hasn't sent waits for them while another plays here.
class KeptGame {
 public:
  explicit KeptGame(CacheFiles& files);

  Maybe<UserData> Copy();  // to be changed by saves only; none when nothing is kept
  std::string History();   // of the copy; "" without one

  // To whoever has logged in; whether it was another player's.
  bool PassTo(const std::string& userID, bool isLastErased);
  void Forget();
  void ForgetOnceSent() { IsUnsent() ? void(_isLeaving = true) : Forget(); }
  void Stay() { _isLeaving = false; }  // somebody has logged in again

  // Both begin a branch.
  std::optional<UserData> Open();                              // without the server
  void ChooseNewer(UserData& reply, const std::string& json);  // of the server's, in this text, and the copy

  // Both keep the game and count up its record.
  struct Change {
    UserGame& Record;
    std::string GameJson;  // "": only the record, which isn't kept
    const std::optional<User>& Account;
  };
  std::string KeepSent(const Change& change);  // its history, to be sent along
  void KeepOffline(const Change& change, std::function<void(const UserData&, bool isWritten)> done);
  void HandleArrival(const UserData& reply);  // the server has it

 private:
  bool IsUnsent() const { return _files.Exists(CacheKind::PRIOR_SAVE); }
  void BeginBranch();
  std::string HistoryWith(const UserGame& save) const;
  UserData& Keep(const Change& change);
  bool HoldsWhatIsMissingIn(const UserData& newest);
  bool IsMarked() const { return !_unsentBranches.empty() && _unsentBranches.back() == _branch; }
  void MarkUnsent(const std::string& save);
  void CountAsSent();

  CacheFiles& _files;
  std::optional<UserData> _copy;             // what the file holds, which may go bad
  std::optional<uint32_t> _offlineSave;      // the sequence of this offline period's saves
  std::string _history, _branch;             // of the loaded game, and of the saves since
  std::vector<std::string> _unsentBranches;  // that are marked, the latest last
  bool _isLeaving = false;                   // logged out while a save is under way
};
