#pragma once
#include <concepts>
#include <functional>
#include <string>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/draw/sprite.h"
#include "engine/scene/objects/object.h"

// What components can hold as described fields and scene files name by text:
//
//   Handle<Label> _title;        "Header/Title"              from the root of the file
//   SpriteRef Icon;              "paw", "zones:snowman"      a picture; the program's own without a bundle
//   Template Row;                "recipeCard"                a template to make copies of
//   Actions OnClick;             "ItemInfoView.Close; Menu/DropDown.SetValue(2); Hint/Object.SetActive(false)"

struct SpriteRef {
  SpriteRef() = default;
  template <std::convertible_to<std::shared_ptr<const Sprite>> Shared>
  SpriteRef(Shared sprite) : Picture(std::move(sprite)) {}
  explicit operator bool() const { return Picture != nullptr; }
  const Sprite* operator->() const { return Existing(Picture.get()); }
  const Sprite& operator*() const { return *Existing(Picture.get()); }
  friend bool operator==(const SpriteRef&, const SpriteRef&) = default;
  std::shared_ptr<const Sprite> Picture;
};

class SceneFiles;

class Template {
 public:
  Template() = default;
  Template(SceneFiles& files, std::string name) : _files(&files), _name(std::move(name)) {}
  explicit operator bool() const { return _files != nullptr; }

  // A living copy as the last child of the parent. What `bind` puts into its container all its
  // components find.
  Object& Copy(Object& parent, const std::function<void(Container&)>& bind = nullptr) const;

 private:
  SceneFiles* _files = nullptr;
  std::string _name;
};

class Actions {
 public:
  void operator()() const;
  void Add(std::function<void()> action) { _actions.push_back(std::move(action)); }
  bool IsEmpty() const { return _actions.empty(); }

 private:
  std::vector<std::function<void()>> _actions;
};

// Who reads a scene file knows what its texts refer to.
class SceneTexts : public TextSource {
 public:
  virtual Handle<Object> FindObject(std::string_view path) const = 0;
  virtual std::shared_ptr<const Sprite> FindSprite(std::string_view name) const = 0;
  virtual Template FindTemplate(std::string_view name) const = 0;

  static const SceneTexts& From(TextSource* source);  // throws when the text isn't in a scene file
};

template <class T>
struct TextForm<Handle<T>> {
  static bool Read(std::string_view text, Handle<T>& handle, TextSource* source) {
    const Handle<Object> object = SceneTexts::From(source).FindObject(text);
    if constexpr (std::same_as<T, Object>)
      handle = object;
    else
      handle = object ? object->Get<T>() : nullptr;
    return static_cast<bool>(handle);
  }
};
template <>
struct TextForm<SpriteRef> {
  static bool Read(std::string_view text, SpriteRef& sprite, TextSource* source);
};
template <>
struct TextForm<Template> {
  static bool Read(std::string_view text, Template& found, TextSource* source);
};
template <>
struct TextForm<Actions> {
  static bool Read(std::string_view text, Actions& actions, TextSource* source);
};
