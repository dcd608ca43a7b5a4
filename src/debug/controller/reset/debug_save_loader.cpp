/*
 * Replaces the running game with one of the stored saves, found by name. A save without an event
 * is loaded as it stands. One made during an event is first rewritten: a suitable run is picked
 * from the calendar, the event's data is renamed to it, the clock is set, and the dates in the
 * JSON are shifted to match.
 */
#include "debug/controller/reset/debug_save_loader.h"

#include <regex>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "debug/controller/reset/game_replacer.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "events/core/lt_event_manager.h"

namespace {

// Also those in the events' own JSON. A date that means "never" has fewer digits, or more.
std::string MoveDates(const std::string& json, TimeSpan span) {
  // The optional backslash also finds keys inside JSON that is itself stored as a string. The
  // first group is kept as it was and the digits alone are replaced: with 5 ticks,
  // 638000000000000000 becomes 638000000000000005.
  static const std::regex date(R"((_iDT\\?": ?)(\d{18})\b)");
  std::string moved;
  auto rest = json.begin();
  for (std::smatch match; std::regex_search(rest, json.end(), match, date); rest = match[0].second)
    moved.append(rest, match[1].second).append(std::to_string(std::stoll(match.str(2)) + span.Ticks));
  return moved.append(rest, json.end());
}

}  // namespace

std::vector<std::string> DebugSaveLoader::GetSaves() const {
  std::vector<std::string> names;
  for (const SaveFile& save : _saveFiles) names.push_back(save.Name);
  return names;
}

void DebugSaveLoader::LoadSave(std::string_view saveName) {
  if (!_container.Get<ApplicationSettings>().EnableDeveloperFeatures) return Log::Warning("Dev tools disabled");
  const auto save = std::ranges::find(_saveFiles, saveName, &SaveFile::Name);
  if (save == _saveFiles.end()) return Log::Error(Format("Save not found with name '{0}'", {saveName}));
  try {
    _container.Get<GameReplacer>().Load(_container, save->Event.empty() ? save->Json : MoveIntoPresentRun(*save),
                                        GameReplacer::Then::Quit);
  } catch (const InvalidDataError& error) {
    Log::Error(Format("The save '{0}' can't be read: {1}", {saveName, error.what()}));
  }
}

// The run in which it was saved is long over. If the present one isn't half gone yet, the game's clock skips there.
std::string DebugSaveLoader::MoveIntoPresentRun(const SaveFile& save) const {
  const DateTime now = DateTime::UtcNow();
  const auto isPossible = [&](const LTEventScheduleData& run) {
    // A run's ID begins with the event's name, and more than two days of the run must be left.
    return run.ID.starts_with(save.Event) && run.EndTime > now.AddDays(2);
  };
  const auto schedule = _container.Get<LTEventManager>().Schedule();
  const auto runs = schedule ? schedule->GetItemsWhere(isPossible) : std::vector<LTEventScheduleData>();
  if (runs.empty()) throw InvalidDataError("The calendar has no run of " + save.Event);
  const LTEventScheduleData& run = *std::ranges::min_element(runs, {}, &LTEventScheduleData::StartTime);
  // In a run from day 0 to day 10, on day 2 this gives day 5, a skip of three days. On day 7 the
  // middle is past, so it stays at now and nothing is skipped.
  const DateTime moment = std::max(now, run.StartTime + TimeSpan((run.EndTime - run.StartTime).Ticks / 2));

  GameServerData game;
  game.FromJson(save.Json);
  auto& events = game.LTEventData.SerializedData;
  // Other events' data is dropped first, since the next line gives the run's ID to whatever
  // remains.
  std::erase_if(events, [&](const auto& event) { return !event.LTEventUniqueID.starts_with(save.Event); });
  for (LTEventServerDataStore& event : events) event.LTEventUniqueID = run.ID;
  // Assigned and not added, because the moment is measured from the real time: three days make
  // 259200 seconds, whatever the save had skipped before.
  game.GameplayData.CheatedTime = static_cast<float>((moment - now).TotalSeconds());
  // Measured from when the save was last played. The dates are moved in the finished text, so
  // those within the events' strings are reached too.
  return MoveDates(game.ToJson(), TimeSpan::FromDays((moment - game.ActiveBuffData.LastPlayedTime).Days()));
}
