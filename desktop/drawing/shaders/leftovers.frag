// Looks at as many pictures as there may be lists in a program: see Leftovers.
uniform sampler2D first;
uniform sampler2D second;
uniform sampler2D third;
uniform sampler2D fourth;

out vec4 result;

void main() { result = texture(first, vec2(0)) + texture(second, vec2(0)) + texture(third, vec2(0)) + texture(fourth, vec2(0)); }
