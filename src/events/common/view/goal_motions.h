#pragma once
#include "engine/motion/tween.h"

class ProgressBar;

// How the windows of public goals move.
namespace GoalMotions {

TweenRun Fill(ProgressBar& bar, int32_t current, int32_t target);  // the fuller, the longer it takes
Sequence Stamp(Object& stamp);                                     // shows it, and plays its SoundCue

}  // namespace GoalMotions
