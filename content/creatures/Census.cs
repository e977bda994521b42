/*
 * Describes a walker on two long wooden legs with a counting frame for a head, and shapes her.
 * Creature holds her habits, voice and kill scenes, takes the clips from Clips and names Body as
 * her shape. Body mixes the clays and passes them on: Coat makes the trunk, Leg each leg, and Face
 * the frame, with Behind for the eyes and teeth in it and One for each bead. The beads are put on
 * the eye bones, the same that Stirs gives to Strung, while the eyes that look out belong to the
 * head.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A counting frame on two endless legs. Whoever is on its wires has been somebody, and who looks out between them counts.</summary>
public static class Census
{
    /// <summary>
    /// Counts is 20, as Description says and as many as the beads that Face makes, so the three
    /// have to agree. Notices takes him within 7 metres whatever he does, and at any distance once
    /// IsFound is true. Stirs makes new Strung at each call, so no two callers share them.
    /// </summary>
    public static readonly Creature Creature = new("The Census")
    {
        Description = "She counts to twenty. Be behind a shut door by then. The same door helps only twice.",
        Rarity = RareType.Epic,
        Portrait = 1.25f,
        Proportions = new()
        {
            Size = 1, AnkleHeight = .08f, LowerLeg = .84f, UpperLeg = .82f, HipWidth = .2f, Foot = .09f, Toes = .05f, Torso = .36f, Neck = .1f,
            Head = .5f, ShoulderWidth = .26f, UpperArm = .34f, LowerArm = .36f, Palm = .1f, Fingers = .13f
        },
        Stand = Clips.WriteDown, Walk = Prowls.Wade, Chase = Prowls.Wade with
        {
            Name = "Stride", Speed = 5.3f, Cycle = .8f, Ground = .36f, Halting = 0, Lift = .2f, Bounce = -.04f, HipSwing = 22, Sway = .05f
        },
        Greet = Clips.CountHim, Attack = Clips.Stamp, Kneels = Clips.Kneel, LooksIn = Clips.TickOff, Feels = Treads.Beads,
        Hangs = [new(Bone.Neck, .5f, 9)], Stirs = static () => [new Strung(Bone.LeftEye, -.11f), new Strung(Bone.RightEye, .11f)],
        Face = new(Bone.Head, new(0, .27f, .1f), .6f),
        Kills =
        [
            // as whoever lies at her feet sees her
            new(Catch.FromBehind, Clips.StampHim)
            {
                // Both views are aimed close to the middle of the counting frame, which Face puts
                // at (0, .27, .12) from the head's joint. If the frame moves there, these points
                // have to move with it.
                Jolt = new() { From = 1.4f, Over = 14 },
                Shows = new(Bone.Head, new(0, .24f, .1f), .7f) { Turn = new(44, 0, 0) }, View = 96, Begins = 3, Ends = .8f, Dark = .35f,
                Light = new(.7f, .8f, 1), Air = (new(.004f, .006f, .012f), .3f),
                LitFrom = new(-.5f, .1f, .1f), LitTo = new(.4f, -.1f, .1f),
                Then = new(.95f, new(Bone.Head, new(0, .27f, .06f), .42f)) { Takes = .1f }
            },
            // one of them is before his eyes, and rolls aside
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.AndOne)
            {
                Jolt = new() { From = 1.6f },
                Shows = new(Bone.Head, new(-.053f, .275f, .15f), .17f), Begins = 1.15f, Ends = .9f, Light = new(.9f, .95f, 1), View = 66,
                    LitFrom = new(-.1f, .12f, .02f)
            },
            new(Catch.Anywhere, Clips.Enter)
            {
                Jolt = new() { Over = 26 },
                Shows = new(Bone.Head, new(0, .27f, .1f), .74f), Begins = 3, Ends = .62f
            },
        ],
        Rhythm = new() { Cocks = .5f, Comes = [.7f, 1], Takes = .09f },
        Voice = new()
        {
            Pitch = 190, Length = 1.1f, Rough = .12f, Breath = .35f, Open = 0, Front = .6f,
            Pants = .55f, Hums = "A - A - A - B - -4", Beat = .3f, Calls = "A - A - A - A - B3", Stays = Nearby.Turns, Cry = Screams.Stamped
        },
        Tread = Treads.Beads,
        Temper = new()
        {
            Sight = 24, SureSight = 9, Hearing = .1f, Patience = 4, Gathers = .5f, Rage = .12f, Vague = 40, Counts = 20, Kneels = 2,
            Notices = static him => him.Metres < 7 || him.IsFound,
            Visits = [Visit.Greets, Visit.GoesRound, Visit.Looms]
        },
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Corners = 46000;
        body.Hollows = new(.05f, .05f, .05f, .8f);
        Clay oilcloth = new(new(.12f, .12f, .1f))
        {
            Stuff = Stuff.Cloth, Blend = .02f, Wet = .18f, Relief = .014f, Grain = new(.05f, .4f, .05f), Folds = .6f,
            Spots = new(.035f, .035f, .03f, .6f), SpotSize = .2f
        };
        Clay wood = new(new(.56f, .5f, .4f))
        {
            Stuff = Stuff.Wood, Blend = .003f, Glow = .2f, Spots = new(.2f, .16f, .11f, .5f), SpotSize = .06f, Relief = .002f, Grain = new(.01f, .3f, .01f)
        };
        Clay iron = new(new(.1f, .085f, .07f)) { Wet = .4f, Blend = .002f, Spots = new(.14f, .06f, .03f, .7f), SpotSize = .05f };
        Coat(body, oilcloth);
        // Leg names only the left bones. BothSides runs it for either side and mirrors what it
        // makes.
        body.BothSides(side => Leg(side, wood, iron));
        Face(body.At(Bone.Head), oilcloth);
    }

    /// <summary>Of the same wood, and folded at the knee like a rule.</summary>
    static void Leg(Place side, Clay wood, Clay iron)
    {
        const float thick = .078f;
        Place thigh = side.At(Bone.LeftUpperLeg), shin = side.At(Bone.LeftLowerLeg);
        // A tip is counted from its own joint, and the legs hang down, so both Y are below 0. That
        // is why the lengths below are written with a minus.
        Vector3 knee = thigh.Tip(Bone.LeftUpperLeg), ankle = shin.Tip(Bone.LeftLowerLeg);
        // How far the ankle is off the ground, here .08 * 1. The iron point at the end of the leg
        // takes its length from this, so it still reaches down when the proportions change.
        float ground = side.Proportions.AnkleHeight * side.Proportions.Size;
        // The wood is .05 longer than the bone and centred on it, so it goes .025 past the knee.
        thigh.Add(wood, Block(knee * .5f, new(thick, -knee.Y + .05f, thick), .007f));
        // Shortened by .04 and lowered by .02, so it starts .04 under the knee and ends just at
        // the ankle. The thigh comes down .025, which leaves .015 open between the two for the
        // joint to fold.
        shin.Add(wood, Block(ankle * .5f + new Vector3(0, -.02f, 0), new(thick * .86f, -ankle.Y - .04f, thick * .86f), .007f));
        // The pin runs .052 to either side while the wood is only .039 from its middle, so its
        // ends stick out. The band is .95 of the thickness against the shin's .86, or it would
        // vanish in the wood.
        shin.Add(iron, Limb(new(-.052f, 0, 0), new(.052f, 0, 0), .024f, .024f), Block(new(0, -.09f, 0), new(thick * .95f, .09f, thick * .95f), .004f));
        shin.Add(iron, Cone(ankle + new Vector3(0, .05f, 0), ankle - new Vector3(0, ground * .98f, 0), thick * .5f, .016f, .004f));
    }

    /// <summary>Hunched under it like a heron in the rain, and it is all one piece.</summary>
    static void Coat(Sculpture body, Clay oilcloth)
    {
        // The coat is hung on these two heights, so it follows when Proportions make her trunk
        // longer or shorter.
        float neck = body.Joint(Bone.Neck).Y, hips = body.Joint(Bone.Hips).Y;
        var soft = oilcloth with { Blend = .07f };
        // On gives a shape to a bone but leaves its measures those of the whole body, so heights
        // here are from the ground and not from the chest. The wide blend melts the parts on
        // chest, spine and hips into one.
        body.On(Bone.Chest).Add(soft, Ball(new(0, neck - .12f, -.08f), new Vector3(.215f, .21f, .2f)),
            Limb(new(0, neck - .1f, -.08f), new(0, neck + .06f, -.07f), .15f, .1f));
        body.On(Bone.Spine).Add(soft, Limb(new(0, hips + .06f, -.01f), new(0, neck - .14f, -.05f), .13f, .185f));
        body.On(Bone.Hips).Add(soft, Limb(new(0, hips - .01f, 0), new(0, hips + .1f, -.01f), .125f, .14f).Wide(1.2f));
        // short before her, and long behind
        body.BothSides(side => side.On(Bone.Hips).Add(oilcloth with { Blend = .012f, Relief = .004f },
            Cone(new(-.085f, hips + .16f, .08f), new(-.15f, hips - .2f, .13f), .1f, .03f, .006f).Wide(1, .2f).Turned(yaw: -24),
            Cone(new(-.09f, hips + .24f, -.14f), new(-.19f, hips - .62f, -.3f), .12f, .02f, .006f).Wide(1, .16f).Turned(yaw: 14)));
        // buttoned up to where there is nobody
        for (int i = 0; i < 5; i++)
        {
            // Front gives the point on the surface at this x and height, so a button lies on the
            // coat whatever its bulge. They go up from .06 to .324 above the hips, and every other
            // one is .008 out of line.
            var button = body.Front(.008f * (i % 2), hips + .06f + i * .066f);
            body.On(Bone.Chest).Add(new(new(.3f, .27f, .2f)) { Blend = .002f, Wet = .4f, Glow = .06f }, Ball(button, new Vector3(.016f, .016f, .008f)));
        }
    }

    /// <summary>A counting frame. Each bead has been somebody, and there are twenty.</summary>
    static void Face(Place joint, Clay oilcloth)
    {
        // Here wide and high are halves, so the frame is about .6 by .58. The size in One is this
        // same bead, and the two have to be changed together, or the beads would no longer fit
        // their places.
        const float wide = .3f, high = .29f, bead = .044f;
        Clay wood = new(new(.11f, .07f, .04f)) { Stuff = Stuff.Wood, Blend = .003f, Wet = .15f, Spots = new(.05f, .03f, .02f, .7f), SpotSize = .1f };
        Clay iron = new(new(.16f, .15f, .14f)) { Wet = .5f, Blend = .001f }, dark = new(new(.006f, .005f, .005f)) { Blend = .003f };
        Clay bone = new(new(.7f, .65f, .53f)) { Blend = .008f, Glow = .26f, Wet = .2f, Spots = new(.4f, .3f, .2f, .6f), SpotSize = .05f };
        var frame = joint.From(new(0, .27f, .12f));
        // the coat is drawn over it from behind
        frame.Add(oilcloth with { Blend = .012f }, Block(new(0, -.01f, -.2f), new(wide * 2 + .04f, high * 2 + .05f, .26f), .05f),
            Ball(new(0, -.02f, -.26f), new Vector3(.25f, .28f, .16f)));
        // Cuts out what was just put on, a little smaller and farther forward, so a shell of .03
        // to .05 is left at the sides, above, below and behind, and the front is open. It has to
        // come before the wires and the face, which are put into this hollow.
        frame.Carve(dark, Block(new(0, 0, -.15f), new(wide * 2 - .03f, high * 2 - .03f, .26f), .02f),
            Ball(new(0, -.02f, -.26f), new Vector3(.21f, .24f, .13f)));
        frame.BothSides(side => side.Add(wood, Block(new(-wide, 0, -.015f), new(.045f, high * 2 + .07f, .13f), .006f)));
        foreach (int up in (int[])[-1, 1]) frame.Add(wood, Block(new(0, up * high, -.015f), new(wide * 2 + .07f, .045f, .12f), .006f));
        Behind(frame, iron);
        // The fixed seed gives the same twenty faces at each build. All the beads draw from this
        // one row of numbers, so one bead more, or one more draw in One, changes those that come
        // after.
        Random chance = new(4);
        for (int row = 0; row < 5; row++)
        {
            // From .212 down to -.212. A bead is about .097 high, as 2 * 1.1 * .044, so rows .106
            // apart don't touch.
            float y = (2 - row) * .106f;
            frame.Add(iron, Limb(new(-wide, y, -.062f), new(wide, y, -.062f), .005f, .005f));
            frame.BothSides(side =>
            {
                // Two beads on each side, at .053 and .145 from the middle, make four in a row and
                // twenty in five rows. The second kill's Shows is aimed at x -.053, the inner bead
                // of the middle row, and has to follow if these move.
                for (int i = 0; i < 2; i++) One(side.From(new(-bead * (1.2f + 2.1f * i), y, .002f)), bone, dark, chance);
            });
        }
    }

    /// <summary>Worn smooth, and still somebody.</summary>
    static void One(Place bead, Clay bone, Clay dark, Random chance)
    {
        const float size = .044f;
        // Next leaves out its upper end, so 21 and 11 give turns of up to 20 and 10 degrees either
        // way. In(size) makes the bead's radius the unit, and a depth near 1 in what follows is
        // its surface.
        var one = bead.Loose(Bone.LeftEye).Turned(yaw: chance.Next(-20, 21), roll: chance.Next(-10, 11)).In(size);
        one.Add(bone, Ball(default, new Vector3(.93f, 1.1f, .96f)));
        one.Add(bone with { Blend = .2f }, Limb(new(0, .2f, .93f), new(0, -.12f, 1.04f), .09f, .13f));
        one.BothSides(half => half.Carve(dark with { Color = new(.06f, .04f, .03f, .9f), Blend = .13f },
            Ball(new(-.36f, .17f, .95f), new Vector3(.18f, .13f, .22f))));
        // The draw is 0 to 3, so a mouth is 1, 1.8, 2.6 or 3.4 times as wide.
        one.Carve(dark, Limb(new(-.22f, -.45f, .95f), new(.22f, -.45f, .95f), .05f, .05f).Wide(1 + chance.Next(0, 4) * .8f, 2));
    }

    /// <summary>Who looks out between them. All that is left of her is on the wires as well, and is counted.</summary>
    static void Behind(Place frame, Clay iron)
    {
        Clay ivory = new(new(.66f, .58f, .42f)) { Wet = .6f, Blend = .002f, Glow = .2f, Spots = new(.3f, .2f, .1f, .7f), SpotSize = .02f };
        Clay gum = new(new(.26f, .07f, .07f)) { Wet = .9f, Blend = .008f, Spots = new(.12f, .03f, .04f, .6f), SpotSize = .02f };
        var face = frame.Finely();
        face.BothSides(side =>
        {
            Vector3 eye = new(-.064f, .13f, -.1f);
            side.Add(new(new(.86f, .82f, .7f)) { Wet = 1, Glow = .42f, Blend = .002f, Spots = new(.6f, .16f, .1f, .5f), SpotSize = .02f }, Ball(eye, .058f));
            // Centred on the front of the eye, .058 before its middle, so only a round patch is
            // coloured. The pupil has the same centre and is painted later, so it stays on top.
            side.Paint(new(new(.3f, .36f, .3f)) { Wet = 1, Blend = .004f, Glow = .2f }, Ball(eye + new Vector3(.006f, 0, .058f), .025f));
            side.Paint(new(new(.005f, .005f, .005f)) { Wet = 1, Blend = .001f }, Ball(eye + new Vector3(.006f, 0, .058f), .011f));
            // the wire goes in here
            side.Add(gum, Ball(eye + new Vector3(-.052f, 0, .01f), new Vector3(.014f, .02f, .02f)));
        });
        // Has the same height and depth as the eyes, .13 and -.1, so it goes through both. If they
        // move, it has to move too.
        face.Add(iron, Limb(new(-.3f, .13f, -.1f), new(.3f, .13f, -.1f), .006f, .006f));
        // The sign of row turns the teeth about: from the upper wire they go down to -.102, and
        // from the lower one up to -.138, so with the jaw shut there is .036 between the middles
        // of their tips.
        foreach (int row in (int[])[1, -1])
        {
            // the lower row is her jaw
            var jaw = row > 0 ? face : face.Loose(Bone.Jaw);
            float wire = row > 0 ? -.05f : -.19f;
            jaw.Add(iron, Limb(new(-.26f, wire, -.09f), new(.26f, wire, -.09f), .006f, .006f));
            for (int i = 0; i < 7; i++)
            {
                // The teeth stand from -.102 to .102. Most lean by -.008, 0 or .008, in another
                // order above than below. At the first lower tooth the remainder of -1 stays -1 in
                // C#, so that one leans by -.016.
                float x = (i - 3) * .034f, turned = .008f * ((i * 5 + row) % 3 - 1);
                jaw.Add(gum, Ball(new(x, wire, -.09f), new Vector3(.017f, .02f, .02f)));
                jaw.Add(ivory, Limb(new(x, wire - row * .014f, -.086f), new(x + turned, wire - row * .052f, -.078f), .0165f, .0145f).Wide(1, .8f));
            }
        }
    }
}
