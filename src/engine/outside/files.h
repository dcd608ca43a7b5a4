#pragma once
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

// Files on this device. Writing never leaves half a file behind: the text is written beside, flushed
// and renamed. A file may be written from any thread, but only from one at a time.
namespace Files {

// Where the game keeps what it stores, without a slash at the end: the user's data folder
// ($XDG_DATA_HOME/sanctuary) unless the program's option names another one.
const std::string& DataFolder();
void SetDataFolder(std::string folder);

// Where this user's settings of the machine lie ($XDG_CONFIG_HOME/sanctuary), whatever the data folder.
std::string ConfigurationFolder();

void MakePrivate(const std::string& folder);  // nobody else enters it, unless all share it, as /tmp; made if missing

enum class Access { Normal, Private };  // private: for this user only, as all that lies in the data folder

// A folder counts as no file where one is read, and makes way where a private one is written.
bool Exists(const std::string& path);
std::optional<std::string> Read(const std::string& path);  // empty when there is no such file
void Write(const std::string& path, std::string_view text, Access access = Access::Normal);  // makes missing folders
bool Delete(const std::string& path);   // false when there was none
void MakeWay(const std::string& path);  // for one: a folder there, or a link that leads nowhere, gets another name

}  // namespace Files

// The system refused to read, write or delete; the text names the path and the reason.
class FileError : public std::runtime_error {
  using runtime_error::runtime_error;
};
