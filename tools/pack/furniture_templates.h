#pragma once
#include <filesystem>
#include <map>
#include <string>

// The templates of the furniture by their names, as XML: one for each piece of art/furniture/furniture.json, which
// explains its fields. They are put together from the parts in templates/bundles/furniture/pieces/, and show the
// pictures "ID_layer" of the bundle. Throws InvalidDataError.
std::map<std::string, std::string> MakeFurnitureTemplates(const std::filesystem::path& data, const std::string& bundle);
