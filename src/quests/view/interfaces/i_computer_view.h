#pragma once
#include <memory>
#include <span>

#include "quests/view/interfaces/i_email_chain_view.h"
#include "quests/view/interfaces/i_email_view.h"
#include "ui/i_hud_panel_close_view.h"

// The computer's window: a list of letters, and a holder in which one conversation slides over it.
struct IComputerView : virtual IHUDPanelCloseView, virtual ICloseRequester {
  Event<> OnGuidanceRequested;
  Event<> OnEmailTypeChanged;              // the player has chosen a tab
  Event<const std::string&> OnToDoTapped;  // the chain whose letter asks for it

  // Without a quest it is the placeholder. A row isn't seen before it has been placed.
  virtual Handle<IEmailView> CreateEmailView(std::shared_ptr<QuestInstance> quest) = 0;
  // The last ends on top. What their letters ask for is listed on the other tab.
  virtual void UpdateEmailViewPositions(std::span<const Handle<IEmailView>> rows) = 0;

  virtual Handle<IEmailChainView> CreateEmailChainView(std::shared_ptr<QuestInstance> quest) = 0;  // and slides it in
  virtual void ChainHolderMoveOut(Callback<> callback) = 0;  // of several at once only the last calls back

  virtual void OpenEmails() = 0;
  virtual void OpenToDos() = 0;
  virtual void SetStoryBadge(bool isShown) = 0;
  virtual void SetTaskBadge(bool isShown) = 0;
};
