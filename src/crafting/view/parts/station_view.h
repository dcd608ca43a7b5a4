#pragma once
#include <functional>
#include <string>

#include "engine/scene/files/references.h"
#include "ui/popups/popup_base_view.h"

class InventoryItem;
class ItemSlot;
class RecipeManager;
struct Recipe;

// What the windows of the kitchen and of the workshop share: the way they close, the places behind their machine,
// and the flight of what it has finished, of which they hear before their controllers do.
class StationView : public PopupBaseView {
 public:
  Color HasItemColor{0.24313726f, 0.8392157f, 0.42745098f, 1};
  Color RequireItemColor{0.9490196f, 0.24313726f, 0.29411766f, 1};

  void DestroySelf() override;
  void OnCreate() override;

 protected:
  virtual RecipeManager& Machine() const = 0;
  virtual int32_t DrawFinished(ItemSlot& slot, const InventoryItem& item) const = 0;  // answers the done panel's clip

  Object& Part(const std::string& path) const;  // of the panel
  void OnTap(IButtonView& button, std::function<void()> action);
  void RaiseOnTap(const std::string& path, Event<>& event);

  void ClearQueue();
  void AddToQueue(const InventoryItem& recipeItem, Maybe<const Recipe> recipe);
  void PlayQueue();
  void ShowUpgradeCost(const std::string& cost);

 private:
  Task Close();
  void HandleOnItemFinished();

  Handle<Object> ContentPanel;
  Template _inPanelDoneView;
  DESCRIBE_MORE(PopupBaseView, HasItemColor, RequireItemColor, ContentPanel, _inPanelDoneView)
};
