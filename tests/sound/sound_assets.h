/*
 * Serves the authored files to the engine under test, with a non-empty Events text standing in for
 * sounds/events.json; no sprite is ever found, and the Load calls return without running their
 * callbacks.
 */
#pragma once
#include <iterator>

#include "engine/draw/asset_source.h"
#include "tests/authored.h"

// The shipped sounds; a test may bring events of its own.
class SoundAssets : public AssetSource {
 public:
  std::string Events;

  SharedBytes GetFile(std::string_view, std::string_view name) override {
    if (name == "sounds/events.json" && !Events.empty()) return std::make_shared<const std::string>(Events);
    return ReadAuthored(name);
  }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return nullptr; }
  void LoadFile(std::string_view, std::string_view, Callback<SharedBytes>) override {}
  void LoadSprite(std::string_view, std::string_view, Callback<std::shared_ptr<const Sprite>>) override {}
};
