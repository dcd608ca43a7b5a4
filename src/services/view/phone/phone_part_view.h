#pragma once
#include "engine/outside/phone/local/phone_screen.h"
#include "engine/scene/objects/object.h"

// One of the four things that the phone shows. It is there as long as the PhoneScreen has such a thing.
class PhonePartView : public Component {
 public:
  void Initialise(Container& container) override {
    _screen = &container.Get<PhoneScreen>();
    ((*_screen).*_change).Add<&PhonePartView::Refresh>(*this);
    Connect(container);
    Refresh();
  }

 protected:
  explicit PhonePartView(Event<> PhoneScreen::* change) : _change(change) {}
  PhoneScreen& Screen() const { return *_screen; }

  virtual void Connect(Container& container) = 0;  // its buttons
  virtual bool Show() = 0;                         // false when there is nothing to show

 private:
  void Refresh() { Owner().SetActive(Show()); }

  Event<> PhoneScreen::* _change;
  Maybe<PhoneScreen> _screen;
};
