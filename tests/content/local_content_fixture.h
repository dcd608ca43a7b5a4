/*
 * Gives tests a temporary folder with bundles and downloaded data files, so that content can be
 * loaded without a server. AddBundle and Download fill the folder, the container hands the
 * managers to the code under test, and RunUntil moves frames on until a callback has come.
 */
#pragma once
#include <gmock/gmock.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <map>
#include <string>
#include <thread>

#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_data_manager.h"
#include "content/downloads/encryption_manager.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/outside/files.h"
#include "engine/outside/packed_files.h"
#include "tools/pack/bundle_file.h"

// Bundles and data files that are already on the device.
class LocalContentFixture : public testing::Test {
 protected:
  // The members are already constructed when this body runs, so bundles and downloads exist before
  // the folders are set.
  LocalContentFixture() {
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    Files::SetDataFolder(folder + "/data");
    PackedFiles::SetFolder(folder);
    container.BindInstance(bundles);
    container.BindInstance(downloads);
  }
  ~LocalContentFixture() override {
    // Disposing comes first, while the files and the bound managers still exist.
    container.Dispose();
    std::filesystem::remove_all(folder);
  }

  void AddBundle(const std::string& id, const std::map<std::string, std::string>& files) {
    WriteBundle(folder + "/" + id, files);
    // A second call for the same id rewrites the file but doesn't register it again.
    if (!bundles.IsBundleRegistered(id)) bundles.RegisterBundle({.BundleID = id, .AssetURL = folder + "/" + id}, true);
  }

  // As if these data files had been downloaded.
  void Download(const std::map<std::string, std::string>& files) {
    std::string manifest;
    for (const auto& [name, text] : files) {
      downloads.SaveDLCToFile(name + ".json", EncryptionManager::Encrypt(text));
      manifest += (manifest.empty() ? "" : ",") + std::string(R"({"file":")") + name + R"(","type":"json"})";
    }
    downloads.UpdateDLCManifest(EncryptionManager::Encrypt(R"({"Items":[)" + manifest + "]}"));
  }

  template <class Condition>
  static void RunUntil(const Condition& condition) {
    // Gives up after 2000 frames, or 40 seconds of game time; the short sleep lets other threads
    // work. A failed ASSERT leaves only this function, so the caller carries on.
    for (int frame = 0; frame < 2000 && !condition(); ++frame) {
      Frame::Run(0.02);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    ASSERT_TRUE(condition());
  }

  // The process id keeps test runs at the same time out of each other's folders.
  const std::string folder = testing::TempDir() + "local-content-" + std::to_string(getpid());
  LogRecorder log;
  AssetBundleManager bundles;
  DLCDataManager downloads;
  Container container;
};
