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

enum Place { OnIt, InItsMiddle, AtItsOtherEnd, BesideIt, Elsewhere, OnNothing };
struct Tap {
  double Time;  // since the question came
  Place At;
};

// Somebody's taps in the same rhythm.
std::vector<Tap> Every(double pause, double from, int32_t count, std::vector<Place> places = {OnIt}) {
  std::vector<Tap> taps;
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
  float Seconds = std::numeric_limits<float>::infinity();
};

class RefusesTappingOnTest : public SceneTest, public testing::WithParamInterface<Case> {};

TEST_P(RefusesTappingOnTest, HearsWhoHasReadIt) {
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
    question->Add<RefusesTappingOn>().Seconds = GetParam().Seconds;
    question->Add<Answer>();
    question->SetActive(false);
  });
  RunFrames(100);

  const double came = Clock::UnscaledTime() + 3;
  std::string heard;
  for (const Tap& tap : GetParam().Taps) {
    while (Clock::UnscaledTime() < came + tap.Time) {
      if (Clock::UnscaledTime() >= came) question->SetActive(true);
      RunFrames();
    }
    const int32_t before = question->Get<Answer>()->Times;
    const Vector2 at =
        std::array<Vector2, 6>{{{640, 1010}, {780, 1010}, {900, 1010}, {640, 1175}, {140, 1010}, {640, 1900}}}[tap.At];
    Touches::Take(std::vector<WindowEvent>{{.What = WindowEvent::Kind::PointerDown, .Position = at},
                                           {.What = WindowEvent::Kind::PointerUp}});
    heard += question->Get<Answer>()->Times > before ? 'x' : '.';
  }
  EXPECT_EQ(heard, GetParam().Heard);
}

const Case Cases[] = {
    {"Reads", {{-0.1, OnIt}, {1, OnIt}}, ".x"},
    {"KnowsIt", Every(0.7, -0.7, 3, {Elsewhere, Elsewhere, OnIt}), "..x"},
    {"MeansItWhereTheyTappedBefore", Every(0.7, -0.1, 3), "..x"},
    {"KnowsTheWayInHaste", Every(0.45, -1.3, 5, {OnIt, Elsewhere, Elsewhere, Elsewhere, OnIt}), "....x"},
    {"SlowsDown", Every(0.3, -2.8, 10) + Every(0.7, 0.6, 4), "...........xxx"},
    {"ComesTooEarly", {{-0.25, Elsewhere}, {0.2, OnIt}, {0.6, OnIt}}, "..x"},
    {"ChoosesTheSameOnceMore", {{-0.6, OnIt}, {-0.1, Elsewhere}, {0.45, OnIt}, {0.85, OnIt}}, "...x"},
    {"TapsOn", Every(0.35, -0.1, 20) + Every(0.35, 7.5, 1), "....................x"},
    {"TapsOnTwiceASecond", Every(0.5, -0.1, 12), "............"},
    {"TapsOnUnevenly", {{-0.1, OnIt}, {0.5, OnIt}, {0.95, OnIt}, {1.55, OnIt}, {2, OnIt}, {2.6, OnIt}}, "......"},
    {"TapsOnBesideIt", Every(0.35, -0.1, 8, {BesideIt}) + Every(0.35, 2.7, 2), ".........."},
    {"TapsOnWithTwoFingers", Every(0.45, -0.1, 12, {OnIt, Elsewhere}), "............"},
    {"TwoFingersUnevenly", {{-0.1, OnIt}, {0.35, Elsewhere}, {0.8, OnIt}, {1.15, Elsewhere}, {1.57, OnIt}}, "....."},
    {"ASecondFingerJoinsIn", Every(0.5, -0.05, 12, {Elsewhere, OnIt}), "............"},
    {"ASecondFingerJoinsInLater", Every(0.5, -0.55, 2, {Elsewhere}) + Every(0.5, 0.45, 10, {OnIt, Elsewhere}),
     "..x........."},
    {"ChoosesItTwiceASecond", Every(0.5, -0.05, 5, {Elsewhere, OnIt, OnIt, OnIt, OnIt}), "..xxx"},
    {"ChangesTheirMind", {{-0.05, Elsewhere}, {0.45, AtItsOtherEnd}, {0.95, OnIt}, {1.4, OnIt}, {1.85, OnIt}}, "....x"},
    {"TapsOnWithAThumbThatComesOver", Every(0.25, -0.05, 8, {Elsewhere, OnIt, OnIt, OnIt, OnIt}), "........"},
    {"TapsOnWithAThumbThatComesOverMoreSlowly", Every(0.33, -0.7, 3, {Elsewhere}) + Every(0.33, 0.29, 8),
     "..........."},
    {"HadTappedInVain", Every(0.45, -1.45, 3, {OnNothing}) + Every(0.45, -0.1, 4, {Elsewhere, OnIt, OnIt}), "......."},
    {"OneOfTwoFingersMissesIt",
     {{-0.05, Elsewhere}, {0.4, OnNothing}, {0.85, OnIt}, {1.3, OnNothing}, {1.75, OnIt}},
     "....."},
    {"TwoFingersComeOver", {{-0.05, Elsewhere}, {0.2, OnIt}, {0.42, AtItsOtherEnd}, {0.64, OnIt}}, "...."},
    {"TwoFingersComeOverTwiceASecond", Every(0.45, -0.05, 1, {Elsewhere}) + Every(0.45, 0.4, 9, {OnIt, AtItsOtherEnd}),
     ".........."},
    {"TwoFingersCloseTogether", Every(0.4, -0.05, 1, {Elsewhere}) + Every(0.4, 0.35, 9, {OnIt, InItsMiddle}),
     ".........."},
    {"TwoFingersOfWhichOneWanders", Every(0.46, -0.05, 5, {OnIt, Elsewhere, BesideIt, Elsewhere, OnIt}), "....."},
    {"ComesOverAndWandersAboutIt", Every(0.5, -0.05, 4, {Elsewhere, OnIt, BesideIt, OnIt}), "...."},
    {"TapsOnFromOneEndToTheOther", Every(0.62, -0.05, 3, {AtItsOtherEnd, OnIt}), "..."},
    {"MissesItOnceAndStaysAtIt", {{-0.05, OnIt}, {0.3, OnNothing}, {0.7, OnIt}, {1.3, OnIt}, {1.8, OnIt}}, "....x"},
    {"ComesBackAfterTwoOthers", Every(0.3, -0.05, 5, {OnIt, Elsewhere, Elsewhere, OnIt, OnIt}), "...xx"},
    {"WandersOntoIt", Every(0.3, -0.1, 8, {Elsewhere, Elsewhere, Elsewhere, OnIt}), "........"},
    {"TapsOnFromTooEarly", Every(0.3, 0.1, 8), "........"},
    {"TapsOnWhereItDoesNoHarm", Every(0.35, -0.1, 6), "....xx", 1},
    {"ChoosesTheSameAgainAndAgain", Every(0.3, 1, 5), "xxxxx"},
};
INSTANTIATE_TEST_SUITE_P(All, RefusesTappingOnTest, testing::ValuesIn(Cases),
                         [](const auto& info) { return info.param.Who; });

}  // namespace
