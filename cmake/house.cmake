# How everything here is compiled, and the three kinds of targets there are: a library for each
# layer, the programs, and one test program for each folder below tests/.

set(WARNINGS -Wall -Wextra -Wno-missing-field-initializers -Wno-unused-parameter)
add_compile_options(${WARNINGS} -ffp-contract=off -fno-omit-frame-pointer)
add_compile_options($<$<CONFIG:Release>:-g1>)
if(SANITIZE)
  add_compile_options(-fsanitize=address,undefined -fno-sanitize-recover=undefined -g1)
  add_link_options(-fsanitize=address,undefined)
endif()

find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()

find_program(CCACHE ccache)
if(CCACHE)
  set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_DEPEND=1 CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
  add_compile_options("SHELL:-Xclang -fno-pch-timestamp")
endif()

include_directories(${CMAKE_SOURCE_DIR}/src ${CMAKE_SOURCE_DIR})

# Most of a file's time goes into the headers that it includes, and into optimising. So there are a few ways to be
# compiled, each with the headers of the layers below it compiled once, and as much optimising as it profits from.
function(house_way name optimising)
  add_library(way-${name} OBJECT ${CMAKE_SOURCE_DIR}/cmake/precompiled.cpp)
  target_compile_options(way-${name} PRIVATE $<$<CONFIG:Release>:${optimising}>)
  if(SANITIZE AND name MATCHES "core|engine")  # where the played tests spend their time
    target_compile_options(way-${name} PRIVATE -O1)
  endif()
  target_precompile_headers(way-${name} PRIVATE ${ARGN})
  # The system's headers keep their old dates when apt brings new ones; the lists of their packages don't.
  file(GLOB packages CONFIGURE_DEPENDS /var/lib/dpkg/info/lib*-dev*.list)
  set_property(SOURCE ${CMAKE_BINARY_DIR}/CMakeFiles/way-${name}.dir/cmake_pch.hxx.cxx PROPERTY OBJECT_DEPENDS ${packages})
endfunction()

function(house_compile target way)
  get_target_property(options way-${way} COMPILE_OPTIONS)
  target_compile_options(${target} PRIVATE ${options})
  target_precompile_headers(${target} REUSE_FROM way-${way})
endfunction()

set(STANDARD <algorithm> <array> <cmath> <coroutine> <cstdint> <deque> <filesystem> <functional> <map> <memory>
  <optional> <ranges> <set> <span> <sstream> <stdexcept> <string> <string_view> <unordered_map> <unordered_set> <utility>
  <variant> <vector>)
set(CORE data/described data/enums data/json data/text log/errors log/log run/callback run/clock run/container run/event
  run/frame run/lifetime run/task values/date_time values/random values/values)
list(TRANSFORM CORE REPLACE ".+" "${CMAKE_SOURCE_DIR}/src/engine/core/\\0.h")
set(SCENE objects/component objects/object objects/scene files/component_types files/references layout/rect_transform)
list(TRANSFORM SCENE REPLACE ".+" "${CMAKE_SOURCE_DIR}/src/engine/scene/\\0.h")
house_way(core -O3 ${STANDARD})
house_way(engine -O2 ${STANDARD} ${CORE})
house_way(game -O1 ${STANDARD} ${CORE} ${SCENE})
house_way(test -O0 ${STANDARD} ${CORE} <gmock/gmock.h>)
target_link_libraries(way-test PRIVATE GTest::gmock)

# A library only points to its files, which makes it at once.
set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> qcT <TARGET> <LINK_FLAGS> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_APPEND "<CMAKE_AR> qT <TARGET> <LINK_FLAGS> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_FINISH "")

# house_library(NAME WAY FOLDERS [PUBLIC ...] [PRIVATE ...]): every .cpp below the folders.
function(house_library name way folders)
  set(sources "")
  foreach(folder IN LISTS folders)
    file(GLOB_RECURSE found CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${folder}/*.cpp)
    list(FILTER found EXCLUDE REGEX "/main\\.cpp$")
    list(APPEND sources ${found})
  endforeach()
  if(sources)
    add_library(${name} STATIC ${sources})
    house_compile(${name} ${way})
    target_link_libraries(${name} ${ARGN})
  else()
    add_library(${name} INTERFACE)
    list(FIND ARGN PRIVATE private)
    if(NOT private EQUAL -1)
      list(SUBLIST ARGN 0 ${private} ARGN)
    endif()
    list(REMOVE_ITEM ARGN PUBLIC)
    target_link_libraries(${name} INTERFACE ${ARGN})
  endif()
endfunction()

# house_program(NAME WAY MAIN LIBRARIES...)
function(house_program name way main)
  add_executable(${name} ${main})
  house_compile(${name} ${way})
  target_link_libraries(${name} PRIVATE ${ARGN})
endfunction()

# tests/NAME/*.cpp become the program test-NAME, linked with the library NAME.
function(house_tests)
  include(GoogleTest)
  file(GLOB folders CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tests/*)
  foreach(folder IN LISTS folders)
    get_filename_component(name ${folder} NAME)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${folder}/*.cpp)
    if(sources AND TARGET ${name})
      add_executable(test-${name} ${sources} tests/allocations.cpp)
      house_compile(test-${name} test)
      target_link_libraries(test-${name} PRIVATE ${name} GTest::gmock GTest::gtest_main)
      target_link_options(test-${name} PRIVATE -no-pie)  # or each test begins by adjusting millions of addresses under the sanitizers
      gtest_discover_tests(test-${name} DISCOVERY_MODE PRE_TEST DISCOVERY_TIMEOUT 60 WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} PROPERTIES TIMEOUT 1500)
    endif()
  endforeach()
endfunction()
