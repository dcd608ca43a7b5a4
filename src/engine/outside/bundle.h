#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/core/data/shared_bytes.h"

// A content bundle: a plain zip file, of which only the index is read at opening. What lies in it is
// read when it is asked for, from any thread, and stays there after the bundle has gone:
//
//   const auto bundle = Bundle::Open(folder + "/dogitems");
//   const SharedBytes atlas = bundle->Read("dogitems.atlas");
//
// Assets are found without regard to case, with or without their folder and extension. What was stored as it is
// (sounds, fonts) isn't copied, but read in the mapped file; nor is it checked for damage, as that would fetch
// 20 MB of a font for three letters.
class Bundle {
 public:
  static std::shared_ptr<const Bundle> Open(const std::string& path);  // throws FileError or InvalidDataError
  static std::shared_ptr<const Bundle> Open(SharedBytes file, const std::string& name);  // without a file on disk

  const std::vector<std::string>& Names() const { return _names; }  // in the order of the file
  bool Contains(std::string_view name) const { return Find(name) != nullptr; }
  SharedBytes Read(std::string_view name) const;  // nothing when it isn't there; InvalidDataError when it is damaged

 private:
  struct Asset {
    uint32_t crc, packedSize, size, header;  // header: where the asset begins in the file
    bool isDeflated;
  };
  Bundle(SharedBytes file, const std::string& name) : _file(std::move(file)), _name(name) {}
  void ReadIndex();
  void Add(std::string_view name, const Asset& asset);
  const Asset* Find(std::string_view name) const;
  [[noreturn]] void ThrowDamaged(std::string_view what) const;

  SharedBytes _file;
  std::string _name;
  std::vector<std::string> _names;
  std::vector<Asset> _assets;  // in the order of the names
  std::unordered_map<std::string, std::size_t> _index;
};
