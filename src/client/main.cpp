#include "client/Client.h"

int main() { return Client_Run(); }
