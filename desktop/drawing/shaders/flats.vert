layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;

#include "frame.glsl"

out vec3 world;
out vec2 place;
out vec4 tint;

void main()
{
    gl_Position = toClip * vec4(position, 1);
    world = position;
    place = uv;
    tint = vec4(color.rgb * color.rgb, color.a);
}
