#include "play.h"

int main(int count, char** words) { return playGame(count, words); }
