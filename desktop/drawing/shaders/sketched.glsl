// What is noted of a body, in place of what its corners would tell: see PlacedBodies.Pixels.cs.

uniform usamplerBuffer notes;

flat in int first;

vec3 world, outward, pattern, patternOutward, patternX, patternY;
vec4 tint;
vec2 place;
uvec4 noted, more;

vec2 shares(uint both) { return vec2(both & 65535u, both >> 16) / 65535.0; }
vec3 parted(uint way) { return (vec3(way & 1023u, way >> 10 & 1023u, way >> 20) - 511.5) / 255.0; }

// To be called before anything else: it tells whose material this is.
void look()
{
    ivec2 at = ivec2(gl_FragCoord.xy) & 7;
    int pixel = (first + at.x + at.y * 8) * 2;
    noted = texelFetch(notes, pixel);
    more = texelFetch(notes, pixel + 1);
    paint = int(noted.y >> 24) * BODY_VALUES;
}

// Whether the four pixels that share their lamps lie on surfaces apart from each other.
bool recall()
{
    // it is less than 0 beside the body, where a pixel helps those that lie on it
    float depth = abs(uintBitsToFloat(noted.x));
    vec2 seen = gl_FragCoord.xy * size.zw * 2.0 - 1.0;
    world = eye.xyz + (ahead.xyz + right.xyz * seen.x + up.xyz * seen.y) * depth;
    vec2 folded = vec2(noted.y & 4095u, noted.y >> 12 & 4095u) / 2047.5 - 1.0;
    outward = vec3(folded, 1.0 - abs(folded.x) - abs(folded.y));
    float under = max(-outward.z, 0.0);
    outward = normalize(outward - vec3(outward.x < 0.0 ? -under : under, outward.y < 0.0 ? -under : under, 0));
    pattern = vec3(noted.z & 0xfffffu, noted.w & 0xfffffu, noted.z >> 20 | (noted.w >> 20) << 12) / 32768.0 - 16.0;
    patternX = parted(more.x);
    patternY = parted(more.y);
    patternOutward = vec3(dot(outward, patternX), dot(outward, patternY), dot(outward, normalize(cross(patternX, patternY))) * length(patternX));
    tint = vec4(more.z & 255u, more.z >> 8 & 255u, more.z >> 16 & 255u, more.z >> 24) / 255.0;
    tint.rgb *= tint.rgb;
    place = shares(more.w) * vec2(8, 16) - vec2(4, 0);

    float apart = abs(ACROSS(depth)) + abs(UP(depth)) > 0.03 + 0.02 * depth ? 1.0 : 0.0;
    apart += abs(ACROSS(apart));
    apart += abs(UP(apart));
    return apart > 0.0;
}
