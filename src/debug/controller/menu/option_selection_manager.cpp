/*
 * Loads the list's scene, shows the options and unloads it again after a choice or a close. _view
 * stands for the open list and decides whether there is something to unload.
 */
#include "debug/controller/menu/option_selection_manager.h"

#include "ui/scenes/i_scene_loader.h"

OptionSelectionManager::OptionSelectionManager(Container& container) : _sceneLoader(container.Get<ISceneLoader>()) {}

void OptionSelectionManager::SelectObject(std::string title, std::vector<SelectOption> items,
                                          OnOptionSelectedHandler onSelected) {
  // The option is copied into the inner callback, because the list it came from is gone when
  // onSelected runs.
  const auto choose = [=, this](const SelectOption& option) { UnloadUI([=] { onSelected(option); }); };
  const auto show = [=, this](Handle<ISelectOptionListView> view) {
    // Loading may yield no view, and then onSelected isn't called.
    if (!(_view = view)) return;
    view->OnCloseRequested = {*this, [this] { UnloadUI(); }};
    view->RenderList(title, items, {*this, choose});
  };
  _sceneLoader.LoadUIAsync<ISelectOptionListView>(UIScene::SelectOptionListView, "SelectOptionListView", {*this, show},
                                                  true);
}

void OptionSelectionManager::UnloadUI(Callback<> onUnloaded) {
  if (!_view) return;
  // The handle is emptied before the unloading starts, so a second tap meanwhile finds no list and
  // is dropped.
  _sceneLoader.UnloadUIAsync(UIScene::SelectOptionListView, std::exchange(_view, nullptr), std::move(onUnloaded));
}
