// Of a block, a processor looks up every number by itself, and eight times over. In a list that holds the same it finds four at once.
// So where one draws, the pixels of things ask lists, once, for what they need of the frame's block and of their material.

uniform samplerBuffer paints;
#ifdef SKETCHED
int paint;
#else
uniform int paint;
#endif

vec4 eyeAsked, aheadAsked, sizeAsked, clustersAsked, aboveAsked, aroundAsked, belowAsked, fogAsked, groundFogAsked, rightAsked, upAsked, finerAsked;
vec4 material[8];

// Two numbers in the place of one, four in the place of two: see FrameData.Both.
vec2 both(float one) { return uintBitsToFloat(uvec2(floatBitsToUint(one) << 16, floatBitsToUint(one) & 0xffff0000u)); }
vec4 both(vec2 two) { return vec4(both(two.x), both(two.y)); }

// Two whole numbers.
ivec2 parts(float one) { return ivec2(floatBitsToInt(one) & 65535, floatBitsToInt(one) >> 16 & 65535); }

// To be called before anything else. Each look takes as long as fifty sums, so what most pixels need comes in few;
// what a shader doesn't need costs it nothing.
void ask()
{
    const int first = FIRST_LAMP - 4;
    // as FrameData.Shorten has them
    vec4 a = texelFetch(lamps, first), b = texelFetch(lamps, first + 1), c = texelFetch(lamps, first + 2), d = texelFetch(lamps, first + 3);
    ivec2 pixels = parts(a.w), way = parts(b.x), last = parts(b.y);
    vec4 e = both(c.xy), f = both(c.zw), g = both(d.xy), h = both(d.zw);
    // what few need comes from its place in the block
    eyeAsked = vec4(a.xyz, texelFetch(lamps, 4).w);
    aheadAsked = vec4(vec3(way, last.x) / 32767.0 - 1.0, texelFetch(lamps, 5).w);
    sizeAsked = vec4(pixels, 1.0 / vec2(pixels));
    clustersAsked = vec4(b.z, b.z + 1.0, texelFetch(lamps, 7).zw);
    aboveAsked = vec4(both(b.w), e.x, 0);
    aroundAsked = vec4(e.yzw, 0);
    belowAsked = vec4(f.xyz, 0);
    fogAsked = vec4(f.w, g.xyz);
    groundFogAsked = vec4(g.w, h.xy, texelFetch(lamps, 12).w);
    finerAsked = vec4(h.zw, last.y, 0);
    rightAsked = texelFetch(lamps, first - 3);
    upAsked = texelFetch(lamps, first - 2);

    // as Paint.List has them
    vec4 colors = texelFetch(paints, paint), nature = texelFetch(paints, paint + 1), pattern = texelFetch(paints, paint + 2);
    material[0] = both(colors.xy);
    material[1] = both(colors.zw);
    material[2] = both(nature.xy);
    vec2 metal = both(nature.z);
    material[3] = vec4(metal.x, nature.w, metal.y, float(floatBitsToUint(nature.w) & 255u));
    material[4] = texelFetch(paints, paint + 3);
    material[5] = texelFetch(paints, paint + 4);
    material[6] = both(pattern.xy);
    material[7] = both(pattern.zw);
}

#define eye eyeAsked
#define ahead aheadAsked
#define size sizeAsked
#define clusters clustersAsked
#define ambientAbove aboveAsked
#define ambientAround aroundAsked
#define ambientBelow belowAsked
#define fog fogAsked
#define groundFog groundFogAsked
#define right rightAsked
#define up upAsked
#define finer finerAsked
