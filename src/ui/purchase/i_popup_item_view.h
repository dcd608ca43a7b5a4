#pragma once
#include "ui/popups/i_popup_view.h"

enum class CurrencyType : int32_t;
struct DogItem;

// Offers something for a price. It begins without any button; each is shown once it is asked for, and stays.
struct IPopupItemView : virtual IPopupViewSimple {
  Event<> OnBuyRequested;  // for nothing, for coins or for gems
  Event<> OnShopRequested, OnLSRequested, OnVideoRequested;
  Event<> OnMinustRequested, OnPlusRequested;  // with a tap, and in each frame of a long press

  virtual void SetTitle(const std::string& title) = 0;  // a key, or else a text as it stands
  virtual void SetMessage(const std::string& message, bool alreadyLocalised) = 0;
  virtual void AddMissingItem(const DogItem& item, int32_t missingCount) = 0;
  virtual void ShowNotifyText(const std::string& notification) = 0;

  virtual void UpdateButtonState(CurrencyType type, int32_t price) = 0;
  virtual void ActiveShopButton() = 0;
  virtual void ActiveLSButton() = 0;  // to the live stream
  virtual void ActiveVideoButton() = 0;
  virtual void AddButton(const PopupButton& button) = 0;  // which closes it, too
  virtual void AddCloseButton(Callback<> onCloseAction) = 0;

  virtual void ShowMultiBuyButton() = 0;
  virtual void SetMultiInfomation(int32_t count, int32_t retail) = 0;  // so many, for so many coins each
};
