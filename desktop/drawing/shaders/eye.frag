// The eye gets used to the light: how bright the picture is, and how bright the bright part that it looks at; both move slowly to what they are now.
in vec2 at;
out vec4 result;
#include "halo.glsl"
uniform sampler2D air; // the picture before, with what the eye was used to in its last row
uniform vec4 speed; // share that is taken over now

void main()
{
    float sum = 0.0, all = 0.0, lit = 0.0, bright = 0.0;
    for (int y = 0; y < 6; y++)
        for (int x = 0; x < 8; x++)
        {
            vec2 where = (vec2(x, y) + 0.5) / vec2(8, 6), off = where - 0.5;
            float weight = exp(-dot(off, off) * 4.0);
            float light = dot(0.45 * lookUp(halo, sizes[1], where).rgb + 0.2475 * lookUp(halo, sizes[2], where).rgb + 0.3025 * lookUp(halo, sizes[3], where).rgb, vec3(0.25, 0.6, 0.15));
            sum += log2(light + 0.0005) * weight;
            all += weight;
            // a lamp itself may burn out
            float most = min(light, 2.0) * exp(-dot(off, off) * 8.0);
            lit += most;
            bright += most * min(light, 2.0);
        }
    vec2 now = vec2(sum / all, log2(bright / max(lit, 0.0001) + 0.0005));
    result = vec4(mix(texelFetch(air, ivec2(0, textureSize(air, 0).y - 1), 0).xy, now, speed.x), 0, 1);
}
