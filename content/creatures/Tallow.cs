using static Engine.Shape;

namespace HollowHunt;

public static class Tallow
{
    public static readonly Creature Creature = new("Tallow")
    {
        IsBarefoot = true,
        Description = "If you can see his eyes burn, they can see you.",
        Proportions = new()
        {
            Size = 1.08f, LowerLeg = .74f, UpperLeg = .7f, HipWidth = .16f, Foot = .16f, Torso = .56f, Neck = .2f,
            ShoulderWidth = .34f, UpperArm = .48f, LowerArm = .52f, Palm = .12f, Fingers = .22f,
        },
        Stand = Clips.Gutter, Walk = Prowls.Stalk, Chase = Prowls.Frenzy, Attack = Clips.Reap, Rams = Clips.Pound,
        Hangs = [new(Bone.Head, .5f, 12), new(Bone.Jaw, .4f, 14)],
        LooksIn = Clips.RunDown,
        // on walls it comes round a corner before him
        Wears = (Bone.Head, static () => new("Flame")
        {
            Position = new(0, .6f, 0), Parts = [new Light { Color = new(1, .55f, .2f), Intensity = 1.5f, Range = 7 }]
        }),
        Kills =
        [
            new(Catch.FromBehind, Clips.Overhang) { Looks = new(130, 0, 0), Over = 180, Shows = new(Bone.Head, new(0, .13f, .09f), .14f) },
            new(Catch.Hidden | Catch.AtWall, Clips.StoopIn) { Over = 75 },
            new(Catch.Anywhere, Clips.Cradle),
        ],
        // he runs down to one
        Rhythm = new() { Cocks = .4f, Comes = [.55f], Takes = .9f },
        Voice = new()
        {
            Pitch = 48, Rough = .3f, Wet = .9f, Length = 1.7f, Open = .35f,
            Hums = "c2 B A G F2 - E C7 -5", Beat = .34f, Runs = Chases.Boiling, Calls = "c2 F5", Stays = Nearby.Simmers, Cry = Screams.Drowned
        },
        Tread = Treads.Wax,
        Kneels = Clips.Kneel,
        Temper = new() { Sight = 34, SureSight = 15, Patience = 7, Gathers = .7f },
        Shape = body =>
        {
            body.Hollows = new(.24f, .15f, .07f, .7f);
            Clay wax = new(new(.68f, .63f, .5f)) { Blend = .035f, Spots = new(.52f, .42f, .28f, .5f), SpotSize = .12f, Wet = .9f, Glow = .05f };
            Clay drip = wax with { Blend = .012f };
            body.Torso(wax, .1f);
            body.Throat(wax, .1f);
            body.BothSides(side =>
            {
                side.Arm(wax, .15f);
                side.Hand(wax, wax, .1f);
                side.Leg(wax, .1f);
                side.Foot(wax, wax, .3f);
            });

            // What has run down and set.
            Random chance = new(7);
            float Lot(float from, float to) => from + (to - from) * (float)chance.NextDouble();
            void Run(Place place, Vector3 at, float length, float size) =>
                place.Add(drip, [.. Strand([at, at + new Vector3(Lot(-.004f, .004f), -length * .6f, 0),
                    at - new Vector3(0, length, 0)], size * .7f, size * .45f), Ball(at - new Vector3(0, length, 0), size * .8f)]);

            var chest = body.At(Bone.Chest);
            for (int i = 0; i < 16; i++) Run(chest, chest.Front(Lot(-.1f, .1f), Lot(-.05f, .2f)), Lot(.06f, .2f), Lot(.008f, .015f));
            var hips = body.At(Bone.Hips);
            for (int i = 0; i < 18; i++)
            {
                var at = hips.Touch(new(0, Lot(-.02f, .05f), 0), Vector3.Normalize(new(Lot(-1, 1), 0, Lot(-1, 1))));
                Run(hips, at, Lot(.1f, .26f), Lot(.012f, .022f));
            }
            body.BothSides(side =>
            {
                foreach (var bone in new[] { Bone.LeftUpperArm, Bone.LeftLowerArm })
                    for (int i = 0; i < 5; i++)
                        Run(side.At(bone), side.At(bone).Tip(bone) * Lot(.1f, .95f) - new Vector3(0, .02f, 0), Lot(.03f, .11f), Lot(.006f, .011f));
                for (int i = 0; i < 4; i++)
                    Run(side.At(Bone.LeftLowerLeg), side.At(Bone.LeftLowerLeg).Touch(new(0, Lot(-.5f, 0), 0), new(Lot(-1, 1), 0, 1)),
                        Lot(.05f, .16f), Lot(.008f, .013f));
            });

            var head = body.At(Bone.Head).In(.215f);
            var face = wax with { SpotSize = .4f };
            head.Skull(face, 0);
            head.Add(face with { Blend = .1f }, Limb(new(0, .9f, -.02f), new(0, 1.12f, -.02f), .25f, .2f));
            head.Nose(face, 1.1f);
            Burns(head, new(0, 1.3f, -.02f));
            // Two small flames: all that is seen of him from afar.
            head.BothSides(side => side.Eye(face, new(new(.95f, .82f, .5f)) { Wet = 1, Glow = .4f }, new(new(.5f, .24f, .05f)) { Wet = 1, Glow = .2f }, .068f,
                side.IsRight ? 1.25f : .8f, .36f));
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
            head.Add(face with { Blend = .04f },
                [.. Strand([new(.01f, -.08f, .36f), new(.015f, -.25f, .38f), new(.01f, -.42f, .38f)], .05f, .018f), Ball(new(.01f, -.43f, .38f), .03f)]);
        },
    };

    /// <summary>Whoever sees no more of him than this knows a candle, and how tall it is.</summary>
    static void Burns(Place head, Vector3 wick)
    {
        Clay hot = new(new(1, .5f, .1f)) { Blend = .03f, Glow = 1 };
        head.Add(new(new(.05f, .03f, .02f)) { Blend = .01f }, Limb(wick, wick + new Vector3(.02f, .14f, 0), .035f, .03f));
        head.Add(hot, Ball(wick + new Vector3(.02f, .26f, 0), new Vector3(.16f, .2f, .16f)), Limb(wick + new Vector3(.02f, .32f, 0),
            wick + new Vector3(.06f, .82f, -.03f), .13f, .02f));
        head.Add(hot with { Color = new(1, .86f, .5f) }, Ball(wick + new Vector3(.02f, .22f, 0), new Vector3(.165f, .13f, .165f)));
    }
}
