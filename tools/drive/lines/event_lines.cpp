// The events of the calendar. `--events LoginBonus` keeps the other kinds out of the way.
#include "app/time/time_manager.h"
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "events/core/lt_event_manager.h"
#include "tools/drive/script.h"
#include "ui/hud/button_manager.h"

namespace {

Container& Services() { return Scenes::Current().GetContainer(); }
DateTime Now() { return Services().Get<TimeManager>().GetTime(); }
// Shifts the clock by what the game's own time still lacks, so a difference between the two clocks
// stays as it is. With the game at 12:00:00 and a moment of 15:00:00, it goes on by 3 hours and 1
// second; the extra second puts the moment surely behind.
void MoveClockPast(DateTime moment) { DateTime::SetUtcNow(DateTime::UtcNow() + (moment.AddSeconds(1) - Now())); }

// Asks before the first frame, so nothing runs if it holds already. The limit is counted in the
// script's steps, not by a clock on the wall, and going over it throws the given text.
void RunUntil(Script& script, const std::function<bool()>& holds, const std::string& otherwise) {
  constexpr double Longest = 5;
  for (double passed = 0; !holds(); passed += script.Step()) {
    if (passed > Longest) throw InvalidOperationError(otherwise);
    script.RunFrame();
  }
}

// The manager may need some frames after its scene has opened, so each line that uses it comes
// through here.
LTEventManager& ReadyManager(Script& script) {
  RunUntil(script, [] { return Services().Get<LTEventManager>().IsReady(); }, "This scene has no events");
  return Services().Get<LTEventManager>();
}

std::string BeginNextRun(Script& script, const std::string& row) {
  LTEventManager& manager = ReadyManager(script);
  std::optional<LTEventScheduleData> next;
  // The earliest run that is still to come; one that has already started is passed over. It is
  // copied, so it doesn't depend on the schedule once the clock moves.
  for (const LTEventScheduleData& run : manager.Schedule()->GetItems())
    if (run.ID.starts_with(row) && run.StartTime >= Now() && (!next || run.StartTime < next->StartTime)) next = run;
  if (!next) throw InvalidOperationError("The schedule has no run of " + row + " to come");
  // The clock goes first, so that the run's time has come when the notice board is unlocked and
  // the event started.
  MoveClockPast(next->StartTime);
  Services().Get<ButtonManager>().UnlockButton(ButtonIDs::NOTICEBOARD, true);
  manager.StartFreshLTEvent(next->ID);
  // The id is answered only once the manager knows the event, so the next line of a script can
  // rely on it.
  RunUntil(script, [&] { return static_cast<bool>(manager.GetLTEvent(next->ID)); }, next->ID + " hasn't begun");
  return next->ID;
}

void EndRun(Script& script, const std::string& row) {
  LTEventManager& manager = ReadyManager(script);
  // Only the first match is ended. The function returns from inside the loop, because the frame
  // that notices the end may change the very list that is being walked.
  for (const Handle<LTEventBase>& event : manager.CurrentLTEvents) {
    if (!event->UniqueID().starts_with(row)) continue;
    MoveClockPast(manager.Schedule()->GetItem(event->UniqueID())->EndTime);
    return script.RunFrame();
  }
  throw InvalidOperationError(row + " isn't running");
}

std::string ListEvents(Script& script) {
  std::vector<std::string> lines;
  for (const Handle<LTEventBase>& event : ReadyManager(script).CurrentLTEvents)
    lines.push_back(event->UniqueID() + " " + event->SerializeServerData());
  return Join(lines, "\n");
}

void AddEventLines(Script& script) {
  script.Add("event", "ROW", "moves the clock to the next run whose id begins so, and starts it whatever it requires",
             [&script](const Words& words) { return BeginNextRun(script, words[0]); });
  script.Add("endevent", "ROW", "moves the clock past the end of the running event whose id begins so",
             [&script](const Words& words) { EndRun(script, words[0]); });
  script.Add("events", "", "those that run, with what they would save",
             [&script](const Words&) { return ListEvents(script); });
}

const Script::Lines eventLines(AddEventLines);

}  // namespace
