# Makes the files that the game loads from the sources in art/. tools/artc writes them to build/art, which all presets
# share. Resources in each build folder is a link to them; the game looks for files there after the folders with
# patches.
pkg_check_modules(rsvg REQUIRED IMPORTED_TARGET librsvg-2.0 cairo)
pkg_check_modules(vorbis REQUIRED IMPORTED_TARGET vorbisenc vorbis ogg)

# artc draws the pictures and makes the sounds during the build; synth is its library for sounds. Both are built without
# sanitizers, which would double the time that they need.
file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tools/synth/*.cpp)
add_library(synth STATIC ${sources})
target_include_directories(synth PUBLIC ${CMAKE_SOURCE_DIR}/tools)
target_link_libraries(synth PUBLIC nlohmann_json::nlohmann_json Threads::Threads PRIVATE PkgConfig::vorbis)
target_compile_options(synth PRIVATE -O2 -Wall -Wextra -Wshadow)

file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tools/artc/*.cpp)
add_executable(artc ${sources})
target_link_libraries(artc PRIVATE PkgConfig::rsvg PkgConfig::zstd synth)
target_compile_options(artc PRIVATE -O2 -Wall -Wextra)

set(art ${CMAKE_SOURCE_DIR}/build/art)
file(MAKE_DIRECTORY ${art}/Resources/Font)
if(NOT EXISTS ${CMAKE_BINARY_DIR}/Resources)
  file(CREATE_LINK ${art}/Resources ${CMAKE_BINARY_DIR}/Resources SYMBOLIC)
endif()
find_file(NIMBUS_FONT wqy-microhei.ttc PATHS /usr/share/fonts PATH_SUFFIXES truetype/wqy wqy-microhei REQUIRED)
file(CREATE_LINK ${NIMBUS_FONT} ${art}/Resources/Font/quillo.ttf SYMBOLIC)

add_custom_target(art ALL COMMAND artc ${CMAKE_SOURCE_DIR}/art ${art} COMMENT "Drawing the art" VERBATIM)
