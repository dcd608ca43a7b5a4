/*
 * Gathers what the system tells of the machine from its files, the environment, uname and sysconf.
 * That description is read once, when the first call of Current builds the single object; the
 * network is looked at anew at each question, unless Network is set. The secret is kept in a file
 * of its own, and so is the id where the machine has none to derive it from. An address passes the
 * check of its scheme before the replaceable Browser function gets it.
 */
#include "engine/outside/device.h"

#include <SDL_misc.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"

namespace {

std::string FirstLine(const std::string& path) {
  const std::string text = Files::Exists(path) ? Files::Read(path).value_or("") : "";
  // Without a line break find gives npos, and substr then takes the whole text.
  return std::string(Trim(text.substr(0, text.find('\n'))));
}

// What a damaged file holds may be nothing that a server takes.
bool IsId(std::string_view text) {
  return text.size() == 32 && text.find_first_not_of("0123456789abcdef") == std::string_view::npos;
}

// A random one that outlives the data folder, and that only this user can read.
std::string KeptId(const char* file) {
  // The digest has the 32 lower-case digits that IsId asks for, so what is written here is
  // accepted at the next start.
  const std::string path = Files::ConfigurationFolder() + "/" + file, fresh = Crypto::Md5(Crypto::RandomBytes(16));
  try {
    if (const std::string id = FirstLine(path); IsId(id)) return id;
    Files::Write(path, fresh, Files::Access::Private);
  } catch (const FileError& error) {
    Log::Advise(std::string("This device will have another id at the next start: ") + error.what());
  }
  return fresh;
}

// The machine's own id isn't meant to leave it, so it is only where ours comes from.
std::string FindId() {
  const std::string machine = FirstLine("/etc/machine-id");
  // Changing the prefix or the digest would give the same machine another id.
  return machine.empty() ? KeptId("device.id") : Crypto::Md5("sanctuary" + machine);
}

bool IsInstalled(const std::string& program) {
  const char* const folders = std::getenv("PATH");
  return std::ranges::any_of(Split(folders ? folders : "", ":"), [&](const std::string& folder) {
    return access((folder + "/" + program).c_str(), X_OK) == 0;
  });
}

// SDL lets xdg-open do it, and doesn't say when there is none.
void ShowInBrowser(const std::string& address) {
  if (IsInstalled("xdg-open")) {
    SDL_OpenURL(address.c_str());
    return;
  }
  Log::Advise("Without xdg-open (in the package xdg-utils) no browser shows " + address);
  Device::Current().OnNoBrowser(address);
}

std::string LocaleOfUser() {
  // The first one that isn't empty counts: with LC_ALL="" and LANG="de_DE.UTF-8" the result is
  // "de_DE.UTF-8".
  for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
    if (const char* locale = std::getenv(variable); locale && *locale) return locale;
  return "";
}

}  // namespace

Device& Device::Current() {
  static Device device;
  return device;
}

// Memory is multiplied as double, beyond the range of int32_t: 2097152 pages of 4096 bytes are
// 8589934592 bytes, which gives 8192 megabytes.
Device::Device()
    : Id(FindId()),
      Secret(KeptId("device.secret")),
      Manufacturer(FirstLine("/sys/class/dmi/id/sys_vendor")),
      Model(FirstLine("/sys/class/dmi/id/product_name")),
      Language(LanguageOfLocale(LocaleOfUser())),
      MemoryMegabytes(ToInt(static_cast<double>(sysconf(_SC_PHYS_PAGES)) * static_cast<double>(sysconf(_SC_PAGE_SIZE)) /
                            (1 << 20))),
      Browser(ShowInBrowser) {
  if (utsname system; uname(&system) == 0) OperatingSystem = std::string(system.sysname) + " " + system.release;
}

NetworkReachability Device::GetReachability() const {
  if (Network) return *Network;
  auto reachability = NetworkReachability::NotReachable;
  ifaddrs* interfaces = nullptr;
  if (getifaddrs(&interfaces) != 0) return reachability;
  for (const ifaddrs* each = interfaces; each; each = each->ifa_next) {
    // Both flags must be set: an interface can be switched on (IFF_UP) while its link is down.
    const bool isUp = (each->ifa_flags & (IFF_UP | IFF_RUNNING)) == (IFF_UP | IFF_RUNNING);
    const bool hasAddress =
        each->ifa_addr && (each->ifa_addr->sa_family == AF_INET || each->ifa_addr->sa_family == AF_INET6);
    if (isUp && hasAddress && !(each->ifa_flags & IFF_LOOPBACK))
      reachability = NetworkReachability::ReachableViaLocalAreaNetwork;
  }
  freeifaddrs(interfaces);
  return reachability;
}

void Device::OpenAddress(const std::string& address) const {
  const std::string scheme = ToLower(address.substr(0, address.find("://")));
  if (scheme == "http" || scheme == "https")
    Browser(address);
  else
    Log::Warning("Not a web address, so it isn't opened: " + address);
}
