/*
 * Declares the view of one conversation, with its bubbles, its three buttons and its hint at open
 * to-dos. It is given its quest by SetElements after Initialise, and SetupView then fills it. Two
 * containers share the bubbles: one keeps them in order for the whole conversation, the other
 * holds those a reveal has yet to go through.
 */
#pragma once
#include <deque>

#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/scroll_area.h"
#include "quests/view/computer/sender_portrait.h"
#include "quests/view/interfaces/i_email_chain_view.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/hud/kept_readable.h"
#include "ui/widgets/stub_factory.h"

class EmailChainManager;
class EmailEntryManager;
class InteractionEventManager;

// A reply takes effect at once, with all the entries that follow by themselves; their bubbles are then revealed in
// turn.
class EmailChainView : public Component, public virtual IEmailChainView {
 public:
  using Factory = StubFactory<EmailChainView>;
  void SetElements(std::shared_ptr<QuestInstance> quest);

  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetupView(Callback<> onCompleteAction) override;
  // Returns the bubbles made by this call, not those that were there before.
  std::vector<Handle<IEmailEntryView>> ReadDatabaseEntries() override { return ReadEntries(NewBubbles::Shown); }
  void AddEntry(Handle<IEmailEntryView> bubble) override;
  void Reset() override;
  void SetName(std::string_view key) { _name->SetKeyAndUpdate(key); }
  void SetSubject(std::string_view text) { _subject->SetText(text); }
  void DestroySelf() override { Owner().Destroy(); }

  std::shared_ptr<QuestInstance> GetQuest() const override { return _questInstance; }
  std::shared_ptr<EmailChain> GetEmailChain() const override;
  std::shared_ptr<EmailEntry> GetCurrentEmailEntry() const { return _currentEmailEntry; }  // null before the first read
  Handle<IEmailEntryView> CurrentView() const;                                             // the last bubble

  void Initialise(Container& container) override;
  void OnLateUpdate() override;

 private:
  // Hidden is for bubbles that the reveal will bring out, Shown for those read when the
  // conversation opens.
  enum class NewBubbles { Shown, Hidden };

  void ShowSender(const QuestCharacter& sender);
  std::vector<Handle<IEmailEntryView>> ReadEntries(NewBubbles how);
  bool HasBubble(std::string_view entryID) const;
  void CheckWhatToDisplay();
  void HideActions();

  void HandleReplyTapped(IButtonView&);
  // Calls itself, directly and through ReadEntries, as long as entries follow that need nothing
  // from the player.
  void ReplyToMessage();
  Task MessageAnimation();
  void FinishReveal();

  Handle<SenderPortrait> _portrait;
  Handle<LocalisedText> _name;
  Handle<Label> _subject;
  Handle<ScrollArea> _scroll;
  Handle<ButtonView> _closeButton, _replyButton, _deleteButton;
  Handle<Object> _toDos;
  Handle<KeptReadable> _shortLetters;

  Maybe<EmailChainManager> _emailManager;
  Maybe<EmailEntryManager> _emailEntryManager;
  Maybe<InteractionEventManager> _eventManager;

  std::shared_ptr<QuestInstance> _questInstance;
  // Held here so that the title and entries can still be read after the manager has let the chain
  // go. GetEmailChain tells whether it has.
  std::shared_ptr<EmailChain> _emailChain;
  // The last entry read. It decides which action is offered and is the one a reply claims.
  std::shared_ptr<EmailEntry> _currentEmailEntry;
  std::vector<Handle<IEmailEntryView>> _emailEntryViews;
  // Bubbles that also stand in _emailEntryViews. A handle must leave this queue before its bubble
  // is destroyed, which Reset sees to.
  std::deque<Handle<IEmailEntryView>> _animationEmailEntries;
  // At most one reveal runs at a time; bubbles queued meanwhile are picked up by it.
  TaskRun _reveal;
  float _followedHeight = 0;  // of all bubbles, when it last scrolled to the newest
  DESCRIBE(_portrait, _name, _subject, _scroll, _closeButton, _replyButton, _deleteButton, _toDos, _shortLetters)
};
