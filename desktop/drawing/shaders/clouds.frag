// How thick the clouds are, from above: laid side by side over the whole sky.
in vec2 at;
out vec4 result;

#include "noise.glsl"

void main() { result = vec4(clouds(at, 6.0, 5, 3.0)); }
