/*
 * Keeps records that the server has yet to get, in one list per kind, and sends them one at a
 * time. Replay starts a run, SendNext takes the first record of the first list that isn't empty,
 * and HandleOutcome either goes on to the next or ends the run. The lists are stored through
 * CacheFiles, so records can outlast the process.
 */
#include "platform/offline/replay_queue.h"

#include <algorithm>

#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

namespace {

// When a sixth log comes, Add drops the second: of 1 to 6 it keeps 1, 3, 4, 5 and 6.
constexpr std::size_t MostErrorLogs = 5;  // each holds a whole saved game
constexpr int MostAttempts = 3;           // without an answer of the server, which answers others

bool MayBeRepeated(CacheKind kind) { return kind == CacheKind::MARK_READ || kind == CacheKind::ERROR_LOG; }

}  // namespace

ReplayQueue::ReplayQueue(CacheFiles& files, Send send)
    : _files(files),
      _send(std::move(send)),
      _lists{{{CacheKind::SPEND_HC},
              {CacheKind::INIT_HC},
              {CacheKind::ADD_HC},
              {CacheKind::MARK_READ},
              {CacheKind::ERROR_LOG}}} {}

void ReplayQueue::Add(CacheKind kind, std::string record) {
  // What is stored must be read first, as Store writes the whole list over it.
  List& list = ReadList(*std::ranges::find(_lists, kind, &List::kind));
  list.records.push_back(std::move(record));
  _hasRest = true;
  // The first is often the cause of the others.
  if (kind == CacheKind::ERROR_LOG && list.records.size() > MostErrorLogs) list.records.erase(list.records.begin() + 1);
  Store(list);
}

void ReplayQueue::Clear() {
  // The outcome of a record under way is still to come; this keeps HandleOutcome from putting that
  // record back.
  _isCleared = _isReplaying;
  for (List& list : _lists) {
    list.isRead = true;
    list.records.clear();
    list.failures = 0;
    _files.Delete(list.kind);
  }
}

void ReplayQueue::Replay() {
  if (!_hasRest || _isReplaying || _isHeld) return;
  _hasRest = false;
  _isReplaying = true;
  _current = 0;
  SendNext();
}

ReplayQueue::List& ReplayQueue::ReadList(List& list) {
  if (std::exchange(list.isRead, true)) return list;
  if (const auto json = _files.Read(list.kind)) {
    const auto records = Document::TryParse(*json);
    if (!records)
      Log::Warning("Records for the platform server can't be read and are dropped.");
    else
      for (const Document& record : records->Items()) list.records.push_back(record.ToJson());
  }
  return list;
}

void ReplayQueue::Store(const List& list, std::function<void(bool)> done) {
  if (list.records.empty())
    _files.Delete(list.kind, std::move(done));
  else
    _files.Write(list.kind, "[" + Join(list.records, ",") + "]", std::move(done));
}

void ReplayQueue::SendNext() {
  while (_current < _lists.size() && ReadList(_lists[_current]).records.empty()) ++_current;
  if (_current == _lists.size()) {
    _isReplaying = false;
    return Replay();  // of what has come meanwhile
  }
  List& list = _lists[_current];
  const std::string record = list.records.front();
  if (MayBeRepeated(list.kind)) return SendRecord(list, record);

  // The record leaves the disk before it is sent, so a kill in between can't make a change of
  // currency count twice, at the price that it may be lost. If storing fails, it isn't sent.
  list.records.erase(list.records.begin());
  Store(list, [this, &list, record](bool isStored) {
    if (isStored && !_isCleared)
      SendRecord(list, record);
    else
      HandleOutcome(list, record, Outcome::NotSent);
  });
}

void ReplayQueue::SendRecord(List& list, const std::string& record) {
  _send(list.kind, record, {*this, [this, &list, record](Outcome outcome) { HandleOutcome(list, record, outcome); }});
}

void ReplayQueue::HandleOutcome(List& list, const std::string& record, Outcome outcome) {
  const bool isUntouched = outcome == Outcome::NotSent || outcome == Outcome::Postponed;
  const bool isForgotten = std::exchange(_isCleared, false);
  // After NoReply, a record that mustn't be repeated stays out, since the server may have acted on
  // it. One that may be repeated stays in its list until an answer or the third NoReply.
  if (!MayBeRepeated(list.kind)) {
    if (isUntouched && !isForgotten) PutBack(list, record);
  } else if (!isUntouched && (outcome != Outcome::NoReply || ++list.failures == MostAttempts)) {
    Remove(list, record);
  }

  if (isUntouched || outcome == Outcome::NoReply) {
    _isHeld = outcome != Outcome::NotSent;
    _isReplaying = false;
    _hasRest = true;
    return;
  }
  SendNext();
}

void ReplayQueue::Remove(List& list, const std::string& record) {
  // Searched for, since a Clear may have emptied the list meanwhile and an Add filled it anew.
  const auto sent = std::ranges::find(list.records, record);
  if (sent == list.records.end()) return;
  list.records.erase(sent);
  list.failures = 0;
  Store(list);
}

void ReplayQueue::PutBack(List& list, const std::string& record) {
  // It goes to the front again, so that the records keep their order.
  list.records.insert(list.records.begin(), record);
  Store(list);
}
