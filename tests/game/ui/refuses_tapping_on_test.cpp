/*
 * Replays the taps of different players around the moment a question appears under their finger,
 * and checks which of them it takes as an answer. Each case lists taps by time and place and the
 * expected result as one character per tap, x for an answer and a dot for none. The question lies
 * in front of a floor that also takes clicks, and it stays inactive until its time has come.
 */
#include "ui/buttons/refuses_tapping_on.h"

#include <gmock/gmock.h>

#include "engine/scene/drawing/camera.h"
#include "engine/scene/touch/touch_box.h"
#include "tests/scene/scene_fixture.h"

namespace {

struct Answer : Component, IClickHandler {
  void OnClick(Touch&) override { ++Times; }
  int32_t Times = 0;
};

enum Place { OnIt, BesideIt, Elsewhere };
struct Tap {
  double Time;  // since the question came
  Place At;
};

// Somebody's taps in the same rhythm.
std::vector<Tap> Every(double pause, double from, int32_t count, std::vector<Place> places = {OnIt}) {
  std::vector<Tap> taps;
  // The places are used in turn and start over when count is larger than their number.
  for (int32_t i = 0; i < count; ++i) taps.push_back({from + i * pause, places[i % places.size()]});
  return taps;
}

std::vector<Tap> operator+(std::vector<Tap> taps, const std::vector<Tap>& more) {
  taps.insert(taps.end(), more.begin(), more.end());
  return taps;
}

struct Case {
  const char* Who;
  std::vector<Tap> Taps;
  std::string Heard;  // of each tap: whether it gave an answer
};

class RefusesTappingOnTest : public SceneTest, public testing::WithParamInterface<Case> {};

TEST_P(RefusesTappingOnTest, HearsWhoHasSeenIt) {
  Touches::Begin();
  Object* question = nullptr;
  Enter("Room", [&](Scene& scene) {
    Object::Create("camera", scene).Add<Camera>();
    Object& floor = Object::Create("floor", scene);
    floor.Add<TouchBox>().Area = {-540, -960, 1080, 1800};
    floor.Add<Answer>();
    question = &Object::Create("question", scene);
    question->SetLocalPosition(Vector3{0, 0, -1});
    question->Add<TouchBox>().Area = {0, 0, 400, 100};
    question->Add<RefusesTappingOn>();
    question->Add<Answer>();
    question->SetActive(false);
  });
  RunFrames(100);

  // Three seconds ahead, which leaves room for taps with negative times, made before the question
  // is there.
  const double came = Clock::UnscaledTime() + 3;
  std::string heard;
  for (const Tap& tap : GetParam().Taps) {
    while (Clock::UnscaledTime() < came + tap.Time) {
      if (Clock::UnscaledTime() >= came) question->SetActive(true);
      RunFrames();
    }
    const int32_t before = question->Get<Answer>()->Times;
    // Measured from 540, 960 as the middle of the screen, these are 100, 50 inside the question's
    // box, 100, 160 just above it, and -400, 50 far to its left.
    const Vector2 at = std::array<Vector2, 3>{{{640, 1010}, {640, 1120}, {140, 1010}}}[tap.At];
    Touches::Take(std::vector<WindowEvent>{{.What = WindowEvent::Kind::PointerDown, .Position = at},
                                           {.What = WindowEvent::Kind::PointerUp}});
    heard += question->Get<Answer>()->Times > before ? 'x' : '.';
  }
  EXPECT_EQ(heard, GetParam().Heard);
}

// What counts is whether a tap continues a run begun before the question came. Taps 0.35 seconds
// apart stay unheard up to 6.55, and the one at 7.5, after a pause of 0.95, is heard. Taps beside
// the question keep such a run going too.
const Case Cases[] = {
    {"HasReadIt", {{-0.1, OnIt}, {1, OnIt}}, ".x"},
    {"ComesFromElsewhere", Every(0.5, -0.5, 3, {Elsewhere, Elsewhere, OnIt}), "..x"},
    {"MeansEachTap", Every(0.85, -0.1, 3), ".xx"},
    {"AimsBetter", {{0.6, BesideIt}, {0.9, OnIt}}, ".x"},
    {"WantsItAgainAndAgain", Every(0.3, 1, 5), "xxxxx"},
    {"ComesTooEarly", Every(0.35, 0.1, 3), ".xx"},
    {"TapsOn", Every(0.35, -0.1, 20) + Every(0.35, 7.5, 1), "....................x"},
    {"TapsOnBesideIt", Every(0.35, -0.1, 8, {BesideIt}) + Every(0.35, 2.7, 2), ".........."},
};
INSTANTIATE_TEST_SUITE_P(All, RefusesTappingOnTest, testing::ValuesIn(Cases),
                         [](const auto& info) { return info.param.Who; });

}  // namespace
