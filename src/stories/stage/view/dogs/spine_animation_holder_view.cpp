/*
 * Has the factory make a dog's view and puts it under this holder before the callback receives it.
 */
#include "stories/stage/view/dogs/spine_animation_holder_view.h"

#include "dogs/view/interfaces/i_dog_view_factory.h"

void SpineAnimationHolderView::AddSpineAnimation(DogModel& dogModel, Callback<IDogView&> onCompleteAction) {
  IDogView& view = *GetContainer().Get<IDogViewFactory>().CreateDogView(dogModel);
  view.SetParent(Owner());
  onCompleteAction(view);
}
