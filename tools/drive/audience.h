#pragma once
#include <string>

#include "engine/core/run/lifetime.h"

class Object;
class Script;

// Sits through a story as a player does, by what the screen shows and by touches.
//
//   const std::string told = Audience(script, "21", "pictures/mack").HearOut();
class Audience : public Tracked {
 public:
  // A digit for each choice, the last of them from then on; and how the files of pictures begin, if it is to take any.
  explicit Audience(Script& script, std::string choices = "", std::string pictures = "");

  static bool IsOnStage();
  void WaitForStage();

  // These wait for the stage too, and answer with the lines, options, warnings and errors that have come.
  std::string Listen();              // until a tap or a choice is wanted
  std::string ListenUntilAChoice();  // until one is wanted, or the stage has gone
  std::string HearOut();             // until the stage has gone

 private:
  enum class Wanted { Nothing, Tap, Choice };
  Wanted PlayUntilWanted();
  void Watch();
  void Choose();
  void TapOn();
  void Tap(const Object& object);
  void Note(const std::string& text);
  void TakePicture();

  Script& _script;
  std::string _choices, _pictures;
  std::string _told, _line;
  int32_t _picturesTaken = 0;
  double _seconds = 0;
  double _showSeconds = 0;  // for which a title, a gift or a transformation has been on the screen
};
