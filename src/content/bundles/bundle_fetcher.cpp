/*
 * Turns a Source into an opened bundle by the nearest way: a file at its Address, then the cached
 * copy, then a download. Each way ends in Open, which reads and checks in a background job and
 * then hands on the bundle or null. A cached copy that fails leads back to the download. Meanwhile
 * the downloads under way share one progress figure, reported by a single task each frame.
 */
#include "content/bundles/bundle_fetcher.h"

#include <algorithm>
#include <filesystem>
#include <utility>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"

namespace {

std::string CacheFolder() { return Files::DataFolder() + "/AssetBundleCache"; }
// The hash is part of the name, so a bundle that changed in the manifest doesn't find its old
// copy.
std::string CachedFile(const BundleFetcher::Source& source) {
  return CacheFolder() + "/" + source.Id + "." + source.Hash;
}

// The cached versions of one bundle, or of all, and what a killed run has begun; whether there were any.
bool DeleteCached(const std::string& id, const std::string& except = "") {
  bool hadAny = false;
  std::error_code error;
  // With an error code, a missing folder gives an iterator already at its end, so the answer is
  // false. The dot after the id keeps "dog" from matching the files of "dogitems".
  for (const auto& file : std::filesystem::directory_iterator(CacheFolder(), error))
    if ((id.empty() || file.path().filename().string().starts_with(id + ".")) && file.path() != except)
      hadAny |= std::filesystem::remove(file.path(), error);
  return hadAny;
}

std::shared_ptr<const Bundle> OpenCached(const std::string& path, const std::string& hash) {
  if (Crypto::Md5(Files::Read(path).value_or("")) != hash) throw InvalidDataError("It isn't what was downloaded");
  return Bundle::Open(path);
}

// The newest version only: players come back to a bundle, not to its past.
std::shared_ptr<const Bundle> Keep(const BundleFetcher::Source& source, std::string file) {
  if (Crypto::Md5(file) != source.Hash) throw InvalidDataError("What arrived isn't what the manifest lists");
  const std::string path = CachedFile(source);
  try {
    Files::Write(path, file);
    // Comes after the write, so that a write that throws leaves the older versions in place.
    DeleteCached(source.Id, path);
    return Bundle::Open(path);
  } catch (const FileError& error) {  // a full disk is no reason to go without
    Log::Warning(error.what());
    return Bundle::Open(std::make_shared<const std::string>(std::move(file)), source.Id);
  }
}

}  // namespace

// Looks at the same places as Fetch but doesn't check the hash, so a damaged copy counts as here
// and Fetch still downloads it.
bool BundleFetcher::IsHere(const Source& source) {
  return Files::Exists(source.Address) || Files::Exists(CachedFile(source));
}

void BundleFetcher::Fetch(const Source& source, Done done) {
  if (Files::Exists(source.Address))
    return Open(source.Id, [file = source.Address] { return Bundle::Open(file); }, std::move(done));
  if (!Files::Exists(CachedFile(source))) return Download(source, std::move(done));
  // The download gets done itself and not this lambda, so a second failure answers null and
  // doesn't start another round.
  const auto take = [this, source, done = std::move(done)](std::shared_ptr<AssetBundle> bundle) {
    if (bundle) return done(std::move(bundle));
    DeleteCached(source.Id);  // damaged, and it would be so for ever
    Download(source, done);
  };
  Open(source.Id, [path = CachedFile(source), hash = source.Hash] { return OpenCached(path, hash); }, take);
}

void BundleFetcher::Open(const std::string& id, std::function<std::shared_ptr<const Bundle>()> open, Done done) {
  // The job fills this slot and the completion empties it. If open() throws, nothing is assigned,
  // and done gets null after the warning.
  const auto opened = std::make_shared<std::shared_ptr<AssetBundle>>();
  _jobs.Add([opened, open = std::move(open)] { *opened = std::make_shared<AssetBundle>(open()); },
            [id, opened, done = std::move(done)](const std::exception_ptr& error) {
              try {
                if (error) std::rethrow_exception(error);
              } catch (const std::exception& reason) {
                Log::Warning("AssetBundle (" + id + ") can't be opened: " + reason.what());
              }
              done(std::move(*opened));
            });
}

void BundleFetcher::Download(const Source& source, Done done) {
  // A new batch starts from 0; a download that begins while another runs joins the current share.
  if (!IsDownloading()) {
    _downloads.clear();
    _share = 0;
  }
  OnDownload(true);
  const auto current = std::make_shared<Current>(source.Size);
  current->Progress = _http.Send({.Url = source.Address}, {*this, [this, source, done, current](HttpReply reply) {
                                                             // Set before the event, so that a listener that asks
                                                             // IsDownloading() no longer counts this one.
                                                             current->IsOver = true;
                                                             OnDownload(false);
                                                             TakeReply(source, std::move(reply), done);
                                                           }});
  _downloads.push_back(current);
  if (!_reporting.IsRunning()) _reporting = Frame::Tasks().Start(*this, ReportProgress());
}

bool BundleFetcher::IsDownloading() const { return !std::ranges::all_of(_downloads, &Current::IsOver); }

// Begins a frame later, when all that is asked for at once has joined.
Task BundleFetcher::ReportProgress() {
  for (co_await NextFrame(); IsDownloading(); co_await NextFrame()) {
    CountArrived();
    OnProgress(_share);
  }
}

// What arrives moves the share by its part of what was missing: a download that joins later never takes it back.
void BundleFetcher::CountArrived() {
  double arrived = 0, missing = 0;
  for (const auto& download : _downloads) {
    // A failed download counts as complete, too, or it would hold the share back. The maximum
    // keeps a falling reading from taking progress away.
    const float progress = download->IsOver ? 1 : std::max(download->Progress->load(), download->Counted);
    missing += download->Size * (1 - download->Counted);
    arrived += download->Size * (progress - std::exchange(download->Counted, progress));
  }
  // For example, A of size 100 is half done: 50 of 100 missing arrived, so the share is 0.5. B of
  // size 100 joins, then A ends: 50 of 150 arrived, and 0.5 + 0.5 * 50 / 150 gives 0.67. When B
  // ends, 100 of 100 make it 1.
  if (missing > 0) _share += static_cast<float>((1 - _share) * arrived / missing);
}

void BundleFetcher::TakeReply(const Source& source, HttpReply reply, Done done) {
  if (reply.Status != 0 && reply.Status != 200)
    Log::Plain(Format("AssetBundle ({1}) Response Code = {0}", {reply.Status, source.Id}));
  if (reply.IsSuccess())
    return Open(
        source.Id,
        [source, body = std::make_shared<std::string>(std::move(reply.Body))] {
          // Without a hash there is nothing to check the body against, so it is opened from memory
          // and not stored.
          return source.Hash.empty() ? Bundle::Open(SharedBytes(body), source.Id) : Keep(source, std::move(*body));
        },
        std::move(done));
  Log::Warning(Format("Unable to download Asset bundle from {0}, because {1}, StatusCode {2}, Error {3}",
                      {source.Address, reply.Status == 0 ? "Network Error" : "Http Error", reply.Status, reply.Error}));
  // Raised for failed requests only; a body that arrives but can't be opened ends in Open's
  // warning and null.
  OnFailure(source.Id, source.Address);
  done(nullptr);
}

void BundleFetcher::Abort() { _http.Abort(); }

bool BundleFetcher::ClearCache(const std::string& id) { return DeleteCached(id); }
