#pragma once

int Days_Run(int days, int seed); // the program's exit code
