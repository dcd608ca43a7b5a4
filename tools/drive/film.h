#pragma once
#include <string>
#include <vector>

#include "engine/draw/picture.h"
#include "engine/sound/sounds.h"
#include "tools/drive/script.h"

// What a player sees and hears, to look at afterwards: from each touch on a strip of pictures, the sound as it was
// mixed, and a diary of what was heard, what came late, stood still or flashed.
//
//   Film film(script, "/tmp/film");  // writes 001.png ..., diary.txt and sound.wav there, until it ends
class Film : public Tracked {
 public:
  Film(Script& script, std::string folder);
  ~Film();

 private:
  void TakeFrame();
  void WatchFingers();
  void BeginStrip(Vector2 finger, const std::string& touched);
  void NoteSounds();
  void ExtendStrip();
  void EndStrip();
  void Compare();
  void NoteAnswer();
  void Note(const std::string& text);

  Script& _script;
  std::string _folder, _diary;
  double _time = 0, _movedAt = 0;
  Picture _now, _before, _earlier;
  std::vector<StereoFrame> _sound;
  std::vector<Sounds::Heard> _begun;  // in this frame

  std::size_t _fingers = 0;
  int32_t _strips = 0;
  double _sinceTouch = 0;
  Vector2Int _finger;  // where it touched, in the pictures
  bool _isAnswered = true, _isHeard = true;
  std::vector<Picture> _strip;
};
