#pragma once
#include <memory>
#include <string>

#include "engine/core/data/json.h"
#include "engine/core/run/container.h"
#include "engine/draw/asset_source.h"

// A file of assets/settings, read into its class.
template <class Settings>
std::shared_ptr<Settings> ReadSettings(Container& app, const std::string& name) {
  const auto settings = std::make_shared<Settings>();
  ReadJson(app.Get<AssetSource>().GetFile("", "settings/" + name + ".json"), *settings);
  return settings;
}

// The same as a service, read when it is first asked for: BindSettings<AdSettings>(app, "ads").
template <class Settings>
void BindSettings(Container& app, const std::string& name) {
  app.BindMade<Settings>([&app, name] { return ReadSettings<Settings>(app, name); });
}
