/*
 * Moves an e-mail conversation to a position and marks it unread if that is a change.
 */
#include "content/rows/quests/email_chain.h"

#include <algorithm>

void EmailChain::SetLastActivatedPosition(int32_t position) {
  // The old position is limited to the existing entries before comparing: with 3 entries an _index
  // of 5 counts as 2, so moving to 2 keeps IsRead.
  if (position != std::clamp(_index, 0, std::max(EntryCount() - 1, 0))) IsRead = false;
  _index = position;
}
