// For a picture without air: only the glare.
in vec2 at;
out vec4 result;
#include "halo.glsl"
uniform float glare;

void main() { result = vec4(shine(at) * glare, 1.0 - glare); }
