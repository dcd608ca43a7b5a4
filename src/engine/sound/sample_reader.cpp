/*
 * Decodes an Ogg Vorbis file that lies in memory, through vorbisfile. The constructor opens the
 * decoder over a Source, whose callbacks play the part of a file on disk, and throws for what it
 * can't take; after that Read and Seek share the decoder's one position. The decoder keeps a raw
 * pointer to the Source, so _source is declared before _decoder and is destroyed after it.
 */
#include "engine/sound/sample_reader.h"

#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <cstring>

#include "engine/core/log/errors.h"

struct SampleReader::Source {
  SharedBytes file;
  std::size_t at = 0;

  static std::size_t Read(void* to, std::size_t size, std::size_t count, void* source) {
    auto& [file, at] = *static_cast<Source*>(source);
    // Never wraps below zero: Seek keeps `at` within the file, and a read is cut to what is left.
    const std::size_t read = std::min(size * count, file.View().size() - at);
    std::memcpy(to, file.View().data() + at, read);
    at += read;
    return read / size;
  }
  static int Seek(void* source, ogg_int64_t offset, int from) {
    auto& [file, at] = *static_cast<Source*>(source);
    const auto size = static_cast<ogg_int64_t>(file.View().size());
    const ogg_int64_t place = offset + (from == SEEK_SET ? 0 : from == SEEK_CUR ? static_cast<ogg_int64_t>(at) : size);
    // The very end is a valid place: vorbisfile goes there to learn the size.
    if (place < 0 || place > size) return -1;
    at = static_cast<std::size_t>(place);
    return 0;
  }
  static long Tell(void* source) { return static_cast<long>(static_cast<Source*>(source)->at); }
};

SampleReader::SampleReader(SharedBytes file)
    : _source(new Source{std::move(file)}), _decoder(nullptr, [](OggVorbis_File* decoder) {
        ov_clear(decoder);
        delete decoder;
      }) {
  auto decoder = std::make_unique<OggVorbis_File>();
  // There is no close callback, as _source owns the bytes and ov_clear mustn't free them.
  const ov_callbacks callbacks{&Source::Read, &Source::Seek, nullptr, &Source::Tell};
  if (ov_open_callbacks(_source.get(), decoder.get(), nullptr, 0, callbacks) != 0)
    throw InvalidDataError("This is no Ogg Vorbis file");
  // Only an opened decoder gets the deleter that calls ov_clear; after a failed opening vorbisfile
  // has cleared up by itself.
  _decoder.reset(decoder.release());
  const vorbis_info& info = *ov_info(_decoder.get(), -1);
  if (info.rate != Rate || info.channels > 2)
    throw InvalidDataError("A sound has one or two channels of 44,100 samples a second");
  _length = ov_pcm_total(_decoder.get(), -1);
  if (_length <= 0) throw InvalidDataError("This sound is empty");
}

SampleReader::~SampleReader() = default;

std::size_t SampleReader::Read(std::span<StereoFrame> to) {
  std::size_t read = 0;
  while (read < to.size()) {
    float** channels;
    int stream;
    // One call may give fewer frames than asked for, so the loop goes on until `to` is full or the
    // sound ends.
    const long count = ov_read_float(_decoder.get(), &channels, static_cast<int>(to.size() - read), &stream);
    if (count == 0) break;
    if (count < 0) throw InvalidDataError("This sound is damaged");
    const float* const left = channels[0];
    // With one channel this is channel 0 again, so both ears hear the same.
    const float* const right = channels[ov_info(_decoder.get(), -1)->channels - 1];
    for (long i = 0; i < count; ++i) to[read++] = {left[i], right[i]};
  }
  return read;
}

void SampleReader::Seek(int64_t frame) {
  if (ov_pcm_seek(_decoder.get(), frame) != 0) throw InvalidDataError("This sound is damaged");
}
