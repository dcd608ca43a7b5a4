/*
 * Lets the player put a face together from parts and colours, one category at a time. RegisterView
 * loads the tables, and StartEditing then connects the view, fills the part lists and begins with
 * the saved avatar or a random one. Stepping, rolling and colouring change the working copy and
 * end in CreateAvatar, which tells the listeners. SaveAvatar alone writes the copy back to the
 * profile.
 */
#include "profile/controller/editor/avatar_selection_controller.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/values/random.h"
#include "profile/view/interfaces/i_avatar_selection_view.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

namespace {

template <class Row>
int32_t CountOf(const std::vector<Row>& rows) {
  // Signed on purpose: Step adds negative numbers to the count, which would wrap around in an
  // unsigned type.
  return static_cast<int32_t>(rows.size());
}

}  // namespace

AvatarSelectionController::AvatarSelectionController(Container& container)
    : _databaseManager(container.Get<DatabaseManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _questManager(container.Get<InteractionEventManager>()) {}

void AvatarSelectionController::RegisterView(Handle<IAvatarSelectionView> selectionView) {
  _selectionView = selectionView;
  FaceTables::Load(_databaseManager, {*this, [this](const FaceTables& tables) { StartEditing(tables); }});
}

void AvatarSelectionController::StartEditing(const FaceTables& tables) {
  // Kept before anything else, as the colour lookups below read _tables. The view's events are
  // connected only from here on, so no tap arrives before there are parts to choose from.
  _tables = tables;
  _selectionView->OnSortTypeRequested.Add<&AvatarSelectionController::ChangeCategory>(*this);
  _selectionView->OnRandomiseRequested.Add<&AvatarSelectionController::Randomise>(*this);
  _selectionView->OnColorRequested.Add<&AvatarSelectionController::SetColor>(*this);
  _selectionView->OnChangePartRequested.Add<&AvatarSelectionController::Step>(*this);
  for (const AvatarPartTypes type : AllValues<AvatarPartTypes>()) {
    avatarParts[type] = tables.PartsOf(type);
    _selectionView->CreateButtonView(type);
  }
  if (_gameServerData.ProfileData.Avatar.ContainsKey("Head"))
    TakeSavedAvatar();
  else
    Randomise();
}

// A part that the table has lost stays in the avatar until another one is chosen.
void AvatarSelectionController::TakeSavedAvatar() {
  _avatar = _gameServerData.ProfileData.Avatar.Clone();
  _avatarColor = _gameServerData.ProfileData.AvatarColors.Clone();
  for (const auto& [type, parts] : avatarParts) {
    const auto found = std::ranges::find(parts, _avatar.GetValue(NameOf(type)).value_or(""), &AvatarPart::ID);
    // The index is the place in the list, so a match on the third part gives 2. Without a match
    // the index isn't touched.
    if (found != parts.end()) avatarIndexes[type] = static_cast<int32_t>(found - parts.begin());
  }
  // Comes after the loop, because it shows the part and number that the indexes point to.
  ChangeCategory(AvatarPartTypes::Head);
  CreateAvatar();
}

void AvatarSelectionController::ChangeCategory(AvatarPartTypes type) {
  currentPartType = type;
  ShowColors(CurrentPart(type));
  ShowPartNumber();
  _selectionView->SetSelectedButton(type);
}

void AvatarSelectionController::Step(int32_t step) {
  const int32_t count = CountOf(avatarParts[currentPartType]);
  // A category without parts would otherwise divide by zero below.
  if (count == 0) return;
  int32_t& index = avatarIndexes[currentPartType];
  // Wraps at both ends. With 5 parts, a step of -1 from index 0 gives (0 - 1 + 5) % 5 = 4, and a
  // step of 1 from 4 gives 10 % 5 = 0. The added count keeps the sum from going negative for steps
  // down to -count.
  index = (index + step + count) % count;
  const AvatarPart& part = *CurrentPart(currentPartType);
  ShowColors(&part);
  Equip(part);
  ShowPartNumber();
  CreateAvatar();
}

void AvatarSelectionController::Randomise() {
  for (const auto& [type, parts] : avatarParts) {
    if (parts.empty()) continue;
    avatarIndexes[type] = Random::Shared().Range(0, CountOf(parts));
    Equip(*CurrentPart(type));
  }
  // Raised once after the loop, so listeners get the finished face and not each part of it.
  CreateAvatar();
  ChangeCategory(AvatarPartTypes::Head);
}

void AvatarSelectionController::SetColor(const AvatarPart& part, const AvatarColor& color) {
  _avatarColor.SetValue(part.Type, color.ID);
  CreateAvatar();
}

Maybe<const AvatarPart> AvatarSelectionController::CurrentPart(AvatarPartTypes type) {
  const auto& parts = avatarParts[type];
  // Null for a category without parts. Otherwise the index has to be within the list, which Step
  // and Randomise keep true.
  return parts.empty() ? nullptr : parts[avatarIndexes[type]];
}

// The colour that the part's type has now, if the part can have it.
Maybe<const AvatarColor> AvatarSelectionController::KeptColor(const AvatarPart& part) const {
  const auto colors = _tables->ColorsOf(part);
  const auto found = std::ranges::find(colors, _avatarColor.GetValue(part.Type).value_or(""), &AvatarColor::ID);
  return found == colors.end() ? nullptr : *found;
}

void AvatarSelectionController::Equip(const AvatarPart& part) {
  _avatar.SetValue(part.Type, part.ID);
  // The colour belongs to the category and not to the part, so it survives a change of part where
  // the new one allows it. Otherwise one of the part's own colours is drawn, or the empty text is
  // stored if it has none.
  if (KeptColor(part)) return;
  const auto colors = _tables->ColorsOf(part);
  _avatarColor.SetValue(part.Type, colors.empty() ? "" : colors[Random::Shared().Range(0, CountOf(colors))]->ID);
}

void AvatarSelectionController::ShowColors(Maybe<const AvatarPart> part) {
  // Runs for a missing part too, so that the colours of the category before don't stay.
  _selectionView->RefreshColors();
  if (!part) return;
  for (const AvatarColor* color : _tables->ColorsOf(*part)) _selectionView->CreateColorView(*part, *color);
  if (const auto color = KeptColor(*part)) _selectionView->BubbleUpOnColorRequested(*part, *color);
}

void AvatarSelectionController::ShowPartNumber() {
  const int32_t count = CountOf(avatarParts[currentPartType]);
  // Counted from 1 for the player: index 2 of 7 parts reads "3/7". The min makes an empty category
  // "0/0" instead of "1/0".
  _selectionView->UpdatePartNumber(Format("{0}/{1}", {std::min(avatarIndexes[currentPartType] + 1, count), count}));
}

void AvatarSelectionController::SaveAvatar() {
  // Cloned, so that editing on after a save leaves the profile alone.
  _gameServerData.ProfileData.Avatar = _avatar.Clone();
  _gameServerData.ProfileData.AvatarColors = _avatarColor.Clone();
  _gameServerData.SaveState(false);
  _questManager.ObserveInteraction(InteractionIDs::UPDATE_PROFILE_IMAGE, 1);
}

void AvatarSelectionController::CleanupViews() {
  // There is no view yet if the controller goes before RegisterView was called.
  if (_selectionView) _selectionView->DestroySelf();
}
