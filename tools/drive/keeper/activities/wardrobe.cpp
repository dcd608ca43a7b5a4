/*
 * Takes the first dog with a newly unlocked skin and taps through its wardrobe in the dog book,
 * once in a visit for each dog.
 */
#include "tools/drive/keeper/activities/wardrobe.h"

#include <algorithm>

#include "dogs/controller/life/dog_controller.h"
#include "dogs/model/dog_model.h"

bool Wardrobe::Do() {
  const auto dogs = Sight::Dogs();
  const auto dog = std::ranges::find_if(dogs, [](auto one) { return one->Dog().NewSkinUnlocked; });
  if (dog == dogs.end() || !_visit.IsFirstTime("dress up " + (*dog)->ID())) return false;
  // The first tap that fails ends the dressing, but the turn still counts as used.
  if (_visit.Tap("WoofBookButton") && _visit.Tap((*dog)->ID() + "/Buttons/WardrobeButton"))
    for (const char* kind : {"Neck", "Head", "Body"})
      if (!_visit.Tap(std::string("ButtonsPanel/") + kind) || !_visit.Tap("DogPanel/Next")) break;
  return true;
}
