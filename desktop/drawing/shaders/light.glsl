// How light gets past things.

uniform sampler2DArrayShadow shadowMaps;

#include "lamps.glsl"

// Uneven from pixel to pixel, so that steps don't show.
float uneven(vec2 pixel) { return fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715)))); }

// Where a shadow is looked up beside its place, so that its edge is ragged, which looks soft under the grain.
vec2 raggedness()
{
    // another way in each of the pictures that are joined
    float turn = (uneven(gl_FragCoord.xy) + groundFog.w) * 3.1416;
    return vec2(cos(turn), sin(turn)) * (0.0018 + 0.0014 * fract(groundFog.w * 3.0));
}

float shadow(Light light, vec3 fromLight, vec2 ragged)
{
    // a lamp that shines to all sides has six maps
    vec3 f = fromLight, a = abs(f);
    bool x = a.x > max(a.y, a.z), y = a.y > a.z;
    float ahead = x ? f.x : y ? f.y : f.z;
    float face = (x ? 0.0 : y ? 2.0 : 4.0) + (ahead > 0.0 ? 0.0 : 1.0);
    vec2 p = x ? f.yz : y ? f.zx : f.xy;

    bool around = light.side.w > 0.5;
    vec3 up = cross(light.beam.xyz, light.side.xyz);
    p = around ? p : vec2(dot(f, light.side.xyz), dot(f, up));
    float far = around ? abs(ahead) : dot(f, light.beam.xyz);
    p /= far;
    float depth = light.more.w - light.more.z / far;
    float layer = max(light.more.y, 0.0) + (around ? face : 0.0);
    vec2 close = (p - finer.xy) * finer.z;
    bool isClose = light.side.w < -0.5 && max(abs(close.x), abs(close.y)) < 0.98;
    p = isClose ? close : p;
    layer += isClose ? 1.0 : 0.0;
    vec2 on = p * 0.5 + 0.5;
#ifdef IN_AIR
    float lit = texture(shadowMaps, vec4(on, layer, depth));
#else
    float lit = 0.5 * (texture(shadowMaps, vec4(on + ragged, layer, depth)) + texture(shadowMaps, vec4(on - ragged, layer, depth)));
#endif
    return light.more.y < 0.0 || max(abs(p.x), abs(p.y)) > 1.0 ? 1.0 : lit;
}
