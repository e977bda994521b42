// How far things are at most in each square of 4 x 4 pixels. Every other is enough: no gap is as small as one.
out vec4 result;
uniform sampler2D depths;

void main()
{
    ivec2 first = ivec2(gl_FragCoord.xy) * 4, last = textureSize(depths, 0) - 1;
    float most = 0.0;
    for (int i = 0; i < 4; i++)
        for (int j = 0; j < 2; j++) most = max(most, texelFetch(depths, min(first + ivec2(j * 2 + (i & 1), i), last), 0).x);
    result = vec4(most);
}
