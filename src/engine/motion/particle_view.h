#pragma once
#include <vector>

#include "engine/core/values/curve.h"
#include "engine/core/values/values.h"
#include "engine/scene/files/references.h"
#include "engine/scene/objects/sorting_layer.h"

// Anything between two numbers; as text "1 2", or one number alone.
struct Spread {
  float from = 0, to = 0;
  Spread(float both = 0) : from(both), to(both) {}
  Spread(float lower, float upper) : from(lower), to(upper) {}
  float Draw() const;  // for looks only: no game rule may depend on it
};
template <>
struct TextForm<Spread> {
  static bool Read(std::string_view text, Spread& spread, TextSource* source);
};

struct ParticleBurst {
  float Time = 0;  // after the start
  int32_t Count = 10;
  DESCRIBE(Time, Count)
};

// Many small pictures that come, move and go: hearts, dust, snow, coins that fly to their counter.
//
//   <ParticleView Picture="heart" Rate="20" Duration="1" Life="0.8 1.2" Speed="100 200" Angles="60 120"/>
//
// Play and Stop also reach the effects on the objects below. After Stop those that live finish.
class ParticleView : public Component {
 public:
  static constexpr int32_t MostLiving = 1000;  // more don't appear
  static constexpr float LongestHeadStart = 60;

  SpriteRef Picture;
  SortingLayer Layer;  // both in the world only, as with a SpriteView
  int32_t Order = 0;
  bool PlaysAtOnce = false;

  float Rate = 0;      // a second
  float Duration = 0;  // how long they come; 0: until Stop
  std::vector<ParticleBurst> Bursts;
  float HeadStart = 0;  // seconds that it seems to have played when it begins, such as snow

  Vector2 Area;                                                          // in which they appear, around the object
  Spread Life{1}, Size{32}, Speed{0}, Angles{0, 360}, Turn{0}, Spin{0};  // degrees; the size is that of the longer side
  Vector2 Pull;                                                          // that speeds them up: gravity, wind
  Handle<Object> Destination;                                            // where they all end, if set

  Curve SizeOverLife = Curve::Constant(1), AlphaOverLife = Curve::Constant(1);
  std::vector<Color> Colors;  // from birth to death

  void Play();
  void Stop();
  void Clear() { _living.clear(); }            // of this effect alone
  bool IsComing() const { return _isComing; }  // new ones still appear
  bool IsShowing() const { return _isComing || !_living.empty(); }

  void OnCreate() override;
  void OnEnable() override;
  void OnDraw(Painter& painter) override;

 private:
  struct Particle {
    Vector2 position, velocity;
    float age = 0, life = 1, size = 1, turn = 0, spin = 0;
  };

  void Advance(float seconds);
  void Appear(int32_t count);
  Vector2 PlaceOf(const Particle& particle) const;
  Color ColorAt(float share) const;
  Affine SpaceToWorld() const;

  std::vector<Particle> _living;  // on the canvas, or in the world
  bool _isComing = false;
  float _time = 0, _due = 0;

  DESCRIBE(Picture, Layer, Order, PlaysAtOnce, Rate, Duration, Bursts, HeadStart, Area, Life, Size, Speed, Angles, Turn,
           Spin, Pull, Destination, SizeOverLife, AlphaOverLife, Colors)
  CALLABLE(&ParticleView::Play, &ParticleView::Stop)
};
