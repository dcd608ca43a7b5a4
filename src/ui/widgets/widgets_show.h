#pragma once
#include "engine/scene/files/references.h"

// Brings to life those parts of WidgetsScene that a window's view would fill.
class WidgetsShow : public Component {
 public:
  void OnStart() override;

 private:
  Handle<Object> _pages;  // its children go into the carousel
  DESCRIBE(_pages)
};
