// From height to slope: how much the surface rises to the right and up, its height and how rough it is.
in vec2 at;
uniform sampler2D shape;
uniform float steepness;
out vec4 slopes;

float h(ivec2 by)
{
    ivec2 size = textureSize(shape, 0), p = ivec2(gl_FragCoord.xy) + by;
    return texelFetch(shape, (p + size) % size, 0).x;
}

void main()
{
    vec2 rise = vec2(h(ivec2(1, 0)) - h(ivec2(-1, 0)), h(ivec2(0, 1)) - h(ivec2(0, -1))) * steepness;
    slopes = vec4(clamp(rise * 0.5 + 0.5, 0.0, 1.0), texelFetch(shape, ivec2(gl_FragCoord.xy), 0).xy);
}
