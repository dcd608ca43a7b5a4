/*
 * Finds the user's folders and reads, replaces and deletes whole files with system calls. Write
 * goes through a second file in the same folder, which gets its mode, its text and a flush before
 * it is renamed over the old one; any failure on the way removes it and leaves the old file as it
 * was. Failures become a FileError with the text of errno, while a file that isn't there is an
 * ordinary result.
 */
#include "engine/outside/files.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <utility>

#include "engine/core/log/log.h"

namespace {

// Reads errno, so no other call that may change it can stand between the failure and this one.
[[noreturn]] void Throw(const char* action, const std::string& path) {
  throw FileError(std::string("Can't ") + action + " " + path + ": " + std::strerror(errno));
}

class Descriptor {
 public:
  explicit Descriptor(int number) : _number(number) {}
  Descriptor(const Descriptor&) = delete;
  ~Descriptor() {
    if (IsOpen()) close(_number);
  }
  operator int() const { return _number; }
  bool IsOpen() const { return _number >= 0; }
  // The number is forgotten before the result is known, so the destructor doesn't close it a
  // second time, when another thread may have been given the same number.
  bool Close() { return close(std::exchange(_number, -1)) == 0; }

 private:
  int _number;
};

std::string UserFolder(const char* variable, const char* belowHome) {
  // A relative path is passed over, as it would depend on the working folder.
  if (const char* folder = std::getenv(variable); folder && *folder == '/') return std::string(folder) + "/sanctuary";
  const char* home = std::getenv("HOME");
  if (!home || !*home) {
    const passwd* user = getpwuid(getuid());
    home = user ? user->pw_dir : "/tmp";
  }
  return std::string(home) + belowHome + "/sanctuary";
}

std::string& CurrentDataFolder() {
  // What ends with the program may still write there.
  static std::string& folder = *new std::string(UserFolder("XDG_DATA_HOME", "/.local/share"));
  return folder;
}

void WriteAll(int file, std::string_view text, const std::string& path) {
  // One call may take only a part: of 10 bytes with 4 written, 6 remain for the next round. An
  // interrupted call gives -1, which counts as 0 bytes, so the same text is tried again.
  while (!text.empty()) {
    const ssize_t written = write(file, text.data(), text.size());
    if (written < 0 && errno != EINTR) Throw("write", path);
    text.remove_prefix(static_cast<std::size_t>(std::max<ssize_t>(written, 0)));
  }
}

}  // namespace

const std::string& Files::DataFolder() { return CurrentDataFolder(); }

void Files::SetDataFolder(std::string folder) {
  while (folder.size() > 1 && folder.ends_with('/')) folder.pop_back();
  CurrentDataFolder() = std::move(folder);
}

std::string Files::ConfigurationFolder() { return UserFolder("XDG_CONFIG_HOME", "/.config"); }

void Files::MakePrivate(const std::string& folder) {
  std::error_code ignored;  // whoever writes into it says what is wrong
  std::filesystem::create_directories(folder, ignored);
  struct stat about;
  // Mode 0755 becomes 0700. A folder that is closed already, or has the sticky bit as /tmp with
  // 1777, stays as it is.
  if (stat(folder.c_str(), &about) != 0 || (about.st_mode & (S_IRWXG | S_IRWXO)) == 0 || about.st_mode & S_ISVTX)
    return;
  if (chmod(folder.c_str(), S_IRWXU) != 0)
    Log::Advise("Others can read what lies in " + folder + ": " + std::strerror(errno));
}

bool Files::Exists(const std::string& path) { return access(path.c_str(), F_OK) == 0; }

std::optional<std::string> Files::Read(const std::string& path) {
  const Descriptor file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
  if (!file.IsOpen()) {
    if (errno == ENOENT || errno == ENOTDIR) return std::nullopt;
    Throw("open", path);
  }
  std::string text;
  struct stat about;
  // The size only saves reallocations; the loop reads to the end whatever it says.
  if (fstat(file, &about) == 0) text.reserve(static_cast<std::size_t>(about.st_size));
  char buffer[65536];
  for (;;) {
    const ssize_t count = read(file, buffer, sizeof buffer);
    if (count == 0) return text;
    // A folder can be opened for reading, and only read refuses it.
    if (count < 0 && errno == EISDIR) return std::nullopt;
    if (count > 0)
      text.append(buffer, static_cast<std::size_t>(count));
    else if (errno != EINTR)
      Throw("read", path);
  }
}

void Files::Write(const std::string& path, std::string_view text, Access access) {
  const std::string folder = std::filesystem::path(path).parent_path().string();
  std::error_code error;
  if (!folder.empty()) std::filesystem::create_directories(folder, error);

  // In the same folder, as rename can't move a file to another file system.
  const std::string beside = path + ".new";
  if (path.starts_with(DataFolder() + "/")) access = Access::Private;
  const mode_t mode = access == Access::Private ? 0600 : 0644;
  Descriptor file(open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, mode));
  if (error) errno = error.value();  // why there is no such folder
  if (!file.IsOpen()) Throw("create", beside);
  try {
    // A killed run may have left one that others can read.
    if (access == Access::Private && fchmod(file, mode) != 0) Throw("protect", beside);
    WriteAll(file, text, beside);
    // The bytes must be on the disk before the new name is, or a power cut could leave an empty
    // file under it. Closing is checked too, as some file systems report a failed write only then.
    if (fsync(file) != 0 || !file.Close()) Throw("write", beside);
    if (access == Access::Private) MakeWay(path);  // elsewhere folders are the player's own
    if (rename(beside.c_str(), path.c_str()) != 0) Throw("replace", path);
  } catch (const FileError&) {
    unlink(beside.c_str());  // a full disk needs the room
    throw;
  }

  // Or a failing battery could bring the old file back.
  const Descriptor opened(open(folder.empty() ? "." : folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
  if (opened.IsOpen()) fsync(opened);
}

bool Files::Delete(const std::string& path) {
  if (unlink(path.c_str()) == 0) return true;
  if (errno == ENOENT || errno == ENOTDIR) return false;
  Throw("delete", path);
}

void Files::MakeWay(const std::string& path) {
  std::error_code ignored;  // whoever needs the place says what is wrong
  // The link itself is looked at here, so one that leads nowhere counts as taken. The check for a
  // regular file below follows links, so a link to a file stays in place.
  const auto isTaken = [&](const std::string& name) {
    return std::filesystem::exists(std::filesystem::symlink_status(name, ignored));
  };
  if (!isTaken(path) || std::filesystem::is_regular_file(path, ignored)) return;
  std::string aside;
  for (int number = 1; aside.empty() || isTaken(aside); ++number) aside = path + ".aside-" + std::to_string(number);
  std::filesystem::rename(path, aside, ignored);
}
