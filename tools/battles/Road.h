#pragma once

int Road_Run(int first, int last); // stages; the program's exit code
