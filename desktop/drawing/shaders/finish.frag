// From light to what a screen can show.
in vec2 at;
flat in float sensitivity;
out vec4 result;

uniform sampler2D picture;
uniform sampler2D air;
uniform sampler2D shape;
flat in vec4 effect[5];

#define TIME effect[0].w
#define AIR vec2(effect[0].z, effect[3].x) // how much of its picture it takes, and the middle of its last row there
#define TINT effect[1].rgb
#define SATURATION effect[1].w
#define FADE effect[2]
#define NOISE effect[3].y
#define VIGNETTE effect[3].z
#define SPLIT effect[3].w
#define BLOCKS effect[4].xy

#ifdef SMOOTH
float bright(vec3 c)
{
    float light = dot(c, vec3(0.3, 0.59, 0.11)) * sensitivity;
    return sqrt(light / (1.0 + light));
}

// Where brightness jumps, mixes along the edge instead of across it.
vec3 smoothed(vec2 where, vec3 here)
{
    vec2 pixel = 1.0 / vec2(textureSize(picture, 0));
    float a = bright(texture(picture, where - pixel).rgb), b = bright(texture(picture, where + vec2(pixel.x, -pixel.y)).rgb);
    float c = bright(texture(picture, where + vec2(-pixel.x, pixel.y)).rgb), d = bright(texture(picture, where + pixel).rgb), m = bright(here);
    float least = min(m, min(min(a, b), min(c, d))), most = max(m, max(max(a, b), max(c, d)));
    vec2 way = vec2(c + d - a - b, a + c - b - d);
    way /= max(min(abs(way.x), abs(way.y)) + (a + b + c + d) * 0.03, 0.004);
    way = clamp(way, -6.0, 6.0) * pixel;
    vec3 near = 0.5 * (texture(picture, where - way / 6.0).rgb + texture(picture, where + way / 6.0).rgb);
    vec3 far = 0.5 * near + 0.25 * (texture(picture, where - way * 0.5).rgb + texture(picture, where + way * 0.5).rgb);
    float mixed = bright(far);
    vec3 result = mixed < least || mixed > most ? near : far;
    return most - least < max(0.03, most * 0.1) ? here : result;
}
#endif

void main()
{
    vec2 where = at, off = at - 0.5;
#ifdef SPECIAL
    where = BLOCKS.x > 0.0 ? (floor(where * BLOCKS) + 0.5) / BLOCKS : where;
#endif
    vec4 seen = texture(picture, where);
    vec3 color = seen.rgb;
#ifdef SMOOTH
    color = smoothed(where, color);
#endif
#ifdef SPECIAL
    vec2 shift = off * SPLIT * 0.03;
    color.r = texture(picture, where + shift).r;
    color.b = texture(picture, where - shift).b;
#endif
    vec4 between = texture(air, vec2(where.x, min(where.y * AIR.x, AIR.y)));
    color = color * between.a + between.rgb;
    color *= sensitivity * (1.0 - VIGNETTE * min(dot(off, off) * 2.0, 1.0));

    // a film's curve, deep shadows and soft highlights, with the screen's own in it
    color = max(color - 0.002, 0.0);
    color = color * (6.2 * color + 0.5) / (color * (6.2 * color + 1.7) + 0.06);

    float grey = dot(color, vec3(0.3, 0.59, 0.11));
#ifdef TINTED
    color = mix(vec3(grey), color, SATURATION) * TINT;
#endif

    // grain: strongest in the dark, and just enough elsewhere to hide steps between shades
    float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy + TIME, vec2(0.06711056, 0.00583715)))) - 0.5;
#ifdef SPECIAL
    if (BLOCKS.x > 0.0) color *= textureLod(shape, fract(at * BLOCKS), 0.0).rgb;
    // a picture with bad reception has no pattern at all
    uvec2 p = uvec2(gl_FragCoord.xy) * uvec2(1664525u, 22695477u) + uint(TIME * 977.0);
    uint lot = (p.x ^ p.y >> 7u) * 2246822519u;
    lot = (lot ^ lot >> 15u) * 3266489917u;
    color += (float(lot >> 16u) / 65535.0 - 0.5) * NOISE * NOISE * 0.5;
#endif
    color += grain * (0.01 + 0.05 * NOISE * (1.0 - grey));
#ifdef TINTED
    color = mix(color, FADE.rgb, FADE.a);
#endif
    result = vec4(color, seen.a);
}
