#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/data/described.h"
#include "platform/records/returned_data.h"

// What the server gets to know later when the client is offline.

struct SpendHC {
  std::string item;  // what the hard currency was spent on
  int32_t cost = 0;  // as a change of the balance: negative
  int32_t quantity = 0;
  int32_t last_transaction = 0;

  DESCRIBE(item, cost, quantity, last_transaction)
};

struct AddHC {
  std::string source;
  int32_t amount = 0;
  int32_t last_transaction = 0;

  DESCRIBE(source, amount, last_transaction)
};

struct MarkAsRead {
  int32_t id = 0;  // of the mail

  DESCRIBE(id)
};

struct ErrorLog {
  int32_t code = 0;
  int32_t version = 0;
  std::optional<std::string> msg, trace;
  std::string console;   // the last lines of the log
  std::string userdata;  // the whole saved game
  std::string build;
  bool android = false;
  std::string model;
  std::optional<std::string> hacks_version;

  DESCRIBE(code, version, msg, trace, console, userdata, build, android, model, hacks_version)
};

// The server's answer to a change of the hard currency.
struct HCTransactionData : ReturnedData {
  uint32_t hc_transaction_id = 0;
  int32_t current_hc = 0;

  DESCRIBE_MORE(ReturnedData, hc_transaction_id, current_hc)
};
