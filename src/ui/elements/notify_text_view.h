#pragma once
#include <string>

#include "engine/scene/files/references.h"

// A short notice that rises from the top of a window and goes by itself:
//
//   GetContainer().Get<NotifyTextView::Factory>().Create("SHARE_FAIL", Owner());
class NotifyTextView : public Component {
 public:
  class Factory {
   public:
    explicit Factory(Template toast) : _toast(std::move(toast)) {}
    NotifyTextView& Create(const std::string& text, Object& parent) const;  // a little below the parent's top
    NotifyTextView& Create(const std::string& text, Vector2 worldPosition, float deathTimer, Object& parent) const;

   private:
    Template _toast;
  };

  float FloatDistance = 200;
  float DeathTimer = 2.5f;  // seconds

  void SetText(const std::string& text);  // a key; an empty one leaves the template's
  void SetTextPosition();                 // further down, with each call

  void OnStart() override;
  void OnUpdate() override;

 private:
  Vector2 _start;
  float _time = 0;
  DESCRIBE(FloatDistance, DeathTimer)
};
