// data_check [PROJECT_FOLDER]: reports mistakes in tables, in layouts, and in names in the code. Exit code 1: there are
// mistakes.
#include "Check.h"

int main(int argumentCount, char** arguments) {
    Check check(argumentCount > 1 ? arguments[1] : ".");
    for (auto part : {checkTables, checkLayouts, checkCode}) part(check);
    return check.finish() ? 0 : 1;
}
