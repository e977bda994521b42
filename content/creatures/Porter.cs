/*
 * Sets up a creature that carries a door with a face in it, and models both. The offsets door,
 * hinge, eye and behind are shared: the Creature data aims its views, its sight and its moving
 * parts by them, and the modelling builds by the same values, so the two stay in line. Shape
 * dresses the man first, with Capped and Harness, and then calls Carried with its origin moved to
 * the middle of the door. Carried hollows out the frame, lets Filling put the face in, and hangs
 * the leaf in front of it.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A door that stands where there was none, and stands ajar. Somebody has been sent to carry it to you.</summary>
public static class Porter
{
    /// <summary>Metres from its middle to its edges, and how wide the gap is that nobody can shut.</summary>
    const float Half = .4f, High = .84f, Gap = .2f;

    /// <summary>Degrees by which it stands ajar.</summary>
    const float Ajar = 20;

    // he holds it before him, and his face against its back
    static readonly Vector3 door = new(0, .11f, .42f), hinge = new(-Half - .01f, 0, .1f), eye = new(.17f, .36f, .05f);

    /// <summary>The pupils slide, as they turn about something far behind them.</summary>
    static readonly Vector3 behind = new(0, eye.Y, -.45f);

    /// <summary>
    /// Both are sums of the fields above: peeps comes to (.17, .47, .47) from the upper chest.
    /// Static fields are filled in the order they are written, so these must stay below door and
    /// eye, or they would add up zeros.
    /// </summary>
    static readonly Face whole = new(Bone.UpperChest, door + new Vector3(0, 0, .1f), 1.7f), peeps = new(Bone.UpperChest, door + eye, .2f);

    /// <summary>Short steps, as under any load.</summary>
    static readonly Gait charge = Prowls.Haul with { Name = "Charge", Speed = 4.9f, Cycle = .54f, Ground = .44f, Halting = 0 };

    /// <summary>
    /// Must stay below the fields it reads, such as charge, whole and peeps, which would otherwise
    /// still be empty when it is built. Stirs and Shape are functions and read theirs only when
    /// called; each call of Stirs makes new movers. The eye bones sit on the upper chest because
    /// they don't move eyes in his head: the left one swings the leaf, the right one slides the
    /// pupils.
    /// </summary>
    public static readonly Creature Creature = new("The Porter")
    {
        Description = "He can't see you. What he carries can, but only ahead.",
        Portrait = 2.3f,
        Rarity = RareType.Legendary,
        Proportions = new()
        {
            Size = 1.02f, UpperLeg = .4f, LowerLeg = .4f, ShoulderWidth = .42f, HipWidth = .22f, UpperArm = .33f, LowerArm = .31f, Palm = .11f, Fingers = .1f,
            EyesOn = Bone.UpperChest
        },
        Stand = Clips.Bear, Walk = Prowls.Haul, Chase = charge,
        Prowl = Prowls.Searching(Prowls.Haul, charge, .75f) with { Speed = 2.32f, Cycle = .74f },
        Greet = Clips.Unload, Attack = Clips.Topple, Rams = Clips.Batter,
        // when he bows, the edge next to him is the highest
        Load = door + new Vector3(0, High + .02f, -.1f), LooksIn = Clips.HandOver, LooksWith = peeps, LooksFrom = .8f, Kneels = Clips.Squat,
        Face = whole,
        Kills =
        [
            // he has set it down against somebody, and it looks down on him
            new(Catch.FromBehind, Clips.LeanOn)
            {
                // The views in these kills are measured from door and not from his head. If door
                // is moved, they follow it.
                Jolt = new() { Aside = .16f, Over = 12 },
                Shows = new(Bone.UpperChest, door + new Vector3(0, -.05f, .06f), 1.32f) { Turn = new(34, 0, 0) }, View = 82, Away = 1.12f, Ends = .7f,
                Aside = new(2.5f, 0, 0), Dark = .3f, Light = new(.8f, .92f, 1), LitFrom = new(0, -.3f, .2f), LitTo = new(.45f, .3f, .2f),
                Then = new(.87f, new(Bone.UpperChest, door + new Vector3(0, -.4f, .06f), .58f)) { Takes = .26f }
            },
            // it bends down to him, with as much of it as gets in there
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.Slant)
            {
                Jolt = new() { From = 1.6f },
                Shows = new(Bone.UpperChest, door + new Vector3(0, -.04f, .06f), 1.02f), View = 96, Dark = .3f, Ends = .86f, LitFrom = new(.5f, -.3f, .1f),
                    LitTo = new(-.5f, .3f, .1f),
                Then = new(.98f, new(Bone.UpperChest, door + new Vector3(0, .34f, .05f), .4f)) { Unseen = true }
            },
            // and whoever stood behind it is as tall as the door
            new(Catch.Anywhere, Clips.Deliver)
            {
                Jolt = new() { From = 1.6f, Cocks = 8, Steps = 3 },
                Begins = 2, Ends = .9f, Dark = .25f, LitFrom = new(-1.4f, .4f, .7f), LitTo = new(1.4f, -.4f, .7f),
                Then = new(1, new(Bone.UpperChest, door + new Vector3(0, -.02f, .06f), 1.1f)) { Unseen = true, Over = -14, LitFrom = new(.2f, -.6f, .2f) }
            },
        ],
        // he listens for longer than one can hold one's breath
        Rhythm = new() { Cocks = .14f, Comes = [1.1f], Takes = .07f },
        Stirs = () => [new Flapping(Bone.LeftEye, door + hinge, Vector3.UnitY, Ajar, 16), new Watching(Bone.RightEye, door + behind, Vector3.UnitZ, 5)],
        Voice = new()
        {
            Pitch = 55, Rough = .8f, Breath = .5f, Length = 1.2f, Second = 5.1f, Open = .3f, Front = 0,
            Hums = "A3 - G -2 A2 F3 -4", Runs = Chases.Hauled, Calls = "A3 -2 A4", Stays = Nearby.SetsDown, Cry = Screams.Doubled
        },
        Tread = Treads.Chains,
        Temper = new()
        {
            Sight = 34, View = 60, Notices = static him => him.Aside < 32, Vague = 4, Doubts = .8f, Patience = 6, Rage = .38f,
            Gathers = 1, Arm = .8f, Rolls = 1.4f,
            Tarries = 1.2f, Visits = [Visit.Greets, Visit.Looms]
        },
        Shape = body =>
        {
            body.Corners = 48000;
            body.Hollows = new(.06f, .05f, .04f, .6f);
            Clay skin = new(new(.66f, .62f, .54f)) { Blend = .03f, Spots = new(.34f, .28f, .24f, .5f), SpotSize = .09f, Wet = .15f };
            Clay nail = new(new(.12f, .09f, .07f)) { Wet = .3f };
            var overall = Clothes.Cloth(new(.235f, .2f, .16f), .008f) with { Glow = .1f };
            var shirt = Clothes.Cloth(new(.42f, .41f, .385f), .008f) with { Glow = .1f };

            // he was given all that the trade wears, and it is too short for him
            body.Shirt(shirt, .8f);
            body.At(Bone.Hips).Add(overall, Ball(new(0, -.02f, -.01f), new Vector3(.17f, .13f, .13f)));
            body.Shoes(new(new(.1f, .06f, .035f)) { Wet = .35f, Blend = .01f }, 1.1f);
            body.BothSides(side =>
            {
                side.Leg(skin, .5f);
                // Covers the top of the thigh, a little thicker than the .105 at which the trouser
                // leg begins, so that no gap opens at the hip when he squats.
                side.At(Bone.LeftUpperLeg).Add(overall with { Blend = .04f }, Ball(default, .108f));
                side.Along(overall with { Blend = .03f }, Bone.LeftUpperLeg, .105f, .098f, .4f, .076f);
                var shin = side.At(Bone.LeftLowerLeg);
                var ankle = shin.Tip(Bone.LeftLowerLeg);
                // Starts at the knee with .076, just what the cloth over the thigh ends with, so
                // the two meet without a step. It stops at .76 of the shin and leaves the bare leg
                // to be seen below.
                shin.Add(overall with { Blend = .02f }, Hold.Bends, Limb(default, ankle * .76f, .076f, .064f));
                // The hem lies just past the end of the cloth, at .78 against .76, and hides where
                // it was cut off.
                shin.Add(overall with { Color = new(.12f, .1f, .075f), Blend = .004f }, Ring(ankle * .78f, .06f, .011f));
            });
            body.Throat(skin, .9f);
            Capped(body.At(Bone.Head).In(.2f), skin);
            Harness(body, overall, shirt);

            // From moves the origin to the middle of the door, so Carried and Filling measure from
            // there. This has to be the same door that peeps and Stirs add, or he would look out
            // from beside his eyes and the leaf would swing about the wrong line.
            Carried(body.At(Bone.UpperChest).From(door), skin, nail);
        },
    };

    /// <summary>He keeps his face against the wood, so he wears his cap the wrong way round: its peak and its badge are behind.</summary>
    static void Capped(Place head, Clay skin)
    {
        head.Skull(skin, .5f);
        head.BothSides(side => side.Ear(skin, 1.1f));
        // Hair is only painted on the skull, so it adds no thickness and can't poke through the
        // cap.
        head.Paint(new(new(.3f, .27f, .23f)) { Blend = .03f }, Ball(new(0, .56f, -.36f), new Vector3(.36f, .26f, .24f)));
        Clay serge = new(new(.085f, .1f, .14f)) { Stuff = Stuff.Cloth, Blend = .01f, Glow = .08f, Spots = new(.05f, .055f, .07f, .6f), SpotSize = .2f };
        Clay brass = new(new(.62f, .45f, .14f)) { Wet = .7f, Blend = .004f, Glow = .25f }, patent = new(new(.02f, .02f, .024f)) { Wet = .8f, Blend = .006f };
        // flat on top, and wider there than where it sits
        head.Add(serge, Cone(new(0, .56f, -.04f), new(0, .82f, -.05f), .43f, .45f, .02f).Wide(1, 1.12f),
            Cone(new(0, .8f, -.05f), new(0, 1, -.08f), .47f, .58f, .05f).Wide(1, 1.1f));
        // The band covers the seam between the two cones, where .45 below meets .47 above. It is
        // widened by the same 1.12 as the lower one, so it stays on the cloth all the way round.
        head.Add(new(new(.3f, .05f, .04f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .08f }, Ring(new(0, .8f, -.05f), .45f, .025f).Wide(1, 1.12f));
        head.Add(patent, Ball(new(0, .55f, -.56f), new Vector3(.36f, .035f, .3f)).Turned(pitch: -24));
        head.Add(brass, Cone(new(0, .69f, -.5f), new(0, .69f, -.58f), .12f, .11f, .02f));
    }

    /// <summary>Webbing over his shoulders and round his waist, as for pianos, on a bib overall and a shirt with a collar.</summary>
    static void Harness(Sculpture body, Clay overall, Clay shirt)
    {
        Clay web = new(new(.52f, .47f, .36f)) { Stuff = Stuff.Cloth, Blend = .003f, Glow = .08f };
        Clay seam = overall with { Color = new(.075f, .06f, .045f), Blend = .002f, Relief = 0 };
        var back = body.Backwards();
        // Heights come from the joints, so bib and webbing keep their places if his proportions
        // change.
        float waist = body.Joint(Bone.Spine).Y, neck = body.Joint(Bone.Neck).Y, middle = float.Lerp(waist, neck, .5f);
        // The block is .44 high about middle - .2, so the bib ends at middle + .02, just where the
        // seam below is sewn. It is painted once for each of the two bones it lies across.
        foreach (var bone in (Bone[])[Bone.Spine, Bone.Chest])
            body.On(bone).Paint(overall with { Blend = .004f }, Block(new(0, middle - .2f, 0), new(.42f, .44f, .6f), .02f));
        back.On(Bone.Chest).Strap(seam, new(-.13f, middle + .02f), new(.13f, middle + .02f), .01f, .004f);
        foreach (int side in (int[])[-1, 1])
        {
            float x = side * .085f;
            // Each strap is laid in three pieces, one to a bone, so that it bends with his back.
            // The pieces overlap by .02: this one ends at middle - .06 and the next begins at
            // middle - .08. Without that, gaps would open when he bows.
            back.On(Bone.Spine).Strap(web, new(x, waist), new(x, middle - .06f), .042f, .008f);
            back.On(Bone.Chest).Strap(web, new(x, middle - .08f), new(x, middle + .06f), .042f, .008f);
            back.On(Bone.UpperChest).Strap(web, new(x, middle + .04f), new(x, neck - .01f), .042f, .008f);
        }
        // Slightly wider and thicker than the shoulder straps, so it lies over their lower ends.
        back.On(Bone.Spine).Strap(web, new(-.13f, waist), new(.13f, waist), .05f, .009f);
        body.At(Bone.UpperChest).Add(shirt with { Color = new(.5f, .49f, .46f), Blend = .004f, Relief = 0 },
            Ball(body.At(Bone.UpperChest).Joint(Bone.Neck) + new Vector3(0, -.004f, -.004f), new Vector3(.078f, .04f, .078f)),
            Ring(body.At(Bone.UpperChest).Joint(Bone.Neck) + new Vector3(0, .03f, 0), .066f, .02f).Turned(pitch: 12));
    }

    /// <summary>
    /// The order matters. The frame is carved out before the face goes in, since carving afterwards
    /// would cut the face away, and the leaf comes after both. Everything is measured from the
    /// middle of the door, with positive Z towards whoever he is facing.
    /// </summary>
    static void Carried(Place door, Clay skin, Clay nail)
    {
        Clay chalk = new(new(.74f, .72f, .64f))
        {
            Stuff = Stuff.Wood, Blend = .006f, Glow = .1f, Relief = .004f, Grain = new(.02f, .2f, .02f), Spots = new(.3f, .23f, .15f, .55f), SpotSize = .24f
        };
        Clay dark = new(new(.006f, .005f, .005f)) { Blend = .004f, Wet = 1 };
        door.Add(chalk, Block(default, new Vector3(Half * 2, High * 2, .16f), .012f));
        // Leaves a frame about .065 wide and, as the cut begins at Z -.05 while the block reaches
        // back to -.08, a board of .03 behind the face.
        door.Carve(dark, Block(new(0, -.01f, .1f), new Vector3(Half * 2 - .13f, High * 2 - .13f, .3f)));
        Filling(door);

        // the leaf is too narrow for it
        var leaf = door.From(hinge).Turned(yaw: -Ajar).Loose(Bone.LeftEye);
        // This comes to .54 by 1.53. Even if the leaf were shut it would reach from -.41 to .13,
        // and the opening goes on to .335, so about Gap stays open.
        float wide = Half * 2 - .06f - Gap, high = High * 2 - .15f;
        Clay paint = chalk with { Color = new(.13f, .17f, .15f), Glow = .03f, Spots = new(.05f, .06f, .05f, .7f), SpotSize = .2f };
        leaf.Add(paint, Block(new(wide / 2, 0, 0), new Vector3(wide, high, .035f), .008f));
        // Two sunk panels, .0075 deep. The upper one runs from .09 to .75, the lower from -.72 to
        // -.12, and the rail left between them carries the handle.
        foreach (var (middle, tall) in (ReadOnlySpan<(float, float)>)[(.42f, .66f), (-.42f, .6f)])
            leaf.Carve(paint with { Color = new(.07f, .09f, .08f), Blend = .012f },
                Block(new(wide / 2, middle, .03f), new Vector3(wide - .16f, tall, .04f), .01f));
        // somebody wanted to get out, or in
        for (int i = 0; i < 9; i++)
        {
            // Five scratches step away from the free edge, from .49 to .35, and then four more
            // start at the edge again. Each begins .045 lower than the last; the lowest ends at
            // -.62, still on the leaf.
            float x = wide - .05f - i % 5 * .035f, top = -.02f - i * .045f;
            // Cut in the colour of the frame, so bare wood shows through the dark paint.
            leaf.Carve(chalk with { Blend = .003f, Glow = .05f },
                Strand([new(x, top, .02f), new(x - .012f, top - .12f, .02f), new(x + .004f, top - .24f, .019f)], .006f, .002f));
        }
        Clay iron = new(new(.05f, .045f, .04f)) { Blend = .003f, Wet = .3f };
        leaf.Add(iron, Ball(new(wide - .045f, -.04f, .045f), .03f), Limb(new(wide - .045f, -.04f, 0), new(wide - .045f, -.04f, .05f), .014f, .014f));

        door.BothSides(side =>
        {
            // The hands that hold the door are modelled on the door and not on the hand bones, so
            // the grip keeps to the edge whatever his arms do.
            side.Add(skin, Ball(new(-Half - .03f, -.2f, -.09f), new Vector3(.03f, .095f, .07f)));
            for (int i = 0; i < 4; i++)
            {
                // Fingers reach .104, .124, .116 and .096 in from the edge: the second is the
                // longest, as 1.3 lies nearest to it.
                float y = -.13f - i * .05f, far = .13f - .02f * MathF.Abs(i - 1.3f);
                // Five points lead each finger from behind the door (-.1), round the outside of
                // its edge, and onto the front, which is at .08.
                side.Finely().Add(skin with { Blend = .004f, SpotSize = .02f }, Strand([new(-Half - .03f, y, -.1f), new(-Half - .026f, y + .004f, .06f),
                    new(-Half + .01f, y + .006f, .105f), new(-Half + far * .6f, y, .1f), new(-Half + far, y - .012f, .088f)], .019f, .012f));
                side.Add(nail with { Blend = .002f }, Ball(new(-Half + far, y - .012f, .097f), new Vector3(.016f, .01f, .006f)));
            }
        });
    }

    /// <summary>A face that fills a doorway from the lintel to the sill.</summary>
    static void Filling(Place door)
    {
        Clay plaster = new(new(.7f, .67f, .58f))
        {
            Blend = .05f, Glow = .1f, Relief = .005f, Grain = new(.08f, .3f, .08f), Folds = .5f, Spots = new(.34f, .28f, .2f, .5f), SpotSize = .2f
        };
        Clay hollow = new(new(.008f, .005f, .005f)) { Blend = .03f, Wet = 1 };
        // Together the two balls reach from -.76 to .76, nearly the full height of the opening,
        // and .31 to each side of its .335. They also go back through the board, so the face has
        // no visible rear edge.
        door.Add(plaster, Ball(new(0, .28f, -.03f), new Vector3(.31f, .48f, .075f)),
            Ball(new(0, -.28f, -.03f), new Vector3(.26f, .48f, .07f)));
        // a nose like the edge of a plank
        door.Add(plaster with { Blend = .03f }, Limb(new(0, .34f, .03f), new(0, .0f, .065f), .02f, .036f));
        door.BothSides(side =>
        {
            // X is negated because this describes the left side, while eye is given for the right.
            // The socket must be cut before the eyeball is added, or it would take the eyeball
            // with it.
            side.Finely().Carve(hollow, Ball(new(-eye.X, eye.Y, .06f), new Vector3(.11f, .17f, .07f)).Turned(roll: -8));
            // what has run down there has dried
            foreach (var (x, down, wide) in (ReadOnlySpan<(float, float, float)>)[(.03f, .44f, .016f), (-.025f, .3f, .022f), (-.06f, .2f, .01f)])
                side.Paint(new(new(.03f, .02f, .015f, .8f)) { Blend = .02f },
                    Limb(new(-eye.X + x, eye.Y, .04f), new(-eye.X + x * .8f, eye.Y - down, .04f), wide, wide * .4f).Wide(1, 4));
            side.Finely().Add(new(new(.8f, .74f, .54f)) { Wet = .5f, Blend = .003f, Glow = .55f },
                Ball(new(-eye.X, eye.Y, 0), new Vector3(.068f, .078f, .045f)));
            // Only the pupil is given to the right eye bone, so the eyeball stays still while it
            // slides. Its pivot, behind, is .495 further back, so one degree of turn moves it
            // about .009 sideways and hardly in depth.
            side.On(Bone.RightEye).Finely().Add(new(new(.006f, .005f, .005f)) { Wet = .8f, Blend = .002f },
                Ball(new(-eye.X, eye.Y, .045f), new Vector3(.02f, .024f, .008f)));
        });
        door.Carve(hollow, Ball(new(0, -.43f, .06f), new Vector3(.215f, .27f, .085f)));
        Clay tooth = new(new(.66f, .58f, .4f)) { Blend = .003f, Wet = .3f, Glow = .1f, Spots = new(.2f, .12f, .06f, .7f), SpotSize = .03f };
        for (int i = 0; i < 9; i++)
        {
            // The roots follow an ellipse a little inside the mouth: .25 from its middle line at
            // the centre, .143 at the outermost teeth, where x is .176. Max keeps the root from
            // going negative for a tooth set further out than about .214. Lengths vary between .05
            // and .15 but depend only on i, so the teeth come out the same each time.
            float x = (i - 4) * .044f, edge = .25f * MathF.Sqrt(MathF.Max(0, 1 - x * x / .046f)), tip = .1f + .05f * MathF.Sin(i * 5.3f);
            door.Add(tooth, Limb(new(x, -.43f + edge, .01f), new(x * .96f, -.43f + edge - tip, .03f), .02f, .011f));
            // Leaves out 1, 4 and 7, so the lower row has three gaps, one of them in the middle.
            // Its teeth are a fifth shorter and lean further inwards than the upper ones.
            if (i % 3 != 1) door.Add(tooth, Limb(new(x, -.43f - edge, .01f), new(x * .94f, -.43f - edge + tip * .8f, .03f), .019f, .01f));
        }
    }
}
