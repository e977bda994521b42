// Of a block, a processor looks up every number by itself, and eight times over. In a list that holds the same it finds four at once.
// So where one draws, the pixels of things ask lists, once, for what they need of the frame's block and of their material.

uniform samplerBuffer paints;
uniform int paint;

vec4 eyeAsked, aheadAsked, sizeAsked, clustersAsked, aboveAsked, aroundAsked, belowAsked, fogAsked, groundFogAsked, rightAsked, upAsked, finerAsked;
vec4 material[8];

// To be called before anything else.
void ask()
{
    // in the order of the block; what a shader doesn't need costs it nothing
    eyeAsked = texelFetch(lamps, 4);
    aheadAsked = texelFetch(lamps, 5);
    sizeAsked = texelFetch(lamps, 6);
    clustersAsked = texelFetch(lamps, 7);
    aboveAsked = texelFetch(lamps, 8);
    aroundAsked = texelFetch(lamps, 9);
    belowAsked = texelFetch(lamps, 10);
    fogAsked = texelFetch(lamps, 11);
    groundFogAsked = texelFetch(lamps, 12);
    rightAsked = texelFetch(lamps, FIRST_LAMP - 3);
    upAsked = texelFetch(lamps, FIRST_LAMP - 2);
    finerAsked = texelFetch(lamps, FIRST_LAMP - 1);
    material[0] = texelFetch(paints, paint);
    material[1] = texelFetch(paints, paint + 1);
    material[2] = texelFetch(paints, paint + 2);
    material[3] = texelFetch(paints, paint + 3);
    material[4] = texelFetch(paints, paint + 4);
    material[5] = texelFetch(paints, paint + 5);
    material[6] = texelFetch(paints, paint + 6);
    material[7] = texelFetch(paints, paint + 7);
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
