// Smoke, sparks, dust, beams and trails.
in vec3 world;
in vec2 place;
in vec4 tint;
in vec3 light;
in float clear;

#include "frame.glsl"

uniform vec4 material[8];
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

    color.rgb *= light;
    color.rgb += material[2].rgb * tint.rgb;

    // never a wall before the eye
    color.a *= clamp(distance(world, eye.xyz) * 2.0 - 0.3, 0.0, 1.0);
#ifdef GLOWING
    result = vec4(color.rgb * color.a * clear, 0);
#elif defined(BURNING)
    result = vec4(color.rgb * color.a * clear, min(color.a * 1.3, 1.0));
#else
    result = vec4(mix(fog.rgb, color.rgb, clear), color.a);
#endif
}
