#pragma once
#include "engine/core/data/document.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_analytics_service.h"
#include "events/core/lt_event_manager.h"
#include "tests/game/game_fixture.h"

// The game with some kinds of events in its calendar (backend/content/events.json), and no others:
//
//   struct JigsawTest : EventTest { JigsawTest() : EventTest({"Jigsaw"}) {} };
//   const std::string id = Play("enter", "event JigsawA");  // its next run has just begun
//   Play("tap NoticeBoardButton", ..., "endevent Jigsaw");
class EventTest : public GameTest {
 protected:
  explicit EventTest(std::vector<std::string> kinds) : GameTest(Program::FirstScene, std::move(kinds)) {}

  template <class Kind>
  static Kind& Running(const std::string& id) {
    return dynamic_cast<Kind&>(*Get<LTEventManager>().GetLTEvent(id));
  }
  static std::vector<std::string> RunningIDs() {
    std::vector<std::string> ids;
    for (const auto& event : Get<LTEventManager>().CurrentLTEvents) ids.push_back(event->UniqueID());
    return ids;
  }
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }

  // The game is closed, and opened again so much later.
  void ComeBackAfter(TimeSpan away) {
    Restart();
    DateTime::SetUtcNow(DateTime::UtcNow() + away);
    Play("enter");
  }

  // The lines of this run's analytics that have the name: "LTEvent_Start".
  static std::vector<std::string> Analytics(std::string_view name) {
    std::vector<std::string> lines = Split(Files::Read(LocalAnalyticsService::Path()).value_or(""), "\n");
    std::erase_if(lines, [&](const std::string& line) { return line.find(name) == line.npos; });
    return lines;
  }
};
