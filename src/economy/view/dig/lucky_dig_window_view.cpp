/*
 * Runs the digging window: it picks a dog, shows the controls for a free, a paid or no further
 * dig, and plays a dig as one long task. StartDigSequenceForIndex chooses the spot, and
 * RunDigSequence then hides the controls, walks the dog about, digs, asks for the reward and walks
 * the dog home. Events tell the listener when to act, and the controls come back with the next
 * call of SetupUI. OnCreate must come before SetupUI, since it makes the dog that SetupUI
 * animates.
 */
#include "economy/view/dig/lucky_dig_window_view.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "dogs/view/interfaces/i_dog_view_factory.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/every.h"
#include "engine/core/values/random.h"
#include "utility/values/time_span_extension.h"

namespace {

constexpr std::string_view Diggers[] = {"DOG001", "DOG002", "DOG004", "DOG006", "DOG008", "DOG009"};
constexpr float WalkSpeed = 200;

// One of those who love it, or else any.
DogModel& ChooseDog(const DogData& dogs) {
  std::vector<DogModel*> all, keen;
  for (const auto& dog : dogs.ActiveDogs) {
    if (!dog->Description) continue;
    all.push_back(dog.get());
    if (std::ranges::count(Diggers, dog->Description->ID)) keen.push_back(dog.get());
  }
  const auto& candidates = keen.empty() ? all : keen;
  // With no described dog the list is empty, so no index is valid and at() would throw.
  return *candidates.at(Random::Looks().Range(0, static_cast<int32_t>(candidates.size())));
}

Vector2 InsideUnitCircle() {
  // The root spreads the points evenly over the disc: a draw of 0.25 gives a radius of 0.5, and a
  // quarter of the area lies within that.
  const float radius = std::sqrt(Random::Looks().Range(0.f, 1.f));
  const float angle = Random::Looks().Range(0.f, 2 * std::numbers::pi_v<float>);
  return {radius * std::cos(angle), radius * std::sin(angle)};
}

}  // namespace

void LuckyDigWindowView::Initialise(Container& container) {
  _timeManager = &container.Get<TimeManager>();
  _audioInterface = &container.Get<IAudioInterface>();
}

void LuckyDigWindowView::OnCreate() {
  PopupBaseView::OnCreate();
  FreeDigButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnFreeDigButtonTapped(); });
  HCDigButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnPaidDigButtonTapped(); });
  CreateDog();
}

void LuckyDigWindowView::CreateDog() {
  DogModel& dog = ChooseDog(GetContainer().Get<GameServerData>().DogData);
  _dogView = GetContainer().Get<IDogViewFactory>().CreateDogViewCanvas(dog);
  _dogView->SetParent(*DogAnchor);
  Loop(DogAnimations::SitFrontCurious);
}

Task LuckyDigWindowView::MoveIn() {
  co_await Seconds(0.5);
  // If a dig has begun during the half second, the controls are hidden and the panel's animation
  // is skipped.
  if (_closeButton->GetVisibleState()) _animationPanel->PlayFirst();
}

void LuckyDigWindowView::OnUpdate() {
  if (!Every(1, _textTimer)) return;
  const DateTime now = _timeManager->GetTime();
  const std::string left = TimeSpanExtension::ToPrettyString(TimeManager::Midnight(now, 1) - now);
  for (const auto& text : {PaidResetsInText, NoDigsResetsInText}) text->SetKeyAndUpdate("LUCKYDIG_RESETS_IN", {left});
}

// --- the controls

void LuckyDigWindowView::SetupUI(bool nextDigFree, int32_t digsRemaining, int32_t hcCost) {
  const bool isDone = digsRemaining < 1;
  DigsRemainingLocalisedText->SetKeyAndUpdate("LUCKYDIG_DIGS_REMAINING", {digsRemaining});
  DigsRemainingTextColour->Colour = isDone ? UIColourKey::HLColour_4 : UIColourKey::HLColour_5;
  DigsRemainingTextColour->Skin();
  HCCostText->SetText(ShownNumber(hcCost));
  // Having no digs left outweighs nextDigFree.
  SetupUIForState(isDone ? UIState::NoDig : nextDigFree ? UIState::FreeDig : UIState::PaidDig);
  Loop(isDone ? DogAnimations::LieFrontSleep : DogAnimations::SitFrontCurious);
  ShowBubbles(true);
}

void LuckyDigWindowView::SetupUIForState(UIState state) {
  using enum UIState;
  UIParent->SetActive(state != Hidden);
  _closeButton->SetVisible(state != Hidden);
  if (state == Hidden) return;
  const std::string name = GetContainer().Get<ILocalisationManager>().GetString(_dogView->GetDogID());
  const char* const later = state == PaidDig ? "LUCKYDIG_BODY_PAID" : "LUCKYDIG_BODY_NONELEFT";
  BodyText->SetKeyAndUpdate(state == FreeDig ? "LUCKYDIG_BODY_INITIAL" : later, {name});
  FreeDigButton->SetVisible(state == FreeDig);
  PaidDigParent->SetActive(state == PaidDig);
  NoDigsParent->SetActive(state == NoDig);
}

void LuckyDigWindowView::ShowBubbles(bool areShown) {
  for (const Handle<DigSpot>& spot : DigSpots) spot->TransitionThoughtBubble(areShown);
}

DigSpot& LuckyDigWindowView::SpotAt(int32_t index) const {
  // Goes by the Index of each spot, not by its place in the list.
  for (const Handle<DigSpot>& spot : DigSpots)
    if (spot->Index == index) return *spot;
  throw InvalidOperationError("The garden bed has no spot " + ToText(index));
}

// --- one dig

void LuckyDigWindowView::StartDigSequenceForIndex(int32_t realIndex) {
  // Set before the task starts, because the task and GetCurrentDigSpotPosition both read it.
  _currentDigSpot = &SpotAt(realIndex);
  Start(RunDigSequence());
}

Task LuckyDigWindowView::RunDigSequence() {
  SetupUIForState(UIState::Hidden);
  OnDigAnimationStarted();
  co_await RunFakeOut();
  co_await SendDogToPoint(PlaceOf(*_currentDigSpot->DogTarget));
  co_await RunDigAnimation();
  OnShouldGiveDigReward();
  // Comes after the event: a listener that answers it with SetupDigMound closes the hole through
  // ShowReward, and this opens it again.
  _currentDigSpot->ShowHole(true);
  Loop(DogAnimations::StandFrontExcited);
  co_await Seconds(0.5);
  Loop(DogAnimations::StandFrontSurprised);
  co_await Seconds(1);
  co_await SendDogToPoint(PlaceOf(*DogStartPosition));
  _dogView->SetAnimationFlipped(false);
  Loop(DogAnimations::SitFrontCurious);
  co_await Seconds(0.25);
  _currentDigSpot->ShowHole(false);
  ShowBubbles(true);
  OnDigSequenceFinished();
}

// Nearly always the nose is wrong once, and often twice.
Task LuckyDigWindowView::RunFakeOut() {
  // Both points are worked out before the dog sets off, as the anchor moves with it; taken later,
  // the second would lie around the first.
  const Vector2 first = PlaceOf(*DogAnchor) + InsideUnitCircle() * 160.f;
  const Vector2 second = PlaceOf(*DogAnchor) + InsideUnitCircle() * 120.f;
  // On average 5 digs in 100 end here without a sniff. Of the other 95, 38 stop after one wrong
  // spot and 57 go on to a second.
  if (Random::Looks().Range(0.f, 1.f) <= 0.05f) co_return;
  co_await SendDogToPoint(first);
  co_await RunSniffAnimation();
  if (Random::Looks().Range(0.f, 1.f) <= 0.4f) co_return;
  co_await SendDogToPoint(second);
  co_await RunSniffAnimation();
}

Task LuckyDigWindowView::RunSniffAnimation() {
  _audioInterface->PlayOneShot("event:/DogSFX/Generic/Sniff");
  Loop(DogAnimations::Custom_Sniff);
  co_await Seconds(1);
}

Task LuckyDigWindowView::RunDigAnimation() {
  ShowBubbles(false);
  _dogView->SetAnimationFlipped(PlaceOf(*DogAnchor).x < PlaceOf(_currentDigSpot->Owner()).x);
  Loop(DogAnimations::Custom_Dig);
  co_await Seconds(0.2);
  _audioInterface->PlayOneShot("event:/DogSFX/Generic/Scratch");
  _currentDigSpot->DirtParticles->Play();
  co_await Seconds(0.4);
  _audioInterface->PlayOneShot("event:/SFX/Rewards/RewardItem");
}

Task LuckyDigWindowView::SendDogToPoint(Vector2 end) {
  const Vector2 start = PlaceOf(*DogAnchor);
  Loop(DogAnimations::StandSideWalk);
  _dogView->SetAnimationFlipped(start.x < end.x);
  // The time follows from the distance, so the pace is the same on any way: 300 across and 400 up
  // make 500 units, or 2.5 seconds.
  co_await Tween::MoveLocal(*DogAnchor, end, std::hypot(end.x - start.x, end.y - start.y) / WalkSpeed, Ease::Linear);
}

Vector2 LuckyDigWindowView::PlaceOf(const Object& object) const {
  // MoveLocal works in the space of the anchor's parent, so world positions are brought into it
  // first.
  return DogAnchor->Parent()->ToLocal(Vector2(object.Position()));
}
