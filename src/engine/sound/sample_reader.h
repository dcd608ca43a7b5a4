#pragma once
#include <cstdint>
#include <memory>
#include <span>

#include "engine/core/data/shared_bytes.h"

struct OggVorbis_File;

// One moment of a sound, for both ears.
struct StereoFrame {
  float Left = 0, Right = 0;
};

// Decodes a sound file piece by piece. Opening one takes a tenth of a millisecond, decoding less than a
// hundredth of the time that the sound lasts, so everything is decoded while it plays.
class SampleReader {
 public:
  static constexpr int Rate = 44'100;  // frames a second, of all files

  explicit SampleReader(SharedBytes file);  // throws InvalidDataError
  ~SampleReader();

  int64_t Length() const { return _length; }    // in frames
  std::size_t Read(std::span<StereoFrame> to);  // fewer than asked for only at the end
  void Seek(int64_t frame);

 private:
  struct Source;
  std::unique_ptr<Source> _source;
  std::unique_ptr<OggVorbis_File, void (*)(OggVorbis_File*)> _decoder;
  int64_t _length;
};
