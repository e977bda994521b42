using static Engine.Shape;

namespace HollowHunt;

/// <summary>A candle that was a man once, or will be. What has run down of him stays, and he burns on within.</summary>
public static class Tallow
{
    public static readonly Creature Creature = new("Tallow")
    {
        Description = "If you can see his eyes burn, they can see you. Look away.",
        Proportions = new()
        {
            Size = 1.08f, LowerLeg = .54f, UpperLeg = .5f, HipWidth = .21f, Foot = .13f, Torso = .6f, Neck = .12f,
            ShoulderWidth = .3f, UpperArm = .27f, LowerArm = .3f, Palm = .08f, Fingers = .06f,
        },
        Stand = Clips.Gutter, Walk = Prowls.Bearer, Chase = Prowls.Wildfire, Greet = Clips.Flare, Attack = Clips.Reap, Rams = Clips.Pound,
        Hangs = [new(Bone.Head, .5f, 12), new(Bone.Jaw, .4f, 14)],
        LooksIn = Clips.RunDown,
        // on walls it comes round a corner before him
        Wears = (Bone.Head, static () => new("Flame")
        {
            Position = new(0, .6f, 0), Parts = [new Light { Color = new(1, .64f, .32f), Intensity = 1.5f, Range = 7 }]
        }),
        Kills =
        [
            // one of his eyes has run out; the other burns
            new(Catch.FromBehind, Clips.Cradle)
            {
                Jolt = new() { From = 1.2f, Cocks = 30 },
                Shows = new(Bone.Head, new(0, .09f, .085f), .2f) { Turn = new(0, 30, 0) }, Begins = 3, Dark = .16f,
                Light = new(1, .74f, .46f), LitFrom = new(.3f, -.1f, .05f), Then = new(.86f, new(Bone.Head, new(.035f, .095f, .1f), .09f)) { Takes = .26f }
            },
            // threads between his jaws
            new(Catch.Hidden | Catch.AtWall, Clips.Gape)
            {
                Jolt = new() { From = 1.6f },
                Shows = new(Bone.Head, new(0, .09f, .1f), .21f), View = 75, Dark = .2f, Light = new(.8f, .8f, .7f), LitFrom = new(.2f, .1f, 0),
                    LitTo = new(-.2f, -.25f, 0),
                Then = new(.86f, new(Bone.Head, new(0, -.005f, .09f), .11f)) { Takes = .22f }
            },
            // both hands close around him
            new(Catch.Anywhere, Clips.Shelter)
            {
                Jolt = new() { Aside = .36f, Cocks = -12 },
                Shows = new(Bone.Head, new(0, .11f, .08f), .3f), Dark = .14f, Light = new(.6f, .45f, .26f), LitFrom = new(-.5f, -.2f, .1f),
                Then = new(.76f, new(Bone.Head, new(0, .08f, .09f), .22f)) { Takes = .16f, Light = new(1, .62f, .3f), LitFrom = new(0, -.2f, .05f) }
            },
        ],
        // he runs down to one
        Rhythm = new() { Cocks = .4f, Comes = [.55f], Takes = .9f },
        Voice = new()
        {
            Pitch = 48, Rough = .3f, Wet = .9f, Length = 1.7f, Open = .35f,
            Hums = "c2 B A G F2 - E C7 -5", Beat = .34f, Runs = Chases.Boiling, Calls = "c2 F5", Stays = Nearby.Simmers, Cry = Screams.Drowned
        },
        Tread = Treads.Wax,
        Kneels = Clips.KneelLit,
        Goes = Exit.Collapses,
        Temper = new()
        {
            Sight = 34, SureSight = 15, Patience = 7, Gathers = .7f, Rage = .17f, Doubts = 2.7f, Nears = 16, Notices = static him => him.Looks,
            Tarries = 1.2f, Visits = [Visit.Greets, Visit.GoesRound, Visit.Looms]
        },
        Shape = body =>
        {
            body.Hollows = new(.11f, .085f, .05f, .6f);
            // boiled from what the kitchen had left
            Clay wax = new(new(.47f, .44f, .34f)) { Blend = .04f, Spots = new(.2f, .18f, .13f, .7f), SpotSize = .17f, Wet = .2f, Glow = .03f };
            Trunk(body, wax);
            Shoulders(body, wax);
            body.BothSides(side =>
            {
                // each foot stands in what it has left
                side.Along(wax, Bone.LeftUpperLeg, .08f, .07f, .4f, .055f);
                side.Along(wax, Bone.LeftLowerLeg, .055f, .055f, .3f, .045f);
                side.At(Bone.LeftFoot).Add(wax, Limb(default, new(0, -.04f, .03f), .045f, .07f),
                    Ball(new(0, .03f - side.Proportions.AnkleHeight * side.Proportions.Size, .04f), new Vector3(.1f, .03f, .16f)));
                Arm(side, wax);
            });
            Head(body.At(Bone.Head).In(.28f), wax with { SpotSize = .5f });
        },
    };

    /// <summary>Wax that ran, and where it stopped.</summary>
    static Shape[] Run(float from, float to, params ReadOnlySpan<Vector3> way) => [.. Strand(way, from, to), Ball(way[^1], to * 1.45f)];

    /// <summary>All of him has come down here in the end.</summary>
    static void Trunk(Sculpture body, Clay wax)
    {
        float high = body.Joint(Bone.Hips).Y;
        body.Add(wax, Hold.Drapes, Cone(new(0, high + .2f, 0), new(0, high * .42f, 0), .155f, .23f, .04f));
        body.At(Bone.Hips).Add(wax, Ball(new(0, .06f, 0), new Vector3(.15f, .14f, .14f)));
        body.At(Bone.Spine).Add(wax with { Blend = .05f }, Limb(new(0, -.05f, 0), new(0, .2f, 0), .16f, .15f));
        Random chance = new(7);
        float Lot(float from, float to) => from + (to - from) * chance.NextSingle();
        for (int i = 0; i < 34; i++)
        {
            float angle = (i + Lot(-.3f, .3f)) * MathF.Tau / 34, far = Lot(.21f, .27f), low = i % 3 == 0 ? Lot(.06f, .2f) : Lot(.2f, .62f),
                thick = Lot(.015f, .03f);
            Vector3 Out(float radius, float y) => new(MathF.Sin(angle) * radius, y, MathF.Cos(angle) * radius);
            body.Add(wax with { Blend = .02f }, Hold.Drapes,
                Run(thick * 1.3f, thick * .7f, Out(.15f, high + Lot(0, .25f)), Out(.185f, high - .12f), Out(far, high * .5f),
                    Out(far + .01f, high * low)));
        }
    }

    /// <summary>He has run down from his own head, and nobody can tell any more where it ended.</summary>
    static void Shoulders(Sculpture body, Clay wax)
    {
        var chest = body.At(Bone.Chest);
        var neck = chest.Joint(Bone.Neck);
        chest.Add(wax with { Blend = .06f }, Limb(default, new(0, .18f, 0), .11f, .15f), Limb(new(-.12f, .2f, 0), new(.12f, .2f, 0), .085f, .085f),
            Limb(neck - new Vector3(0, .14f, 0), neck + new Vector3(0, .05f, 0), .15f, .085f));
        body.Along(wax, Bone.Neck, .085f, .08f, .5f, .085f);
        Random chance = new(3);
        float Lot(float from, float to) => from + (to - from) * chance.NextSingle();
        for (int i = 0; i < 28; i++)
        {
            var (sin, cos) = MathF.SinCos((i + Lot(-.3f, .3f)) * MathF.Tau / 28);
            // under his arms there is less of it
            float runs = Lot(.04f, .42f) * (.1f + MathF.Abs(cos)), thick = Lot(.014f, .026f);
            Vector3 Hangs(float far, float low) => neck + new Vector3(sin * far, -low, cos * far);
            // all the way down him, before and behind
            if (MathF.Abs(cos) > .55f) runs += .2f;
            chest.Add(wax with { Blend = .012f }, Run(thick * 1.25f, thick * .7f, Hangs(.075f, -.04f), Hangs(.125f, .07f), Hangs(.165f, .19f),
                Hangs(.165f, .22f + runs)));
        }
        // on one side he has burnt through
        Vector3 stump = new(.2f, .27f, -.03f);
        chest.Add(wax with { Blend = .03f }, Limb(stump - new Vector3(0, .07f, 0), stump, .06f, .045f));
        Burns(chest, stump + new Vector3(0, .04f, 0), Vector3.UnitY, .27f);
    }

    /// <summary>It hangs from wherever he holds still. The fingers of one hand are wicks; the other has run together and gone out.</summary>
    static void Arm(Place side, Clay wax)
    {
        side.Along(wax, Bone.LeftUpperArm, .065f, .055f, .5f, .05f);
        side.Along(wax, Bone.LeftLowerArm, .05f, .05f, .5f, .05f);
        Place upper = side.At(Bone.LeftUpperArm), hand = side.At(Bone.LeftHand);
        // he has held them up for so long that down is behind them
        Vector3 along = upper.Tip(Bone.LeftUpperArm), down = -Vector3.UnitZ, across = Vector3.Cross(along, down).Normalized;
        for (int i = 0; i < 7; i++)
        {
            float share = .3f + i * .12f, far = .06f + .05f * (i * 3 % 5) + .02f * i;
            var from = along * share + across * ((i % 3 - 1) * .028f);
            upper.Add(wax with { Blend = .018f }, Run(.022f, .011f, from, from + down * (.03f + far * .4f), from + down * (.05f + far)));
        }
        var up = hand.Tip(Bone.LeftHand).Normalized;
        hand.Add(wax, Limb(up * -.04f, up * .07f, .055f, .062f).Wide(.8f, 1.15f));
        Vector3 aside = Vector3.UnitZ, out_ = Vector3.Cross(up, aside);
        if (side.IsRight)
        {
            Molten(hand, wax, up, aside, out_);
            return;
        }
        hand.Paint(Lit(.06f, .5f), Ball(up * .14f, .045f));
        for (int i = 0; i < 5; i++)
        {
            // two of them have burnt down to the palm
            bool burns = i is 0 or 1 or 3;
            float wide = (i - 2) * .031f, high = i switch { 0 => .13f, 1 => .17f, 2 => .1f, 3 => .2f, _ => .1f };
            Vector3 root = up * .05f + aside * wide, tip = up * high + aside * wide * 1.6f;
            hand.Add(wax with { Blend = .012f, Color = new(1, .6f, .3f), Glow = .3f }, Limb(root, tip, .021f, .0165f));
            hand.Add(wax with { Blend = .012f }, Run(.012f, .008f, tip - up * .01f + out_ * .014f, Vector3.Lerp(root, tip, .4f) + out_ * .019f));
            if (burns) Burns(hand, tip, up, i switch { 0 => .15f, 1 => .2f, _ => .27f });
        }
    }

    /// <summary>One lump, and what ran from it hangs down to his elbow.</summary>
    static void Molten(Place hand, Clay wax, Vector3 up, Vector3 aside, Vector3 away)
    {
        hand.Add(wax with { Blend = .03f }, Limb(up * .05f, up * .1f + aside * .02f, .066f, .05f), Limb(up * .09f, up * .125f - aside * .035f, .04f, .03f));
        for (int i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            Vector3 out_ = aside * sin + away * cos;
            float low = .06f + .05f * (i * 4 % 5);
            hand.Add(wax with { Blend = .016f }, Run(.02f, .011f, up * .1f + out_ * .03f, up * .04f + out_ * .075f, out_ * .085f - up * low));
        }
    }

    /// <summary>Where there is little of it, the flame behind it is seen.</summary>
    static Clay Lit(float soft, float glow) => new(new(1, .54f, .21f, .9f)) { Blend = soft, Glow = glow, Wet = .3f };

    /// <summary>He has burnt down as far as his brow; what still glows lies behind his face, and that slides.</summary>
    static void Head(Place head, Clay wax)
    {
        head.Skull(wax, 0);
        head.Add(wax with { Blend = .1f }, Cone(new(0, .45f, -.03f), new(0, .9f, -.03f), .37f, .35f, .08f),
            Limb(new(0, -.2f, -.02f), new(0, .2f, .04f), .33f, .27f));
        // his nose has sunk into his face
        head.Add(wax with { Blend = .05f }, Limb(head.Front(0, .45f) - new Vector3(0, 0, .01f), head.Front(0, .29f) - new Vector3(0, 0, .012f), .024f, .045f),
            Ball(head.Front(0, .27f) - new Vector3(0, 0, .015f), new Vector3(.085f, .04f, .045f)));
        Random chance = new(5);
        float Lot(float from, float to) => from + (to - from) * chance.NextSingle();
        for (int i = 0; i < 19; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 19);
            Vector3 At(float far, float high) => new(sin * far, high, cos * far - .03f);
            // before his face it has run thin
            bool ahead = cos > .5f;
            float top = .83f + .08f * MathF.Sin(i * 2.4f) - .13f * MathF.Max(0, MathF.Cos(i * MathF.Tau / 19 - .7f)),
                low = ahead ? top - Lot(.12f, .26f) : Lot(-.4f, .3f), thick = ahead ? .04f : Lot(.045f, .075f);
            head.Add(wax with { Blend = .05f }, Run(thick, thick * .6f, At(.29f, top), At(.37f, top - .1f), At(.41f, (top + low) / 2), At(.38f, low)));
        }
        head.Carve(Lit(.05f, .6f), Ball(new(.03f, 1, 0), new Vector3(.27f, .36f, .3f)), Ball(new(.12f, .95f, .25f), new Vector3(.13f, .2f, .2f)));
        // thin as it is, it shines
        head.Paint(Lit(.32f, 1), Ball(new(.05f, .95f, .05f), new Vector3(.7f, .4f, .7f)));
        Clay deep = new(new(.42f, .15f, .03f)) { Glow = .3f, Blend = .05f }, hot = new(new(1, .7f, .28f)) { Glow = 1, Blend = .05f };
        head.BothSides(side =>
        {
            // one of them has got as far as his cheek
            float low = side.IsRight ? .3f : .45f, high = side.IsRight ? .12f : .07f;
            var eye = side.Front(-.15f, low);
            side.Paint(Lit(.14f, .4f), Ball(eye, new Vector3(.1f, high * 1.3f, .12f)));
            side.Finely().Carve(deep, Ball(eye, new Vector3(.085f, high, .15f)).Turned(roll: side.IsRight ? -14 : 8));
            side.Finely().Paint(hot, Ball(eye - new Vector3(0, high * .3f, .13f), new Vector3(.045f, high * .7f, .07f)));
            // a lid that runs over it
            side.Add(wax with { Blend = .05f }, Run(.03f, .024f, side.Front(-.04f, low + high * 1.2f),
                side.Front(-.15f, low + high * 1.15f) + new Vector3(0, 0, .02f),
                side.Front(-.26f, low + high * .3f), side.Front(-.29f, low - high)));
        });
        // and what his brow has lost runs over it
        for (int i = 0; i < 3; i++)
        {
            float x = (i - 1) * .032f, low = .2f + .05f * (i * 2 % 3);
            Vector3 Lies(float share) => head.Front(x * (.5f + share), float.Lerp(.47f, low, share)) - new Vector3(0, 0, .006f);
            head.Add(wax with { Blend = .02f }, Strand([Lies(0), Lies(.35f), Lies(.7f), Lies(1)], .012f, .016f));
        }
        // it has sunk on one side, and at the back of it stands a wick
        var mouth = head.Front(.03f, .02f);
        Clay hollow = new(new(.07f, .04f, .02f)) { Blend = .05f, Wet = .3f };
        head.Add(wax with { Blend = .08f }, Ball(mouth - new Vector3(0, .02f, .07f), new Vector3(.17f, .17f, .1f)));
        head.Finely().Carve(hollow, Ball(mouth, new Vector3(.12f, .1f, .26f)).Turned(roll: 14),
            Ball(mouth + new Vector3(.05f, -.06f, 0), new Vector3(.06f, .1f, .2f)));
        Burns(head, mouth - new Vector3(-.01f, .12f, .19f), Vector3.UnitY, .16f);
        head.Add(wax with { Blend = .03f }, Strand([new(-.035f, .16f, mouth.Z - .04f), new(-.03f, .02f, mouth.Z - .07f), new(-.045f, -.14f, mouth.Z - .05f)],
            .017f, .01f));
    }

    /// <summary>Whoever sees no more of him than this knows how high he holds his hand.</summary>
    static void Burns(Place place, Vector3 wick, Vector3 up, float unit)
    {
        Clay hot = new(new(1, .74f, .3f)) { Blend = .05f * unit, Glow = 1, Tip = new(.9f, .26f, .04f, .9f) };
        place.Add(new(new(.05f, .03f, .02f)) { Blend = .01f * unit }, Limb(wick - up * (.03f * unit), wick + up * (.2f * unit), .04f * unit, .035f * unit));
        // a draught, or his breath
        Vector3 aside = Vector3.Cross(up, Vector3.UnitZ).Normalized * MathF.Sin(wick.Z * 90 + 1), ahead = Vector3.UnitZ * MathF.Cos(wick.Z * 70);
        Vector3 Up(float share, float far) => wick + up * ((.08f + share) * unit) + (aside + ahead) * (far * .09f * unit);
        place.Add(hot, Strand([Up(0, 0), Up(.2f, .6f), Up(.45f, -.2f), Up(.72f, 1), Up(1, .4f)], .15f * unit, .01f * unit));
    }
}
