/*
 * Fills the packed schedule with the runs around now and serves it encrypted, or else the manifest
 * with hashes that fit this text. Either request builds the schedule anew and keeps nothing, so a
 * manifest and a schedule fetched one after the other agree only while the runs stay the same.
 */
#include "backend/event_schedule_files.h"

#include "backend/api_call.h"
#include "content/downloads/encryption_manager.h"
#include "engine/outside/crypto.h"

namespace {

constexpr std::string_view ScheduleName = "EventScheduleData", ScheduleFile = "EventScheduleData.json",
                           ManifestFile = "_manifest.json";

// The hash md5enc comes from another call of Encrypt than the one whose result is served, so equal
// text has to give equal bytes.
std::string WithHashes(const Document& manifest, const std::string& schedule) {
  std::vector<std::string> items;
  for (const Document& item : manifest["Items"].Items()) {
    ApiRecord record(item);
    if (item["file"].AsText() == ScheduleName)
      record.Set("md5", Crypto::Md5(schedule)).Set("md5enc", Crypto::Md5(EncryptionManager::Encrypt(schedule)));
    items.push_back(record.ToJson());
  }
  return ApiRecord(manifest).SetJson("Items", ToJsonList(items)).ToJson();
}

}  // namespace

std::optional<ServerReply> EventScheduleFiles::Read(std::string_view path, int64_t now) const {
  // "v7/EventScheduleData.json" gives the folder "v7/". Without a slash, npos + 1 wraps round to 0
  // and the folder is empty.
  const std::string folder(path.substr(0, path.rfind('/') + 1));
  const std::string_view name = path.substr(folder.size());
  if (name != ScheduleFile && name != ManifestFile) return std::nullopt;
  const auto schedule = ReadPacked(folder + std::string(ScheduleFile));
  const auto manifest = schedule ? ReadPacked(folder + std::string(ManifestFile)) : std::nullopt;
  if (!manifest) return std::nullopt;
  const std::string runs = WithRuns(*schedule, now);
  return ServerReply{.Body = EncryptionManager::Encrypt(name == ScheduleFile ? runs : WithHashes(*manifest, runs)),
                     .Type = "application/octet-stream"};
}

std::optional<Document> EventScheduleFiles::ReadPacked(const std::string& path) const {
  ServerReply file = _content.Read(path, "");
  file.ReadFile();
  return Document::TryParse(EncryptionManager::Decrypt(file.Body).value_or(""));
}

std::string EventScheduleFiles::WithRuns(const Document& schedule, int64_t now) const {
  const std::vector<Document>& rows = schedule["_items"].Items();
  std::vector<std::string> runs;
  for (const Authored::EventCycle& event : _events)
    for (const Authored::EventCycle::Run& run : event.Around(now)) {
      const auto row = std::ranges::find(rows, run.Row, [](const Document& known) { return known["ID"].AsText(); });
      // The authored events may name a row that this content lacks; that run is left out. A row
      // without a run isn't served at all, and one with two runs is served twice.
      if (row == rows.end()) continue;
      runs.push_back(ApiRecord(*row)
                         .Set("ID", run.ID)
                         .Set("preStartUnixTimestamp", run.Start)
                         .Set("startUnixTimestamp", run.Start)
                         .Set("endUnixTimestamp", run.End)
                         .ToJson());
    }
  return ApiRecord(schedule).SetJson("_items", ToJsonList(runs)).ToJson();
}
