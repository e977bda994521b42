// See Leftovers.
uniform sampler2D first;

void main() { gl_Position = textureLod(first, vec2(0), 0.0); }
