#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"

class Object;

// A feature's button in the HUD's column.
struct IExtensibleHUDElement {
  virtual ~IExtensibleHUDElement() = default;
  virtual Object& GetTransform() const = 0;
};

// Makes the element in the column, at once or later, and answers with it, or with none. It is asked again whenever the
// column is rebuilt. Bind it to its owner: then the column doesn't wait for one that has ended.
using CreateElement = Callback<Handle<Object>, Callback<Handle<IExtensibleHUDElement>>>;

struct ExtensibleHUDElementData {
  std::string ID;
  CreateElement CreateFunction;
  int32_t Priority = 0;  // higher ones stand above
};

// The column of the HUD in which features show their buttons for a time:
//
//   const auto create = [this](auto column, auto created) { created(MakeButton(*column)); };
//   _section.AddElement("NoticeBoard", {*this, create}, 1);
struct IExtensibleHUDSectionData {
  virtual ~IExtensibleHUDSectionData() = default;

  Event<const ExtensibleHUDElementData&> OnElementAdded;
  Event<const std::string&> OnElementRemoved;  // also for one that wasn't there

  virtual void AddElement(std::string id, CreateElement createFunc, int32_t priority) = 0;  // an ID only once
  virtual void RemoveElement(std::string id) = 0;
  virtual std::vector<ExtensibleHUDElementData> GetElements() const = 0;  // in the order in which they came
};
