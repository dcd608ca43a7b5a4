#pragma once
#include <array>
#include <optional>

#include "engine/draw/draw_list.h"

// What an object takes from all above it when it is drawn or touched.
struct Surroundings {
  DrawOrder Order;
  float Alpha = 1;
  std::optional<Rect> Clip;  // in the world; nothing outside is seen or touched
  int32_t Seen = -1;         // a bit for each layer that the camera shows
  bool IsInterface = false;  // on a canvas: touched before the world
  bool IsDeaf = false;       // touches reach what lies below

  // What lies in a group counts as one thing among its neighbours.
  struct Groups {
    std::array<DrawOrder, 4> Orders;
    int32_t Count = 0;
  } Groups;
  void BeginGroup() {
    if (Groups.Count < static_cast<int32_t>(Groups.Orders.size()))
      Groups.Orders[static_cast<std::size_t>(Groups.Count++)] = Order;
  }

  void ClipTo(const Rect& area);  // and to what clips already

  void Add(const class Object& object);  // its place in the order, and what its components change

  static Surroundings Of(const Object& object);  // itself included, as the main camera shows it
};
