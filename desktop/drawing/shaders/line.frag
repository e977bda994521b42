// The colour of the line around a thing, and how many pixels wide it is there: 1 for eight.
uniform vec4 line;
uniform vec4 scale;
out vec4 result;

void main() { result = vec4(line.rgb, clamp(line.w * scale.x * gl_FragCoord.w, 1.5, 5.0) / 8.0); }
