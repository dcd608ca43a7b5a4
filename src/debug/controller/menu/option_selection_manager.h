#pragma once
#include <string>
#include <vector>

#include "engine/core/run/container.h"
#include "ui/options/i_select_option_list_view.h"

class ISceneLoader;

// Lets a developer pick from a list. The answer comes when the list has gone, and not at all when it is just closed.
//
//   _options.SelectObject("Select Dog", {{"DOG001", "Mack"}}, {*this, [](const SelectOption& dog) { ... }});
class OptionSelectionManager : public Tracked {
 public:
  explicit OptionSelectionManager(Container& container);

  void SelectObject(std::string title, std::vector<SelectOption> items, OnOptionSelectedHandler onSelected);
  void UnloadUI(Callback<> onUnloaded = {});  // nothing happens without an open list

 private:
  ISceneLoader& _sceneLoader;
  Handle<ISelectOptionListView> _view;
};
