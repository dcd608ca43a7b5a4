#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "engine/core/run/event.h"
#include "tutorial/model/i_guidable_object.h"

class Object;
class RectTransform;
struct Recipe;

// The card of a recipe in the kitchen's book. It asks; it never buys or bakes.
struct IRecipeStub {
  virtual ~IRecipeStub() = default;

  Event<const Recipe&> OnMakeRecipeRequested, OnBuyRecipeRequested;

  virtual void SetElements(const Recipe& data) = 0;  // also in place of another
  virtual const Recipe& GetData() const = 0;
  virtual void Refresh() = 0;
  virtual void HighlightStub(bool highlight) = 0;
  virtual void SetBuyPanelActive() = 0;
  virtual IGuidableObject& GetGuidableObject() = 0;
  virtual RectTransform& GetRectTransform() const = 0;
};

// That of an event's recipe, which earns the event's points.
struct ICinnamonBunRecipeStub : virtual IRecipeStub {
  virtual void SetCustomValues(int32_t eventValue) = 0;
};

// Makes the cards. While an event runs it has its own made for its recipes:
//
//   factory.SubscribeRecipeToFactory(bun.ID, [](const Recipe&, Object& parent) -> IRecipeStub& { ... });
struct IRecipeStubFactory {
  using Creator = std::function<IRecipeStub&(const Recipe&, Object& parent)>;  // need not set it up

  virtual ~IRecipeStubFactory() = default;
  virtual IRecipeStub& Create(const Recipe& data, Object& parent) const = 0;
  virtual void SubscribeRecipeToFactory(const std::string& recipeID, Creator creator) = 0;
  virtual bool UnsubscribeRecipeFromFactory(const std::string& recipeID) = 0;  // whether there was one
};
