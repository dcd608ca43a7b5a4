/*
 * Measures the real time between updates, keeps the last 120 spans in a ring and shows them as two
 * figures and a row of bars. OnStart sets the first reference time, OnUpdate fills the ring and
 * renews the figures at most four times a second, and OnDraw reads the same ring whenever it
 * paints.
 */
#include "debug/view/readouts/graphy_manager.h"

#include <numeric>

#include "debug/view/readouts/hud_fps_view.h"
#include "engine/scene/drawing/painter.h"

namespace {

constexpr double ShownFor = 0.25;       // seconds, or nobody could read the figures
constexpr float HighestBar = 1 / 20.f;  // seconds
constexpr float Margin = 16;

}  // namespace

void GraphyManager::MoveToBottomRight() {
  _module->SetAnchors({1, 0}, {1, 0});
  _module->SetPivot({1, 0});
  _module->SetAnchoredPosition({-Margin, Margin});
}

void GraphyManager::OnStart() { _lastFrame = Clock::RealTime(); }

// By the real time: the frame's own stops at a third of a second.
void GraphyManager::OnUpdate() {
  const double now = Clock::RealTime();
  // A span of zero would look like a slot that is not filled yet.
  if (now <= _lastFrame) return;
  _frames[_count++ % _frames.size()] = static_cast<float>(now - std::exchange(_lastFrame, now));
  if (now - _lastShown < ShownFor) return;
  _lastShown = now;
  ShowFigures();
}

void GraphyManager::ShowFigures() {
  // Empty slots add nothing to the sum, so only filled ones may count: 30 frames of 0.02 s give 30
  // / 0.6 = 50 FPS.
  const auto frames = static_cast<float>(std::min(_count, _frames.size()));
  _rate->SetText(Format("{0:0} FPS", {frames / std::accumulate(_frames.begin(), _frames.end(), 0.f)}));
  _longest->SetText(Format("longest {0:0.0} ms", {1000 * std::ranges::max(_frames)}));
}

void GraphyManager::OnDraw(Painter& painter) {
  const Rect area = _graph->Owner().GetRect()->GetRect();
  const float width = area.width / static_cast<float>(_frames.size());
  for (std::size_t i = 0; i < _frames.size(); ++i) {
    // Starts at the slot to be overwritten next, so the newest frame is always the rightmost bar.
    const float seconds = _frames[(_count + i) % _frames.size()];
    if (seconds <= 0) continue;
    Brush brush = painter.MakeBrush(*_graph, HUDFPSView::ColorOf(1 / seconds));
    ++brush.Order.Order;  // over the module, which is drawn after its canvas
    // A frame of 0.025 s fills half the height; from 0.05 s on the bar is full.
    brush.PaintRectangle(
        {area.x + static_cast<float>(i) * width, area.y, width, area.height * std::min(1.f, seconds / HighestBar)});
  }
}
