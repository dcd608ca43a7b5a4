/*
 * Keeps the list of active dogs in step with the skins won for them. A skin goes straight to its
 * dog if that dog is active, and otherwise waits as a "dog|skin" code until AddDog hands it over.
 * Lookups follow the same split: the active dog's own list is asked first, the waiting codes only
 * when there is no such dog. The scene is optional when adding dogs or skins.
 */
#include "dogs/model/dog_data.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/container.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

std::shared_ptr<DogModel> DogData::GetDog(std::string_view dogID) const {
  for (const auto& dog : ActiveDogs)
    if (EqualsIgnoreCase(dog->ID, dogID)) return dog;
  return nullptr;
}

// The dog gets its managers before it joins the list, and its waiting skins last. Without a scene
// the registration is left to PostDeserialise.
void DogData::AddDog(const std::shared_ptr<DogModel>& dog) {
  if (_scene) dog->RegisterManagers(*_scene);
  ActiveDogs.Add(dog);
  std::erase(UnlockedDogs, dog->ID);
  UnlockPendingDogSkins(*dog);
}

void DogData::RemoveDog(std::string_view dogID) {
  if (const auto dog = ActiveDogs.GetDog(dogID)) ActiveDogs.Remove(dog);
  // Compared letter for letter, unlike GetDog.
  std::erase(UnlockedDogs, dogID);
}

void DogData::AddDogSkin(const std::string& dogID, const std::string& skinID) {
  const std::string code = GetSkinCode(dogID, skinID);
  if (const auto dog = GetDog(dogID)) {
    dog->AddSkin(skinID);
  } else if (!std::ranges::count(PendingDogSkins, code)) {
    Log::Plain("Adding pending skin " + code);
    PendingDogSkins.push_back(code);
  }
  // Raised with or without a scene; only the quest interactions below need one.
  OnDogSkinAdded(dogID, skinID);
  if (!_scene) return;
  auto& interactions = _scene->Get<InteractionEventManager>();
  interactions.ObserveInteraction(InteractionIDs::DOG_SKIN_GET(code), 1);
  interactions.ObserveInteraction(InteractionIDs::DOG_SKIN_GET_ANY, 1);
}

// Collects the matches before changing anything, since erasing from PendingDogSkins inside the
// loop over it would invalidate the iteration. For DOG001 the prefix is "DOG001|", so "DOG001|02"
// yields skin "02"; a code with a further bar stays in the list.
void DogData::UnlockPendingDogSkins(DogModel& dog) {
  const std::string prefix = GetSkinCode(dog.ID, "");
  std::vector<std::string> added;
  for (const std::string& code : PendingDogSkins)
    if (code.starts_with(prefix) && code.find('|', prefix.size()) == code.npos)
      added.push_back(code.substr(prefix.size()));
  for (const std::string& skin : added) {
    Log::Plain("Added skin(" + skin + ") to " + dog.ID);
    dog.AddSkin(skin);
    std::erase(PendingDogSkins, prefix + skin);
  }
}

bool DogData::DoesDogHaveSkin(const std::string& dogID, const std::string& skinID) const {
  if (const auto dog = GetDog(dogID)) return std::ranges::count(dog->UnlockedSkins, skinID) > 0;
  return std::ranges::count(PendingDogSkins, GetSkinCode(dogID, skinID)) > 0;
}

// Expects a code with a bar and splits at the first: "DOG001|02" asks for skin "02" of "DOG001".
bool DogData::IsUnlockedOrPending(const std::string& skinCode) const {
  const std::size_t bar = skinCode.find('|');
  return DoesDogHaveSkin(skinCode.substr(0, bar), skinCode.substr(bar + 1));
}

int32_t DogData::CountDogSkins(const std::string& dogID) const {
  if (const auto dog = GetDog(dogID)) return static_cast<int32_t>(dog->UnlockedSkins.size());
  return static_cast<int32_t>(std::ranges::count_if(
      PendingDogSkins,
      [prefix = GetSkinCode(dogID, "")](const std::string& code) { return code.starts_with(prefix); }));
}

int32_t DogData::CountAllDogSkins() const {
  std::size_t count = PendingDogSkins.size();
  for (const auto& dog : ActiveDogs) count += dog->UnlockedSkins.size();
  return static_cast<int32_t>(count);
}

void DogData::Clear() {
  ActiveDogs.Clear();
  UnlockedDogs.clear();
  PendingDogSkins.clear();
}

void DogData::RegisterManagers(Container& scene) { _scene = &scene; }

// Needs the scene, so RegisterManagers has to come first.
void DogData::PostDeserialise() {
  for (const auto& dog : ActiveDogs) dog->RegisterManagers(*_scene);
}
