/*
 * Keeps the column's elements in the order they were added and tells listeners of a change once
 * the list holds it, so that a listener that reads the list at once sees the new state.
 */
#include "ui/hud/section/extensible_hud_section_data.h"

#include "engine/core/log/log.h"

void ExtensibleHUDSectionData::AddElement(std::string id, CreateElement createFunc, int32_t priority) {
  if (std::ranges::count(_data, id, &ExtensibleHUDElementData::ID) > 0)
    return Log::Warning("Element with ID " + id + " already exists");
  const ExtensibleHUDElementData element{std::move(id), std::move(createFunc), priority};
  _data.push_back(element);
  // Passes the local copy, which stays valid even if a listener adds or removes elements and the
  // vector moves its own.
  OnElementAdded(element);
}

void ExtensibleHUDSectionData::RemoveElement(std::string id) {
  std::erase_if(_data, [&](const ExtensibleHUDElementData& element) { return element.ID == id; });
  OnElementRemoved(id);
}
