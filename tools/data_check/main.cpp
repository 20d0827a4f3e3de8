// data_check PROJECT_FOLDER: 0 when the data holds together, 1 when it does not.
#include "Check.h"

int main(int argumentCount, char** arguments) {
    Check check(argumentCount > 1 ? arguments[1] : ".");
    for (auto part : {checkTables, checkLayouts, checkCode}) part(check);
    return check.finish() ? 0 : 1;
}
