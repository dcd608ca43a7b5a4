#include "quests/view/computer/computer_view.h"
#include "quests/model/interaction_ids.h"

#include "quests/model/interaction_event_manager.h"
#include "quests/view/computer/email_view.h"
#include "quests/view/conversation/email_chain_view.h"

void ComputerView::OnCreate() {
  _tabPanel->RegisterTabClickEvent(Emails, {*this, [this] { OnEmailButtonPressed(); }});
  _tabPanel->RegisterTabClickEvent(ToDos, {*this, [this] { OnToDoButtonPressed(); }});
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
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
  GetContainer().Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::REQUEST_TAPPED, 1);
}

void ComputerView::ShowTab(Tab tab) {
  _tabPanel->SelectedViewOf(tab);
  _emailHolder->Owner().SetActive(tab == Emails);
  _todoEmailHolder->Owner().SetActive(tab == ToDos);
  _scrollRect->Stop();
  _scrollRect->Content = tab == Emails ? _emailHolder : _todoEmailHolder;
}

// --- the rows

Handle<IEmailView> ComputerView::CreateEmailView(std::shared_ptr<QuestInstance> quest) {
  return &GetContainer().Get<EmailView::Factory>().Create(*_unplacedRows, std::move(quest));
}

void ComputerView::UpdateEmailViewPositions(std::span<const Handle<IEmailView>> rows) {
  for (const Handle<IEmailView>& row : rows) row->SetParent(_emailHolder->Owner());
  _noEmails->SetActive(rows.empty());
}

// --- a conversation

Handle<IEmailChainView> ComputerView::CreateEmailChainView(std::shared_ptr<QuestInstance> quest) {
  EmailChainView& panel = GetContainer().Get<EmailChainView::Factory>().Create(*_emailChainHolder, std::move(quest));
  _slide.Stop();
  _emailChainHolderParent->SetAnchoredPosition(BesideTheWindow());
  _slide = Tween::Slide(*_emailChainHolderParent, {}, 0.4f, Ease::OutCubic).After(0.3f).Then([this] {
    _desk->SetActive(false);
  });
  return &panel;
}

void ComputerView::ChainHolderMoveOut(Callback<> callback) {
  _slide.Stop();
  _desk->SetActive(true);
  _slide = Tween::Slide(*_emailChainHolderParent, BesideTheWindow(), 0.3f, Ease::InQuad).Then(std::move(callback));
}
