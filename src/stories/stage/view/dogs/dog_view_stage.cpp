#include "stories/stage/view/dogs/dog_view_stage.h"

#include <cmath>

#include "app/audio/dog_sounds.h"
#include "dogs/model/dog_animation_mapping.h"
#include "dogs/model/dog_model.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/camera.h"
#include "engine/sound/sound_emitter.h"

namespace {

constexpr float FastestPace = 700;   // of the rig's pixels a second; whoever is faster was put there
constexpr float WidestView = 3.75f;  // from the middle, on a tablet
constexpr float MostRetreat = 1.25f;

}  // namespace

void DogViewStage::OnCreate() {
  DogView::OnCreate();
  DogView::SetOrder(0);  // within its group
}

// At home the animation controller sees to the sounds; here scripts ask for an animation, and hear what belongs to it.
void DogViewStage::SetAnimation(DogAnimations animation, bool loop, bool immediate, Callback<DogAnimations> callback) {
  if (GetAnimationName() != DogAnimationMapping::Map(animation)) RunShortAudio(animation);
  DogView::SetAnimation(animation, loop, immediate, std::move(callback));
}

void DogViewStage::RunShortAudio(DogAnimations animation) {
  const std::string sound = GetContainer().Get<DogSounds>().PathOf(_dog->ID, animation);
  if (!sound.empty()) _audioEmitter->Play(sound);
}

void DogViewStage::OnLateUpdate() {
  KeepStep();
  StayInTheWings();
}

void DogViewStage::KeepStep() {
  const Vector2 place = Owner().LocalPosition();
  const float way = Distance(std::exchange(_lastPlace, place), place);
  const float unit = Clock::Delta() * std::abs(Owner().LocalScale().x);
  if (const Maybe<Skeleton> skeleton = SkeletonInstance())
    skeleton->SetGroundSpeed(unit > 0 ? std::min(way / unit, FastestPace) : 0);
}

// "OffScreenLeft" would leave a long dog's nose or tail in a tablet's sight, so out there the figure draws further
// back.
void DogViewStage::StayInTheWings() {
  const Handle<Camera> camera = Camera::Main();
  const Vector2 place = Owner().Position();
  const float aside = camera ? place.x - camera->Owner().Position().x : 0;
  const float retreat = std::clamp(std::abs(aside) - WidestView, 0.f, MostRetreat);
  const float scale = Owner().WorldScale().x;
  _dogSkeletonAnimation->Owner().SetLocalPosition(
      retreat > 0 && scale != 0 ? Owner().ToLocal(place + Vector2{std::copysign(retreat, aside), 0}) : Vector2());
}
