// How far bodies are, as was noted of them: see PlacedBodies.Pixels.cs.
uniform usamplerBuffer notes;
uniform vec4 squares;

flat in int first;

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy) & 7;
    int pixel = first + at.x + at.y * 8;
#ifdef FROM_LAMP
    float nearness = uintBitsToFloat(texelFetch(notes, pixel >> 2)[pixel & 3]);
#else
    float nearness = 1.0 / uintBitsToFloat(texelFetch(notes, pixel * 2).x);
#endif
    // beside a body there may be what only helps to light it
    if (!(nearness > 0.0 && nearness < 1e9)) discard;
    gl_FragDepth = squares.z + squares.w * nearness;
}
