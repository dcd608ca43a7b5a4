/*
 * Takes the size from the file's header at once, but decodes the pixels on the first call of Name.
 */
#include "engine/draw/late_page.h"

#include "engine/draw/page_file.h"

LatePage::LatePage(SharedBytes file)
    : Texture(SizeOfPageFile(file).x, SizeOfPageFile(file).y, Format::Colors), _file(std::move(file)) {}

uint32_t LatePage::Name() const {
  if (!_decoded) _decoded = std::make_unique<Decoded>(ReadPageFile(std::exchange(_file, {})));
  return _decoded->Name();
}
