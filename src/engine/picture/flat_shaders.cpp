#include "engine/picture/shaders.h"

// Everything that is a picture on a flat square: particles, glyphs, bars, panels, glows. They
// share one program, so that they can be sorted and drawn together. It knows each `FlatLook` by
// name: PANEL, GLYPH ...
const char* const kFlatVertex = R"(
layout(location = 0) in vec3 place;
layout(location = 1) in vec3 across;  // half of the square
layout(location = 2) in vec3 upward;
layout(location = 3) in vec3 form;    // corner radius (particles: nearness), softness, line width
layout(location = 4) in vec4 cut;     // part of the glyph sheet
layout(location = 5) in vec4 colour;
layout(location = 6) in vec4 second;  // border or outline
layout(location = 7) in uvec4 kind;   // look, added light, random number
out vec2 at;
out vec2 onSheet;
flat out vec2 extent;
flat out vec3 shape;
flat out vec4 tint, edge;
flat out uvec3 look;

void main() {
    at = vec2((gl_VertexID & 1) * 2 - 1, (gl_VertexID & 2) - 1);
    onSheet = mix(cut.xy, cut.zw, vec2(at.x, -at.y) * 0.5 + 0.5);
    extent = vec2(length(across), length(upward));
    shape = form;
    tint = colour;
    edge = second;
    look = kind.xyz;
    vec3 corner = place + across * at.x + upward * at.y;
    gl_Position = toClip * vec4(corner, 1);
    if (kind.x == PUFF || kind.x == SPARK || kind.x == RING || kind.x == FIRE) {
        // as deep as if nearer
        vec4 nearer = toClip * vec4(corner * (1.0 - form.x / max(length(corner), form.x * 2.0)), 1);
        gl_Position.z = nearer.z / nearer.w * gl_Position.w;
    }
    gl_Position.z -= (hazeRange.w > 0.5 ? 0.0002 : 0.002) * gl_Position.w;  // over what it lies on
}
)";

const char* const kFlatFragment = R"(
uniform sampler2D sheet;
in vec2 at;
in vec2 onSheet;
flat in vec2 extent;
flat in vec3 shape;
flat in vec4 tint, edge;
flat in uvec3 look;
out vec4 pixel;

// Colour with its own coverage over another one below it.
vec4 over(vec4 top, vec4 below) {
    float a = top.a + below.a * (1.0 - top.a);
    return vec4((top.rgb * top.a + below.rgb * below.a * (1.0 - top.a)) / max(a, 0.0001), a);
}

float covered(float distance) {
    float w = max(fwidth(distance), 0.00001);
    return clamp(0.5 - distance / w, 0.0, 1.0);
}

vec4 panel() {
    vec2 q = abs(at * extent) - extent + shape.x;
    float d = length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - shape.x;
    if (shape.y > 0.0) {
        float a = clamp(-d / shape.y, 0.0, 1.0);
        return vec4(tint.rgb, tint.a * a * a * (3.0 - 2.0 * a));
    }
    vec4 fill = vec4(tint.rgb * (0.95 + 0.07 * at.y), tint.a);
    if (shape.z > 0.0) fill = mix(edge, fill, covered(d + shape.z));
    return vec4(fill.rgb, fill.a * covered(d));
}

// Small letters lose thin strokes if a pixel is asked about once, so it is asked in four places.
vec4 glyph() {
    vec2 right = dFdx(onSheet), up = dFdy(onSheet), points = vec2(textureSize(sheet, 0));
    float reach = 0.5 * (length(right * points) + length(up * points));  // of a pixel, on the sheet
    float w = reach / 32.0;  // as a difference of distances: 16 points lead from 0 to 1
    float inside = 0.0, outlined = 0.0;
    for (int i = 0; i < 4; i++) {
        vec2 place = i == 0 ? vec2(0.125, 0.375) : i == 1 ? vec2(-0.375, 0.125)
                   : i == 2 ? vec2(-0.125, -0.375) : vec2(0.375, -0.125);
        float d = texture(sheet, onSheet + right * place.x + up * place.y).r - 0.5;
        inside += smoothstep(-w, w, d) * 0.25;
        outlined += smoothstep(-w, w, d + shape.z) * 0.25;
    }
    vec4 ink = vec4(tint.rgb, tint.a * inside);
    if (edge.a == 0.0) return ink;
    return over(ink, vec4(edge.rgb, edge.a * tint.a * outlined));
}

// A ball of smoke or fire, lit from above left.
vec4 puff() {
    float turn = float(look.z) * 0.0246;
    float angle = atan(at.y, at.x) + turn;
    float wave = 0.80 + 0.07 * sin(angle * 3.0) + 0.06 * sin(angle * 5.0 + turn * 7.0);
    float r = length(at) / wave;
    float light = clamp(0.62 + 0.42 * dot(at, vec2(-0.45, 0.8)) + 0.15 * (1.0 - r), 0.0, 1.15);
    return vec4(tint.rgb * light, tint.a * (1.0 - smoothstep(0.55, 1.0, r)));
}

vec4 spark() {
    float r = clamp(1.0 - length(at), 0.0, 1.0);
    return vec4(mix(tint.rgb, vec3(1), r * r * r), tint.a * r * r);
}

vec4 ring() {
    float r = length(at);
    return vec4(tint.rgb, tint.a * smoothstep(0.55, 0.85, r) * (1.0 - smoothstep(0.88, 1.0, r)));
}

vec4 coin() {
    float r = length(at * vec2(1.0, 1.0));
    float w = fwidth(r);
    vec3 gold = mix(vec3(0.98, 0.66, 0.12), vec3(1.0, 0.9, 0.42), clamp(at.y * 0.5 + 0.5 - at.x * 0.2, 0.0, 1.0));
    vec3 c = mix(gold, vec3(0.80, 0.46, 0.05), smoothstep(0.60 - w, 0.60, r) * (1.0 - smoothstep(0.68, 0.68 + w, r)));
    float mark = max(abs(at.x) * 1.9, abs(at.y) * 0.95);  // the upright bar in its middle
    c = mix(vec3(0.80, 0.46, 0.05), c, smoothstep(0.34 - w, 0.34 + w, mark));
    c = mix(c, vec3(0.35, 0.17, 0.03), smoothstep(0.86 - w, 0.86 + w, r));
    return vec4(c, tint.a * (1.0 - smoothstep(1.0 - 2.0 * w, 1.0, r)));
}

vec4 triangle() {  // stands on its base
    float d = max(-at.y - 1.0, (at.y - 1.0 + abs(at.x) * 2.0) * 0.447) * min(extent.x, extent.y);
    return vec4(tint.rgb, tint.a * covered(d + 0.001 * extent.x));
}

vec4 star() {
    float sector = 1.2566371;
    float angle = abs(mod(atan(at.x, at.y) + sector * 0.5, sector) - sector * 0.5);
    vec2 p = length(at) * vec2(cos(angle), sin(angle));
    vec2 tip = vec2(0.95, 0.0), notch = 0.46 * vec2(0.809, 0.588), side = notch - tip;
    float d = dot(p - tip, normalize(vec2(side.y, -side.x)));
    return vec4(tint.rgb * (0.9 + 0.12 * at.y), tint.a * covered(d));
}

// Glows by itself: hot in the middle, ragged at the edge.
vec4 fire() {
    float turn = float(look.z) * 0.0246;
    float angle = atan(at.y, at.x) + turn;
    float r = length(at) / (0.84 + 0.08 * sin(angle * 4.0) + 0.06 * sin(angle * 7.0 + turn * 5.0));
    vec3 hot = min(tint.rgb * 1.5 + vec3(0.35, 0.25, 0.08), vec3(1));
    return vec4(mix(hot, tint.rgb, smoothstep(0.0, 0.75, r)), tint.a * (1.0 - smoothstep(0.72, 1.0, r)));
}

void main() {
    vec4 c;
    switch (look.x) {
        case PANEL: c = panel(); break;
        case GLYPH: c = glyph(); break;
        case PUFF: c = puff(); break;
        case SPARK: c = spark(); break;
        case RING: c = ring(); break;
        case COIN: c = coin(); break;
        case TRIANGLE: c = triangle(); break;
        case STAR: c = star(); break;
        default: c = fire(); break;
    }
    pixel = vec4(c.rgb * c.a, c.a * (1.0 - float(look.y) / 255.0));
}
)";
