#include "utility/placeholders.h"

static const PlainComponent<MSTiles> tiles{"MSTiles"};
static const PlainComponent<ssss> first{"ssss"};
static const PlainComponent<Var> second{"Var"};
