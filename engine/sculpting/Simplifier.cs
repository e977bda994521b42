namespace Engine;

/// <summary>
/// Takes corners out of a closed mesh, those first that are missed least: where the surface is flat and its colours even, compared with
/// how fine the mesh is there. Corners never move, so each coarser mesh uses some of the corners of the finer one.
/// </summary>
sealed class Simplifier
{
    /// <summary>How much a wrong colour counts against a wrong place: one full step of colour is like so many edge lengths.</summary>
    const float ColorWeight = 1.5f;
    /// <summary>How much a wrong direction of the surface counts, which shows in how it shines.</summary>
    const float NormalWeight = .35f;

    /// <summary>For what was cut: how far the surface may move unseen, in metres. Its flat sides then need few corners, however fine the mesh was.</summary>
    readonly float unseen;
    /// <summary>What the looks of a cut thing count against that.</summary>
    const float CutColorWeight = 14;

    /// <summary>
    /// How far a triangle may turn when one of its corners goes, as a cosine, and how thin it may get. Where pieces have grown into each other
    /// nothing can go sooner or later; then it goes on less strictly, as long as nobody sees it.
    /// </summary>
    static readonly (float Turned, float Thin)[] rules = [(.5f, .12f), (.2f, .03f), (-.2f, .004f)];
    int rule;

    /// <summary>Metres that a corner may stray by the less strict rules, and those by which each has strayed.</summary>
    float mostStrayed;
    readonly float[] strayed;

    readonly Vector3[] corners;
    readonly Color[] colors;
    readonly Vector3[] normals;
    /// <summary>The planes that each corner stands for, and how fine the mesh was around it.</summary>
    readonly Planes[] planes;
    readonly float[] fineness;
    /// <summary>How much each corner matters to players, beside its shape; without end for those that stay.</summary>
    readonly float[] care;

    /// <summary>Which corner each one went into; itself while it is there.</summary>
    readonly int[] into;

    /// <summary>Only the first of them are left.</summary>
    readonly int[] triangles;
    readonly Neighbours around;
    int length, count;

    /// <summary>The sum of squared distances to many planes, weighed by their areas.</summary>
    struct Planes
    {
        double xx, xy, xz, xw, yy, yz, yw, zz, zw, ww, area;

        public void Add(Vector3 normal, Vector3 point, float size)
        {
            double x = normal.X, y = normal.Y, z = normal.Z, w = -(x * point.X + y * point.Y + z * point.Z);
            xx += x * x * size; xy += x * y * size; xz += x * z * size; xw += x * w * size;
            yy += y * y * size; yz += y * z * size; yw += y * w * size;
            zz += z * z * size; zw += z * w * size; ww += w * w * size;
            area += size;
        }

        public void Add(in Planes p)
        {
            xx += p.xx; xy += p.xy; xz += p.xz; xw += p.xw;
            yy += p.yy; yz += p.yz; yw += p.yw;
            zz += p.zz; zw += p.zw; ww += p.ww;
            area += p.area;
        }

        public readonly float MeanSquare(Vector3 p)
        {
            double x = p.X, y = p.Y, z = p.Z;
            double sum = x * (x * xx + 2 * (y * xy + z * xz + xw)) + y * (y * yy + 2 * (z * yz + yw)) + z * (z * zz + 2 * zw) + ww;
            return (float)(Math.Max(sum, 0) / area);
        }
    }

    /// <param name="unseen">Above 0 for what was cut, not kneaded.</param>
    public Simplifier(Vector3[] corners, Color[] colors, float[] care, int[] triangles, float unseen = 0)
    {
        this.unseen = unseen;
        this.care = care;
        this.corners = corners;
        this.colors = colors;
        this.triangles = [.. triangles];
        (length, count) = (triangles.Length, corners.Length);
        into = [.. Enumerable.Range(0, count)];

        planes = new Planes[corners.Length];
        fineness = new float[corners.Length];
        strayed = new float[corners.Length];
        normals = new Vector3[corners.Length];
        around = new(corners.Length, triangles);
        Parallel.For(0, corners.Length, i =>
        {
            foreach (int place in around.Places(i))
            {
                Vector3 a = corners[i], b = corners[triangles[Neighbours.Next(place)]], c = corners[triangles[Neighbours.Last(place)]];
                var across = Vector3.Cross(b - a, c - a);
                float area = across.Length();
                if (area > 1e-12f) planes[i].Add(across / area, a, area);
                normals[i] += across;
                fineness[i] += Vector3.Distance(a, b) / around[i].Length;
            }
            normals[i] = normals[i].Normalized;
        });
    }

    /// <summary>The corner that stands for this one now.</summary>
    public int StandIn(int corner)
    {
        while (into[corner] != corner) corner = into[corner] = into[into[corner]];
        return corner;
    }

    /// <summary>The triangles that are left when at most so many corners are, or as few as the shape allows.</summary>
    /// <param name="further">Goes on beyond that with what is cut, as long as nobody sees it.</param>
    /// <param name="pixel">So many metres are too few to be seen on what was kneaded.</param>
    public int[] Reduce(int most, bool further = true, float pixel = 0)
    {
        // never as before again, or whatever is smooth would pay for what can't go
        (rule, mostStrayed) = (Math.Min(rule, 1), pixel);
        further &= unseen > 0;
        var costs = new float[corners.Length];
        var keys = new float[corners.Length];
        int[] goals = new int[corners.Length], order = new int[corners.Length];
        bool[] touched = new bool[corners.Length], asked = new bool[corners.Length];
        var moved = new int[corners.Length];
        Fan fan = new();
        Array.Fill(touched, true);
        while (count > most || further)
        {
            around.Find(triangles.AsSpan(0, length));
            Parallel.For(0, (corners.Length + 255) / 256, static () => new Fan(), (part, _, own) =>
            {
                for (int i = part * 256; i < Math.Min(corners.Length, part * 256 + 256); i++)
                    if (touched[i]) (costs[i], goals[i]) = Cheapest(i, own);
                return own;
            }, static _ => { });

            // The cheapest first; each leaves those around it in peace for this turn, since their costs have changed.
            // Dear ones wait: their neighbours may be cheaper next time than what else is left now.
            int before = count, number = 0;
            float limit = count <= most ? 1 : unseen > 0 ? MathF.Max(Cheap(costs, goals), 1) : Cheap(costs, goals);
            for (int i = 0; i < corners.Length; i++)
                if (goals[i] >= 0 && costs[i] <= limit) (keys[number], order[number++]) = (costs[i], i);
            Array.Sort(keys, order, 0, number);

            (asked, touched) = (touched, asked);
            Array.Clear(touched);
            Array.Fill(moved, -1);
            foreach (int i in order.AsSpan(0, number))
            {
                if (count <= most && (!further || costs[i] > 1)) break;
                if (touched[i] || touched[goals[i]]) continue;

                touched[i] = true;
                // since it was last asked, something beyond its neighbours may have changed
                if (!asked[i] && !CanStillMove(i, goals[i], fan)) continue;

                foreach (int n in around[i]) touched[n] = true;
                moved[i] = into[i] = goals[i];
                goals[i] = -1;
                planes[moved[i]].Add(planes[i]);
                if (rule > 0) strayed[moved[i]] = MathF.Max(strayed[moved[i]], Strays(i, moved[i]));
                count--;
            }
            if (count == before)
            {
                if (count <= most || pixel == 0 || rule + 1 == rules.Length) break;

                rule++;
                Array.Fill(touched, true);
                continue;
            }

            int kept = 0;
            for (int t = 0; t < length; t += 3)
            {
                int a = Now(triangles[t]), b = Now(triangles[t + 1]), c = Now(triangles[t + 2]);
                if (a == b || b == c || c == a) continue;
                triangles[kept++] = a;
                triangles[kept++] = b;
                triangles[kept++] = c;
            }
            length = kept;

            int Now(int corner) => moved[corner] < 0 ? corner : moved[corner];
        }
        return triangles[..length];
    }

    /// <summary>About two fifths of those that can go cost less than this.</summary>
    static float Cheap(float[] costs, int[] goals)
    {
        List<float> sample = [];
        for (int i = 0, step = Math.Max(1, costs.Length / 2000); i < costs.Length; i += step)
            if (goals[i] >= 0) sample.Add(costs[i]);
        sample.Sort();
        return sample.Count > 10 ? sample[sample.Count * 2 / 5] : float.MaxValue;
    }

    /// <summary>The neighbour that can take a corner's place at the least loss; -1 when none can.</summary>
    (float Cost, int Goal) Cheapest(int corner, Fan fan)
    {
        var near = around[corner];
        if (near.IsEmpty || care[corner] == float.PositiveInfinity) return (0, -1);

        fan.Look(corner, around, triangles, corners);
        if (unseen > 0) return CheapestCut(corner, fan);

        // What the neighbours would show in its place.
        Vector3 color = default, normal = default;
        foreach (int n in near)
        {
            color += new Vector3(colors[n].R, colors[n].G, colors[n].B) / near.Length;
            normal += normals[n] / near.Length;
        }
        float look = Vector3.DistanceSquared(color, new(colors[corner].R, colors[corner].G, colors[corner].B)) * ColorWeight * ColorWeight +
            Vector3.DistanceSquared(normal, normals[corner]) * NormalWeight * NormalWeight;

        Span<float> choices = stackalloc float[near.Length];
        float size = fineness[corner] * fineness[corner];
        for (int i = 0; i < near.Length; i++)
        {
            float length = Vector3.DistanceSquared(corners[corner], corners[near[i]]);
            choices[i] = (planes[corner].MeanSquare(corners[near[i]]) + length * .0002f) / size + look;
        }
        return Best(corner, choices, [], fan);
    }

    /// <summary>For what was cut, where only what can be seen counts.</summary>
    (float Cost, int Goal) CheapestCut(int corner, Fan fan)
    {
        var near = around[corner];
        Span<float> choices = stackalloc float[near.Length];
        Span<bool> looks = stackalloc bool[near.Length];
        for (int i = 0; i < near.Length; i++) choices[i] = planes[corner].MeanSquare(corners[near[i]]) / (unseen * unseen);
        looks.Fill(true);
        return Best(corner, choices, looks, fan);
    }

    /// <summary>How much the colour at a corner's place changes, squared, when the triangles around it come together in another corner.</summary>
    float LookLost(int corner, int goal, Fan fan)
    {
        var (next, last, u, v) = fan.Under(goal, corners[goal]);
        if (next < 0) return 0;

        Color own = colors[corner], first = colors[goal], second = colors[next], third = colors[last];
        float w = 1 - u - v;
        float r = first.R * w + second.R * u + third.R * v - own.R, g = first.G * w + second.G * u + third.G * v - own.G,
            b = first.B * w + second.B * u + third.B * v - own.B;
        return r * r + g * g + b * b;
    }

    /// <summary>The cheapest choice that the surface allows.</summary>
    /// <param name="looks">Which of them still lack what is lost of the looks: only those are asked for it that would be the cheapest without.</param>
    (float Cost, int Goal) Best(int corner, Span<float> choices, Span<bool> looks, Fan fan)
    {
        var near = around[corner];
        while (true)
        {
            int best = 0;
            for (int i = 1; i < choices.Length; i++)
                if (choices[i] < choices[best]) best = i;
            if (choices[best] == float.MaxValue) return (0, -1);
            if (!looks.IsEmpty && looks[best])
            {
                choices[best] += LookLost(corner, near[best], fan) * CutColorWeight * CutColorWeight;
                looks[best] = false;
            }
            else if (CanMove(corner, near[best], fan)) return (choices[best] * care[corner], near[best]);
            else choices[best] = float.MaxValue;
        }
    }

    float Strays(int corner, int goal) => strayed[corner] + Vector3.Distance(corners[corner], corners[goal]);

    bool CanStillMove(int corner, int goal, Fan fan)
    {
        fan.Look(corner, around, triangles, corners);
        return CanMove(corner, goal, fan);
    }

    bool CanMove(int corner, int goal, Fan fan)
    {
        if (rule > 0 && Strays(corner, goal) > mostStrayed) return false;
        // Anything but two common neighbours would pinch the surface.
        if (fan.Shares(around[goal]) != 2) return false;

        var (turned, thin) = rules[rule];
        return fan.CanGo(goal, corners[goal], turned, unseen > 0 ? .01f : thin);
    }
}
