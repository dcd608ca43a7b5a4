/*
 * Binds itself as the container's IDogViewFactory and makes each kind of view through CopyFor,
 * which differs only in the template it is given.
 */
#include "dogs/view/dog/in_game_dog_view_factory.h"

#include "dogs/model/dog_model.h"

void InGameDogViewFactory::Install(Container& container) { container.BindInstance<IDogViewFactory>(*this); }

Handle<IDogView> InGameDogViewFactory::CreateDogView(DogModel& dog) {
  Object& view = CopyFor(dog, _dogView);
  view.Name = dog.Description->Name;
  return view.Get<IDogView>();
}

Handle<IDogCrateView> InGameDogViewFactory::CreateDogCrateView(DogModel& dog) {
  return CopyFor(dog, _dogCrateView).Get<IDogCrateView>();
}

Handle<IDogView> InGameDogViewFactory::CreateDogViewCanvas(DogModel& dog) {
  return CopyFor(dog, _dogViewCanvas).Get<IDogView>();
}

// The dog is bound in the copy's own container, so several views under _group can each find a
// different DogModel.
Object& InGameDogViewFactory::CopyFor(DogModel& dog, const Template& view) const {
  return view.Copy(*_group, [&dog](Container& own) { own.BindInstance<DogModel>(dog); });
}
