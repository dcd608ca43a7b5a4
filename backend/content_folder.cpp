/*
 * Opens a file of one folder for sending, without reading it. A range moves the stream to its
 * first byte and lowers FileSize to its length, so whoever sends the reply has to read that many
 * bytes from where the stream stands. A refused path and a missing file both give 404.
 */
#include "backend/content_folder.h"

#include <algorithm>
#include <filesystem>
#include <fstream>

#include "engine/core/data/text.h"

namespace {

// Plain names only: nothing outside the folder can be asked for.
bool IsInside(std::string_view path) {
  // The empty name rules out "a//b" and a slash at either end. A zero character would end the path
  // early for the system.
  return std::ranges::none_of(Split(path, "/"), [](const std::string& name) {
    return name.empty() || name == "." || name == ".." || name.find('\0') != std::string::npos;
  });
}

// "bytes=100-199", "bytes=100-" or "bytes=-100"; for any other the file comes whole, as the standard allows.
void TakeRange(std::string_view range, ServerReply& reply) {
  const std::size_t dash = range.find('-');
  if (!range.starts_with("bytes=") || dash == std::string_view::npos || range.find(',') != std::string_view::npos)
    return;
  const auto from = ParseInt64(range.substr(6, dash - 6)), to = ParseInt64(range.substr(dash + 1));
  if ((!from && !to) || (to && *to < from.value_or(0))) return;

  const auto size = static_cast<int64_t>(reply.FileSize);
  // Of 1000 bytes, "bytes=-100" gives 900 to 999, and "bytes=100-5000" is cut to 100 to 999.
  const int64_t first = from ? *from : std::max<int64_t>(0, size - *to);
  const int64_t last = from && to ? std::min(*to, size - 1) : size - 1;
  // The start lies behind the end, as for each range of an empty file. The new reply also drops
  // the opened file.
  if (first > last) {
    reply = {.Status = 416, .Range = "bytes */" + std::to_string(size)};
    return;
  }
  reply.Status = 206;
  reply.File.seekg(first);
  reply.FileSize = static_cast<std::size_t>(last - first + 1);
  reply.Range = "bytes " + std::to_string(first) + "-" + std::to_string(last) + "/" + std::to_string(size);
}

std::string TypeOf(std::string_view path) {
  if (path.ends_with(".html")) return "text/html; charset=utf-8";
  return path.ends_with(".css") ? "text/css" : "application/octet-stream";
}

}  // namespace

ServerReply ContentFolder::Read(std::string_view path, const std::string& range) const {
  const std::string file = _folder + "/" + std::string(path);
  std::error_code error;  // such as for a name that is too long
  if (!IsInside(path) || !std::filesystem::is_regular_file(file, error)) return {.Status = 404};
  ServerReply reply{.Type = TypeOf(path),
                    .File = std::ifstream(file, std::ios::binary),
                    .FileSize = std::filesystem::file_size(file)};
  TakeRange(range, reply);
  return reply;
}
