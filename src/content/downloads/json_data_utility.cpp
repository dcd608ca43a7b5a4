/*
 * Reads and writes whole texts, in the data folder or from the packed resources, and turns file
 * errors into a log entry and an empty or false answer. The calls that take an asset name for the
 * data folder only build the path and hand over to LoadFromFile or SaveToFile, so errors are
 * handled in those two.
 */
#include "content/downloads/json_data_utility.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/log/stack_trace.h"
#include "engine/outside/files.h"
#include "engine/outside/packed_files.h"

namespace {

std::string DataPath(std::string_view assetName) { return Files::DataFolder() + "/" + std::string(assetName); }

// The message must hold {0}, where the path is put in.
void LogFailure(std::string_view message, const std::string& path, const FileError& error) {
  Log::Plain(Format(message, {path}));
  Log::Plain(error.what());
  Log::Plain(StackTrace::Of(error));
}

}  // namespace

std::optional<std::string> JsonDataUtility::LoadFromFile(const std::string& path) {
  try {
    // A missing file is no exception here: Read answers with nothing, and only that case gets the
    // message below. Callers see the same empty result for both.
    auto text = Files::Read(path);
    if (!text) Log::Plain(Format("File does not exist at {0}", {path}));
    return text;
  } catch (const FileError& error) {
    LogFailure("Error loading from file: {0}", path, error);
    return std::nullopt;
  }
}

std::optional<std::string> JsonDataUtility::LoadFromPersistentDataPath(std::string_view assetName) {
  return LoadFromFile(DataPath(assetName));
}

std::optional<std::string> JsonDataUtility::LoadFromResources(std::string_view assetName) {
  const SharedBytes text = PackedFiles::Resources()->Read(assetName);
  if (!text) {
    Log::Plain(Format("Error loading asset from resources: {0}", {assetName}));
    return std::nullopt;
  }
  Log::Plain(Format("{0} loaded from resources.", {assetName}));
  // Copied into a string of its own, so the result doesn't depend on how long the packed bytes
  // live.
  return std::string(text.View());
}

bool JsonDataUtility::SaveToFile(const std::string& path, std::string_view contents) {
  try {
    Files::Write(path, contents);
    return true;
  } catch (const FileError& error) {
    LogFailure("Error writing to file: {0}", path, error);
    return false;
  }
}

bool JsonDataUtility::SaveToPersistentDataPath(std::string_view assetName, std::string_view contents) {
  return SaveToFile(DataPath(assetName), contents);
}

// Called by the templates in the header, which thereby need no logging include.
void JsonDataUtility::ReportUnreadable(std::string_view reason) {
  Log::Warning("A data text can't be read: " + std::string(reason));
}
