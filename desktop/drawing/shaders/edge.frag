// Paints the line around what the picture holds.
in vec2 at;
uniform sampler2D picture;
uniform vec4 turned;
out vec4 result;

void main()
{
    vec2 where = vec2(at.x, mix(at.y, 1.0 - at.y, turned.x)), pixel = 1.0 / vec2(textureSize(picture, 0));
    float inside = clamp(texture(picture, where).a * 8.0, 0.0, 1.0);
    vec4 best = vec4(0);
    for (int i = 0; i < 12; i++)
    {
        vec2 way = vec2(cos(float(i) * 0.5236), sin(float(i) * 0.5236)) * pixel;
        for (float far = 1.0; far < 5.5; far += 1.4)
        {
            vec4 there = texture(picture, where + way * far);
            float covers = clamp(there.a * 8.0 - far + 0.7, 0.0, 1.0);
            best = covers > best.a ? vec4(there.rgb, covers) : best;
        }
    }
    result = vec4(best.rgb, best.a * (1.0 - inside));
}
