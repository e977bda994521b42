using static Engine.Shape;

namespace HollowHunt;

/// <summary>Somebody stands in the wall, and with each wet winter more of him comes through.</summary>
public static class Damp
{
    static readonly Skeleton bones = new("The Damp",
    [
        new("Hips", null, new(0, 1.02f, 0), new(0, 1.2f, 0)), new("Chest", "Hips", new(0, 1.2f, .01f), new(0, 1.6f, .02f)),
        new("Head", "Chest", new(0, 1.72f, .02f), new(0, 2.1f, .02f)), new("Jaw", "Head", new(0, 1.84f, .03f), new(0, 1.74f, .1f)),
        new("Left Arm", "Chest", new(-.22f, 1.53f, .01f)), new("Left Forearm", "Left Arm", new(-.47f, 1.4f, .02f)),
        new("Left Hand", "Left Forearm", new(-.5f, 1.7f, .03f), new(-.5f, 1.82f, .03f)),
        new("Left Thigh", "Hips", new(-.1f, .96f, 0)), new("Left Shin", "Left Thigh", new(-.13f, .52f, .01f), new(-.12f, .1f, 0)),
    ]);

    /// <summary>Where its head is, seen from its chest.</summary>
    static Vector3 Neck => new(0, .52f, .01f);

    /// <summary>One hand higher than the other: it feels for where the wall is thinnest.</summary>
    static ObjectTrack[] Swims(float seconds, float far)
    {
        return [Turns("Left Arm", 16), Turns("Right Arm", -26), Turns("Left Forearm", -8, -.6f), Turns("Right Forearm", 22, -.6f),
            Turns("Left Thigh", 2, .3f),
            Turns("Right Thigh", 3, -.3f), Turns("Head", 9, -.3f)];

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

    /// <summary>A face and two hands come through; the rest of him is a stain on the wall.</summary>
    static void Stain(Sculpture body)
    {
        Clay paper = new(new(.35f, .35f, .25f))
        {
            Blend = .03f, Glow = .47f, Wet = .1f, Relief = .0012f, Grain = new(.02f, .09f, .02f), Folds = .5f, Spots = new(.27f, .25f, .17f, .6f),
                SpotSize = .08f
        };
        // on open ground it stands in its puddle, soaked, and as dark as that
        Behind(body, paper with { Color = new(.12f, .115f, .08f), Spots = new(.035f, .036f, .024f, .8f), Glow = .05f, Wet = .05f, Folds = 1 });
        Face(body.At("Head"), paper);
        body.BothSides(side => Hand(side.At("Left Hand"), paper));
    }

    /// <summary>On a wall nobody sees it before it comes out.</summary>
    static void Behind(Sculpture body, Clay clay)
    {
        const float high = .05f, sunk = -.085f;
        Shape Flat(Vector3 from, Vector3 to, float thick, float thin) => Limb(from, to, thick, thin).Wide(1,
            high / MathF.Max(thick, thin)).Moved(new(0, 0, sunk));

        Place chest = body.At("Chest");
        chest.Add(clay, Flat(new(0, -.05f, 0), new(0, .26f, 0), .13f, .17f), Flat(new(-.17f, .32f, 0), new(.17f, .31f, 0), .08f, .07f),
            Flat(new(0, .34f, 0), new(0, .56f, 0), .07f, .065f));
        body.At("Hips").Add(clay, Flat(new(.02f, -.1f, 0), new(0, .24f, 0), .11f, .14f));
        body.BothSides(side =>
        {
            foreach (var (bone, from, to) in (ReadOnlySpan<(string, float, float)>)[("Left Arm", .065f, .05f), ("Left Forearm", .05f, .036f),
                ("Left Thigh", .085f, .055f), ("Left Shin", .055f, .02f)])
                side.At(bone).Add(clay, Hold.Bends, Flat(default, side.At(bone).Tip(bone), from, to).Moved(new(0, 0, -.025f)));
        });
    }

    /// <summary>Flat against it, as on a window.</summary>
    static void Hand(Place hand, Clay paper)
    {
        hand.Add(paper with { Blend = .05f }, Limb(new(0, -.05f, -.085f), new(0, .02f, -.026f), .032f, .03f));
        hand.Add(paper with { Blend = .02f }, Ball(new(0, .045f, -.018f), new Vector3(.046f, .058f, .024f)),
            Ball(new(-.024f, .03f, -.012f), new Vector3(.022f, .038f, .022f)),
            Ball(new(.022f, .026f, -.012f), new Vector3(.02f, .036f, .022f)));
        for (int i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 20 - 46) * Maths.Radians);
            float far = i switch { 4 => .14f, 0 => .165f, _ => .205f };
            Vector3 At(float share, float ahead) => new(sin * far * share, .04f + cos * far * share, ahead);
            hand.Finely().Add(paper with { Blend = .008f, Relief = .001f }, Strand([At(.3f, -.016f), At(.55f, -.004f), At(.78f, -.008f), At(1, -.014f)],
                .0135f, .0095f));
            hand.Finely().Add(paper with { Blend = .008f, Relief = 0 }, Ball(At(.57f, -.002f), .0125f),
                Ball(At(.98f, -.01f), new Vector3(.011f, .013f, .009f)));
        }
    }

    /// <summary>Somebody leans on the wall from within, and it is as soft as cloth. Where it was thinnest it has given way, and he looks out.</summary>
    static void Face(Place at, Clay paper)
    {
        var head = at.In(.27f);
        Clay soft = paper with { SpotSize = .35f, Relief = .004f, Grain = new(.09f, .4f, .09f), Blend = .1f };
        head.Skull(soft, 1);
        head.Nose(soft with { Blend = .07f }, .6f);
        // what it was pulled out of still clings to it
        head.Add(soft with { Blend = .25f }, Ball(new(0, .4f, -.16f), new Vector3(.46f, .62f, .2f)));
        Clay dent = new(new(.17f, .155f, .1f, .75f)) { Blend = .1f, Wet = .2f, Glow = .03f }, gone = new(new(.02f, .018f, .012f)) { Blend = .02f, Wet = .6f };
        head.BothSides(side =>
        {
            // one hole has gone on tearing
            float torn = side.IsRight ? 1.2f : 1;
            var eye = side.Front(-.155f, .43f);
            side.Paint(dent with { Blend = .07f }, Ball(eye - new Vector3(0, .02f, 0), new Vector3(.13f, .13f, .12f) * torn));
            side.Finely().Carve(gone, Ball(eye, new Vector3(.085f, .066f, .12f) * torn).Turned(roll: 24),
                Ball(eye - new Vector3(.03f, .06f * torn, 0), new Vector3(.052f, .08f, .11f) * torn));
            var ball = eye - new Vector3(-.006f, .012f, .1f);
            side.Finely().Add(new(new(.62f, .61f, .47f)) { Wet = 1, Glow = .5f, Blend = .003f, Spots = new(.42f, .26f, .17f, .6f), SpotSize = .025f },
                Ball(ball, .066f));
            side.Finely().Paint(new(new(.34f, .38f, .29f)) { Wet = 1, Glow = .3f, Blend = .008f }, Ball(ball + new Vector3(0, 0, .066f), .03f));
            side.Finely().Paint(new(new(.004f, .004f, .004f)) { Wet = 1, Blend = .003f }, Ball(ball + new Vector3(0, 0, .066f), .013f));
            // it goes on running down there
            side.Finely().Paint(dent with { Blend = .03f }, Limb(eye - new Vector3(.01f, .04f, 0),
                new(side.IsRight ? -.17f : -.15f, side.IsRight ? .02f : -.1f, .3f), .035f, .012f).Wide(1, 6));
        });
        // he has had no air for years, and what was before his mouth hangs down in it
        var mouth = head.Front(0, .045f);
        head.Paint(dent with { Blend = .08f, Wet = 0 }, Ball(mouth, new Vector3(.17f, .2f, .14f)));
        head.Finely().Carve(gone with { Blend = .03f, Wet = 0 }, Ball(mouth, new Vector3(.105f, .125f, .2f)),
            Ball(mouth - new Vector3(0, .04f, 0), new Vector3(.12f, .08f, .16f)));
        for (int i = 0; i < 5; i++)
        {
            float x = (i - 2) * .042f, high = .125f - .4f * MathF.Abs(x), low = .03f + .05f * (i * 3 % 4);
            Vector3 root = mouth + new Vector3(x, high, -.045f);
            head.Finely().Add(soft with { Blend = .006f, Relief = 0 }, Strand([root, root + new Vector3(.008f * (i % 3 - 1), -low * .6f, .012f),
                root + new Vector3(.016f * (i % 3 - 1), -low - .05f, -.006f)], .017f, .005f));
        }
    }

    /// <summary>Nothing but a stain, until it opens its mouth.</summary>
    /// <param name="from">Metres out of the wall at which its face is first, and then.</param>
    /// <param name="hands">Where its hands are laid upon what is between it and him, seen from its head: outwards, up and ahead.</param>
    /// <param name="late">Seconds after the scream at which the first of them is.</param>
    static Ending Opens(string name, float from, float comes, Vector3 head, Vector3 hands, float late, float shuts = .03f) => _ => new ObjectClip(name,
        Rhythm.Length)
    {
        Limbs = [Lays(-1, hands, late, shuts), Lays(1, hands, late + .28f, shuts)],
        Tracks =
        [
            new("Head")
            {
                Position = [(0, Neck + new Vector3(0, 0, from)), (Rhythm.Hush, Neck + new Vector3(0, 0, from)), (.42f, Neck + new Vector3(0, 0, comes)),
                    (Rhythm.Length, Neck + new Vector3(0, 0, comes * 1.4f))],
                Angles = [(0, default), (Rhythm.Hush, default), (.5f, head * .4f), (1.4f, head), (Rhythm.Length, head)]
            },
            // it goes awry, for there is nothing behind it that could open
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (Rhythm.Hush + .15f, new(0, 0, 15)), (1.2f, new(0, 0, -9)),
                (Rhythm.Length, new(0, 0, 17))] },
        ],
    }.On(bones);

    /// <summary>All at once, flat and with fingers spread; then it slides down, and takes hold.</summary>
    /// <param name="shuts">Metres by which both come together before his eyes.</param>
    static LimbTrack Lays(int side, Vector3 at, float late, float shuts = .03f)
    {
        Vector3 there = new(side * at.X, at.Y, at.Z), slid = there + new Vector3(side * -shuts, -.06f, .02f);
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
            // the floor holds its back, and nothing else of it; its head lies where there is room to stand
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
                Position = [(0, new(0, .04f, .75f)), (Rhythm.Length, new(0, .04f, .75f))], Angles = [(0, new(-90, 0, 0)), (Rhythm.Length, new(-90, 0, 0))]
            },
            new("Chest") { Angles = [(0, default), (Rhythm.Hush, default), (.5f, new(24, 0, 0)), (1.2f, new(30, 0, 0)), (1.5f, new(44, 0, 0)),
                (Rhythm.Length, new(48, 0, 0))] },
            // whoever stands over it has its eyes on him all the while
            new("Head") { Angles = [(0, new(0, 0, 14)), (Rhythm.Hush, new(0, 0, 14)), (.5f, new(-6, 0, -10)), (1.2f, new(-12, 0, -12)),
                (1.5f, new(-26, 0, -14)), (Rhythm.Length, new(-30, 0, -16))] },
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
                Jolt = new() { From = 1.5f },
                Shows = new(Bone.Head, new(0, -.02f, .1f), .82f) { Turn = new(-1, 0, 0) }, View = 84, Begins = 1.5f, Ends = .8f, Dark = .25f,
                Light = new(.6f, .8f, .9f), LitFrom = new(-.5f, .2f, .2f),
                Then = new(.98f, new(Bone.Head, new(0, .1f, .13f), .26f)) { Takes = .16f }
            },
            // head first, as water comes down
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Opens("Soak Through", -.16f, .3f, new(0, 0, 10), new(.3f, .42f, .42f), .36f, .05f))
            {
                Jolt = new() { From = 1.7f },
                Shows = new(Bone.Head, new(0, .12f, .12f), .3f), Begins = 4, Ends = .8f, Over = 180, Dark = .3f, Light = new(.7f, .9f, .8f),
                    LitFrom = new(.5f, .3f, .12f)
            },
            // both hands come out of the wall
            new(Catch.Anywhere, Opens("Draw In", -.05f, .22f, new(0, 0, 20), new(.34f, .38f, .36f), .3f))
            {
                Jolt = new() { Aside = .36f },
                View = 84, Begins = 2.2f, Ends = .95f, Dark = .35f, LitFrom = new(-.5f, -.2f, .12f),
                Then = new(.96f, new(Bone.Head, new(0, .09f, .12f), .16f)) { Takes = .1f, LitFrom = new(-.24f, .2f, .04f) }
            },
        ],
        Rhythm = new() { Cocks = .6f, Comes = [.25f], Takes = 1.2f },
        Voice = new() { Pitch = 58, Length = 2.2f, Rough = .15f, Breath = .9f, Wet = 1, Seed = 6, Open = .05f, Runs = Chases.Leaking, Calls = "A3 E2 A6",
            Stays = Nearby.Seeps,
            Cry = Screams.Soaked },
        Tread = Treads.Pipes,
        Walk = Prowls.Glide with { Speed = 1.5f }, Chase = Prowls.Glide with { Name = "Slide", Speed = 7.1f },
        Goes = Exit.Collapses,
        Temper = new()
        {
            Sight = 24, SureSight = 12, View = 360, Patience = 5, Gathers = .4f, Rage = .21f, Vague = 4, Doubts = .9f, Touches = 1,
            Tarries = 1.3f, Visits = [Visit.Greets, Visit.Looms]
        },
    };
}
