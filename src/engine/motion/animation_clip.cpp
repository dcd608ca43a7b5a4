/*
 * Reads an animation from XML and plays it on a tree of objects. The constructor runs a Reader
 * once, which finds the objects, checks the keys and fills the clip's tracks, calls and length; a
 * mistake in an element throws with its file and line. A track is a function of time that holds
 * its keys and its setter, so Show just runs them all. Number tracks blend between two keys and
 * write at every Show, while text tracks write when another key begins. Call runs the actions
 * within a stretch of time, apart from Show.
 */
#include "engine/motion/animation_clip.h"

#include <algorithm>
#include <pugixml.hpp>
#include <unordered_map>

#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/draw/asset_source.h"
#include "engine/motion/tween.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

using Numbers = std::vector<float>;

// The ease shapes the way from this key to the next one, so that of the last key has no effect.
template <class Value>
struct Key {
  float time;
  Value value;
  Ease ease;
};

// What lies between two keys is worked out.
struct NumberTrack {
  // In order of time, as the search needs, and with as many numbers in each as in the first. There
  // must be at least one: a time before the first key takes its value.
  std::vector<Key<Numbers>> keys;
  std::function<void(const Numbers& now)> set;
  Numbers now;

  void operator()(float time) {
    // The first key later than the time. So at a key's own time the share is 0, of two keys at one
    // time the second counts, and the division below can't be by zero. Between keys at 0 and 2,
    // time 0.5 gives 0.25 before easing.
    const auto next = std::ranges::upper_bound(keys, time, {}, &Key<Numbers>::time);
    const auto& last = next == keys.begin() ? *next : *std::prev(next);
    now = last.value;
    if (next != keys.begin() && next != keys.end()) {
      const float share = Eased(last.ease, (time - last.time) / (next->time - last.time));
      for (std::size_t i = 0; i < now.size(); ++i) now[i] = Tween::Between(now[i], next->value[i], share);
    }
    set(now);
  }
};

// Set only when another key begins.
struct TextTrack {
  std::vector<Key<std::string>> keys;
  std::function<void(const std::string& now)> set;
  const Key<std::string>* shown = nullptr;

  // With keys at 0 and 0.4, time 0.2 sets the first, 0.3 nothing and 0.4 the second. A time before
  // the first key sets nothing but clears shown, so the next key is set again.
  void operator()(float time) {
    const auto next = std::ranges::upper_bound(keys, time, {}, &Key<std::string>::time);
    const auto* const now = next == keys.begin() ? nullptr : &*std::prev(next);
    if (now && now != shown) set(now->value);
    shown = now;
  }
};

// The numbers that a value consists of, where it consists of nothing else: a float, a colour, a vector.
bool FindNumbers(const Type& type, std::size_t offset, std::vector<std::size_t>& offsets) {
  // Offsets count from the start of the outermost value: a record of four floats gives 0, 4, 8 and
  // 12. The search stops at the first field of another kind, so they are complete only when the
  // answer is true.
  if (type.kind == Kind::Float) offsets.push_back(offset);
  if (type.kind != Kind::Record) return type.kind == Kind::Float;
  return std::ranges::all_of(
      type.fields, [&](const Type::Field& field) { return FindNumbers(*field.type, offset + field.offset, offsets); });
}

float& NumberAt(void* record, std::size_t offset) {
  return *reinterpret_cast<float*>(static_cast<std::byte*>(record) + offset);
}

// A component's field. One that has an operation for it, such as SetValue, is set through that.
class Property {
 public:
  Property(const Object& object, const ComponentType& type, const Type::Field& field) : _offset(field.offset) {
    for (const auto& component : object.Components())
      if (void* const record = type.Record(*component); record && !_record) {
        _component = component.get();
        _record = record;
      }
    if (!_record) throw InvalidDataError(Format("\"{0}\" has no {1}", {object.Path(), type.Name}));
    // For a field Tint this looks for SetTint. An operation whose argument has another type is
    // passed over, and the field is then written directly.
    const Maybe<const Type::Operation> set = type.GetFields().FindOperation(Format("Set{0}", {field.name}));
    if (!set || set->argument != field.type) return;
    _set = set.Get();
    _argument = set->makeArgument();
  }

  // The write fills in the operation's argument, or the field itself where there is no operation.
  // The argument is made once and shared by the property's copies.
  template <class Write>
  void Set(const Write& write) const {
    // The record belongs to the component, so nothing may be written once that is gone.
    if (!_component) return;
    write(_set ? _argument.get() : static_cast<std::byte*>(_record) + _offset);
    if (_set) (*_set)(_record, _argument.get());
  }

 private:
  Handle<Component> _component;
  void* _record = nullptr;
  std::size_t _offset;
  const Type::Operation* _set = nullptr;
  std::shared_ptr<void> _argument;
};

using SetPlace = void (*)(Object& object, const Numbers& now);
// The setters index without asking: AddNumbers has made sure of two numbers for position and size
// and one for the others, and ReadTrack of a rect for size. A scale of "2" gives (2, 2, 1), and "2
// 3" gives (2, 3, 1).
const std::unordered_map<std::string_view, SetPlace> placeAttributes{
    {"position",
     [](Object& object, const Numbers& now) {
       if (object.GetRect())
         object.GetRect()->SetAnchoredPosition({now[0], now[1]});
       else
         object.SetLocalPosition(Vector2{now[0], now[1]});
     }},
    {"rotation", [](Object& object, const Numbers& now) { object.SetLocalRotation(now[0]); }},
    {"scale", [](Object& object, const Numbers& now) { object.SetLocalScale({now[0], now.back(), 1}); }},
    {"size", [](Object& object, const Numbers& now) { object.GetRect()->SetSizeDelta({now[0], now[1]}); }},
};

}  // namespace

class AnimationClip::Reader {
 public:
  Reader(AnimationClip& clip, std::string_view text) : _clip(clip), _text(text) {
    const auto result = _document.load_buffer(text.data(), text.size());
    if (!result) Fail(result.offset, result.description());
  }

  void Read() {
    const pugi::xml_node root = _document.document_element();
    for (const pugi::xml_node element : root.children())
      if (element.type() == pugi::node_element) Guard(element, [&] { Read(element); });
    // Read after the children, whose keys and calls have stretched the length by now. An attribute
    // replaces that, even with less: a last key at 0.4 and a length of 1 give 1.
    _clip._length = root.attribute("length").as_float(_clip._length);
    _clip._loops = root.attribute("loops").as_bool();
  }

 private:
  [[noreturn]] void Fail(std::ptrdiff_t at, std::string_view what) const {
    const auto line =
        std::ranges::count(_text.substr(0, static_cast<std::size_t>(std::max<std::ptrdiff_t>(at, 0))), '\n') + 1;
    throw InvalidDataError(Format("clips/{0}.xml:{1}: {2}", {_clip._name, line, what}));
  }
  template <class Work>
  void Guard(pugi::xml_node element, const Work& work) const {
    try {
      work();
    } catch (const std::exception& error) {
      Fail(element.offset_debug(), error.what());
    }
  }

  void Read(pugi::xml_node element) {
    if (element.name() == std::string_view("call")) {
      DueCall& call = _clip._calls.emplace_back(element.attribute("time").as_float());
      ReadText(element.attribute("do").value(), call.actions, &_clip);
      return Reach(call.time);
    }
    if (element.name() != std::string_view("at"))
      throw InvalidDataError(Format("A clip has no <{0}>", {element.name()}));
    const Handle<Object> object = _clip.FindObject(element.attribute("path").value());
    if (!object) throw InvalidDataError(Format("There is no object \"{0}\"", {element.attribute("path").value()}));
    for (const pugi::xml_attribute attribute : element.attributes())
      if (attribute.name() != std::string_view("path")) ReadTrack(*object, attribute.name(), attribute.value());
  }

  void ReadTrack(Object& object, std::string_view name, std::string_view keys) {
    if (const auto place = placeAttributes.find(name); place != placeAttributes.end()) {
      if (name == "size" && !object.GetRect()) throw InvalidDataError(Format("\"{0}\" has no size", {object.Path()}));
      const bool isNumber = name == "rotation" || name == "scale";
      AddNumbers(
          keys, isNumber ? 1 : 2, [](const std::string& text) { return ReadNumbers(text); },
          [object = Handle(&object), set = place->second](const Numbers& now) {
            if (object) set(*object, now);
          });
    } else if (name == "active") {
      AddTexts(Split(keys), [object = Handle(&object)](const std::string& now) {
        if (object) object->SetActive(ParseBool(now).value_or(true));
      });
    } else {
      ReadField(object, name, keys);
    }
  }

  // "Image.Tint"
  void ReadField(const Object& object, std::string_view name, std::string_view keys) {
    const std::size_t dot = std::min(name.find('.'), name.size());
    const Maybe<const ComponentType> type = ComponentTypes::Find(name.substr(0, dot));
    const Maybe<const Type::Field> field =
        type && dot < name.size() ? type->GetFields().FindField(name.substr(dot + 1)) : nullptr;
    if (!field) throw InvalidDataError(Format("Nothing is called \"{0}\"", {name}));
    const Property property(object, *type, *field);

    // Each key's text is first read into a component made for it, which shows whether it fits.
    const std::unique_ptr<Component> scratch = type->Make();
    void* const written = static_cast<std::byte*>(type->Record(*scratch)) + field->offset;
    std::vector<std::size_t> offsets;
    if (FindNumbers(*field->type, 0, offsets)) {
      const auto read = [&](const std::string& text) {
        Numbers numbers;
        if (!ReadText(text, written, *field->type, &_clip)) return numbers;
        for (const std::size_t offset : offsets) numbers.push_back(NumberAt(written, offset));
        return numbers;
      };
      return AddNumbers(keys, offsets.size(), read, [property, offsets](const Numbers& now) {
        property.Set([&](void* value) {
          for (std::size_t i = 0; i < now.size(); ++i) NumberAt(value, offsets[i]) = now[i];
        });
      });
    }
    const std::vector<Key<std::string>> texts = Split(keys);
    // Tried out now, so that a wrong text fails at loading, with its line, and not in the middle
    // of playing.
    for (const Key<std::string>& key : texts)
      if (!ReadText(key.value, written, *field->type, &_clip))
        throw InvalidDataError(Format("\"{0}\" isn't a value for it", {key.value}));
    AddTexts(texts, [property, type = field->type, clip = &_clip](const std::string& now) {
      property.Set([&](void* value) { ReadText(now, value, *type, clip); });
    });
  }

  template <class Read>
  void AddNumbers(std::string_view text, std::size_t count, const Read& read, std::function<void(const Numbers&)> set) {
    NumberTrack track{.set = std::move(set)};
    for (const Key<std::string>& key : Split(text)) {
      track.keys.push_back({key.time, read(key.value), key.ease});
      const std::size_t numbers = track.keys.back().value.size();
      // NumberTrack blends number by number, so all keys need the same count. For scale, "0 1, 0.5
      // 2 3" is refused: the first key has one number, the second two.
      if (numbers < count || numbers != track.keys.front().value.size())
        throw InvalidDataError(Format("\"{0}\" isn't a value for it", {key.value}));
    }
    _clip._tracks.emplace_back(std::move(track));
  }
  void AddTexts(std::vector<Key<std::string>> keys, std::function<void(const std::string&)> set) {
    _clip._tracks.emplace_back(TextTrack{std::move(keys), std::move(set)});
  }

  static Numbers ReadNumbers(const std::string& text) {
    Numbers numbers;
    for (const std::string& word : ::Split(text, " ", false))
      if (!ReadText(word, numbers.emplace_back())) return {};
    return numbers;
  }

  // "0 #FFFFFF OutBack, 0.4 #FF0000"
  std::vector<Key<std::string>> Split(std::string_view text) {
    std::vector<Key<std::string>> keys;
    for (const std::string& written : ::Split(text, ",")) {
      const std::string_view key = Trim(written), value = Trim(key.substr(std::min(key.find(' '), key.size())));
      // For "0 #FFFFFF OutBack" the value is "#FFFFFF OutBack", lastWord is 8 and the ease is cut
      // off. For "0.4 #FF0000" npos + 1 wraps to 0 and the ease is Soft: a single word is the
      // value, even if it is an ease's name.
      const std::size_t lastWord = value.rfind(' ') + 1;
      const auto ease = lastWord > 0 ? ParseEnum<Ease>(value.substr(lastWord)) : std::nullopt;
      const auto time = ParseFloat(key.substr(0, key.find(' ')));
      // Equal times pass and make a jump; an earlier one would break the search by time.
      if (!time || (!keys.empty() && *time < keys.back().time))
        throw InvalidDataError(Format("\"{0}\" isn't a key", {key}));
      keys.push_back({*time, std::string(ease ? Trim(value.substr(0, lastWord)) : value), ease.value_or(Ease::Soft)});
    }
    Reach(keys.back().time);
    return keys;
  }

  void Reach(float time) { _clip._length = std::max(_clip._length, time); }

  AnimationClip& _clip;
  std::string_view _text;
  pugi::xml_document _document;
};

namespace {

struct BundledName {  // "rewards:Open"; without a bundle, what comes with the program
  std::string_view bundle, name;
  // In "rewards:Open" the colon is at 7, so the name is "Open" and the bundle the first 12 - 4 - 1
  // = 7 letters. Without a colon npos + 1 is 0 and the name is the whole text. Both are views, so
  // the text must outlive them.
  explicit BundledName(std::string_view text) : name(text.substr(text.find(':') + 1)) {
    if (name.size() < text.size()) bundle = text.substr(0, text.size() - name.size() - 1);
  }
};

}  // namespace

AnimationClip::AnimationClip(std::string_view name, Object& root, AssetSource& assets)
    : _name(name), _root(&root), _assets(assets) {
  const BundledName file(name);
  const SharedBytes text = assets.GetFile(file.bundle, Format("clips/{0}.xml", {file.name}));
  if (!text) throw InvalidDataError(Format("There is no clip \"{0}\"", {name}));
  Reader(*this, text).Read();
}

Handle<Object> AnimationClip::FindObject(std::string_view path) const {
  return path.empty() ? _root : _root->Find(path);
}

std::shared_ptr<const Sprite> AnimationClip::FindSprite(std::string_view name) const {
  const BundledName sprite(name);
  return _assets.GetSprite(sprite.bundle, sprite.name);
}

void AnimationClip::Begin() {
  // With keys from 0 on, -1 lies before the first one, which clears a text track's shown key.
  Show(-1);  // forgets which texts are set
  Show(0);
}

void AnimationClip::Show(float time) {
  for (const auto& track : _tracks) track(time);
}

// Includes from but not before, so stretches that join run a call once: one at 0.5 is left out of
// 0.4 to 0.5 and run in 0.5 to 0.6. One at the very end needs a later before.
void AnimationClip::Call(float from, float before) {
  for (std::size_t i = 0; i < _calls.size(); ++i)
    if (_calls[i].time >= from && _calls[i].time < before) _calls[i].actions();
}
