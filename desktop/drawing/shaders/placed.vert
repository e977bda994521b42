// Corners of bodies that are placed already: see PlacedBodies.cs.
layout(location = 0) in vec3 position;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 uv;
layout(location = 6) in vec3 placed;
layout(location = 7) in vec3 facing;
layout(location = 8) in uvec2 turned;

#ifdef FROM_LAMP
uniform mat4 lampToClip;

void main() { gl_Position = lampToClip * vec4(placed, 1); }
#else
#include "frame.glsl"

out vec3 outward;
out vec4 tint;
out vec2 place;
out vec3 pattern;
flat out uvec2 axes;

void main()
{
    gl_Position = toClip * vec4(placed, 1);
    outward = facing;
    tint = color;
    place = uv;
    pattern = position;
    axes = turned;
}
#endif
