layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;

#include "frame.glsl"
#include "lamps.glsl"

out vec3 world;
out vec2 place;
out vec4 tint;
out vec3 light;
out float clear;

void main()
{
    gl_Position = toClip * vec4(position, 1);
    world = position;
    place = uv;
    tint = vec4(color.rgb * color.rgb, color.a);
    clear = clearness(position);
    light = vec3(1);
#ifdef LIT
    // smoke has no side: light reaches it from everywhere. It changes so slowly that the corners are enough
    light = ambientAround.rgb + ambientAbove.rgb;
    vec2 onPicture = clamp(gl_Position.xy / max(gl_Position.w, 0.01) * 0.5 + 0.5, 0.0, 0.999);
    uvec2 list = lampsAt(onPicture, dot(position - eye.xyz, ahead.xyz));
    for (int i = 0; i < 4 && (list.x & 255u) != 255u; i++)
    {
        Light lamp = lights[list.x & 255u];
        list.x = list.x >> 8 | list.y << 24;
        vec3 to = lamp.place.xyz - position;
        float way = length(to);
        light += lamp.color.rgb * reach(lamp, to / way, way) * 0.5;
    }
#endif
}
