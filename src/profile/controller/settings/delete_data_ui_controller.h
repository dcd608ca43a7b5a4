#pragma once
#include <functional>

#include "profile/view/interfaces/i_delete_data_ui_view.h"
#include "ui/window_controller.h"

class AccountEraser;

// Asks twice, then has the account erased. It stays until the game restarts, or the failure has been read.
class DeleteDataUIController : public WindowController<IDeleteDataUIView> {
 public:
  using Factory = std::function<std::shared_ptr<DeleteDataUIController>()>;

  explicit DeleteDataUIController(Container& container);

 private:
  void Fill(IDeleteDataUIView& view) override;

  AccountEraser& _eraser;
};
