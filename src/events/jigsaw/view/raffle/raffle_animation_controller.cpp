/*
 * Runs the prize reveal of a draw on a state machine. PlayRaffleAnimation stores the prizes and
 * starts a state; DisplayItem and DisplayAllItem then show them and raise OnAllShown. _remaining
 * is the cursor into _rewards and is mirrored in the machine's RemainingItems number, so a change
 * must go through SetRemaining.
 */
#include "events/jigsaw/view/raffle/raffle_animation_controller.h"

#include "app/audio/i_audio_interface.h"
#include "content/texts/shown_number.h"
#include "events/common/model/i_provide_event_currency.h"

void RaffleAnimationController::PlayRaffleAnimation(std::vector<RewardBundleItem> rewards, bool isRare) {
  _rewards = std::move(rewards);
  _animator->SetNumber("TotalItems", static_cast<float>(_rewards.size()));
  _animator->SetSwitch("Rare", isRare);
  SetRemaining(static_cast<int32_t>(_rewards.size()));
  _animator->Play(_rewards.size() < 2 ? "RaffleSingleTicket" : "RaffleMultiTicket");
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/Randomise");
  ShowTokens();
}

void RaffleAnimationController::DisplayItem() {
  if (_remaining <= 0) return;
  // The index rises as _remaining falls: of 10 prizes, 10 remaining gives index 0 and 1 remaining
  // gives index 9.
  _oneByOneSlot->SetItemInformation(_rewards[_rewards.size() - _remaining]);
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/Rewards/RewardItem");
  SetRemaining(_remaining - 1);
  if (_remaining == 0) OnAllShown();
}

void RaffleAnimationController::DisplayAllItem() {
  while (_endSlots.size() < _rewards.size()) _endSlots.push_back(_endSlot.Copy(*_endSlotParent).Get<ItemSlot>());
  // Slots are kept between draws: after a draw of ten, a single one fills slot 0 and hides the
  // other nine.
  for (std::size_t index = 0; index < _endSlots.size(); ++index) {
    _endSlots[index]->Owner().SetActive(index < _rewards.size());
    if (index < _rewards.size()) _endSlots[index]->SetItemInformation(_rewards[index]);
  }
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/ItemSuccessMed");
  OnAllShown();  // also where the player skipped the others
}

void RaffleAnimationController::FlagSkip() {
  _animator->SetTrigger("Skip");
  // An earlier countdown would clear the new trigger too soon.
  _skipClearing.Stop();
  _skipClearing = Start(ClearSkipTrigger());
}

// One that no state has used mustn't cut the next draw short.
Task RaffleAnimationController::ClearSkipTrigger() {
  co_await Seconds(0.1);
  co_await NextFrame();  // however slow the frames, the states get to see it
  _animator->ResetTrigger("Skip");
}

void RaffleAnimationController::SetRemaining(int32_t count) {
  _remaining = count;
  _animator->SetNumber("RemainingItems", static_cast<float>(count));
}

void RaffleAnimationController::ShowTokens() {
  _tokensCount->SetText(ShownNumber(GetContainer().Get<IProvideEventCurrency>().EventCurrency()));
}
