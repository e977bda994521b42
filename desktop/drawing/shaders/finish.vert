// The whole picture, and how wide open the eye is: the same for all pixels, so it is found out once.
out vec2 at;
flat out float sensitivity;
// a processor would look up each number for each pixel
flat out vec4 effect[5];

uniform sampler2D air;
uniform vec4 effects[5];

void main()
{
    for (int i = 0; i < 5; i++) effect[i] = effects[i];
    at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(at * 2.0 - 1.0, 0, 1);
    // some pictures are drawn upside down
    at.y = mix(at.y, 1.0 - at.y, effects[4].z);
    vec2 seen = texelFetch(air, ivec2(0, textureSize(air, 0).y - 1), 0).xy;
    float range = effects[0].y, used = clamp(-2.2 - seen.x, -range, range) * 0.65;
    // never so far open that what it looks at burns out
    sensitivity = effects[0].x * exp2(min(used, max(-0.6 - seen.y, -range)));
}
