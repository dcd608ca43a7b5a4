#pragma once
#include <cstdint>
#include <functional>
#include <optional>
#include <string>

#include "engine/core/run/event.h"
#include "engine/core/values/values.h"
#include "engine/outside/system_language.h"

enum class NetworkReachability : int32_t { NotReachable, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork };

// The machine that the game runs on. It begins as the system describes it; the window, the program's
// options or a test set what they know better, and raise the signals:
//
//   Device::Current().Network = NetworkReachability::NotReachable;
//   Device::Current().OnLowMemory();
class Device {
 public:
  static Device& Current();

  std::string Id;                    // of this machine, the same after a new installation; others can work it out
  std::string Secret;                // of this user on it, as lasting: what servers and sign-in services know them by
  std::string Platform = "Android";  // or "iPhone": chooses between the phones' ways
  std::string Manufacturer;
  std::string Model;
  std::string OperatingSystem;
  SystemLanguage Language = SystemLanguage::English;
  int32_t MemoryMegabytes = 0;
  Vector2Int ScreenSize = {1080, 1920};  // in pixels
  Rect SafeArea = {0, 0, 1080, 1920};    // the part that no notch or rounded corner hides

  bool IsAndroid() const { return Platform == "Android"; }
  bool IsIPhone() const { return Platform == "iPhone"; }

  // When set, this counts and not what the system says. With a server in the same process the game
  // is connected whatever the machine's network does.
  std::optional<NetworkReachability> Network;
  NetworkReachability GetReachability() const;
  bool IsConnected() const { return GetReachability() != NetworkReachability::NotReachable; }

  // Shows an address in the browser. Anything but http and https is refused with a warning.
  void OpenAddress(const std::string& address) const;
  std::function<void(const std::string&)> Browser;  // the system's, unless a test or a scripted run sets its own
  Event<const std::string&> OnNoBrowser;            // the system has none for this address

  Event<bool> OnPause;  // true when the app goes to the background, false when it comes back
  Event<bool> OnFocus;  // true when it gets the focus, false when it loses it
  Event<> OnLowMemory;

 private:
  Device();
};
