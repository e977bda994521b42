in vec2 at;
out vec4 result;

#include "frame.glsl"
#include "noise.glsl"

uniform sampler2D overcast;

void main()
{
    vec2 p = at * 2.0 - 1.0;
    vec3 way = normalize(ahead.xyz + right.xyz * p.x + up.xyz * p.y);
    // a hair more than 1 right above, of which some cards make a blinding pixel
    float high = clamp(way.y, 0.0, 1.0);
    vec3 color = mix(skyHorizon.rgb, skyTop.rgb, 1.0 - pow(1.0 - high, 3.0));

    vec2 dome = way.xz / (high + 0.25);
    float cover = 0.0;
    if (skyHorizon.w > 0.0)
    {
        float drift = eye.w * 0.004;
        cover = textureLod(overcast, dome * 0.06 + drift, 0.0).x;
        cover = smoothstep(0.75 - 0.5 * skyHorizon.w, 0.95 - 0.35 * skyHorizon.w, cover) * smoothstep(0.0, 0.15, way.y);
    }
#ifdef STARS
    {
        vec2 grid = dome * 60.0;
        vec2 luck = lots(floor(grid) + 5000.0, vec2(10000.0), 1.0);
        vec2 off = fract(grid) - 0.2 - 0.6 * luck;
        float star = step(0.93, luck.y) * (1.0 - smoothstep(0.0, 0.12, length(off))) * luck.x * luck.x;
        color += star * skyTop.w * (1.0 - cover) * high * (0.8 + 0.2 * sin(eye.w * (2.0 + 5.0 * luck.x) + luck.y * 90.0));
    }
#endif
    if (moon.w > 0.0)
    {
        float near = dot(way, moon.xyz);
        vec3 shine = moonColor.rgb * moon.w;
        color += shine * smoothstep(0.99945, 0.99955, near) * (1.0 - cover * 0.9) * 6.0;
        color += shine * (pow(max(near, 0.0), 900.0) * 0.5 + pow(max(near, 0.0), 30.0) * 0.06) * (1.0 + cover);
        color = mix(color, skyHorizon.rgb * 0.7 + shine * (0.04 + 0.3 * pow(max(near, 0.0), 12.0)), cover * 0.85);
    }
    else color = mix(color, skyHorizon.rgb * 0.7, cover * 0.85);

    float haze = exp(-max(way.y, 0.0) * 6.0) * clamp(fog.w * 40.0, 0.0, 1.0);
    result = vec4(mix(color, fog.rgb, haze), 1);
}
