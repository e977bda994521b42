using static Engine.Shape;

namespace HollowHunt;

/// <summary>Where somebody lay, a line of salt was left, and the wallpaper came off within it. One morning he lay on the wall.</summary>
public static class Damp
{
    static readonly Skeleton bones = new("The Damp",
    [
        new("Hips", null, new(0, 1, 0), new(0, 1.2f, 0)), new("Chest", "Hips", new(0, 1.12f, .01f), new(0, 1.5f, .02f)),
        new("Head", "Chest", new(0, 1.6f, .02f), new(0, 1.98f, .02f)), new("Jaw", "Head", new(0, 1.72f, .03f), new(0, 1.62f, .1f)),
        new("Left Arm", "Chest", new(-.2f, 1.46f, .01f)), new("Left Forearm", "Left Arm", new(-.54f, 1.53f, .02f)),
        new("Left Hand", "Left Forearm", new(-.7f, 1.84f, .03f), new(-.74f, 1.95f, .03f)),
        new("Left Thigh", "Hips", new(-.11f, .94f, 0)), new("Left Shin", "Left Thigh", new(-.2f, .57f, .01f), new(-.2f, .2f, 0)),
    ]);

    /// <summary>Where its head is, seen from its chest.</summary>
    static Vector3 Neck => new(0, .48f, .01f);

    /// <summary>Both arms down, as he fell; it swims with them, for that is what walls are to it.</summary>
    static ObjectTrack[] Swims(float seconds, float far)
    {
        return [Turns("Left Arm", 46), Turns("Right Arm", -84), Turns("Left Forearm", 62, -.6f), Turns("Right Forearm", -36, -1),
            Turns("Left Thigh", -4, .4f),
            Turns("Right Thigh", 34, -.4f), Turns("Right Shin", -62, .6f), Turns("Head", 14, -.3f)];

        ObjectTrack Turns(string bone, float degrees, float share = 1) => new(bone)
        {
            Angles = [(0, new(0, 0, degrees + far * share)), (seconds / 2, new(0, 0, degrees - far * share)), (seconds, new(0, 0, degrees + far * share))]
        };
    }

    static readonly Beast beast = new("The Damp")
    {
        Skeleton = bones, Weight = 20, Support = Support.Air, Form = new Seeps(.9f, 2.6f), Legs = static () => new() { Legs = [] },
        Stand = new ObjectClip("Spread", 2.4f) { Loops = true, Tracks = Swims(2.4f, 16) }.On(bones),
        Greet = new ObjectClip("Press Out", 1.8f)
        {
            Tracks = [new("Head") { Position = [(0, Neck), (.5f, Neck + new Vector3(0, 0, .12f)), (1.4f, Neck + new Vector3(0, 0, .12f)), (1.8f, Neck)] },
                .. Reaches(1.8f, 50)],
        }.On(bones),
        Attack = new ObjectClip("Reach Out", .8f) { Tracks = [.. Reaches(.8f, 84)] }.On(bones),
        Shape = Stain,
    };

    static IEnumerable<ObjectTrack> Reaches(float seconds, float degrees) =>
        from side in (int[])[-1, 1]
        select new ObjectTrack($"{(side < 0 ? "Left" : "Right")} Arm")
        {
            Angles = [(0, new(0, 0, side * -46)), (seconds * .35f, new(0, side * -degrees, side * -30)), (seconds * .7f, new(0, side * -degrees, side * -30)),
                (seconds, new(0, 0, side * -46))]
        };

    static void Stain(Sculpture body)
    {
        // where it was wet again, the line is gone
        Clay salt = new(new(.74f, .77f, .68f)) { Blend = .012f, Glow = .26f, Relief = .007f, Grain = new(.014f), Spots = new(.13f, .15f, .11f, .97f),
            SpotSize = .15f };
        Clay plaster = new(new(.29f, .32f, .26f)) { Blend = .012f, Wet = .3f, Relief = .004f, Grain = new(.03f), Folds = .5f,
            Spots = new(.08f, .085f, .06f, .85f), SpotSize = .2f };
        // the line lies flat on the wall, and what is in it stands out
        Man(body, salt, .024f, .02f);
        Man(body, plaster, 0, .036f);
        Runs(body, salt, .013f, .014f);
        Runs(body, plaster with { Color = new(.2f, .22f, .17f), Wet = .7f, Relief = 0 }, 0, .022f);
        Paper(body);
        Face(body.At("Head"), plaster);
    }

    static void Man(Sculpture body, Clay clay, float more, float high)
    {
        Shape Flat(Vector3 from, Vector3 to, float thick, float thin) => Limb(from, to, thick + more, thin + more).Wide(1, high / (thick + more));

        body.At("Chest").Add(clay, Flat(new(0, .04f, 0), new(0, .27f, 0), .15f, .19f), Flat(new(-.14f, .34f, 0), new(.14f, .34f, 0), .09f, .09f),
            Flat(new(0, .34f, 0), new(0, .52f, 0), .065f, .06f));
        body.At("Hips").Add(clay, Flat(new(0, -.02f, 0), new(0, .16f, 0), .165f, .14f));
        body.At("Head").Add(clay, Ball(new(0, .17f, 0), new Vector3(.165f + more, .205f + more, high * 1.6f)));
        body.BothSides(side =>
        {
            foreach (var (bone, from, to) in (ReadOnlySpan<(string, float, float)>)[("Left Arm", .07f, .055f), ("Left Forearm", .055f, .04f),
                ("Left Thigh", .105f, .075f), ("Left Shin", .075f, .06f)])
                side.At(bone).Add(clay, Hold.Bends, Flat(default, side.At(bone).Tip(bone) * (bone == "Left Shin" ? .5f : 1), from, to));
            var hand = side.At("Left Hand");
            hand.Add(clay, Ball(new(-.01f, .04f, 0), new Vector3(.06f + more, .07f + more, high)));
            for (int i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos((i * 27 - 66) * Maths.Radians);
                float far = i == 4 ? .15f : .25f;
                hand.Add(clay, Flat(new(sin * .03f, .04f + cos * .03f, 0), new(sin * far, .05f + cos * far, 0), .022f, .012f));
            }
            // it has no feet: there it ran down the wall
            var shin = side.At("Left Shin");
            for (int i = 0; i < 5; i++)
            {
                float x = (i - 2) * .034f, thick = i % 2 == 0 ? .017f : .011f;
                Vector3 from = new(x * .7f, -.17f, 0), to = new(x * 1.15f, -.3f - .044f * (i * 3 % 5), 0);
                shin.Add(clay, Flat(from, to, thick * 1.6f, thick * .7f), Flat(to, to - new Vector3(0, .012f, 0), thick * 1.2f, thick));
            }
        });
    }

    /// <summary>What is too much of it runs down.</summary>
    static void Runs(Sculpture body, Clay clay, float more, float high)
    {
        Random chance = new(11);
        float Lot(float from, float to) => from + (to - from) * chance.NextSingle();
        var chest = body.At("Chest");
        for (int i = 0; i < 9; i++)
        {
            float side = i % 2 * 2 - 1, thick = Lot(.006f, .012f);
            Vector3 at = new(side * Lot(.15f, .2f), Lot(.05f, .34f), 0), down = at - new Vector3(side * .01f, Lot(.15f, .4f), 0);
            chest.Add(clay, Limb(at, down, thick + more, thick * .6f + more * .7f).Wide(1, high / (thick + more)),
                Ball(down, new Vector3(thick * 1.3f + more, thick * 2.4f + more, high)));
        }
    }

    /// <summary>Sprigs in rows, as far as they haven't come off.</summary>
    static void Paper(Sculpture body)
    {
        Clay print = new(new(.14f, .2f, .15f, .9f)) { Blend = .004f }, bare = new(new(.2f, .13f, .08f, .9f)) { Blend = .012f };
        Random chance = new(3);
        foreach (var (bone, low, high, wide) in (ReadOnlySpan<(string, float, float, float)>)[("Hips", -.08f, .16f, .12f), ("Chest", .0f, .36f, .17f),
            ("Head", .05f, .34f, .12f)])
        {
            var place = body.At(bone);
            for (int row = 0; low + row * .066f < high; row++)
                for (float x = -wide + row % 2 * .04f; x <= wide; x += .08f)
                {
                    Vector3 at = new(x, low + row * .066f, .06f);
                    if (chance.Next(4) == 0) place.Paint(bare, Ball(at, new Vector3(.035f, .045f, .12f)).Turned(roll: chance.Next(90)));
                    else
                        place.Paint(print, Limb(at - new Vector3(0, .02f, 0), at + new Vector3(0, .012f, 0), .003f, .003f).Wide(1, 30),
                            Ball(at + new Vector3(0, .018f, 0), new Vector3(.009f, .011f, .12f)),
                            Ball(at + new Vector3(-.013f, .002f, 0), new Vector3(.009f, .006f, .12f)),
                            Ball(at + new Vector3(.013f, .002f, 0), new Vector3(.009f, .006f, .12f)));
                }
        }
    }

    /// <summary>Where the wall gave way: two holes that run, and one that goes on tearing.</summary>
    static void Face(Place head, Clay plaster)
    {
        Clay hole = new(new(.02f, .016f, .012f)) { Blend = .012f, Wet = .4f }, runs = new(new(.08f, .06f, .035f, .9f)) { Blend = .008f, Wet = .6f };
        // paler than the rest of it, or its eyes and mouth would be lost
        plaster = plaster with { Color = new(.46f, .5f, .42f), Spots = new(.33f, .36f, .28f, .5f) };
        head.Add(plaster with { Blend = .04f }, Ball(new(0, .17f, .01f), new Vector3(.15f, .19f, .1f)));
        // a brow, cheeks, and what is left of a nose press through the paper
        head.Add(plaster with { Blend = .03f }, Bow(new(-.1f, .25f, .075f), new(0, .27f, .115f), new(.1f, .25f, .075f), .016f, .016f));
        head.Add(plaster with { Blend = .03f }, Limb(new(0, .24f, .1f), new(0, .175f, .118f), .011f, .016f));
        head.BothSides(side =>
        {
            side.Add(plaster with { Blend = .03f }, Limb(new(-.045f, .155f, .1f), new(-.105f, .18f, .07f), .016f, .014f));
            float deeper = side.IsRight ? .012f : 0;
            side.Carve(hole, Ball(new(-.058f, .218f - deeper, .105f), new Vector3(.031f, .027f + deeper, .05f)));
            for (int i = 0; i < 3; i++)
            {
                float low = .11f - (i * 5 + (side.IsRight ? 2 : 0)) % 4 * .022f;
                side.Paint(runs, Limb(new(-.04f - i * .017f, .205f, .09f), new(-.042f - i * .02f, low, .09f), .0075f, .004f).Wide(1, 12));
            }
        });
        head.Carve(hole, Ball(new(-.004f, .07f, .1f), new Vector3(.056f, .058f, .09f)), Ball(new(.022f, .035f, .1f), new Vector3(.034f, .05f, .09f)));
        // strips of paper still hold it together
        for (int i = 0; i < 4; i++)
        {
            float x = -.036f + i * .025f, low = .07f + .016f * (i * 3 % 4);
            head.Add(plaster with { Blend = .004f, Relief = 0 },
                Strand([new(x, .13f, .096f), new(x + .004f, .105f, .1f), new(x - .003f, low, .094f)], .0075f, .003f));
        }
        head.On("Jaw").Add(plaster with { Blend = .02f }, Bow(new(-.065f, .045f, .07f), new(0, -.035f, .1f), new(.07f, .04f, .07f), .016f, .016f));
    }

    /// <summary>Degrees by which its arms hang down.</summary>
    const float Hangs = 74;

    /// <summary>Nothing but a stain, until it opens its mouth.</summary>
    /// <param name="hands">Where its hands are laid upon what is between it and him, seen from its head: outwards, up and ahead.</param>
    /// <param name="late">Seconds after the scream at which the first of them is.</param>
    static Ending Opens(string name, float comes, Vector3 head, Vector3 hands, float late) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Limbs = [Lays(-1, hands, late), Lays(1, hands, late + .28f)],
        Tracks =
        [
            new("Head")
            {
                Position = [(0, Neck), (Rhythm.Hush, Neck), (.5f, Neck + new Vector3(0, 0, comes)), (Rhythm.Length, Neck + new Vector3(0, 0, comes * 1.4f))],
                Angles = [(0, default), (Rhythm.Hush, default), (.5f, head * .4f), (1.4f, head), (Rhythm.Length, head)]
            },
            .. from side in (int[])[-1, 1]
               select new ObjectTrack($"{(side < 0 ? "Left" : "Right")} Arm")
               {
                   Angles = [(0, new(0, 0, side * -Hangs)), (Rhythm.Length, new(0, 0, side * -Hangs))]
               },
            .. from side in (int[])[-1, 1]
               select new ObjectTrack($"{(side < 0 ? "Left" : "Right")} Forearm")
               {
                   Angles = [(0, new(0, 0, side * -40)), (Rhythm.Length, new(0, 0, side * -52))]
               },
            // it goes awry, for there is nothing behind it that could open
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (Rhythm.Hush + .15f, new(0, 0, 15)), (1.2f, new(0, 0, -9)),
                (Rhythm.Length, new(0, 0, 17))] },
        ],
    }.On(bones);

    /// <summary>All at once, flat and with fingers spread; then it slides down, and takes hold.</summary>
    static LimbTrack Lays(int side, Vector3 at, float late)
    {
        Vector3 there = new(side * at.X, at.Y, at.Z), slid = there + new Vector3(side * -.03f, -.06f, .02f);
        float laid = Rhythm.Hush + late;
        return new(side < 0 ? "Left Arm" : "Right Arm", "Chest")
        {
            Place = [(0, there), (laid + .2f, there), (laid + .7f, slid), (Rhythm.Length, slid)],
            Angles = [(0, new(0, 0, side * -8)), (laid + .2f, new(0, 0, side * -8)), (laid + .7f, new(24, 0, side * 14)),
                (Rhythm.Length, new(30, 0, side * 18))],
            Begins = laid, Takes = .09f, Elbow = new(side, -.4f, 0)
        };
    }

    /// <summary>As one finds him in the morning, and he sits up.</summary>
    static readonly Ending liesThere = static _ => new ObjectClip("Lie There", Rhythm.Length)
    {
        Limbs = [Lays(-1, new(.4f, .36f, .46f), .35f), Lays(1, new(.38f, .3f, .5f), .6f)],
        Tracks =
        [
            .. Swims(Rhythm.Length, 0).Where(static track => track.Path != "Head" && !track.Path.EndsWith("arm", StringComparison.OrdinalIgnoreCase)),
            // the floor holds its back, and nothing else of it
            .. from side in (int[])[-1, 1]
               from fore in (bool[])[false, true]
               select new ObjectTrack($"{(side < 0 ? "Left" : "Right")} {(fore ? "Forearm" : "Arm")}")
               {
                   Angles = fore
                       ? [(0, new(0, 0, side * -20)), (Rhythm.Hush, new(0, 0, side * -20)), (.7f, new(0, 0, side * -58)),
                           (Rhythm.Length, new(0, 0, side * -50))]
                       : [(0, new(0, 0, side * -20)), (Rhythm.Hush, new(0, 0, side * -20)), (.6f, new(0, side * -66, 0)), (1, new(0, side * -60, 0)),
                           (1.3f, new(0, side * -88, 0)), (Rhythm.Length, new(0, side * -96, 0))]
               },
            new("Hips")
            {
                Position = [(0, new(0, .04f, 0)), (Rhythm.Length, new(0, .04f, 0))], Angles = [(0, new(-90, 0, 0)), (Rhythm.Length, new(-90, 0, 0))]
            },
            new("Chest") { Angles = [(0, default), (Rhythm.Hush, default), (.5f, new(24, 0, 0)), (1.2f, new(30, 0, 0)), (1.5f, new(44, 0, 0)),
                (Rhythm.Length, new(48, 0, 0))] },
            new("Head") { Angles = [(0, new(0, 0, 14)), (Rhythm.Hush, new(0, 0, 14)), (.45f, new(0, 0, -10)), (Rhythm.Length, new(0, 0, -16))] },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (Rhythm.Hush + .15f, new(0, 0, 15)), (1.2f, new(0, 0, -9)),
                (Rhythm.Length, new(0, 0, 17))] },
        ],
    }.On(bones);

    public static readonly Creature Creature = new("The Damp")
    {
        Description = "Stand still, away from the walls, and it can't find you. It reaches farther each minute.",
        Rarity = RareType.Legendary,
        Beast = beast, Portrait = 1.5f,
        Proportions = new() { Size = 1 },
        Face = new(Bone.Head, new(0, .16f, .1f), .36f),
        Kills =
        [
            new(Catch.FromBehind, liesThere)
            {
                Shows = new(Bone.Head, new(0, -.02f, .1f), .82f) { Turn = new(-1, 0, 0) }, View = 84, Begins = 1.5f, Ends = .8f, Dark = .25f,
                Light = new(.6f, .8f, .9f), LitFrom = new(-.5f, .2f, .2f)
            },
            // nothing but a face, and no wall behind it
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Opens("Soak Through", .24f, new(0, 0, -24), new(.3f, .36f, .36f), .4f))
            {
                Shows = new(Bone.Head, new(0, .15f, .1f), .27f), Begins = 5, Ends = .85f, Air = (new(0, .003f, .002f), 1)
            },
            // both hands come out of the wall
            new(Catch.Anywhere, Opens("Draw In", .16f, new(0, 0, 20), new(.34f, .38f, .36f), .3f)) { View = 84, Begins = 2.2f, Ends = 1.05f },
        ],
        Rhythm = new() { Cocks = .6f, Comes = [.25f], Takes = 1.2f },
        Voice = new() { Pitch = 58, Length = 2.2f, Rough = .15f, Breath = .9f, Wet = 1, Seed = 6, Open = .05f, Runs = Chases.Leaking, Calls = "A3 E2 A6",
            Stays = Nearby.Seeps,
            Cry = Screams.Soaked },
        Tread = Treads.Pipes,
        Walk = Prowls.Glide with { Speed = 1.5f }, Chase = Prowls.Glide with { Name = "Slide", Speed = 7.1f },
        Temper = new() { Sight = 24, SureSight = 12, View = 360, Patience = 5, Gathers = .4f, Rage = .3f, Vague = 4, Doubts = .9f, Touches = 1 },
    };
}
