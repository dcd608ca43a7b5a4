#pragma once
#include "ui/i_view.h"

struct Recipe;

// The toy desk's window and the two panels that it has in turn.

struct IToyDeskRepairView : virtual IView {
  Event<const Recipe&> OnRepairRequested;

  virtual void CreateRepairStub(const Recipe& recipe) = 0;
  virtual void ResetStubs() = 0;
};

struct IToyDeskUpgradeView : virtual IView {
  Event<const Recipe&> OnUpgradeRequested;

  virtual void CreateUpgradeStub(const Recipe& recipe) = 0;
  virtual void ResetStubs() = 0;
};

struct IToyDeskView : virtual IView, virtual ICloseRequester {
  Event<> OnShowRepairRequested, OnShowUpgradeRequested, OnWorkshopRequested;
  Event<> OnShowTumblersRequested, OnShowBallsRequested, OnShowSqueaksRequested, OnShowRagsRequested,
      OnShowChewRequested;

  // A new panel, which whoever asks for it destroys.
  virtual IToyDeskRepairView& GetRepairView() = 0;
  virtual IToyDeskUpgradeView& GetUpgradeView() = 0;
};
