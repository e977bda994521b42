namespace HollowHunt;

/// <summary>What the left hand does while a gun is loaded: lets go, fetches, pushes in, works the bolt. Its sounds come at the same times.</summary>
static class Loading
{
    /// <summary>From a gun to the belt of whoever holds it.</summary>
    static readonly Vector3 belt = new(-.13f, -.27f, -.17f);

    /// <summary>Around a magazine from its left, and below a grip.</summary>
    static readonly (Vector3 Fingers, Vector3 Back) around = (new(.25f, .1f, 1), new(-1, -.1f, .2f)), below = (new(1, .15f, .35f), new(-.1f, -1, .1f));

    /// <summary>What a thing calls its movement when it is empty, and when at least so many rounds are missing while others are left.</summary>
    public const string FromEmpty = "Reload";
    public static string Adding(int rounds) => $"Reload {rounds}";

    /// <summary>A fresh magazine; with a round in the barrel nobody touches the bolt.</summary>
    /// <param name="rests">Where the magazine's own place is while it is in.</param>
    /// <param name="at">Where the hand takes it, and the way on which it comes out.</param>
    /// <param name="bolt">What goes back at last and comes again, and by how much.</param>
    /// <param name="lets">Where the hand lets it go, and how far it draws it; without it the other thumb does that.</param>
    public static ObjectClip[] Magazine(float seconds, Grip holds, Vector3 rests, Vector3 at, Vector3 comesOut, string bolt, Vector3 goesBack,
        (Vector3 At, float Draws)? lets = null)
    {
        const float isIn = 1.02f, comesBack = .3f;
        var (fingers, back) = lets == null ? below : around;
        Grip On(Vector3 by) => new(at + by, fingers, back);
        Grip OnBolt(float share) => lets is { } side ? new(side.At + goesBack * share * side.Draws, around.Fingers, around.Back) : holds;
        ObjectTrack Changes(float end) => new("Magazine")
        {
            Position = [(0, rests), (.14f, rests), (.25f, rests + comesOut), (.47f, rests + belt), (.6f, rests + belt), (.84f, rests + comesOut),
                (.95f, rests), (end, rests)]
        };
        (float, Grip)[] fetches = [(0, holds), (.13f, On(default)), (.25f, On(comesOut)), (.47f, On(belt)), (.6f, On(belt)), (.84f, On(comesOut)),
            (.95f, On(default)), (isIn, On(default))];
        return
        [
            new(FromEmpty, seconds)
            {
                Tracks =
                [
                    Changes(seconds), Hand([.. fetches, (1.2f, OnBolt(0)), (1.34f, OnBolt(1)), (1.4f, OnBolt(1)), (seconds, holds)]),
                    new(bolt) { Position = [(0, default), (1.22f, default), (1.34f, goesBack), (1.39f, goesBack), (1.43f, default), (seconds, default)] },
                ],
            },
            new(Adding(1), isIn + comesBack) { Tracks = [Changes(isIn + comesBack), Hand([.. fetches, (isIn + comesBack, holds)])] },
        ];
    }

    /// <summary>Where the hand is, and when.</summary>
    public static ObjectTrack Hand(params (float Time, Grip Grip)[] way)
    {
        var angles = new (float, Vector3)[way.Length];
        var last = way[0].Grip.Turn.Angles;
        for (int i = 0; i < way.Length; i++)
        {
            // of the two ways to say a turn the nearer one, or the hand would spin on its way
            var one = way[i].Grip.Turn.Angles;
            Vector3 first = Near(one, last), other = Near(new(180 - one.X, one.Y + 180, one.Z + 180), last);
            last = Vector3.Distance(first, last) <= Vector3.Distance(other, last) ? first : other;
            angles[i] = (way[i].Time, last);
        }
        return new("Left hand") { Position = [.. way.Select(key => (key.Time, key.Grip.Wrist))], Angles = angles };
    }

    static Vector3 Near(Vector3 angles, Vector3 to)
    {
        for (int i = 0; i < 3; i++) angles[i] += MathF.Round((to[i] - angles[i]) / 360) * 360;
        return angles;
    }

    /// <summary>Shell by shell as many as are missing; into an empty gun all, and a stroke of the pump.</summary>
    /// <param name="rests">Where the piece lies that is seen as each of them, and where it is pushed in.</param>
    public static IEnumerable<ObjectClip> Shells(int capacity, Grip holds, Vector3 rests, Vector3 opening, Vector3 stroke) =>
        Enumerable.Range(1, capacity).Select(count => Shells(count, count == capacity, holds, rests, opening, stroke));

    static ObjectClip Shells(int count, bool wasEmpty, Grip holds, Vector3 rests, Vector3 opening, Vector3 stroke)
    {
        const float each = Gunfire.EachShell, fetched = .19f, there = .32f, inside = .4f, pumps = .14f, snap = .0001f;
        float end = count * each + .08f, seconds = end + (wasEmpty ? .5f : .15f);
        Vector3 pocket = opening + new Vector3(-.1f, -.25f, -.14f), before = opening + new Vector3(0, -.05f, -.03f), away = rests;
        Grip With(Vector3 shell) => new(shell + new Vector3(-.004f, -.022f, -.02f), new(.5f, .35f, 1), new(-.3f, -1, .3f));
        List<(float, Vector3)> shells = [(0, default)];
        List<(float, Grip)> hand = [(0, holds)];
        for (int i = 0; i < count; i++)
        {
            float from = i * each;
            // back in its place it can't be seen, and is the next one; no frame meets it on the way there
            shells.AddRange([(from + fetched - snap, default), (from + fetched, pocket - away), (from + there, before - away), (from + inside, opening - away),
                (from + inside + snap, default)]);
            hand.AddRange([(from + fetched, With(pocket)), (from + there, With(before)), (from + inside, With(opening))]);
        }
        if (wasEmpty) hand.AddRange([(end + .05f, holds), (end + .05f + pumps, holds.Moved(stroke)), (end + .05f + pumps * 2, holds)]);
        hand.Add((seconds, holds));
        return new(wasEmpty ? FromEmpty : Adding(count), seconds)
        {
            Tracks =
            [
                new("Shell") { Position = [.. shells] }, Hand([.. hand]),
                .. from piece in wasEmpty ? new[] { "Pump", "Bolt" } : []
                   select new ObjectTrack(piece)
                   {
                       Position = [(0, default), (end + .05f, default), (end + .05f + pumps, stroke), (end + .05f + pumps * 2, default), (seconds, default)]
                   },
            ],
        };
    }
}
