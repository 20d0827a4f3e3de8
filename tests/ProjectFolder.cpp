// Lets all tests run in the project's folder and in the time zone UTC, wherever they are started.
#include <cstdlib>
#include <unistd.h>

static const int moved = chdir(PROJECT_FOLDER), zoned = setenv("TZ", "UTC", 1);
