/*
 * Answers questions about language, version, screen and platform from the running device and the
 * build's settings; it holds the settings by reference, so they must outlive it.
 */
#include "app/settings/device_manager.h"

#include "app/settings/application_settings.h"
#include "engine/scene/drawing/display.h"

DeviceManager::DeviceManager(Container& container) : _globalSettings(container.Get<ApplicationSettings>()) {}

SystemLanguage DeviceManager::GetCurrentLanguage() const { return _globalSettings.CurrentLanguage(); }
const std::string& DeviceManager::GetVersion() const { return _globalSettings.Version; }
const std::string& DeviceManager::GetDeviceModel() { return Device::Current().Model; }
// A screen of 1080 by 2400 is tall, as 2160 < 2400; one of 1080 by 2160 is not, as the two sides
// are equal.
bool DeviceManager::IsTallScreen() { return Display::Size().x * 2 < Display::Size().y; }
bool DeviceManager::IsiOS() const { return _globalSettings.SimulateIOSBuild || Device::Current().IsIPhone(); }

bool DeviceManager::IsAmazon() { return Device::Current().IsAndroid() && Device::Current().Manufacturer == "Amazon"; }
