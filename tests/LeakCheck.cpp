// Settings of the leak check for programs that draw: their graphics driver and sound library are loaded at
// run time.
// NOLINTBEGIN(bugprone-reserved-identifier,readability-identifier-naming): a name that the sanitizer looks for

// The leak check guesses the size of the thread-local data of a library that is loaded at run time. When that
// data happens to begin a page, the guess is wrong and the check crashes after the last test. It works
// without the guess, because none of our objects is referenced from there alone.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }

// Where DISPLAY is set but no session bus runs, as in a container, libdbus leaks a string while it looks for
// one.
extern "C" const char* __lsan_default_suppressions() { return "leak:libdbus-1.so\n"; }
// NOLINTEND(bugprone-reserved-identifier,readability-identifier-naming)

// Keeps every library loaded: the leak check names leaks by their library, and cannot name one that was
// unloaded.
extern "C" int dlclose(void*) { return 0; }
