#pragma once
#include <cstdint>
#include <functional>

#include "ui/i_view.h"

class Object;

// An event's tab on the notice board.
struct INoticeBoardStubView : virtual IView {
  using Factory = std::function<Handle<INoticeBoardStubView>()>;  // each event's scene binds its own

  Event<> OnStubTapped;

  virtual void SetPriority(int32_t priority) = 0;
  virtual int32_t GetPriority() const = 0;
  virtual void SetParent(Object& stubHolder) = 0;
  virtual void SetSiblingIndex(int32_t index) = 0;
  virtual void ShowAlert(bool isShown) = 0;
  virtual void ShowActive(bool isActive) = 0;
};
