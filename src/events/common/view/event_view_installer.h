#pragma once
#include "engine/scene/files/references.h"

// The view installer of an event's scene. What its factories make keeps the event's container wherever it is put
// afterwards: on the notice board, or into the HUD.
//
//   void Install(Container& scene) override { BindViewFactory<INoticeBoardStubView>(scene, _stub); }
class EventViewInstaller : public Installer {
 protected:
  template <class View>
  void BindViewFactory(Container& scene, Template pattern) {
    scene.BindMade<typename View::Factory>([pattern, holder = Handle(&Owner())] {
      return std::make_shared<typename View::Factory>(
          [=] { return pattern.Copy(*holder, [](Container&) {}).template Get<View>(); });
    });
  }
};
