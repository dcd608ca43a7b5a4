/*
 * Adds and removes cards in a toy desk list and keeps the empty line in step.
 */
#include "crafting/view/toy_desk/toy_desk_panels.h"

#include "crafting/view/toy_desk/toy_desk_cards.h"

void ToyDeskListView::AddCard(const Recipe& recipe, Event<const Recipe&>& onRequested) {
  RepairStub& card = GetContainer().Get<RepairStub::Factory>().Create(List(), recipe);
  // The caller's event is captured by reference and must outlive the card.
  card.OnMakeRecipeRequested.Add(*this, [&onRequested](const Recipe& wanted) { onRequested(wanted); });
  Owner().Find("Empty")->SetActive(false);
}

void ToyDeskListView::RemoveCards() {
  List().DestroyChildren();
  Owner().Find("Empty")->SetActive(true);
}
