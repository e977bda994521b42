// What the air between the eye and things shows: beams of lamps, and (in the opacity) the shade in corners.
in vec2 at;
out vec4 result;

#include "frame.glsl"
#include "light.glsl"

uniform sampler2D depths;

#ifdef CARD
const int steps = 8;
#else
const int steps = 4;
#endif

float distanceAt(vec2 where)
{
    float near = ahead.w, far = clusters.z, d = texture(depths, where).x * 2.0 - 1.0;
    return 2.0 * near * far / (far + near - d * (far - near));
}

vec3 placeAt(vec2 where)
{
    vec2 p = where * 2.0 - 1.0;
    return (ahead.xyz + right.xyz * p.x + up.xyz * p.y) * distanceAt(where);
}

// From where to where a way leads through the cone of light of a lamp that it begins beside, so that no step is wasted beside it.
vec2 inCone(vec3 from, vec4 beam, vec3 way, vec2 part)
{
    float edge = beam.w, along = dot(way, beam.xyz);
    if (edge < 0.05) return part;

    float front = dot(from, beam.xyz), square = edge * edge;
    float a = along * along - square, b = along * front - square * dot(way, from), c = front * front - square * dot(from, from), root = b * b - a * c;
    if (abs(a) < 1e-4) return part;
    if (root <= 0.0) return a < 0.0 ? vec2(0) : part;

    vec2 cuts = (-b + vec2(-1, 1) * sqrt(root) * sign(a)) / a;
    // between both, unless one looks along the cone; the half behind the lamp is dark
    if (a < 0.0) part = front + along * (cuts.x + cuts.y) * 0.5 > 0.0 ? vec2(max(part.x, cuts.x), min(part.y, cuts.y)) : vec2(0);
    else if (along > 0.0) part.x = max(part.x, cuts.y);
    else part.y = min(part.y, cuts.x);
    return part;
}

// Where the way through the light of the next lamp whose beam shows begins, and how long it is; 0 when there is none.
vec2 nextBeam(inout uint next, vec3 way, float far)
{
    vec2 part;
    do
    {
        vec4 place = lampPart(next, 0);
        vec3 to = place.xyz - eye.xyz;
        float middle = dot(to, way), reached = sqrt(max(place.w * place.w - dot(to, to) + middle * middle, 0.0));
        part = inCone(-to, lampPart(next, 2), way, vec2(max(middle - reached, 0.0), min(middle + reached, far)));
        part.y = next < uint(clusters.w) ? max(part.y - part.x, 0.0) : 0.0;
        next++;
    } while (part.y == 0.0 && next < uint(clusters.w));
    return part;
}

const float radius = 0.55;

// How much of a surface's light is hidden by what is seen a little beside it.
float hides(vec2 aside, vec3 here, vec3 n, float z)
{
    vec3 there = placeAt(at + aside), to = there - here;
    float way = dot(to, to);
    // slits right before the eye are in no corner with what is seen through them
    return step(0.16, dot(there, ahead.xyz)) * max(dot(to, n) - 0.003 * z - 0.01, 0.0) * inversesqrt(way + 0.0004) * clamp(1.0 - way / (radius * radius), 0.0, 1.0);
}

void main()
{
    float dither = uneven(floor(gl_FragCoord.xy));
    vec3 here = placeAt(at);

    // corners: what rises above the surface close by hides the light
    vec2 pixel = 1.5 * size.zw * 4.0;
    vec3 r = placeAt(at + vec2(pixel.x, 0)) - here, l = here - placeAt(at - vec2(pixel.x, 0));
    vec3 u = placeAt(at + vec2(0, pixel.y)) - here, d = here - placeAt(at - vec2(0, pixel.y));
    vec3 n = normalize(cross(dot(u, u) < dot(d, d) ? u : d, dot(r, r) < dot(l, l) ? r : l));
    float z = dot(here, ahead.xyz), hidden = 0.0;
    vec2 spread = min(radius / (z * vec2(length(right.xyz), length(up.xyz))) * 0.5, vec2(0.2));
    // eight places in a spiral, another way round in each pixel; one by one, since a processor takes longer for a loop
    vec2 turned = vec2(cos(dither * 2.4), sin(dither * 2.4));
    mat2 on = mat2(turned * spread, vec2(-turned.y, turned.x) * spread);
    hidden += hides(on * vec2(0.250, 0.000), here, n, z);
    hidden += hides(on * vec2(-0.319, 0.292), here, n, z);
    hidden += hides(on * vec2(0.049, -0.557), here, n, z);
    hidden += hides(on * vec2(0.402, 0.525), here, n, z);
    hidden += hides(on * vec2(-0.739, -0.131), here, n, z);
    hidden += hides(on * vec2(0.700, -0.445), here, n, z);
    hidden += hides(on * vec2(-0.234, 0.870), here, n, z);
    hidden += hides(on * vec2(-0.446, -0.859), here, n, z);
    float open = clamp(1.0 - hidden * 0.3, 0.0, 1.0);

    vec3 beams = vec3(0);
#ifdef BEAMS
    float far = length(here);
    vec3 way = here / far;
    uint next = 0u;
    vec2 part = nextBeam(next, way, far);
    do
    {
        uint id = next - 1u;
        Light lamp = Light(lampPart(id, 0), lampPart(id, 1), lampPart(id, 2), lampPart(id, 3), lampPart(id, 4), lampPart(id, 5), vec4(0), vec4(0));
        float each = part.y / float(steps), sum = 0.0;
        for (int s = 0; s < steps; s++)
        {
            vec3 fromLamp = eye.xyz + way * (part.x + (float(s) + dither) * each) - lamp.place.xyz;
            float gap = length(fromLamp);
            sum += reach(lamp, -fromLamp / gap, gap) * shadow(lamp.beam.xyz, lamp.side, int(lamp.more.y), vec2(lamp.more.z, lamp.color.w), fromLamp, vec2(0));
        }
        beams += lamp.color.rgb * lamp.more.w * sum * each;
        part = nextBeam(next, way, far);
    } while (part.y > 0.0);
#endif
    result = vec4(beams, open);
}
