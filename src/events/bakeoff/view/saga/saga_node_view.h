/*
 * Shows a station's state by playing the clip listed for it, and its rewards through two
 * renderers. The owner drives it from outside: it sets state, fill and rewards, and listens for
 * the claim request. A tap changes nothing here, so the owner has to set the next state itself.
 */
#pragma once
#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/image.h"
#include "ui/buttons/button_view.h"
#include "ui/items/item_renderer.h"

// A station of a saga's path, with its rewards and a clip for each state. A state without a clip changes nothing.
// Nothing in the game uses it yet.
class SagaNodeView : public Component {
 public:
  enum class State : int32_t { RewardHidden, RewardShown, RewardReady, RewardClaiming, RewardClaimed };
  struct StateMap {
    // The type is written in full because the member bears the same name.
    SagaNodeView::State State = SagaNodeView::State::RewardHidden;
    std::string Clip;
    DESCRIBE(State, Clip)
  };

  Event<> OnRewardClaimRequested;

  void SetState(State state) {
    // Should a state be listed twice, the first entry wins.
    const auto found = std::ranges::find(_animationStates, state, &StateMap::State);
    if (found != _animationStates.end()) _animation->Play(found->Clip);
  }
  void SetFill(float amount) { _fillImage->Amount = amount; }
  void SetReward(Maybe<const RewardBundleItem> reward) {
    // An absent reward leaves the renderer as it was, so it doesn't clear an earlier one.
    if (reward) _rewardRenderer->SetItemInformation(reward->ItemID);
  }
  void SetExtraReward(Maybe<const RewardBundleItem> reward) {
    if (reward) _extraRewardRenderer->SetItemInformation(reward->ItemID);
  }
  Vector3 GetRewardPosition() const { return _rewardRenderer->Owner().Position(); }

  void OnCreate() override {
    _claimButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnRewardClaimRequested(); });
  }

 private:
  Handle<Image> _fillImage;
  Handle<ItemRenderer> _rewardRenderer, _extraRewardRenderer;
  Handle<ButtonView> _claimButton;
  Handle<ClipPlayer> _animation;
  std::vector<StateMap> _animationStates;
  DESCRIBE(_fillImage, _rewardRenderer, _extraRewardRenderer, _claimButton, _animation, _animationStates)
};
