// Adapts the address sanitizer's leak check to programs that draw. These load libraries at run time, such as
// the graphics driver, and without the changes below the check may crash or report leaks of such a library.
// NOLINTBEGIN(bugprone-reserved-identifier,readability-identifier-naming): names that the sanitizer looks for

// Stops the leak check from searching the thread-local data of libraries that are loaded at run time: it
// guesses the size of this data, and a wrong guess can crash it after the last test. This causes no false
// reports, because all our objects are also referenced from elsewhere.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }

// Tells the leak check to ignore a string that libdbus leaks if DISPLAY is set but no session bus runs, as in
// a container.
extern "C" const char* __lsan_default_suppressions() { return "leak:libdbus-1.so\n"; }
// NOLINTEND(bugprone-reserved-identifier,readability-identifier-naming)

// Replaces dlclose(), so that no library is unloaded: the leak check finds out which library a leak belongs
// to, and can't do so after the library has been unloaded.
extern "C" int dlclose(void*) { return 0; }
