#pragma once
#include <functional>
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "engine/core/run/callback.h"
#include "ui/items/picker/i_item_select_view.h"

class DogModel;

// Lets the player choose one of the dog items that pass a filter, and offers to buy one that is lacking. It ends
// with the choice, with its close button, and when any window of the HUD opens.
//
//   _picker.FireAndForget(&canvas, IsToy, dog, "Toy_Ball", {*this, [this](const DogItem& toy) { Give(toy); }}, *this);
class ItemSelectController : public ControllerBase {
 public:
  using Filter = std::function<bool(const DogItem&)>;

  class Factory {
   public:
    explicit Factory(Container& container) : _container(container) {}
    void FireAndForget(Handle<Object> parentTransform, Filter predicate, Handle<DogModel> activeDog,
                       std::string desiredItemID, Callback<const DogItem&> onSelect,
                       ControllerBase& parentController) const;

   private:
    Container& _container;
  };

  ItemSelectController(Container& container, Handle<Object> parentTransform, Filter predicate,
                       Callback<const DogItem&> onSelect);

  std::string DesiredItem;  // an item or a category: marked, and a category comes first
  Handle<DogModel> ActiveDog;

 private:
  void SetupViews() override;
  void CleanupViews() override;
  void List(const std::vector<const DogItem*>& items);
  void Choose(const DogItem& item);
  void Purchase(const DogItem& item);
  void Close() { OnCloseRequested(); }

  Container& _container;
  Handle<Object> _parentTransform;
  Filter _predicate;
  Callback<const DogItem&> _onSelect;
  Handle<IItemSelectView> _itemSelectView;
};
