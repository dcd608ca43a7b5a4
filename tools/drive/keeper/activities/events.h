#pragma once
#include "tools/drive/keeper/visit.h"

// Claims the to-dos that its other work has done. Their coupons buy the cells of the picture, and then raffle tickets.
class Jigsaw : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  bool OpenTable();
  void ClaimTodos();
  void BuyCell();
  void DrawTickets();
};

// Reads what is new on the notice board. Public goals pay their rewards to whoever looks at them.
class NoticeBoard : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};

// Takes the presents that the market weekend gives for its stars.
class Market : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};

// Fetches the cinnamon and the prizes of the free row. The buns are baked and fed like any treat.
class BakeOff : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};
