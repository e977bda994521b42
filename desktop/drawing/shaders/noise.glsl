// Noise that comes round again after a whole number of cells, so that its pictures can be laid side by side.

uvec2 scramble(uvec2 v)
{
    v = v * 1664525u + 1013904223u;
    v.x += v.y * 1664525u;
    v.y += v.x * 1664525u;
    v ^= v >> 16u;
    v.x += v.y * 1664525u;
    v.y += v.x * 1664525u;
    return v ^ v >> 16u;
}

// Two numbers from 0 to 1 for a cell.
vec2 lots(vec2 cell, vec2 period, float seed)
{
    cell = mod(cell, period);
    return vec2(scramble(uvec2(cell) + uint(seed) * 7919u) >> 8u) / 16777215.0;
}

float lot(vec2 cell, vec2 period, float seed) { return lots(cell, period, seed).x; }

// From 0 to 1, smooth.
float noise(vec2 p, vec2 period, float seed)
{
    vec2 cell = floor(p), f = p - cell;
    f = f * f * f * (f * (f * 6.0 - 15.0) + 10.0);
    return mix(mix(lot(cell, period, seed), lot(cell + vec2(1, 0), period, seed), f.x),
        mix(lot(cell + vec2(0, 1), period, seed), lot(cell + vec2(1, 1), period, seed), f.x), f.y);
}

// Rough at all sizes, from 0 to 1; each octave has half the size and half the weight.
float clouds(vec2 uv, float period, int octaves, float seed)
{
    float sum = 0.0, weight = 0.5, all = 0.0;
    for (int i = 0; i < octaves; i++)
    {
        sum += noise(uv * period, vec2(period), seed + float(i)) * weight;
        all += weight;
        weight *= 0.5;
        period *= 2.0;
    }
    return sum / all;
}

// Scattered stones: the distance to the nearest middle, the distance to the border with the next, and the stone's own lot.
vec3 stones(vec2 uv, float period, float seed)
{
    vec2 p = uv * period, cell = floor(p);
    vec2 nearest = vec2(0), way = vec2(9);
    float best = 99.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 at = cell + vec2(x, y), to = at + 0.15 + 0.7 * lots(at, vec2(period), seed) - p;
            float d = dot(to, to);
            if (d < best) { best = d; nearest = at; way = to; }
        }
    float border = 9.0;
    for (int y = -2; y <= 2; y++)
        for (int x = -2; x <= 2; x++)
        {
            vec2 at = nearest + vec2(x, y), to = at + 0.15 + 0.7 * lots(at, vec2(period), seed) - p;
            if (dot(to - way, to - way) > 1e-5) border = min(border, dot(0.5 * (to + way), normalize(to - way)));
        }
    return vec3(sqrt(best), border, lot(nearest, vec2(period), seed + 31.0));
}
