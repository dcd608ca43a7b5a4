#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "backend/authored.h"
#include "backend/server_listener.h"

// The maker's web site, which the game shows on its shelf: backend/content/site, served as /shelf[/LANGUAGE]/PAGE.
//
// Its pages are HTML with places. {{name}} is a value or else one of the words of words.json, and always escaped;
// {{{name}}} takes the pieces that were made from other files.
class ShelfSite {
 public:
  explicit ShelfSite(std::string folder) : _folder(std::move(folder)) {}

  // The path is what follows /shelf in the address `server`.
  ServerReply Read(const std::string& server, std::string_view path, const ServerQuery& query,
                   const std::vector<Authored::Post>& news) const;

 private:
  std::string _folder;
};
