#pragma once

int Days_Run(int days); // the program's exit code
