/*
 * Reads zip files in place: the file is mapped, its index is parsed once at opening, and assets
 * are located and unpacked only on Read. Every offset taken from the file is compared with its
 * bounds before use, and a mismatch throws. After opening nothing in a Bundle changes, and Read
 * keeps its working data local, so threads needn't take turns. Stored assets point into the
 * mapping and share its ownership, while deflated ones get memory of their own.
 */
#include "engine/outside/bundle.h"

#include <fcntl.h>
#include <libdeflate.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>

#include "engine/core/log/errors.h"
#include "engine/outside/files.h"

// Not libzip: that reads through one position in the file, so that two threads would have to take
// turns, and copies what could be used where it lies.

namespace {

constexpr uint32_t EndOfIndex = 0x06054b50, IndexEntry = 0x02014b50, AssetHeader = 0x04034b50;
constexpr std::size_t EndOfIndexSize = 22, IndexEntrySize = 46, AssetHeaderSize = 30;
constexpr std::size_t MostDeflated = 1032;  // no byte can stand for more

// Lowest byte first: 0x34 0x12 gives 0x1234. The cast to uint8_t keeps bytes from 0x80 up from
// being extended with their sign. The caller makes sure that the position lies in range.
uint32_t Number(std::string_view bytes, std::size_t position, int size) {
  uint32_t number = 0;
  for (int i = 0; i < size; ++i) number |= static_cast<uint32_t>(static_cast<uint8_t>(bytes[position + i])) << (8 * i);
  return number;
}
uint32_t Long(std::string_view bytes, std::size_t position) { return Number(bytes, position, 4); }
uint32_t Short(std::string_view bytes, std::size_t position) { return Number(bytes, position, 2); }

SharedBytes Map(const std::string& path) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  struct stat about;
  if (file < 0 || fstat(file, &about) != 0) {
    // Taken before close, which may overwrite errno.
    const std::string reason = std::strerror(errno);
    if (file >= 0) close(file);
    throw FileError("Can't open " + path + ": " + reason);
  }
  const std::size_t size = static_cast<std::size_t>(about.st_size);
  // mmap refuses a length of 0, so an empty file is treated like a failed mapping.
  void* start = size > 0 ? mmap(nullptr, size, PROT_READ, MAP_PRIVATE, file, 0) : MAP_FAILED;
  // The mapping outlives the descriptor; it is undone when the last owner of the bytes lets go.
  close(file);
  if (start == MAP_FAILED) throw InvalidDataError("Not a bundle: " + path);
  return {{static_cast<const char*>(start), size},
          std::shared_ptr<const void>(start, [size](const void* mapped) { munmap(const_cast<void*>(mapped), size); })};
}

// Changes ASCII letters only, so the bytes of other UTF-8 letters stay whole and the locale
// doesn't matter.
std::string WithoutCase(std::string_view name) {
  std::string lower(name);
  for (char& letter : lower)
    if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
  return lower;
}

// Without a slash, rfind gives npos, and adding 1 wraps to 0: the whole name.
std::string_view WithoutFolder(std::string_view name) { return name.substr(name.rfind('/') + 1); }

std::string_view WithoutExtension(std::string_view name) {
  const std::size_t dot = name.rfind('.');
  // A dot in a folder is no extension: "v1.2/readme" stays, "a/b.png" becomes "a/b".
  return dot == name.npos || name.find('/', dot) != name.npos ? name : name.substr(0, dot);
}

struct DecompressorEnd {
  void operator()(libdeflate_decompressor* decompressor) const { libdeflate_free_decompressor(decompressor); }
};

}  // namespace

std::shared_ptr<const Bundle> Bundle::Open(const std::string& path) { return Open(Map(path), path); }

// The bundle is handed out only after its index has been read in full; if that throws, nobody gets
// a half-filled one.
std::shared_ptr<const Bundle> Bundle::Open(SharedBytes file, const std::string& name) {
  const std::shared_ptr<Bundle> bundle(new Bundle(std::move(file), name));
  bundle->ReadIndex();
  return bundle;
}

void Bundle::ReadIndex() {
  const std::string_view file = _file;
  if (file.size() < EndOfIndexSize) ThrowDamaged("it has no index");
  // Searches backwards from the last place where the end record fits. A comment's length has 16
  // bits, so the search gives up after 0xffff bytes.
  std::size_t end = file.size() - EndOfIndexSize;
  while (Long(file, end) != EndOfIndex)  // behind it stands a comment at most
    if (end-- == 0 || file.size() - end > EndOfIndexSize + 0xffff) ThrowDamaged("it has no index");

  std::size_t entry = Long(file, end + 16);
  for (uint32_t count = Short(file, end + 10); count > 0; --count) {
    if (entry + IndexEntrySize > end || Long(file, entry) != IndexEntry) ThrowDamaged("its index is cut off");
    const std::size_t nameSize = Short(file, entry + 28);
    // An entry is 46 bytes followed by its name, extra field and comment: with a name of 12 and
    // nothing else, the next begins 58 bytes on.
    const std::size_t next = entry + IndexEntrySize + nameSize + Short(file, entry + 30) + Short(file, entry + 32);
    if (next > end) ThrowDamaged("its index is cut off");
    const uint32_t method = Short(file, entry + 10);
    if (method != 0 && method != 8) ThrowDamaged("it is compressed in an unknown way");
    Add(file.substr(entry + IndexEntrySize, nameSize),
        {Long(file, entry + 16), Long(file, entry + 20), Long(file, entry + 24), Long(file, entry + 42), method == 8});
    entry = next;
  }
}

void Bundle::Add(std::string_view name, const Asset& asset) {
  if (name.ends_with('/')) return;
  const std::string lower = WithoutCase(name);
  // A full name replaces whatever held that key, while a shortened one takes only a free key. Of
  // "a/x.png" and "b/x.png", "x.png" finds the first, until an asset with exactly that name comes.
  // The index stored is the position that the push_back below fills, so names and assets must grow
  // together.
  _index.insert_or_assign(lower, _assets.size());
  for (const std::string_view shorter :
       {WithoutExtension(lower), WithoutFolder(lower), WithoutFolder(WithoutExtension(lower))})
    _index.try_emplace(std::string(shorter), _assets.size());
  _names.emplace_back(name);
  _assets.push_back(asset);
}

const Bundle::Asset* Bundle::Find(std::string_view name) const {
  const auto found = _index.find(WithoutCase(name));
  return found == _index.end() ? nullptr : &_assets[found->second];
}

SharedBytes Bundle::Read(std::string_view name) const {
  const Asset* asset = Find(name);
  if (!asset) return {};
  const std::string_view file = _file;
  const std::size_t header = asset->header;
  if (header + AssetHeaderSize > file.size() || Long(file, header) != AssetHeader) ThrowDamaged(name);
  // The asset's own header has its own lengths for name and extra field, which may differ from
  // those in the index.
  const std::size_t start = header + AssetHeaderSize + Short(file, header + 26) + Short(file, header + 28);
  // Tests the claimed size before memory is taken for it: 100 packed bytes can't stand for 200000,
  // as 200000 / 1032 is 193.
  if (start + asset->packedSize > file.size() || asset->size / MostDeflated > asset->packedSize) ThrowDamaged(name);
  const std::string_view packed = file.substr(start, asset->packedSize);

  if (!asset->isDeflated) {
    if (packed.size() != asset->size) ThrowDamaged(name);
    return {packed, _file.Owner()};
  }

  const auto text = std::make_shared<std::string>(asset->size, '\0');
  const std::unique_ptr<libdeflate_decompressor, DecompressorEnd> decompressor(libdeflate_alloc_decompressor());
  // Without a place for the actual size, libdeflate reports success only if the output fills the
  // buffer exactly.
  if (libdeflate_deflate_decompress(decompressor.get(), packed.data(), packed.size(), text->data(), text->size(),
                                    nullptr) != LIBDEFLATE_SUCCESS ||
      libdeflate_crc32(0, text->data(), text->size()) != asset->crc)
    ThrowDamaged(name);
  return SharedBytes(text);
}

void Bundle::ThrowDamaged(std::string_view what) const {
  throw InvalidDataError("The bundle " + _name + " is damaged: " + std::string(what));
}
