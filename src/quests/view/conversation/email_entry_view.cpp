/*
 * Fills one bubble of a conversation, for the other side or, restyled, for the player. SetElements
 * stores the entry and asks for the quest's sender, whose answer sets text and face. Show then
 * switches between typing dots and the message, without touching the text.
 */
#include "quests/view/conversation/email_entry_view.h"

#include "content/rows/quests/quest_instance.h"
#include "engine/scene/layout/line_group.h"
#include "quests/model/letters/email_entry.h"
#include "quests/model/letters/quest_character_manager.h"
#include "quests/model/letters/quest_text_builder.h"
#include "quests/model/tasks/task_manager.h"
#include "quests/model/tasks/task_text_formatter.h"

void EmailEntryView::SetElements(std::shared_ptr<const EmailEntry> entry, const QuestInstance& quest) {
  _entry = std::move(entry);
  // ViewID reads _entry, so the entry has to be stored first.
  Owner().Name = ViewID();
  if (_entry->FromPlayer) SetAsReply();
  const auto show = [this](Maybe<const QuestCharacter> sender) {
    if (!sender) return;
    // The player's bubbles need the sender as well, since their text is chosen and formatted by
    // who is being answered.
    BuildText(*sender);
    if (!_entry->FromPlayer) _senderIcon->Show(sender);
  };
  GetContainer().Get<QuestCharacterManager>().GetCharacterByID(quest.CharID, {*this, show});
}

std::string EmailEntryView::ViewID() const { return _entry->EmailEntryID; }

void EmailEntryView::BuildText(const QuestCharacter& sender) {
  const auto task =
      _entry->IsTaskConnected() ? GetContainer().Get<TaskManager>().GetTaskInstance(_entry->TaskID) : nullptr;
  // An entry that belongs to a task is not formatted without it, so the label keeps the text it
  // had.
  if (_entry->IsTaskConnected() && !task) return;
  GetContainer().Get<TaskTextFormatter>().FormatText(
      GetContainer().Get<QuestTextBuilder>().LocaliseQuestText(TextIDs(sender), sender), &sender, task.get(),
      {*this, [this](std::string text) { UpdateDialogueBoxText(text); }}, true);
}

// Requests that were made up are answered by what they asked for, all others in words of their own.
std::vector<std::string> EmailEntryView::TextIDs(const QuestCharacter& sender) const {
  // The list must consist of UsualReply alone to be replaced. A sender whose favourite task type
  // is FISH then gives FISH_REPLY, while a list with any further ID is used as it stands.
  if (_entry->TextIDs != std::vector<std::string>{EmailEntry::UsualReply}) return _entry->TextIDs;
  return {sender.FavTaskType() + "_REPLY"};
}

void EmailEntryView::SetAsReply() {
  _bubble->SetPicture(ReplySpeechBubble);
  _messageText->Tint = ReplyColour;
  _senderIcon->Hide();
  _playerIconHolder->SetActive(true);
  _playerIcon->CreateAvatarIfMade();  // or a paw
  Owner().Get<HorizontalGroup>()->ChildAlignment = Alignment::UpperRight;
  // The new alignment moves the children, so the layout is marked to be done again.
  Layout::Mark(Owner());
}

void EmailEntryView::Show(bool isTyping) {
  // Both states activate the whole bubble, so a hidden one appears here. Dots and message are
  // never visible together.
  Owner().SetActive(true);
  _messageDots->SetActive(isTyping);
  _bubble->Owner().SetActive(!isTyping);
}
