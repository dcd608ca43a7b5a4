/*
 * Fills the to-do window on creation: each slot whose start time has come gets a stub, and a tap
 * on the stub tries to claim its slot.
 */
#include "events/jigsaw/view/todos/event_todo_list_view.h"

#include "app/audio/i_audio_interface.h"
#include "app/time/time_manager.h"
#include "events/jigsaw/view/todos/event_todo_stub_view.h"

void EventTodoListView::OnCreate() {
  PopupBaseView::OnCreate();
  IEventTodoListVM& list = GetContainer().Get<IEventTodoListVM>();
  const DateTime now = GetContainer().Get<TimeManager>().GetTime();
  const auto claim = [this](ITodoSlotDisplayData& slot) {
    // TryClaim decides whether the claim counts; a refused one makes no sound.
    if (slot.TryClaim()) GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/ItemSuccessSmall");
  };
  for (const Handle<ITodoSlotDisplayData>& slot : list.GetAllSlots())
    if (now >= slot->TimeToStart())
      GetContainer().Get<EventTodoStubView::Factory>()(*slot, *_stubParent)->OnClaimPressed.Add(*this, claim);
  list.OnCloseRequested.Add(*this, [this] { CallActionAfterAnimation(); });
}
