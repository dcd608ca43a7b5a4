#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/tables/database_record.h"

// One dog: who it is, how it looks, and what its friendship levels need and give. Lists by level
// start with level 1; a level beyond their ends gets the nearest entry.
struct DogDescription : DatabaseRecord {
  struct LevelReward {
    int32_t Level = 0;
    std::string RewardBundle;
    DESCRIBE(Level, RewardBundle)
  };

  std::string Name;  // a text key
  std::string YarnFile;
  std::string Icon, WoofbookIcon, WoofbookDog;
  std::string SpineSkeleton, SpineSkin;
  std::vector<std::string> Skins;
  int32_t Age = 0;
  std::string Sex, BreedID, Coat;
  float DogSize = 0;  // compared with a furniture piece's MaxDogSize
  std::vector<std::string> PersonalityTraits;
  std::string PersonalityDescription;
  std::string RealLifeImage, RealLifeDescription, VisitSanctuaryPage;
  bool SponsoredDog = false;
  std::vector<int32_t> MaxFeedCharges, MaxPettingCharges;
  std::vector<float> LPMPerPet;              // loyalty a minute that one petting adds
  std::vector<float> PettingChargeCooldown;  // seconds
  std::vector<std::string> FavouriteDogIDs, GalleryPhotoIDs;
  std::string InfoUnlockFailsafeYarnID;
  std::vector<LevelReward> ChapterRewardBundleIDs;

  const std::vector<int32_t>& GetXpRequirements() const { return _xpGainPerLevel; }
  int32_t GetXpRequirementForLevel(int32_t index) const;  // counted from 0
  int32_t MaxLevel() const { return static_cast<int32_t>(_xpGainPerLevel.size()); }
  int32_t MaxFeedChargesForLevel(int32_t level) const;
  int32_t MaxPettingChargesForLevel(int32_t level) const;
  float LPMPerPetForLevel(int32_t level) const;
  float PettingChargeCooldownForLevel(int32_t level) const;
  std::string GetRewardForLevel(int32_t level) const;  // a reward bundle, or none

  std::string ToString() const { return "DogDescription(" + ID + ")"; }

 private:
  std::vector<int32_t> _xpGainPerLevel;
  DESCRIBE_MORE(DatabaseRecord, Name, YarnFile, Icon, WoofbookIcon, WoofbookDog, SpineSkeleton, SpineSkin, Skins, Age,
                Sex, BreedID, Coat, DogSize, PersonalityTraits, PersonalityDescription, RealLifeImage,
                RealLifeDescription, VisitSanctuaryPage, SponsoredDog, _xpGainPerLevel, MaxFeedCharges,
                MaxPettingCharges, LPMPerPet, PettingChargeCooldown, FavouriteDogIDs, GalleryPhotoIDs,
                InfoUnlockFailsafeYarnID, ChapterRewardBundleIDs)
};
