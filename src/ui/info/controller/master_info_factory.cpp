/*
 * Maps each kind of unlock to one factory and lets that make the popup's controller. A factory
 * must subscribe before its kind is asked for; until then a request ends in a warning and null.
 */
#include "ui/info/controller/master_info_factory.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

void MasterInfoFactory::SubscribeInfoType(UnlockDisplayTypes type, const IInfoFactory& infoFactory) {
  // Only the address is kept, so the factory must live as long as requests may come. The first one
  // stays in place when a second one throws.
  if (!_typeToFactory.emplace(type, &infoFactory).second)
    throw InvalidOperationError("There is a popup for unlocks of the kind " + NameOf(type) + " already");
}

std::shared_ptr<ControllerBase> MasterInfoFactory::DisplayInfo(UnlockDisplayTypes type,
                                                               const std::vector<std::string>& itemIDs) const {
  if (const auto found = _typeToFactory.find(type); found != _typeToFactory.end())
    return found->second->Create(itemIDs);
  Log::Warning("There is no popup for unlocks of the kind " + NameOf(type));
  return nullptr;
}
