// The squares of a picture in which bodies show: see PlacedBodies.Pixels.cs.
layout(location = 0) in uint square;

// 2 / how many there are, across and up; then see noted.frag
uniform vec4 squares;

// where its pixels begin among the notes
flat out int first;

void main()
{
    gl_Position = vec4((vec2(square & 65535u, square >> 16) + 0.5) * squares.xy - 1.0, 1, 1);
    first = gl_VertexID * 64;
}
