/*
 * Fills a reward pool's popup with two lists, one for threads that hold a real reward in each
 * outcome and one for threads that may give nothing. A fill empties and hides both lists, then
 * waits for the pool's row. ShowPool sets name and picture, hands the wanted threads to
 * DisplayThread and ends with ShowFilledLists, which reads the lists' children and so has to run
 * after the slots are made.
 */
#include "ui/info/view/popup_info_random_pool_view.h"

#include "content/tables/database_manager.h"
#include "ui/slots/item_info_press_and_hold.h"
#include "ui/slots/item_slot.h"

void PopupInfoRandomPoolView::SetItemInformation(const std::string& id, int32_t threadIndex) {
  Log::Plain("Random Pool ID " + id + " displaying info!");
  _content->DestroyChildren();
  _nonGuaranteedContent->DestroyChildren();
  ShowFilledLists(false);
  const auto show = [=, this](Maybe<const RandomPoolReward> pool) {
    if (!pool) return Log::Error("no random pool found for id " + id + "!");
    ShowPool(*pool, threadIndex);
  };
  _databaseManager->RandomPoolRewards.GetItemAsync(id, {BeginFill(), show});
}

void PopupInfoRandomPoolView::ShowPool(const RandomPoolReward& pool, int32_t threadIndex) {
  ShowTexts(pool.ItemName);
  LoadPicture(pool.SpriteBundle, pool.SpriteName);
  const bool isSingleThread = pool.Payload.size() == 1;
  // A negative index shows the whole pool; from 0 up, the one thread with that index is shown
  // unpacked, however many items it has.
  if (threadIndex < 0)
    for (const Thread& thread : pool.Payload) DisplayThread(pool, thread, isSingleThread);
  else if (const Maybe<const Thread> thread = pool.GetThread(threadIndex))
    DisplayThread(pool, *thread, true);
  else
    Log::Error(Format("thread index {0} not found in random pool {1}", {threadIndex, pool.ID}));
  ShowFilledLists(isSingleThread);
}

void PopupInfoRandomPoolView::DisplayThread(const RandomPoolReward& pool, const Thread& thread, bool unpack) {
  Object& list = thread.HasEmptyReward() ? *_nonGuaranteedContent : *_content;
  const auto& createSlot = GetContainer().Get<ItemSlot::Factory>();
  const bool isOneItem = thread.ItemCount() == 1;
  // In a view of the whole pool, a thread with several items takes a single slot. Its
  // press-and-hold gets the thread's own id: index 2 of pool "p" becomes "p/2".
  if (!isOneItem && !unpack) {
    const Handle<ItemSlot> choice = createSlot(list);
    choice->SetItemInformation(pool.ID, RewardTypes::RandomPool, {}, true);
    return choice->GetPressAndHold()->SetItem(Format("{0}/{1}", {pool.ID, thread.ThreadIndex}),
                                              RewardTypes::RandomPool);
  }
  for (const auto& item : thread.Items) {
    // A blank that is its thread's sole item makes no slot; among several items it is drawn as an
    // empty one.
    if (!item.IsBlankItem())
      createSlot(list)->SetItemInformation(item.GetRewardBundleItem());
    else if (!isOneItem)
      createSlot(list)->SetItemInformation("", RewardTypes::Item);  // no such item: the empty slot
  }
}

void PopupInfoRandomPoolView::ShowFilledLists(bool isSingleThread) {
  const bool hasGuaranteed = !_content->Children().empty(), hasOthers = !_nonGuaranteedContent->Children().empty();
  _title->Owner().SetActive(hasGuaranteed && !isSingleThread);
  _singleThreadTitle->SetActive(hasGuaranteed && isSingleThread);
  _content->SetActive(hasGuaranteed);
  _nonGuaranteedTitle->SetActive(hasOthers);
  _nonGuaranteedContent->SetActive(hasOthers);
}
