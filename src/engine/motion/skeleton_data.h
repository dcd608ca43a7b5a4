#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/values/easing.h"
#include "engine/core/values/values.h"

// A rig as one figure wears it: bones, slots, skins and animations, with the figure's own proportions
// and parts worked in. It never changes once it is read; all skeletons of the figure share it.
//
// A slot wears a part ("torso-low"); which picture that is ("DOG005/torso-low.sit") depends on the pose.
struct SkeletonData {
  static constexpr int32_t Nothing = -1;  // instead of an index
  static constexpr int32_t ItsOwn = -2;   // instead of a part: what the slot would wear anyway

  // Where a bone stands in its parent. The stretch shapes its own pictures and spreads its children.
  struct BonePlace {
    Vector2 at;
    float turn = 0, size = 1;
    Vector2 stretch{1, 1};
    friend bool operator==(const BonePlace&, const BonePlace&) = default;
  };

  enum class Channel { Move, Turn, Size, Stretch };
  struct Key {
    float time;
    Vector2 value;
    Ease ease;
  };
  struct BoneTrack {
    int32_t bone;
    Channel channel;
    std::vector<Key> keys;
  };

  struct PartKey {
    float time;
    int32_t part;
  };
  struct TintKey {
    float time;
    Color tint;
  };
  struct SlotTrack {
    int32_t slot;
    std::vector<PartKey> parts;
    std::vector<TintKey> tints;
    std::vector<Key> fade;
  };

  struct Loop {
    float time = 0;
    std::vector<BoneTrack> bones;
    std::vector<SlotTrack> slots;
  };
  struct Animation : Loop {
    std::string name;
    int32_t pose = 0;
    float pace = 0;                // what the feet cover in a second; 0 where they stay
    std::vector<int32_t> beside;   // the loops that run beside it
    std::vector<BonePlace> stand;  // every bone before anything moves
  };

  struct View {
    std::vector<int32_t> order;  // of the slots, back to front
    std::vector<Color> tints;    // by slot
  };
  struct Pose {
    std::string name;
    int32_t view = 0;
    std::vector<bool> hides;        // by slot
    std::vector<int32_t> pictures;  // by part
    std::vector<Vector2> box;       // around the bone BoundingBox
  };
  struct Skin {
    std::string name;
    int32_t over = Nothing;                          // the skin that it brings along
    std::vector<std::pair<int32_t, int32_t>> wears;  // slot and part
  };

  std::vector<std::string> bones, slots, parts, pictures;
  std::vector<int32_t> parents;  // by bone; parents come first
  std::vector<int32_t> bonesOfSlots;
  std::vector<View> views;
  std::vector<Pose> poses;
  std::vector<Skin> skins;
  std::vector<Loop> loops;
  std::vector<Animation> animations;
  int32_t box = Nothing;  // the bone of the hit polygon

  // The rig's file, with the figure that wears it as its member "figure". Throws InvalidDataError.
  static std::shared_ptr<const SkeletonData> Parse(std::string_view text);

  const Animation* FindAnimation(std::string_view name) const;
  static int32_t IndexOf(const std::vector<std::string>& names, std::string_view name);  // or Nothing
};
