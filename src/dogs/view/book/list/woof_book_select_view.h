/*
 * Declares the page that lists the dogs, with cards for the known and places for the locked. Only
 * the cards of known dogs are remembered, so GetDogView can't find a locked one.
 */
#pragma once
#include <map>
#include <string>

#include "dogs/view/book/list/dog_locked_summary_view.h"
#include "dogs/view/book/list/dog_summary_view.h"
#include "dogs/view/interfaces/i_woof_book_select_view.h"
#include "ui/hud/hud_panel_close_view.h"
#include "ui/widgets/tab_view.h"

// The dog book's first page. The HUD's button closes it.
class WoofBookSelectView : public HUDPanelCloseView, public virtual IWoofBookSelectView {
 public:
  void AddDog(DogModel& dog) override;
  void AddLockedDog() override;
  void AddLockedDog(const DogModel& dog, const std::string& dogToUnlock, int32_t chapterUnlcokedAt) override;
  Handle<IGuidableObject> GetDogView(std::string_view dogID) const override;

  void Initialise(Container& container) override;
  void OnCreate() override;

 private:
  // Both factories are empty until Initialise, and the Add methods use them unchecked.
  Maybe<const DogSummaryView::Factory> _dogSummaryViewFactory;
  Maybe<const DogLockedSummaryView::Factory> _dogLockedFactory;
  Handle<Object> _listPanel;
  Handle<ButtonView> _guidanceButton;
  Handle<TabView> _tabPanel;
  // By dog ID. It serves to refuse duplicates and to find a card for guidance.
  std::map<std::string, Handle<DogSummaryView>, std::less<>> _summaryViews;
  bool _hasFirstCard = false;  // the one that tutorials point at
  DESCRIBE_MORE(HUDPanelCloseView, _listPanel, _guidanceButton, _tabPanel)
};
