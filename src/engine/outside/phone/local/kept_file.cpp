/*
 * A change sets a flag, the end of the frame turns the record into text, and a background job
 * writes it. A file that can't be read is logged and doesn't stop the program.
 */
#include "engine/outside/phone/local/kept_file.h"

#include "engine/core/run/frame.h"
#include "engine/outside/files.h"

KeptFile::KeptFile(const std::string& name, const std::function<void(const std::string&)>& read,
                   std::function<std::string()> toText)
    : _path(Files::DataFolder() + "/" + name), _toText(std::move(toText)) {
  try {
    if (const auto text = Files::Read(_path)) read(*text);
  } catch (const std::exception& error) {
    Log::Warning(_path + ": " + error.what());
  }
}

KeptFile::~KeptFile() {
  if (_hasChanged) Write();
}

void KeptFile::NoteChange() {
  // The flag is set even during a write, whose completion then starts another one.
  if (std::exchange(_hasChanged, true) || _isWriting) return;
  Frame::Tasks().After(*this, EndOfFrame(), [this] { Write(); });
}

void KeptFile::Write() {
  _hasChanged = false;
  _isWriting = true;
  if (!_writer) _writer.emplace();
  // The text is made here, before the job starts, so the job never touches the record.
  const auto write = [path = _path, text = _toText()] {
    try {
      Files::Write(path, text);
    } catch (const FileError& error) {
      Log::Advise(error.what());
    }
  };
  _writer->Add(write, [this](const std::exception_ptr&) {
    _isWriting = false;
    if (_hasChanged) Write();
  });
}
