#pragma once
#include <filesystem>
#include <map>
#include <string>

#include "atlas_builder.h"
#include "bundle_rules.h"

// Draws what the rules of one bundle ask for and lays it onto atlases.
class BundlePictures {
 public:
  explicit BundlePictures(std::filesystem::path assets) : _assets(std::move(assets)) {}

  void Add(const PictureRule& rule, const std::string& bundle);  // errors name the drawing
  AtlasBuilder& GetAtlas(const std::string& name) { return _atlases[name]; }
  void Build(std::map<std::string, std::string>& files);

  // The emoji set's file, which many drawings come from.
  static std::filesystem::path EmojiFile(const std::filesystem::path& assets);
  static std::string Emoji(const std::filesystem::path& assets, const std::string& name);  // as a drawing, 32 wide

 private:
  void AddFile(const PictureRule& rule, const std::filesystem::path& file, const std::string& atlas);
  void AddDrawing(const PictureRule& rule, const Drawing& drawing, const std::string& atlas, const std::string& name);
  void AddChunks(const PictureRule& rule, const Picture& picture, const std::string& atlas, const std::string& name);

  std::filesystem::path _assets;
  std::map<std::string, AtlasBuilder> _atlases;
};
