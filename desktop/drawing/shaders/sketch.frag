// Notes what a body shows in a pixel, as sketched.glsl reads it: see Scenery.Bodies.cs.
in vec3 outward;
in vec4 tint;
in vec2 place;
in vec3 pattern;
flat in uvec2 axes;

uniform vec4 turn;

layout(location = 0) out uvec4 result;
layout(location = 1) out uvec4 more;

uint both(vec2 shares)
{
    uvec2 parts = uvec2(clamp(shares, 0.0, 1.0) * 65535.0 + 0.5);
    return parts.x | parts.y << 16;
}

void main()
{
    // the sphere of all directions, folded into a square
    vec3 n = outward / (abs(outward.x) + abs(outward.y) + abs(outward.z));
    vec2 folded = n.z < 0.0 ? (1.0 - abs(n.yx)) * vec2(n.x < 0.0 ? -1.0 : 1.0, n.y < 0.0 ? -1.0 : 1.0) : n.xy;
    uvec3 at = uvec3(clamp(pattern + 16.0, 0.0, 31.99) * 32768.0);
    uvec4 color = uvec4(tint * 255.0 + 0.5);
    result = uvec4(floatBitsToUint(1.0 / gl_FragCoord.w), both(folded * 0.5 + 0.5), at.x | at.z << 20, at.y | at.z >> 12 << 20 | uint(turn.x) << 28);
    more = uvec4(axes, color.r | color.g << 8 | color.b << 16 | color.a << 24, both((place + vec2(4, 0)) / vec2(8, 16)));
}
