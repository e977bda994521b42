// Draws the look of one kind of surface: its tint, and where its second colour shows; then its height and how rough it is.
in vec2 at;
const int kind = KIND;
layout(location = 0) out vec4 look;
layout(location = 1) out vec4 shape;

#include "noise.glsl"

// A thin line that wanders, branches and ends, as cracks do.
float cracked(vec2 uv, float period, float width, float seed)
{
    vec2 bent = uv + 0.16 / period * (vec2(clouds(uv, period * 3.0, 5, seed), clouds(uv, period * 3.0, 5, seed + 5.0)) * 2.0 - 1.0) * 2.0;
    float there = smoothstep(0.5, 0.68, clouds(uv, 4.0, 3, seed + 9.0));
    return (1.0 - smoothstep(0.2, 1.0, stones(bent, period, seed + 13.0).y / (width * there + 1e-4))) * step(0.01, there);
}

float band(float low, float high, float x) { return smoothstep(low, high, x); }

// A flower with five petals over two leaves, as printed on wallpaper; the middle of it is at 0.
float flower(vec2 p)
{
    float far = length(p), turn = atan(p.x, p.y);
    float petals = 0.15 + 0.055 * cos(turn * 5.0), heart = band(0.035, 0.045, far) * (1.0 - band(0.055, 0.065, far));
    float vein = band(0.0, 0.07, abs(sin(turn * 2.5)));
    float found = (1.0 - band(petals - 0.012, petals, far)) * band(0.02, 0.03, far) * max(vein, 1.0 - band(0.1, 0.11, far)) - heart;
    for (int i = -1; i <= 1; i += 2)
    {
        vec2 leaf = p - vec2(float(i) * 0.13, -0.23);
        leaf = vec2(leaf.x * 0.77 - leaf.y * float(i) * 0.64, leaf.y * 0.77 + leaf.x * float(i) * 0.64);
        float wide = 0.045 * (1.0 - leaf.y * leaf.y * 70.0);
        found = max(found, (1.0 - band(wide * 0.8, wide + 1e-4, abs(leaf.x))) * step(0.0, wide) * band(0.002, 0.007, abs(leaf.x)));
    }
    return max(found, (1.0 - band(0.006, 0.012, abs(p.x))) * step(p.y, -0.15) * step(-0.36, p.y));
}

void main()
{
    vec2 uv = at;
    vec3 tint = vec3(1);
    float second = 0.0, height = 0.5, rough = 0.6;
    float grain = clouds(uv, 64.0, 3, 1.0), broad = clouds(uv, 3.0, 5, 2.0);

    if (kind == PLAIN)
    {
        tint *= 0.93 + 0.07 * grain;
        height += (grain - 0.5) * 0.05;
    }
    else if (kind == SKIN)
    {
        // fine creases and blood below them; pores are too small to be seen
        float folds = band(0.0, 0.22, abs(clouds(uv + 0.05 * broad, 14.0, 4, 4.0) - 0.5)), blood = clouds(uv, 6.0, 4, 3.0);
        height = 0.5 + 0.07 * folds + 0.1 * (grain - 0.5);
        tint *= (0.9 + 0.1 * folds) * mix(vec3(1.0, 0.84, 0.8), vec3(1), band(0.3, 0.6, blood));
        rough = 0.5 + 0.3 * grain;
    }
    else if (kind == PLASTER)
    {
        float trowel = clouds(uv + 0.02 * broad, 7.0, 4, 5.0);
        float crack = cracked(uv, 3.0, 0.016, 6.0);
        float flaked = clouds(uv, 5.0, 6, 9.0);
        // only how likely it has come off here: each wall decides for itself
        second = (flaked - 0.5) * 2.0 + 0.5;
        height = 0.6 + 0.16 * (trowel - 0.5) + 0.05 * grain - 0.12 * crack;
        tint *= 0.86 + 0.14 * trowel - 0.2 * crack - 0.12 * band(0.5, 0.75, broad);
        rough = 0.7;
    }
    else if (kind == CONCRETE || kind == WET_CONCRETE)
    {
        vec3 pits = stones(uv, 40.0, 10.0);
        float pit = (1.0 - band(0.05, 0.16, pits.x)) * step(0.82, pits.z);
        float pour = clouds(uv, 4.0, 6, 11.0), sand = lot(floor(uv * 256.0), vec2(256.0), 14.0);
        float crack = cracked(uv, 2.0, 0.01, 12.0);
        // cast in panels, the boards of the mould still to be seen
        vec2 panel = abs(fract(uv * 2.0 + 0.25) - 0.5) * 2.0;
        float joint = band(0.988, 0.994, max(panel.x, panel.y));
        float boards = noise(uv * vec2(2.0, 20.0), vec2(2.0, 20.0), 15.0);
        second = band(0.4, 0.75, broad) * 0.4;
        height = (kind == WET_CONCRETE ? 0.45 + 0.3 * pour : 0.57 + 0.06 * pour) + 0.05 * (sand - 0.5) - 0.25 * pit - 0.12 * crack - 0.2 * joint;
        tint *= 0.62 + 0.3 * pour + 0.1 * (boards - 0.5) + 0.16 * (sand - 0.5) - 0.25 * pit - 0.25 * crack - 0.3 * joint;
        rough = 0.7 + 0.25 * grain;
    }
    else if (kind == TILES)
    {
        // only the tiles: their joints are thinner than a pixel of this, so what is laid with them draws those
        vec2 p = uv * 8.0, cell = floor(p), f = p - cell;
        vec2 luck = lots(cell, vec2(8.0), 15.0), toEdge = min(f, 1.0 - f);
        float edge = min(toEdge.x, toEdge.y), ragged = clouds(uv, 48.0, 3, 16.0);
        // one in a few has lost a corner or is cracked from side to side
        vec2 corner = vec2(luck.x > 0.5 ? f.x : 1.0 - f.x, luck.y > 0.5 ? f.y : 1.0 - f.y);
        float chip = step(0.93, lot(cell, vec2(8.0), 17.0)) * (1.0 - band(0.1, 0.12, corner.x + corner.y * 0.7 + 0.12 * (ragged - 0.5)));
        float across = f.x * (luck.x - 0.5) * 3.0 + f.y - 0.5 - (luck.x - 0.5) * 1.5 + 0.5 * (luck.y - 0.5) + 0.12 * (clouds(uv, 16.0, 4, 18.0) - 0.5);
        float crack = (1.0 - band(0.0, 0.018, abs(across))) * step(0.98, lot(cell, vec2(8.0), 19.0));
        second = chip * 0.7;
        height = 0.6 + 0.08 * band(0.0, 0.035, edge) - 0.25 * chip - 0.12 * crack + 0.03 * (clouds(uv, 20.0, 3, 20.0) - 0.5);
        tint *= (0.88 + 0.12 * luck.x) * (1.0 - 0.55 * crack) * (0.97 + 0.03 * grain) * (1.0 - 0.12 * (1.0 - band(0.0, 0.06, edge)));
        rough = mix(0.14 + 0.08 * grain + 0.12 * broad * broad, 0.9, max(second, crack));
    }
    else if (kind == BRICKS)
    {
        // only the bricks, as if they were stacked without mortar
        vec2 p = uv * vec2(5.0, 16.0), cell = floor(p), f = p - cell;
        vec2 luck = lots(cell, vec2(5.0, 16.0), 18.0);
        vec2 toEdge = min(f, 1.0 - f) * vec2(0.24, 0.075);
        float edge = min(toEdge.x, toEdge.y) + 0.006 * (clouds(uv, 40.0, 3, 19.0) - 0.5);
        float face = clouds(uv, 30.0, 4, 21.0), pit = band(0.66, 0.74, clouds(uv, 56.0, 3, 20.0));
        float scorched = band(0.55, 0.8, clouds(uv + luck, 6.0, 3, 22.0));
        height = 0.25 + 0.4 * band(0.002, 0.012, edge) + 0.16 * (face - 0.5) - 0.08 * pit;
        tint *= 0.58 + 0.4 * luck.x + 0.16 * (face - 0.5) - 0.18 * pit - 0.12 * scorched;
        tint.gb *= 0.88 + 0.12 * luck.y;
        rough = 0.85;
    }
    else if (kind == WOOD || kind == PLANKS)
    {
        float boards = kind == PLANKS ? 8.0 : 1.0;
        float x = uv.x * boards, board = floor(x), f = x - board;
        vec2 luck = kind == PLANKS ? lots(vec2(board, 0), vec2(8.0), 21.0) : vec2(0.5);
        vec2 along = vec2(uv.x + luck.x * 0.37, uv.y + luck.y);
        // grain runs nearly straight, and close by its lines bend alike
        float warp = noise(along * vec2(6.0, 2.0), vec2(6.0, 2.0), 22.0);
        float rings = noise(vec2(along.x * 96.0 + warp * 7.0, along.y), vec2(96.0, 1.0), 23.0);
        float fibres = noise(vec2(along.x * 256.0 + warp * 16.0, along.y * 6.0), vec2(256.0, 6.0), 24.0);
        float nail = 0.0, rounded = 1.0;
        if (kind == PLANKS)
        {
            // every board begins at the lower edge; what is laid with them shifts each, and draws the gaps between
            float toEnd = min(uv.y, 1.0 - uv.y), toSide = min(f, 1.0 - f);
            nail = 1.0 - band(0.003, 0.0045, length(vec2((toSide - 0.2) / boards, toEnd - 0.02)));
            rounded = band(0.0, 0.02, toSide) * band(0.0, 0.003, toEnd);
        }
        second = band(0.3, 1.0, rings) * 0.4;
        height = 0.45 + 0.04 * rings + 0.08 * fibres + 0.12 * rounded - 0.12 * nail + 0.06 * (luck.x - 0.5) * f;
        tint *= (0.72 + 0.28 * luck.x) * (0.85 + 0.15 * fibres) * (1.0 - 0.7 * nail) * (0.8 + 0.2 * rounded);
        rough = 0.5 + 0.3 * fibres;
    }
    else if (kind == SAWN)
    {
        // across the trunk: rings around a heart that lies outside, with splits towards it
        vec2 heart = uv - vec2(0.5, -0.35);
        float far = length(heart) + 0.012 * (clouds(uv, 4.0, 4, 25.0) - 0.5), turn = atan(heart.x, heart.y);
        float ring = fract(far * 34.0), pores = noise(uv * 256.0, vec2(256.0), 26.0);
        float split = (1.0 - band(0.0, 0.12, abs(fract(turn * 7.0 + 0.2 * clouds(uv, 8.0, 3, 27.0)) - 0.5))) * band(0.5, 0.7, clouds(uv, 3.0, 3, 28.0));
        second = band(0.45, 1.0, ring) * 0.6;
        height = 0.5 + 0.08 * ring + 0.1 * (pores - 0.5) - 0.25 * split;
        tint *= (0.66 + 0.12 * (pores - 0.5)) * (1.0 - 0.6 * split);
        rough = 0.9;
    }
    else if (kind == METAL)
    {
        // rolled and painted: nearly smooth, with a scratch here and there
        float waves = clouds(uv, 6.0, 3, 25.0);
        vec2 bent = uv + 0.03 * vec2(broad, waves);
        float scratch = (1.0 - band(0.0, 0.1, abs(noise(bent * vec2(9.0, 60.0), vec2(9.0, 60.0), 29.0) - 0.5))) * band(0.72, 0.8, clouds(uv, 9.0, 3, 30.0));
        second = band(0.76, 0.79, clouds(uv, 11.0, 5, 31.0)) * 0.9;
        height = 0.5 + 0.06 * waves - 0.05 * second + 0.01 * grain;
        tint *= 0.94 + 0.06 * waves + 0.08 * scratch;
        rough = 0.34 + 0.06 * grain + 0.4 * second;
    }
    else if (kind == PLATES)
    {
        // four sheets, welded at their edges to each other and every half metre to a rib, between which they sink a little
        vec2 p = uv * 2.0, cell = floor(p), f = p - cell, toEdge = min(f, 1.0 - f) * 1.5;
        float edge = min(toEdge.x, toEdge.y);
        float ripples = noise(vec2((f.x + f.y) * 110.0, 0.0), vec2(220.0, 1.0), 32.0);
        float bead = (1.0 - band(0.006, 0.013, edge + 0.002 * ripples));
        vec2 rib = abs(fract(f * 3.0) - 0.5) * 2.0;
        float sunk = (1.0 - rib.x * rib.x) * (1.0 - pow(abs(f.y * 2.0 - 1.0), 6.0));
        // riveted along all edges, with rust that runs down from some of them and from the seams
        const float apart = 0.125;
        vec2 metres = f * 1.5, beside = (fract(metres / apart) - 0.5) * apart, inward = toEdge - 0.055;
        float rivet = 1.0 - band(0.011, 0.018, min(length(vec2(beside.x, inward.y)), length(vec2(inward.x, beside.y))));
        vec2 luck = lots(vec2(floor(uv.x * 3.0 / apart), cell.y), vec2(24.0, 2.0), 33.0);
        float below = 1.5 - metres.y - 0.055, most = 0.15 + 0.9 * luck.y * luck.y, streaks = noise(uv * vec2(180.0, 3.0), vec2(180.0, 3.0), 34.0);
        float run = step(0.55, luck.x) * step(0.0, below) * max(1.0 - below / most, 0.0);
        run *= 1.0 - band(0.006, 0.012 + 0.02 * luck.y, abs(beside.x + 0.01 * (streaks - 0.5)));
        second = max(run * (0.45 + 0.55 * streaks), 0.5 * rivet * luck.x);
        second = max(second, 0.6 * (1.0 - band(0.0, 0.03, edge)) * band(0.4, 0.7, clouds(uv, 16.0, 3, 35.0)));
        height = 0.5 + 0.1 * bead - 0.045 * sunk + 0.13 * rivet;
        tint *= 0.95 + 0.05 * clouds(uv, 8.0, 3, 36.0) - 0.1 * bead * ripples;
        rough = 0.36 + 0.05 * grain + 0.5 * second;
    }
    else if (kind == SAND)
    {
        vec3 grains = stones(uv, 90.0, 77.0);
        float fine = clouds(uv, 128.0, 2, 78.0), hollows = clouds(uv, 20.0, 3, 79.0);
        height = 0.5 + 0.3 * (fine - 0.5) + 0.22 * (0.42 - grains.x) + 0.35 * (hollows - 0.5);
        tint *= 0.9 + 0.2 * (fine - 0.5);
        rough = 0.9;
    }
    else if (kind == RUST)
    {
        float eaten = clouds(uv + 0.06 * clouds(uv, 9.0, 3, 32.0), 5.0, 6, 33.0), scales = clouds(uv, 30.0, 4, 34.0);
        float runs = noise(uv * vec2(32.0, 5.0), vec2(32.0, 5.0), 35.0);
        second = band(0.44, 0.54, eaten + 0.1 * (scales - 0.5) + 0.1 * (runs - 0.5));
        float lip = band(0.40, 0.44, eaten) * (1.0 - second);
        height = 0.6 + 0.1 * lip - second * (0.25 - 0.4 * scales);
        tint *= mix(0.9 + 0.1 * grain - 0.12 * lip, 0.45 + 0.75 * scales, second);
        tint.gb *= mix(vec2(1), vec2(0.82 + 0.3 * scales, 0.7 + 0.3 * scales), second);
        rough = mix(0.35 + 0.15 * grain, 0.9, second);
    }
    else if (kind == CLOTH)
    {
        // a thread is thinner than a millimetre
        vec2 p = uv * 170.0, f = abs(fract(p) - 0.5) * 2.0;
        float over = mod(floor(p.x) + floor(p.y), 2.0);
        float thread = mix(1.0 - f.x * f.x, 1.0 - f.y * f.y, over);
        float uneven = noise(uv * vec2(170.0, 6.0), vec2(170.0, 6.0), 36.0) + noise(uv * vec2(6.0, 170.0), vec2(6.0, 170.0), 37.0);
        height = 0.3 + 0.1 * thread + 0.25 * clouds(uv, 3.0, 3, 38.0);
        second = band(0.6, 0.8, broad) * 0.12;
        tint *= 0.74 + 0.14 * thread + 0.08 * uneven;
        rough = 0.95;
    }
    else if (kind == EARTH)
    {
        vec3 gravel = stones(uv, 22.0, 37.0), pebbles = stones(uv, 48.0, 38.0);
        float stone = band(0.03, 0.2, gravel.y) * step(0.6, gravel.z), small = band(0.05, 0.25, pebbles.y) * step(0.5, pebbles.z);
        float lumps = clouds(uv, 8.0, 6, 39.0);
        second = max(stone, small * 0.6) * 0.8;
        height = 0.15 + 0.5 * lumps + 0.3 * stone + 0.12 * small;
        tint *= 0.55 + 0.45 * lumps + 0.15 * stone * gravel.z + 0.1 * (grain - 0.5);
        rough = 0.9;
    }
    else if (kind == GRASS)
    {
        float best = 0.0, shade = 0.0;
        for (int i = 0; i < 3; i++)
        {
            float turn = float(i) - 1.0;
            vec2 p = uv + vec2(turn * uv.y, 0.0);
            float blades = noise(p * vec2(128.0, 14.0), vec2(128.0, 14.0), 40.0 + float(i)) * (0.7 + 0.3 * noise(p * 32.0, vec2(32.0), 44.0 + float(i)));
            if (blades > best) { best = blades; shade = lot(floor(p * vec2(128.0, 14.0)), vec2(128.0, 14.0), 48.0 + float(i)); }
        }
        second = band(0.5, 0.75, broad) * 0.7 + 0.3 * shade * shade;
        height = best * 0.8 + 0.2 * broad;
        tint *= 0.35 + 0.8 * best * (0.8 + 0.2 * shade);
        rough = 0.8;
    }
    else if (kind == HEDGE)
    {
        float top = 0.0, shade = 0.0, vein = 0.0;
        for (int i = 0; i < 4; i++)
        {
            float period = 14.0 + 4.0 * float(i);
            vec2 p = uv * period, cell = floor(p);
            for (int y = -1; y <= 1; y++)
                for (int x = -1; x <= 1; x++)
                {
                    vec2 leaf = cell + vec2(x, y), luck = lots(leaf, vec2(period), 52.0 + float(i)), other = lots(leaf, vec2(period), 60.0 + float(i));
                    vec2 to = p - leaf - 0.2 - 0.6 * luck;
                    float turn = other.x * 6.2832, s = sin(turn), c = cos(turn);
                    to = vec2(c * to.x + s * to.y, c * to.y - s * to.x);
                    float width = 0.3 * (1.0 - to.y * to.y * 2.2);
                    float inside = 1.0 - band(width * 0.85, width, abs(to.x));
                    float level = (0.35 + 0.5 * other.y + 0.12 * to.y + 0.05 * float(i)) * step(0.01, width) * inside;
                    if (level > top) { top = level; shade = luck.x; vein = 1.0 - band(0.0, 0.035, abs(to.x)); }
                }
        }
        second = shade * 0.8;
        height = top;
        tint *= 0.12 + 0.95 * top * (0.75 + 0.25 * shade) + 0.08 * vein * top;
        rough = 0.45 + 0.3 * shade;
    }
    else if (kind == BARK)
    {
        vec2 p = uv + 0.04 * vec2(clouds(uv, 5.0, 4, 70.0), 0.0);
        float ridges = abs(noise(p * vec2(20.0, 4.0), vec2(20.0, 4.0), 71.0) - 0.5) * 2.0, splits = noise(p * vec2(40.0, 16.0), vec2(40.0, 16.0), 72.0);
        height = 0.2 + 0.6 * band(0.05, 0.5, ridges) + 0.2 * splits;
        second = band(0.55, 0.7, broad) * 0.6;
        tint *= 0.3 + 0.7 * band(0.0, 0.6, ridges) * (0.7 + 0.3 * splits);
        rough = 0.9;
    }
    else if (kind == SNOW)
    {
        // drifts, ripples that the wind has left, and a crust of clods that shade each other
        float drifts = clouds(uv, 3.0, 4, 73.0), ripples = noise(vec2(uv.x * 7.0 + 2.0 * drifts, uv.y * 26.0 + 5.0 * drifts), vec2(7.0, 26.0), 77.0);
        float clods = clouds(uv, 40.0, 3, 78.0), hollow = 1.0 - band(0.25, 0.75, 0.6 * clods + 0.4 * ripples);
        height = 0.15 + 0.4 * drifts + 0.14 * ripples + 0.3 * clods + 0.06 * grain;
        tint *= (0.86 + 0.14 * drifts) * mix(vec3(1), vec3(0.66, 0.72, 0.8), hollow);
        rough = 0.55 + 0.3 * grain;
        second = step(0.985, lot(floor(uv * 512.0), vec2(512.0), 74.0));
    }
    else if (kind == WATER)
    {
        height = clouds(uv + 0.05 * broad, 5.0, 4, 75.0);
        rough = 0.04;
    }
    else if (kind == GLASS)
    {
        float smears = clouds(uv, 6.0, 5, 76.0);
        second = band(0.55, 0.8, smears) * 0.5;
        height = 0.5 + 0.03 * smears;
        rough = 0.05 + 0.3 * second;
    }

    else if (kind == DAMASK)
    {
        // every other column hangs half a flower lower; between them run two lines of leaves that meet above and below each
        vec2 p = uv * vec2(4.0, 3.0), one = fract(p) - 0.5, other = fract(p + 0.5) - 0.5;
        float net = abs(one.x) - 0.25 - 0.25 * cos(one.y * 6.2832), slant = 1.0 + 1.4 * abs(sin(one.y * 6.2832));
        float leaves = 0.012 + 0.03 * abs(sin(one.y * 6.2832 * 3.0));
        float print = max(max(flower(one), flower(other)), 1.0 - band(leaves * 0.85, leaves, abs(net) / slant));
        float faded = band(0.35, 0.7, clouds(uv, 6.0, 5, 82.0)), weave = noise(uv * vec2(300.0, 40.0), vec2(300.0, 40.0), 83.0);
        second = print * (0.55 + 0.35 * faded);
        height = 0.5 + 0.1 * print + 0.04 * (weave - 0.5);
        // its lengths are pasted edge to edge
        float seam = 1.0 - band(0.0008, 0.002, abs(fract(uv.x * 2.0 + 0.5) - 0.5) * 0.5);
        tint *= (0.86 + 0.1 * faded + 0.08 * (weave - 0.5)) * (1.0 - 0.3 * seam);
        rough = 0.8 - 0.25 * print;
    }
    else if (kind == HEWN)
    {
        // knapped: each blow left a bowl, and where two of them meet there is an edge; a lamp glints in small crystals
        vec2 bent = uv + 0.035 * vec2(broad, clouds(uv, 4.0, 4, 84.0));
        vec3 blows = stones(bent, 7.0, 85.0), chips = stones(bent, 17.0, 86.0), splinters = stones(bent, 43.0, 87.0);
        float bowls = 0.62 * blows.x * blows.x + 0.5 * chips.x * chips.x * (0.4 + 0.6 * blows.z) + 0.12 * splinters.x * splinters.x;
        float crystal = step(0.955, lot(floor(uv * 256.0), vec2(256.0), 94.0));
        height = 0.1 + bowls + 0.05 * (grain - 0.5);
        tint *= 0.7 + 0.12 * chips.z + 0.45 * bowls + 0.08 * (grain - 0.5) + 0.15 * crystal;
        // how far layers stray where they meet
        second = bowls + 0.3 * grain;
        rough = mix(0.8 - 0.25 * splinters.z, 0.2, crystal);
    }
    else if (kind == RUBBLE)
    {
        vec2 bent = uv + 0.012 * vec2(clouds(uv, 12.0, 3, 95.0), clouds(uv, 12.0, 3, 96.0));
        vec3 large = stones(bent, 7.0, 97.0), small = stones(bent, 19.0, 98.0);
        float worn = clouds(uv, 24.0, 4, 99.0), joint = 1.0 - band(0.03, 0.09, large.y + 0.06 * (worn - 0.5));
        float chip = joint * band(0.05, 0.16, small.y) * step(0.45, small.z), lichen = band(0.62, 0.68, clouds(uv, 10.0, 5, 100.0)) * (1.0 - joint);
        height = 0.2 + 0.5 * band(0.0, 0.3, large.y) * (1.0 - joint) + 0.2 * (worn - 0.5) + 0.12 * chip + 0.12 * large.z * (1.0 - joint);
        second = joint * (1.0 - chip) * 0.9;
        tint *= mix(0.5 + 0.5 * large.z, 0.9, joint) * (0.75 + 0.5 * worn * worn) * (1.0 - 0.4 * (1.0 - band(0.0, 0.05, abs(large.y - 0.06))));
        tint *= mix(vec3(1), vec3(1.15, 1.1, 0.86), lichen);
        rough = 0.85;
    }

    look = vec4(clamp(tint, 0.0, 1.0), clamp(second, 0.0, 1.0));
    shape = vec4(clamp(height, 0.0, 1.0), clamp(rough, 0.0, 1.0), 0, 1);
}
