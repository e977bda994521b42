namespace HollowHunt;

/// <summary>Firs that nobody sees from below. All of them share a few shapes, so that woods can be drawn at once, and have fewer boughs from afar.</summary>
static class FarFirs
{
    const int Kinds = 4;

    /// <summary>Metres that they were grown to.</summary>
    const float High = 11.5f;

    static readonly Lazy<(Mesh[] Needles, Mesh[] Snow)>[] grown = [.. Enumerable.Range(0, Kinds).Select(kind => new Lazy<(Mesh[], Mesh[])>(() =>
        (Levels(kind, false), Levels(kind, true))))];

    /// <summary>The boughs of one, which stands at the spot.</summary>
    public static void Boughs(Site at, Material needles, float height, Material snow)
    {
        var (green, white) = grown[(int)(at.Luck(5) * Kinds)].Value;
        SceneObject fir = new("Boughs") { Scale = new(height / High) };
        fir.Add(new MeshRenderer { Meshes = green, Material = needles });
        if (snow is not null) fir.Add(new MeshRenderer { Meshes = white, Material = snow });
        at.Put(fir);
    }

    static Mesh[] Levels(int kind, bool isSnow)
    {
        Mesh whole = Grow(kind, isSnow, 11, 99), less = Grow(kind, isSnow, 9, 5), least = Grow(kind, isSnow, 6, 4);
        return [whole, whole, whole, less, least];
    }

    /// <param name="rings">One above the other, each of so many boughs at <paramref name="most"/>.</param>
    static Mesh Grow(int kind, bool isSnow, int rings, int most)
    {
        const float lowest = High * .07f;
        MeshBuilder mesh = new();
        // from the top down: what is painted first hides most of the rest
        for (int i = rings - 1; i >= 0; i--)
        {
            Random chance = new(kind * 100 + i);
            float Between(float least, float greatest) => least + (greatest - least) * chance.NextSingle();
            // closer together towards the top, where they are shorter and steeper
            float share = 1 - MathF.Pow(1 - i / (float)rings, 1.25f), length = High * (.24f * MathF.Pow(1 - share, .9f) + .03f);
            int boughs = 6 + (int)(length * 3), count = Math.Min(most, boughs);
            for (int k = 0; k < count; k++)
            {
                float reach = length * Between(.7f, 1.12f), falls = reach * Between(.75f, 1) * (1 + share * .5f), wide = 3.8f / count;
                float turned = (k + Between(-.3f, .3f)) * 360 / count + i * 67, left = Edge(), right = Edge();
                Vector3 foot = new(0, float.Lerp(lowest, High * .95f, share) + falls, 0);
                if (isSnow)
                {
                    if (chance.NextSingle() > .8f) continue;

                    foot += new Vector3(0, .05f, 0);
                    reach *= Between(.5f, .9f);
                    falls *= .7f;
                    wide *= .74f;
                }
                mesh.At = Matrix4x4.CreateFromQuaternion(Quaternion.Euler(0, turned, 0)) with { Translation = foot };
                mesh.Quad(new(0, -falls * .93f, reach), new(reach * wide, -falls * .8f, reach * right), new(0, 0, reach * .04f),
                    new(-reach * wide, -falls * .8f, reach * left));

                // broad ones reach no farther from the trunk, or their shadows would fall on the others
                float Edge() => MathF.Sqrt(MathF.Max(MathF.Pow(Between(.58f, .74f), 2) + MathF.Pow(3.8f / boughs, 2) - wide * wide, .04f));
            }
        }
        return mesh.Build("Boughs");
    }
}
