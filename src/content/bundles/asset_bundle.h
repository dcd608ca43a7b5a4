#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/core/data/json.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/main_thread.h"
#include "engine/draw/atlas.h"
#include "engine/outside/bundle.h"

// Something taken out of a bundle: a Sprite, a text (std::string), a file as it is (SharedBytes), a
// described record, or whatever has a Parse(text), such as SkeletonData. It stays while anybody holds it.
template <class T>
using Asset = std::shared_ptr<const T>;

// An open content bundle. Made on any thread, used on the main thread.
class AssetBundle {
 public:
  explicit AssetBundle(std::shared_ptr<const Bundle> file);

  const std::vector<std::string>& Names() const { return _names; }  // of the files, then of the pictures
  bool Contains(std::string_view name) const { return _file->Contains(name) || AtlasWith(name); }
  bool IsSpriteReady(std::string_view name) const;
  Maybe<Atlas> GetAtlas(std::string_view name);

  // None when there is no such asset, or not of this type.
  template <class T>
  Asset<T> Get(std::string_view name) {
    if constexpr (std::is_same_v<T, Sprite>)
      return GetSprite(name);
    else
      return std::static_pointer_cast<const T>(Read(*_file, name, ReadAs<T>));
  }

  // The same in a later frame, read and decoded in the background.
  template <class T>
  void Load(std::string_view name, Callback<Asset<T>> then) {
    if constexpr (std::is_same_v<T, Sprite>)
      LoadSprite(name, std::move(then));
    else
      LoadFile(name, ReadAs<T>, [then](Asset<void> asset) { then(std::static_pointer_cast<const T>(asset)); });
  }

  void FreeUnused();  // pictures that nobody shows

 private:
  using Reader = Asset<void> (*)(const SharedBytes& file);

  template <class T>
  static Asset<void> ReadAs(const SharedBytes& file) {
    if constexpr (std::is_constructible_v<T, const SharedBytes&>) {
      return std::make_shared<const T>(file);
    } else if constexpr (requires { T::Parse(file); }) {
      return T::Parse(file);
    } else {
      const auto record = std::make_shared<T>();
      ReadJson(file, *record);
      return record;
    }
  }

  static Asset<void> Read(const Bundle& file, std::string_view name, Reader read);
  void LoadFile(std::string_view name, Reader read, std::function<void(Asset<void>)> then);
  Asset<Sprite> GetSprite(std::string_view name);
  void LoadSprite(std::string_view name, Callback<Asset<Sprite>> then);
  Maybe<Atlas> AtlasWith(std::string_view spriteName) const;

  std::shared_ptr<const Bundle> _file;
  std::vector<std::string> _names;
  mutable std::map<std::string, Atlas, std::less<>> _atlases;
};
