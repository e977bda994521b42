// A half, a quarter or an eighth as wide and high.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform vec4 pixel;

#ifdef CARD
// old cards can't gather, and only a processor asks how far things are
#undef FARTHEST
#endif

#ifdef SHARED
#include "shared.glsl"
uniform vec4 part;
#define LOOK(where) lookUp(picture, part, where)
#else
#define LOOK(where) texture(picture, where)
#endif

vec4 around(vec2 at)
{
    return 0.25 * (LOOK(at + pixel.xy) + LOOK(at - pixel.xy) + LOOK(at + vec2(pixel.x, -pixel.y)) + LOOK(at + vec2(-pixel.x, pixel.y)));
}

#ifdef FARTHEST
uniform sampler2D depths;

// How far things are at most in each square of 4 x 4 pixels, four of which are looked at in one go: 0 where there is nothing.
float farthest()
{
    vec2 pixel = 1.0 / vec2(textureSize(depths, 0)), middle = (floor(gl_FragCoord.xy) * 4.0 + 1.0) * pixel, next = pixel * 2.0;
    vec4 low = max(textureGather(depths, middle), textureGather(depths, middle + vec2(next.x, 0)));
    vec4 high = max(textureGather(depths, middle + vec2(0, next.y)), textureGather(depths, middle + next));
    vec4 most = max(low, high);
    // rather farther than nearer, since it is kept in few digits
    return (1.0 - max(max(most.x, most.y), max(most.z, most.w))) * 0.9995;
}
#endif

void main()
{
#ifdef EIGHTH
    vec2 next = pixel.xy * 2.0;
    vec4 seen = 0.25 * (around(at + next) + around(at - next) + around(at + vec2(next.x, -next.y)) + around(at + vec2(-next.x, next.y)));
#else
    vec4 seen = around(at);
#endif
    // one blinding pixel must not flicker over half the screen
    result = min(seen, vec4(40));
#ifdef FARTHEST
    result.a = farthest();
#endif
}
