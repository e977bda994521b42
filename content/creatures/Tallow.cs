using static Engine.Shape;

namespace HollowHunt;

/// <summary>A candlestick with three flames, all of them his own fat.</summary>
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
            Position = new(0, .6f, 0), Parts = [new Light { Color = new(1, .55f, .2f), Intensity = 1.5f, Range = 7 }]
        }),
        Kills =
        [
            // one of his eyes has run out; the other burns
            new(Catch.FromBehind, Clips.Cradle)
            {
                Shows = new(Bone.Head, new(0, .09f, .085f), .2f) { Turn = new(0, 30, 0) }, Begins = 3, Dark = .16f,
                Light = new(1, .74f, .46f), LitFrom = new(.3f, -.1f, .05f), Then = new(.86f, new(Bone.Head, new(.035f, .095f, .1f), .09f)) { Takes = .26f }
            },
            // threads between his jaws
            new(Catch.Hidden | Catch.AtWall, Clips.Gape)
            {
                Shows = new(Bone.Head, new(0, .09f, .1f), .21f), View = 75, Dark = .2f, Light = new(.8f, .8f, .7f), LitFrom = new(.2f, .1f, 0),
                    LitTo = new(-.2f, -.25f, 0),
                Then = new(.86f, new(Bone.Head, new(0, -.005f, .09f), .11f)) { Takes = .22f }
            },
            new(Catch.Anywhere, Clips.Cradle)
            {
                Shows = new(Bone.Head, new(0, .14f, .08f), .72f), Dark = .14f, Light = new(.55f, .45f, .28f), LitFrom = new(0, .5f, .2f), LitTo = new(.45f,
                    -.5f, .2f),
                Then = new(1, new(Bone.Head, new(0, .13f, .08f), .4f)) { Unseen = true, Over = 16, LitFrom = new(0, -.4f, .1f) }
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
        Temper = new() { Sight = 34, SureSight = 15, Patience = 7, Gathers = .7f, Doubts = 2.7f, Nears = 16, Notices = static him => him.Looks },
        Shape = body =>
        {
            // boiled from what the kitchen had left, and smoked in its own flames
            Clay wax = new(new(.56f, .57f, .41f)) { Blend = .035f, Spots = new(.27f, .28f, .2f, .7f), SpotSize = .12f, Wet = .3f, Glow = .1f };
            Clay drip = wax with { Blend = .016f };
            Place hips = body.At(Bone.Hips), chest = body.At(Bone.Chest);
            float high = body.Joint(Bone.Hips).Y;
            // turned like a table's leg, and what has run down hangs around it
            body.Add(wax, Hold.Drapes, Cone(new(0, high + .06f, 0), new(0, high - .3f, 0), .12f, .25f, .03f));
            hips.Add(wax, Ball(new(0, .05f, 0), new Vector3(.15f, .12f, .14f)));
            body.At(Bone.Spine).Add(wax with { Blend = .05f }, Limb(new(0, -.05f, 0), new(0, .2f, 0), .1f, .075f));
            chest.Add(wax with { Blend = .06f }, Limb(default, new(0, .16f, 0), .085f, .15f), Limb(new(-.12f, .22f, 0), new(.12f, .22f, 0), .075f, .075f));
            // he has run down from his own head
            var neck = chest.Joint(Bone.Neck);
            chest.Add(wax with { Blend = .05f }, Limb(neck - new Vector3(0, .13f, 0), neck + new Vector3(0, .03f, 0), .1f, .062f));
            body.Along(wax, Bone.Neck, .064f, .058f, .5f, .066f);
            for (int i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9 + .2f);
                float low = .05f + .035f * (i * 5 % 3);
                chest.Add(drip, Strand([neck + new Vector3(sin * .05f, .08f, cos * .05f), neck + new Vector3(sin * .068f, 0, cos * .065f),
                    neck + new Vector3(sin * (.09f + low * .5f), -low, cos * .088f)], .019f, .015f));
            }
            Random chance = new(7);
            float Lot(float from, float to) => from + (to - from) * (float)chance.NextDouble();
            // and over his shoulders, so that nobody can tell what he was
            for (int i = 0; i < 26; i++)
            {
                var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 26);
                // under his arms there is less of it
                float runs = .05f + (.1f + .05f * (i * 7 % 5)) * MathF.Abs(cos);
                Vector3 Hangs(float far, float low) => neck + new Vector3(sin * far * 1.15f, -low, cos * far);
                chest.Add(drip with { Blend = .024f }, Strand([Hangs(.06f, 0), Hangs(.12f, .07f), Hangs(.165f, .19f), Hangs(.172f, .21f + runs)], .03f,
                    .013f));
            }
            for (int i = 0; i < 19; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 19);
                float runs = Lot(.1f, .44f), far = .245f;
                Vector3 from = new(sin * .14f, high - .02f, cos * .14f), edge = new(sin * far, high - .28f, cos * far), end = edge - new Vector3(0, runs, 0);
                body.Add(drip, Hold.Drapes, [.. Strand([from, edge, end], .026f, .018f), Ball(end, .027f)]);
            }
            body.BothSides(side =>
            {
                side.Along(wax, Bone.LeftUpperLeg, .075f, .065f, .4f, .045f);
                side.Along(wax, Bone.LeftLowerLeg, .045f, .05f, .3f, .034f);
                // each foot stands in what it has left
                side.At(Bone.LeftFoot).Add(wax, Limb(default, new(0, -.04f, .03f), .04f, .06f),
                    Ball(new(0, .03f - side.Proportions.AnkleHeight * side.Proportions.Size, .04f), new Vector3(.092f, .03f, .15f)));
                side.Along(wax, Bone.LeftUpperArm, .06f, .055f, .5f, .045f);
                side.Along(wax, Bone.LeftLowerArm, .045f, .05f, .5f, .04f);
                Candle(side.At(Bone.LeftHand), wax, drip);
            });

            var head = body.At(Bone.Head).In(.215f);
            var face = wax with { SpotSize = .4f };
            head.Skull(face, 0);
            head.Nose(face, 1.1f);
            Crater(head, face);
            // Two small flames: all that is seen of him from afar.
            head.BothSides(side => side.Eye(face, new(new(1, .7f, .2f)) { Wet = 1, Glow = 1 }, new(new(.8f, .16f, .02f)) { Wet = 1, Glow = .6f }, .088f,
                side.IsRight ? 1.25f : .9f, .36f));
            head.Carve(new(new(.12f, .06f, .03f)) { Blend = .03f }, Ball(head.Front(.01f, .03f), new Vector3(.07f, .12f, .1f)));
            for (int i = 0; i < 15; i++)
            {
                float x = Lot(-.3f, .3f), y = i < 9 ? Lot(.5f, .95f) : Lot(.05f, .35f);
                var at = head.Front(x, y);
                var end = head.Front(x * 1.02f, y - Lot(.1f, .3f));
                head.Add(face with { Blend = .035f }, [.. Strand([at, head.Front(x, (at.Y + end.Y) / 2), end], .03f, .022f), Ball(end, .034f)]);
            }
            // Threads between the jaws, and from the chin.
            for (int i = 0; i < 3; i++)
                head.Add(face with { Blend = .02f }, Limb(new(-.04f + i * .035f, .15f, .43f), new(-.035f + i * .035f, -.1f, .4f), .009f, .012f));
            head.Add(face with { Blend = .03f }, Strand([new(.01f, -.08f, .36f), new(.03f, -.2f, .37f), new(.02f, -.31f, .36f)], .034f, .008f));
        },
    };

    /// <summary>He has burnt down as far as his brow, and it stands full of what he was.</summary>
    static void Crater(Place head, Clay wax)
    {
        head.Add(wax with { Blend = .06f }, Cone(new(0, .6f, -.03f), new(0, .93f, -.03f), .4f, .46f, .05f));
        head.Carve(wax with { Color = new(.05f, .04f, .03f), Blend = .05f }, Ball(new(0, 1.02f, -.03f), new Vector3(.38f, .3f, .38f)));
        head.Add(new(new(1, .5f, .12f)) { Wet = 1, Glow = .8f, Blend = .01f, Spots = new(.7f, .2f, .03f, .7f), SpotSize = .1f },
            Ball(new(0, .74f, -.03f), new Vector3(.31f, .07f, .31f)));
        // the rim has given way where it was thinnest
        for (int i = 0; i < 13; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 13);
            float top = .97f + .07f * MathF.Sin(i * 2.4f), low = .62f - .13f * (i * 5 % 3);
            Vector3 At(float far, float high) => new(sin * far, high, cos * far - .03f);
            if (cos < .55f) head.Add(wax with { Blend = .035f }, [.. Strand([At(.4f, top), At(.46f, top - .1f), At(.42f, low)], .07f, .04f), Ball(At(.42f,
                low), .05f)]);
            else head.Add(wax with { Blend = .05f }, Ball(At(.42f, top), new Vector3(.1f, .07f, .07f)));
        }
        Burns(head, new(-.02f, .78f, -.05f), Vector3.UnitY, 1.15f);
        Burns(head, new(.17f, .78f, .02f), Vector3.UnitY, .6f);
    }

    /// <summary>He has no hands left: a saucer, a stump, and a flame.</summary>
    static void Candle(Place hand, Clay wax, Clay drip)
    {
        var up = hand.Tip(Bone.LeftHand).Normalized;
        Clay brass = new(new(.34f, .24f, .1f)) { Wet = .35f, Blend = .006f, Glow = .1f, Spots = new(.12f, .15f, .09f, .6f), SpotSize = .04f };
        hand.Add(brass, Cone(up * .0f, up * .025f, .06f, .115f, .008f));
        hand.Add(wax, Limb(up * .02f, up * .2f, .046f, .042f));
        for (int i = 0; i < 5; i++)
        {
            var aside = Vector3.Transform(Vector3.Cross(up, Vector3.UnitZ), Quaternion.About(up, i * 72)) * .043f;
            hand.Add(drip, Limb(aside + up * .2f, aside * 1.15f + up * (.06f + .02f * i), .014f, .017f));
        }
        Burns(hand, up * .22f, up, .2f);
    }

    /// <summary>Whoever sees no more of him than this knows a candlestick, and how tall it is.</summary>
    static void Burns(Place place, Vector3 wick, Vector3 up, float unit)
    {
        Clay hot = new(new(1, .74f, .3f))
        {
            Blend = .07f * unit, Glow = 1, Tip = new(.85f, .2f, .03f, .95f), Relief = .02f * unit, Grain = new Vector3(.07f, .3f, .07f) * unit
        };
        place.Add(new(new(.05f, .03f, .02f)) { Blend = .01f * unit }, Limb(wick, wick + up * (.2f * unit), .035f * unit, .03f * unit));
        // tongues that lean away from each other: a draught, or his breath
        var aside = Vector3.Cross(up, Vector3.UnitZ).Normalized;
        var ahead = Vector3.Cross(aside, up);
        foreach (var (leans, turned, high, thick) in (ReadOnlySpan<(float, float, float, float)>)[(.05f, .02f, 1.02f, .13f), (-.1f, .06f, .66f, .1f),
            (.13f, -.05f, .52f, .09f)])
        {
            Vector3 Up(float share, float far) => wick + up * ((.1f + share * high) * unit) + (aside * leans + ahead * turned) * (far * unit);
            place.Add(hot, Strand([Up(0, .3f), Up(.22f, 1), Up(.45f, .7f), Up(.72f, 1.5f), Up(.95f, .6f)], thick * unit, .008f * unit));
        }
    }
}
