/*
 * Holds the elements of the HUD's column in a vector and hands out copies of it, so callers may
 * loop over theirs while elements come and go.
 */
#pragma once
#include "ui/hud/section/i_extensible_hud_section_data.h"

class ExtensibleHUDSectionData : public Tracked, public IExtensibleHUDSectionData {
 public:
  void AddElement(std::string id, CreateElement createFunc, int32_t priority) override;
  void RemoveElement(std::string id) override;
  std::vector<ExtensibleHUDElementData> GetElements() const override { return _data; }

 private:
  std::vector<ExtensibleHUDElementData> _data;
};
