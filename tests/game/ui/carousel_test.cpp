/*
 * Plays with a carousel in a running scene and checks which page it shows, where the pages lie and
 * which selections it reports. Fill gives it numbered pages, whose callbacks write their number to
 * _selected. Input comes either from script commands, at places reckoned by Beside, or from Swipe,
 * which pushes real SDL mouse events. Positions on the screen depend on zoom and scrolling, so
 * they are worked out just before they are used.
 */
#include "ui/carousel/carousel.h"

#include <SDL2/SDL.h>

#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/touch/touch_box.h"
#include "engine/scene/widgets/scroll_area.h"
#include "tests/game/game_fixture.h"
#include "ui/carousel/carousel_auto_scroll.h"

using testing::ElementsAre;

namespace {

// The carousel of WidgetsScene, which loops, with pages of the test's own.
class CarouselTest : public GameTest {
 protected:
  CarouselTest() : GameTest("WidgetsScene") {
    Play("until Widgets", "seconds 0.2");
    _carousel = Script::FindShown("Carousel").Get<Carousel>();
    List().ScrollTo(_carousel->Owner(), 0);
  }

  static ScrollArea& List() { return *Script::FindShown("Widgets/List").Get<ScrollArea>(); }
  // Starts again at page 0 with new pages. The pointers in _pages hold until the next call, while
  // _selected keeps what earlier fills have put there.
  void Fill(int32_t count) {
    _carousel->Clear();
    _pages.clear();
    for (int32_t i = 0; i < count; ++i) {
      _pages.push_back(&Object::Create("page", _carousel->Owner()).Add<RectTransform>());
      _carousel->AddItem(*_pages.back(), [=, this] { _selected.push_back(i); });
    }
    Play("frames 1");
  }
  bool Shows(const std::string& arrow) const { return _carousel->Owner().Find(arrow)->IsActive(); }
  std::string Beside(Vector2 way) const {
    const Vector2 at = Script::PlaceOf(_carousel->Owner()) + way;
    return Format("{0},{1}", {RoundToInt(at.x), RoundToInt(at.y)});
  }

  // To the left by so many pixels, with a mouse in the real window, which tells of its way in many pieces.
  void Swipe(float way, double seconds) {
    constexpr int32_t Pieces = 16;  // in each frame
    // With steps of 50 ms a swipe of 0.2 seconds takes 4 frames and 64 moves; with 7 ms it takes
    // 29 frames and 464 moves. The way stays the same, only its pieces get smaller.
    const int32_t moves = Pieces * RoundToInt(seconds / Player->Step());
    Send(SDL_MOUSEBUTTONDOWN, way / 2);
    for (int32_t move = 1; move <= moves; ++move) {
      Send(SDL_MOUSEMOTION, way / 2 - way * static_cast<float>(move) / static_cast<float>(moves));
      if (move % Pieces == 0) Play("frames 1");
    }
    Send(SDL_MOUSEBUTTONUP, -way / 2);
    // Lets the pages glide and settle, so that callers read a place of rest.
    Play("seconds 2");
  }

  Handle<Carousel> _carousel;
  std::vector<RectTransform*> _pages;
  std::vector<int32_t> _selected;

 private:
  void Send(uint32_t type, float besideTheMiddle) const {
    const Vector2 at = Script::PlaceOf(_carousel->Owner()) + Vector2{besideTheMiddle, 0};
    // SDL counts y from the top of the window, the game from the bottom.
    const int32_t x = RoundToInt(at.x), y = Display::Size().y - RoundToInt(at.y);
    SDL_Event event{};
    event.type = type;
    // SDL_Event is a union, so only the member that belongs to the type is filled.
    if (type == SDL_MOUSEMOTION)
      event.motion.x = x, event.motion.y = y;
    else
      event.button.button = SDL_BUTTON_LEFT, event.button.x = x, event.button.y = y;
    SDL_PushEvent(&event);
  }
};

TEST_F(CarouselTest, ThreePagesHaveEnds) {
  Fill(3);
  EXPECT_FALSE(Shows("PreviousButton"));
  Play("tap Carousel/NextButton", "tap Carousel/NextButton", "seconds 1");  // faster than other buttons allow
  // Three pages end at index 2. Asking for 3 leaves the last page in place and reports no further
  // selection.
  _carousel->SetIndex(3);
  Play("seconds 1");
  EXPECT_THAT(_selected, ElementsAre(1, 2));
  EXPECT_TRUE(Shows("PreviousButton"));
  EXPECT_FALSE(Shows("NextButton"));
  EXPECT_EQ(_carousel->DotDisplay->Count(), 3);
  EXPECT_EQ(_carousel->DotDisplay->WholeIndex(), 2);
}

TEST_F(CarouselTest, MorePagesGoRoundTheShortWayWithoutAGap) {
  _carousel->ShowAdjacent = false;
  Fill(5);
  Play("tap Carousel/PreviousButton", "seconds 1", "tap Carousel/NextButton");
  // Checked while the pages are still sliding: page 4 leaves to the left as page 0 comes from the
  // right, one step instead of four back, and the other three are off.
  ASSERT_LT(_pages[4]->AnchoredPosition().x, 0);
  EXPECT_GT(_pages[0]->AnchoredPosition().x, 0);
  for (int32_t i = 0; i < 5; ++i) EXPECT_EQ(_pages[i]->Owner().IsActive(), i == 4 || i == 0) << i;
  Play("seconds 1");
  EXPECT_THAT(_selected, ElementsAre(4, 0));
}

TEST_F(CarouselTest, PagesLieSideBySideAtEveryWidth) {
  _carousel->ShowAdjacent = false;
  Fill(3);
  RectTransform& pages = *_carousel->Owner().Find("Viewport/Pages")->GetRect();
  // Page 1 has to lie one full width from page 0, also after the width has grown by 200.
  pages.SetSize({pages.Size().x + 200, pages.Size().y});
  Play("frames 1");
  EXPECT_EQ(_pages[1]->AnchoredPosition().x, pages.Size().x);
}

TEST_F(CarouselTest, ASwipeGoesAsFarAtEveryZoomAndSettlesOnAPage) {
  std::vector<int32_t> reached;
  for (const float size : {960.f, 400.f}) {
    Camera::Main()->Size = size;
    Fill(9);
    // Beside reckons with the zoom just set, so both drags cover 680 pixels of the screen and must
    // reach the same page.
    Play("drag " + Beside({340, 0}) + " " + Beside({-340, 0}), "seconds 2");
    reached.push_back(_carousel->CurrentWholeIndex());
    EXPECT_NEAR(_pages[reached.back()]->AnchoredPosition().x, 0, 0.1);
  }
  EXPECT_GT(reached[0], 0);
  EXPECT_EQ(reached[1], reached[0]);
}

TEST_F(CarouselTest, AMouseLeafsThroughItInFramesOfEveryLength) {
  // A positive way goes left, to later pages. 400 pixels turn one page and 700 in the same time
  // two; 100 in half a second turn none. Going right from page 0 leads round to 8 among nine pages
  // but stays at 0 among three.
  struct {
    int32_t pages;
    float way;
    double seconds;
    int32_t page;  // that comes
  } const swipes[] = {{9, 400, 0.2, 1},  {9, 700, 0.2, 2},  {9, 400, 1, 1},   {9, 300, 0.1, 1},
                      {9, -300, 0.1, 8}, {3, -300, 0.1, 0}, {9, 100, 0.5, 0}, {9, 200, 0.05, 1}};
  for (const std::string milliseconds : {"7", "17", "33", "50"}) {
    Play("step " + milliseconds);
    for (const auto& [pages, way, seconds, page] : swipes) {
      Fill(pages);
      Swipe(way, seconds);
      EXPECT_EQ(_carousel->CurrentWholeIndex(), page) << way << " in " << seconds << ", frames of " << milliseconds;
    }
  }
  _carousel->ShowAdjacent = false;
  Fill(9);
  // The step is still 50 ms from the last round, so these 880 pixels go by in two frames.
  Swipe(880, 0.1);
  EXPECT_EQ(_carousel->CurrentWholeIndex(), 1) << "it has passed no more than one";
}

TEST_F(CarouselTest, AFingerThatCameBackTurnsNoPage) {
  Fill(9);
  Play("press " + Beside({0, 0}));
  // The finger has been 300 pixels away, but ends only 15 from where it began, and that is what
  // counts.
  for (const float way : {-100, -200, -300, -200, -100, 0, 15}) Play("move " + Beside({way, 0}));
  Play("release " + Beside({15, 0}), "seconds 1");
  EXPECT_EQ(_carousel->CurrentWholeIndex(), 0);
}

TEST_F(CarouselTest, ThePageToWhichARestingFingerHasBroughtItStays) {
  for (const float way : {-700, -500, -250, -100, 100, 250, 500, 700}) {
    Fill(9);
    // The last round also moved the finger up or down, which may have scrolled the list; Beside
    // needs the carousel back in its place.
    List().ScrollTo(_carousel->Owner(), 0);
    const std::string there = Beside({way, 1.1f * way});
    Play("press " + Beside({0, 0}), "move " + there, "seconds 1");
    const int32_t shown = _carousel->CurrentWholeIndex();
    Play("release " + there, "seconds 1");
    EXPECT_EQ(_carousel->CurrentWholeIndex(), shown) << way;
    // Ways of 100 leave page 0 in view, ways of 250 and more bring another one while the finger is
    // still down.
    EXPECT_EQ(shown == 0, std::abs(way) < 200) << way;
  }
}

TEST_F(CarouselTest, WithoutWholePagesASwipeGlidesOn) {
  // Sets the field by its name in JSON, as the scene's data would.
  ReadJson(R"({"_relaxToWhole":false})", *_carousel);
  Fill(9);
  Swipe(200, 0.1);
  const float reached = _pages[0]->AnchoredPosition().x;
  EXPECT_LT(reached, -210) << "further than the mouse";
  Play("seconds 1");
  EXPECT_EQ(_pages[0]->AnchoredPosition().x, reached) << "and rests there, between two pages";
}

TEST_F(CarouselTest, APageTakesNoTapWhileItIsStillComing) {
  struct Price : Component, IClickHandler {
    void OnClick(Touch&) override { ++Times; }
    int32_t Times = 0;
  };
  Fill(3);
  Object& page = _pages[1]->Owner();
  // The box reaches 400 to each side of the page's middle, so a tap in the middle of the carousel
  // hits it once the page is there.
  page.Add<TouchBox>().Area = {-400, -100, 800, 200};
  const Price& price = page.Add<Price>();
  Play("tap Carousel/NextButton", "seconds 0.2", "tap " + Beside({0, 0}));
  EXPECT_EQ(price.Times, 0);
  Play("seconds 0.3", "tap " + Beside({0, 0}));
  EXPECT_EQ(price.Times, 1);
}

TEST_F(CarouselTest, TheListAroundItStillScrolls) {
  Fill(9);
  const float before = List().Share().y;
  // 200 up against 140 across is steep enough for the list. The resting finger above, at 1.1 to 1,
  // still turns pages.
  Play("drag " + Beside({70, -100}) + " " + Beside({-70, 100}) + " 0.1", "seconds 1");
  EXPECT_GT(List().Share().y, before);
  EXPECT_EQ(_carousel->CurrentWholeIndex(), 0);
}

TEST_F(CarouselTest, ADragInAFrameOfNoLengthCounts) {
  Fill(3);
  Play("press " + Beside({200, 0}));
  // A frame of zero seconds gives a speed nothing to be divided by. Should the position become
  // not-a-number, the comparison with 0 below fails too.
  Frame::Run(0);
  Play("move " + Beside({0, 0}), "release " + Beside({0, 0}), "seconds 1");
  EXPECT_EQ(_pages[1]->AnchoredPosition().x, 0);
}

TEST_F(CarouselTest, AutoScrollWaitsForPagesAndBeginsAgainAfterTheLast) {
  Fill(0);
  _carousel->Owner().Add<CarouselAutoScroll>().showTime = 1;
  Play("seconds 1.2");
  EXPECT_EQ(_carousel->IntendedWholeIndex(), 0);
  Fill(2);
  // With a second for each page, page 1 comes after about 1 second and page 0 after about 2; the
  // third change would lie beyond 2.4.
  Play("seconds 2.4");
  EXPECT_THAT(_selected, ElementsAre(1, 0));
}

}  // namespace
