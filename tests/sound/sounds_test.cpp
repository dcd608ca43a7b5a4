/*
 * Exercises the sound engine, for the most part without an audio device. A test starts events and
 * then lets time pass in one of two ways: Hear pulls frames straight out of the mixer, for
 * measuring, while Wait and Frame::Run run frames of the game. Samples and Loudness tell what
 * counts as heard at that moment, which can differ from what is still fading in the mix. Sounds is
 * bound by the first GetSounds, so tests with events of their own hand them over before that.
 * Tests that open a device use SDL's dummy or disk driver, whose thread runs in real time.
 */
#include <SDL2/SDL.h>
#include <gmock/gmock.h>

#include <chrono>
#include <filesystem>
#include <functional>
#include <map>
#include <numeric>
#include <set>
#include <thread>

#include "engine/core/data/json.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/outside/device.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/sound/sound_emitter.h"
#include "engine/sound/sounds.h"
#include "tests/scene/scene_fixture.h"
#include "tests/sound/sound_assets.h"

using testing::Each;
using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;
using testing::Lt;

namespace {

using Frames = std::vector<StereoFrame>;

Frames Decode(const std::string& sample) {
  SampleReader reader(ReadAuthored("sounds/" + sample + ".ogg"));
  Frames frames(static_cast<std::size_t>(reader.Length()));
  // One read has to fill the whole length, so a short one fails here and not later as an odd
  // difference between samples.
  EXPECT_EQ(reader.Read(frames), frames.size());
  return frames;
}

// How loud it is on the whole.
float Strength(std::span<const StereoFrame> frames) {
  const double sum = std::accumulate(frames.begin(), frames.end(), 0.0, [](double all, StereoFrame frame) {
    return all + frame.Left * frame.Left + frame.Right * frame.Right;
  });
  // The root mean square over both sides, hence twice the frames: a steady 0.5 left and right
  // gives 0.5. It needs at least one frame, as none would divide nought by nought.
  return static_cast<float>(std::sqrt(sum / static_cast<double>(2 * frames.size())));
}

// Rounds down to whole frames, so pieces cut by it may be a frame short of the exact time.
std::size_t FramesIn(double seconds) { return static_cast<std::size_t>(seconds * SampleReader::Rate); }

class SoundsTest : public SceneTest {
 protected:
  using enum SoundChannel;

  void SetUp() override { Scenes::App().BindInstance<SoundAssets, AssetSource>(assets); }
  void UseEvents(std::string events) { assets.Events = std::move(events); }
  // Binding waits for the first call, which leaves a test time to set its events or a closed
  // circle beforehand.
  Sounds& GetSounds() {
    if (!Scenes::App().Find<Sounds>()) Scenes::App().Bind<Sounds>();
    return Scenes::App().Get<Sounds>();
  }

  // Moves the mixer on without running a frame of the game. It asks for blocks of at most 1024
  // frames, so 2500 come as 1024, 1024 and 452.
  Frames Hear(double seconds) {
    Frames frames(FramesIn(seconds));
    for (std::size_t i = 0; i < frames.size(); i += 1024)
      GetSounds().GetMixer().Mix(std::span(frames).subspan(i, std::min<std::size_t>(1024, frames.size() - i)));
    return frames;
  }
  std::vector<std::string> Samples() {
    std::vector<std::string> samples;
    for (const auto& heard : GetSounds().WhatSounds()) samples.push_back(heard.Sample);
    return samples;
  }
  // Keyed by sample: if one sounds twice, only the loudness listed last is kept.
  std::map<std::string, float> Loudness() {
    std::map<std::string, float> loudness;
    for (const auto& heard : GetSounds().WhatSounds()) loudness[heard.Sample] = heard.Loudness;
    return loudness;
  }
  // Goes in steps of 0.1, so other times are rounded up: Wait(0.25) runs three frames. Tests that
  // need a finer step call Frame::Run themselves.
  static void Wait(double seconds) {
    for (; seconds > 0; seconds -= 0.1) Frame::Run(0.1);
  }
  // For what the device's own thread does.
  static void WaitUntil(const std::function<bool()>& holds) {
    // Asks before it sleeps, so what already holds costs no time. The sleeps add up to five
    // seconds, besides whatever the question itself takes; after that the failure is noted but the
    // test goes on.
    for (int i = 0; i < 500; ++i, std::this_thread::sleep_for(std::chrono::milliseconds(10)))
      if (holds()) return;
    ADD_FAILURE() << "It didn't come";
  }

  SoundAssets assets;
};

TEST_F(SoundsTest, EachShippedEventIsHeard) {
  std::vector<SoundEvent> events;
  ReadJson(ReadAuthored("sounds/events.json"), events);
  ASSERT_GT(events.size(), 80u);
  for (const SoundEvent& event : events) {
    for (const std::string& sample : event.Samples)
      EXPECT_GT(SampleReader(ReadAuthored("sounds/" + sample + ".ogg")).Length(), 0) << event.Path;
    // A curve may name no sample, or one that its own event lists; a misspelt name shows up here
    // with the event's path.
    for (const SoundCurve& curve : event.Curves)
      EXPECT_TRUE(curve.Sample.empty() || std::ranges::count(event.Samples, curve.Sample)) << event.Path;
    if (event.Rank > 0) Wait(0.2);  // they keep out of each other's way
    // The handle is a temporary that lives until the end of this statement. That matters for
    // looping effects, which end with their holder and so must be asked here.
    EXPECT_TRUE(GetSounds().Start(event.Path, Effects).IsPlaying()) << event.Path;
  }
  const Frames all = Hear(1);
  EXPECT_GT(Strength(all), 0.2f);  // about 0.3: as many voices as there may be, with samples drawn by chance
  // However many voices are added up, the mix has to stay within full scale.
  EXPECT_TRUE(std::ranges::all_of(
      all, [](StereoFrame frame) { return std::abs(frame.Left) <= 1 && std::abs(frame.Right) <= 1; }));
}

TEST_F(SoundsTest, AnEffectIsItsSampleAtTheEventsVolumeAndThePlayers) {
  const Frames sample = Decode("panel-close");
  GetSounds().SetVolume(Effects, 0.5f);
  const SoundInstance instance = GetSounds().Start("event:/SFX/UI/CloseMenu", Effects);
  const Frames heard = Hear(static_cast<double>(sample.size()) / SampleReader::Rate + 0.1);
  // The gains multiply. Decibels turn into a factor by 10^(dB/20), so the event's -9 is about
  // 0.355, and with the player's half about 0.177, before the mixer's own gain.
  const float gain = Mixer::Gain * 0.5f * std::pow(10.f, -9 / 20.f);
  for (std::size_t i = 0; i < sample.size(); i += 97) ASSERT_NEAR(heard[i].Left, sample[i].Left * gain, 1e-5) << i;
  // A few frames of grace after the sample's end, then exact silence and not merely something
  // faint.
  EXPECT_EQ(Strength(std::span(heard).subspan(sample.size() + 4)), 0);
  EXPECT_FALSE(instance.IsPlaying());
}

TEST_F(SoundsTest, OfTheMusicAskedForBehindTheClosedCircleOnlyTheLastIsHeardOnceItHasOpened) {
  UseEvents(R"([{"Path":"day","Group":"music","Loop":true,"Samples":["day-1"]},
    {"Path":"night","Group":"music","Loop":true,"Samples":["night"]},{"Path":"bark","Samples":["tap-1"]}])");
  std::vector<std::string> begun;
  // While this lives, music that is started waits, but effects don't, as the bark shows. It is in
  // an optional so that reset can end it in the middle of the test.
  std::optional<Display::Rush> closedCircle(std::in_place);
  const struct : Tracked {
  } listener;
  GetSounds().OnStart.Add(listener, [&](const Sounds::Heard& heard) { begun.push_back(heard.Sample); });
  const SoundInstance day = GetSounds().Start("day", Music);
  Wait(3);
  GetSounds().Start("bark", Effects);
  EXPECT_THAT(Samples(), ElementsAre("tap-1"));
  closedCircle.reset();
  Wait(0.5);
  // Half a second after the circle went, the day's music still hasn't begun: it is missing from
  // begun at the end. Stopping it now must keep it from ever being heard.
  day.Stop();
  GetSounds().Start("night", Music);
  Wait(1);
  EXPECT_THAT(Samples(), ElementsAre("night"));
  EXPECT_THAT(begun, ElementsAre("tap-1", "night"));
}

TEST_F(SoundsTest, OfRankedSoundsThatBeginTogetherOneIsHeard) {
  UseEvents(R"([{"Path":"tap","Rank":1,"Samples":["tap-1"]},{"Path":"close","Rank":2,"Samples":["panel-close"]},
                {"Path":"open","Rank":3,"Samples":["panel"]},{"Path":"hint","Rank":3,"Samples":["panel-hint"]},
                {"Path":"heart","Samples":["heart"]}])");
  const auto start = [this](std::initializer_list<const char*> paths) {
    for (const char* path : paths) GetSounds().Start(path, Effects);
  };
  // The tap gives way to the close and the close to the panel. The hint has the same rank as the
  // panel and comes later, so it is dropped, as is the last tap. The heart has no rank and is left
  // alone.
  start({"tap", "close", "heart", "open", "hint", "tap"});
  EXPECT_EQ(Samples(), (std::vector<std::string>{"heart", "panel"}));
  // Long enough for even the lowest rank to be heard after the highest.
  Wait(0.2);
  start({"tap"});
  EXPECT_EQ(Samples(), (std::vector<std::string>{"heart", "panel", "tap-1"}));
  Frame::Run(0.02);
  start({"close"});  // the tap has been heard by now
  EXPECT_EQ(Samples(), (std::vector<std::string>{"heart", "panel", "tap-1", "panel-close"}));
  Frame::Run(0.02);
  start({"hint"});
  // The hint outranks the close and takes its place, while the tap, begun earlier, stays.
  EXPECT_EQ(Samples(), (std::vector<std::string>{"heart", "panel", "tap-1", "panel-hint"}));
}

TEST_F(SoundsTest, LoopsGoOnWithoutAGapAndByTurns) {
  const Frames first = Decode("pet-loop"), second = Decode("panel-close");
  const auto voice =
      std::make_shared<Voice>(std::vector<Voice::Sample>{{"pet-loop", ReadAuthored("sounds/pet-loop.ogg")},
                                                         {"panel-close", ReadAuthored("sounds/panel-close.ogg")}},
                              true, 1);
  // With no time for the slide the voice is at its level from the first frame, which the
  // comparison with the bare samples below relies on.
  voice->SlideTo({}, 0);
  Frames expected = first;
  expected.insert(expected.end(), second.begin(), second.end());
  // Part of the first sample again, so that both seams are covered: from first to second, and from
  // the last back to the first.
  expected.insert(expected.end(), first.begin(), first.begin() + 5000);
  Frames heard(expected.size());
  // Blocks of 777 needn't line up with the samples' ends, so a voice has to be able to change
  // samples within a block.
  for (std::size_t i = 0; i < heard.size(); i += 777)
    voice->AddTo(std::span(heard).subspan(i, std::min<std::size_t>(777, heard.size() - i)));
  for (std::size_t i = 0; i < expected.size(); ++i) ASSERT_NEAR(heard[i].Left, expected[i].Left, 1e-5) << i;
  EXPECT_FALSE(voice->IsOver());
}

TEST_F(SoundsTest, AHigherPitchIsAFasterSample) {
  UseEvents(
      R"([{"Path":"high","Samples":["oven-bell"],"Pitch":[12,12]},{"Path":"low","Samples":["oven-bell"],"Pitch":[-5,-5]}])");
  const auto length = static_cast<double>(Decode("oven-bell").size()) / SampleReader::Rate;
  // Counts how often the left side changes sign. A faster sample has the same waves in less time,
  // so the count should stay about the same whatever the pitch.
  const auto crossings = [](const Frames& frames) {
    int count = 0;
    for (std::size_t i = 1; i < frames.size(); ++i) count += (frames[i - 1].Left < 0) != (frames[i].Left < 0);
    return count;
  };
  const int plain = crossings(Decode("oven-bell"));
  // Pitch is in semitones and the speed is 2^(pitch/12): 12 plays twice as fast, -5 at about 0.75
  // of the speed, which takes a third longer. Both ends of each event's range are equal, so chance
  // has no part.
  for (const auto& [path, speed] : {std::pair("high", 2.0), std::pair("low", std::exp2(-5 / 12.0))}) {
    const SoundInstance instance = GetSounds().Start(path, Effects);
    // Stops 0.03 seconds before the expected end; the 0.06 further down goes as far past it. The
    // two together pin the length from both sides.
    const Frames heard = Hear(length / speed - 0.03);
    EXPECT_TRUE(instance.IsPlaying()) << path;
    EXPECT_NEAR(crossings(heard), plain, plain * 0.1) << path;  // as many waves in another time
    Hear(0.06);
    EXPECT_FALSE(instance.IsPlaying()) << path;
  }
}

TEST_F(SoundsTest, StoppedSoundsFadeMusicMoreSlowly) {
  // Both are started as Music, so the difference in fading comes from the events themselves and
  // not from the channel.
  for (const auto& [path, seconds] :
       {std::pair("event:/SFX/Quest/PettingGame", 0.4), std::pair("event:/Music/NightTimeMusic", 1.5)}) {
    const SoundInstance instance = GetSounds().Start(path, Music);
    const float before = Strength(Hear(1));
    instance.Stop();
    // A second stop must neither begin the fade anew nor cut it off; the times below would show
    // either.
    instance.Stop();
    // A stopped sound leaves this list at once, though its handle says it is playing until the
    // fade is over.
    EXPECT_THAT(GetSounds().WhatSounds(), IsEmpty());
    const Frames fading = Hear(seconds - 0.03);
    EXPECT_TRUE(instance.IsPlaying());
    // The first quarter is still fairly loud and the last tenth nearly gone, which rules out both
    // a sudden cut and a sound held to the end.
    EXPECT_GT(Strength(std::span(fading).first(fading.size() / 4)), before * 0.4f) << path;
    EXPECT_LT(Strength(std::span(fading).last(fading.size() / 10)), before * 0.2f) << path;
    Hear(0.06);
    EXPECT_FALSE(instance.IsPlaying());
    EXPECT_EQ(Strength(Hear(0.1)), 0);
  }
}

TEST_F(SoundsTest, WhatComesTooSoonIsSilentButCountsAsStarted) {
  UseEvents(R"([{"Path":"bark","CoolDown":0.4,"Samples":["tap-1"]}])");
  const auto bark = [&] { return GetSounds().Start("bark", Effects); };
  EXPECT_TRUE(bark().IsPlaying());
  Frame::Run(0.3);
  const SoundInstance second = bark();
  // The handle counts as started though nothing plays, so a caller can tell a bark that came too
  // soon from an unknown event, whose handle is false.
  EXPECT_TRUE(second);
  EXPECT_FALSE(second.IsPlaying());
  // Now 0.41 seconds after the first bark but only 0.11 after the silent one: the cool-down of 0.4
  // runs from the bark that was heard.
  Frame::Run(0.11);
  EXPECT_TRUE(bark().IsPlaying());

  const LogRecorder log;
  EXPECT_FALSE(GetSounds().Start("event:/No/Such", Effects));
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "event:/No/Such"));
}

TEST_F(SoundsTest, NoSampleIsPickedTwiceRunning) {
  std::string last;
  std::set<std::string> picked;
  for (int i = 0; i < 50; ++i) {
    GetSounds().Start("event:/SFX/UI/KeyboardType", Effects);
    // The newest sound is listed last.
    const std::string sample = Samples().back();
    EXPECT_NE(sample, last);
    picked.insert(last = sample);
  }
  // If the four others are equally likely each time, 50 draws miss a given sample less than once
  // in a million runs.
  EXPECT_EQ(picked.size(), 5u);
}

TEST_F(SoundsTest, WhicheverPrizeIsPickedIsSofterAtNight) {
  for (const float day : {0.f, 1.f}) {
    GetSounds().SetParameter("TimeOfDay", day);
    // Also lets the prize of the round before run out, so that only the new one is counted below.
    Wait(2);
    GetSounds().Start("event:/SFX/Rewards/RewardItem", Effects);
    const auto loudness = Loudness();
    ASSERT_EQ(loudness.size(), 1u);
    // The event's -10 decibels are a factor of about 0.316; at night, with TimeOfDay at 0, half of
    // that, about 0.158.
    EXPECT_NEAR(loudness.begin()->second, std::pow(10.f, -10 / 20.f) * (day == 1 ? 1 : 0.5f), 1e-5);
  }
}

TEST_F(SoundsTest, TheAmbienceFollowsTheWeatherSmoothly) {
  GetSounds().SetParameter("TimeOfDay", 1);
  GetSounds().Start("event:/Ambience/Interior", Ambience);
  const float event = std::pow(10.f, -10 / 20.f);
  EXPECT_THAT(Samples(), ElementsAre("room-day"));
  EXPECT_NEAR(Loudness()["room-day"], event, 1e-5);
  // Lets the mixer play a little at the first levels, so that the changes below meet voices that
  // already sound.
  Hear(0.1);

  GetSounds().SetParameter("Rain", 0.25f);  // half way between two points of its curves
  GetSounds().SetParameter("IntExt_Ratio", 1);
  // The curves' factors multiply with the event's own: about 0.316 * 0.25 * 0.4 = 0.032 for the
  // rain and 0.316 * 0.85 * 0.5 = 0.134 for the room. Loudness gives these at once, with no time
  // passed since the parameters were set.
  EXPECT_NEAR(Loudness()["rain-roof"], event * 0.25f * 0.4f, 1e-5);
  EXPECT_NEAR(Loudness()["room-day"], event * 0.85f * 0.5f, 1e-5);

  GetSounds().SetParameter("TimeOfDay", 0);
  GetSounds().SetParameter("IntExt_Ratio", 0);
  GetSounds().SetParameter("Rain", 1);
  EXPECT_THAT(Samples(), ElementsAre("room-night", "rain-roof"));
  const Frames change = Hear(1);
  const auto part = [&](double from, double to) {
    return Strength(std::span(change).subspan(FramesIn(from), FramesIn(to - from)));
  };
  // The list has changed already, but the mix has to grow louder by degrees; a jump to the new
  // levels would make these parts about equally strong.
  EXPECT_LT(part(0, 0.05), part(0.2, 0.3));
  EXPECT_LT(part(0.2, 0.3), part(0.5, 1));
}

TEST_F(SoundsTest, MusicIsHushedWhileOtherMusicPlaysAsAnEffect) {
  GetSounds().Start("event:/Music/DogStory", Music);
  Hear(0.5);
  const SoundInstance stream = GetSounds().Start("event:/SFX/UI/LiveStreamStart", Effects);
  // The music goes on unheard while the stream plays, so it is missing from the list without
  // having been stopped.
  EXPECT_THAT(Samples(), ElementsAre("stream"));
  GetSounds().SetVolume(Music, 0);
  EXPECT_THAT(Samples(), IsEmpty()) << "to the player it is music";
  GetSounds().SetVolume(Music, 1);
  // Though started as an effect, the stream heeds the player's music volume and not the one for
  // effects.
  GetSounds().SetVolume(Effects, 0);
  EXPECT_THAT(Samples(), ElementsAre("stream"));
  GetSounds().SetVolume(Effects, 1);
  Frame::Run(0.1);
  stream.Stop();
  Frame::Run(0.1);
  EXPECT_THAT(Samples(), ElementsAre("story"));

  GetSounds().Start("event:/SFX/UI/LiveStreamEnd", Effects);
  EXPECT_THAT(Samples(), ElementsAre("stream-end"));
  Wait(10);
  EXPECT_THAT(Samples(), ElementsAre("story"));
  // With this parameter set the same event is heard as another sample.
  GetSounds().SetParameter("StreamCutShort", 1);
  GetSounds().Start("event:/SFX/UI/LiveStreamEnd", Effects);
  EXPECT_THAT(Samples(), ElementsAre("stream-done"));
  Wait(3);
  EXPECT_THAT(Samples(), ElementsAre("story")) << "the unheard countdown hushes nothing";
  // An ordinary effect leaves the music alone; only music that plays as an effect hushes it.
  GetSounds().Start("event:/SFX/UI/CloseMenu", Effects);
  EXPECT_THAT(Samples(), ElementsAre("story", "panel-close"));
}

TEST_F(SoundsTest, WithoutADeviceSoundsPassWithTheFrames) {
  // At no volume the music isn't listed, but it must still be there when the volume comes back
  // below.
  GetSounds().SetVolume(Music, 0);
  GetSounds().Start("event:/Music/MusicRotation", Music);
  GetSounds().Start("event:/SFX/UI/CloseMenu", Effects);
  EXPECT_THAT(Samples(), ElementsAre("panel-close"));
  Wait(3);
  EXPECT_THAT(Samples(), IsEmpty());
  GetSounds().SetVolume(Music, 1);
  const auto first = Samples();
  // Long enough for the rotation to have gone on to another sample than the one noted before.
  Wait(125);
  EXPECT_THAT(Samples(), testing::Not(first));
}

TEST_F(SoundsTest, AnObjectIsHeardFromWhereItIsUntilItGoes) {
  GetSounds();
  Scene& garden = Enter("Garden", [](Scene& scene) { Object::Create("Camera", scene).Add<Camera>(); });
  Object& dog = Object::Create("Dog", garden);
  SoundEmitter& emitter = dog.Add<SoundEmitter>();
  dog.SetPosition(Vector2{-400, 0});
  const SoundInstance snore = emitter.Play("event:/DogSFX/Generic/Sleeping");
  const auto hear = [&] {
    Hear(0.1);  // the way there
    StereoFrame both;
    // Absolute values are added up, since the waves' two signs would otherwise cancel out.
    for (const StereoFrame frame : Hear(0.3))
      both = {both.Left + std::abs(frame.Left), both.Right + std::abs(frame.Right)};
    return both;
  };
  StereoFrame heard = hear();
  EXPECT_GT(heard.Left, heard.Right * 1.3f);
  dog.SetPosition(Vector2{400, 0});
  // A frame of no length passes the new position on to the sound without letting time go by.
  Frame::Run(0);
  heard = hear();
  EXPECT_GT(heard.Right, heard.Left * 1.3f);
  dog.SetPosition(Vector2{5000, 0});
  Frame::Run(0);
  // So far off it has to be exactly silent, even on the side where the dog is.
  EXPECT_EQ(hear().Right, 0);

  emitter.Play("event:/DogSFX/Generic/Sleeping");  // too soon: the first goes on
  EXPECT_TRUE(emitter.IsPlaying());
  dog.Destroy();
  Frame::Run(0);
  // Leaves time for a fade. The snore has to end with its object although its handle is still held
  // here.
  Hear(0.5);
  EXPECT_FALSE(snore.IsPlaying());
}

TEST_F(SoundsTest, ADamagedFileOnlyEndsItsOwnSound) {
  std::string file(ReadAuthored("sounds/pet-loop.ogg").View());
  const auto play = [](std::string bytes) {
    // The voice loops, so with a good file it never ends by itself, and IsOver can only mean that
    // it gave up on the bytes.
    Voice voice({{"pet-loop", std::make_shared<const std::string>(std::move(bytes))}}, true, 1);
    voice.SlideTo({}, 0);
    Frames frames(FramesIn(5));
    voice.AddTo(frames);
    return voice.IsOver();
  };
  const LogRecorder log;
  EXPECT_TRUE(play("no sound"));
  EXPECT_TRUE(play(file.substr(0, 1000)));
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "pet-loop"));
  EXPECT_FALSE(play(file));
}

TEST_F(SoundsTest, ADeviceTakesTheMixOnItsOwnThread) {
  // Set before the device is opened, because SDL looks at it when audio starts; the 1 replaces a
  // value that is already there.
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  GetSounds().OpenDevice();
  const SoundInstance tap = GetSounds().Start("event:/SFX/UI/GenericButton", Effects);
  // No frame of the game is run, so only the device's thread can bring the tap to its end.
  // Meanwhile the volume flips between 0 and 1 every 10 milliseconds, so that both threads are at
  // the sounds at once.
  for (int i = 0; i < 500 && tap.IsPlaying(); ++i) {
    GetSounds().SetVolume(Effects, static_cast<float>(i % 2));
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  }
  EXPECT_FALSE(tap.IsPlaying());
}

TEST_F(SoundsTest, ADeviceIsSilentWhileTheWindowIsMinimised) {
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  GetSounds().OpenDevice();
  Device::Current().OnPause(true);
  const SoundInstance tap = GetSounds().Start("event:/SFX/UI/GenericButton", Effects);
  // Real time passes but no frames of the game do, so a tap that moved on here would have been
  // taken by the device.
  std::this_thread::sleep_for(std::chrono::milliseconds(500));
  EXPECT_TRUE(tap.IsPlaying());
  Device::Current().OnPause(false);
  WaitUntil([&] { return !tap.IsPlaying(); });
}

// Loudspeakers that write down what they play.
struct SoundsOnDisk : SoundsTest {
  // The members are set by the time this body runs, so Heard is ready. Nothing makes the folder
  // yet: until a test does, the disk driver can't open its file and there are no loudspeakers.
  SoundsOnDisk() {
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", Heard.c_str(), 1);
  }
  ~SoundsOnDisk() override { std::filesystem::remove_all(Home); }
  void WaitUntilHeard() const {
    WaitUntil([&] {
      // Frames have to run between looks, as Sounds needs time in the game to try the device
      // again.
      Wait(4);
      // Whether it exists is asked first, because file_size throws for a file that isn't there.
      return std::filesystem::exists(Heard) && std::filesystem::file_size(Heard) > 0;
    });
  }

  const std::string Home = [] {
    // mkdtemp writes the name it chose over the X's, so it needs a string of its own that it may
    // change.
    std::string name = testing::TempDir() + "sound-XXXXXX";
    return std::string(mkdtemp(name.data()));
  }();
  // Members are set in the order they are declared, so Home has to stay above these, and Folder
  // before Heard.
  const std::string Folder = Home + "/loudspeakers", Heard = Folder + "/heard";
};

TEST_F(SoundsOnDisk, TheSoundComesWithTheLoudspeakers) {
  const LogRecorder log;
  GetSounds().OpenDevice();
  // Time enough for several tries, which together may leave only one line in the log.
  Wait(10);
  EXPECT_EQ(log.Lines().size(), 1) << "it is said once that there are none";
  std::filesystem::create_directory(Folder);
  WaitUntilHeard();
}

TEST_F(SoundsOnDisk, TheSoundComesBackWithTheLoudspeakers) {
  SDL_version library;
  SDL_GetVersion(&library);
  if (library.patch >= 50) GTEST_SKIP() << "This SDL 2 is made of SDL 3, which plays on into lost ones";
  std::filesystem::create_directory(Folder);
  std::filesystem::create_symlink("/dev/full", Heard);  // takes nothing: they are lost at once
  GetSounds().OpenDevice();
  Wait(4);
  // Removes the link and not what it points to, so the next opening can make an ordinary file
  // under that name.
  std::filesystem::remove(Heard);
  WaitUntilHeard();
}

TEST_F(SoundsTest, SoundsPassWhileTheWindowIsMinimised) {
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  GetSounds().OpenDevice();
  Device::Current().OnPause(true);
  const SoundInstance bell = GetSounds().Start("event:/SFX/UI/KitchenItemFinished", Effects);
  // With the device paused, the frames of the game carry the sounds on instead. The test with only
  // a sleep, where the tap stays, is the other half of this.
  Wait(10);
  EXPECT_FALSE(bell.IsPlaying());
}

TEST_F(SoundsTest, TheOldestEffectsGiveWayToNewOnes) {
  std::vector<SoundEvent> events{{.Path = "music", .Group = "music", .Samples = {"night"}, .Loop = true}};
  for (int i = 0; i < 100; ++i) events.push_back({.Path = std::to_string(i), .Samples = {"page"}});
  UseEvents(WriteJson(events));
  GetSounds().Start("music", Music);
  for (int i = 0; i < 100; ++i) GetSounds().Start("0", Effects);
  // Of a hundred starts of one event only four are kept, besides the music.
  EXPECT_EQ(Samples().size(), 1 + 4);

  for (int i = 0; i < 100; ++i) GetSounds().Start(std::to_string(i), Effects);
  const auto heard = GetSounds().WhatSounds();
  // Across different events the limit is 32 in all: the music, which stays although it is the
  // oldest, and 31 effects, the newest of them last.
  EXPECT_EQ(heard.size(), 32);
  EXPECT_EQ(heard.front().Path, "music");
  EXPECT_EQ(heard.back().Path, "99");
}

TEST_F(SoundsTest, ALoopingEffectEndsWithWhoeverHoldsIt) {
  std::optional owner(GetSounds().Start("event:/SFX/Quest/PettingGame", Effects));
  // The sample repeats for as long as the handle is held.
  Wait(10);
  EXPECT_THAT(Samples(), ElementsAre("pet-loop"));
  // Nobody calls Stop: letting go of the handle is enough for a looping effect. Music plays on
  // without its handle, as other tests here rely on.
  owner.reset();
  Wait(0.1);
  EXPECT_THAT(Samples(), IsEmpty());
}

}  // namespace
