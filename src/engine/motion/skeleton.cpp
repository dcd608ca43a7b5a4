/*
 * Plays the animations of a shared SkeletonData and works out which pictures are drawn where.
 * Changes such as Begin, Update or Wear only clear _isPosed; Pictures, Bone and HitPolygon call
 * Pose, which then rebuilds everything in one go: the stand, the tracks through Apply, the bones
 * from parent to child, and last the list of pictures. A PlayedAnimation is shared with those who
 * wait for its End, and its _isOver is what they watch.
 */
#include "engine/motion/skeleton.h"

#include <algorithm>
#include <cmath>

#include "engine/core/log/log.h"

namespace {

constexpr float BlendTime = 0.2f;

Vector2 Times(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }

// Needs at least one key, in order of time. Before the first key its value holds, after the last
// one that; between 0 at time 0 and 10 at time 2, a linear ease gives 2.5 at time 0.5.
Vector2 Sample(const std::vector<SkeletonData::Key>& keys, float time) {
  const auto next = std::ranges::find_if(keys, [time](const SkeletonData::Key& key) { return key.time > time; });
  if (next == keys.begin()) return next->value;
  const SkeletonData::Key& last = *std::prev(next);
  if (next == keys.end()) return last.value;
  return last.value + (next->value - last.value) * Eased(last.ease, (time - last.time) / (next->time - last.time));
}

template <class Key>
const Key* Latest(const std::vector<Key>& keys, float time) {
  // Stays null before the first key, and the caller then leaves the slot as it is.
  const Key* latest = nullptr;
  for (const Key& key : keys)
    if (key.time <= time + 1e-6f) latest = &key;
  return latest;
}

}  // namespace

Until PlayedAnimation::End() const {
  // The condition owns a share of the animation, so it can still be asked after the skeleton has
  // let go of it.
  return Until([played = shared_from_this()] { return played->_isOver; });
}

Skeleton::Skeleton(std::shared_ptr<const SkeletonData> data)
    : _data(std::move(data)), _moves(_data->bones.size()), _placed(_data->bones.size()) {
  // The first skin is worn from the start, so the data must have at least one.
  Wear(std::span(&_data->skins.front().name, 1));
}

Skeleton::~Skeleton() {
  // Those who wait on End may outlive the skeleton and would otherwise wait for ever.
  if (_current) _current->_isOver = true;
  for (const auto& waiting : _queue) waiting->_isOver = true;
  for (const auto& missing : _missing) missing->_isOver = true;
}

// --- clothes

void Skeleton::Wear(std::span<const std::string> skins) {
  _worn.assign(_data->slots.size(), SkeletonData::Nothing);
  // Skins go on in the data's order, not in that of the argument; where two fill the same slot,
  // the later one in the data wins.
  for (const SkeletonData::Skin& skin : _data->skins)
    if (std::ranges::count(skins, skin.name)) PutOn(skin);
  _isPosed = false;
}

void Skeleton::PutOn(const SkeletonData::Skin& skin) {
  // The skin underneath goes on first, so that this one's parts replace it. The chain of over must
  // not form a circle.
  if (skin.over != SkeletonData::Nothing) PutOn(_data->skins[skin.over]);
  for (const auto& [slot, part] : skin.wears) _worn[slot] = part;
}

void Skeleton::SetPart(std::string_view slot, std::string_view part) {
  const int32_t index = SkeletonData::IndexOf(_data->slots, slot);
  if (index == SkeletonData::Nothing) return;
  _worn[index] = SkeletonData::IndexOf(_data->parts, part);
  _isPosed = false;
}

// --- animations

PlayedAnimation& Skeleton::Play(std::string_view animation, Repeat repeat, Transition transition) {
  const auto played = Find(animation, repeat, transition);
  // An unknown name leaves the current animation and the queue alone.
  if (played->_animation) {
    // Those thrown out of the queue count as over, but their OnComplete isn't called.
    for (const auto& waiting : std::exchange(_queue, {})) waiting->_isOver = true;
    Begin(played);
  }
  return *played;
}

PlayedAnimation& Skeleton::Queue(std::string_view animation, Repeat repeat) {
  const auto played = Find(animation, repeat, Transition::Blended);
  if (played->_animation) {
    if (_current)
      _queue.push_back(played);
    else
      Begin(played);
  }
  return *played;
}

std::shared_ptr<PlayedAnimation> Skeleton::Find(std::string_view animation, Repeat repeat, Transition transition) {
  const auto played = std::make_shared<PlayedAnimation>();
  played->_animation = _data->FindAnimation(animation);
  played->_repeat = repeat;
  played->_transition = transition;
  if (played->_animation) {
    played->_duration = played->_animation->time;
  } else {
    Log::Warning("Animation does not exist: " + std::string(animation));
    // The caller gets an animation even for an unknown name; the next Update ends it and calls its
    // OnComplete, so nobody waits in vain.
    _missing.push_back(played);
  }
  return played;
}

void Skeleton::Begin(std::shared_ptr<PlayedAnimation> next) {
  const bool isBlending =
      _current && next->_transition == Transition::Blended && next->_animation->pose == _current->_animation->pose;
  if (isBlending) {
    // Has to run while _current is still the old animation: it brings _bones up to date, and the
    // blend starts from them. If an earlier blend is still going on, the new one starts from its
    // mixed state.
    Pose();
    _blendedFrom = _bones;
  }
  _isBlending = isBlending;
  if (_current) _current->_isOver = true;
  _current = std::move(next);
  _time = _sinceBegin = 0;
  _isPosed = false;
}

std::string_view Skeleton::Playing() const { return _current ? _current->_animation->name : std::string_view(); }

void Skeleton::SetFlipped(bool isFlipped) {
  _isFlipped = isFlipped;
  _isPosed = false;
}

void Skeleton::SetLoopTime(double seconds) {
  _loopTime = seconds;
  _isPosed = false;
}

float Skeleton::Speed() const {
  // Needs a current animation. With pace 2 and a first bone of size 50, covered is 100; a ground
  // speed of 150 then plays it at 1.5 times _speed.
  const float covered = _current->_animation->pace * _current->_animation->stand.front().size;
  return _groundSpeed > 0 && covered > 0 ? _speed * _groundSpeed / covered : _speed;
}

void Skeleton::Update(float seconds) {
  _loopTime += seconds;
  _sinceBegin += seconds;
  _isPosed = false;
  // The list is emptied before the handlers run, as one of them may ask for another unknown name;
  // that one waits for the next Update.
  for (const auto& missing : std::exchange(_missing, {})) {
    missing->_isOver = true;
    missing->OnComplete();
  }
  if (!_current) return;

  // Handlers of a completed round may start something else: what comes next is settled before they run.
  _time += seconds * Speed();
  while (_time >= _current->_duration) {
    // Keeps the animation alive while its handler runs, which may replace _current.
    const std::shared_ptr<PlayedAnimation> round = _current;
    // One that is held comes here again at each Update; wasOver keeps its OnComplete from being
    // called more than once. A looping one is over, for those who wait, after its first round.
    const bool isHeld = round->_repeat == Repeat::Once && _queue.empty(), wasOver = std::exchange(round->_isOver, true);
    const float rest = _time - round->_duration;
    if (!_queue.empty()) {
      Begin(_queue.front());
      _queue.erase(_queue.begin());
    }
    // Must follow Begin, which sets the time to 0. With a duration of 1 and a time of 1.2, the
    // next round or animation starts at 0.2.
    _time = isHeld ? round->_duration : rest;
    if (round->_repeat == Repeat::Loop || !wasOver) round->OnComplete();
    if (isHeld && _current == round) return;
  }
}

// --- the pose

// Before its first animation a figure stands still as that of its rig's first one.
const SkeletonData::Animation& Skeleton::Shown() const {
  return _current ? *_current->_animation : _data->animations.front();
}

void Skeleton::Pose() {
  if (_isPosed) return;
  _isPosed = true;
  const SkeletonData::Animation& animation = Shown();
  // Apply adds to and multiplies what it finds, so each pose starts afresh from the stand;
  // otherwise the changes would pile up.
  _bones = animation.stand;
  _parts = _worn;
  _tints = _data->views[_data->poses[animation.pose].view].tints;
  std::ranges::fill(_moves, Vector2());

  if (_current) {
    for (const int32_t beside : animation.beside) {
      const SkeletonData::Loop& loop = _data->loops[beside];
      // These loops run on _loopTime, which Begin doesn't reset, so they go on unbroken when the
      // animation changes.
      Apply(loop, static_cast<float>(std::fmod(_loopTime, loop.time)));
    }
    Apply(animation, _time);
  }
  PlaceBones();
  Draw();
}

void Skeleton::Apply(const SkeletonData::Loop& moves, float time) {
  for (const SkeletonData::BoneTrack& track : moves.bones) {
    SkeletonData::BonePlace& bone = _bones[track.bone];
    const Vector2 value = Sample(track.keys, time);
    switch (track.channel) {
      case SkeletonData::Channel::Move:
        // Moves are gathered apart, because PlaceBones needs the bone's final size to know whether
        // they are mirrored.
        _moves[track.bone] = _moves[track.bone] + value;
        break;
      case SkeletonData::Channel::Turn:
        bone.turn += value.x;
        break;
      case SkeletonData::Channel::Size:
        bone.size *= value.x;
        break;
      case SkeletonData::Channel::Stretch:
        bone.stretch = Times(bone.stretch, value);
        break;
    }
  }
  for (const SkeletonData::SlotTrack& track : moves.slots) {
    // A key of ItsOwn leaves the part that is there, worn or set by an earlier loop.
    if (const auto* key = Latest(track.parts, time); key && key->part != SkeletonData::ItsOwn)
      _parts[track.slot] = key->part;
    // A tint key changes the colour alone; only a fade sets the alpha.
    if (const auto* key = Latest(track.tints, time)) _tints[track.slot] = key->tint.WithAlpha(_tints[track.slot].a);
    if (!track.fade.empty()) _tints[track.slot].a = Sample(track.fade, time).x;
  }
}

void Skeleton::PlaceBones() {
  // At 0.1 seconds the share is 0.5; from 0.2 on the blend is over and _blendedFrom is no longer
  // read.
  const float share = _sinceBegin / BlendTime;
  _isBlending = _isBlending && share < 1;
  const float mixed = Eased(Ease::Soft, share);

  // A bone reads the place of its parent from _placed, so parents must come before their children
  // in the data.
  for (std::size_t i = 0; i < _bones.size(); ++i) {
    SkeletonData::BonePlace& bone = _bones[i];
    const float side = bone.size < 0 ? -1 : 1;
    // Done before the blend, as the places in _blendedFrom already contain their moves.
    bone.at = bone.at + Times({side, 1}, _moves[i]);
    if (_isBlending) {
      const SkeletonData::BonePlace& from = _blendedFrom[i];
      bone = {Lerp(from.at, bone.at, mixed), Lerp(from.turn, bone.turn, mixed), Lerp(from.size, bone.size, mixed),
              Lerp(from.stretch, bone.stretch, mixed)};
    }
    const int32_t parent = _data->parents[i];
    const PlacedBone over = parent == SkeletonData::Nothing
                                ? PlacedBone{Affine::Of({}, 0, {_isFlipped ? -1.f : 1.f, 1}), {1, 1}}
                                : _placed[parent];
    // Mirrored, then turned: a mirrored bone turns the other way round.
    const Affine own = Affine::Of(Times(bone.at, over.stretch), side * bone.turn, {bone.size, std::abs(bone.size)});
    // The stretch is kept beside the place: it shifts where the children sit and widens the bone's
    // own pictures, but doesn't widen the children.
    _placed[i] = {over.place * own, bone.stretch};
  }
}

void Skeleton::Draw() {
  const SkeletonData::Pose& pose = _data->poses[Shown().pose];
  _drawn.clear();
  for (const int32_t slot : _data->views[pose.view].order) {
    // A slot shows nothing if it is bare, if the pose hides it, or if the pose has no picture for
    // its part.
    const int32_t picture = _parts[slot] < 0 || pose.hides[slot] ? SkeletonData::Nothing : pose.pictures[_parts[slot]];
    if (picture == SkeletonData::Nothing) continue;
    const PlacedBone& bone = _placed[_data->bonesOfSlots[slot]];
    _drawn.push_back({slot, picture, bone.place * Affine::Of({}, 0, bone.stretch), _tints[slot]});
  }
}

// --- answers

std::span<const Skeleton::Drawn> Skeleton::Pictures() {
  Pose();
  return _drawn;
}

std::size_t Skeleton::CountBehind(std::string_view slot) {
  const std::vector<int32_t>& order = _data->views[_data->poses[Shown().pose].view].order;
  const auto here = std::ranges::find(order, SkeletonData::IndexOf(_data->slots, slot));
  // Counts only what is really drawn: with slots in the order 4, 7, 2 and 7 bare, the answer for 2
  // is 1. For an unknown slot, everything drawn counts.
  return std::ranges::count_if(Pictures(),
                               [&](const Drawn& drawn) { return std::find(order.begin(), here, drawn.slot) != here; });
}

std::optional<Affine> Skeleton::Bone(std::string_view name) {
  const int32_t bone = SkeletonData::IndexOf(_data->bones, name);
  if (bone == SkeletonData::Nothing) return std::nullopt;
  Pose();
  return _placed[bone].place;
}

std::vector<Vector2> Skeleton::HitPolygon() {
  if (_data->box == SkeletonData::Nothing) return {};
  Pose();
  const PlacedBone& bone = _placed[_data->box];
  // A copy, as the data is shared; its points are then taken from the bone's space to the
  // figure's.
  std::vector<Vector2> polygon = _data->poses[Shown().pose].box;
  for (Vector2& point : polygon) point = bone.place * Times(point, bone.stretch);
  return polygon;
}
