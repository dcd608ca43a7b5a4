/*
 * Draws one row of the letter list, either for a quest or, when it has none, as a placeholder that
 * counts down to the next routine letter. SetElements stores the quest and its chain, OnEnable
 * chooses between the two forms and draws, and OnUpdate keeps the countdown going. Taps and an
 * expired countdown leave the row as events, and whoever listens acts on them. What OnEnable
 * subscribes to outside the row, OnDisable gives up again.
 */
#include "quests/view/computer/email_view.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "app/time/time_manager.h"
#include "content/rows/quests/quest_instance.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/name_manager.h"
#include "content/texts/shown_number.h"
#include "economy/model/buffs/buff_manager.h"
#include "engine/core/log/log.h"
#include "engine/scene/layout/rect_transform.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/quest_character_manager.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "quests/model/tasks/task_manager.h"
#include "quests/model/tasks/task_text_formatter.h"
#include "services/model/videos/rewarded_video_manager.h"
#include "tutorial/model/guidance_target_name.h"
#include "ui/slots/item_slot.h"
#include "utility/values/time_span_extension.h"

// SetElements and the Show methods go through these managers without a check, so this has to run
// before them.
void EmailView::Initialise(Container& container) {
  _emailManager = &container.Get<EmailChainManager>();
  _routineQuestManager = &container.Get<RoutineQuestManager>();
  _rewardedVideoManager = &container.Get<RewardedVideoManager>();
  _timeManager = &container.Get<TimeManager>();
}

void EmailView::SetElements(std::shared_ptr<QuestInstance> quest) {
  _questInstance = std::move(quest);
  // A quest whose chain is not found keeps _emailChain null. Such a row still draws its kind and
  // reward, but gets no badge, no sender and no guidance target.
  if (_questInstance) _emailChain = _emailManager->GetEmailChain(_questInstance->ChainID);
  if (_emailChain) Owner().Name = "EmailView(" + _emailChain->ID + ")";
}

std::string EmailView::EmailChainID() const { return _emailChain ? _emailChain->ID : ""; }

bool EmailView::IsRoutineEmail() const { return _questInstance && _questInstance->Type == QuestType::Routine; }

void EmailView::SetParent(Object& parent) {
  Owner().SetParent(parent, Object::Keep::LocalPlace);
  // Index 0 puts the row before its siblings, so the one attached last comes first: A, B and C
  // attached in turn are listed as C, B, A.
  Owner().SetSiblingIndex(0);
}

void EmailView::OnCreate() {
  _openEmailbutton->OnButtonTap.Add(*this, [this](IButtonView&) { OnEmailTappedHandler(*this); });
  // The row listens to its own event, so the clip plays whoever raises it, not just after a tap on
  // this button.
  OnEmailTappedHandler.Add(*this, [this](IEmailView&) { _emailAnimClip->Play("EmailView@Tapped"); });
  // The three buttons share one answer. It reads _questInstance at the time of the tap, and on a
  // placeholder that is null, so listeners must accept an empty quest.
  for (const auto& button : {_refreshButton, _placeholderVideoRefreshButton, _placeholderCashRefreshButton})
    button->OnButtonTap.Add(*this, [this](IButtonView&) {
      Log::Plain("#Emails# refreshing button pressed");
      OnRefreshTapedHandler(_questInstance);
    });
  // The chain's ID is part of the target's ID, which lets guidance point at the row of one
  // particular chain. It is read once here, so SetElements must have run by now.
  if (_emailChain)
    _openEmailbutton->GetGuidanceTarget()
        ->OverrideID(GuidanceTargetID(GuidanceTargetName::MESSAGE, _emailChain->ID))
        .Register();
}

void EmailView::OnEnable() {
  // A placeholder leaves here, before anything that reads _questInstance, and does not follow the
  // buffs.
  if (!_questInstance) return ShowPlaceholder();
  ShowKind();
  ShowBadge();
  ShowReward();
  // Buffs change the amount of a routine reward, so the slot is redrawn while the row is shown.
  GetContainer().Get<BuffManager>().OnBuffsChanged.Add<&EmailView::ShowReward>(*this);
  // ShowSender reads _emailChain without a check, which is why the sender is not asked for when
  // there is no chain.
  if (_emailChain)
    GetContainer().Get<QuestCharacterManager>().GetCharacterByID(
        _questInstance->CharID, {*this, [this](Maybe<const QuestCharacter> sender) { ShowSender(sender); }});
}

// Both groups of listeners are removed, whichever form OnEnable drew, so each Remove must put up
// with a listener that was not added.
void EmailView::OnDisable() {
  if (!IsAlive()) return;
  GetContainer().Get<BuffManager>().OnBuffsChanged.Remove<&EmailView::ShowReward>(*this);
  for (Event<>* change : {&_rewardedVideoManager->OnAvailable, &_rewardedVideoManager->OnUnavailable})
    change->Remove<&EmailView::ShowPlaceholderButton>(*this);
}

// The handlers are cleared first, so that a row on its way out no longer asks for a refresh or
// reports its expiry.
void EmailView::DestroySelf() {
  OnRefreshTapedHandler.Clear();
  OnPlaceHolderExpiredHandler.Clear();
  Owner().Destroy();
}

// --- what it shows

void EmailView::ShowPlaceholder() {
  _requestHolder->SetActive(false);
  _timerHolder->SetActive(true);
  // The backgrounds are ordered by QuestType. A placeholder has no quest to take a type from and
  // uses the first.
  Backgrounds.front()->SetActive(true);
  _placeholderCost->SetText(ShownNumber(RoutineQuestManager::REFRESH_HC_COST));
  ShowPlaceholderButton();
  // A video can become available or run out while the placeholder is on screen, and either event
  // chooses the button again.
  for (Event<>* change : {&_rewardedVideoManager->OnAvailable, &_rewardedVideoManager->OnUnavailable})
    change->Add<&EmailView::ShowPlaceholderButton>(*this);
  ShowTimeUntil(*_timerText, _routineReadyTime);
}

// It says what the dialog will ask.
void EmailView::ShowPlaceholderButton() {
  const bool hasVideo = _rewardedVideoManager->IsVideoAvailable();
  _placeholderVideoRefreshButton->SetVisible(hasVideo);
  _placeholderCashRefreshButton->SetVisible(!hasVideo);
}

void EmailView::ShowKind() {
  // The type's number is the index into all three lists. A new QuestType needs an entry in each of
  // them, since at() throws past the end.
  const auto kind = static_cast<std::size_t>(_questInstance->Type);
  Backgrounds.at(kind)->SetActive(true);
  ToDoTypeBanner->Owner().SetActive(!IsRoutineEmail());
  ToDoTypeBanner->Tint = BannerColors.at(kind);
  ToDoTypeTextLocaliser->SetKeyAndUpdate(BannerTexts.at(kind));
  LimitedTimeText->Owner().SetActive(_questInstance->IsLimitedTime());
  // Drawn here too, so that the label has its text before the first OnUpdate.
  if (_questInstance->IsLimitedTime()) ShowTimeUntil(*LimitedTimeText, _questInstance->EndTime.DateTime());
  // Being routine is not enough: the quest must also be in a slot of the manager for the button to
  // appear.
  _refreshButton->SetVisible(IsRoutineEmail() && _routineQuestManager->IsInSlot(_questInstance->ID));
}

void EmailView::ShowBadge() {
  const auto entry = _emailManager->GetCurrentEntryForChain(_questInstance->ChainID);
  // A letter already read gets its badge back once the task of its current entry is complete,
  // because it can then be answered.
  const bool canBeAnswered = entry && GetContainer().Get<TaskManager>().CheckTaskComplete(entry->TaskID);
  _emailBadge->SetActive(_emailChain && (!_emailChain->IsRead || canBeAnswered));
}

void EmailView::ShowReward() {
  // This runs again at every change of buffs, so the old slot has to go first or slots would pile
  // up.
  _rewardParent->DestroyChildren();
  std::vector<RewardBundleItem> rewards = _emailManager->GetCurrentRewardForChain(_questInstance->ChainID);
  _rewardParent->SetActive(!rewards.empty());
  _rewardCup->SetActive(!rewards.empty());
  if (rewards.empty()) return;
  // The slot shows the first reward alone. The buffed amount is written into the local list, for
  // display.
  RewardBundleItem& first = rewards.front();
  if (IsRoutineEmail()) first.ItemCount = _routineQuestManager->GetBuffedAmount(first.ItemCount);
  const Handle<ItemSlot> slot = GetContainer().Get<ItemSlot::Factory>()(*_rewardParent);
  slot->Owner().GetRect()->Stretch();
  slot->SetItemInformation(first);
}

void EmailView::ShowSender(Maybe<const QuestCharacter> sender) {
  _portrait->Show(sender);
  _localisedTextTitle->SetTextExplicit(sender ? GetContainer().Get<TaskTextFormatter>().GetSenderName(*sender) : "");
  const auto task = _emailManager->GetCurrentTaskForChain(_emailChain->ID);
  _taskProgress->Owner().SetActive(task != nullptr);
  // Difficulty counts from 0, hence the <=: a routine task of difficulty 1 lights stars 0 and 1,
  // so two of them. Without a task, or for other kinds of quest, every star is off.
  for (int32_t i = 0; i < std::ssize(stars); ++i)
    stars[i]->SetActive(task && IsRoutineEmail() && i <= task->Difficulty);
  // The subject describes the current task if there is one, and otherwise falls back to the title
  // of the chain.
  if (task)
    ShowTask(task, sender);
  else
    _emailSubject->SetText(GetContainer().Get<ILocalisationManager>().GetString(_emailChain->Title));
}

void EmailView::ShowTask(const std::shared_ptr<TaskInstance>& task, Maybe<const QuestCharacter> sender) {
  // A task whose requirements are met fills the bar whatever its count says. Otherwise the casts
  // keep the fraction: 3 of 4 gives 0.75.
  _taskProgress->SetValue(
      task->IsRequirementsMet() ? 1 : static_cast<float>(task->ObservedCount) / static_cast<float>(task->EventCount));
  _taskProgressText->SetText(Format("{0}/{1}", {task->ObservedCount, task->EventCount}));
  GetContainer().Get<TaskTextFormatter>().DescribeTask(
      task, sender, {*this, [this](std::string text) { _emailSubject->SetText(text); }});
}

// --- the countdowns

void EmailView::OnUpdate() {
  if (_questInstance) {
    if (_questInstance->IsLimitedTime()) ShowTimeUntil(*LimitedTimeText, _questInstance->EndTime.DateTime());
    return;
  }
  ShowTimeUntil(*_timerText, _routineReadyTime);
  // This fires at every update after the time has passed, not once. A listener has to bear the
  // repeats or destroy the row, which clears the handler.
  if (_routineReadyTime < _timeManager->GetTime()) OnPlaceHolderExpiredHandler();
}

// The time left is held at zero once the end has passed. The label is written just when the whole
// second changes: 59.8 and 59.2 seconds both count as 59, so the second call writes nothing. One
// remembered value is enough, because a row counts down in one label, _timerText as a placeholder
// and LimitedTimeText with a quest.
void EmailView::ShowTimeUntil(Label& label, DateTime end) {
  const TimeSpan left = std::max(end - _timeManager->GetTime(), TimeSpan());
  const auto seconds = static_cast<int64_t>(left.TotalSeconds());
  if (std::exchange(_shownSeconds, seconds) != seconds) label.SetText(TimeSpanExtension::ToPrettyString(left));
}

// --- for other uses of a row

void EmailView::PlayNewEmailSlide() {
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/NewMessage");
  _emailAnimClip->Play("Quest@NewSlideIn");
}

void EmailView::SetTitle(std::string_view key) {
  _localisedTextTitle->SetKeyAndUpdate(key);
  // The subject shows the bare ID of the chain here, not a text made for players.
  _emailSubject->SetText(_questInstance ? _questInstance->ChainID : "");
}

void EmailView::GetTextFromSeed(int32_t seed, Callback<std::string, std::string> textLoaded) const {
  GetContainer().Get<NameManager>().GetPostFromSeed(seed, std::move(textLoaded));
}
