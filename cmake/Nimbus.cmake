# Functions that CMakeLists.txt calls to make libraries, programs, tests and benchmarks. Each takes all files of a
# folder, so new files need no change here.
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
  # These warnings of GCC are often wrong, for joined strings and moved structs. clang-tidy finds the real cases.
  target_compile_options(nimbus_flags INTERFACE -Wno-restrict -Wno-maybe-uninitialized)
endif()
if(NIMBUS_SANITIZE)
  target_compile_options(nimbus_flags INTERFACE -fsanitize=address,undefined -fno-sanitize-recover=undefined
                                                -fno-omit-frame-pointer)
  target_link_options(nimbus_flags INTERFACE -fsanitize=address,undefined)
endif()
target_compile_definitions(nimbus_flags INTERFACE ASIO_STANDALONE ASIO_NO_DEPRECATED)

# Lets code that uses the target include the headers of src/<folder> as "<folder>/Name.h", but not those of the folders
# beside it: the include path is a folder in the build that contains only a link to src/<folder>.
function(nimbus_includes target folder)
  set(place ${CMAKE_BINARY_DIR}/include/${folder})
  file(MAKE_DIRECTORY ${place})
  if(NOT EXISTS ${place}/${folder})
    file(CREATE_LINK ${CMAKE_SOURCE_DIR}/src/${folder} ${place}/${folder} SYMBOLIC)
  endif()
  target_include_directories(${target} PUBLIC ${place})
endfunction()

# Makes a library of all .cpp files in src/<name> except main.cpp.
function(nimbus_library name)
  cmake_parse_arguments(arg "" "" "USES" ${ARGN})
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/${name}/*.cpp)
  list(FILTER sources EXCLUDE REGEX "/main\\.cpp$")
  add_library(${name} STATIC ${sources})
  nimbus_includes(${name} ${name})
  target_link_libraries(${name} PUBLIC ${arg_USES} PRIVATE nimbus_flags)
  target_compile_options(${name} PRIVATE -Wmissing-declarations) # a function is declared in a header, or static
  if(name MATCHES "^(core|game)$")
    # Rounds floating-point results the same way on all machines, so that client and server get the same battle.
    target_compile_options(${name} PUBLIC -ffp-contract=off)
    # Link-time optimization shortens battles by a third. The libraries also contain normal object code: programs
    # without battles use that and link ten seconds faster.
    target_compile_options(${name} PRIVATE $<$<CONFIG:Release>:-flto=auto -ffat-lto-objects>)
  endif()
endfunction()

# Links a program with these libraries. The word "fights" among them stands for no library: it optimizes the program for
# fast battles.
function(nimbus_uses program)
  set(uses ${ARGN})
  list(REMOVE_ITEM uses fights)
  target_link_libraries(${program} PRIVATE ${uses} nimbus_flags)
  if(client IN_LIST uses OR engine IN_LIST uses)
    add_dependencies(${program} art) # so that building only this program also makes its pictures
  endif()
  if(NOT fights IN_LIST ARGN)
    target_link_options(${program} PRIVATE $<$<CONFIG:Release>:-fno-lto>)
    return()
  endif()
  target_link_options(${program} PRIVATE $<$<CONFIG:Release>:-flto=auto -O3>)
  if(NOT client IN_LIST uses)
    # Programs that only simulate battles have no function names for call stacks, which shortens battles by 8 %.
    set_target_properties(${program} PROPERTIES ENABLE_EXPORTS OFF)
  endif()
endfunction()

# Makes the game from src/client/main.cpp, and a tool from each folder tools/<name>/ with a uses.txt, whose first line
# contains the arguments for nimbus_uses().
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

set_source_files_properties(tests/ProjectFolder.cpp PROPERTIES COMPILE_DEFINITIONS PROJECT_FOLDER="${CMAKE_SOURCE_DIR}")

# Makes a test program from tests/<name>/*.cpp, which ctest runs. USES: its libraries. DRAWS: the tests need the art,
# and a leak check that copes with graphics drivers.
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
  # Only ProjectFolder.cpp contains the project's absolute path, so that checkouts share all other files in ccache.
  file(RELATIVE_PATH build ${CMAKE_SOURCE_DIR} ${CMAKE_BINARY_DIR})
  target_compile_options(${name}-tests PRIVATE -Wno-dangling-else) # an EXPECT after an if is one statement
  target_compile_definitions(${name}-tests PRIVATE NIMBUS_SOURCE_DIR="." NIMBUS_BUILD_DIR="${build}")
  if(name STREQUAL "client") # each test starts the game, so each runs in a process of its own
    gtest_discover_tests(${name}-tests NO_PRETTY_VALUES DISCOVERY_MODE PRE_TEST DISCOVERY_TIMEOUT 60
      WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} PROPERTIES TIMEOUT 600)
  else()
    add_test(NAME ${name} COMMAND ${name}-tests WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    set_tests_properties(${name} PROPERTIES TIMEOUT 600)
  endif()
endfunction()

# Makes a benchmark program from each bench/<Name>.cpp. Its line "// uses: ..." contains the arguments for nimbus_uses().
function(nimbus_benches)
  if(NIMBUS_SANITIZE)
    return() # benchmarks only make sense in release builds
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
