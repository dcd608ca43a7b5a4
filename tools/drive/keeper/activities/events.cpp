/*
 * Plays the events through taps on the screen: the jigsaw with its raffle, the notice board, the
 * market's presents and the bake-off. Each Do returns false when there is nothing for it, and true
 * once it has used the turn, whether or not its taps went through. The jigsaw takes one step in a
 * call, and each of its steps opens the table first, because the objects that it taps are looked
 * up among those on the screen.
 */
#include "tools/drive/keeper/activities/events.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/scene/drawing/label.h"
#include "events/core/lt_event_manager.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "shop/model/events/zurude_bonus_manager.h"

namespace {

constexpr const char* Covers = "JigsawPanel/Page/Board/Picture";

Maybe<const JigsawAndRaffleEvent> RunningJigsaw() {
  // The cast gives null for other kinds of event, so the first active jigsaw is taken, and null
  // comes back when there is none.
  for (const Handle<LTEventBase>& event : Sight::Find<LTEventManager>()->CurrentLTEvents)
    if (const auto* jigsaw = dynamic_cast<const JigsawAndRaffleEvent*>(event.Get()); jigsaw && jigsaw->IsEventActive())
      return jigsaw;
  return nullptr;
}

bool CanDraw(const JigsawAndRaffleEvent& jigsaw) {
  const bool isPictureDone = jigsaw.SaveData().JigsawData.CollectedCellCount() == jigsaw.CellCount();
  return isPictureDone && jigsaw.HasRaffleStarted() && !jigsaw.IsRaffleDisabled() &&
         jigsaw.SaveData().CouponsCollected() >= jigsaw.TuningData().RaffleTuningData.CouponCost;
}

// Gives a list of its own, so that taps made while a caller walks through it can't disturb the
// walk. It is empty when nothing is shown at the path.
std::vector<Handle<Object>> ChildrenOf(const std::string& path) {
  const auto shown = Finger::FindShown(path);
  if (shown.empty()) return {};
  return {shown.front()->Children().begin(), shown.front()->Children().end()};
}

}  // namespace

bool Jigsaw::Do() {
  const auto jigsaw = RunningJigsaw();
  if (!jigsaw || !_visit.IsLeaving) return false;
  // The to-dos take the first turn, so that their coupons are there when a later call asks what
  // can be paid. Cells have no limit for the visit: each call buys one for as long as the coupons
  // suffice.
  if (_visit.IsFirstTime("look at the to-dos"))
    ClaimTodos();
  else if (jigsaw->CanAffordJigsawCell())
    BuyCell();
  else if (CanDraw(*jigsaw) && _visit.IsFirstTime("draw tickets"))
    DrawTickets();
  else
    return false;
  return true;
}

bool Jigsaw::OpenTable() {
  if (!_visit.Tap("NoticeBoardButton")) return false;
  // Goes from tab to tab until the covers of the picture show, and after that taps no further tab.
  // The result is true even if no tab showed them, so callers must cope with an empty board.
  for (const Handle<Object>& tab : ChildrenOf("Stubs/Viewport/Content")) {
    _visit.HearGuide();
    if (Finger::FindShown(Covers).empty() && !_visit.Tap(tab)) return false;
  }
  _visit.HearGuide();
  return true;
}

void Jigsaw::ClaimTodos() {
  if (!OpenTable() || !_visit.Tap("EarnCouponsButton")) return;
  _visit.HearGuide();
  // The handles are gathered before the first tap, and a claim may remove some of them, hence the
  // test of each. The mark itself only shows the state, and the tap goes to its parent.
  for (const Handle<Object>& ready : Finger::FindShown("Open/Ready"))
    if (ready) _visit.Tap(ready->Parent());
}

void Jigsaw::BuyCell() {
  _visit.Say("buy a cell of the jigsaw");
  if (!OpenTable()) return;
  const auto priceOf = [](const Handle<Object>& cover) { return ParseInt(cover->Find("Cost")->Get<Label>()->Text()); };
  // Of covers at 30, 20 and 40 the one at 20 is tapped. The minimum of an empty list is undefined,
  // so the test for covers has to come first.
  if (const auto covers = ChildrenOf(Covers); !covers.empty()) _visit.Tap(std::ranges::min(covers, {}, priceOf));
}

// The draw is a show, which a tap leads on.
void Jigsaw::DrawTickets() {
  constexpr double UntilTheDrumIsThere = 3;
  if (!OpenTable() || !_visit.Tap("GotoRaffleButton", UntilTheDrumIsThere)) return;
  _visit.HearGuide();
  // The inner loop leads the show to its end before the next ticket is tried. The outer one ends
  // when the button can't be tapped or the notice about too few coupons shows.
  while (_visit.Tap("OneTicketButton") && Finger::FindShown("EventRaffleUI/NotEnough").empty())
    while (_visit.Hand.TapIfReachable("EventRaffleUI/SkipButton")) _visit.Pause();
}

bool NoticeBoard::Do() {
  constexpr double UntilGoalsAreStamped = 4;
  if (!Finger::FindReachable("NoticeBoardButton/Badge") || !_visit.IsFirstTime("read the notice board")) return false;
  if (!_visit.Tap("NoticeBoardButton")) return true;
  for (const Handle<Object>& tab : ChildrenOf("Stubs/Viewport/Content")) {
    _visit.HearGuide();
    if (!_visit.Tap(tab, UntilGoalsAreStamped)) break;
  }
  _visit.HearGuide();
  return true;
}

bool Market::Do() {
  const auto market = Sight::Find<ZurudeBonusManager>();
  // The test for a missing manager must come first, as the next one reads from it. The question
  // about the first time comes last, after all that can change during the visit.
  if (!market || !market->AreBonusPointsEnabled || !_visit.IsLeaving || Visit::Game().Currencies.ZurudePoints == 0 ||
      !_visit.IsFirstTime("look at the market's presents"))
    return false;
  if (!_visit.Tap("ShopButton") || !_visit.Tap("SpecialTab") || !_visit.Tap("Bonus/Button")) return true;
  // Looks again after each tap instead of keeping a list. A tap that fails has to break the loop,
  // or the same present would be found without end.
  while (const Handle<Object> present = Finger::FindReachable("Rung/Take"))
    if (!_visit.Tap(present)) break;
  return true;
}

bool BakeOff::Do() {
  if (!Finger::FindReachable("BakeOffButton") || !_visit.IsFirstTime("look at the bake-off")) return false;
  if (!_visit.Tap("BakeOffButton")) return true;
  // Here a mark that has vanished ends the round, while the to-dos of the jigsaw merely skip it.
  for (const Handle<Object>& ready : Finger::FindShown("Free/Ready"))
    if (!ready || !_visit.Tap(ready->Parent())) break;
  return true;
}
