#include "engine/picture/shaders.h"

const char* const kCommon = R"(
layout(std140) uniform View {
    mat4 toClip, toShadow;
    vec4 towardSun, sunColour, skyColour, groundColour, hazeColour, hazeRange, forward;
};
// Light is added up in linear colours and shown in the screen's own.
vec3 linear(vec3 c) { return c * c; }
vec3 shown(vec3 c) {
    c = min(c, c * 0.45 + 0.42);  // bright parts keep their colour
    return sqrt(clamp(c, 0.0, 1.0));
}

#ifdef FRAGMENT
uniform sampler2DShadow shadows;

float sunlight(vec3 p, vec3 normal) {
    if (towardSun.w == 0.0) return 1.0;
    vec3 q = (toShadow * vec4(p + normal * forward.w * 2.0, 1)).xyz * 0.5 + 0.5;
    if (any(greaterThan(abs(q - 0.5), vec3(0.498)))) return 1.0;
    q.z -= 0.0004;
    vec2 s = 1.3 / vec2(textureSize(shadows, 0));  // each look-up blends four points by itself
    return (texture(shadows, q + vec3(s.x * 0.2, s.y, 0)) + texture(shadows, q + vec3(s.x * 0.75, -s.y * 0.65, 0)) +
            texture(shadows, q + vec3(-s.x, -s.y * 0.3, 0))) / 3.0;
}

// The side of the facet that looks at the viewer.
vec3 facet(vec3 p) {
    vec3 normal = normalize(cross(dFdx(p), dFdy(p)));
    vec3 away = hazeRange.w > 0.5 ? forward.xyz : p;
    return dot(normal, away) > 0.0 ? -normal : normal;
}

vec3 toViewer(vec3 p) { return hazeRange.w > 0.5 ? -forward.xyz : -normalize(p); }

// `sunny`: how much of the sun gets through to it.
vec3 lit(vec3 base, vec3 normal, float openness, float sunny) {
    float direct = max(dot(normal, towardSun.xyz), 0.0) * sunny;
    vec3 around = mix(groundColour.rgb, skyColour.rgb, normal.y * 0.5 + 0.5);
    return base * (sunColour.rgb * direct * 1.08 + around * 0.5 * openness);
}
vec3 lit(vec3 base, vec3 p, vec3 normal, float openness) {
    return lit(base, normal, openness, dot(normal, towardSun.xyz) > 0.0 ? sunlight(p, normal) : 0.0);
}

vec3 hazed(vec3 colour, vec3 p) {
    float t = clamp((length(p) - hazeRange.x) * hazeRange.y, 0.0, 1.0);
    return mix(colour, linear(hazeColour.rgb), t * (2.0 - t));
}
#endif
)";

const char* const kShapeVertex = R"(
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 inset;
layout(location = 2) in vec3 place;
layout(location = 3) in vec4 turn;
layout(location = 4) in vec3 size;
layout(location = 5) in vec4 colour;
layout(location = 6) in vec4 look;  // glow, taper, flash, above smoke
out vec3 seen;
out vec4 tint;
out vec4 state;  // glow, flash, openness to the sky, above smoke

// Where the light only touches the sphere: a circle that faces the sun, stretched together with it.
vec3 onOutline() {
    vec3 sun = towardSun.xyz + 2.0 * cross(turn.xyz, cross(turn.xyz, towardSun.xyz) - turn.w * towardSun.xyz);
    vec3 up = normalize(sun * size.yzx * size.zxy);
    float side = up.y < 0.0 ? -1.0 : 1.0;
    return reflect(corner * vec3(side, 1, 1), normalize(up + vec3(0, side, 0)));
}

void main() {
    float bevel = min(min(size.x, min(size.y, size.z)) * 0.12, 2.5);
    vec3 p = corner * size - sign(corner) * inset * bevel;
#ifdef SHADOW
    if (inset.x < 0.0) p = onOutline() * size;
#endif
    p.xz *= 1.0 - look.y * (corner.y + 0.5);
    p += 2.0 * cross(turn.xyz, cross(turn.xyz, p) + turn.w * p);
    seen = p + place;
    tint = vec4(linear(colour.rgb), colour.a);
    state = vec4(look.x, look.z, 0.8 + 0.2 * (corner.y + 0.5), look.w);
#ifdef SHADOW
    gl_Position = toShadow * vec4(seen, 1);
#else
    gl_Position = toClip * vec4(seen, 1);
    if (look.w > 0.0) {  // as deep as if nearer; what lies below marks as if farther
        vec4 nearer = toClip * vec4(seen * (look.w < 0.3 ? 2.0 : 1.0 - 0.3 * look.w), 1);
        gl_Position.z = nearer.z / nearer.w * gl_Position.w;
    }
#endif
}
)";

const char* const kShapeFragment = R"(
in vec3 seen;
in vec4 tint;
in vec4 state;
out vec4 pixel;

void main() {
    vec3 normal = facet(seen);
    vec3 colour = lit(tint.rgb, seen, normal, state.z);
    float facing = max(dot(normal, toViewer(seen)), 0.0);
    float edge = 1.0 - facing;
    if (hazeRange.w < 0.5) colour += skyColour.rgb * (tint.rgb * 0.6 + 0.06) * edge * edge * edge * 0.6;
    colour = mix(colour, mix(tint.rgb, vec3(1), 0.55 * facing * facing), state.x);
    colour = hazed(colour, seen);
    // A hit makes enemies pale, and the player's own helicopter red: it must not vanish in light.
    vec3 hit = state.w > 0.0 ? vec3(1.0, 0.04, 0.02) : vec3(0.7 + 0.4 * max(normal.y, 0.0));
    colour = mix(colour, hit, state.y * 0.4);
    pixel = vec4(shown(colour) * tint.a, tint.a);
}
)";

const char* const kShadowFragment = "void main() {}\n";

// A net of facets that stands still in the world while the camera moves over it. One instance is
// one row; the outermost points reach to the border of the area. `kShoreFormula` stands before it.
const char* const kTerrainVertex = R"(
uniform ivec2 firstCell;
uniform vec2 firstPlace;
uniform ivec2 cells;
uniform float cellSize;
uniform vec4 area;  // lowest x and z, highest x and z
uniform float level;
uniform float shore;
out vec3 seen;
flat out vec4 variety;  // of the facet: random, dryness, wetness, lushness
out float crest;
out float slope;  // toward the shore; the upper edge of a beach is 0 and stays grass

float random(ivec2 cell) { return random(cell.x, cell.y); }
float smoothRandom(vec2 at) { return smoothRandom(at.x, at.y); }

void main() {
    ivec2 step = ivec2(gl_VertexID >> 1, gl_InstanceID + (gl_VertexID & 1));
    ivec2 cell = firstCell + step;
    vec2 jitter = vec2(random(cell)) * 0.56 - 0.28;
    vec2 at = firstPlace + (vec2(step) + jitter) * cellSize;
    vec2 outer = vec2(equal(step, cells)) - vec2(equal(step, ivec2(0)));
    vec2 free = at + outer * 1e6;
    at = clamp(free, area.xy, area.zw);
    bool onBorder = at != free;
    vec2 world = (vec2(cell) + jitter) * cellSize;

    float height = 0.0;
    crest = 0.0;
    float wet = 0.0;
#ifdef WATER
    float t = hazeRange.z;
    height = sin(world.x * 0.031 + t * 0.9) + sin(world.y * 0.043 - t * 1.1 + world.x * 0.017) +
             sin((world.x - world.y) * 0.067 + t * 1.7) * 0.6 + random(cell) * 0.8;
    crest = height / 3.0;
    height *= 2.2;
#else
    height = onBorder ? -3.5 : smoothRandom(vec2(cell) * 0.23) * -4.0 - random(cell) * 3.0;
    if (shore > 0.0) {
        vec2 inside = min(at - area.xy, area.zw - at);
        wet = shoreWetness(min(inside.x, inside.y), shore, float(cell.x), float(cell.y));
        height -= shoreDepth(wet, shore);
    }
#endif
    variety = vec4(random(ivec2(cell.x * 2 + (gl_VertexID & 1), cell.y)),
                   smoothRandom(vec2(cell) * 0.11), wet,
                   smoothRandom(vec2(cell) * 0.21));
    slope = wet;
    seen = vec3(at.x, level + height, at.y);
    gl_Position = toClip * vec4(seen, 1);
}
)";

const char* const kTerrainFragment = R"(
uniform vec4 colour;
uniform float waterline;
uniform vec3 patches[2];  // tints here and there: the light one, the dark one
uniform vec3 shoreColour;
in vec3 seen;
flat in vec4 variety;
in float crest;
in float slope;
out vec4 pixel;

void main() {
    vec3 normal = facet(seen);
    vec3 base = linear(colour.rgb);
#ifdef WATER
    vec3 viewer = toViewer(seen);
    base *= mix(patches[1], patches[0], variety.y) + 0.12 * variety.x;
    base = mix(base, base * 1.35 + vec3(0.0, 0.05, 0.05), clamp(crest * 0.5 + 0.3, 0.0, 1.0));
    float sunny = sunlight(seen, vec3(0, 1, 0));
    vec3 c = lit(base, normalize(normal + vec3(0, 1.2, 0)), 1.0, sunny);
    float mirror = pow(1.0 - max(dot(normal, viewer), 0.0), 4.0);
    c = mix(c, linear(skyColour.rgb), mirror * 0.7 + 0.03);
    vec3 between = normalize(viewer + towardSun.xyz);
    float glint = pow(max(dot(normal, between), 0.0), 60.0);
    c += sunColour.rgb * glint * 0.12 * sunny;
#else
    vec3 dry = base * patches[0];
    base = mix(base, dry, smoothstep(0.45, 0.8, variety.y));
    base = mix(base, base * patches[1], smoothstep(0.42, 0.8, variety.w));
    base = mix(base, linear(shoreColour),
               smoothstep(0.02, 0.2, variety.z) * smoothstep(0.01, 0.03, slope));
    base *= 0.9 + 0.2 * variety.x;
    float foam = 1.0 - smoothstep(1.5, 3.5, seen.y - waterline);
    vec3 c = lit(mix(base, vec3(0.95), foam * 0.85), seen, normal, 1.0);
#endif
    pixel = vec4(shown(hazed(c, seen)), 1);
}
)";

const char* const kSkyVertex = R"(
uniform vec3 right, up;  // to the border of the picture, at distance 1
out vec3 ray;
void main() {
    vec2 at = vec2(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1);
    ray = forward.xyz + right * at.x + up * at.y;
    gl_Position = vec4(at, 0.99999, 1);
}
)";

const char* const kSkyFragment = R"(
uniform vec4 colour;
in vec3 ray;
out vec4 pixel;
void main() {
    vec3 direction = normalize(ray);
    float height = clamp(direction.y * 2.2, 0.0, 1.0);
    vec3 c = mix(linear(hazeColour.rgb), linear(colour.rgb), height * (2.0 - height));
    float sun = max(dot(direction, towardSun.xyz), 0.0);
    c += sunColour.rgb * (pow(sun, 900.0) + 0.12 * pow(sun, 12.0));
    pixel = vec4(shown(c), 1);
}
)";
