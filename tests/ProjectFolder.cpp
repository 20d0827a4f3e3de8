// Lets all tests run in the project's folder and in one time zone, wherever they are started.
#include <cstdlib>
#include <unistd.h>

static const int moved = chdir(PROJECT_FOLDER), zoned = setenv("TZ", "UTC", 1);
