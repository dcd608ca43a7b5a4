#pragma once
#include <array>
#include <functional>
#include <optional>
#include <string>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/main_thread.h"
#include "engine/outside/http.h"
#include "platform/records/returned_data.h"
#include "platform/records/returned_data_serialiser.h"

// What the platform client keeps in the data folder.
enum class CacheKind {
  JSON_DATA,  // not in use
  SETTINGS,
  LOGIN_DATA,
  USER_DATA,
  SPEND_HC,
  ADD_HC,
  INIT_HC,
  MARK_READ,
  ERROR_LOG,
  PRIOR_SAVE,  // marks a save that the server hasn't confirmed: its sequence if it was made offline, and all branches
  OFFLINE,     // marks that the client is offline
};

// The encrypted files of the platform client. Encoding and writing happen on a thread of their own, in
// order; its end waits until all is written.
class CacheFiles {
 public:
  explicit CacheFiles(const PlatformServerSettings& settings);

  bool Exists(CacheKind kind) const { return _exists[static_cast<std::size_t>(kind)]; }  // or is being written

  // Empty when there is none. One that can't be read is deleted, with a warning.
  std::optional<std::string> Read(CacheKind kind);

  template <class Reply>
  std::optional<Reply> ReadReply(CacheKind kind) {
    const auto json = Read(kind);
    if (!json) return std::nullopt;
    try {
      return ::ReadReply<Reply>(*json);
    } catch (const InvalidDataError& error) {
      Log::Warning(std::string("A kept reply is no JSON and is deleted: ") + error.what());
      Delete(kind);
      return std::nullopt;
    }
  }

  // Done hears in a later frame whether it worked; a failure is logged.
  using Done = std::function<void(bool isDone)>;
  void Write(CacheKind kind, std::string text, Done done = nullptr);
  void Delete(CacheKind kind, Done done = nullptr);
  void PutAside(CacheKind kind, std::string_view owner);
  bool TakeBack(CacheKind kind, std::string_view owner);  // false when nothing of theirs was put aside
  std::shared_ptr<const HttpGate> Written();  // opens when all that was asked for so far is on the disk, or has failed

 private:
  const std::string& PathOf(CacheKind kind) const { return _paths[static_cast<std::size_t>(kind)]; }
  std::string PathAside(CacheKind kind, std::string_view owner) const;
  void AddJob(std::function<void()> job, Done done);

  ReturnedDataSerialiser _serialiser;
  std::array<std::string, 11> _paths;
  std::array<bool, 11> _exists;
  BackgroundJobs _writer;
};
