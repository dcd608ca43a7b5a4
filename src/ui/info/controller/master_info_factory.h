#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "ui/info/unlock_info_popup_model_hook.h"

struct IInfoFactory {
  virtual ~IInfoFactory() = default;
  virtual std::shared_ptr<ControllerBase> Create(const std::vector<std::string>& itemIDs) const = 0;
};

// Knows for each kind of unlock who makes the controller of its popup.
class MasterInfoFactory {
 public:
  void SubscribeInfoType(UnlockDisplayTypes type, const IInfoFactory& infoFactory);  // throws at a second one

  // The caller initialises it as its child and destroys it when it asks. None for a kind without a popup.
  std::shared_ptr<ControllerBase> DisplayInfo(UnlockDisplayTypes type, const std::vector<std::string>& itemIDs) const;

 private:
  std::map<UnlockDisplayTypes, const IInfoFactory*> _typeToFactory;
};

template <class T>
class GenericInfoFactory : public IInfoFactory {
 public:
  GenericInfoFactory(Container& container, UnlockDisplayTypes type) : _container(container) {
    container.Get<MasterInfoFactory>().SubscribeInfoType(type, *this);
  }

  std::shared_ptr<ControllerBase> Create(const std::vector<std::string>& itemIDs) const override {
    return _container.Make<T>(itemIDs);
  }

 private:
  Container& _container;
};
