/*
 * Declares a row that stands for a quest's letter or, without a quest, for one still to come.
 * Which of the two it is depends on _questInstance alone, and IsRoutineEmail and EmailChainID
 * answer for both forms. The managers come from Initialise, the quest from SetElements, and the
 * drawing starts when the row is enabled, so the calls belong in that order.
 */
#pragma once
#include <vector>

#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "quests/view/computer/sender_portrait.h"
#include "quests/view/interfaces/i_email_view.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/widgets/stub_factory.h"

class EmailChainManager;
class RewardedVideoManager;
class RoutineQuestManager;
class TimeManager;
struct TaskInstance;

// Draws its quest as it stands whenever it is shown; only its countdowns and its reward follow changes.
class EmailView : public Component, public virtual IEmailView {
 public:
  using Factory = StubFactory<EmailView>;
  // A null quest makes the row a placeholder, which then needs its time from SetPlaceholderTimer.
  void SetElements(std::shared_ptr<QuestInstance> quest);  // before it is first shown

  std::shared_ptr<QuestInstance> GetQuestInstance() const override { return _questInstance; }
  std::shared_ptr<EmailChain> GetEmailChain() const override { return _emailChain; }
  // Empty for a placeholder, and for a quest whose chain was not found.
  std::string EmailChainID() const override;
  // False for a placeholder, although it waits for a routine letter.
  bool IsRoutineEmail() const override;
  IButtonView& GetButtonView() const override { return *_openEmailbutton; }

  void SetParent(Object& parent) override;
  // Just stores the time. The label takes it up when the row is next enabled or updated, so it may
  // also be changed while the row is shown.
  void SetPlaceholderTimer(DateTime readyTime) override { _routineReadyTime = readyTime; }
  void PlayNewEmailSlide() override;
  void PlayEmailDoneSlide() override { _emailAnimClip->Play("Quest@Quest@DoneSlideOut"); }
  void SetTitle(std::string_view key);
  void GetTextFromSeed(int32_t seed, Callback<std::string, std::string> textLoaded) const;  // a name, and a post
  void DestroySelf() override;

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void ShowPlaceholder();
  void ShowPlaceholderButton();
  void ShowKind();
  void ShowBadge();
  void ShowSender(Maybe<const QuestCharacter> sender);
  void ShowTask(const std::shared_ptr<TaskInstance>& task, Maybe<const QuestCharacter> sender);
  void ShowReward();
  void ShowTimeUntil(Label& label, DateTime end);

  Handle<ButtonView> _openEmailbutton, _refreshButton, _placeholderVideoRefreshButton, _placeholderCashRefreshButton;
  Handle<SenderPortrait> _portrait;
  Handle<LocalisedText> _localisedTextTitle, ToDoTypeTextLocaliser;
  Handle<Label> _emailSubject, _taskProgressText, LimitedTimeText, _timerText, _placeholderCost;
  Handle<ProgressBar> _taskProgress;
  Handle<Object> _rewardParent, _rewardCup, _emailBadge, _requestHolder, _timerHolder;
  // In order of difficulty, the easiest first, since they are lit from the front.
  std::vector<Handle<Object>> stars;
  Handle<Image> ToDoTypeBanner;
  std::vector<Handle<Object>> Backgrounds;  // these three by QuestType
  std::vector<Color> BannerColors;
  std::vector<std::string> BannerTexts;
  Handle<ClipPlayer> _emailAnimClip;

  // These four are set once in Initialise and used without a check after that.
  Maybe<EmailChainManager> _emailManager;
  Maybe<RoutineQuestManager> _routineQuestManager;
  Maybe<RewardedVideoManager> _rewardedVideoManager;
  Maybe<TimeManager> _timeManager;

  std::shared_ptr<QuestInstance> _questInstance;
  // Looked up once in SetElements and kept, so the row does not notice if the manager later has
  // another chain for the quest.
  std::shared_ptr<EmailChain> _emailChain;
  // Read by placeholders alone; a row with a quest takes its end from the quest.
  DateTime _routineReadyTime;
  // The whole seconds last written to a countdown. Time left is never negative, so -1 makes sure
  // that the first call writes, even with 0 seconds left.
  int64_t _shownSeconds = -1;
  DESCRIBE(_openEmailbutton, _refreshButton, _placeholderVideoRefreshButton, _placeholderCashRefreshButton, _portrait,
           _localisedTextTitle, ToDoTypeTextLocaliser, _emailSubject, _taskProgressText, LimitedTimeText, _timerText,
           _placeholderCost, _taskProgress, _rewardParent, _rewardCup, _emailBadge, _requestHolder, _timerHolder, stars,
           ToDoTypeBanner, Backgrounds, BannerColors, BannerTexts, _emailAnimClip)
};
