#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/data/source_problem.h"

// Files as authors write them. A slip such as a missing comma is told with its file and line:
//
//   const Document theme = Document::Parse(ReadSource(assets / "settings/theme.json"));

// Throws InvalidDataError when there is no such file, and nothing to take in its place, or when it is damaged.
std::string ReadSource(const std::filesystem::path& path, std::optional<std::string> ifMissing = {});

// What keeps this text of a .json, .xml or .svg from being read; other files are never damaged.
std::optional<SourceProblem> FindDamage(const std::filesystem::path& path, const std::string& text);
// The line on which a quoted text stands, from a position in the file on, which moves behind it.
int LineOf(std::string_view file, std::string_view quoted, std::size_t& position);
// A problem with what a file says, as "file:line: problem": the line is that of the first name that it quotes.
std::string Locate(const std::filesystem::path& path, const std::string& problem);
std::vector<std::string> FindDamagedFiles(const std::filesystem::path& folder);  // as "file:line: what is wrong"
