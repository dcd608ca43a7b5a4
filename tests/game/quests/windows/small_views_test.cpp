/*
 * Checks the small quest views: the notices of progress, the list of tasks, a letter's task, and
 * the signs and popups of unlocks. Views needed alone are copied from their templates by Show,
 * then driven through script commands and taps and read back as texts, pictures and bar values.
 * What listeners are told is collected in Deeds and taken out by TakeDeeds before the next check.
 */
#include "engine/scene/files/scene_files.h"
#include "engine/scene/files/theme.h"
#include "quests/controller/feedback/task_feedback_controller.h"
#include "quests/view/conversation/email_entry_task_view.h"
#include "quests/view/conversation/email_quest_requirement_view.h"
#include "quests/view/requirement/quest_requirement_view.h"
#include "quests/view/to_do/to_do_view.h"
#include "quests/view/unlocks/new_unlock_view.h"
#include "quests/view/unlocks/unlock_view.h"
#include "tests/game/numbers.h"
#include "tests/game/quests/windows/computer_fixture.h"
#include "ui/info/info_popup_request_bus.h"
#include "ui/slots/item_info_press_and_hold.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class QuestViews : public QuestWindowTest {
 protected:
  // Puts the canvas into the scene first and the view onto it. The copy gets the template's own
  // name because taps find it by path, as in "emailTask/emailRequirement/CompletedButton".
  static Object& Show(const std::string& name) {
    const auto copy = [](const std::string& what, Object& parent) -> Object& {
      return Template(Get<SceneFiles>(), what).Copy(parent);
    };
    Object& shown = copy(name, copy("popupCanvas", *Scenes::Current().Find("Scene")));
    shown.Name = name;
    return shown;
  }
  static SpriteRef Picture(std::string_view name) { return Get<Theme>().GetPicture(name); }
};

TEST_F(QuestViews, ATaskGetsOneNoticeAFrameAndNoneOnceItIsDone) {
  LoadVillage();
  // Reads the second text of each row twice, 0.2 seconds after the deeds and 1.6 seconds later,
  // adding "!" where the checkmark is on by then. Without an open window the result is empty. It
  // waits for the window to close, so that the next call does not meet the rows of this one.
  const auto notices = [this](auto... deeds) {
    Play(deeds..., "seconds 0.2");
    Texts counts;
    if (!IsOpen(UIScene::RewardSmallUI)) return counts;
    const auto rows = Shown("RewardHolderList").GetAllInChildren<QuestRequirementView>();
    for (const auto& row : rows) counts.push_back(TextsIn(row->Owner()).at(1));
    Play("seconds 1.6");
    for (const auto& row : rows)
      counts.push_back(TextsIn(row->Owner()).at(1) +
                       (row->Owner().Find("Checkmark")->Get<Image>()->IsEnabled() ? "!" : ""));
    PlayUntil([] { return !IsOpen(UIScene::RewardSmallUI); }, 12);
    return counts;
  };
  EXPECT_THAT(notices("deed FEED_ANY_DOG001", "deed FEED_ANY_DOG001"), ElementsAre("0/3", "2/3"));
  // Only one is missing, so a deed of 2 stops at 3/3. The row starts at 1/3, the capped 3 less the
  // deed's 2, and not at the 2/3 reached before.
  EXPECT_THAT(notices("deed FEED_ANY_DOG001 2"), ElementsAre("1/3", "3/3!"));
  EXPECT_THAT(notices("deed FEED_ANY_DOG001"), IsEmpty());
}

TEST_F(QuestViews, TheListOfTasksShowsItsRowsAndWhatWaitedForItBeforeItGoes) {
  LoadVillage();
  auto& feedback = Get<TaskFeedbackController>();
  const auto add = [&](const char* quest) {
    // The inner lambda holds quest by value, because it can be kept until a view is set, after add
    // has returned.
    return feedback.RunWithView([=](IToDoView& list) { list.AddToDo(Quests().GetTaskForLoadedQuest(quest)); });
  };
  // With no view set, the first call answers true, and the next one false while the first still
  // waits.
  EXPECT_TRUE(add("StoryPostman"));
  EXPECT_FALSE(add("ForcedTidy"));
  const auto list = Show("toDoList").Get<ToDoView>();
  feedback.SetToDoView(list.Get());
  EXPECT_FALSE(add("StoryPostman"));
  Play("seconds 3.2");
  // Rows come one after another: here there are three texts, and the second task follows as the
  // fourth, at index 3.
  EXPECT_THAT(TextsIn(list->Owner()), ElementsAre("To do", "Give Mack a treat ×3", "0/3"));
  Play("seconds 0.8");
  EXPECT_EQ(TextsIn(list->Owner()).at(3), "Clear up a mess ×1");
  Tap("ToDoWindow/CloseButton");
  EXPECT_TRUE(add("ForcedBake")) << "it is forgotten";
}

TEST_F(QuestViews, ALettersTaskFillsItsBarOnceItIsShown) {
  Play("enter");
  const auto row = Show("emailRequirement").Get<EmailQuestRequirementView>();
  // The amount is set on an inactive row, so the bar has to stay at 0 until the row is active.
  row->SetActive(false);
  row->SetFillBarFillAmount(0.5f);
  Show("emailTask").Get<EmailEntryTaskView>()->AddRequirement(*row);
  const auto bar = row->Owner().GetInChildren<ProgressBar>();
  Play("seconds 0.3");
  EXPECT_EQ(bar->Value(), 0);
  row->SetActive(true);
  Play("seconds 0.5");
  // Half a second brings the bar halfway to 0.5. After the tap it must stand at exactly 0.5.
  EXPECT_NEAR(bar->Value(), 0.25, 0.03);
  int presses = 0;
  row->OnCompleteButtonPressed.Add(*this, [&] { ++presses; });
  Tap("emailTask/emailRequirement/CompletedButton");
  EXPECT_EQ(bar->Value(), 0.5);
  EXPECT_EQ(presses, 1);
}

TEST_F(QuestViews, UnlocksHaveTheirSignsAndPopups) {
  LoadVillage();
  const auto sign = Show("unlockSign").Get<UnlockView>();
  // Only the first entry has to name std::pair, as the type of the list is deduced from it.
  // "NOTHING" covers an id that fits none of the forms above.
  for (const auto& [id, picture] : {std::pair{"FOOD_CAN", "shopping-bags"},
                                    {"RECIPE_BISCUITS_T0", "cooking"},
                                    {"RECIPE_SOFA_ARMCHAIRUSED2X2", "hammer"},
                                    {"NOTHING", "hammer"}}) {
    sign->Populate(id);
    EXPECT_EQ(sign->Owner().Find("Icon")->Get<Image>()->Picture, Picture(picture)) << id;
  }
  const auto stub = Show("newUnlock").Get<NewUnlockView>();
  stub->SetElements(Picture("key"), "GARDEN");
  stub->OnInspectRequested.Add(*this, [this](const std::string& id) { Deeds.push_back(id); });
  Play("frames 1");
  Tap("newUnlock");
  EXPECT_THAT(TakeDeeds(), ElementsAre("GARDEN"));

  // Clearing leaves the test as the only listener, so a request for info does no more than record
  // its id.
  Get<InfoPopupRequestBus>().OnShowInfoRequestedByID.Clear();
  Get<InfoPopupRequestBus>().OnShowInfoRequestedByID.Add(*this, [this](const std::string& id, RewardTypes type) {
    Deeds.push_back(id + (type == RewardTypes::Furniture ? " as furniture" : ""));
  });
  // Asks each slot for its info directly, without a press, then closes the popup so that the next
  // call finds only its own slots.
  const auto slots = [this](const std::string& unlock) {
    Play("info unlock " + unlock);
    const auto holds = Shown("Window/Well").GetAllInChildren<ItemInfoPressAndHold>();
    for (const auto& hold : holds) hold->ShowInfo();
    Play("key Escape", "seconds 0.8");
    return TakeDeeds();
  };
  EXPECT_THAT(slots("Kitchen RECIPE_BISCUITS_T0_L2 RECIPE_BISCUITS_T0"),
              ElementsAre("FOOD_BISCUITS_T0_L2", "FOOD_BISCUITS_T0"));
  // A slot reports what the recipe makes, under that item's own id, and not the recipe.
  EXPECT_THAT(slots("Workshop RECIPE_SOFA_ARMCHAIRUSED2X2"), ElementsAre("Sofa_ArmchairUsed2x2 as furniture"));
  EXPECT_THAT(slots("Shop SHOP_X_SHOP_FOOD_CAN TOY_BALL_T0"), ElementsAre("FOOD_CAN", "TOY_BALL_T0"));
  EXPECT_THAT(slots("Item FOOD_CAN"), ElementsAre("FOOD_CAN"));

  UseNumbers(&DatabaseManager::SanctuaryLevels, &SanctuaryLevel::BaseSCCap, {{"3", 1700}, {"4", 2100}});
  EXPECT_EQ(Play("info unlock CoinCap", "text Words/Description"),
            "Your purse grows\nfrom <color=#F58A48><size=70>1,700</size=70></color> to "
            "<color=#F58A48><size=70>2,100</size=70></color> coins.");
  Get<GameServerData>().SanctuaryData.Level = 30;
  EXPECT_EQ(Play("key Escape", "seconds 0.8", "info unlock CoinCap", "text Words/Description"), "");
}

}  // namespace
