#include "services/PlayHavenEventListener.h"

#include "engine/variables.h"

static const PlainComponent<PlayHavenEventListener> type{"PlayHavenEventListener"};
