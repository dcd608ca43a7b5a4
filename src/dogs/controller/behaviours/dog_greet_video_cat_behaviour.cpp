/*
 * Plays one greeting animation and, when that ends, passes on to whatever behaviour _returnTo
 * holds at that moment, which SetReturnTo fills only if CanReturnTo agrees.
 */
#include "dogs/controller/behaviours/dog_greet_video_cat_behaviour.h"

#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_controller.h"

void DogGreetVideoCatBehaviour::SetReturnTo(std::shared_ptr<IDogBehaviour> returnTo) {
  if (CanReturnTo(returnTo)) _returnTo = std::move(returnTo);
}

void DogGreetVideoCatBehaviour::Activate(DogController& controller) {
  controller.Animations().RunResponseOneShot(DogAnimations::Greet,
                                             {*this, [this](DogAnimations) { OnBehaviourComplete(_returnTo); }});
}
