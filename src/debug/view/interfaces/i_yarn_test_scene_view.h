#pragma once
#include <string>

#include "app/state/custom_yarn_data.h"
#include "ui/i_view.h"

struct IYarnTestSceneView : virtual IView {
  Event<const std::string&, const std::string&> OnYarnSelected;  // a row of DogYarn, and where to begin
  Event<const CustomYarnData&> OnCustomYarnSelected;

  virtual void ShowSelections() = 0;  // raises one of the two
};
