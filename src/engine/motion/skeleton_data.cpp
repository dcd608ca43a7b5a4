/*
 * Turns the rig's JSON, with one figure inside it, into a SkeletonData in which names have become
 * indices. Parse hands the document to a Reader, which fills the data in a fixed order, since
 * later steps look names up in what earlier ones have read. Parts are numbered as they are first
 * mentioned. Pictures are chosen last, for the combinations of pose, slot and part that the skins,
 * the spare parts and the animations bring up. Where a required name can't be resolved, the
 * reading ends with an InvalidDataError.
 */
#include "engine/motion/skeleton_data.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <unordered_set>

#include "engine/core/data/json_parser.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

using simdjson::dom::array;
using simdjson::dom::element;
using simdjson::dom::object;

std::optional<element> Member(object record, std::string_view name) {
  element value;
  if (record[name].get(value)) return std::nullopt;
  return value;
}
object Record(object record, std::string_view name) {
  // The empty object points into the parser's document, so the parser has to be static as well. It
  // lets callers loop over a missing table without a check.
  static simdjson::dom::parser parser;
  static const object empty = parser.parse(std::string_view("{}"));
  const auto value = Member(record, name);
  return value ? object(*value) : empty;
}

float Number(element value) { return static_cast<float>(double(value)); }
float Number(object record, std::string_view name, float otherwise) {
  const auto value = Member(record, name);
  return value ? Number(*value) : otherwise;
}
Vector2 Pair(element value) { return {Number(value.at(0)), Number(value.at(1))}; }
Vector2 Times(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }

constexpr float ShortestTime = 0.01f;  // endless rounds in one frame would hold it up

Ease ReadEase(std::string_view name) {
  if (name == "soft") return Ease::Soft;
  if (name == "line") return Ease::Linear;
  if (name == "in") return Ease::InQuad;
  if (name == "out") return Ease::OutQuad;
  if (name == "hold") return Ease::Hold;
  throw InvalidDataError("The rig has no ease \"" + std::string(name) + "\"");
}

// Works the figure into the rig.
class Reader {
 public:
  // The objects, and the string views taken from them, point into the parsed document, so a Reader
  // mustn't outlive its parser. Names that go into _data are copied into strings.
  explicit Reader(object rig) : _rig(rig), _figure(rig["figure"]), _name(std::string_view(_figure["id"])) {}

  std::shared_ptr<const SkeletonData> Read() {
    // Bones come before the slots that hang on them, slots before poses and skins, the figure's
    // parts before the first call of Part, and loops before the animations that name them in
    // "with".
    ReadBones();
    ReadViews();
    ReadFigure();
    ReadPoses();
    ReadSkins();
    for (const auto [name, loop] : Record(_rig, "loops")) {
      _loopNames.emplace_back(name);
      ReadMoves(loop, _data.loops.emplace_back());
    }
    // Names with an @ are variants. They are skipped here and reach the data only through
    // OwnWayOf, under the usual name, so that "Walk" stays the name to play.
    for (const auto [name, animation] : object(_rig["animations"]))
      if (name.find('@') == name.npos) ReadAnimation(std::string(name), OwnWayOf(name, animation));
    if (_data.bones.empty() || _data.skins.empty() || _data.animations.empty())
      throw InvalidDataError("A rig needs a bone, a skin and an animation");
    ChoosePictures();
    return std::make_shared<const SkeletonData>(std::move(_data));
  }

 private:
  void ReadBones() {
    for (const auto [name, parent] : object(_rig["bones"])) {
      // Known searches just the bones read so far, so a parent written after its child throws, as
      // does a bone that is its own parent. This keeps parents first.
      _data.parents.push_back(parent.is_null() ? SkeletonData::Nothing : Known(_data.bones, std::string_view(parent)));
      _data.bones.emplace_back(name);
    }
    _data.box = SkeletonData::IndexOf(_data.bones, "BoundingBox");
  }

  void ReadViews() {
    const object hangOn = Record(_rig, "slots");
    const object views = _rig["views"];
    for (const auto [name, view] : views) {
      _viewNames.emplace_back(name);
      SkeletonData::View& read = _data.views.emplace_back();
      for (const std::string_view slot : array(view["order"])) {
        // Slots are numbered by first mention over all views: the orders [a, b] and [b, c] make a
        // 0, b 1 and c 2, and the second order is stored as 1, 2. A slot that "slots" doesn't list
        // hangs on the bone of its own name, which must then exist.
        read.order.push_back(SkeletonData::IndexOf(_data.slots, slot));
        if (read.order.back() != SkeletonData::Nothing) continue;
        read.order.back() = static_cast<int32_t>(_data.slots.size());
        _data.slots.emplace_back(slot);
        const auto bone = Member(hangOn, slot);
        _data.bonesOfSlots.push_back(Known(_data.bones, bone ? std::string_view(*bone) : slot));
      }
    }
    // This needs a pass of its own: tints are indexed by slot, and the number of slots is final
    // only after the last view.
    for (std::size_t i = 0; i < _data.views.size(); ++i) {
      std::vector<Color>& tints = _data.views[i].tints;
      tints.resize(_data.slots.size());
      for (const auto [slot, tint] : Record(views[_viewNames[i]], "tint"))
        tints[Known(_data.slots, slot)] = Color::FromHex(std::string_view(tint));
    }
  }

  void ReadFigure() {
    // The rig's parts are the defaults, and the figure's come second to replace them. A replaced
    // kind keeps its position in _kinds, which matters: OwnWayOf takes the first match, and Stand
    // lays the fits in this order.
    for (const object source : {Record(_rig, "parts"), Record(_figure, "parts")})
      for (const auto [kind, part] : source) {
        const auto same = std::ranges::find(_kinds, kind, &Kind::first);
        if (same != _kinds.end())
          same->second = std::string_view(part);
        else
          _kinds.emplace_back(kind, std::string_view(part));
      }
    for (const auto [name, size] : Record(_rig, "pictures")) _drawn.insert(name);
  }

  void ReadPoses() {
    for (const auto [name, pose] : object(_rig["poses"])) {
      SkeletonData::Pose& read = _data.poses.emplace_back();
      read.name = name;
      read.view = Known(_viewNames, std::string_view(pose["view"]));
      read.hides.resize(_data.slots.size());
      if (const auto hidden = Member(pose, "hide"))
        for (const std::string_view slot : array(*hidden)) read.hides[Known(_data.slots, slot)] = true;
      if (const auto box = Member(pose, "box"))
        for (const element point : array(*box)) read.box.push_back(Pair(point));
    }
  }

  void ReadSkins() {
    for (const auto [name, skin] : object(_rig["skins"])) {
      SkeletonData::Skin& read = _data.skins.emplace_back();
      read.name = name;
      if (const auto over = Member(skin, "over")) {
        // The search includes the skin being read, and a miss gives the size of the list. If this
        // is the third skin, 2 is the skin itself and 3 a miss; both throw, while 0 and 1 pass. So
        // a chain of skins has an end.
        const auto same = std::ranges::find(_data.skins, std::string_view(*over), &SkeletonData::Skin::name);
        read.over = static_cast<int32_t>(same - _data.skins.begin());
        if (read.over + 1 >= static_cast<int32_t>(_data.skins.size()))
          throw InvalidDataError("The rig's skin " + read.name + " lies over one that doesn't come before it");
      }
      for (const auto [slot, part] : Record(skin, "slots"))
        read.wears.emplace_back(Known(_data.slots, slot), Part(part));
      for (const auto [slot, parts] : Record(skin, "spare"))
        for (const element part : array(parts)) _spare.emplace_back(Known(_data.slots, slot), Part(part));
    }
  }

  // "Walk@build-low" takes the place of "Walk" for a figure that has this part.
  object OwnWayOf(std::string_view animation, object usual) {
    for (const auto& [kind, part] : _kinds)
      if (const auto own = Member(_rig["animations"], Format("{0}@{1}-{2}", {animation, kind, part}))) return *own;
    return usual;
  }

  void ReadAnimation(std::string name, object moves) {
    SkeletonData::Animation& read = _data.animations.emplace_back();
    ReadMoves(moves, read);
    const auto pose = Member(moves, "pose");
    // Without a "pose", the name up to the slash decides: "Sit_Front/Idle" takes the pose
    // "Sit_Front", and a name without a slash is used whole. poseName may point into name, so name
    // is moved away last.
    const std::string_view poseName = pose ? std::string_view(*pose) : std::string_view(name).substr(0, name.find('/'));
    const auto found = std::ranges::find(_data.poses, poseName, &SkeletonData::Pose::name);
    if (found == _data.poses.end()) throw InvalidDataError("The rig has no pose \"" + std::string(poseName) + "\"");
    read.pose = static_cast<int32_t>(found - _data.poses.begin());
    read.pace = Number(moves, "pace", 0);
    if (const auto beside = Member(moves, "with"))
      for (const std::string_view loop : array(*beside)) read.beside.push_back(Known(_loopNames, loop));
    read.stand = Stand(*found, name);
    read.name = std::move(name);
  }

  void ReadMoves(object moves, SkeletonData::Loop& read) {
    read.time = Number(moves["time"]);
    if (read.time < ShortestTime) throw InvalidDataError("An animation of the rig takes no time");
    for (const auto [key, tracks] : Record(moves, "bones"))
      for (const int32_t bone : Both(_data.bones, key))
        for (const auto [channel, keys] : object(tracks)) read.bones.push_back({bone, ChannelOf(channel), Keys(keys)});
    for (const auto [key, tracks] : Record(moves, "slots"))
      for (const int32_t slot : Both(_data.slots, key)) {
        SkeletonData::SlotTrack& track = read.slots.emplace_back(slot);
        if (const auto keys = Member(tracks, "picture"))
          for (const element part : array(*keys)) track.parts.push_back({Number(part.at(0)), Part(part.at(1))});
        if (const auto keys = Member(tracks, "tint"))
          for (const element tint : array(*keys))
            track.tints.push_back({Number(tint.at(0)), Color::FromHex(std::string_view(tint.at(1)))});
        if (const auto keys = Member(tracks, "fade")) track.fade = Keys(*keys);
      }
  }

  // [time, a value or two, and the ease to the next key where it isn't soft]
  static std::vector<SkeletonData::Key> Keys(array keys) {
    std::vector<SkeletonData::Key> read;
    for (const array key : keys) {
      // The first value goes to x and a further number to y: [0.5, 3, 4, "in"] gives (3, 4) with
      // InQuad, and [0.5, 3] gives (3, 0) with Soft.
      SkeletonData::Key& added = read.emplace_back(Number(key.at(0)), Vector2{Number(key.at(1)), 0}, Ease::Soft);
      for (std::size_t i = 2; i < key.size(); ++i) {
        const element value = key.at(i);
        if (value.is_string())
          added.ease = ReadEase(std::string_view(value));
        else
          added.value.y = Number(value);
      }
    }
    if (read.empty()) throw InvalidDataError("A track of the rig has no keys");
    return read;
  }

  static SkeletonData::Channel ChannelOf(std::string_view name) {
    if (name == "move") return SkeletonData::Channel::Move;
    if (name == "turn") return SkeletonData::Channel::Turn;
    if (name == "size") return SkeletonData::Channel::Size;
    if (name == "stretch") return SkeletonData::Channel::Stretch;
    throw InvalidDataError("The rig's bones can't \"" + std::string(name) + "\"");
  }

  // Each table changes what those before it left: the view's, the pose's, those of the figure's parts, its own.
  std::vector<SkeletonData::BonePlace> Stand(const SkeletonData::Pose& pose, std::string_view animation) {
    std::vector<SkeletonData::BonePlace> bones(_data.bones.size());
    const std::string_view view = _viewNames[pose.view];
    // Goes from the widest table to the narrowest, so that a narrower "at" replaces a wider one.
    // The animation's name is the usual one even if its moves come from a variant, so fits for
    // "Walk" also reach the moves of "Walk@build-low".
    const auto layFit = [&](object fit) {
      for (const std::string_view when : {std::string_view("all"), view, std::string_view(pose.name), animation})
        Lay(Record(fit, when), bones);
    };
    Lay(Record(_rig["views"][view], "bones"), bones);
    Lay(Record(_rig["poses"][pose.name], "bones"), bones);
    const object fits = Record(_rig, "fits");
    for (const auto& [kind, part] : _kinds) layFit(Record(fits, std::string(kind) + "-" + std::string(part)));
    Lay(Record(_figure, "size"), bones);
    layFit(Record(_figure, "fits"));
    return bones;
  }

  void Lay(object table, std::vector<SkeletonData::BonePlace>& bones) {
    for (const auto [key, change] : table)
      for (const int32_t index : Both(_data.bones, key)) {
        // "at" replaces the place, while the other changes add to or multiply what earlier tables
        // left. The size has to come before "by", since a negative size mirrors the shift: a bone
        // at (10, 5) of size 1, changed by size -1 and by [3, 2], ends at (7, 7).
        SkeletonData::BonePlace& bone = bones[index];
        if (const auto at = Member(change, "at")) bone.at = Pair(*at);
        bone.size *= Number(change, "size", 1);
        if (const auto by = Member(change, "by")) bone.at = bone.at + Times({bone.size < 0 ? -1.f : 1.f, 1}, Pair(*by));
        bone.turn += Number(change, "turn", 0);
        if (const auto stretch = Member(change, "stretch")) bone.stretch = Times(bone.stretch, Pair(*stretch));
      }
  }

  // Only what can show gets a picture, so that no atlas holds any other.
  void ChoosePictures() {
    // Pictures are indexed by part, so this has to wait until skins, loops and animations have all
    // gone through Part, which adds new ones.
    for (SkeletonData::Pose& pose : _data.poses) pose.pictures.resize(_data.parts.size(), SkeletonData::Nothing);
    for (std::size_t i = 0; i < _data.poses.size(); ++i) {
      for (const SkeletonData::Skin& skin : _data.skins)
        for (const auto [slot, part] : skin.wears) Show(_data.poses[i], slot, part);
      for (const auto [slot, part] : _spare) Show(_data.poses[i], slot, part);
    }
    for (const SkeletonData::Animation& animation : _data.animations) {
      ShowAll(_data.poses[animation.pose], animation);
      for (const int32_t loop : animation.beside) ShowAll(_data.poses[animation.pose], _data.loops[loop]);
    }
  }

  void ShowAll(SkeletonData::Pose& pose, const SkeletonData::Loop& moves) {
    for (const SkeletonData::SlotTrack& track : moves.slots)
      for (const SkeletonData::PartKey& key : track.parts) Show(pose, track.slot, key.part);
  }

  void Show(SkeletonData::Pose& pose, int32_t slot, int32_t part) {
    // Nothing and ItsOwn are negative and can't be used as an index. A slot that the pose hides,
    // or that its view doesn't order, can't show and asks for no picture.
    if (part < 0 || pose.hides[slot] || !std::ranges::count(_data.views[pose.view].order, slot)) return;
    const std::string name = FindPicture(_data.parts[part], _rig["poses"][pose.name]["pictures"]);
    if (name.empty()) return;
    int32_t& picture = pose.pictures[part];
    const std::string ownName = _name + "/" + name;
    // Poses share pictures: if two of them arrive at "torso-low.sit", the name is listed once and
    // both hold the same index.
    picture = SkeletonData::IndexOf(_data.pictures, ownName);
    if (picture != SkeletonData::Nothing) return;
    picture = static_cast<int32_t>(_data.pictures.size());
    _data.pictures.push_back(ownName);
  }

  // The most particular picture of a part. A garment, "jumper@torso-low", is cut to the picture that lies under it.
  std::string FindPicture(const std::string& part, array endings) const {
    // Without an @, find gives npos and adding 1 wraps to 0, so the garment is empty and the base
    // is the whole name. "jumper@torso-low" is cut at 7; with the ending "sit" it looks for
    // "torso-low.sit" and returns "jumper@torso-low.sit". The first ending that fits wins.
    const std::size_t cut = part.find('@') + 1;
    const std::string garment = part.substr(0, cut), base = part.substr(cut);
    for (const std::string_view ending : endings)
      if (const std::string name = base + "." + std::string(ending); _drawn.contains(name)) return garment + name;
    return _drawn.contains(base) ? garment + base : "";
  }

  int32_t Part(element written) {
    if (written.is_null()) return SkeletonData::Nothing;
    std::string name(std::string_view{written});
    if (name.empty()) return SkeletonData::ItsOwn;
    // If the figure's ear is floppy, "ear-{ear}" opens at 4, closes at 8 and becomes "ear-floppy".
    // The search goes on at 10, behind what was put in, so inserted text is never expanded again.
    for (std::size_t open = 0; (open = name.find('{', open)) != std::string::npos;) {
      const std::size_t close = name.find('}', open);
      const std::string_view part = PartOf(std::string_view(name).substr(open + 1, close - open - 1));
      name.replace(open, close + 1 - open, part);
      open += part.size();
    }
    const int32_t known = SkeletonData::IndexOf(_data.parts, name);
    if (known != SkeletonData::Nothing) return known;
    _data.parts.push_back(std::move(name));
    return static_cast<int32_t>(_data.parts.size()) - 1;
  }

  // {earR} is the ear where the figure has no other on that side.
  std::string_view PartOf(std::string_view kind) const {
    // "earR" is tried as it stands, then as "ear". If neither is known, "none" goes into the name,
    // which then gets a picture only if the rig lists one for it.
    for (const std::string_view tried :
         {kind, kind.substr(0, kind.size() - (kind.ends_with('L') || kind.ends_with('R')))})
      if (const auto found = std::ranges::find(_kinds, tried, &Kind::first); found != _kinds.end())
        return found->second;
    return "none";
  }

  // "Ear*" means EarL and EarR.
  static std::vector<int32_t> Both(const std::vector<std::string>& names, std::string_view key) {
    // A plain key must exist, or Known throws. With a star, a missing side is left out without an
    // error, and the result can be empty.
    if (!key.ends_with('*')) return {Known(names, key)};
    std::vector<int32_t> both;
    for (const char side : {'L', 'R'})
      if (const int32_t index = SkeletonData::IndexOf(names, std::string(key.substr(0, key.size() - 1)) + side);
          index >= 0)
        both.push_back(index);
    return both;
  }

  static int32_t Known(const std::vector<std::string>& names, std::string_view name) {
    if (const int32_t index = SkeletonData::IndexOf(names, name); index >= 0) return index;
    throw InvalidDataError("The rig speaks of \"" + std::string(name) + "\", which it lacks");
  }

  using Kind = std::pair<std::string_view, std::string_view>;  // such as ear and floppy

  object _rig, _figure;
  std::string _name;
  SkeletonData _data;
  std::vector<std::string> _viewNames, _loopNames;
  std::vector<Kind> _kinds;
  std::vector<std::pair<int32_t, int32_t>> _spare;
  std::unordered_set<std::string_view> _drawn;
};

}  // namespace

std::shared_ptr<const SkeletonData> SkeletonData::Parse(std::string_view text) {
  try {
    // The parser stands outside the Reader's statement because the Reader looks into its document
    // until Read is done. Failed lookups and conversions throw simdjson_error, which is turned
    // into the InvalidDataError that the header promises.
    JsonParser parser;
    return Reader(parser.Parse(text)).Read();
  } catch (const simdjson::simdjson_error& error) {
    throw InvalidDataError(std::string("Not a skeleton: ") + error.what());
  }
}

// The pointer leads into animations, so it holds only as long as this data does.
const SkeletonData::Animation* SkeletonData::FindAnimation(std::string_view name) const {
  const auto found = std::ranges::find(animations, name, &Animation::name);
  return found == animations.end() ? nullptr : &*found;
}

int32_t SkeletonData::IndexOf(const std::vector<std::string>& names, std::string_view name) {
  const auto found = std::ranges::find(names, name);
  return found == names.end() ? SkeletonData::Nothing : static_cast<int32_t>(found - names.begin());
}
