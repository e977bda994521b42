// The whole picture, and how wide open the eye is: the same for all pixels, so it is found out once.
out vec2 at;
flat out float sensitivity;

uniform sampler2D eyeLight;
uniform vec4 effects[5];

void main()
{
    at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(at * 2.0 - 1.0, 0, 1);
    float range = effects[0].y, used = clamp(-2.2 - texelFetch(eyeLight, ivec2(0), 0).x, -range, range);
    sensitivity = effects[0].x * exp2(used * 0.65);
}
