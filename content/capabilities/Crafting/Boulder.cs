namespace HollowHunt;

/// <summary>Stone as it breaks: flat faces with edges between them, and sheets of something else in it.</summary>
sealed class Boulder
{
    const int Cuts = 34;

    readonly MeshBuilder stone = new(), sheets = new();

    /// <summary>Another one beside those before.</summary>
    public Boulder Add(Vector3 middle, Vector3 size, int seed)
    {
        Random chance = new(seed);
        (Vector3 Way, float Away)[] cuts = [.. Enumerable.Range(0, Cuts).Select(_ => (Way(), .76f + chance.NextSingle() * .24f))];
        var bedded = (Way() + Vector3.UnitY * 1.5f).Normalized;
        foreach (var (way, away) in cuts)
        {
            var right = Vector3.Cross(way, MathF.Abs(way.Y) < .9f ? Vector3.UnitY : Vector3.UnitX).Normalized;
            var up = Vector3.Cross(right, way);
            var left = right * -3;
            var high = up * 3;
            var flat = way * away;
            List<Vector3> face = [flat + left - high, flat + left + high, flat - left + high, flat - left - high];
            foreach (var other in cuts)
                if (other.Way != way) face = Inside(face, other.Way, other.Away);
            Show(stone, face, way, 0);
            foreach (float deep in (float[])[-.5f, .02f, .46f])
            {
                // it comes and goes
                float thick = chance.NextSingle() * .05f - .012f;
                if (thick <= 0) continue;

                Show(sheets, Inside(Inside(face, bedded, deep + thick), -bedded, thick - deep), way, .004f);
            }
        }
        return this;

        void Show(MeshBuilder mesh, List<Vector3> face, Vector3 way, float over)
        {
            for (int i = 2; i < face.Count; i++) mesh.Quad(Place(face[0]), Place(face[i - 1]), Place(face[i]), Place(face[i]));

            Vector3 Place(Vector3 at) => middle + (at + way * over) * size / 2;
        }

        Vector3 Way()
        {
            while (true)
            {
                Vector3 way = new(Lot(), Lot(), Lot());
                if (way.Length() is > .1f and < 1) return way.Normalized;
            }
        }

        float Lot() => chance.NextSingle() * 2 - 1;
    }

    /// <summary>Seen, and firm wherever else that is said.</summary>
    public SceneObject[] Finish(Material rock, Material ore) =>
    [
        new("Stone") { new MeshRenderer { Mesh = stone.Build("Rock"), Material = rock } },
        new("Ore") { new MeshRenderer { Mesh = sheets.Build("Ore"), Material = ore } },
    ];

    /// <summary>What is left of a face behind a cut.</summary>
    static List<Vector3> Inside(List<Vector3> face, Vector3 way, float away)
    {
        List<Vector3> left = [];
        for (int i = 0; i < face.Count; i++)
        {
            var (here, next) = (face[i], face[(i + 1) % face.Count]);
            float over = Vector3.Dot(here, way) - away, then = Vector3.Dot(next, way) - away;
            if (over <= 0) left.Add(here);
            if (over < 0 != then < 0 && over != then) left.Add(Vector3.Lerp(here, next, over / (over - then)));
        }
        return left;
    }
}
