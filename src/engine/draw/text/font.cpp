/*
 * Splits text into runs that one face can show and lets that face shape them. RunAt picks the face
 * for the next word or letter, Shape joins neighbouring runs of the same face, and the results are
 * scaled so that faces of different make fit together. The order of the faces decides which is
 * preferred.
 */
#include "engine/draw/text/font.h"

#include <unicode/uchar.h>

#include <algorithm>

#include "engine/draw/text/typeface.h"

namespace {

// With the marks and joiners that belong to it.
std::size_t EndOfLetter(std::u32string_view text, std::size_t begin, std::size_t end) {
  // Moves on by at least one, even from a lone mark, so the loops that build on it come to an end.
  while (++begin < end && u_hasBinaryProperty(static_cast<UChar32>(text[begin]), UCHAR_GRAPHEME_EXTEND)) {
  }
  return begin;
}

// Latin fonts have a few Greek letters, but a word in two fonts looks broken: what isn't Latin gets its
// font by the word.
std::size_t EndOfWord(std::u32string_view text, std::size_t begin, std::size_t end) {
  const auto isBeyondLatin = [&](std::size_t at) {
    return text[at] >= 0x370 && u_isalpha(static_cast<UChar32>(text[at]));
  };
  std::size_t last = EndOfLetter(text, begin, end);
  while (last < end && isBeyondLatin(begin) && isBeyondLatin(last)) last = EndOfLetter(text, last, end);
  return last;
}

}  // namespace

// There must be at least one face, as the first is used without asking; Fonts refuses families
// that have none.
Font::Font(std::vector<Face> faces, std::string language, std::shared_ptr<void> store)
    : _faces(std::move(faces)), _language(std::move(language)), _store(std::move(store)) {}

// Tries the whole word first: if the first face lacks one letter of a Greek word, a later face
// that has them all gets the word. Failing that, only one letter is placed and the rest of the
// word is looked at anew.
Font::Run Font::RunAt(std::u32string_view text, std::size_t begin, std::size_t end) const {
  const auto find = [&](std::size_t last) {
    return std::ranges::find_if(_faces, [&](const Face& face) {
      return std::ranges::all_of(text.substr(begin, last - begin),
                                 [&](char32_t letter) { return face.Letters->Has(letter); });
    });
  };
  const std::size_t word = EndOfWord(text, begin, end), letter = EndOfLetter(text, begin, end);
  if (const auto face = find(word); face != _faces.end()) return {&*face, word};
  // Without its marks, which may be missing from the face; they stay in the run with their letter
  // all the same.
  const auto face = find(begin + 1);
  return {face != _faces.end() ? &*face : &_faces.front(), letter};  // the first has a sign for what is missing
}

void Font::Shape(std::u32string_view text, std::size_t begin, std::size_t end, std::vector<Shaped>& shaped) const {
  while (begin < end) {
    Run run = RunAt(text, begin, end);
    while (run.end < end) {
      const Run next = RunAt(text, run.end, end);
      // Both point into _faces, so the same address means the same face.
      if (next.face != run.face) break;
      run.end = next.end;
    }
    // The list may already hold letters of earlier runs or calls, which must not be scaled again.
    const std::size_t first = shaped.size();
    run.face->Letters->Shape(text, begin, run.end, _language, shaped);
    for (std::size_t i = first; i < shaped.size(); ++i) {
      shaped[i].Scale = run.face->Scale;
      shaped[i].Advance *= run.face->Scale;
      shaped[i].Offset = shaped[i].Offset * run.face->Scale;
    }
    begin = run.end;
  }
}

float Font::Ascent() const { return _faces.front().Letters->Ascent(); }
float Font::Descent() const { return _faces.front().Letters->Descent(); }
