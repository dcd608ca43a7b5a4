#pragma once
#include <array>
#include <functional>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "platform/offline/cache_files.h"

// What the server must still hear of: records made while the client was offline, in their files. They
// go out one after another, kind by kind, each when the one before it has been answered. Read marks and
// error reports stay until they have arrived or the server has shown that it can't take them. Changes of the hard
// currency have no id by which the server could tell a repeated one, so they leave their file before they are sent and
// come back only when they surely weren't booked. After any reply but the server's own the rest is held back, or each
// attempt would cost another record.
class ReplayQueue : public Tracked {
 public:
  enum class Outcome {
    NotSent,
    Postponed,  // the server can't take it now
    NoReply,    // none of the server's; perhaps it has arrived
    Refused,
    Arrived
  };
  using Send = std::function<void(CacheKind kind, const std::string& record, Callback<Outcome> done)>;

  ReplayQueue(CacheFiles& files, Send send);

  void Add(CacheKind kind, std::string record);  // as JSON
  void Clear();

  void Replay();  // what there is, also from an earlier run

  bool IsHeld() const { return _isHeld; }
  void Release() { _isHeld = false; }  // the server has been heard again

 private:
  struct List {
    CacheKind kind;
    bool isRead = false;
    std::vector<std::string> records;
    int failures = 0;  // of the first
  };
  List& ReadList(List& list);
  void Store(const List& list, std::function<void(bool isStored)> done = nullptr);
  void SendNext();
  void SendRecord(List& list, const std::string& record);
  void HandleOutcome(List& list, const std::string& record, Outcome outcome);
  void Remove(List& list, const std::string& record);
  void PutBack(List& list, const std::string& record);

  CacheFiles& _files;
  Send _send;
  std::array<List, 5> _lists;
  std::size_t _current = 0;  // the list that is being sent
  bool _isReplaying = false;
  bool _hasRest = true;
  bool _isHeld = false;
  bool _isCleared = false;  // so the record under way must not come back
};
