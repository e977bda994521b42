// Mixes a smaller, softer picture into the next larger one.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform vec4 pixel;

void main()
{
    vec4 sum = texture(picture, at) * 4.0;
    sum += texture(picture, at + vec2(pixel.x, 0)) + texture(picture, at - vec2(pixel.x, 0));
    sum += texture(picture, at + vec2(0, pixel.y)) + texture(picture, at - vec2(0, pixel.y));
    result = vec4(sum.rgb / 8.0, 0.55);
}
