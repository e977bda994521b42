// Drawn the same for ever, to compare other pictures with: never change it.
in vec2 at;
out vec4 result;

void main()
{
    vec2 p = at * 3.0 - 1.5, z = p;
    float sum = 0.0;
    for (int i = 0; i < 200; i++)
    {
        z = vec2(z.x * z.x - z.y * z.y, 2.0 * z.x * z.y) * 0.7 + p * 0.3;
        sum += sqrt(dot(z, z) + 0.01);
        z = clamp(z, -2.0, 2.0);
    }
    result = vec4(z, sum, 1);
}
