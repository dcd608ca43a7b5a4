/*
 * Answers by exact, case-sensitive comparison whether a tutorial id is queued or completed, and
 * empties the saved lists without touching FreeSpeedupInteraction.
 */
#include "tutorial/model/tutorial_data.h"

#include <algorithm>

bool TutorialData::IsActive(std::string_view tutorialID) const {
  return std::ranges::count(ActiveTutorials, tutorialID) > 0;
}

bool TutorialData::IsCompleted(std::string_view tutorialID) const {
  return std::ranges::count(CompletedTutorials, tutorialID) > 0;
}

void TutorialData::Clear() {
  ActiveTutorials.clear();
  CompletedTutorials.clear();
  GiftsGiven.clear();
  LatestLine.clear();
}
