#include "engine/outside/phone/local/outbox.h"

#include <filesystem>
#include <set>

#include "engine/outside/files.h"

namespace {

std::string FreeName(const std::string& folder, const std::string& kind) {
  std::set<std::string> taken;
  std::error_code noFolder;
  for (const auto& entry : std::filesystem::directory_iterator(folder, noFolder)) taken.insert(entry.path().stem());
  for (int number = 1;; ++number)
    if (const std::string name = kind + '-' + std::to_string(number); !taken.contains(name)) return name;
}

}  // namespace

void Outbox::Put(std::string kind, std::vector<File> files, Callback<bool> isWritten) {
  if (!_writer) _writer.emplace();
  _writer->Add(
      [folder = Files::DataFolder() + "/outbox", kind = std::move(kind), files = std::move(files)] {
        const std::string path = folder + '/' + FreeName(folder, kind);
        for (const File& file : files) Files::Write(path + file.Extension, file.Content);
      },
      [isWritten = std::move(isWritten)](const std::exception_ptr& error) { isWritten(!error); });
}
