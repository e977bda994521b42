// Evens out the grain of the air, along one direction, without crossing edges.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform sampler2D depths;
uniform vec4 along; // the step; near and far
#ifdef LAST
uniform sampler2D bloom;
uniform float glare;
#endif

float distanceAt(vec2 where)
{
    float d = texture(depths, where).x * 2.0 - 1.0;
    return 2.0 * along.z * along.w / (along.w + along.z - d * (along.w - along.z));
}

void main()
{
    float here = distanceAt(at), all = 1.0;
    vec4 sum = texture(picture, at);
    for (int i = -2; i <= 2; i++)
    {
        if (i == 0) continue;

        vec2 where = at + along.xy * float(i);
        float weight = clamp(1.0 - abs(distanceAt(where) - here) / (here * 0.06), 0.0, 1.0);
        sum += texture(picture, where) * weight;
        all += weight;
    }
    result = sum / all;
#ifdef LAST
    // what shines spreads a little over all that lies around it
    result = vec4(mix(result.rgb, texture(bloom, at).rgb, glare), result.a * (1.0 - glare));
#endif
}
