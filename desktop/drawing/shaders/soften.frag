// Evens out the grain of the air, along one direction, without crossing edges.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform vec4 part;
uniform sampler2D depths;
uniform vec4 along; // the step; near and far
#ifdef LAST
#include "halo.glsl"
uniform float glare;
#else
#include "shared.glsl"
#endif

float distanceAt(vec2 where)
{
    float d = texture(depths, where).x * 2.0 - 1.0;
    return 2.0 * along.z * along.w / (along.w + along.z - d * (along.w - along.z));
}

vec4 sum;
float all = 1.0;

// Adds what lies so many steps beside the pixel, unless it belongs to another thing. A loop would cost a processor more.
void add(float steps, float here)
{
    vec2 where = at + along.xy * steps;
    float weight = clamp(1.0 - abs(distanceAt(where) - here) / (here * 0.06), 0.0, 1.0);
    sum += lookUp(picture, part, where) * weight;
    all += weight;
}

void main()
{
    float here = distanceAt(at);
    sum = lookUp(picture, part, at);
    add(-2.0, here);
    add(-1.0, here);
    add(1.0, here);
    add(2.0, here);
    result = sum / all;
#ifdef LAST
    result = vec4(mix(result.rgb, shine(at), glare), result.a * (1.0 - glare));
#endif
}
