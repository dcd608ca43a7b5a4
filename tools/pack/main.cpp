#include <iostream>

#include "packer.h"

// The list of fonts, which drawings with text need, is kept to the end.
extern "C" __attribute__((used)) const char* __lsan_default_suppressions() { return "leak:libfontconfig"; }

// pack ASSETS OUTPUT [CACHE]
int main(int count, char** arguments) {
  if (count < 3) {
    std::cerr << "pack ASSETS OUTPUT [CACHE]\n";
    return 2;
  }
  try {
    const std::filesystem::path assets = arguments[1];
    Packer packer(assets, arguments[2], count > 3 ? arguments[3] : assets / "../.cache/pack");
    const std::vector<std::string> problems = packer.Run();
    for (const std::string& problem : problems) std::cerr << problem << "\n";
    return problems.empty() ? 0 : 1;
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
  }
}
