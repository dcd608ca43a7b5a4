#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "dogs/model/dogs_list.h"

// The player's dogs. A skin that is won for a dog that hasn't come yet waits for it.
class DogData : public DataBucketBase {
 public:
  DogsList ActiveDogs;                       // in the order in which they came
  std::vector<std::string> UnlockedDogs;     // IDs of those that may come
  std::vector<std::string> PendingDogSkins;  // "DOG001|02"

  std::shared_ptr<DogModel> GetDog(std::string_view dogID) const;  // in any letter case; null when there is none
  void AddDog(const std::shared_ptr<DogModel>& dog);               // one that isn't there
  void RemoveDog(std::string_view dogID);

  static std::string GetSkinCode(const std::string& dogID, const std::string& skinID) { return dogID + "|" + skinID; }
  void AddDogSkin(const std::string& dogID, const std::string& skinID);
  bool DoesDogHaveSkin(const std::string& dogID, const std::string& skinID) const;
  bool IsUnlockedOrPending(const std::string& skinCode) const;
  int32_t CountDogSkins(const std::string& dogID) const;
  int32_t CountAllDogSkins() const;

  void Clear() override;
  void RegisterManagers(Container& scene) override;
  void PostDeserialise() override;

  Event<const std::string&, const std::string&> OnDogSkinAdded;  // dog and skin, also when it had the skin

 private:
  void UnlockPendingDogSkins(DogModel& dog);

  Handle<Container> _scene;
  DESCRIBE(ActiveDogs, UnlockedDogs, PendingDogSkins)
};
