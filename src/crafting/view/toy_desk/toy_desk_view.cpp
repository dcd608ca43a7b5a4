/*
 * Turns taps on the toy desk's buttons into the window's events and creates its repair and upgrade
 * panels. A tap only raises an event; the panel appears when GetRepairView or GetUpgradeView is
 * called, which selects the tab and creates a new panel under the shared content object.
 */
#include "crafting/view/toy_desk/toy_desk_view.h"

#include "app/audio/i_audio_interface.h"
#include "crafting/view/toy_desk/toy_desk_panels.h"
#include "ui/widgets/tab_view.h"

namespace {
// These are passed to SelectedViewOf, so they have to follow the order of the tabs.
constexpr int32_t RepairTab = 0, UpgradeTab = 1;
}

void ToyDeskView::OnCreate() {
  const std::pair<const char*, Event<>*> buttons[] = {
      {"CloseButton", &OnCloseRequested},
      {"WorkshopButton", &OnWorkshopRequested},
      {"Book/UpgradeRepairTabsHolder/RepairButton", &OnShowRepairRequested},
      {"Book/UpgradeRepairTabsHolder/UpgradeButton", &OnShowUpgradeRequested},
      {"Book/ItemTabs/TumblerButton", &OnShowTumblersRequested},
      {"Book/ItemTabs/BallButton", &OnShowBallsRequested},
      {"Book/ItemTabs/ZeriButton", &OnShowSqueaksRequested},
      {"Book/ItemTabs/BoneButton", &OnShowChewRequested},
      {"Book/ItemTabs/RagButton", &OnShowRagsRequested}};
  // The handler copies the event's address out of the table, because the table is gone when
  // OnCreate returns, while the events live as long as the window.
  for (const auto& button : buttons)
    Part(button.first).Get<IButtonView>()->OnButtonTap.Add(*this, [event = button.second](IButtonView&) {
      (*event)();
    });
}

Object& ToyDeskView::Part(const std::string& path) const { return *Owner().Find("MainPanel/ContentPanel/" + path); }

Task ToyDeskView::PlayOpenSound() {
  // The wait suspends only this task, so OnStart returns before the sound is played.
  co_await Seconds(0.1);
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/ToyDeskOpen");
}

IToyDeskRepairView& ToyDeskView::GetRepairView() {
  return GetContainer().Get<ToyDeskRepairView::Factory>().Create(TurnTo(RepairTab));
}

IToyDeskUpgradeView& ToyDeskView::GetUpgradeView() {
  return GetContainer().Get<ToyDeskUpgradeView::Factory>().Create(TurnTo(UpgradeTab));
}

Object& ToyDeskView::TurnTo(int32_t tab) {
  Part("Book/UpgradeRepairTabsHolder").Get<TabView>()->SelectedViewOf(tab);
  return Part("Book/Content");
}
