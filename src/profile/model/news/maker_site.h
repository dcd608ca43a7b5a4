#pragma once
#include <string>
#include <string_view>

struct ApplicationSettings;

// The maker's web site, which the shelf shows and to which the about window's links lead.
namespace MakerSite {

std::string BaseUrl(const ApplicationSettings& settings);
std::string LanguagePath(std::string_view languageCode);  // "/de"; empty where a language has no pages of its own

}  // namespace MakerSite
