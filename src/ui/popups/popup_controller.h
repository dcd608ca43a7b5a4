#pragma once
#include <deque>
#include <functional>
#include <map>

#include "app/controllers/controller_base.h"
#include "ui/i_popup_controller.h"
#include "ui/popups/popup_visit.h"

class GameServerData;
class ISceneLoader;
class InputController;
class Purchase;
class TimeManager;
struct IAudioInterface;
struct IPopupView;
struct IPopupViewSimple;

// The popups of a scene. Those that aren't part of IPopupController belong to the sanctuary. An offer or a question
// goes by itself when whoever asked has gone, as with a window or an event that ends.
class PopupController : public ControllerBase, public IPopupController {
 public:
  static constexpr int32_t PROMPT_DELAY_HOURS = 48;  // between two questions whether the player likes the game

  explicit PopupController(Container& container);
  void Initialise(Container& container);

  void ShowDialog(PopupDialog dialog) override;
  void ShowNotEnoughSC(UIScene scene, Handle<IView> view, Callback<> onShopTab = {},
                       Callback<> onCloseTap = {}) override;
  void ShowNotEnoughHC(UIScene scene, Handle<IView> view, Callback<> onShopTab = {},
                       Callback<> onCloseTap = {}) override;
  void ShowDialogList(std::string dialogTitle, std::string dialogMessage, std::vector<std::string> items,
                      Callback<> onCloseTap = {}) override;
  void ShowCerificate(Callback<> onDialogClosed = {}) override;
  void ShowBetaRewardPrompt(Callback<> onAcceptCallback = {});
  void ShowVideoCatDialog(Callback<> onAcceptTap, Callback<> onCloseTap);
  void CloseVideoCatPopup();

  void ShowBuyItem(ParentSystem system, std::string itemId, Callback<> refreshAction,
                   Callback<> onCloseTap = {}) override;
  void ShowMissingItems(ParentSystem system, const Recipe& recipedata, Callback<> refreshRecipe,
                        Callback<> onCloseTap = {}) override;
  void ShowConfirmAsk(std::string dialogTitle, std::string dialogMessage, CurrencyType type, int32_t price,
                      Callback<> OnSuccess, Callback<> onFailure = {}, Callback<> onCloseTap = {}) override;
  void WithdrawConfirmAsk();  // what it offers is gone: it closes unpaid, and nobody is told
  void ShowSpeedupConfirm(const InventoryItem& crtItem, DateTime expireTime, Callback<DateTime> OnAdWatched,
                          Callback<> onInstantSelectedAction) override;
  void ShowSpeedupConfirm(const RewardBundleItem& item, DateTime expireTime, Callback<DateTime> OnAdWatched,
                          Callback<> onInstantSelectedAction) override;

  bool ShowReviewPrompt();  // false when it isn't the time for it
  bool IsPromptDue(double hours) const;
  void ShowRateGamePrompt();
  void ShowOSRateGamePrompt();  // the store's page
  void ShowGiveFeedbackPrompt();
  void ShowGiveFeedbackWindow();  // a conversation with support

  bool IsPopupOpen() const override;
  bool CloseIfActive() override;

  void UpdateController() override;

 private:
  template <class View>
  void Open(UIScene ui, const char* objectPath, std::function<void(View&)> fill, std::function<void()> onClosed);
  void Close(UIScene ui, Handle<IPopupViewSimple> view, std::function<void()> onClosed);
  void HandleViewClosed();

  // Those that wait for each other.
  void Queue(std::function<void()> open);
  void RunPopupDialogQueue();
  void AskForReview();
  void EndQueued(const Callback<>& onClosed);

  void Offer(std::shared_ptr<Purchase> purchase, Callback<> onCloseTap = {});
  void CloseAsker(UIScene scene, const Handle<IView>& view);
  void LookAtDonations();
  PopupButton ShopButton(UIScene scene, Handle<IView> view, const char* section, Callback<> onShopTab);

  Container& _container;
  ISceneLoader& _sceneLoader;
  GameServerData& _gameServerData;
  const TimeManager& _timeManager;
  IAudioInterface& _audioInterface;
  Maybe<InputController> _inputController;

  std::map<UIScene, std::shared_ptr<Purchase>> _purchases;  // the latest of each window
  Handle<IPopupView> _dialogView;
  std::vector<Callback<>> _dialogAnswers;  // that somebody waits for
  Handle<IPopupViewSimple> _popupVideoCatView;
  std::deque<std::function<void()>> _popupQueue;
  PopupVisit _review, _betaGift;
  bool _isQueueBusy = false;          // from a popup's turn until it has gone
  bool _isDialogWindowTaken = false;  // by a message or a list, also while that is on its way in or out
};
