#include "dogs/view/dog/dog_view_canvas.h"

#include "engine/motion/skeleton.h"

void DogViewCanvas::ReloadSkeleton() {
  DogViewBase::ReloadSkeleton();
  RemoveAllToyAttachments();
}

void DogViewCanvas::RemoveAllToyAttachments() {
  if (const Maybe<Skeleton> skeleton = SkeletonInstance()) skeleton->SetPart(ToyAttachSlot, "");
}

std::string_view DogViewCanvas::GetAnimationName() const {
  const std::string_view name = DogViewBase::GetAnimationName();
  return name.empty() ? "NULL" : name;
}
