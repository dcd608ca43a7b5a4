#pragma once
#include "app/controllers/controller_base.h"
#include "events/jigsaw/view/interfaces/i_raffle_view.h"

class ISceneLoader;
class JigsawAndRaffleEvent;
class RaffleManager;
class Scene;

// One opening of the raffle's window, a scene below its event's.
class RaffleViewController : public ControllerBase {
 public:
  explicit RaffleViewController(Container& container);

 private:
  void SetupViews() override;
  void TakeView(const Handle<IRaffleView>& view, const Handle<Scene>& scene);
  void BuyTickets(int32_t count);
  void EarnCoupons();
  void CleanupViews() override;

  ISceneLoader& _sceneLoader;
  RaffleManager& _raffleManager;
  JigsawAndRaffleEvent& _event;
  Handle<IRaffleView> _view;
  Handle<Scene> _scene;
};
