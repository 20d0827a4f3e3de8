# The building rules of the project: a library, a program, a test program and a benchmark are each a folder or a
# file that is found by its place, so that adding one needs no line here.
find_package(PkgConfig REQUIRED)
find_package(fmt REQUIRED)
find_package(nlohmann_json REQUIRED)
find_package(OpenSSL REQUIRED COMPONENTS Crypto)
find_package(CURL REQUIRED)
find_package(Threads REQUIRED)
find_package(GTest REQUIRED)
find_package(benchmark REQUIRED)
include(GoogleTest)
pkg_check_modules(archive REQUIRED IMPORTED_TARGET libarchive)
pkg_check_modules(sdl REQUIRED IMPORTED_TARGET sdl2 SDL2_mixer)
pkg_check_modules(png REQUIRED IMPORTED_TARGET libpng)
pkg_check_modules(zstd REQUIRED IMPORTED_TARGET libzstd)
pkg_check_modules(epoxy REQUIRED IMPORTED_TARGET epoxy)
pkg_check_modules(freetype REQUIRED IMPORTED_TARGET freetype2)

add_library(nimbus_flags INTERFACE)
target_compile_options(nimbus_flags INTERFACE -Wall -Wextra -Wshadow -Wnon-virtual-dtor)
if(CMAKE_CXX_COMPILER_ID STREQUAL GNU)
  # What it guesses of texts that are joined and of records that are moved is wrong; clang warns of what is true.
  target_compile_options(nimbus_flags INTERFACE -Wno-restrict -Wno-maybe-uninitialized)
endif()
if(NIMBUS_SANITIZE)
  target_compile_options(nimbus_flags INTERFACE -fsanitize=address,undefined -fno-sanitize-recover=undefined
                                                -fno-omit-frame-pointer)
  target_link_options(nimbus_flags INTERFACE -fsanitize=address,undefined)
endif()
target_compile_definitions(nimbus_flags INTERFACE ASIO_STANDALONE ASIO_NO_DEPRECATED)

# The folders that a library may include from: each is published under its own name only.
function(nimbus_includes target folder)
  set(place ${CMAKE_BINARY_DIR}/include/${folder})
  file(MAKE_DIRECTORY ${place})
  if(NOT EXISTS ${place}/${folder})
    file(CREATE_LINK ${CMAKE_SOURCE_DIR}/src/${folder} ${place}/${folder} SYMBOLIC)
  endif()
  target_include_directories(${target} PUBLIC ${place})
endfunction()

# src/<name>: every .cpp in it but main.cpp.
function(nimbus_library name)
  cmake_parse_arguments(arg "" "" "USES" ${ARGN})
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/${name}/*.cpp)
  list(FILTER sources EXCLUDE REGEX "/main\\.cpp$")
  add_library(${name} STATIC ${sources})
  nimbus_includes(${name} ${name})
  target_link_libraries(${name} PUBLIC ${arg_USES} PRIVATE nimbus_flags)
  target_compile_options(${name} PRIVATE -Wmissing-declarations) # a function stands in its header, or is its file's own
  if(name MATCHES "^(core|game)$")
    target_compile_options(${name} PUBLIC -ffp-contract=off) # both sides of a battle must round alike
    # Optimised once more when a program is linked, a battle takes a third less. What doesn't fight takes the code as it
    # was compiled, and links ten seconds sooner.
    target_compile_options(${name} PRIVATE $<$<CONFIG:Release>:-flto=auto -ffat-lto-objects>)
  endif()
endfunction()

# What a program says of itself: the libraries that it uses, and "fights" when its battles should be as fast as possible.
function(nimbus_uses program)
  set(uses ${ARGN})
  list(REMOVE_ITEM uses fights)
  target_link_libraries(${program} PRIVATE ${uses} nimbus_flags)
  if(client IN_LIST uses OR engine IN_LIST uses)
    add_dependencies(${program} art) # who builds only this gets its pictures, too
  endif()
  if(NOT fights IN_LIST ARGN)
    target_link_options(${program} PRIVATE $<$<CONFIG:Release>:-fno-lto>)
    return()
  endif()
  target_link_options(${program} PRIVATE $<$<CONFIG:Release>:-flto=auto -O3>)
  if(NOT client IN_LIST uses)
    # What does nothing but fight keeps no names for call stacks: without them a battle takes a twelfth less.
    set_target_properties(${program} PROPERTIES ENABLE_EXPORTS OFF)
  endif()
endfunction()

# src/client/main.cpp is the game; tools/<name>/ and its .cpp files are the tool <name>, which links what the first line
# of its uses.txt names.
function(nimbus_programs)
  add_executable(nimbus src/client/main.cpp)
  nimbus_uses(nimbus client fights)
  file(GLOB lists CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tools/*/uses.txt)
  foreach(list ${lists})
    get_filename_component(folder ${list} DIRECTORY)
    get_filename_component(name ${folder} NAME)
    file(GLOB sources CONFIGURE_DEPENDS ${folder}/*.cpp)
    file(STRINGS ${list} uses LIMIT_COUNT 1)
    separate_arguments(uses)
    add_executable(${name} ${sources})
    nimbus_uses(${name} ${uses})
    target_include_directories(${name} PRIVATE ${CMAKE_SOURCE_DIR}/tests)
    target_compile_definitions(${name} PRIVATE
      NIMBUS_SOURCE_DIR="${CMAKE_SOURCE_DIR}" NIMBUS_BUILD_DIR="${CMAKE_BINARY_DIR}")
  endforeach()
endfunction()

# tests/<name>/*.cpp make one program, which ctest runs.
set_source_files_properties(tests/ProjectFolder.cpp PROPERTIES COMPILE_DEFINITIONS PROJECT_FOLDER="${CMAKE_SOURCE_DIR}")
function(nimbus_tests name)
  cmake_parse_arguments(arg "DRAWS" "" "USES" ${ARGN})
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tests/${name}/*.cpp)
  if(NOT sources)
    return()
  endif()
  if(arg_DRAWS)
    list(APPEND sources ${CMAKE_SOURCE_DIR}/tests/LeakCheck.cpp)
  endif()
  add_executable(${name}-tests ${sources} ${CMAKE_SOURCE_DIR}/tests/ProjectFolder.cpp)
  if(arg_DRAWS)
    add_dependencies(${name}-tests art)
  endif()
  target_link_libraries(${name}-tests PRIVATE ${arg_USES} nimbus_flags GTest::gtest GTest::gtest_main)
  target_include_directories(${name}-tests PRIVATE ${CMAKE_SOURCE_DIR}/tests)
  # No test's own object file knows where the project lies, so that checkouts share them in ccache.
  file(RELATIVE_PATH build ${CMAKE_SOURCE_DIR} ${CMAKE_BINARY_DIR})
  target_compile_options(${name}-tests PRIVATE -Wno-dangling-else) # an EXPECT after an if is one statement
  target_compile_definitions(${name}-tests PRIVATE NIMBUS_SOURCE_DIR="." NIMBUS_BUILD_DIR="${build}")
  if(name STREQUAL "client") # each is a run of the game, and has a process of its own
    gtest_discover_tests(${name}-tests DISCOVERY_MODE PRE_TEST DISCOVERY_TIMEOUT 60
      WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} PROPERTIES TIMEOUT 600)
  else()
    add_test(NAME ${name} COMMAND ${name}-tests WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    set_tests_properties(${name} PROPERTIES TIMEOUT 600)
  endif()
endfunction()

# bench/<Name>.cpp is a benchmark program of its own, linking what its line "// uses: ..." names.
function(nimbus_benches)
  if(NIMBUS_SANITIZE)
    return() # what is measured is built for release
  endif()
  file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/bench/*.cpp)
  foreach(source ${sources})
    get_filename_component(name ${source} NAME_WE)
    file(STRINGS ${source} uses REGEX "^// uses: " LIMIT_COUNT 1)
    string(REPLACE "// uses: " "" uses "${uses}")
    separate_arguments(uses)
    add_executable(bench-${name} ${source})
    nimbus_uses(bench-${name} ${uses} benchmark::benchmark)
    target_include_directories(bench-${name} PRIVATE ${CMAKE_SOURCE_DIR}/tests)
    target_compile_definitions(bench-${name} PRIVATE
      NIMBUS_SOURCE_DIR="${CMAKE_SOURCE_DIR}" NIMBUS_BUILD_DIR="${CMAKE_BINARY_DIR}")
  endforeach()
endfunction()
