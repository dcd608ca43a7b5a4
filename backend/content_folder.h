#pragma once
#include <string>
#include <string_view>

#include "backend/server_listener.h"

// The content server: a folder's files as they lie there, whole or a part of one.
class ContentFolder {
 public:
  explicit ContentFolder(std::string folder) : _folder(std::move(folder)) {}
  ServerReply Read(std::string_view path, const std::string& range) const;

 private:
  std::string _folder;
};
