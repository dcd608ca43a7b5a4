#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/outside/bundle.h"

// What comes with the program, as the packer wrote it: the folder "content" beside it, unless an option
// names another one.
namespace PackedFiles {

// The content is laid out as a content server offers it: a folder for each version.
inline constexpr std::string_view ContentVersion = "1";

const std::string& Folder();
void SetFolder(std::string folder);  // before anything is read

std::string BundleFolder();  // the content bundles and their manifest

// Scenes, sounds, fonts and texts that are always there. Opened at the first use.
std::shared_ptr<const Bundle> Resources();

}  // namespace PackedFiles
