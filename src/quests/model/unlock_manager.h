#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/quests/milestone_to_unlocks.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"

struct ApplicationSettings;
class DatabaseManager;
class GameServerData;
class ILocalisationManager;

// What the player may use by now. Nothing is unlocked by itself: milestones open things, and each stays open while
// one of its milestones is reached. Permanent milestones are saved; temporary ones, such as a running event, are
// reached anew by their owners in every scene.
class UnlockManager : public Tracked {
 public:
  explicit UnlockManager(Container& container);

  void Setup(Callback<> onComplete);  // with the saved milestones
  bool SetupComplete() const { return _setupComplete; }
  bool PostSetupComplete() const { return _postSetupComplete; }  // the callback has run too
  void Clear();                                                  // all but the saved milestones

  void UnlockMilestone(const std::string& milestone);
  void UnlockMilestoneTemp(const std::string& milestone);
  void LockMilestone(const std::string& milestone);
  void LockTempMilestone(const std::string& milestone);
  std::vector<std::string> GetAllMilestones() const;  // the saved ones first

  // One count of one unlock, as a milestone gives or takes it.
  void UnlockDirect(const std::string& id);
  void LockDirect(std::string_view id);

  bool IsUnlocked(std::string_view id, bool emptyIsUnlocked) const;
  std::vector<UnlockData> GetUnlocksForMilestone(std::string_view milestone) const;
  std::optional<std::string> GetUnlockStringForID(std::string_view id) const;  // how one gets there, if there is a way

  Event<> OnSetupComplete;
  Event<const std::string&> OnUnlock;  // not for what is reached before all is set up
  Event<const std::string&> OnMilestoneAdded, OnPermanentMilestoneAdded;

 private:
  void ReportUnknownDisplayTypes() const;
  void ProcessMilestoneAdd(const std::string& milestone);
  void ProcessMilestoneRemove(const std::string& milestone);

  DatabaseManager& _databaseManager;
  GameServerData& _gameServerData;
  ILocalisationManager& _localisationManager;
  const ApplicationSettings& _applicationSettings;
  std::map<std::string, int32_t, std::less<>> _unlocks;  // how many reached milestones open each
  std::vector<std::string> _tempMilestones;
  bool _setupComplete = false, _postSetupComplete = false;
};
