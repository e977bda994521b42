namespace HollowHunt;

/// <summary>What the left hand does while a gun is loaded: lets go, fetches, pushes in, works the bolt. Its sounds come at the same times.</summary>
static class Loading
{
    /// <summary>From a gun to the belt of whoever holds it.</summary>
    static readonly Vector3 belt = new(-.13f, -.27f, -.17f);

    /// <summary>Around a magazine from its left, and below a grip.</summary>
    static readonly (Vector3 Fingers, Vector3 Back) around = (new(.25f, .1f, 1), new(-1, -.1f, .2f)), underGrip = (new(1, .15f, .35f), new(-.1f, -1, .1f));

    /// <summary>What a thing calls its movement when it is empty, and when at least so many rounds are missing while others are left.</summary>
    public const string FromEmpty = "Reload";
    public static string Adding(int rounds) => $"Reload {rounds}";
    /// <summary>When it is empty, and only so many are left for it.</summary>
    public static string Filling(int rounds) => $"Reload {rounds} from empty";

    /// <summary>A fresh magazine; with a round in the barrel nobody touches the bolt.</summary>
    /// <param name="rests">Where the magazine's own place is while it is in.</param>
    /// <param name="at">Where the hand takes it, and the way on which it comes out.</param>
    /// <param name="bolt">What goes back and comes again, and by how much.</param>
    /// <param name="lets">Where the hand lets it go; without it the other thumb does that.</param>
    /// <param name="below">Where the palm strikes the magazine, if it does.</param>
    public static ObjectClip[] Magazine(Drill drill, Grip holds, Vector3 rests, Vector3 at, Vector3 comesOut, string bolt, Vector3 goesBack,
        Vector3? lets = null, Vector3 below = default)
    {
        const float snaps = .045f, comesBack = .27f, travels = .22f, loose = .07f;
        var (fingers, back) = lets == null ? underGrip : around;
        var askew = Quaternion.Euler(-drill.Rocks, 0, 0);
        // hooked in, or not quite home yet
        var near = drill.Rocks > 0 ? comesOut * .16f : comesOut;
        var nearlyIn = drill.Slaps > 0 ? comesOut * loose : default;
        float belted = drill.Taken - .12f;

        Grip On(Vector3 by, bool tilted = false) => !tilted ? new(at + by, fingers, back)
            : new(rests + by + Vector3.Transform(at - rests, askew), Vector3.Transform(fingers, askew), Vector3.Transform(back, askew));
        ObjectTrack Changes(float end)
        {
            Vector3 tilt = new(-drill.Rocks, 0, 0);
            List<(float, Vector3)> way = [(0, rests), (Drill.Opens, rests), (drill.Out, rests + comesOut), (belted, rests + belt), (drill.Taken, rests + belt),
                (drill.There, rests + near), (drill.In, rests + nearlyIn)];
            if (drill.Slaps > 0) way.AddRange([(drill.Slaps, rests + nearlyIn), (drill.Slaps + .02f, rests)]);
            return new("Magazine")
            {
                Position = [.. way, (end, rests)],
                Angles = [(0, default), (Drill.Opens, default), (drill.Out, tilt), (drill.There, tilt), (drill.In, default), (end, default)]
            };
        }

        List<(float, Grip)> hand = [(0, holds), (Drill.Opens - .01f, On(default)), (drill.Out, On(comesOut, true)), (belted, On(belt, true)),
            (drill.Taken, On(belt, true)), (drill.There, On(near, true)), (drill.In, On(nearlyIn))];
        if (drill.Slaps > 0)
        {
            Grip palm = new(below, new(.3f, .1f, 1), new(0, -1, .1f));
            hand.AddRange([(drill.Slaps - .08f, palm.Moved(new(0, -.09f, 0))), (drill.Slaps, palm)]);
        }
        hand.Add((drill.Sits, hand[^1].Item2));
        float topped = drill.Sits + comesBack, opened = drill.Draws > 0 ? drill.Draws : .04f;
        List<(float, Grip)> frees = [];
        if (lets is { } side)
        {
            Grip on = new(side, around.Fingers, around.Back);
            frees = drill.Draws > 0 ? [(drill.Draws, on), (drill.Lets, on.Moved(goesBack))] : [(drill.Lets - .03f, on), (drill.Lets + .04f, on)];
        }
        return
        [
            new(FromEmpty, drill.Ends)
            {
                Tracks =
                [
                    Changes(drill.Ends), Hand([.. hand, .. frees, (MathF.Min(drill.Lets + travels, drill.Ends), holds), (drill.Ends, holds)]),
                    new(bolt)
                    {
                        Position = [(0, default), (opened, default), .. drill.Draws > 0 ? [] : ((float, Vector3)[])[(opened + snaps, goesBack)],
                            (drill.Lets, goesBack), (drill.Lets + snaps, default), (drill.Ends, default)]
                    },
                ],
            },
            new(Adding(1), topped) { Tracks = [Changes(topped), Hand([.. hand, (topped, holds)])] },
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

    /// <summary>Shell by shell as many as are missing; after those for an empty gun comes a stroke of the pump.</summary>
    /// <param name="rests">Where the piece lies that is seen as each of them, and where it is pushed in.</param>
    public static IEnumerable<ObjectClip> Shells(int capacity, Grip holds, Vector3 rests, Vector3 opening, Vector3 stroke) =>
        Enumerable.Range(1, capacity - 1).SelectMany(count => new[] { Shells(Adding(count), count, false, holds, rests, opening, stroke),
            Shells(Filling(count), count, true, holds, rests, opening, stroke) }).Append(Shells(FromEmpty, capacity, true, holds, rests, opening, stroke));

    static ObjectClip Shells(string name, int count, bool wasEmpty, Grip holds, Vector3 rests, Vector3 opening, Vector3 stroke)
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
        return new(name, seconds)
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
