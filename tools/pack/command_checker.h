#pragma once
#include <string>

class References;

// What a command line of a letter refers to and isn't there, or nothing: the command, a word that it needs, or the
// row that a word names.
std::string MissingInCommand(const std::string& line, const References& references);
