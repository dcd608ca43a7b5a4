/*
 * Gives each content test its own folder tree and a server over it, and drives the program frame
 * by frame. Tests put bundles up with Serve, which writes both the file and the manifest, start a
 * request, then call RunUntil to let the frames deliver the answer.
 */
#pragma once
#include <gmock/gmock.h>
#include <unistd.h>

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <thread>

#include "backend/backend.h"
#include "content/bundles/bundle_manifest.h"
#include "engine/core/data/json.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/pending_work.h"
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
    const std::string file = Files::Read(Served() + "/" + bundle).value();
    // The hash and size come from the finished file, so they agree with what is served. The list
    // only grows: a bundle served twice is listed twice unless _manifest is emptied in between.
    _manifest.Bundles.push_back({bundle, Crypto::Md5(file), static_cast<int32_t>(file.size())});
    WriteBundle(Served() + "/Android", {{"manifest.json", WriteJson(_manifest)}});
  }

  // A frame that waits for what earlier ones began, as far as the server answers.
  void RunFrame() const {
    while (PendingWork::Count() > _server.LateReplies()) Sleep();
    Frame::Run(1.0 / 60);
  }
  // Gives up after 20 seconds with a failed check, but returns to the test all the same.
  void RunUntil(const std::function<bool()>& condition) const {
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
    for (; !condition() && std::chrono::steady_clock::now() < end; Sleep()) RunFrame();
    EXPECT_TRUE(condition()) << "It never came to that";
  }
  static void Sleep() { std::this_thread::sleep_for(std::chrono::microseconds(100)); }

  int CountRequests(std::string_view pathEnd) const {
    int count = 0;
    for (const Backend::Request& request : _server.Requests()) count += request.Path.ends_with(pathEnd);
    return count;
  }

  // Declared first because _server is built from it; the process ID keeps tests that run side by
  // side apart.
  const std::string _root = testing::TempDir() + "content_test" + std::to_string(getpid());
  BundleManifest _manifest;
  Backend _server{{.DataFolder = _root + "/backend", .ContentFolder = _root + "/server"}};
  LogRecorder _log;
};
