#include "events/jigsaw/controller/raffle_view_controller.h"

#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "events/jigsaw/model/raffle_manager.h"
#include "ui/scenes/i_scene_loader.h"

RaffleViewController::RaffleViewController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _raffleManager(container.Get<RaffleManager>()),
      _event(container.Get<JigsawAndRaffleEvent>()) {}

void RaffleViewController::SetupViews() {
  const auto take = [self = Handle(this), &loader = _sceneLoader](Handle<IRaffleView> view, Handle<Scene> scene) {
    if (self)
      self->TakeView(view, scene);
    else if (scene)
      loader.UnloadScene(*scene);  // the event has ended meanwhile
  };
  _sceneLoader.LoadSceneAdditiveAsync<IRaffleView>(
      {.SceneName = _event.EventRaffleUIScene, .ParentContract = _event.EventContractName()}, take);
}

void RaffleViewController::TakeView(const Handle<IRaffleView>& view, const Handle<Scene>& scene) {
  _view = view;
  _scene = scene;
  if (!view) return OnCloseRequested();
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnRaffleRequested.Add(*this, [this] { BuyTickets(1); });
  view->OnMultiRaffleRequested.Add(*this, [this] { BuyTickets(IRaffleView::MultiRaffleCount); });
  view->OnEarnCouponsClicked.Add<&RaffleViewController::EarnCoupons>(*this);
}

void RaffleViewController::BuyTickets(int32_t count) {
  if (!_raffleManager.CanAffordRaffle(count)) return _view->ShowNotEnoughCoupons();
  std::vector<RewardBundleItem> rewards;
  bool isRare = false;
  int32_t drawn = 0;
  for (; drawn < count; ++drawn) {
    const auto ticket = _raffleManager.PurchaseRaffleTicket();
    if (!ticket) break;
    rewards.insert(rewards.end(), ticket->Rewards.begin(), ticket->Rewards.end());
    isRare |= !ticket->IsRepeatable;
  }
  if (drawn == 0) return;
  _view->SetRewards(std::move(rewards));
  _view->SetRare(isRare);
  _view->PlayRaffleAnimation();
}

void RaffleViewController::EarnCoupons() {
  _event.ShowTodos();
  OnCloseRequested();
}

void RaffleViewController::CleanupViews() {
  if (_scene) _sceneLoader.UnloadScene(*_scene);
}
