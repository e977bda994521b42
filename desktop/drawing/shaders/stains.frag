in vec2 at;
out vec4 result;

#include "noise.glsl"

void main()
{
    float broad = clouds(at, 4.0, 6, 80.0);
    result = vec4(clamp((clouds(at + 0.1 * broad, 5.0, 6, 86.0) - 0.5) * 1.8 + 0.5, 0.0, 1.0), broad, clouds(at, 16.0, 4, 92.0), 1);
}
