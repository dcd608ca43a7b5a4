/*
 * Logs the current dog or story and writes its ID to a label, inside a panel that is active only
 * with developer features on. Initialise has to run before either setter, because they use the
 * label without a check.
 */
#include "stories/view/runner/dog_interaction_view.h"

#include "app/settings/application_settings.h"
#include "dogs/model/dog_model.h"
#include "engine/core/run/container.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/objects/object.h"

void DogInteractionView::Initialise(Container& container) {
  _storyDebugText = Owner().Find("Panel/StoryDebugText")->Get<Label>();
  Owner().Find("Panel")->SetActive(container.Get<ApplicationSettings>().EnableDeveloperFeatures);
}

void DogInteractionView::SetDog(const DogModel& dog) {
  Log::Plain(Format("DogInteractionView setting dog={0}", {dog.ToString()}));
  _storyDebugText->SetText(dog.ID);
}

void DogInteractionView::SetStoryDebug(std::string_view storyID) {
  Log::Plain(Format("DogInteractionView setting debug text={0}", {storyID}));
  _storyDebugText->SetText(storyID);
}
