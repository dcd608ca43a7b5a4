#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values/values.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/i_view.h"

struct FurnitureDefinition;

// The strip of furniture that the player owns and hasn't placed. Pieces are told by their IDs.
struct IFurnitureListView : virtual IView, virtual ICloseRequester, virtual IGuidanceRequester {
  Event<const std::string&, Vector2>
      OnItemSelected;  // pulled out, by a finger that came down at this place of the screen
  Event<const std::string&> OnItemStartSelected, OnItemTapped;
  Event<const std::string&> OnSortTypeRequested;  // a tab's category

  virtual void RegisterTabClickEvent() = 0;  // and shows the first tab as chosen
  virtual void HideTab(std::string_view category) = 0;
  virtual std::string GetCurrentType() const = 0;
  virtual void SetBadge(std::string_view category, bool isActive) = 0;

  // Those of these rows that the player has. Another category takes some frames; the same one is done within the call.
  virtual void RebuildFurnitureList(std::vector<const FurnitureDefinition*> furnitureList,
                                    const std::string& furnitureCategory) = 0;
  virtual bool IsUIUpdating() const = 0;
  virtual void CreateOrUpdateItemView(const FurnitureDefinition& furnitureDefinition, int32_t amount) = 0;
  virtual void DeleteItemView(const std::string& itemID) = 0;
  virtual void Clear() = 0;
  virtual void SetGuidanceTarget() = 0;

  virtual void ShowUI(bool isShown) = 0;
  virtual void EnableRemoveFurnitureButton(bool isEnabled) = 0;
  virtual bool IsOnRemoveButton(Vector2 screenPosition) const = 0;
};

struct IFurnitureListItemView : virtual IView {
  virtual void SetAmount(int32_t amount) = 0;
};
