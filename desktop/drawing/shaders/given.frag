// Colours as they were given.
in vec2 at;
uniform sampler2D picture;
uniform vec4 turned;
out vec4 result;

void main()
{
    vec4 seen = texture(picture, vec2(at.x, mix(at.y, 1.0 - at.y, turned.x)));
    result = vec4(sqrt(max(seen.rgb, 0.0)), seen.a);
}
