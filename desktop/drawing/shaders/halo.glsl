// What shines spreads over all that lies around it: the picture in four sizes, each half as large as the one before and softer.

uniform sampler2D bloom;
uniform sampler2D halo;
uniform sampler2D wideHalo;
uniform sampler2D widestHalo;

// Between four places, so that nobody sees the squares that it is made of.
vec3 softly(sampler2D size, vec2 at)
{
    vec2 step = 0.75 / vec2(textureSize(size, 0)), back = vec2(step.x, -step.y);
    return texture(size, at + step).rgb + texture(size, at - step).rgb + texture(size, at + back).rgb + texture(size, at - back).rgb;
}

vec3 shine(vec2 at)
{
    return 0.45 * texture(bloom, at).rgb + 0.062 * softly(halo, at) + 0.034 * softly(wideHalo, at) + 0.0415 * softly(widestHalo, at);
}
