#include "services/FbLogin.h"

static const PlainComponent<FbLogin> type{"FbLogin"};
