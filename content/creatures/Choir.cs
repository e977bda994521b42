using static Engine.Shape;

namespace HollowHunt;

/// <summary>Three old singers with one face, carved for one surplice. It has never dried, and still they sing.</summary>
public static class Choir
{
    /// <summary>Where each has his head, from the lowest note to the highest, seen from the joint of the neck that they share.</summary>
    static readonly Vector3[] Sung = [new(-.17f, -.01f, .07f), new(.15f, .33f, .05f), new(-.03f, .79f, .01f)];

    /// <summary>Nobody has straightened them for a long time.</summary>
    static readonly float[] leans = [12, -15, 7];

    /// <summary>Metres from chin to crown, and the one who has his eyes open.</summary>
    const float Size = .31f;
    const int Awake = 1, Within = 3;

    public static readonly Creature Creature = new("The Choir")
    {
        Description = "Three mouths, one breath. When the song stops, stand still.",
        Rarity = RareType.Legendary, Portrait = 1.5f,
        Proportions = new()
        {
            UpperLeg = .33f, LowerLeg = .32f, Torso = .48f, Neck = Sung[^1].Y, Head = Size, ShoulderWidth = .38f, UpperArm = .3f, LowerArm = .27f,
            Fingers = .1f, EyesOn = Bone.Neck
        },
        Stirs = static () => [new Watching(Bone.LeftEye, Sung[0], Vector3.UnitZ), new Watching(Bone.RightEye, Sung[1], Vector3.UnitZ)],
        Stand = Clips.Rest, Walk = Prowls.Vespers, Chase = Prowls.Procession, Greet = Clips.Intone,
        Attack = Clips.Close, Rams = Clips.Chant,
        // heavy cloth: it trails, and doesn't ring like a bell
        Hangs = [.. Hanging.Gown(swings: 1, most: 16, air: .3f, fades: .6f), new(Bone.Neck, 1.3f, 17, Fades: .12f)],
        LooksIn = Clips.ThreeLooks, LooksWith = new(Bone.Neck, Sung[0] + new Vector3(0, .12f, .1f), Size),
        Kills =
        [
            // whoever he looks at, they sing to him; the highest comes down to hear whether he joins in
            new(Catch.FromBehind, Clips.Breathe)
            {
                Jolt = new() { From = 1.8f },
                Shows = new(Bone.Neck, new(0, .46f, .1f), .9f), View = 84, Dark = .25f,
                Light = new(1, .86f, .66f), LitFrom = new(-.6f, -.1f, .3f), LitTo = new(.7f, -.25f, .5f),
                Then = new(.94f, new(Bone.Head, new(0, .11f, .12f), .22f)) { Unseen = true, Over = 24, LitFrom = new(-.2f, -.16f, .05f) }
            },
            // one of them has opened his eyes
            new(Catch.Hidden | Catch.AtWall, Clips.Grace)
            {
                Jolt = new() { Over = -36 },
                Shows = new(Bone.Neck, Sung[1] + new Vector3(0, .14f, .1f), .43f) { Mouth = -.03f }, Over = 40, Dark = .35f,
                Light = new(1, .94f, .84f), LitFrom = new(.3f, .1f, .1f), LitTo = new(-.3f, -.25f, .1f),
                Then = new(1, new(Bone.Neck, Sung[1] + new Vector3(0, .14f, .12f), .15f)) { Over = -50 }
            },
            // a hem is all that he sees; the lowest has the most breath, and somebody who helps him
            new(Catch.Anywhere, Clips.Amen)
            {
                Jolt = new() { Aside = .36f, Cocks = 16 },
                Shows = new(Bone.Neck, new(0, .31f, .12f), .63f), View = 74, Looks = new(44, 0, 0), Ends = .8f, Dark = .4f,
                LitFrom = new(-.4f, .1f, .1f),
                Then = new(1, new(Bone.Neck, Sung[0] + new Vector3(-.01f, .03f, .1f), .06f)) { Takes = .24f, LitFrom = new(0, .02f, .02f) }
            },
        ],
        // as long as the note lasts
        Rhythm = new() { Cocks = 1.15f, Comes = [.15f], Takes = 1.1f },
        Voice = new()
        {
            Pitch = 130, Rough = .1f, Breath = .2f, Second = 1.49f, Open = .6f, Front = .1f,
            Hums = "A4 A2 B2 c4 B2 A2 G4 A6 -", Beat = .36f, Runs = Chases.DrawnIn, Calls = "A2 E2 A5", Stays = Nearby.Amens, Cry = Screams.Sung
        },
        Tread = Treads.Bell,
        Temper = new()
        {
            Sight = 22, SureSight = 9, Hearing = 22, Patience = 9, Rage = .52f, Gathers = 1.2f, Doubts = 1.1f, Notices = static him => him.Speed > .5f,
            Bears = 3, Tarries = 1.2f, Visits = [Visit.Looms, Visit.GoesRound, Visit.Greets]
        },
        Shape = body =>
        {
            body.Hollows = new(.03f, .024f, .018f, .75f);
            // leaf gold that is wearing off, with the red clay below it
            Clay wood = new(new(.56f, .47f, .23f))
            {
                Stuff = Stuff.Wood, Blend = .02f, Spots = new(.14f, .065f, .04f, .72f), SpotSize = .11f, Glow = .24f, Relief = .0014f,
                    Grain = new(.009f, .09f, .009f)
            };
            Clay cloth = new(new(.016f, .018f, .022f))
            {
                Stuff = Stuff.Cloth, Wet = .18f, Blend = .05f, Relief = .012f, Grain = new(.045f, .5f, .045f), Folds = .8f,
                Spots = new(.045f, .052f, .044f, .8f), SpotSize = .22f
            };
            Drenched(body, cloth);
            body.BothSides(side => Sleeve(side, cloth, wood));

            var column = body.At(Bone.Neck);
            for (int singer = 0; singer < Sung.Length; singer++)
            {
                var own = column.From(Sung[singer]);
                // it has slipped off every neck by its own weight
                Vector3 root = new(-Sung[singer].X * .8f, -.24f, -.03f);
                own.Add(cloth, Limb(root, new(0, -.05f, 0), .12f, .074f));
                own.Add(wood, Limb(new(0, -.07f, 0), new(0, .04f, .01f), .046f, .046f));
                own.Add(cloth with { Blend = .01f, Relief = .004f }, Ring(new(0, -.035f, .004f), .066f, .018f).Turned(pitch: 16, roll: leans[singer]));
                var head = (singer switch { 0 => own.Loose(Bone.LeftEye), 1 => own.Loose(Bone.RightEye), _ => own.On(Bone.Head) })
                    .Turned(roll: leans[singer]).In(Size);
                Sings(head, wood, singer);
            }
        },
    };

    /// <summary>All that they were given to wear, in one piece, and it has never dried.</summary>
    static void Drenched(Sculpture body, Clay cloth)
    {
        float hips = body.Joint(Bone.Hips).Y, neck = body.Joint(Bone.Neck).Y;
        body.Add(cloth, Hold.Drapes, Cone(new(0, hips + .05f, 0), new(0, .015f, 0), .19f, .3f, .02f));
        const int folds = 23;
        for (int i = 0; i < folds; i++)
        {
            float angle = (i + .3f * MathF.Sin(i * 7)) * MathF.Tau / folds, far = .29f + .035f * MathF.Sin(i * 2.3f),
                thick = .026f + .01f * MathF.Sin(i * 4.1f);
            Vector3 Out(float radius, float y) => new(MathF.Sin(angle) * radius, y, MathF.Cos(angle) * radius);
            // the hem lies on the ground, and trails
            body.Add(cloth with { Blend = .02f, Relief = .004f }, Hold.Drapes,
                Strand([Out(.17f, hips + .1f), Out(.215f, hips * .5f), Out(far * .93f, .09f), Out(far + .05f + .03f * MathF.Sin(i * 5), .018f)], thick * .8f,
                    thick));
        }
        body.At(Bone.Spine).Add(cloth, Hold.Bends, Limb(new(0, -.06f, 0), body.At(Bone.Spine).Tip(Bone.Spine), .18f, .17f).Wide(1, .9f));
        var chest = body.At(Bone.Chest);
        chest.Add(cloth, Limb(default, chest.Joint(Bone.Neck) - new Vector3(0, .04f, 0), .17f, .165f).Wide(1, .85f));
        // one column, up to the last of them
        var column = body.At(Bone.Neck);
        column.Add(cloth, Limb(new(0, -.06f, -.02f), Sung[^1] - new Vector3(0, .1f, .02f), .15f, .07f));
        for (int i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .4f) * MathF.Tau / 11);
            Vector3 top = Sung[^1] + new Vector3(sin * .055f, -.09f - .05f * (i % 3), cos * .055f), low = new(sin * .165f, .02f, cos * .15f);
            column.Add(cloth with { Blend = .02f, Relief = .003f }, Strand([top, Vector3.Lerp(top, low, .5f) + new Vector3(sin * .012f, 0, cos * .012f),
                low], .015f, .024f));
            var ribs = column.On(Bone.Chest);
            ribs.Add(cloth with { Blend = .02f, Relief = .003f }, Strand([low, new(sin * .178f, -.2f, cos * .155f),
                new(sin * .185f, hips + .06f - neck, cos * .18f)], .024f, .022f));
        }
    }

    /// <summary>Made for somebody with longer arms.</summary>
    static void Sleeve(Place side, Clay cloth, Clay wood)
    {
        side.Hand(wood with { Spots = new(.1f, .08f, .06f, .8f) }, wood with { Color = new(.12f, .09f, .06f) }, .2f);
        side.Along(cloth, Bone.LeftUpperArm, .075f, .07f, .5f, .066f);
        var elbow = side.At(Bone.LeftLowerArm);
        var wrist = elbow.Tip(Bone.LeftLowerArm);
        elbow.Add(cloth with { Blend = .03f }, Cone(wrist * .02f, wrist * 1.2f, .062f, .1f, .012f).Wide(1, 1.25f));
        elbow.Carve(new(new(.004f, .004f, .005f)) { Blend = .01f }, Cone(wrist * .8f, wrist * 1.3f, .05f, .084f).Wide(1, 1.25f));
    }

    /// <summary>One face was carved for all of them; the eyes are shut, as they should be when one sings.</summary>
    static void Sings(Place head, Clay wood, int singer)
    {
        Clay soft = wood with { Blend = .1f }, hollow = new(new(.006f, .004f, .004f)) { Stuff = Stuff.Wood, Blend = .012f },
            split = hollow with { Color = new(.05f, .035f, .025f), Blend = .006f };
        Clay wet = new(new(.1f, .085f, .06f, .75f)) { Stuff = Stuff.Wood, Blend = .03f };
        head.Add(soft, Ball(new(0, .6f, -.02f), new Vector3(.36f, .4f, .4f)), Ball(new(0, .28f, .1f), new Vector3(.3f, .36f, .28f)),
            Ball(new(0, .04f, .12f), new Vector3(.22f, .17f, .2f)));
        // brows and nose are one cut
        head.Add(wood with { Blend = .05f }, Strand([head.Front(0, .56f), head.Front(0, .44f) + new Vector3(0, 0, .02f),
            head.Front(0, .35f) + new Vector3(0, 0, .045f)],
            .03f, .04f));
        head.Carve(wood with { Blend = .008f }, Block(head.Front(0, .28f) + new Vector3(0, 0, .06f), new(.2f, .1f, .1f)));
        head.BothSides(side =>
        {
            side.Add(wood with { Blend = .05f }, Bow(side.Front(-.03f, .56f), side.Front(-.14f, .62f) + new Vector3(0, 0, .02f), side.Front(-.27f, .52f),
                .028f, .02f));
            side.Carve(wood with { Color = wood.Color.WithAlpha(0), Blend = .06f },
                Ball(side.Front(-.14f, .46f) + new Vector3(0, 0, .03f), new Vector3(.09f, .06f, .06f)));
            side.Carve(wood with { Color = wood.Color.WithAlpha(0), Blend = .1f }, Ball(new(-.31f, .12f, .3f), new Vector3(.08f, .2f, .1f)));
        });
        var mouth = head.Front(0, .08f);
        // sawn out in a hurry: long, and not straight
        float skew = singer == Awake ? -1 : 1;
        Vector3 In(float x, float y, float z = 0) => mouth + new Vector3(x * skew, y, z);
        head.Add(wood with { Blend = .08f }, Ball(mouth - new Vector3(0, 0, .06f), new Vector3(.15f, .2f, .08f)));
        if (singer == Within) head.Carve(hollow, Ball(mouth, new Vector3(.09f, .13f, .28f)));
        else head.Carve(hollow, Limb(In(-.025f, .115f), In(.02f, -.1f), .05f, .085f).Wide(1, 3),
            Limb(In(.01f, .03f), In(.055f, -.06f), .06f, .055f).Wide(1, 3));
        if (singer == 0) head.Carve(hollow, Ball(mouth - new Vector3(0, .01f, .2f), new Vector3(.13f, .17f, .18f)));
        // pegs, as many as are left
        if (singer != Within)
        {
            Clay peg = wood with { Color = new(.2f, .18f, .12f), Blend = .001f, Spots = new(.05f, .045f, .03f, .8f), SpotSize = .008f, Glow = .1f };
            foreach (var (x, y, high) in (ReadOnlySpan<(float, float, float)>)[(-.058f, .125f, .07f), (-.018f, .14f, .1f), (.024f, .115f, .06f),
                (-.035f, -.15f, .075f), (.012f, -.165f, .06f), (.062f, -.135f, .1f)])
                head.Finely().Add(peg, Block(In(x, y, -.075f), new(.036f, high, .04f), .001f).Turned(roll: x * 110 * skew));
        }
        // he holds the lowest note
        if (singer == 0) Sings(head.From(mouth - new Vector3(-.012f, .115f, .31f)).In(Size * .2f).Finely(), wood with { Glow = .1f }, Within);
        head.BothSides(side =>
        {
            var lid = side.Front(-.14f, .45f);
            if (singer == Awake)
            {
                side.Carve(hollow with { Blend = .01f }, Ball(lid, new Vector3(.085f, .07f, .08f)));
                side.Finely().Add(new(new(.4f, .36f, .26f)) { Wet = .9f, Blend = .003f, Glow = .1f }, Ball(lid - new Vector3(0, 0, .05f), .068f));
                side.Finely().Paint(new(new(.06f, .05f, .035f)) { Wet = .9f, Blend = .012f }, Ball(lid + new Vector3(0, 0, .018f), .043f));
            }
            else
            {
                side.Add(wood with { Blend = .02f }, Ball(lid - new Vector3(0, 0, .035f), new Vector3(.085f, .065f, .06f)));
                side.Finely().Paint(split, Bow(side.Front(-.23f, .44f), side.Front(-.14f, .37f), side.Front(-.06f, .43f), .013f, .013f));
            }
            // it came through the roof, for years
            for (int i = 0; i < 3; i++)
                side.Paint(wet, Limb(side.Front(-.09f - i * .05f, .41f), side.Front(-.1f - i * .055f,
                    .2f - .09f * ((i * 2 + singer + (side.IsRight ? 1 : 0)) % 4)), .016f, .008f).Wide(1, 5));
        });
        float crack = singer switch { 0 => .17f, 1 => -.1f, _ => .05f };
        head.Finely().Paint(split, Strand([head.Front(crack, .9f), head.Front(crack * .8f, .76f), head.Front(crack * 1.15f, .66f), head.Front(crack, .5f)],
            .013f, .005f));
    }
}
