/*
 * Gives a station's window its closing, its queue rows, its upgrade button and the animation of a
 * finished item. OnCreate connects the close button and the machine's finish event, and
 * DestroySelf disconnects the latter. Derived windows supply the machine and draw the finished
 * item.
 */
#include "crafting/view/parts/station_view.h"

#include "crafting/model/recipe_manager.h"
#include "crafting/view/done/in_panel_done_view.h"
#include "crafting/view/parts/oven_queue_stub.h"
#include "engine/scene/drawing/label.h"
#include "ui/slots/item_slot.h"

namespace {

// QueueRows is built from QueuePop, so QueuePop has to be declared before it.
const std::string UpgradeQueueButton = "QueuePop/UpgradeQueueButton", QueuePop = "QueuePop/QueueScrollView",
                  QueueRows = QueuePop + "/QueueViewport/ContentPanel";
constexpr double ClosingSeconds = 0.26;

}  // namespace

void StationView::OnCreate() {
  OnTap(*Part("CloseButton").Get<IButtonView>(), [this] { Start(Close()); });
  Machine().OnItemFinished.Add<&StationView::HandleOnItemFinished>(*this);
  Part(UpgradeQueueButton).SetActive(!Machine().IsAtMaxSize());
}

Object& StationView::Part(const std::string& path) const { return *ContentPanel->Find(path); }

void StationView::OnTap(IButtonView& button, std::function<void()> action) {
  button.OnButtonTap.Add(*this, [action = std::move(action)](IButtonView&) { action(); });
}

void StationView::RaiseOnTap(const std::string& path, Event<>& event) {
  // The event is captured by reference, so pass a member of the window and not a local.
  OnTap(*Part(path).Get<IButtonView>(), [&event] { event(); });
}

Task StationView::Close() {
  PlayClosing();
  // The request goes out only after this wait, which gives the closing animation time to be seen.
  co_await Seconds(ClosingSeconds);
  OnCloseRequested();
}

void StationView::DestroySelf() { Machine().OnItemFinished.Remove<&StationView::HandleOnItemFinished>(*this); }

void StationView::ClearQueue() { Part(QueueRows).DestroyChildren(); }

void StationView::AddToQueue(const InventoryItem& recipeItem, Maybe<const Recipe> recipe) {
  GetContainer().Get<OvenQueueStub::Factory>().Create(Part(QueueRows), recipeItem, recipe);
}

void StationView::PlayQueue() { Part(QueuePop).Get<ClipPlayer>()->Play("FadeOut@QueuePop"); }

void StationView::ShowUpgradeCost(const std::string& cost) {
  // This is checked again with each new cost, so the button goes once the queue has its largest
  // size.
  Part(UpgradeQueueButton).SetActive(!Machine().IsAtMaxSize());
  Part(UpgradeQueueButton + "/CurrencyDisplay/Text").Get<Label>()->SetText(cost);
}

void StationView::HandleOnItemFinished() {
  const std::vector<InventoryItem> finished = Machine().GetCompletedItems(false);
  if (finished.empty()) return;
  Object& panel = _inPanelDoneView.Copy(*ContentPanel);
  ItemSlot& slot = *GetContainer().Get<ItemSlot::Factory>()(panel);
  // Only the last item of the list is drawn, even when several have finished.
  const int32_t clip = DrawFinished(slot, finished.back());
  panel.Get<InPanelDoneView>()->SetItemViewAndPlayAnim(slot, clip);
}
