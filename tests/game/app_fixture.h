#pragma once
#include "app/roof/global_installer.h"
#include "app/settings/application_settings.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/container.h"
#include "engine/core/run/frame.h"
#include "engine/outside/packed_files.h"
#include "tests/platform/platform_fixture.h"

// All services of the app with the real content and a server, but neither window nor scene.
class AppTest : public PlatformTest, public Tracked {
 protected:
  AppTest() {
    PackedFiles::SetFolder(CONTENT_FOLDER);
    Clock::Reset();
    Clock::SetStepped(true);
    Begin();
  }
  ~AppTest() override {
    End();
    Clock::SetStepped(false);
  }

  // Another run of the program on the same device.
  void Restart() {
    End();
    Begin();
  }

  template <class Service>
  Service& Get() {
    return App->Get<Service>();
  }

  void Play(double seconds) {
    for (int frames = static_cast<int>(seconds * 10 + 0.5); frames > 0; --frames) {
      Settle();
      Frame::Run(0.1);
    }
    Settle();
  }

  LogRecorder Log;
  std::optional<Container> App;

 private:
  void Begin() {
    App.emplace();
    InstallApp(*App, {.Server = Server->Address()});
    App->Start();
  }
  void End() {
    App->Dispose();
    App.reset();
    FreeEnded();
  }
};
