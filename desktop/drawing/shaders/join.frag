// Joins a picture with those before it: each is drawn a part of a pixel beside the last, so that together they show what is thinner than a pixel.
in vec2 at;
out vec4 result;

#include "frame.glsl"

uniform sampler2D picture;
uniform sampler2D depths;
uniform sampler2D before;
uniform mat4 earlier; // how the picture before was seen

#ifdef WORN
uniform sampler2D stains;

// How much nearer a place is than the middle between those beside it, in the numbers of "depths".
float bent(float here, vec2 x, vec2 y)
{
    return max(texture(depths, at - x).x + texture(depths, at + x).x, texture(depths, at - y).x + texture(depths, at + y).x) * 0.5 - here;
}
#endif

void main()
{
    vec2 x = vec2(size.z, 0), y = vec2(0, size.w);
    float here = texture(depths, at).x, l = texture(depths, at - x).x, r = texture(depths, at + x).x, u = texture(depths, at + y).x, d = texture(depths, at - y).x;
    float near = ahead.w, far = clusters.z;
    // an edge moves with what stands before the rest
    float nearest = min(min(here, min(l, r)), min(u, d)) * 2.0 - 1.0, away = 2.0 * near * far / (far + near - nearest * (far - near));
    vec2 p = at * 2.0 - 1.0;
    vec4 was = earlier * vec4(eye.xyz + (ahead.xyz + right.xyz * p.x + up.xyz * p.y) * away, 1);
    vec2 from = was.xy / max(was.w, 0.001) * 0.5 + 0.5;
    bool known = was.w > 0.001 && from == clamp(from, vec2(0), vec2(1));

    vec4 now = texture(picture, at);
#ifdef WORN
    // an edge that sticks out is worn and catches light, as wide as a finger's tip and here more than there: what is seen bends towards the eye
    float metres = 2.0 * near * far / (far + near - (here * 2.0 - 1.0) * (far - near)), pixel = 2.0 * size.w * length(up.xyz) * metres;
    float wide = clamp(0.012 / pixel, 1.0, 5.0), steep = (far - near) / (near * far) * metres * metres / (wide * pixel), edge = bent(here, x * wide, y * wide) * steep;
    // painted lines and labels are too thin to have one: seen more widely, they bend nothing
    edge = min(edge, bent(here, x * wide * 4.0, y * wide * 4.0) * steep * 0.5);
    vec3 place = eye.xyz + (ahead.xyz + right.xyz * p.x + up.xyz * p.y) * metres;
    float rubbed = smoothstep(0.25, 0.6, texture(stains, place.xz * 1.3 + place.yy * vec2(0.9, 1.7)).x);
    edge = smoothstep(0.25, 0.8, edge) * (1.0 - smoothstep(1.5, 3.0, edge)) * (0.25 + 0.75 * rubbed);
    // not bodies, whose faces would be washed out
    now.rgb *= 1.0 + edge * step(0.995, now.a) * clamp(1.2 - metres * 0.12, 0.0, 1.0);
#endif
    // what is no longer there can't look like anything around the pixel
    vec3 sum = now.rgb, squares = now.rgb * now.rgb;
    float body = now.a;
    for (int i = 0; i < 8; i++)
    {
        int k = i < 4 ? i : i + 1;
        vec4 c = texture(picture, at + vec2(k % 3 - 1, k / 3 - 1) * size.zw);
        sum += c.rgb;
        squares += c.rgb * c.rgb;
        body = min(body, c.a);
    }
    vec3 mean = sum / 9.0, spread = sqrt(max(squares / 9.0 - mean * mean, 0.0)) * 1.25;
    vec3 old = texture(before, from).rgb, likely = clamp(old, min(mean - spread, now.rgb), max(mean + spread, now.rgb));
    float share = known ? 0.1 + 0.08 * clamp(length((from - at) * size.xy) * 0.1, 0.0, 1.0) : 1.0;
    // nobody knows where a part of a body was before, and eyes must not be smeared away
    share = body < 0.995 ? max(share, 0.6) : share;

    // bright sparks count less, or they would flicker
    vec2 weight = vec2(share, 1.0 - share) / (1.0 + vec2(dot(now.rgb, vec3(0.4)), dot(likely, vec3(0.4))));
    result = vec4((now.rgb * weight.x + likely * weight.y) / (weight.x + weight.y), now.a);
}
