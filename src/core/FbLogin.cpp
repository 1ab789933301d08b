#include "core/FbLogin.h"

static const PlainComponent<FbLogin> type{"FbLogin"};
