#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"

class DatabaseManager;
class GameServerData;
class PersistenceManager;

// Brings a loaded game from the version in which it was saved to that of this build, one version after
// another, and then mends what may be wrong in any game. Three versions leave the choice to the player.
//
// Fields can come and go without a new version: a text leaves out what it doesn't know. When stored values
// change their meaning, raise SAVE_VERSION_SPEC, add the step to Upgrade, and put a game of the old version
// into tests/data/saves.
class DataUpgradeManager : public Tracked {
 public:
  explicit DataUpgradeManager(Container& container);

  // Answers true when the game is ready, and false when a dialog takes over. The dialog ends in a restart, or
  // in true after all.
  void UpgradeDataSchema(Callback<> restart, Callback<bool> done);

  // A new game, which gets the packs again that were bought in this one.
  void ResetData();

  // Dialogs to show, by the keys of their title and text.
  struct Option {
    std::string Text;
    Callback<> OnChosen;
  };
  Event<const std::string&, const std::string&, const Callback<>&> OnUpgradePopupRequired, OnUpgradeInfoPopupRequired;
  Event<const std::string&, const std::string&, const Option&, const Option&> OnOptionPopupRequred;

 private:
  struct Run {
    Callback<> Restart;
    Callback<bool> Done;
  };
  void Continue(const Run& run);
  bool AskPlayer(int64_t version, const Run& run);
  void OfferUpgradeToV5(const Run& run);
  void Upgrade(int64_t version);
  Callback<> Resetting(const Run& run);

  void UpgradeToV3();
  void UpgradeToV4();
  void UpgradeToV5();
  void UpgradeToV6();
  void UpgradeToV7();
  void UpgradeToV9();
  void UpgradeToV15();

  void FixItem(std::string_view from, std::string_view to);
  void FixPost(std::string_view from, std::string_view to);
  enum class Placed { Remove, Rename };
  void FixFurniture(std::string_view from, const std::string& to, Placed placed);
  void FixDogFavs(std::string_view dogID, std::string_view yarnID, const std::string& favID);
  bool IsYarnPlayed(std::string_view dogID, std::string_view yarnID) const;
  void StartMissedTutorialIfYarnPlayed(std::string_view dogID, std::string_view yarnID, const std::string& tutorialID);

  void PerformSanityChecks();
  void SanityCheckEmails();
  bool FindOrMakeEmail(const std::string& id);

  GameServerData& _gameServerData;
  PersistenceManager& _persistenceManager;
  DatabaseManager& _databaseManager;
};
