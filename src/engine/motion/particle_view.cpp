/*
 * Moves and draws particles that are kept in the space of the canvas, or of the world where there
 * is none. The Motion step calls Advance, which ages and moves the living, drops those whose life
 * is over and, while _isComing holds, brings new ones through Appear. Play resets the clock and
 * may run Advance ahead; OnDraw works out places, sizes and colours from the stored state without
 * changing it.
 */
#include "engine/motion/particle_view.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/core/values/random.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/painter.h"

float Spread::Draw() const { return Random::Looks().Range(from, to); }

bool TextForm<Spread>::Read(std::string_view text, Spread& spread, TextSource*) {
  // A single word is both front and back, so "5" gives 5 to 5.
  const std::vector<std::string> words = Split(Trim(text), " ", false);
  return (words.size() == 1 || words.size() == 2) && ReadText(words.front(), spread.from) &&
         ReadText(words.back(), spread.to);
}

void ParticleView::Play() {
  Owner().ForEachInChildren<ParticleView>([](ParticleView& effect) {
    effect._isComing = true;
    effect._time = effect._due = 0;
    // The head start runs in small steps, so that its particles have different ages; a HeadStart
    // of 2 takes about 20 of them.
    for (float past = 0; past < std::min(effect.HeadStart, LongestHeadStart); past += 0.1f) effect.Advance(0.1f);
  });
}

void ParticleView::Stop() {
  Owner().ForEachInChildren<ParticleView>([](ParticleView& effect) { effect._isComing = false; });
}

void ParticleView::OnCreate() {
  Frame::Add(Step::Motion, *this, [this] {
    if (IsActive() && IsShowing()) Advance(Clock::Delta());
  });
}

void ParticleView::OnEnable() {
  if (PlaysAtOnce) Play();
}

void ParticleView::Advance(float seconds) {
  for (Particle& particle : _living) {
    particle.age += seconds;
    particle.velocity = particle.velocity + Pull * seconds;
    particle.position = particle.position + particle.velocity * seconds;
    particle.turn += particle.spin * seconds;
  }
  std::erase_if(_living, [](const Particle& particle) { return particle.age >= particle.life; });
  if (!_isComing) return;

  const float before = _time;
  _time += seconds;
  // The start of the step counts and its end doesn't, so no burst comes twice at the border of two
  // steps.
  for (const ParticleBurst& burst : Bursts)
    if (burst.Time >= before && burst.Time < _time) Appear(burst.Count);
  // Only the part of the step within Duration counts: with Duration 1, a step of 0.1 from 0.95
  // gives 0.05.
  const float coming = Duration > 0 ? std::min(seconds, Duration - before) : seconds;
  // Fractions are carried over: at Rate 20, steps of 0.02 add 0.4 each, so the third reaches 1.2,
  // brings one particle and leaves 0.2.
  _due = std::clamp(_due + Rate * coming, 0.f, static_cast<float>(MostLiving));
  Appear(static_cast<int32_t>(_due));
  _due -= std::floor(_due);
  _isComing = Duration <= 0 || _time < Duration;
}

void ParticleView::Appear(int32_t count) {
  const Affine toSpace = SpaceToWorld().Inverse() * Owner().World();
  for (int32_t i = 0; i < count && std::ssize(_living) < MostLiving; ++i) {
    Particle& particle = _living.emplace_back();
    const float angle = Angles.Draw() * std::numbers::pi_v<float> / 180;
    particle.position = toSpace * Vector2{Area.x * Spread(-0.5f, 0.5f).Draw(), Area.y * Spread(-0.5f, 0.5f).Draw()};
    particle.velocity = toSpace.Direction(Vector2{std::cos(angle), std::sin(angle)} * Speed.Draw());
    // PlaceOf and OnDraw divide by life, so it must stay above 0.
    particle.life = std::max(Life.Draw(), 0.01f);
    particle.size = Size.Draw() * std::abs(toSpace.Scale().y);
    particle.turn = Turn.Draw();
    particle.spin = Spin.Draw();
  }
}

// They live where their object moves, so that they stay behind when it goes on, but go with a canvas.
Affine ParticleView::SpaceToWorld() const {
  const Handle<Canvas> canvas = Canvas::Of(Owner());
  return canvas ? canvas->Owner().World() : Affine();
}

// Those that have a destination are drawn to it more and more, whichever way they began.
Vector2 ParticleView::PlaceOf(const Particle& particle) const {
  if (!Destination) return particle.position;
  const Vector2 end = SpaceToWorld().Inverse() * Vector2(Destination->Position());
  // At half its life a particle is an eighth of the way from its own path to the destination.
  return Lerp(particle.position, end, Eased(Ease::InCubic, particle.age / particle.life));
}

Color ParticleView::ColorAt(float share) const {
  if (Colors.empty()) return {};
  // The colours are spread evenly: of three, a share of 0.75 gives place 1.5, halfway between the
  // second and the third.
  const float place = share * static_cast<float>(Colors.size() - 1);
  const auto index = static_cast<std::size_t>(place);
  return Lerp(Colors[index], Colors[std::min(index + 1, Colors.size() - 1)], place - std::floor(place));
}

void ParticleView::OnDraw(Painter& painter) {
  if (!Picture || _living.empty()) return;
  Brush brush = painter.MakeBrush(*this, {});
  if (!painter.Now.IsInterface) {
    brush.Order.Layer = Layer.Index;
    brush.Order.Order = Order;
  }
  const Affine toWorld = SpaceToWorld();
  const float longerSide = std::max(Picture->Size.x, Picture->Size.y), alpha = brush.Tint.a;
  for (const Particle& particle : _living) {
    const float share = particle.age / particle.life;
    // A picture of 64 by 32 at size 32 is scaled by 0.5.
    const float scale = particle.size * SizeOverLife.At(share) / longerSide;
    const Color color = ColorAt(share);
    brush.Place = toWorld * Affine::Of(PlaceOf(particle), particle.turn, {scale, scale});
    brush.Tint = color.WithAlpha(color.a * alpha * AlphaOverLife.At(share));
    brush.Paint(*Picture);
  }
}
