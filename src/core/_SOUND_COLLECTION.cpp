#include "core/_SOUND_COLLECTION.h"

static const GraphType<SOUND_COLLECTION> type{"_SOUND_COLLECTION"};
