// How light gets through the air to a point; for pixels and for corners.

// How much of the light gets through the air between the eye and a point.
float clearness(vec3 to)
{
    vec3 way = to - eye.xyz;
    float far = length(way), thick = fog.w * far;
#ifndef CLEAR
    if (groundFog.x > 0.0)
    {
        // thick below its height, thinner and thinner above it
        float a = max(eye.y - groundFog.y, 0.0) * groundFog.z, b = max(to.y - groundFog.y, 0.0) * groundFog.z;
        float mean = abs(a - b) < 0.01 ? exp(-a) : (exp(-min(a, b)) - exp(-max(a, b))) / abs(a - b);
        thick += groundFog.x * far * mean;
    }
#endif
    return exp(-thick);
}

// The light of a lamp that arrives at a point, without shadow. Nothing here branches: a processor that draws would run both ways.
float reach(Light light, vec3 to, float far)
{
    float share = far / light.place.w;
    share *= share;
    float fade = max(1.0 - share * share, 0.0);
    float cone = clamp((dot(to, -light.beam.xyz) - light.beam.w) * light.more.x, 0.0, 1.0);
    // a lamp has a size: close to it nothing gets much brighter
    cone *= cone;
    return fade * fade * 2.0 / (far * far + light.head.x) * cone * (1.0 - light.head.z + light.head.z * cone * cone);
}

#ifdef LIT
// The numbers of up to eight lamps that reach a place, 255 for none; see Lamps, which cuts the space ahead into as many parts.
uvec2 lampsAt(vec2 onPicture, float depth)
{
    int slice = clamp(int(log2(max(depth, 0.01)) * clusters.x + clusters.y), 0, 63);
    ivec2 part = ivec2(onPicture * vec2(32, 18));
    return texelFetch(lampLists, part.x + 32 * (slice + 64 * part.y)).xy;
}
#endif
