#pragma once
#include "tools/drive/keeper/visit.h"

// Claims the to-dos that its other work has done, and buys the cells of the picture with their coupons.
class Jigsaw : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  bool OpenTable();
  void ClaimTodos();
  void BuyCell();
};

// Fetches the cinnamon and the prizes of the free row. The buns are baked and fed like any treat.
class BakeOff : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};
