/*
 * Runs the computer window: two tabs that share one scroll area, the email rows, the to-do cards
 * derived from them, and a conversation panel that slides in from beside the window. Rows are
 * first made unplaced by CreateEmailView; UpdateEmailViewPositions then places them and rebuilds
 * the cards. CreateEmailChainView and ChainHolderMoveOut move the same panel through _slide, and
 * each stops the running movement before starting its own.
 */
#include "quests/view/computer/computer_view.h"

#include <ranges>

#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/tasks/task_text_formatter.h"
#include "quests/view/computer/email_view.h"
#include "quests/view/conversation/email_chain_view.h"
#include "quests/view/conversation/email_quest_requirement_view.h"

void ComputerView::OnCreate() {
  _tabPanel->RegisterTabClickEvent(Emails, {*this, [this] { OnEmailButtonPressed(); }});
  _tabPanel->RegisterTabClickEvent(ToDos, {*this, [this] { OnToDoButtonPressed(); }});
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
  // Opens the tab directly instead of through the button's handler, so creation raises no
  // OnEmailTypeChanged.
  OpenEmails();
}

// --- the tabs

void ComputerView::OnEmailButtonPressed() {
  OpenEmails();
  OnEmailTypeChanged();
}

void ComputerView::OnToDoButtonPressed() {
  OpenToDos();
  OnEmailTypeChanged();
}

void ComputerView::OpenEmails() { ShowTab(Emails); }

void ComputerView::OpenToDos() {
  ShowTab(ToDos);
  // Counted at every opening of the tab, also when OpenToDos is called without a tap.
  GetContainer().Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::REQUEST_TAPPED, 1);
}

void ComputerView::ShowTab(Tab tab) {
  _tabPanel->SelectedViewOf(tab);
  _emailHolder->Owner().SetActive(tab == Emails);
  _todoEmailHolder->Owner().SetActive(tab == ToDos);
  // Stopped before the content is swapped, so that a scroll in progress is not carried over to the
  // other list.
  _scrollRect->Stop();
  _scrollRect->Content = tab == Emails ? _emailHolder : _todoEmailHolder;
}

// --- the rows

Handle<IEmailView> ComputerView::CreateEmailView(std::shared_ptr<QuestInstance> quest) {
  // The row waits under _unplacedRows until UpdateEmailViewPositions gives it its place.
  return &GetContainer().Get<EmailView::Factory>().Create(*_unplacedRows, std::move(quest));
}

void ComputerView::UpdateEmailViewPositions(std::span<const Handle<IEmailView>> rows) {
  for (const Handle<IEmailView>& row : rows) row->SetParent(_emailHolder->Owner());
  _noEmails->SetActive(rows.empty());
  ShowToDos(rows);
}

void ComputerView::ShowToDos(std::span<const Handle<IEmailView>> rows) {
  // The list is emptied before the cards are destroyed, so it never holds a dead one.
  for (const auto& card : std::exchange(_toDos, {})) card->DestroySelf();
  // Cards are made in the opposite order of the rows: A, B, C give C, B, A. A chain without a
  // current task gets no card.
  for (const Handle<IEmailView>& row : rows | std::views::reverse)
    if (const auto task = GetContainer().Get<EmailChainManager>().GetCurrentTaskForChain(row->EmailChainID()))
      AddToDo(task, row->EmailChainID());
  _noToDos->SetActive(_toDos.empty());
}

void ComputerView::AddToDo(const std::shared_ptr<TaskInstance>& task, const std::string& chainID) {
  // A reference into _toDos, valid here because nothing more is added before the method ends.
  const auto& card = _toDos.emplace_back(GetContainer().Get<EmailEntryTaskView::Factory>()());
  const auto row = GetContainer().Get<EmailQuestRequirementView::Factory>()();
  card->Owner().Name = "ToDo(" + chainID + ")";
  card->SetParent(_todoEmailHolder->Owner());
  card->AddRequirement(*row);
  row->Owner().Name = "Task";
  row->ShowProgress(*task);
  // The id is captured by value, as the card outlives the caller's string.
  row->OnCompleteButtonPressed.Add(*this, [this, chainID] { OnToDoTapped(chainID); });
  // The text may arrive later, so the callback is tied to the row it fills. No sender is passed,
  // so a sender mark in the description would be replaced by nothing.
  GetContainer().Get<TaskTextFormatter>().DescribeTask(task, nullptr,
                                                       {*row, [row](std::string text) { row->SetText(text); }});
}

// --- a conversation

Handle<IEmailChainView> ComputerView::CreateEmailChainView(std::shared_ptr<QuestInstance> quest) {
  EmailChainView& panel = GetContainer().Get<EmailChainView::Factory>().Create(*_emailChainHolder, std::move(quest));
  _slide.Stop();
  // Puts the panel at its starting place at once, wherever a stopped slide had left it.
  _emailChainHolderParent->SetAnchoredPosition(BesideTheWindow());
  // Waits 0.3 and slides for 0.4, so the desk is hidden about 0.7 seconds after the call. Until
  // then it stays visible beside the arriving panel.
  _slide = Tween::Slide(*_emailChainHolderParent, {}, 0.4f, Ease::OutCubic).After(0.3f).Then([this] {
    _desk->SetActive(false);
  });
  return &panel;
}

void ComputerView::ChainHolderMoveOut(Callback<> callback) {
  _slide.Stop();
  // Shown again before the panel leaves, since the slide in has hidden it and it would otherwise
  // be missing from the view being uncovered.
  _desk->SetActive(true);
  _slide = Tween::Slide(*_emailChainHolderParent, BesideTheWindow(), 0.3f, Ease::InQuad).Then(std::move(callback));
}
