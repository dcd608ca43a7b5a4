#include "dogs/view/dog/toy_world_view.h"

#include <cmath>

// A small dog gets a small toy.
void ToyWorldView::SetBoneToFollow(SkeletonView& rig, std::string_view boneName) {
  _boneFollower->Target = &rig;
  _boneFollower->Bone = boneName;
  if (const auto bone = rig.GetSkeleton() ? rig.GetSkeleton()->Bone(boneName) : std::nullopt)
    Owner().SetLocalScale(std::abs(bone->Scale().y));
}
