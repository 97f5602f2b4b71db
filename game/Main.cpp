#include "engine/draw/Window.h"

int main() { return 0; }
