/*
 * Draws one goal's row from its node and redraws it whenever the node reports a new state. A tap
 * on a completed goal plays the currency effect and raises OnCollectRequested; the row does not
 * change the node itself, but waits for its next state.
 */
#include "quests/view/checklist/milestone_checklist_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/shown_number.h"
#include "shop/model/big_currency_effect_manager.h"

using enum MilestoneChecklistState;

void MilestoneChecklistView::SetElements(std::shared_ptr<MilestoneChecklistNode> node) {
  _node = std::move(node);
  _node->StateChanged.Add<&MilestoneChecklistView::ShowState>(*this);
  _collectButton->OnButtonTap.Add<&MilestoneChecklistView::HandleCollectTapped>(*this);
  Owner().Name = _node->ID;
  // The texts are found by the goal's ID: "FIRST_DOG" would give "FIRST_DOG_TITLE" and
  // "FIRST_DOG_DESC".
  _title->SetKeyAndUpdate(_node->ID + "_TITLE");
  _desc->SetKeyAndUpdate(_node->ID + "_DESC");
  _amount->SetText(ShownNumber(_node->HCAmmount));
  ShowState();
}

void MilestoneChecklistView::ShowState() {
  const MilestoneChecklistState state = _node->GetState();
  // Tick and backing are the same for both states. Completed also has the outline and particles,
  // while Collected swaps the reward for its collected form.
  const bool isMet = state == Completed || state == Collected;
  _tick->SetActive(isMet);
  _stub->SetAlpha(state == Locked ? 0.5f : 1);
  _backing->Tint = isMet ? _backingColorCompleted : _backingColor;
  _reward->SetActive(state != Collected);
  _rewardCollected->SetActive(state == Collected);
  _collectOutline->SetActive(state == Completed);
  state == Completed ? _rewardCollectParticle->Play() : _rewardCollectParticle->Stop();
  ShowPicture(state == Locked ? _node->SpriteIDInactive : _node->SpriteIDActive);
}

void MilestoneChecklistView::ShowPicture(const std::string& spriteID) {
  const auto show = [this](SpriteRef picture) {
    // A picture that fails to load leaves the former one in place.
    if (picture) _characterImage->SetPicture(std::move(picture));
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(_node->SpriteBundle, spriteID,
                                                                           {_picture.Begin(), show});
}

void MilestoneChecklistView::HandleCollectTapped(IButtonView&) {
  // The button is not switched off in other states, so their taps end here.
  if (_node->GetState() != Completed) return;
  // The effect comes first, while the reward is still shown at its position: the request may lead
  // to Collected, and ShowState then hides it.
  GetContainer().Get<BigCurrencyEffectManager>().TriggerHCEffect(_reward->Position(), _node->HCAmmount);
  OnCollectRequested(*_node);
}
