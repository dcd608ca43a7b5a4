#include "tools/drive/keeper/activities/events.h"

#include "events/core/lt_event_manager.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"

namespace {

Maybe<const JigsawAndRaffleEvent> RunningJigsaw() {
  for (const Handle<LTEventBase>& event : Sight::Find<LTEventManager>()->CurrentLTEvents)
    if (const auto* jigsaw = dynamic_cast<const JigsawAndRaffleEvent*>(event.Get()); jigsaw && jigsaw->IsEventActive())
      return jigsaw;
  return nullptr;
}

std::vector<Handle<Object>> ChildrenOf(const std::string& path) {
  const auto shown = Finger::FindShown(path);
  if (shown.empty()) return {};
  return {shown.front()->Children().begin(), shown.front()->Children().end()};
}

}  // namespace

bool Jigsaw::Do() {
  const auto jigsaw = RunningJigsaw();
  if (!jigsaw || !_visit.IsLeaving) return false;
  if (Finger::FindReachable("JigsawTodoButton") && _visit.IsFirstTime("look at the to-dos"))
    ClaimTodos();
  else if (jigsaw->CanAffordJigsawCell())
    BuyCell();
  else
    return false;
  return true;
}

void Jigsaw::ClaimTodos() {
  if (!_visit.Tap("JigsawTodoButton")) return;
  for (const Handle<Object>& row : ChildrenOf("EventTodosUI/Stage/Window/List/Viewport/Content"))
    if (!_visit.Tap(row)) return;
}

void Jigsaw::BuyCell() {
  const std::string covers = "JigsawPanel/Page/Board/Picture";
  _visit.Say("buy a cell of the jigsaw");
  if (!_visit.Tap("NoticeBoardButton")) return;
  for (const Handle<Object>& tab : ChildrenOf("Stubs/Viewport/Content"))
    if (Finger::FindShown(covers).empty() && !_visit.Tap(tab)) return;
  if (const auto cells = ChildrenOf(covers); !cells.empty()) _visit.Tap(cells.back());
}

bool BakeOff::Do() {
  if (!Finger::FindReachable("BakeOffButton") || !_visit.IsFirstTime("look at the bake-off")) return false;
  if (!_visit.Tap("BakeOffButton")) return true;
  for (const Handle<Object>& ready : Finger::FindShown("Free/Ready"))
    if (!ready || !_visit.Tap(ready->Parent())) break;
  return true;
}
