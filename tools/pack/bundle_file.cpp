#include "bundle_file.h"

#include <zip.h>

#include <memory>
#include <mutex>

#include "engine/core/log/errors.h"

namespace {

// Sounds and fonts are used where they lie in the file; the others shrink to a half or less.
bool IsStoredAsItIs(std::string_view name) {
  return name.ends_with(".ogg") || name.ends_with(".ttf") || name.ends_with(".otf") || name.ends_with(".ttc");
}

// The library's first call fills tables that a second one at the same time would read half full.
zip_t* OpenArchive(const std::filesystem::path& path) {
  static std::mutex mutex;
  const std::lock_guard lock(mutex);
  return zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
}

}  // namespace

void WriteBundle(const std::filesystem::path& path, const std::map<std::string, std::string>& files) {
  constexpr int BestCompression = 9;
  std::unique_ptr<zip_t, decltype(&zip_discard)> archive(OpenArchive(path), zip_discard);
  bool isGood = archive != nullptr;
  for (const auto& [name, text] : files) {
    if (!isGood) break;
    zip_source_t* source = zip_source_buffer(archive.get(), text.data(), text.size(), 0);
    const zip_int64_t index = zip_file_add(archive.get(), name.c_str(), source, ZIP_FL_ENC_UTF_8);
    const bool isStored = IsStoredAsItIs(name);
    isGood = index >= 0 && zip_file_set_dostime(archive.get(), index, 0, 0x21, 0) == 0 &&
             zip_set_file_compression(archive.get(), index, isStored ? ZIP_CM_STORE : ZIP_CM_DEFLATE,
                                      isStored ? 0 : BestCompression) == 0;
  }
  if (!isGood || zip_close(archive.get()) != 0)
    throw InvalidDataError("The bundle " + path.string() + " can't be written");
  archive.release();  // closed
}
