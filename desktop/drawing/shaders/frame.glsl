// What holds for a whole picture: the camera, the air, the lamps.

const int MOST_LIGHTS = 64;

struct Light
{
    vec4 place;  // position, range
    vec4 color;  // colour times intensity, haze
    vec4 beam;   // direction, cosine of the cone's edge
    vec4 more;   // 1 / (cosine of the middle - that of the edge), first shadow map or -1, the two numbers of its maps' depth
    vec4 side;   // to its right, as long as its map reaches one metre ahead; 1 for six maps, one on each side
};

layout(std140) uniform Frame
{
    mat4 toClip;
    vec4 eye;           // position, time
    vec4 ahead;         // direction, near
    vec4 size;          // pixels, 1 / pixels
    vec4 clusters;      // scale and bias of the depth slices, far, number of lamps with haze
    vec4 ambientAbove;  // w: exposure
    vec4 ambientAround;
    vec4 ambientBelow;
    vec4 fog;           // colour, density
    vec4 groundFog;     // density, height, 1 / fade
    vec4 skyTop;        // w: stars
    vec4 skyHorizon;    // w: clouds
    vec4 moon;          // direction to it, brightness
    vec4 moonColor;
    vec4 right;         // the camera's right and up, as long as the picture is wide and high one metre ahead (half of it)
    vec4 up;
    Light lights[MOST_LIGHTS];
};

uniform sampler2DArrayShadow shadowMaps;

const float SLICES = 16.0;

// How much of the light gets through the air between the eye and a point.
float clearness(vec3 to)
{
    vec3 way = to - eye.xyz;
    float far = length(way), thick = fog.w * far;
    if (groundFog.x > 0.0)
    {
        // thick below its height, thinner and thinner above it
        float a = max(eye.y - groundFog.y, 0.0) * groundFog.z, b = max(to.y - groundFog.y, 0.0) * groundFog.z;
        float mean = abs(a - b) < 0.01 ? exp(-a) : (exp(-min(a, b)) - exp(-max(a, b))) / abs(a - b);
        thick += groundFog.x * far * mean;
    }
    return exp(-thick);
}

// The light of a lamp that arrives at a point, without shadow. Nothing here branches: a processor that draws would run both ways.
float reach(Light light, vec3 to, float far)
{
    float share = far / light.place.w;
    share *= share;
    float fade = max(1.0 - share * share, 0.0);
    float cone = clamp((dot(to, -light.beam.xyz) - light.beam.w) * light.more.x, 0.0, 1.0);
    return fade * fade / (far * far + 0.01) * cone * cone;
}

float shadow(Light light, vec3 fromLight)
{
    // a lamp that shines to all sides has six maps
    vec3 f = fromLight, a = abs(f);
    bool x = a.x > max(a.y, a.z), y = a.y > a.z;
    float ahead = x ? f.x : y ? f.y : f.z;
    float face = (x ? 0.0 : y ? 2.0 : 4.0) + (ahead > 0.0 ? 0.0 : 1.0);
    vec2 p = x ? f.yz : y ? f.zx : f.xy;

    bool around = light.side.w > 0.5;
    vec3 up = cross(light.beam.xyz, light.side.xyz);
    p = around ? p : vec2(dot(f, light.side.xyz), dot(f, up));
    float far = around ? abs(ahead) : dot(f, light.beam.xyz);
    p /= far;
    float depth = light.more.w - light.more.z / far;
    float layer = max(light.more.y, 0.0) + (around ? face : 0.0);
    float lit = texture(shadowMaps, vec4(p * 0.5 + 0.5, layer, depth));
    return light.more.y < 0.0 || max(abs(p.x), abs(p.y)) > 1.0 ? 1.0 : lit;
}
