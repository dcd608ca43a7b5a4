#pragma once
#include "engine/core/run/container.h"

class Object;
class PhoneScreen;

// Puts the phone's own screens over the game, above all windows and across scene changes, from the first time that
// there is something to show. While one of them covers the game, the back key is theirs.
class PhoneDisplay : public Tracked {
 public:
  explicit PhoneDisplay(Container& app);

 private:
  void BuildViews();
  void TakeKeys();

  Container& _app;
  PhoneScreen& _screen;
  bool _isBuilt = false;  // or about to be
  Handle<Object> _views;
};
