/*
 * Declares a cover that is set up once from a JigsawBoard, recoloured as the coupons change, and
 * finally told to remove itself.
 */
#pragma once
#include "engine/motion/particle_view.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/drawing/shine_sweep.h"
#include "events/jigsaw/view/interfaces/i_jigsaw_display_view.h"
#include "ui/buttons/button_view.h"

// The cover of one cell, with its price. It shines while the player can pay that.
class JigsawDisplayHiddenCellView : public Component {
 public:
  using Factory = std::function<Handle<JigsawDisplayHiddenCellView>()>;

  // The cell's index on the board, and where the cover is.
  Event<int32_t, Vector3> OnCellTapped;

  // The cost and colours are copied, so a board with other prices needs another call.
  void SetCellProperties(Object& parent, const JigsawBoard& board, int32_t cell, Vector2 anchorMin, Vector2 anchorMax);
  void UpdateAvailableCurrency(int32_t availableCurrency);
  void SetOutlineColor(Color color);
  void SetOutlineVisible(bool top, bool bottom, bool left, bool right);
  // Whoever holds the cover should let go of it with this call, as JigsawDisplayView does.
  void AnimateCellOut();  // and then it destroys itself

  void OnCreate() override;

 private:
  static constexpr float FadeSeconds = 0.5f;

  Task FadeOut();

  Handle<Label> CurrencyText;
  Handle<Image> CurrencyIcon, _image;
  std::vector<Handle<Image>> OutlineRenderers;  // top, bottom, left, right
  Handle<ParticleView> FeedbackParticleSystem;
  Handle<ButtonView> _button;
  Handle<ShineSweep> _shine;

  // Until SetCellProperties runs, the cost of 0 makes the cover count as affordable.
  int32_t _cell = 0, _cellCost = 0;
  Color _availableColor, _unavailableColor;
  DESCRIBE(CurrencyText, CurrencyIcon, OutlineRenderers, FeedbackParticleSystem, _image, _button, _shine)
};
