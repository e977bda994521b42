// How far things are at most in each square of 4 x 4 pixels, four of which are looked at in one go.
out vec4 result;
uniform sampler2D depths;

void main()
{
    vec2 pixel = 1.0 / vec2(textureSize(depths, 0)), middle = (floor(gl_FragCoord.xy) * 4.0 + 1.0) * pixel, next = pixel * 2.0;
    vec4 low = max(textureGather(depths, middle), textureGather(depths, middle + vec2(next.x, 0)));
    vec4 high = max(textureGather(depths, middle + vec2(0, next.y)), textureGather(depths, middle + next));
    vec4 most = max(low, high);
    result = vec4(max(max(most.x, most.y), max(most.z, most.w)));
}
