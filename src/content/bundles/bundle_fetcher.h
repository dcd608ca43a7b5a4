#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "content/bundles/asset_bundle.h"
#include "engine/core/run/event.h"
#include "engine/core/run/main_thread.h"
#include "engine/core/run/task.h"
#include "engine/outside/http.h"

// Gets hold of content bundles, wherever they are: a file that came with the program, one downloaded
// before, or the content server. All of it in the background.
class BundleFetcher : public Tracked {
 public:
  struct Source {
    std::string Id;
    std::string Hash;  // MD5 of the file; one without a hash is downloaded anew each time
    std::string Address;
    int32_t Size = 1;  // in bytes, as far as it is known
  };

  // Answers once, in a later frame; with none after a warning when the bundle can't be had.
  void Fetch(const Source& source, std::function<void(std::shared_ptr<AssetBundle>)> done);
  static bool IsHere(const Source& source);  // without a download
  bool IsDownloading() const;
  void Abort();  // downloads under way; they answer as failed

  // Removes what was downloaded, of one bundle or ("") of all; whether there was anything.
  bool ClearCache(const std::string& id);

  Event<bool> OnDownload;                     // true when one begins, false when it ends
  Event<float> OnProgress;                    // of those under way as a whole, 0 to 1, each frame
  Event<std::string, std::string> OnFailure;  // id and address of what couldn't be downloaded

 private:
  using Done = std::function<void(std::shared_ptr<AssetBundle>)>;
  void Open(const std::string& id, std::function<std::shared_ptr<const Bundle>()> open, Done done);
  void Download(const Source& source, Done done);
  void TakeReply(const Source& source, HttpReply reply, Done done);
  Task ReportProgress();
  void CountArrived();

  struct Current {
    double Size;
    HttpProgress Progress;
    float Counted = 0;  // of its progress
    bool IsOver = false;
  };
  std::vector<std::shared_ptr<Current>> _downloads;  // since the last moment without any
  float _share = 0;                                  // of what they bring
  TaskRun _reporting;
  HttpClient _http;
  BackgroundJobs _jobs;
};
