/*
 * Compares the free bytes where the data folder lies with one mebibyte; a failed query counts as
 * room.
 */
#include "engine/outside/disk_room.h"

#include <filesystem>

#include "engine/outside/files.h"

bool DiskRoom::IsLeft() {
  constexpr std::uintmax_t Least = 1 << 20;
  std::error_code error;
  const std::filesystem::space_info space = std::filesystem::space(Files::DataFolder(), error);
  return Pretended.value_or(error || space.available >= Least);
}
