// The eye gets used to the light: how bright the picture is, moving slowly to what it is now.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform sampler2D before;
uniform vec4 speed; // share that is taken over now

void main()
{
    float sum = 0.0, all = 0.0;
    for (int y = 0; y < 6; y++)
        for (int x = 0; x < 8; x++)
        {
            vec2 where = (vec2(x, y) + 0.5) / vec2(8, 6), off = where - 0.5;
            float weight = exp(-dot(off, off) * 4.0);
            sum += log2(dot(texture(picture, where).rgb, vec3(0.25, 0.6, 0.15)) + 0.0005) * weight;
            all += weight;
        }
    float now = sum / all, old = texture(before, vec2(0.5)).x;
    result = vec4(mix(old, now, speed.x), 0, 0, 1);
}
