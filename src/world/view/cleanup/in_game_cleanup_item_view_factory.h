#pragma once
#include "world/view/interfaces/i_cleanup_item_view.h"

class Template;

// Makes messes from the templates that their rows name, as children of its own object.
class InGameCleanupItemViewFactory : public Installer, public ICleanupItemViewFactory {
 public:
  void Install(Container& container) override { container.BindInstance<ICleanupItemViewFactory>(*this); }
  void Create(const CleanupItem& cleanupItem, const std::string& id, Vector2Int spot,
              Callback<Handle<ICleanupItemView>> onCreated) override;

 private:
  Handle<ICleanupItemView> Copy(const Template& mess, const CleanupItem& cleanupItem, const std::string& id,
                                Vector2Int spot) const;
};
