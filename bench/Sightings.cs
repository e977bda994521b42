namespace HollowHunt.Bench;

/// <summary>How much of the hunters somebody sees through his own eyes.</summary>
sealed class Sightings(List<playerController> hunters)
{
    /// <summary>Seconds before the end in which it is told how long the killer was seen.</summary>
    const float Last = 10;

    /// <summary>Metres from which on one is a shadow among others.</summary>
    const float Far = 45;

    static readonly Vector3 breast = new(0, 1.2f, 0), crown = new(0, 1.7f, 0);

    readonly Dictionary<playerController, List<(float When, float Height)>> seen = hunters.ToDictionary(h => h, _ => new List<(float, float)>());

    /// <summary>Seconds without a sight of anybody after which the next is another one.</summary>
    const float Apart = 4;

    /// <summary>Seconds for which something stood before one who then comes into sight, and how often that happened. Whoever looks back and forth at
    /// the same one, or sees him pass behind a post, sees him once.</summary>
    const float Gone = 2;
    public int Comings { get; private set; }

    /// <summary>Metres from which on one who comes into sight is no pursuer at a corner but somebody who goes about, and how often that happened.</summary>
    const float Away = 15;
    public int Passings { get; private set; }

    /// <summary>Seconds in which any of them was seen, from the beginning, and how many sights that were.</summary>
    public float Any { get; private set; }
    public int Sights { get; private set; }

    /// <summary>When the first of them was.</summary>
    public float First { get; private set; } = float.PositiveInfinity;

    /// <summary>The most seconds of the hunt for which nobody was seen.</summary>
    public float Quiet { get; private set; }

    /// <summary>When nothing last stood before those who have been seen.</summary>
    readonly Dictionary<playerController, float> inTheOpen = [];

    float lastSight = float.NegativeInfinity;

    public void Look(Camera eyes, float now, float frame)
    {
        bool any = false;
        foreach (var hunter in hunters)
        {
            var feet = hunter.Transform.Position;
            var at = eyes.Transform.Position;
            if (Vector3.Distance(at, feet) > Far || Engine.Physics.Line(at, feet + breast, GameLayers.Ground, triggers: false)) continue;

            bool isNew = !inTheOpen.TryGetValue(hunter, out float before) || now > before + Gone;
            if (!isNew) inTheOpen[hunter] = now;
            if (HeightOf(eyes, feet) is not (> 0 and var height)) continue;

            any = true;
            if (isNew) Comings++;
            if (isNew && Vector3.Distance(at, feet) > Away) Passings++;
            inTheOpen[hunter] = now;
            seen[hunter].Add((now, height));
        }
        Quiet = MathF.Max(Quiet, now - MathF.Max(lastSight, 0));
        if (!any) return;

        Any += frame;
        First = MathF.Min(First, now);
        if (now > lastSight + Apart) Sights++;
        lastSight = now;
    }

    /// <returns>For how many of the last seconds the killer was seen, the most of the picture's height that it filled then, and how long before the end it
    /// was seen for the first time.</returns>
    public (float Long, float Large, float Early) Of(playerController killer, float end, float frame)
    {
        if (killer == null || seen[killer] is not { Count: > 0 } moments) return default;

        var last = moments.FindAll(m => m.When > end - Last);
        return (last.Count * frame, last.Count == 0 ? 0 : last.Max(m => m.Height), end - moments[0].When);
    }

    static float HeightOf(Camera eyes, Vector3 feet)
    {
        var middle = eyes.WorldToViewport(feet + breast);
        var top = eyes.WorldToViewport(feet + crown);
        var bottom = eyes.WorldToViewport(feet);
        return middle is { X: > 0 and < 1, Y: > -.2f and < 1.2f, Z: > 0 } ? Math.Clamp(top.Y, 0, 1) - Math.Clamp(bottom.Y, 0, 1) : 0;
    }
}
