#pragma once
#include <map>
#include <string>

#include "engine/core/data/described.h"
#include "engine/scene/objects/object.h"
#include "ui/hud/section/i_extensible_hud_section_data.h"

// Shows the HUD's column. Every change builds it anew; one that comes while elements are on their way waits for them.
class ExtensibleHUDSectionView : public Component {
 public:
  Handle<Object> SpawnIn;

  void SpawnAll();
  void RemoveElement(const std::string& id);  // its object, until the next rebuild

  void OnStart() override;
  void OnUpdate() override;

 private:
  struct Creation {
    std::string ID;
    CreateElement CreateFunction;
  };
  void HandleCreated(int32_t ticket, const Handle<IExtensibleHUDElement>& element);
  void HandleElementRemoved(const std::string& id);
  void GoOnIfAllArrived();

  Maybe<IExtensibleHUDSectionData> _data;
  std::map<std::string, Handle<Object>> _HUDElements;
  std::vector<std::string> _order;       // of the last rebuild, from the top
  std::map<int32_t, Creation> _awaited;  // by ticket, so that an answer which was given up on is told from a new one
  int32_t _lastTicket = 0;
  bool _reload = false;
  DESCRIBE(SpawnIn)
};
