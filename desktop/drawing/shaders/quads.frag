in vec2 at;
in vec4 tint;
uniform sampler2D picture;
uniform vec4 screen; // 1 / pixels of what lies behind, if it is shown
out vec4 result;

void main()
{
#ifdef FROSTED
    result = vec4(texture(picture, gl_FragCoord.xy * screen.xy).rgb * tint.rgb, tint.a);
#else
    result = texture(picture, at) * tint;
#ifdef IN_WORLD
    // among amounts of light dark letters would be thinner than on the screen
    result.a = mix(1. - (1. - result.a) * (1. - result.a), result.a, dot(result.rgb, vec3(1. / 3.)));
    result.rgb *= result.rgb;
#endif
#endif
}
