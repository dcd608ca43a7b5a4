/*
 * Wraps one SQLite connection. Opening it also checks the file; Ask then binds values to a
 * prepared statement and returns copies of all its rows, so that nothing in them depends on the
 * statement afterwards. Prepared statements are kept for reuse until Close. Check turns SQLite's
 * error codes into exceptions, and a Transaction that such an exception passes through is rolled
 * back.
 */
#include "backend/server_database.h"

#include <sqlite3.h>
#include <sys/stat.h>

#include <filesystem>
#include <stdexcept>

#include "engine/outside/files.h"

// Text isn't converted: "12" gives 0, and so does a float, which Ask stores as text. Queries must
// yield integers for what is read here.
int64_t ServerDatabase::Row::Number(std::size_t column) const {
  const int64_t* number = std::get_if<int64_t>(&_values.at(column)._value);
  return number ? *number : 0;
}

const std::string& ServerDatabase::Row::Text(std::size_t column) const {
  static const std::string none;
  const std::string* text = std::get_if<std::string>(&_values.at(column)._value);
  return text ? *text : none;
}

ServerDatabase::ServerDatabase(const std::string& path) {
  // A folder, or a link that leads nowhere: SQLite would only say that it can't open them.
  if (std::filesystem::exists(std::filesystem::symlink_status(path)) && !std::filesystem::is_regular_file(path))
    throw Unreadable("The server's database: " + path + " is no file");
  for (const char* beside : {"-wal", "-shm"}) Files::MakeWay(path + beside);
  for (const char* file : {"", "-wal", "-shm"})
    chmod((path + file).c_str(), S_IRUSR | S_IWUSR);  // a backup may have come back read-only
  const int flags = SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_NOMUTEX;
  const int result = sqlite3_open_v2(path.c_str(), &_database, flags, nullptr);
  try {
    Check(result);
    chmod(path.c_str(), S_IRUSR | S_IWUSR);  // the files beside it follow
    sqlite3_busy_timeout(_database, 5000);
    // With a write-ahead log a killed process loses nothing that was committed, and commits don't wait for the disk.
    Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
    const std::string finding = Ask("PRAGMA integrity_check(1)").at(0).Text(0);
    if (finding != "ok") throw Unreadable("The server's database: " + finding);
  } catch (...) {
    // The destructor doesn't run when a constructor throws, and SQLite usually hands out a
    // connection even when opening fails.
    Close();
    throw;
  }
}

ServerDatabase::~ServerDatabase() { Close(); }

// Statements go first: sqlite3_close refuses to close a connection that still has some. Null
// pointers do no harm to either call.
void ServerDatabase::Close() {
  for (const auto& [text, prepared] : _prepared) sqlite3_finalize(prepared);
  sqlite3_close(_database);
}

std::vector<ServerDatabase::Row> ServerDatabase::Ask(Statement statement, std::initializer_list<Value> values) {
  sqlite3_stmt* const prepared = Prepare(statement);
  // Runs on exceptions, too. A statement that isn't reset can keep its lock, and the texts are
  // bound as SQLITE_STATIC, so their pointers must not outlast the values.
  const struct Reset {
    sqlite3_stmt* prepared;
    ~Reset() {
      sqlite3_reset(prepared);
      sqlite3_clear_bindings(prepared);
    }
  } reset{prepared};

  int index = 0;
  for (const Value& value : values) {
    ++index;
    if (const auto* number = std::get_if<int64_t>(&value._value))
      Check(sqlite3_bind_int64(prepared, index, *number));
    else if (const auto* text = std::get_if<std::string>(&value._value))
      Check(sqlite3_bind_text64(prepared, index, text->data(), text->size(), SQLITE_STATIC, SQLITE_UTF8));
  }

  std::vector<Row> rows;
  int result;
  while ((result = sqlite3_step(prepared)) == SQLITE_ROW) {
    Row& row = rows.emplace_back();
    for (int column = 0; column < sqlite3_column_count(prepared); ++column) {
      Value& value = row._values.emplace_back();
      const int type = sqlite3_column_type(prepared, column);
      if (type == SQLITE_INTEGER) {
        value = sqlite3_column_int64(prepared, column);
      } else if (type != SQLITE_NULL) {
        // The text is fetched before its size, because a conversion to text can change the number
        // of bytes.
        const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(prepared, column));
        value = std::string(text, static_cast<std::size_t>(sqlite3_column_bytes(prepared, column)));
      }
    }
  }
  if (result != SQLITE_DONE) Check(result);
  return rows;
}

void ServerDatabase::Run(Statement statements) {
  Check(sqlite3_exec(_database, statements.Text, nullptr, nullptr, nullptr));
}

int64_t ServerDatabase::LastId() const { return sqlite3_last_insert_rowid(_database); }

sqlite3_stmt* ServerDatabase::Prepare(Statement statement) {
  // The key is the address of the text, not its content. After a failed preparation the entry
  // stays null, and the next call tries again.
  sqlite3_stmt*& prepared = _prepared[statement.Text];
  if (!prepared)
    Check(sqlite3_prepare_v3(_database, statement.Text, -1, SQLITE_PREPARE_PERSISTENT, &prepared, nullptr));
  return prepared;
}

// Must directly follow the call it checks, since sqlite3_errmsg tells of the connection's latest
// one.
void ServerDatabase::Check(int result) const {
  if (result == SQLITE_OK) return;
  const std::string message = std::string("The server's database: ") + sqlite3_errmsg(_database);
  if (result == SQLITE_CORRUPT || result == SQLITE_NOTADB || result == SQLITE_ERROR) throw Unreadable(message);
  throw std::runtime_error(message);
}

// IMMEDIATE takes the write lock now, so that waiting for another writer happens here and not
// halfway through.
ServerDatabase::Transaction::Transaction(ServerDatabase& database) : _database(database) {
  _database.Run("BEGIN IMMEDIATE");
}

ServerDatabase::Transaction::~Transaction() {
  if (!_isOpen) return;
  try {
    _database.Run("ROLLBACK");
  } catch (const std::exception&) {
    // The database has undone it already.
  }
}

// The flag changes only after success: when COMMIT throws, the destructor still rolls back.
void ServerDatabase::Transaction::Commit() {
  _database.Run("COMMIT");
  _isOpen = false;
}
