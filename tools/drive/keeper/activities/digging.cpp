/*
 * Digs in the garden once in a visit, when the entrance offers a dig for a video or a paid one at
 * a low price. The video is tried first, and then paid digs follow until the price, the button or
 * the window puts an end to them.
 */
#include "tools/drive/keeper/activities/digging.h"

#include "economy/controller/dig/lucky_dig_controller.h"

namespace {

const LuckyDigController& Garden() { return *Sight::Find<LuckyDigController>(); }

// With 100 gems to spare, a dig may cost up to 20.
bool IsCheap() { return Garden().GetCurrentCost() <= Visit::SpareGems() / 5; }

}  // namespace

bool Digging::Do() {
  if (!IsWorthAWalk() || !_visit.IsFirstTime("dig in the garden")) return false;
  if (!_visit.Tap("DigEntrance/Area") || !_visit.WaitFor("LuckyDigUI/Panel/Window")) return true;
  _visit.WatchVideo("FreeDigButton");
  // The price is read again before each dig, so a price that climbs ends the loop.
  while (_visit.WaitFor("LuckyDigUI/Panel/Window") && IsCheap() && Finger::FindReachable("PaidDigButton"))
    _visit.Tap("PaidDigButton");
  return true;
}

bool Digging::IsWorthAWalk() {
  const auto status = Garden().GetLuckyDigEntranceStatus();
  return status == LuckyDigEntranceStatus::VideoFlag || (status == LuckyDigEntranceStatus::CurrencyFlag && IsCheap());
}
