layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
uniform mat4 toClip;
out vec2 at;
out vec4 tint;

void main()
{
    gl_Position = toClip * vec4(position, 0, 1);
    // pictures begin at the top
    at = vec2(uv.x, 1.0 - uv.y);
    tint = color;
}
