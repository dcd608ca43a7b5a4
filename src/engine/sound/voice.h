#pragma once
#include <atomic>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "engine/sound/sample_reader.h"

// One line of sound: a sample, or a loop of several by turns, at a speed and a loudness. The main thread
// says how loud it shall be; the mixer decodes and adds it, on a thread of its own.
class Voice {
 public:
  struct Sample {
    std::string Name;
    SharedBytes File;
  };
  struct Loudness {
    float Left = 1, Right = 1;
    friend bool operator==(const Loudness&, const Loudness&) = default;
    friend Loudness operator*(Loudness a, float by) { return {a.Left * by, a.Right * by}; }
  };

  // With a speed of 2 it sounds an octave higher.
  Voice(std::vector<Sample> samples, bool loops, double speed)
      : _samples(std::move(samples)), _loops(loops), _speed(speed) {}

  // From the main thread. What hasn't begun yet begins as loud as it is told to be.
  enum class Then { GoOn, End };
  void SlideTo(Loudness loudness, float seconds, Then then = Then::GoOn);
  bool IsOver() const { return _isOver; }
  const std::string& CurrentSample() const { return _samples[_current].Name; }

  // From the mixer's thread. A loop that nobody hears waits.
  void AddTo(std::span<StereoFrame> mix);
  void Skip(double frames);  // the same without a listener

 private:
  struct Goal {
    Loudness loudness;
    float seconds = 0;
    Then then = Then::GoOn;
  };

  template <class Work>
  void Guard(const Work& work);
  void TakeGoal();
  void Slide(double frames);
  bool IsSilent() const { return _framesToGoal <= 0 && _now == Loudness{0, 0}; }

  SampleReader& Reader();
  void NextSample();
  void ReadAhead(std::size_t count);
  void Pass(double frames);

  const std::vector<Sample> _samples;
  const bool _loops;
  const double _speed;
  std::atomic<std::size_t> _current = 0;
  std::atomic<bool> _isOver = false;

  std::mutex _goalLock;
  std::optional<Goal> _newGoal;

  // The mixer's own.
  Goal _goal;
  Loudness _now{0, 0};
  double _framesToGoal = 0;
  bool _hasBegun = false;

  std::optional<SampleReader> _reader;
  int64_t _read = 0;                    // of the current sample
  bool _isReaderThere = true;           // where _read says
  std::vector<StereoFrame> _frames{1};  // the one before, the present one, and what comes next
  double _place = 0;                    // from the present one to the next
  int64_t _passed = 0;
};
