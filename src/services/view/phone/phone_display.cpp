/*
 * Builds the phone's views once, at the first change that leaves something to show, and then takes
 * the back key while they cover the game.
 */
#include "services/view/phone/phone_display.h"

#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/outside/phone/local/phone_screen.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/touch/touch.h"

PhoneDisplay::PhoneDisplay(Container& app) : _app(app), _screen(app.Get<PhoneScreen>()) {
  for (Event<>* change :
       {&_screen.OnVideoChanged, &_screen.OnPageChanged, &_screen.OnQuestionChanged, &_screen.OnBannerChanged})
    change->Add<&PhoneDisplay::BuildViews>(*this);
  Frame::Add(Step::Input, *this, [this] { TakeKeys(); });
}

void PhoneDisplay::BuildViews() {
  if (_isBuilt || (!_screen.CoversTheGame() && !_screen.GetBanner())) return;
  // Set before the load, so that changes which come meanwhile don't start a second one; a failed
  // load isn't tried again.
  _isBuilt = true;
  const auto copy = [this](const Template& phone) {
    if (!phone) return Log::Error("The phone's screens can't be shown");
    _views = &Object::Create("PhoneDisplay", Scenes::Lasting());
    phone.Copy(*_views);
  };
  _app.Get<SceneFiles>().LoadTemplate("", "phone", {*this, copy});
}

void PhoneDisplay::TakeKeys() {
  if (!_views || !_screen.CoversTheGame()) return;
  // Whatever was selected in the game beneath loses the selection while the phone covers it.
  if (Touches::Selected() && !Touches::Selected()->IsIn(*_views)) Touches::Select(nullptr);
  if (!Touches::WentDown("Escape")) return;
  Touches::UseUp("Escape");
  _screen.GoBack();
}
