// Smoke, sparks, dust, beams and trails.
in vec3 world;
in vec2 place;
in vec4 tint;

#include "frame.glsl"
#include "light.glsl"

uniform vec4 material[7];
uniform usampler2D lampLists;
#ifdef TEXTURED
uniform sampler2D picture;
#endif

out vec4 result;

void main()
{
    vec4 color = material[0] * tint;
#ifdef TEXTURED
    vec2 on = place * material[4].xy + material[4].zw;
    vec4 painted = texture(picture, vec2(on.x, 1.0 - on.y));
    color *= vec4(painted.rgb * painted.rgb, painted.a);
#endif
#ifdef DOTS
    vec2 off = place * 2.0 - 1.0;
    float near = max(1.0 - dot(off, off), 0.0);
    color.a *= near * near;
#endif

#ifdef LIT
    // smoke has no side: light reaches it from everywhere
    vec3 light = ambientAround.rgb + ambientAbove.rgb;
    int slice = int(log2(max(dot(world - eye.xyz, ahead.xyz), 0.01)) * clusters.x + clusters.y);
    ivec2 tile = ivec2(gl_FragCoord.xy * size.zw * vec2(16, 9));
    uvec2 list = texelFetch(lampLists, ivec2(tile.x + 16 * clamp(slice, 0, 15), tile.y), 0).xy;
    for (int i = 0; i < 4 && (list.x & 255u) != 255u; i++)
    {
        Light lamp = lights[list.x & 255u];
        list.x = list.x >> 8 | list.y << 24;
        vec3 to = lamp.place.xyz - world;
        float way = length(to);
        light += lamp.color.rgb * reach(lamp, to / way, way) * 0.5;
    }
    color.rgb *= light;
#endif
    color.rgb += material[2].rgb * tint.rgb;

    // never a wall before the eye
    color.a *= clamp(distance(world, eye.xyz) * 2.0 - 0.3, 0.0, 1.0);
    float clear = clearness(world);
#ifdef GLOWING
    result = vec4(color.rgb * color.a * clear, 0);
#else
    result = vec4(mix(fog.rgb, color.rgb, clear), color.a);
#endif
}
