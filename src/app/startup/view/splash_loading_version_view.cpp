#include "app/startup/view/splash_loading_version_view.h"

#include "engine/scene/label.h"
#include "engine/scene/object.h"

void SplashLoadingVersionView::SetVersionText(std::string_view version) { Owner().Get<Label>()->SetText(version); }
