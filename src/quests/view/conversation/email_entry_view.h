/*
 * Declares a bubble that shows one entry as dots or as its message. The entry has to come through
 * SetElements before anything else is asked, since ViewID and GetEntry read it without a check.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/drawing/label.h"
#include "profile/view/faces/avatar_display_view.h"
#include "quests/view/computer/sender_portrait.h"
#include "quests/view/interfaces/i_email_entry_view.h"
#include "ui/widgets/stub_factory.h"

class QuestInstance;

// It takes text and face when it is made, since its quest may end before it is revealed.
class EmailEntryView : public Component, public virtual IEmailEntryView {
 public:
  using Factory = StubFactory<EmailEntryView>;
  void SetElements(std::shared_ptr<const EmailEntry> entry, const QuestInstance& quest);

  // The reference is good for as long as the bubble holds its entry.
  const EmailEntry& GetEntry() const override { return *_entry; }
  std::string ViewID() const override;

  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetAsReply() override;
  void UpdateDialogueBoxText(std::string_view text) override { _messageText->SetText(text); }
  // Hides the bubble as a whole. ShowDots and ShowFullMessage both bring it back, so a bubble
  // meant to stay hidden must be hidden after them.
  void ToggleViewVisible(bool isVisible) override { Owner().SetActive(isVisible); }
  void ShowDots() override { Show(true); }
  void ShowFullMessage() override { Show(false); }
  void DestroySelf() override { Owner().Destroy(); }

 private:
  void BuildText(const QuestCharacter& sender);
  std::vector<std::string> TextIDs(const QuestCharacter& sender) const;
  void Show(bool isTyping);

  Handle<Image> _bubble;
  Handle<Label> _messageText;
  Handle<SenderPortrait> _senderIcon;
  Handle<Object> _playerIconHolder, _messageDots;
  Handle<Image> _emoji;  // hidden: letters have their emojis in the text
  Handle<AvatarDisplayView> _playerIcon;
  // The look of the player's bubbles, used by SetAsReply in place of the template's own picture
  // and tint.
  SpriteRef ReplySpeechBubble;
  Color ReplyColour;

  // Shared, so the entry outlives its chain if need be, and const, because a bubble just reads it.
  std::shared_ptr<const EmailEntry> _entry;
  DESCRIBE(_bubble, _messageText, _senderIcon, _playerIconHolder, _messageDots, _emoji, _playerIcon, ReplySpeechBubble,
           ReplyColour)
};
