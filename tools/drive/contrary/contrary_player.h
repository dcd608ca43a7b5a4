#pragma once
#include <memory>
#include <string>
#include <vector>

#include "tools/drive/keeper/visit.h"

class Character;

// Somebody who does the next sensible thing before the game asks for it. Between the guided steps they follow the
// habits of their character. When a step lasts for long they only do what the hand shows: where that leads nowhere for
// minutes, the game has a dead end.
//
//   ContraryPlayer(script, character, diary).LookIn();
class ContraryPlayer {
 public:
  ContraryPlayer(Script& script, Character& character, Diary& diary)
      : _script(script), _character(character), _diary(diary) {}

  void LookIn();  // one run of the program, until they leave; throws where they are stuck, with how they got there
  static bool HasLearntAll();

 private:
  void Arrive();
  void BeginAnew();
  void Act();
  void DoAsTheyLike();
  void DoAsShown();
  bool DoWhatIsDue();
  bool GoHome();
  void GetReadyToLeave();
  void Watch();
  std::string Describe();

  Script& _script;
  Character& _character;
  Diary& _diary;
  std::optional<Visit> _visit;  // since they last did as they liked
  std::vector<std::unique_ptr<Activity>> _activities;
  std::vector<std::string> _deeds;  // before that
  std::string _step;
  double _stepBegan = 0, _followed = 0;  // seconds
  bool _isFollowing = false;
};
