/*
 * Runs one conversation: it turns the activated entries of a chain into bubbles and offers the one
 * action that fits the last of them. SetupView loads the task tables, then the sender, then reads
 * the entries. A reply claims the current entry, activates the next and reads again, and a
 * coroutine reveals the new bubbles from a queue. Reading and replying call each other, so one tap
 * can carry the chain over several entries until one has to wait for the player.
 */
#include "quests/view/conversation/email_chain_view.h"

#include <algorithm>
#include <ranges>

#include "app/audio/i_audio_interface.h"
#include "content/rows/quests/quest_instance.h"
#include "engine/core/log/log.h"
#include "quests/model/generation/task_generator.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/email_claim_manager.h"
#include "quests/model/letters/email_entry_manager.h"
#include "quests/model/letters/quest_character_manager.h"
#include "quests/model/tasks/task_text_formatter.h"
#include "quests/view/conversation/email_entry_view.h"

namespace {

constexpr float TypingSeconds = 1.5f;
constexpr float NoticeHeight = 180;

}  // namespace

void EmailChainView::Initialise(Container& container) {
  _emailManager = &container.Get<EmailChainManager>();
  _emailEntryManager = &container.Get<EmailEntryManager>();
  _eventManager = &container.Get<InteractionEventManager>();
  _replyButton->OnButtonTap.Add<&EmailChainView::HandleReplyTapped>(*this);
  // Delete asks to be closed just as the close button does, but does not report MESSAGE_CLOSE.
  _deleteButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseRequested(); });
  _closeButton->OnButtonTap.Add(*this, [this](IButtonView&) {
    _eventManager->ObserveInteraction(InteractionIDs::MESSAGE_CLOSE, 1);
    OnCloseRequested();
  });
}

void EmailChainView::SetElements(std::shared_ptr<QuestInstance> quest) {
  _questInstance = std::move(quest);
  // GetEmailChain reads _questInstance without a check, so the quest has to be stored first and
  // must not be null.
  _emailChain = GetEmailChain();
}

std::shared_ptr<EmailChain> EmailChainView::GetEmailChain() const {
  // Asked anew at each call, so it turns null when the manager no longer has the chain, while
  // _emailChain still holds the object.
  return _emailManager->GetEmailChain(_questInstance->ChainID);
}

// With the tables of tasks at hand, the next entry arrives inside a reply.
void EmailChainView::SetupView(Callback<>) {
  _portrait->Hide();
  const auto show = [this](Maybe<const QuestCharacter> sender) {
    // Without a sender or a chain nothing is read: the conversation stays without bubbles and no
    // action is chosen.
    if (!sender || !_emailChain) return;
    ShowSender(*sender);
    ReadDatabaseEntries();
  };
  const auto askForSender = [this, show] {
    GetContainer().Get<QuestCharacterManager>().GetCharacterByID(_questInstance->CharID, {*this, show});
  };
  GetContainer().Get<TaskGenerator>().LoadTables({*this, askForSender});
}

void EmailChainView::ShowSender(const QuestCharacter& sender) {
  auto& formatter = GetContainer().Get<TaskTextFormatter>();
  _portrait->Show(&sender);
  _name->SetTextExplicit(formatter.GetSenderName(sender));
  formatter.FormatText(_emailChain->Title, &sender, _emailManager->GetCurrentTaskForChain(_emailChain->ID).get(),
                       {*this, [this](std::string text) { SetSubject(text); }});
}

// --- reading

// Bubbles are hidden before the panel decides what to show: it may reply by itself, and begin to reveal them.
std::vector<Handle<IEmailEntryView>> EmailChainView::ReadEntries(NewBubbles how) {
  std::vector<Handle<IEmailEntryView>> created;
  if (!_emailChain) return created;
  // Positions count from 0, so a last activated position of 2 takes the first three entries.
  for (const std::string& id : _emailChain->EmailEntries | std::views::take(_emailChain->LastActivatedPosition() + 1)) {
    const auto entry = _emailManager->GetEmailEntry(id);
    if (!entry) {
      Log::Error("Null email entry for " + id);
      return {};
    }
    // Set before known bubbles are skipped, so that the last activated entry becomes the current
    // one even when nothing new is made.
    _currentEmailEntry = entry;
    _emailChain->IsRead = true;
    // This lets the chain be read again after every reply and yield the new entries alone.
    if (HasBubble(id)) continue;
    EmailEntryView& bubble =
        GetContainer().Get<EmailEntryView::Factory>().Create(_scroll->Content->Owner(), entry, *_questInstance);
    created.emplace_back(&bubble);
    // Bubbles shown at once are queued as well. A tap on reply empties the queue through
    // FinishReveal before new ones join it.
    _animationEmailEntries.emplace_back(&bubble);
    AddEntry(&bubble);
    Log::Plain("Adding: " + id);
    // ShowFullMessage also activates the bubble, so hiding it has to come second.
    bubble.ShowFullMessage();
    bubble.ToggleViewVisible(how == NewBubbles::Shown);
  }
  if (_currentEmailEntry) CheckWhatToDisplay();
  return created;
}

bool EmailChainView::HasBubble(std::string_view entryID) const {
  return std::ranges::any_of(_emailEntryViews, [&](const auto& bubble) { return bubble->ViewID() == entryID; });
}

void EmailChainView::AddEntry(Handle<IEmailEntryView> bubble) {
  bubble->SetParent(_scroll->Content->Owner());
  _emailEntryViews.push_back(bubble);
}

Handle<IEmailEntryView> EmailChainView::CurrentView() const {
  return _emailEntryViews.empty() ? nullptr : _emailEntryViews.back();
}

void EmailChainView::Reset() {
  // The queue and the running reveal hold some of the same bubbles, so both are ended before the
  // bubbles are destroyed.
  FinishReveal();
  for (const auto& bubble : std::exchange(_emailEntryViews, {})) bubble->DestroySelf();
}

void EmailChainView::CheckWhatToDisplay() {
  // The first case that fits wins. Unmet requirements go before a reply, so an entry cannot be
  // answered early. An entry that needs no reply moves on by itself while others follow: at
  // position 1 of 3 entries, 1 < 2 replies, and at position 2 the delete button appears.
  HideActions();
  if (!_emailEntryManager->IsEmailRequirementsMet(_currentEmailEntry->EmailEntryID))
    _toDos->SetActive(true);
  else if (_currentEmailEntry->NeedsReply())
    _replyButton->SetVisible(true);
  else if (_emailChain->LastActivatedPosition() < _emailChain->EntryCount() - 1)
    ReplyToMessage();
  else
    _deleteButton->SetVisible(true);
}

void EmailChainView::HideActions() {
  _toDos->SetActive(false);
  _replyButton->SetVisible(false);
  _deleteButton->SetVisible(false);
}

// --- replying

void EmailChainView::HandleReplyTapped(IButtonView&) {
  FinishReveal();
  HideActions();
  if (!GetEmailChain()) return _deleteButton->SetVisible(true);  // its time ran out while it was read
  ReplyToMessage();
  _eventManager->ObserveInteraction(InteractionIDs::MESSAGE_REPLY_TAPPED, 1);
}

void EmailChainView::ReplyToMessage() {
  Log::Plain("#Reward# checking for reward");
  const std::string& chainID = _questInstance->ChainID;
  // Claiming comes first, because ReadEntries below moves _currentEmailEntry on to the next entry.
  GetContainer().Get<EmailClaimManager>().ClaimAndCompleteEntry(_questInstance, _currentEmailEntry);
  _emailManager->ActivateNextEntry(chainID);
  ReadEntries(NewBubbles::Hidden);

  const auto next = _emailManager->GetCurrentEntryForChain(chainID);
  // This is for the last entry of a chain. CheckWhatToDisplay replies by itself only while more
  // entries follow, so a last one that needs no reply is claimed here. The test of Complete keeps
  // it from being claimed twice.
  if (next && next == _currentEmailEntry && !next->Complete && !next->NeedsReply() &&
      _emailEntryManager->IsEmailRequirementsMet(next->EmailEntryID))
    ReplyToMessage();
  // Replies can be nested, and the innermost gets here first. The outer ones find the reveal
  // running and leave it alone, since it goes on until the queue is empty.
  if (!_reveal.IsRunning()) _reveal = Start(MessageAnimation());
  if (GetEmailChain() && _emailManager->IsEmailChainCompleted(chainID)) OnDeleteRequested(*this);
}

Task EmailChainView::MessageAnimation() {
  // A bubble leaves the queue after it is fully shown. If the reveal is stopped while the dots
  // stand, FinishReveal still finds it there.
  for (; !_animationEmailEntries.empty(); _animationEmailEntries.pop_front()) {
    const Handle<IEmailEntryView> bubble = _animationEmailEntries.front();
    if (bubble->GetEntry().FromPlayer) {
      bubble->ShowFullMessage();
      co_await NextFrame();
    } else {
      bubble->ShowDots();
      co_await Seconds(TypingSeconds);
      bubble->ShowFullMessage();
      GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/NewMessage");
    }
  }
}

// Who replies while the other is still typing loses no letter.
void EmailChainView::FinishReveal() {
  // Stopped before the queue is emptied, or the coroutine would wake up and pop from an empty
  // queue.
  _reveal.Stop();
  for (const auto& bubble : std::exchange(_animationEmailEntries, {})) bubble->ShowFullMessage();
}

// Bubbles appear and grow frames after they were made. Notices stand below them while there is room, and otherwise over
// the oldest.
void EmailChainView::OnLateUpdate() {
  const float height = _scroll->Content->Size().y;
  // Scrolling happens just when the height changes, so in between the player can scroll back
  // undisturbed.
  if (std::exchange(_followedHeight, height) == height) return;
  // In a view 1000 high, content of 819 leaves room for a notice, as 999 < 1000, and content of
  // 820 does not.
  _shortLetters->SetEnabled(height + NoticeHeight < _scroll->Content->Parent()->Size().y);
  // Searched from the end, because the newest bubbles may still be hidden and the last visible one
  // is wanted.
  for (Object* bubble : _scroll->Content->Owner().Children() | std::views::reverse)
    if (bubble->IsActive()) return _scroll->ScrollTo(*bubble);
}
