#pragma once
#include <memory>
#include <string>
#include <vector>

#include "tools/drive/keeper/visit.h"

// A player who isn't a person. It plays the real game by touches alone, as docs/economy.md assumes: five visits a day
// of eight minutes, in which it does what the game shows, and otherwise the first of its activities that is due. One
// run of the program is one visit; a Career plays one after the other.
//
//   std::cout << Keeper(script).LookIn();
class Keeper {
 public:
  explicit Keeper(Script& script) : _script(script) {}

  // From the title on; answers with a line about the visit. Throws where it is stuck, with what it last did.
  std::string LookIn();

 private:
  void Arrive();
  void LearnTheGame();
  void Stay();
  void DoAllThatIsDue();
  void CheckGame() const;
  void NoteLevel();
  void Leave();
  void WriteDeeds() const;
  std::string Summary() const;
  double Seconds() const;

  Script& _script;
  Diary _diary = Diary::Read();
  std::optional<Visit> _visit;
  std::vector<std::unique_ptr<Activity>> _activities;
  double _arrival = 0, _counted = 0, _idleSeconds = 0;
};
