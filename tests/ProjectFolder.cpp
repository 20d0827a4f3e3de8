// Tests run in the project's folder, wherever they are started from.
#include <unistd.h>

static const int moved = chdir(PROJECT_FOLDER);
