/*
 * Declares the toy desk's window, a popup that implements IToyDeskView. Its Show methods raise
 * events directly, so a call and a tap reach the same listeners.
 */
#pragma once
#include "crafting/view/interfaces/i_toy_desk_view.h"
#include "ui/popups/popup_base_view.h"

// The toy desk's window.
class ToyDeskView : public PopupBaseView, public virtual IToyDeskView {
 public:
  // Both getters create a panel on every call, so keep the reference instead of asking again.
  IToyDeskRepairView& GetRepairView() override;
  IToyDeskUpgradeView& GetUpgradeView() override;

  // As their buttons do.
  void ShowRepair() { OnShowRepairRequested(); }
  void ShowUpgrade() { OnShowUpgradeRequested(); }
  void ShowTumblers() { OnShowTumblersRequested(); }
  void ShowBalls() { OnShowBallsRequested(); }
  void ShowSqueaks() { OnShowSqueaksRequested(); }
  void ShowChews() { OnShowChewRequested(); }
  void ShowRags() { OnShowRagsRequested(); }

  void OnCreate() override;
  void OnStart() override { Start(PlayOpenSound()); }

 private:
  Object& Part(const std::string& path) const;
  Object& TurnTo(int32_t tab);  // answers where its panel goes
  Task PlayOpenSound();

  // The Show methods are listed by address, so renaming one means changing this list too.
  DESCRIBE_MORE(PopupBaseView)
  CALLABLE(&ToyDeskView::ShowRepair, &ToyDeskView::ShowUpgrade, &ToyDeskView::ShowTumblers, &ToyDeskView::ShowBalls,
           &ToyDeskView::ShowSqueaks, &ToyDeskView::ShowChews, &ToyDeskView::ShowRags)
};
