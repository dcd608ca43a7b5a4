/*
 * Lets a dog's figure trail its object in a small arc whenever the object jumps a short way within
 * one frame.
 */
#include "dogs/view/dog/dog_hop.h"

#include <algorithm>

#include "dogs/view/interfaces/i_dog_view.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/scene/objects/object.h"

namespace {

constexpr float FastestRun = 1600;  // a second: what goes slower is walking
constexpr float LongestHop = 700;
constexpr float HopSeconds = 0.35f;
constexpr float HeightPerLength = 0.3f, GreatestHeight = 70;

}  // namespace

// After the tasks, which move the dog, and before anything follows the figure's bones.
void DogHop::OnCreate() {
  _dog = Owner().Parent()->Get<IDogView>();
  Frame::Add(Step::Tasks, *this, [this] { Follow(); });
}

// Forgets moves made while disabled, which would otherwise look like a jump.
void DogHop::OnEnable() { _lastPlace = Owner().Parent()->Position(); }

void DogHop::Follow() {
  const Vector2 place = Owner().Parent()->Position();
  const Vector2 back = std::exchange(_lastPlace, place) - place;
  // At 0.02 s a frame, jumps between 32 and 700 units start a hop.
  if (Length(back) > FastestRun * Clock::Delta() && Length(back) < LongestHop && !_dog->IsInYarn()) {
    // Adding the current offset lets a new hop start from wherever an unfinished one is drawn.
    _takeOff = back + Vector2(Owner().LocalPosition());
    _progress = 0;
  }
  if (_progress == 1) return;
  _progress = std::min(_progress + Clock::Delta() / HopSeconds, 1.f);
  // A 200 unit hop peaks at 60, halfway through.
  const float height = std::min(Length(_takeOff) * HeightPerLength, GreatestHeight);
  Owner().SetLocalPosition(_takeOff * (1 - _progress) + Vector2{0, 4 * height * _progress * (1 - _progress)});
}
