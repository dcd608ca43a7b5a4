#pragma once
#include <cstdint>
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "engine/core/run/container.h"

class GameServerData;
struct Recipe;

// Sees to it that the player has what a step needs. Nothing of it is shown. A step can be set up again and again: it
// takes GiveOnce, or an Ensure, which gives only what is missing. Only plain stacks count: a flavoured treat is another
// thing.
class TutorialSupplies : public Tracked {
 public:
  explicit TutorialSupplies(Container& container);

  void Give(RewardTypes type, const std::string& itemID, int32_t amount) const;
  void GiveOnce(const std::string& tutorialID, RewardTypes type, const std::string& itemID, int32_t amount) const;

  void EnsureWeHaveFood() const;
  void EnsureWeHaveItem(const std::string& itemID, int32_t count) const;
  void EnsureWeHaveMaterials(const std::string& recipeID);  // a kitchen's chain stands for the tier that is owned
  void EnsureWeHaveMaterials();                             // for the first settee and the first biscuits
  void EnsureWeHaveFurniture() const;                       // that stands on the floor
  void EnsureWeHaveHC(int32_t amount) const;

  // Coins could be saved up by one restart after another. So who can't pay for a recipe gets it as a present, and a
  // tutorial helps out with coins once.
  void EnsureWeCanBuy(const std::string& recipeID) const;
  void EnsureWeHaveCoins(const std::string& tutorialID, int32_t amount) const;
  void EnsureWeHaveDonations() const;

 private:
  void EnsureWeHaveIngredients(Maybe<const Recipe> recipe) const;

  Container& _container;
  GameServerData& _gameServerData;
};
