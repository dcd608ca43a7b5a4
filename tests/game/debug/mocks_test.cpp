/*
 * Keeps the mocks usable in place of the real views and services, in three ways. The build fails
 * if a mock can't be created, real controllers run against mocks in a hand-made container, and the
 * story functions of a mock are compared with those of the running game.
 */
#include "app/controllers/controller_manager.h"
#include "app/startup/full_screen_loading_ui_controller.h"
#include "app/state/game_server_data.h"
#include "debug/controller/menu/option_selection_manager.h"
#include "economy/controller/currencies/hc_controller.h"
#include "engine/story/story_runner.h"
#include "mocks/dog_view_mock.h"
#include "mocks/game_button_panel_view_mock.h"
#include "mocks/loading_ui_view_mock.h"
#include "mocks/mock_scene_loader.h"
#include "mocks/score_view_mock.h"
#include "mocks/yarn_spinner_function_handler_mock.h"
#include "mocks/zone_view_mock.h"
#include "tests/game/game_fixture.h"

namespace {

// Nothing else would notice when an interface grows away from its mock.
template <class... Mocks>
constexpr bool CanBeMade = (std::default_initializable<Mocks> && ...);
// A pure virtual method added to an interface leaves its mock abstract. std::default_initializable
// is then false for it, and the build stops here.
static_assert(CanBeMade<DogInteractionViewMock, DogViewMock, ZoneViewMock, GameButtonPanelViewMock,
                        MainCurrenciesViewMock, SanctuaryScoreViewMock>);

TEST(MocksTest, RealControllersWorkWithoutAScene) {
  Container services;
  services.Bind<GameServerData>();
  services.Bind<MockSceneLoader, ISceneLoader>();
  services.Bind<LoadingUIViewMock, ILoadingUIView, ILoadingFeedbackView>();

  ControllerManager manager;
  ScoreViewMock counter;
  const auto gems = services.Make<HCController>();
  gems->InitialiseController(manager);
  gems->RegisterView(&counter);
  GameCurrencies& currencies = services.Get<GameServerData>().Currencies;
  currencies.IncrementHC(12);
  EXPECT_EQ(counter.ScoreValue(), currencies.HardCurrency());
  // The balance at the start isn't taken to be 0, so the counter is compared with the model and
  // has 12 only as its lower bound.
  EXPECT_GE(counter.ScoreValue(), 12);

  std::vector<std::string> heard;
  auto& loader = services.Get<ISceneLoader>();
  // The mock loader reports a view without creating one, so the handle is null and the name of the
  // scene is noted. A real view would be noted as "?" and fail the comparison below.
  loader.OnViewLoaded.Add(counter, [&](UIScene ui, Handle<IView> view) { heard.push_back(view ? "?" : NameOf(ui)); });
  OptionSelectionManager(services).SelectObject("Select", {{"A", "A"}}, [](const SelectOption&) { ADD_FAILURE(); });
  FullScreenLoadingUIController(services).ShowUI(true, false, [&] { heard.emplace_back("covered"); });
  // No frame is played in between: both callbacks must have run before ShowUI returns. The
  // choice's own callback must not run at all.
  EXPECT_THAT(heard, testing::ElementsAre("SelectOptionListView", "covered"));

  DogModel dog;
  dog.ID = "DOG002";
  EXPECT_EQ(DogViewMockFactory().CreateDogViewCanvas(dog)->GetDogID(), "DOG002");
}

TEST_F(GameTest, TheMockOfTheStoriesFunctionsHasThoseOfTheGame) {
  Play("enter");
  StoryRunner real, mocked;
  Get<IYarnFunctionLoader>().YarnFunctionLoader(real);
  YarnSpinnerFunctionHandlerMock().YarnFunctionLoader(mocked);
  // Comparing the whole collections catches a function that only one side has as well as one whose
  // number of arguments differs.
  EXPECT_THAT(mocked.ArgumentCounts(), testing::ContainerEq(real.ArgumentCounts()));
}

}  // namespace
