layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 uv;
#ifdef SKINNED
layout(location = 4) in uvec4 bones;
layout(location = 5) in vec4 shares;
layout(std140) uniform Bones { vec4 bone[168]; vec4 wounds[20]; };
#endif
// where the thing stands: three rows of a matrix; how to get from the world to its pattern: a turn and a step
layout(location = 6) in vec4 rowX;
layout(location = 7) in vec4 rowY;
layout(location = 8) in vec4 rowZ;
layout(location = 9) in vec4 patternTurn;
layout(location = 10) in vec4 patternStep;

#include "frame.glsl"

#ifdef FROM_LAMP
uniform mat4 lampToClip;
#endif

out vec3 world;
out vec3 outward;
#ifdef TINTED
out vec4 tint;
#endif
out vec2 place;
#ifdef MOVED
out vec3 pattern;
out vec3 patternOutward;
flat out vec3 patternX;
flat out vec3 patternY;
#endif

invariant gl_Position;

#if defined(WAVES) && defined(TRANSPARENT)
uniform vec4 material[8];

// Swell of so many metres in height and length; Waves.cs has the same.
float swell(vec2 at, out vec2 slope)
{
    const vec4 trains[4] = vec4[4](vec4(0.8, 0.6, 1.0, 0.45), vec4(-0.6, 0.8, 0.62, 0.28), vec4(0.2, -0.98, 0.37, 0.17), vec4(-0.95, -0.31, 0.23, 0.1));
    float sum = 0.0;
    slope = vec2(0);
    for (int i = 0; i < 4; i++)
    {
        vec4 train = trains[i];
        float number = 6.2831853 / (max(material[5].y, 0.1) * train.z), phase = dot(train.xy, at) * number - sqrt(9.81 * number) * eye.w, high = train.w * material[5].x * 0.5;
        sum += sin(phase) * high;
        slope += train.xy * (cos(phase) * number * high);
    }
    return sum;
}
#endif

vec3 turned(vec4 q, vec3 v) { return v + 2.0 * cross(q.xyz, cross(q.xyz, v) + q.w * v); }

void main()
{
    vec4 at = vec4(position, 1);
#ifdef SKINNED
#ifdef FROM_LAMP
    // a body casts its shadow with a coarser mesh, which must not stand out from the one that is seen
    at.xyz -= normal * 0.01;
#endif
    uvec4 b = bones * 3u;
    vec4 x = bone[b.x] * shares.x + bone[b.y] * shares.y + bone[b.z] * shares.z + bone[b.w] * shares.w;
    vec4 y = bone[b.x + 1u] * shares.x + bone[b.y + 1u] * shares.y + bone[b.z + 1u] * shares.z + bone[b.w + 1u] * shares.w;
    vec4 z = bone[b.x + 2u] * shares.x + bone[b.y + 2u] * shares.y + bone[b.z + 2u] * shares.z + bone[b.w + 2u] * shares.w;
#else
    vec4 x = rowX, y = rowY, z = rowZ;
#endif
    world = vec3(dot(x, at), dot(y, at), dot(z, at));
#if defined(WAVES) && defined(TRANSPARENT)
    vec2 slope;
    world.y += swell(world.xz, slope);
#endif
#ifdef FROM_LAMP
    gl_Position = lampToClip * vec4(world, 1);
#else
    gl_Position = toClip * vec4(world, 1);
#endif
#ifdef STAINING
    // from afar depths are too coarse to tell a mark from what it lies on
    gl_Position.z -= 0.00003 * gl_Position.w;
#endif
#ifndef DEPTH_ONLY
    // a thing stretched along an axis turns its normals the other way
    vec3 scale = 1.0 / max(vec3(dot(vec3(x.x, y.x, z.x), vec3(x.x, y.x, z.x)), dot(vec3(x.y, y.y, z.y), vec3(x.y, y.y, z.y)), dot(vec3(x.z, y.z, z.z), vec3(x.z, y.z, z.z))), 1e-9);
    vec3 n = normal * scale;
    outward = normalize(vec3(dot(x.xyz, n), dot(y.xyz, n), dot(z.xyz, n)));
#if defined(WAVES) && defined(TRANSPARENT)
    outward = normalize(vec3(-slope.x, 1, -slope.y)) * sign(outward.y);
#endif
#ifdef TINTED
    tint = vec4(color.rgb * color.rgb, color.a);
#endif
    place = uv;
#if defined(SKINNED) && defined(MOVED)
    pattern = position;
    patternOutward = normal;
    patternX = vec3(x.x, y.x, z.x);
    patternY = vec3(x.y, y.y, z.y);
#elif defined(MOVED)
    pattern = turned(patternTurn, world) + patternStep.xyz;
    patternOutward = turned(patternTurn, outward);
    vec4 back = vec4(-patternTurn.xyz, patternTurn.w);
    patternX = turned(back, vec3(1, 0, 0));
    patternY = turned(back, vec3(0, 1, 0));
#endif
#endif
}
