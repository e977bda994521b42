// How light gets past things.

uniform sampler2DArrayShadow shadowMaps;

#include "lamps.glsl"

// Part of a lamp, in the order of Light. A processor finds it sooner in a list than in a block, where it looks for each number by itself.
vec4 lampPart(uint id, int part) { return texelFetch(lamps, FIRST_LAMP + int(id) * 8 + part); }

// Uneven from pixel to pixel, so that steps don't show.
float uneven(vec2 pixel) { return fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715)))); }

// Where a shadow is looked up beside its place, so that its edge is ragged, which looks soft under the grain.
vec2 raggedness()
{
    // another way in each of the pictures that are joined
    float turn = (uneven(gl_FragCoord.xy) + groundFog.w) * 3.1416;
    return vec2(cos(turn), sin(turn)) * (0.0018 + 0.0014 * fract(groundFog.w * 3.0));
}

// Is told one by one what a lamp is like, because a processor takes long to look up what nobody needs.
float shadow(vec3 beam, vec4 side, int first, vec2 depths, vec3 fromLight, vec2 ragged)
{
    // a lamp that shines to all sides has six maps
    vec3 f = fromLight, a = abs(f);
    bool x = a.x > max(a.y, a.z), y = a.y > a.z;
    float ahead = x ? f.x : y ? f.y : f.z;
    float face = (x ? 0.0 : y ? 2.0 : 4.0) + (ahead > 0.0 ? 0.0 : 1.0);
    vec2 p = x ? f.yz : y ? f.zx : f.xy;

    bool around = side.w > 0.5;
    vec3 up = cross(beam, side.xyz);
    p = around ? p : vec2(dot(f, side.xyz), dot(f, up));
    float far = around ? abs(ahead) : dot(f, beam);
    p /= far;
    float depth = depths.y - depths.x / far;
    float layer = float(max(first, 0)) + (around ? face : 0.0);
    vec2 close = (p - finer.xy) * finer.z;
    bool isClose = side.w < -0.5 && max(abs(close.x), abs(close.y)) < 0.98;
    p = isClose ? close : p;
    layer += isClose ? 1.0 : 0.0;
    vec2 on = p * 0.5 + 0.5;
#if defined(IN_AIR) || defined(AFAR)
    float lit = texture(shadowMaps, vec4(on, layer, depth));
#elif !defined(CARD)
    // four pixels have the same shadow, see world.frag: a ragged edge would be coarse, so it is soft
    float lit = 0.5 * (texture(shadowMaps, vec4(on + vec2(0.0012, 0.0007), layer, depth)) + texture(shadowMaps, vec4(on - vec2(0.0012, 0.0007), layer, depth)));
#else
    float lit = 0.5 * (texture(shadowMaps, vec4(on + ragged, layer, depth)) + texture(shadowMaps, vec4(on - ragged, layer, depth)));
#endif
    return first < 0 || max(abs(p.x), abs(p.y)) > 1.0 ? 1.0 : lit;
}
