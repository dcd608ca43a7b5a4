#pragma once
#include <concepts>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <variant>
#include <vector>

struct sqlite3;
struct sqlite3_stmt;

// The server's SQLite file. Values are bound to a statement, never written into it:
//
//   ServerDatabase::Transaction transaction(database);
//   for (const auto& row : database.Ask("SELECT id, username FROM users WHERE save_seq > ?", {30}))
//     Greet(row.Number(0), row.Text(1));
//   transaction.Commit();
//
// Not for several threads at once. What the database refuses is thrown as a std::runtime_error.
class ServerDatabase {
 public:
  // Known when compiling, so that no value can get into its text.
  struct Statement {
    consteval Statement(const char* text) : Text(text) {}
    const char* Text;
  };

  // The file is no database, or a damaged one; not a full disk or a lock.
  struct Unreadable : std::runtime_error {
    using runtime_error::runtime_error;
  };

  class Value {
   public:
    Value(std::nullptr_t = nullptr) {}
    Value(std::integral auto number) : _value(static_cast<int64_t>(number)) {}
    Value(std::string text) : _value(std::move(text)) {}
    Value(const char* text) : _value(std::string(text)) {}

   private:
    friend class ServerDatabase;
    std::variant<std::monostate, int64_t, std::string> _value;
  };

  class Row {
   public:
    int64_t Number(std::size_t column) const;  // 0 and "" for what is null
    const std::string& Text(std::size_t column) const;

   private:
    friend class ServerDatabase;
    std::vector<Value> _values;
  };

  // Undone at its end unless it was committed.
  class Transaction {
   public:
    explicit Transaction(ServerDatabase& database);
    ~Transaction();
    void Commit();

   private:
    ServerDatabase& _database;
    bool _isOpen = true;
  };

  explicit ServerDatabase(const std::string& path);  // makes the file when it is missing, and checks it
  ~ServerDatabase();
  ServerDatabase(const ServerDatabase&) = delete;

  std::vector<Row> Ask(Statement statement, std::initializer_list<Value> values = {});
  void Run(Statement statements);  // several, without values
  int64_t LastId() const;          // of the row inserted last

 private:
  sqlite3_stmt* Prepare(Statement statement);
  void Check(int result) const;
  void Close();

  sqlite3* _database = nullptr;
  std::unordered_map<const char*, sqlite3_stmt*> _prepared;
};
