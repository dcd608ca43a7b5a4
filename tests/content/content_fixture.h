#pragma once
#include <gmock/gmock.h>

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <thread>

#include "backend/backend.h"
#include "content/bundle_manifest.h"
#include "engine/core/frame.h"
#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/pending_work.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"
#include "engine/outside/packed_files.h"
#include "tools/pack/atlas_builder.h"
#include "tools/pack/bundle_file.h"

// An empty device, the files that came with the program, and a content server.
class ContentFixture : public testing::Test {
 protected:
  using Contents = std::map<std::string, std::string>;

  ContentFixture() {
    std::filesystem::remove_all(_root);
    std::filesystem::create_directories(Served());
    Files::SetDataFolder(_root + "/device");
    PackedFiles::SetFolder(_root + "/server");
  }
  ~ContentFixture() override { std::filesystem::remove_all(_root); }

  std::string Served() const { return _root + "/server/1/Android"; }
  std::string Address() const { return _server.Address() + "/content/1"; }

  void Serve(const std::string& bundle, const Contents& files) {
    WriteBundle(Served() + "/" + bundle, files);
    _manifest.Bundles.push_back({bundle, Crypto::Md5(Files::Read(Served() + "/" + bundle).value())});
    WriteBundle(Served() + "/Android", {{"manifest.json", WriteJson(_manifest)}});
  }

  // A frame that waits for what earlier ones began.
  void RunFrame() const {
    while (PendingWork::Count() > _server.LateReplies()) std::this_thread::sleep_for(std::chrono::microseconds(100));
    Frame::Run(1.0 / 60);
  }
  void RunUntil(const std::function<bool()>& condition) const {
    for (int frame = 0; frame < 200 && !condition(); ++frame) RunFrame();
    EXPECT_TRUE(condition()) << "It never came to that";
  }

  int CountRequests(std::string_view pathEnd) const {
    int count = 0;
    for (const Backend::Request& request : _server.Requests()) count += request.Path.ends_with(pathEnd);
    return count;
  }

  const std::string _root = testing::TempDir() + "content_test";
  BundleManifest _manifest;
  Backend _server{{.DataFolder = _root + "/backend", .ContentFolder = _root + "/server"}};
  LogRecorder _log;
};
