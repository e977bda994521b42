// For a picture without air: only the glare.
in vec2 at;
out vec4 result;
uniform sampler2D bloom;
uniform float glare;

void main() { result = vec4(texture(bloom, at).rgb * glare, 1.0 - glare); }
