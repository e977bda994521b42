// What holds for a whole picture: the camera, the air, the lamps.

// Lists come before all pictures: see Leftovers.
uniform samplerBuffer lamps;
uniform usamplerBuffer lampLists;

const int MOST_LIGHTS = 64;

struct Light
{
    vec4 place;  // position, range
    vec4 color;  // colour times intensity, the second number of its maps' depth
    vec4 beam;   // direction, cosine of the cone's edge
    vec4 more;   // 1 / (cosine of the middle - that of the edge), first shadow map or -1, the first number of its maps' depth, haze
    vec4 side;   // to its right, as long as its map reaches one metre ahead; 1 for six maps, one on each side, -1 for a finer one close by
    vec4 head;   // the square of its size, how far before a surface its shadows are looked up, how hot its middle is, light so faint that nobody sees it
    vec4 cone;   // direction from the edge inwards, 0 there and 1 in the middle: what is asked most often comes in few numbers
    vec4 brief;  // in halves of 16 bits: size and how hot its middle is; first shadow map (1 is the first, 0 none) and how far before a surface; then head.w and more.z
};

layout(std140) uniform Frame
{
    mat4 toClip;
    vec4 eye;           // position, time
    vec4 ahead;         // direction, near
    vec4 size;          // pixels, 1 / pixels
    vec4 clusters;      // scale and bias of the depth slices, far, number of lamps with haze
    vec4 ambientAbove;
    vec4 ambientAround;
    vec4 ambientBelow;
    vec4 fog;           // colour, density
    vec4 groundFog;     // density, height, 1 / fade; which of eight pictures that are joined, from 0 to 1
    vec4 skyTop;        // w: stars
    vec4 skyHorizon;    // w: clouds
    vec4 moon;          // direction to it, brightness
    vec4 moonColor;
    mat4 toClipBefore;  // as the picture before this one was seen
    vec4 right;         // the camera's right and up, as long as the picture is wide and high one metre ahead (half of it);
                        // w: the share that the picture before takes of its texture, each way
    vec4 up;
    vec4 finer;         // where in the moon's map the finer one lies, how many times finer it is
    vec4 brief[4];      // what most pixels need of all this, in fewer numbers: see asked.glsl
    Light lights[MOST_LIGHTS];
};
