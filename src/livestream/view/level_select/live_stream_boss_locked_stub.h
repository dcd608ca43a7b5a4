#pragma once
#include "content/texts/i_localisation_manager.h"
#include "engine/scene/drawing/label.h"
#include "ui/widgets/stub_factory.h"

// Stands where the boss card would, at a level from which no stream leads on.
class LiveStreamBossLockedStub : public Component {
 public:
  using Factory = StubFactory<LiveStreamBossLockedStub>;

  void OnStart() override {
    text->SetText(GetContainer().Get<ILocalisationManager>().GetString("LS_LEVELLOCKED_DESC"));
  }

 private:
  Handle<Label> text;
  DESCRIBE(text)
};
