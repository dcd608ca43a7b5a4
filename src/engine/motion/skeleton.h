#pragma once
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/event.h"
#include "engine/core/run/task.h"
#include "engine/core/values/affine.h"
#include "engine/motion/skeleton_data.h"

enum class Repeat { Once, Loop };
enum class Transition { Blended, Immediate };

// An animation that a skeleton was asked to play. It completes at the end of every round; one that
// gives way before never does.
//
//   _skeleton->Play("Open", Repeat::Once).OnComplete.Add<&ParcelView::ShowCards>(*this);
//   co_await _skeleton->Play("Present", Repeat::Once).End();
class PlayedAnimation : public std::enable_shared_from_this<PlayedAnimation> {
 public:
  Event<> OnComplete;

  float Duration() const { return _duration; }  // of one round
  Until End() const;                            // its first round is over, or it has given way

 private:
  friend class Skeleton;
  const SkeletonData::Animation* _animation = nullptr;  // as long as the skeleton is there
  float _duration = 0;
  Repeat _repeat = Repeat::Once;
  Transition _transition = Transition::Blended;
  bool _isOver = false;
};

// A figure that moves: a dog, the cat, an emote, a parcel. It is told what to wear and what to play,
// and answers with the pictures to draw. Its space has y up and its origin on the ground.
class Skeleton {
 public:
  explicit Skeleton(std::shared_ptr<const SkeletonData> data);
  Skeleton(const Skeleton&) = delete;
  ~Skeleton();
  const SkeletonData& Data() const { return *_data; }

  // Skins worn together, whatever their order here; unknown ones are left out. Undoes SetPart.
  void Wear(std::span<const std::string> skins);
  // Gives a slot another part, such as "Toys/Ball", or none ("").
  void SetPart(std::string_view slot, std::string_view part);

  // An animation that the figure lacks is warned of and completes in the next update, so that nobody
  // waits for it in vain; what plays goes on.
  PlayedAnimation& Play(std::string_view animation, Repeat repeat = Repeat::Loop,
                        Transition transition = Transition::Blended);
  PlayedAnimation& Queue(std::string_view animation, Repeat repeat = Repeat::Loop);  // after the current round
  std::string_view Playing() const;                                                  // empty before the first one

  void SetSpeed(float speed) { _speed = speed; }
  // In its own units a second: an animation that walks keeps step with it, others are not affected.
  void SetGroundSpeed(float speed) { _groundSpeed = speed; }
  void SetFlipped(bool isFlipped);
  // Breath, blinks and wagging run beside the animation in a time of their own. Starting it elsewhere
  // keeps two dogs from blinking alike.
  void SetLoopTime(double seconds);

  void Update(float seconds);

  struct Drawn {
    int32_t slot, picture;  // as the data names them
    Affine place;           // of the picture's pivot; one pixel is one unit
    Color tint;
  };
  std::span<const Drawn> Pictures();               // back to front
  std::size_t CountBehind(std::string_view slot);  // of them, so that something else can be drawn there
  std::optional<Affine> Bone(std::string_view name);
  std::vector<Vector2> HitPolygon();  // empty where the figure has none

 private:
  struct PlacedBone {
    Affine place;
    Vector2 stretch;
  };

  void PutOn(const SkeletonData::Skin& skin);
  std::shared_ptr<PlayedAnimation> Find(std::string_view animation, Repeat repeat, Transition transition);
  void Begin(std::shared_ptr<PlayedAnimation> next);
  float Speed() const;

  const SkeletonData::Animation& Shown() const;
  void Pose();
  void Apply(const SkeletonData::Loop& moves, float time);
  void PlaceBones();
  void Draw();

  std::shared_ptr<const SkeletonData> _data;
  std::vector<int32_t> _worn;  // parts, by slot
  std::shared_ptr<PlayedAnimation> _current;
  std::vector<std::shared_ptr<PlayedAnimation>> _queue, _missing;
  float _time = 0, _speed = 1, _groundSpeed = 0, _sinceBegin = 0;
  double _loopTime = 0;
  bool _isFlipped = false, _isBlending = false;

  bool _isPosed = false;  // what follows is up to date
  std::vector<SkeletonData::BonePlace> _bones, _blendedFrom;
  std::vector<Vector2> _moves;
  std::vector<PlacedBone> _placed;
  std::vector<int32_t> _parts;  // as shown, by slot
  std::vector<Color> _tints;
  std::vector<Drawn> _drawn;
};
