#include "integration/FbLogin.h"

static const PlainComponent<FbLogin> type{"FbLogin"};
