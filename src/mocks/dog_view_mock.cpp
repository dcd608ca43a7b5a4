/*
 * Makes dog views that report themselves loaded as soon as they have a dog.
 */
#include "mocks/dog_view_mock.h"

#include "dogs/model/dog_model.h"

void DogViewMock::SetDog(const DogModel& dog) {
  _dog = &dog;
  OnLoadingComplete();
}

const std::string& DogViewMock::GetDogID() const { return _dog->ID; }

Handle<IDogView> DogViewMockFactory::CreateDogView(DogModel& dog) {
  // A deque that grows at its end leaves its elements in place, so earlier handles stay valid.
  DogViewMock& view = _views.emplace_back();
  view.SetDog(dog);
  return &view;
}
