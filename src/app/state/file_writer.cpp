/*
 * Hands each text to a background job that writes it and notes success in a flag shared with the
 * completion callback. The flag starts as false, so a write that throws reports failure without
 * further code.
 */
#include "app/state/file_writer.h"

#include <memory>

#include "engine/core/log/log.h"
#include "engine/outside/files.h"

void FileWriter::Write(std::string path, std::string text, std::function<void(bool isWritten)> done) {
  if (!_jobs) _jobs.emplace();
  const auto isWritten = std::make_shared<bool>(false);
  const auto job = [path = std::move(path), text = std::move(text), isWritten] {
    try {
      Files::Write(path, text);
      *isWritten = true;
    } catch (const FileError& error) {
      Log::Advise(error.what(), LogLevel::Error);
    }
  };
  _jobs->Add(job, [isWritten, done = std::move(done)](const std::exception_ptr&) { done(*isWritten); });
}
