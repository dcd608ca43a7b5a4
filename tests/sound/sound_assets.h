#pragma once
#include <fstream>
#include <iterator>

#include "engine/draw/asset_source.h"

// The shipped sounds; a test may bring events of its own.
class SoundAssets : public AssetSource {
 public:
  std::string Events;

  static SharedBytes Read(std::string_view name) {
    std::ifstream file("assets/" + std::string(name), std::ios::binary);
    if (!file) return {};
    return std::make_shared<const std::string>(std::istreambuf_iterator<char>(file), std::istreambuf_iterator<char>());
  }

  SharedBytes GetFile(std::string_view, std::string_view name) override {
    if (name == "sounds/events.json" && !Events.empty()) return std::make_shared<const std::string>(Events);
    return Read(name);
  }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return nullptr; }
  void LoadFile(std::string_view, std::string_view, Callback<SharedBytes>) override {}
  void LoadSprite(std::string_view, std::string_view, Callback<std::shared_ptr<const Sprite>>) override {}
};
