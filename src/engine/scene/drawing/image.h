#pragma once
#include "engine/draw/brush.h"
#include "engine/scene/drawing/graphic.h"
#include "engine/scene/files/references.h"

enum class ImageKind : int32_t {
  Sliced,  // corners as they are; a picture without borders is stretched
  Simple,  // stretched as a whole
  Tiled,
  Filled,  // a part of it: From and Amount
};

// A picture on a canvas, or without one a rectangle of plain colour.
//
//   <Image Picture="btn-primary"/>   <Image Picture="gem-stone" KeepsAspect="true"/>
//   <Image Picture="dog-timer" Kind="Filled" From="Clockwise" Amount="0.4"/>
class Image : public Graphic {
 public:
  SpriteRef Picture;
  ImageKind Kind = ImageKind::Sliced;
  FillFrom From = FillFrom::Left;
  float Amount = 1;          // outside 0 to 1 it is clamped
  bool KeepsAspect = false;  // as large as fits, in the middle; without a picture nothing
  float BorderScale = 1;     // of the corners that aren't stretched
  Vector2 Shift;             // of a tiled picture's pattern: 1 is a whole picture
  bool HidesEmpty = false;   // its object is only shown with a picture: SetPicture sees to that

  void SetPicture(SpriteRef picture);
  void SetAmount(float amount) { Amount = amount; }
  void TakePictureSize();  // makes the element as large as its picture
  void ShowInstead(SpriteRef picture) {
    _instead = std::move(picture);
  }  // until it is called with none: a state's picture

  void OnDraw(Painter& painter) override;

 private:
  SpriteRef _instead;
  DESCRIBE_MORE(Graphic, Picture, Kind, From, Amount, KeepsAspect, BorderScale, Shift, HidesEmpty)
  CALLABLE(&Image::SetAmount, &Image::TakePictureSize)
};
