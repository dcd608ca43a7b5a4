#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/core/run/container.h"

class CommandManager;
class GameServerData;
class TimeManager;

// The developers' commands in the sanctuary: time, money, items and donations. Every build has them, for e-mails run
// them too. A missing word or a bad number throws; IDs and signs aren't checked.
//
//   command givesc 500                   a line of build/drive
class DebugCommands : public Tracked {
 public:
  using Words = std::vector<std::string>;  // the command's own first

  explicit DebugCommands(Container& container);
  void AddCommand(const std::string& name, std::function<void(const Words&)> handler, std::string_view help);

 private:
  void SetupCommands();
  void AddTimeCommands();
  void AddGiftCommands();
  void AddRewardCommands();
  void AddDonationCommands();

  Container& _container;
  CommandManager& _commandManager;
  GameServerData& _gameServerData;
  TimeManager& _timeManager;
};
