#pragma once
#include "dogs/view/interfaces/i_dog_view_factory.h"
#include "engine/scene/files/references.h"

// A scene's IDogViewFactory. Each view is a copy of its template, with the dog in a container of its own.
//
//   <InGameDogViewFactory _group="ZoneView/Dogs" _dogView="dogView" _dogCrateView="dogCrate" _dogViewCanvas="..."/>
class InGameDogViewFactory : public Installer, public IDogViewFactory {
 public:
  void Install(Container& container) override;

  Handle<IDogView> CreateDogView(DogModel& dog) override;
  Handle<IDogCrateView> CreateDogCrateView(DogModel& dog) override;
  Handle<IDogView> CreateDogViewCanvas(DogModel& dog) override;

 private:
  Object& CopyFor(DogModel& dog, const Template& view) const;

  Handle<Object> _group;
  Template _dogView, _dogCrateView, _dogViewCanvas;
  DESCRIBE(_group, _dogView, _dogCrateView, _dogViewCanvas)
};
