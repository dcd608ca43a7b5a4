/*
 * Stores each kind of the client's data in a file of its own and leaves writing, deleting and
 * renaming to one background writer. What exists is noted in memory as soon as a job is queued, so
 * callers see the new state before the disk has it. Read and TakeBack, which need the disk itself,
 * first wait for the queue to finish.
 */
#include "platform/offline/cache_files.h"

#include <filesystem>

#include "engine/outside/crypto.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "platform/constants.h"

namespace {

std::string HashedFileName(const char* word) { return "/" + Crypto::Md5(Device::Current().Id + word) + ".save"; }

void LogFailure(const std::exception_ptr& error) {
  try {
    std::rethrow_exception(error);
  } catch (const std::exception& thrown) {
    Log::Advise(std::string("The platform client can't store its files: ") + thrown.what(), LogLevel::Error);
  }
}

}  // namespace

// The names stand in the order of CacheKind, whose values are the indices, so a new kind needs its
// name at the same place.
CacheFiles::CacheFiles(const PlatformServerSettings& settings)
    : _serialiser(settings, Constants::ENCRYPT_CACHE),
      _paths{HashedFileName("jsonData"),
             HashedFileName("settings"),
             HashedFileName("loginData"),
             HashedFileName("userData"),
             HashedFileName("spendHC"),
             HashedFileName("addHC"),
             HashedFileName("initHC"),
             HashedFileName("markRead"),
             HashedFileName("errorLog"),
             "/save.performed",
             "/offline.save"} {
  for (std::size_t i = 0; i < _paths.size(); ++i) {
    _paths[i].insert(0, Files::DataFolder());
    _exists[i] = Files::Exists(_paths[i]);
  }
}

std::optional<std::string> CacheFiles::Read(CacheKind kind) {
  if (!Exists(kind)) return std::nullopt;
  _writer.Finish();
  try {
    if (const auto digits = Files::Read(PathOf(kind))) return _serialiser.Deserialise(*digits);
  } catch (const std::exception& error) {
    Log::Warning(std::string("Failed to deserialise. File is deleted. ") + error.what());
  }
  // Also reached when the file gave nothing, so that Exists turns false and the next Read returns
  // at once.
  Delete(kind);
  return std::nullopt;
}

void CacheFiles::Write(CacheKind kind, std::string text, Done done) {
  _exists[static_cast<std::size_t>(kind)] = true;
  AddJob([this, path = PathOf(kind), text = std::move(text)] { Files::Write(path, _serialiser.Serialise(text)); },
         std::move(done));
}

void CacheFiles::Delete(CacheKind kind, Done done) {
  // With a done there is a job even for a missing file, so that the caller still gets an answer;
  // ReplayQueue::Store relies on this.
  if (!Exists(kind) && !done) return;
  _exists[static_cast<std::size_t>(kind)] = false;
  AddJob([path = PathOf(kind)] { Files::Delete(path); }, std::move(done));
}

std::string CacheFiles::PathAside(CacheKind kind, std::string_view owner) const {
  return PathOf(kind) + "." + Crypto::Md5(owner);
}

void CacheFiles::PutAside(CacheKind kind, std::string_view owner) {
  _exists[static_cast<std::size_t>(kind)] = false;
  AddJob([path = PathOf(kind), aside = PathAside(kind, owner)] { std::filesystem::rename(path, aside); }, nullptr);
}

bool CacheFiles::TakeBack(CacheKind kind, std::string_view owner) {
  // The file may have been put aside just now, and that renaming must be over before the disk is
  // asked.
  _writer.Finish();
  const std::string aside = PathAside(kind, owner);
  if (!Files::Exists(aside)) return false;
  _exists[static_cast<std::size_t>(kind)] = true;
  AddJob([aside, path = PathOf(kind)] { std::filesystem::rename(aside, path); }, nullptr);
  return true;
}

std::shared_ptr<const HttpGate> CacheFiles::Written() {
  const auto gate = std::make_shared<HttpGate>();
  // Jobs run in order, so this one's turn comes after those queued before it, failed ones
  // included.
  _writer.Add([gate] { gate->Open(); });
  return gate;
}

void CacheFiles::AddJob(std::function<void()> job, Done done) {
  _writer.Add(std::move(job), [done = std::move(done)](const std::exception_ptr& error) {
    if (error) LogFailure(error);
    if (done) done(!error);
  });
}
