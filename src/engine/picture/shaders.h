#pragma once
// Sources of all shader programs. `kCommon` is put in front of each.

extern const char* const kCommon;
extern const char* const kShapeVertex;
extern const char* const kShapeFragment;
extern const char* const kShadowFragment;
extern const char* const kTerrainVertex;
extern const char* const kTerrainFragment;
extern const char* const kSkyVertex;
extern const char* const kSkyFragment;
extern const char* const kFlatVertex;
extern const char* const kFlatFragment;
