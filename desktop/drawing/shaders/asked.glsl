// Of a block, a processor looks up every number by itself, and eight times over. On a picture that holds the same it finds four at once.
// So where one draws, the pixels of things ask there, once, for what they need of the frame's block.

uniform samplerBuffer lamps;

vec4 eyeAsked, sizeAsked, clustersAsked, aboveAsked, aroundAsked, belowAsked, fogAsked, finerAsked;

// To be called before anything else.
void askFrame()
{
    // in the order of the block
    eyeAsked = texelFetch(lamps, 4);
    sizeAsked = texelFetch(lamps, 6);
    clustersAsked = texelFetch(lamps, 7);
    aboveAsked = texelFetch(lamps, 8);
    aroundAsked = texelFetch(lamps, 9);
    belowAsked = texelFetch(lamps, 10);
    fogAsked = texelFetch(lamps, 11);
    finerAsked = texelFetch(lamps, FIRST_LAMP - 1);
}

#define eye eyeAsked
#define size sizeAsked
#define clusters clustersAsked
#define ambientAbove aboveAsked
#define ambientAround aroundAsked
#define ambientBelow belowAsked
#define fog fogAsked
#define finer finerAsked
