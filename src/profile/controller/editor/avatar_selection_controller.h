/*
 * Keeps the state of a face being edited: the chosen part and colour of each category, the lists
 * to choose from and the category in view. The owner listens to OnAvatarChanged first, then calls
 * RegisterView, and may save once IsEditing is true.
 */
#pragma once
#include <functional>
#include <map>
#include <optional>

#include "app/controllers/controller_base.h"
#include "profile/model/face.h"

class GameServerData;
class InteractionEventManager;
struct IAvatarSelectionView;

// The editing of the player's face. It works on a copy: the profile changes only with SaveAvatar.
class AvatarSelectionController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<AvatarSelectionController>()>;

  explicit AvatarSelectionController(Container& container);

  Event<const SerializableStringDictionary&, const SerializableStringDictionary&> OnAvatarChanged;  // parts, colours

  void RegisterView(Handle<IAvatarSelectionView> selectionView);
  bool IsEditing() const { return _tables.has_value(); }  // not while the tables are on their way
  void CreateAvatar() { OnAvatarChanged(_avatar, _avatarColor); }
  void SaveAvatar();

 protected:
  void CleanupViews() override;

 private:
  void StartEditing(const FaceTables& tables);
  void TakeSavedAvatar();
  void ChangeCategory(AvatarPartTypes type);
  void Step(int32_t step);
  void Randomise();
  void SetColor(const AvatarPart& part, const AvatarColor& color);

  // Not const, because looking up a category without an entry in the maps creates one.
  Maybe<const AvatarPart> CurrentPart(AvatarPartTypes type);
  Maybe<const AvatarColor> KeptColor(const AvatarPart& part) const;
  void Equip(const AvatarPart& part);
  void ShowColors(Maybe<const AvatarPart> part);
  void ShowPartNumber();

  DatabaseManager& _databaseManager;
  GameServerData& _gameServerData;
  InteractionEventManager& _questManager;
  Handle<IAvatarSelectionView> _selectionView;

  std::optional<FaceTables> _tables;
  // Both are keyed by the part type's name. One holds the ID of the part, the other the ID of its
  // colour.
  SerializableStringDictionary _avatar, _avatarColor;
  // The pointers aren't owned here.
  std::map<AvatarPartTypes, std::vector<const AvatarPart*>> avatarParts;
  // Places in the list of the same type in avatarParts. A type without an entry reads as 0, its
  // first part.
  std::map<AvatarPartTypes, int32_t> avatarIndexes;
  AvatarPartTypes currentPartType = AvatarPartTypes::Head;
};
