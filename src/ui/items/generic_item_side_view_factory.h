/*
 * Lets a reward's side notice be made by name, without the caller knowing its parameter type.
 * BindFactory has the container make the factory, whose constructor registers it with the master
 * factory under its id, and Dispose takes it out again. Create checks the parameters' type, copies
 * the template and binds the parameters in the copy's own container, from which the notice can get
 * them.
 */
#pragma once
#include <memory>
#include <string>

#include "economy/model/rewards/reward_display_params.h"
#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/interfaces/i_reward_item_side_view_dynamic_factory.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/scene/files/references.h"

// Makes a feature's side notice for rewards with parameters T, which the copy of its template finds in its
// container, with the display's. The presentation knows it by its name for as long as the container lives.
//
//   GenericItemSideViewFactoryNoDisplay<RewardItemToDoParams>::BindFactory(scene, "launch event todo", _toDoNotice);
template <class T, bool HasDisplayParams = true>
class GenericItemSideViewFactory : public IRewardItemSideViewDynamicFactory::IFactory, public IDisposable {
 public:
  static void BindFactory(Container& container, std::string id, Template view,  // one for each T and container
                          Container::When when = Container::When::Start) {
    container.BindMade<GenericItemSideViewFactory>(
        [=, &container] {
          return std::make_shared<GenericItemSideViewFactory>(container.Get<IRewardItemSideViewDynamicFactory>(), id,
                                                              view);
        },
        when);
  }

  GenericItemSideViewFactory(IRewardItemSideViewDynamicFactory& masterFactory, std::string identifier, Template view)
      : _masterFactory(masterFactory), _id(std::move(identifier)), _view(std::move(view)) {
    // The master factory is handed this object by reference, so Dispose has to deregister the id
    // before the object goes.
    _masterFactory.RegisterFactory(_id, *this);
  }

  void Dispose() override { _masterFactory.DeregisterFactory(_id); }

  Handle<IRewardItemSideView> Create(std::shared_ptr<RewardItemBaseParams> baseParams,
                                     const RewardDisplayParams& displayParams, Object& parent) override {
    try {
      // The cast gives null for parameters of another type as well as for null ones; both end in
      // the catch below.
      const std::shared_ptr<T> params = std::dynamic_pointer_cast<T>(baseParams);
      if (!params) throw MissingObject(typeid(T));
      const Object& copy = _view.Copy(parent, [&](Container& own) {
        // The notice shares the caller's parameters through the pointer, while the display's are
        // captured by value because they come as a reference.
        own.BindMade<T>([params] { return params; });
        if (HasDisplayParams)
          own.BindMade<RewardDisplayParams>(
              [displayParams] { return std::make_shared<RewardDisplayParams>(displayParams); });
      });
      return &*copy.Get<IRewardItemSideView>();
    } catch (const std::exception& error) {
      // A failed cast, copy or lookup is logged and leaves as one InvalidOperationError, so
      // callers have a single type to catch.
      const std::string message = Format("Wrong factory type for todo. {0}", {error.what()});
      Log::Error(message);
      throw InvalidOperationError(message);
    }
  }

 private:
  IRewardItemSideViewDynamicFactory& _masterFactory;
  std::string _id;
  Template _view;
};

// For notices that don't need the display's parameters; these are then not bound in the copy's
// container.
template <class T>
using GenericItemSideViewFactoryNoDisplay = GenericItemSideViewFactory<T, false>;
