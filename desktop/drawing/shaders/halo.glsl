// What shines spreads over all that lies around it: the picture in four sizes, each half as large as the one before and softer.
#include "shared.glsl"

uniform sampler2D bloom;
uniform sampler2D halo; // the three smaller ones
uniform vec4 sizes[4];

// Rounded between sixteen places, which takes no more than four looks, so that nobody sees the squares that it is made of.
vec3 softly(vec4 size, vec2 at)
{
    vec2 pixels = size.zw * vec2(textureSize(halo, 0)), p = at * pixels - 0.5, first = floor(p), a = p - first, b = 1.0 - a;
    vec2 second = 0.6667 - a * a * (1.0 - 0.5 * a), fourth = a * a * a / 6.0, later = 0.6667 - b * b * (1.0 - 0.5 * b) + fourth;
    vec2 low = (first - 0.5 + second / (1.0 - later)) / pixels, high = (first + 1.5 + fourth / later) / pixels;
    return mix(mix(lookUp(halo, size, low).rgb, lookUp(halo, size, vec2(high.x, low.y)).rgb, later.x),
        mix(lookUp(halo, size, vec2(low.x, high.y)).rgb, lookUp(halo, size, high).rgb, later.x), later.y);
}

vec3 shine(vec2 at)
{
    return 0.45 * lookUp(bloom, sizes[0], at).rgb + 0.2475 * softly(sizes[1], at) + 0.1361 * softly(sizes[2], at) + 0.1664 * softly(sizes[3], at);
}
