#pragma once
#include "engine/outside/system_language.h"

// The language that the player chose, kept in the device's settings.
class ILanguageChoice {
 public:
  virtual ~ILanguageChoice() = default;
  virtual SystemLanguage ChosenLanguage() = 0;               // as stored; Afrikaans, the number 0, when none was chosen
  virtual void ChooseLanguage(SystemLanguage language) = 0;  // and has it stored
};
