#pragma once
#include <string>

#include "engine/core/run/event.h"
#include "engine/scene/objects/component.h"
#include "profile/model/social/i_share_provider.h"

// What a phone's plug-in reports of a share: "post-success-Reason:none-Data:42". The later fields may be missing.
struct ShareMessage {
  static ShareMessage Parse(const std::string& message);
  static std::string GetBlockData(const std::string& sourceString, const std::string& expectedBlock);

  std::string ActionName;
  ShareResult Result = ShareResult::ServerPostError;
  std::string Reason, Data;
};

// Receives such messages for the object that has asked, and keeps the last.
template <class T>
class ShareCallbackObject : public Component, public ShareMessage {
 public:
  Event<const T&, const ShareMessage&> OnResultReceived;

  void SetOriginalObject(T originalObject) { _originalObject = std::move(originalObject); }
  void ClearData() { Message() = {}; }
  void OnResultCallback(const std::string& result) {
    Message() = Parse(result);
    OnResultReceived(_originalObject, Message());
  }

 private:
  ShareMessage& Message() { return *this; }
  T _originalObject{};
};
