#pragma once
#include "engine/scene/files/references.h"

// The templates of which the computer makes its rows, conversations and bubbles.
class ViewInstaller_ComputerUI : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template EmailViewPrefab, EmaiChainViewPrefab, EmailEntryViewPrefab, EmailQuestRequirementViewPrefab,
      EmailEntryTaskViewPrefab;
  DESCRIBE(EmailViewPrefab, EmaiChainViewPrefab, EmailEntryViewPrefab, EmailQuestRequirementViewPrefab,
           EmailEntryTaskViewPrefab)
};
