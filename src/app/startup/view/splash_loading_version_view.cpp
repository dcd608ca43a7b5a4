/*
 * Passes the version text to the Label on its own object, which must have one.
 */
#include "app/startup/view/splash_loading_version_view.h"

#include "engine/scene/drawing/label.h"
#include "engine/scene/objects/object.h"

void SplashLoadingVersionView::SetVersionText(std::string_view version) { Owner().Get<Label>()->SetText(version); }
