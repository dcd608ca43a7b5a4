/*
 * Works through the letters that carry a badge: opens the first, replies, closes it and looks for
 * the next. It ends when a tap fails or the limit is reached, and then tries the claim button.
 */
#include "tools/drive/keeper/activities/letters.h"

#include "quests/model/letters/email_claim_manager.h"
#include "quests/view/computer/email_view.h"

namespace {

// These keep a badge or a reply button that stays from holding the keeper up: at most 12 letters
// with 4 replies each.
constexpr int32_t MostLetters = 12, MostReplies = 4;

Handle<Object> NextWithBadge() {
  const auto badges = Finger::FindShown("Card/Request/Badge");
  return badges.empty() ? nullptr : &badges.front()->GetInParents<EmailView>()->Owner();
}

}  // namespace

bool Letters::Do() {
  if (!_visit.IsFirstTime("read the letters")) return false;
  if (!_visit.Tap("ComputerButton")) return true;
  // Added before a letter is opened, so that claims made while reading are heard.
  Sight::Find<EmailClaimManager>()->OnEntryClaimed.Add<&Visit::WeighLetter>(_visit);
  for (int32_t read = 0; read < MostLetters && Answer(NextWithBadge()); ++read) continue;
  if (Sight::IsPlayable()) _visit.Hand.TapIfReachable("ClaimButton");
  return true;
}

bool Letters::Answer(const Handle<Object>& row) {
  if (!_visit.Tap(row)) return false;
  for (int32_t replies = 0; replies < MostReplies && Finger::FindReachable("ReplyButton"); ++replies) {
    _visit.Say("reply");
    if (!_visit.Tap("ReplyButton")) return false;
  }
  return _visit.Tap("TopSection/CloseButton");
}
