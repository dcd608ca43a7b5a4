/*
 * Plays sounds through the game's audio classes and checks what is heard and how loud. Two
 * containers mirror the game's lifetimes: the outer one holds the sounds and the audio interface,
 * while a scene container on top of it holds the managers that come and go. The tests act on
 * either level and then ask Sounds what is playing. Time moves on when a test runs a frame, which
 * matters for sounds that may start once per frame or need a while to end.
 */
#include <gmock/gmock.h>

#include "app/audio/ambience_manager.h"
#include "app/audio/audio_controller.h"
#include "app/audio/audio_interface.h"
#include "app/audio/dog_sounds.h"
#include "app/audio/settings_manager.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/rows/dogs/dog_animations.h"
#include "engine/core/data/enums.h"
#include "engine/core/run/frame.h"
#include "engine/sound/sounds.h"
#include "tests/sound/sound_assets.h"
#include "world/view/interfaces/i_camera_dragger.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

class AudioTest : public testing::Test {
 protected:
  AudioTest() {
    Frame::Run(0.1);
    app.BindInstance<SoundAssets, AssetSource>(assets);
    app.BindInstance<GameServerData>(game);
    app.BindInstance<GameLocalData>(device);
    app.Bind<Sounds>();
    app.Bind<DogSounds>();
    app.Bind<AudioInterface, IAudioInterface>();
    scene = MakeScene();
  }
  std::unique_ptr<Container> MakeScene() {
    // The outer container is the parent, so scene services find the shared sounds and settings
    // there.
    auto made = std::make_unique<Container>(&app);
    made->Bind<AmbienceManager>();
    made->Bind<SettingsManager>();
    made->Bind<AudioController>();
    return made;
  }

  IAudioInterface& Audio() { return app.Get<IAudioInterface>(); }
  AmbienceManager& Ambience() { return scene->Get<AmbienceManager>(); }

  // The paths without their "event:/", in the order in which they began.
  std::vector<std::string> Heard() {
    std::vector<std::string> paths;
    for (const auto& heard : app.Get<Sounds>().WhatSounds()) {
      // The prefix "event:/" is seven characters long. One event can sound through several
      // samples, so a path already listed is skipped.
      const std::string path = heard.Path.substr(7);
      if (std::ranges::count(paths, path) == 0) paths.push_back(path);
    }
    return paths;
  }
  float LoudnessOf(const std::string& sample) {
    for (const auto& heard : app.Get<Sounds>().WhatSounds())
      if (heard.Sample == sample) return heard.Loudness;
    // A sample that isn't playing reads 0, just like a muted one. Tests that expect silence have
    // to know that the sample is running.
    return 0;
  }

  SoundAssets assets;
  GameServerData game;
  GameLocalData device;
  Container app;
  // Declared after its parent container, so it is destroyed first.
  std::unique_ptr<Container> scene;
};

TEST_F(AudioTest, ASoundStartsOnceAFrame) {
  EXPECT_TRUE(Audio().PlayOneShot("event:/SFX/UI/GenericButton"));
  // The second start in the same frame is refused, while another event may still start. After the
  // next frame the first path is accepted again.
  EXPECT_FALSE(Audio().PlayOneShot("event:/SFX/UI/GenericButton"));
  EXPECT_FALSE(Audio().PlayEvent(""));
  EXPECT_FALSE(Audio().PlayEvent("event:/SFX/Nothing"));
  EXPECT_TRUE(Audio().PlayOneShot("event:/SFX/UI/CloseMenu"));
  Frame::Run(0.01);
  const SoundInstance loop = Audio().PlayEvent("event:/SFX/Quest/PettingGame");
  EXPECT_TRUE(Audio().PlayOneShot("event:/SFX/UI/GenericButton"));
  Audio().StopEvent(loop);
  // An empty instance is accepted and changes nothing.
  Audio().StopEvent({});
  Frame::Run(0.5);
  EXPECT_FALSE(loop.IsPlaying());
}

TEST_F(AudioTest, MusicGoesOnUntilAnotherIsAskedFor) {
  const SoundInstance day = Audio().PlayMusic();
  // Asking for the music that is already playing returns the running instance instead of starting
  // it over. It also shows which path PlayMusic takes by default.
  EXPECT_EQ(Audio().PlayMusic("event:/Music/MusicRotation"), day);
  EXPECT_THAT(Heard(), ElementsAre("Music/MusicRotation"));
  Audio().PlayMusic("event:/Music/Jingle");
  EXPECT_THAT(Heard(), ElementsAre("Music/Jingle"));
  Audio().StopMusic();
  EXPECT_THAT(Heard(), IsEmpty());
  // After a stop the same music begins as a new instance, so the old handle doesn't match.
  EXPECT_NE(Audio().PlayMusic(), day);
}

TEST_F(AudioTest, TheAmbienceIsAPairOrOneOfItsOwn) {
  Ambience();
  Audio().PlayAmbience();
  EXPECT_THAT(Heard(), ElementsAre("Ambience/Interior", "Ambience/Exterior"));
  Audio().OverrideAmbienceEvents("", "");
  // An empty argument leaves its half of the pair as it is: the interior goes on and the exterior
  // is replaced.
  Audio().OverrideAmbienceEvents("", "event:/Music/Event");
  EXPECT_THAT(Heard(), ElementsAre("Ambience/Interior", "Music/Event"));
  Audio().PlayAmbience("event:/Ambience/Exterior");
  // A single ambience is playing now, and overriding the pair doesn't touch it.
  Audio().OverrideAmbienceEvents("event:/Music/DogStory", "");
  EXPECT_THAT(Heard(), ElementsAre("Ambience/Exterior"));
  Audio().StopAmbience();
  EXPECT_THAT(Heard(), IsEmpty());
}

TEST_F(AudioTest, MusicChangesWithTheDayOnceATutorialIsDone) {
  // Without a completed tutorial, changes of the time start no music.
  Ambience().SetTime(0.4f);
  Ambience().SetTime(0.6f);
  EXPECT_THAT(Heard(), IsEmpty());
  game.TutorialData.CompletedTutorials.emplace_back("FIRST");
  // The night reaches up to and including 0.5, and 0.51 is already day.
  Ambience().SetTime(0.5f);
  EXPECT_THAT(Heard(), ElementsAre("Music/NightTimeMusic"));
  Ambience().SetTime(0.51f);
  EXPECT_THAT(Heard(), ElementsAre("Music/MusicRotation"));
  // An override for the other half of the day is kept until its time comes, so nothing changes now
  // and DogStory starts at time 0. The daytime override below is heard at once.
  Ambience().OverrideNighttimeMusic("event:/Music/DogStory");
  EXPECT_THAT(Heard(), ElementsAre("Music/MusicRotation"));
  Ambience().OverrideDaytimeMusic("event:/Music/Event");
  EXPECT_THAT(Heard(), ElementsAre("Music/Event"));
  Ambience().SetTime(0);
  EXPECT_THAT(Heard(), ElementsAre("Music/DogStory"));
}

TEST_F(AudioTest, TheCamerasWayToTheGardenIsHeard) {
  struct : Tracked, ICameraDragger {
    Vector2 ScreenToWorldPosition(Vector2 position) const override { return position; }
    Vector2 WorldToScreenPosition(Vector2 position) const override { return position; }
    void SetCameraPosition(Vector2, float) override {}
    void ZoomToPoint(Vector2, Callback<>) override {}
    void LockCamera(bool) override {}
    void UnFocus(Callback<>) override {}
    void MoveToPoint(Vector2, float, Callback<>) override {}
    void SetBoundingRect(const Rect&) override {}
  } camera;
  // Bound before Ambience() is first called, so that the camera is there when the manager is made.
  scene->BindInstance<ICameraDragger>(camera);
  Ambience().PlayAmbience();
  // Read while the pair is sounding, as silent samples would give 0 and make the comparisons below
  // meaningless. Comparing with these values also keeps the test free of the samples' own levels.
  const float indoors = LoudnessOf("room-day"), outdoors = LoudnessOf("garden-day");
  camera.OnViewScroll({}, 960, 1);
  EXPECT_FLOAT_EQ(LoudnessOf("room-day"), indoors * 0.5f);
  EXPECT_FLOAT_EQ(LoudnessOf("garden-day"), outdoors * 8);
}

TEST_F(AudioTest, ThePlayersVolumesHoldFromSceneToScene) {
  Ambience();
  Audio().PlayMusic("event:/Music/Jingle");
  Audio().PlayEvent("event:/SFX/Quest/PettingGame");
  Audio().PlayAmbience();
  device.MusicVolume = 0.25f;
  scene->Get<SettingsManager>().ApplySettings();
  EXPECT_FLOAT_EQ(LoudnessOf("splash"), 0.25f);
  // ApplySettings is needed once per scene. After that, a new value in the device data is heard
  // without another call.
  device.MusicVolume = 0.75f;
  device.AmbienceVolume = 0;
  EXPECT_FLOAT_EQ(LoudnessOf("splash"), 0.75f);
  EXPECT_EQ(LoudnessOf("room-day"), 0);
  EXPECT_GT(LoudnessOf("pet-loop"), 0);
  // This volume governs the effects; the music is still at 0.75 further down.
  device.AudioVolume = 0;
  EXPECT_EQ(LoudnessOf("pet-loop"), 0);

  // The music outlives the scene because the outer container owns the sounds. It keeps its last
  // volume until a new scene applies the settings, which then picks up the 0.5 set in between.
  scene->Dispose();
  scene = nullptr;
  FreeEnded();
  device.MusicVolume = 0.5f;  // nobody listens between two scenes
  EXPECT_FLOAT_EQ(LoudnessOf("splash"), 0.75f);
  scene = MakeScene();
  scene->Get<SettingsManager>().ApplySettings();
  EXPECT_FLOAT_EQ(LoudnessOf("splash"), 0.5f);
}

TEST_F(AudioTest, EveryDogSoundAndButtonHasItsEvent) {
  DogSounds dogs;
  ReadJson(R"({"Barks":[{"DogID":"DOG006","Breed":"Beagle"}]})", dogs);
  EXPECT_EQ(dogs.PathOf("DOG006", DogAnimations::Greet), "event:/DogSFX/Beagle/Bark");
  // A dog without a breed in the table gets the generic bark. Sleeping is generic even for the
  // beagle.
  EXPECT_EQ(dogs.PathOf("DOG007", DogAnimations::Greet), "event:/DogSFX/Generic/Bark");
  EXPECT_EQ(dogs.PathOf("DOG006", DogAnimations::ItemDecline), "");
  EXPECT_EQ(dogs.PathOf("", DogAnimations::Greet), "");
  EXPECT_EQ(dogs.PathOf("DOG006", DogAnimations::LieFrontSleep), "event:/DogSFX/Generic/Sleeping");

  // In place before both loops, so that warnings from the dog sounds and from the buttons count
  // alike.
  const LogRecorder log;
  for (const DogAnimations animation : AllValues<DogAnimations>()) {
    const std::string path = dogs.PathOf("DOG006", animation);
    if (!path.empty()) EXPECT_TRUE(app.Get<Sounds>().Start(path, SoundChannel::Effects)) << path;
  }
  for (const ButtonIDs button : AllValues<ButtonIDs>()) scene->Get<AudioController>().PlayAudioForButton(button);
  EXPECT_FALSE(log.Contains(LogLevel::Warning, ""));
}

TEST_F(AudioTest, MainButtonsArePressedAndOpenSomething) {
  scene->Get<AudioController>().PlayAudioForButton(ButtonIDs::SHOP);
  EXPECT_THAT(Heard(), ElementsAre("SFX/MainButtons/MainButt_Press", "SFX/MainButtons/MainButt_Shop"));
  // Lets time pass between the two buttons. The shop's sounds may or may not have ended by then,
  // so the check looks at the newest path alone.
  Frame::Run(0.2);
  scene->Get<AudioController>().PlayAudioForButton(ButtonIDs::EXIT);
  EXPECT_EQ(Heard().back(), "SFX/UI/CloseMenu");
}

}  // namespace
