/*
 * Splits a picture in two passes over its pixels. The first finds the mean brightness of what
 * looks baked, weighted by DoughShare and alpha; the second writes greys moved so that this mean
 * lands on DoughBrightness, and the own colours with their alpha lowered by DoughShare.
 */
#include "dye.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/draw_list.h"

namespace {

constexpr float DoughBrightness = 0.92f;  // on average; what is brighter than the rest needs room above it

// Also runs downwards when `all` is below `none`: Ramp(-19, -16, -22) is 0.5.
float Ramp(float value, float none, float all) { return std::clamp((value - none) / (all - none), 0.f, 1.f); }
float Brightness(const Color& color) { return 0.3f * color.r + 0.59f * color.g + 0.11f * color.b; }

// 1 for everything from brown to yellow and for white or pink icing; 0 for berries, paper cups and chocolate.
float DoughShare(const Color& color) {
  const float most = std::max({color.r, color.g, color.b}), spread = most - std::min({color.r, color.g, color.b});
  const float white = Ramp(most - spread, 0.85f, 0.92f);
  // The hue formula below divides by the spread and holds only where red is the strongest channel.
  if (spread < 0.05f || color.r < most) return white;
  const float hue = 60 * (color.g - color.b) / spread;
  return std::max({white, Ramp(hue, -16, -22), Ramp(hue, 8, 14) * Ramp(most, 0.45f, 0.55f)});
}

template <class Visit>
void ForEachPixel(const Picture& picture, Visit visit) {
  for (int32_t y = 0; y < picture.Height; ++y)
    for (int32_t x = 0; x < picture.Width; ++x) visit(std::size_t(y) * picture.Width + x, picture.At(x, y));
}

float MeanDoughBrightness(const Picture& picture) {
  float sum = 0, weight = 0;
  ForEachPixel(picture, [&](std::size_t, const Color& color) {
    const float share = DoughShare(color) * color.a;
    sum += Brightness(color) * share;
    weight += share;
  });
  return weight > 0 ? sum / weight : DoughBrightness;
}

}  // namespace

DyeLayers SplitForDye(const Picture& picture) {
  const float mean = MeanDoughBrightness(picture);
  DyeLayers layers{picture, picture};
  ForEachPixel(picture, [&](std::size_t index, const Color& color) {
    const float aboveMean = Brightness(color) - mean;
    // Shadows are deepened: with a mean of 0.6, a brightness of 0.5 becomes 0.92 - 0.13 = 0.79,
    // while 0.7 reaches 1.02 and is cut to 1.
    const float grey = std::clamp(DoughBrightness + aboveMean * (aboveMean > 0 ? 1 : 1.3f), 0.f, 1.f);
    layers.Dough.Pixels[index] = Pack({grey, grey, grey, color.a});
    layers.Trim.Pixels[index] = Pack({color.r, color.g, color.b, color.a * (1 - DoughShare(color))});
  });
  return layers;
}
