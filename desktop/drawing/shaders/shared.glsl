// Some pictures lie side by side in one: where each begins there, and how large it is, as shares of the whole.
vec4 lookUp(sampler2D shared, vec4 part, vec2 at)
{
    vec2 edge = 0.5 / vec2(textureSize(shared, 0));
    return texture(shared, clamp(part.xy + at * part.zw, part.xy + edge, part.xy + part.zw - edge));
}
