/*
 * Answers a petting reward with particles and a single report to the LiveStreamExecutor.
 */
#include "livestream/controller/dogs/dog_petting_behaviour_ls.h"

#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "livestream/model/live_stream_executor.h"

DogPettingBehaviour_LS::DogPettingBehaviour_LS(Container& container)
    : DogPettingBehaviour(container), _executor(container.Get<LiveStreamExecutor>()) {
  _minPettingDistance = 0.5f;
}

void DogPettingBehaviour_LS::GiveReward() {
  _dogView->PlayAffectionGainParticles(1);
  _accumedPetting = _rate = 0;
  // The flag holds until Cleanup, so further rewards in the same run still show particles but
  // aren't reported.
  if (!std::exchange(_finished, true)) _executor.HandleDogPet(*_dogModel);
}

void DogPettingBehaviour_LS::Cleanup() {
  // A rub that ended without a reward keeps its accumulated petting here.
  if (std::exchange(_finished, false)) _accumedPetting = 0;
  DogPettingBehaviour::Cleanup();
}
