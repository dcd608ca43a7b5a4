#pragma once
#include "engine/scene/files/references.h"

// Makes known to a scene what the interface makes copies of.
//
//   <UiTemplates _notifyText="notifyText" _textButton="dialogButton"/>
class UiTemplates : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _notifyText, _textButton;
  DESCRIBE(_notifyText, _textButton)
};
