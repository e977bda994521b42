// Half or a quarter as wide and high.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform vec4 pixel;

void main()
{
    vec4 sum = texture(picture, at + pixel.xy) + texture(picture, at - pixel.xy) +
        texture(picture, at + vec2(pixel.x, -pixel.y)) + texture(picture, at + vec2(-pixel.x, pixel.y));
    // one blinding pixel must not flicker over half the screen
    result = min(sum * 0.25, vec4(40));
}
