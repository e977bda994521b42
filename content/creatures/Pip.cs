/*
 * Sets up one creature as data and models its body. The static Creature holds behaviour, sounds,
 * kills and proportions, together with a Shape function that does the modelling when it is called.
 * Shape mixes the clays, covers legs, arms and trunk in wool, and hands its skin and lace on to
 * Palm for the hands and to Face for the head. Clays are varied through "with", which makes a
 * changed copy, so the clay it starts from stays as it was for whoever uses it next.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>He plays peekaboo, and has grown nothing for it but his hands.</summary>
public static class Pip
{
    public static readonly Creature Creature = new("Pip")
    {
        IsBarefoot = true,
        Description = "He believes that you are gone when he can't see you. Hide, and he goes away.",
        Portrait = 1.05f,
        Stand = Clips.Fidget, Walk = Prowls.Toddle, Chase = Prowls.Bound, Greet = Clips.PickMeUp,
        Attack = Clips.Cling, Rams = Clips.Butt, Hangs = [new(Bone.Head, .75f, 14)],
        LooksIn = Clips.CountToFour, CoversEyes = Clips.WhereIsHe,
        Kills =
        [
            // one eye, between two fingers
            new(Catch.Hidden | Catch.AtWall, Clips.Peekaboo)
            {
                Jolt = new() { From = 1.7f },
                Shows = new(Bone.Head, new(-.09f, .22f, .22f), .14f), Begins = 5, Dark = .4f, LitFrom = new(.4f, .1f, 0), LitTo = new(-.4f, -.25f, 0),
                Then = new(.96f, new(Bone.Head, new(0, .06f, .22f), .17f)) { Unseen = true, Over = 14, LitFrom = new(-.2f, -.1f, 0) }
            },
            // cheek to cheek
            new(Catch.FromBehind, Clips.Piggyback)
            {
                Jolt = new() { From = 1.3f, Cocks = -12 },
                Shows = new(Bone.Head, new(-.13f, .19f, .2f), .34f), Over = 24, Dark = .2f, Light = new(.72f, .82f, .86f),
                    LitFrom = new(-.5f, .1f, .3f), LitTo = new(.5f, -.1f, .3f),
                Then = new(.98f, new(Bone.Head, new(0, .2f, .2f), .2f)) { Over = -60, LitFrom = new(-.3f, .12f, 0) }
            },
            new(Catch.Anywhere, Clips.Hug)
            {
                Jolt = new() { From = 1.6f, Cocks = 14, Steps = 3 },
                Shows = new(Bone.Head, new(0, .08f, .2f), .7f), Begins = 5, Dark = .25f, Light = new(.7f, .55f, .4f), LitFrom = new(-1.1f, .1f, .3f),
                    LitTo = new(1.1f, -.25f, .3f),
                Then = new(1, new(Bone.Head, new(0, .13f, .2f), .46f)) { Over = -10, LitFrom = new(.3f, -.5f, .1f) }
            },
        ],
        // hop, hop, and hop
        Rhythm = new() { Cocks = .05f, Comes = [.17f, .31f, .75f], Takes = .09f },
        Voice = new()
        {
            Pitch = 340, Length = .8f, Rough = .2f, Wet = .5f, Open = .9f,
            Hums = "G G E A G2 E2 - G G E A G2 E2 -3", Beat = .24f, Pants = 1.5f, Giggles = 4, Calls = "c c - c c - e", Misses = "G E2 - G E3",
            Stays = Nearby.Giggles,
            Cry = Screams.Squealed
        },
        Tread = Treads.Squeaks,
        Temper = new()
        {
            SureSight = 10, Hearing = 12, Patience = 1.6f, Believes = 2.5f, Overlooks = 42, Rage = .28f, Prowl = .9f, Gathers = .35f, Lingers = new(20, 35),
            Tarries = .7f, Visits = [Visit.Feints, Visit.Circles, Visit.Greets]
        },
        Proportions = new()
        {
            Size = 1.25f, LowerLeg = .24f, UpperLeg = .24f, HipWidth = .23f, Foot = .11f, Torso = .46f, Neck = .035f, Head = .4f,
            ShoulderWidth = .36f, UpperArm = .21f, LowerArm = .2f, Palm = .27f, Fingers = .26f,
        },
        Shape = body =>
        {
            Clay skin = new(new(.56f, .51f, .45f)) { Blend = .04f, Spots = new(.34f, .28f, .26f, .6f), SpotSize = .09f, Wet = .2f, Glow = .08f };
            Clay nail = new(new(.12f, .09f, .07f)) { Wet = .2f };
            Clay wool = new(new(.2f, .22f, .215f)) { Stuff = Stuff.Cloth, Blend = .04f, Relief = .005f, Grain = new(.02f), Glow = .07f,
                Spots = new(.12f, .095f, .07f, .7f),
                SpotSize = .16f };
            Clay lace = new(new(.55f, .51f, .42f)) { Stuff = Stuff.Cloth, Blend = .012f, Glow = .26f, Spots = new(.3f, .23f, .14f, .55f), SpotSize = .1f };

            // The callback names only left-hand bones, so one description has to serve both sides.
            // Anything that should differ between left and right can't go in here.
            body.BothSides(side =>
            {
                side.Along(wool, Bone.LeftLowerLeg, .09f, .085f, .35f, .075f);
                side.Foot(skin, nail, 1.6f);
                side.Along(wool, Bone.LeftUpperLeg, .12f, .115f, .4f, .095f);
                side.Along(wool, Bone.LeftLowerArm, .065f, .062f, .3f, .055f);
                side.Along(wool, Bone.LeftUpperArm, .085f, .08f, .5f, .07f);
                Palm(side, skin, nail, lace);
            });
            // Hips, spine and chest are three overlapping balls. Their Blend is raised above the
            // .04 of plain wool, so that they run together into one belly instead of showing as
            // three lumps.
            body.At(Bone.Hips).Add(wool with { Blend = .06f }, Ball(new(0, .02f, 0), new Vector3(.2f, .17f, .18f)));
            body.At(Bone.Spine).Add(wool with { Blend = .08f }, Ball(new(0, .06f, .05f), new Vector3(.2f, .19f, .19f)));
            body.At(Bone.Chest).Add(wool with { Blend = .08f }, Ball(new(0, .12f, 0), new Vector3(.19f, .19f, .15f)));
            body.Throat(skin, 2);
            // whatever he has had in his mouth has run down there
            foreach (var (bone, middle, wide) in (ReadOnlySpan<(Bone, Vector3, Vector3)>)[(Bone.Chest, new(0, .16f, .16f), new(.1f, .15f, .12f)),
                (Bone.Spine, new(.02f, .05f, .2f), new(.075f, .14f, .12f)), (Bone.Chest, new(-.07f, .05f, .16f), new(.03f, .12f, .1f))])
                body.At(bone).Paint(wool with { Color = new(.045f, .03f, .025f, .9f), Wet = .2f, Blend = .04f, Relief = .02f, Grain = new(.06f), Glow = 0 },
                    Ball(middle, wide));
            // The factors repeat Head (.4) and Size (1.25) from Proportions, which makes .5.
            // Change either up there and it must be changed here too, or the face no longer fits
            // the head it sits on.
            Face(body.At(Bone.Head).In(.4f * 1.25f), skin, lace);
        },
    };

    /// <summary>Each hides all of his face, and all of somebody else's.</summary>
    static void Palm(Place side, Clay skin, Clay nail, Clay lace)
    {
        var hand = side.At(Bone.LeftHand);
        // Here back is along given a quarter turn in the XY plane: a hand pointing to (-1, 0, 0)
        // gets (0, 1, 0). It stands at right angles to along, and has length 1 only while along
        // has no Z. The hand bone must have some length, or there is no direction to take.
        Vector3 palm = hand.Tip(Bone.LeftHand), along = palm.Normalized, back = new(along.Y, -along.X, 0);
        // it has been in his mouth
        Clay flesh = skin with { Blend = .02f, Wet = .4f, Spots = new(.36f, .25f, .21f, .6f), SpotSize = .12f, Glow = .2f };
        // somebody has knitted him mittens, and his fingers have grown out of them
        Clay mitten = lace with { Color = new(.46f, .43f, .36f), Blend = .02f, Relief = .006f, Grain = new(.014f), Glow = .2f };
        hand.Add(mitten, Limb(along * .08f, palm * .8f, .066f, .076f).Wide(.62f, 1.85f));
        // The root of the thumb, from beside the palm to the thumb's second joint. The loop below
        // makes no such bridge for the thumb, because this is it.
        hand.Add(mitten, Limb(new Vector3(0, 0, .06f) + along * .06f, hand.Joint(Bone.LeftThumb2), .05f, .036f));
        // whoever toddles falls down
        hand.Paint(mitten with { Color = new(.16f, .115f, .08f, .8f), Blend = .05f, Glow = 0 },
            Ball(palm * .75f - back * .06f, new Vector3(.07f, .1f, .11f)));
        // On changes the bone that the cuff moves with, but not the place it is measured from:
        // -.03 still counts from the wrist, back up the arm. So the cuff stays with the forearm
        // when the hand bends.
        hand.On(Bone.LeftLowerArm).Add(lace, Ring(along * -.03f, .066f, .026f));
        // Steps from the first joint of one finger to the first joint of the next. This needs Bone
        // to list three joints in a row for each finger, from thumb to little finger, with nothing
        // in between.
        for (var finger = Bone.LeftThumb1; finger <= Bone.LeftLittle1; finger += 3)
        {
            bool isThumb = finger == Bone.LeftThumb1;
            float thick = isThumb ? .034f : .031f;
            // Bridges palm and knuckle, so that no finger starts in the air. It begins at .6 of
            // the palm plus .2 of the way to the knuckle: for a knuckle right at the palm's end,
            // that is .8 of the way there.
            if (!isThumb) hand.Add(mitten, Limb(palm * .6f + hand.Joint(finger) * .2f, hand.Joint(finger), .035f, thick));
            // The thumb is knitted over to its tip, the other fingers along their first joint
            // only, and bare flesh follows. A joint ends at .96 of the thickness at which the next
            // one starts, which leaves a slight step at each knuckle.
            for (var joint = finger; joint < finger + 3; joint++)
                side.Along((isThumb || joint == finger ? mitten : flesh) with { Blend = .003f }, joint, thick, thick * 1.03f, .5f, thick * .96f);
            // The thumb is all mitten, so it has no nail to show.
            if (isThumb) continue;

            var tip = hand.Tip(finger + 2);
            var way = (tip - hand.Joint(finger + 2)).Normalized;
            // Set .012 short of the tip and .7 of the thickness (about .022) towards the back of
            // the hand, so it lies on top of the finger and not at its end. It moves with the last
            // joint.
            hand.On(finger + 2).Add(nail with { Blend = .002f }, Ball(tip - way * .012f + back * thick * .7f, new Vector3(.016f, .016f, .014f)));
        }
    }

    /// <summary>All cheeks, and eyes that can hardly wait.</summary>
    static void Face(Place head, Clay skin, Clay lace)
    {
        var soft = skin with { Blend = .1f, SpotSize = .12f };
        head.Add(soft, Ball(new(0, .57f, -.02f), new Vector3(.46f, .43f, .45f)));
        head.Add(soft with { Blend = .2f }, Ball(new(0, .26f, .07f), new Vector3(.36f, .3f, .33f)));
        Clay cheek = soft with { Color = new(.5f, .38f, .34f), Blend = .12f };
        head.BothSides(side => side.Add(cheek, Ball(new(-.23f, .18f, .26f), new Vector3(.14f, .13f, .13f))));
        // The chin moves with the jaw but is still measured from the head, so it drops when the
        // mouth opens.
        head.On(Bone.Jaw).Add(soft with { Blend = .08f }, Ball(new(0, .03f, .13f), new Vector3(.23f, .12f, .28f)));
        head.Add(soft with { Blend = .05f, SpotSize = .05f }, Ball(head.Front(0, .28f), new Vector3(.05f, .04f, .045f)));
        // none of them is his first
        head.Mouth(skin with { Color = new(.47f, .43f, .39f), Spots = default }, .2f, .013f, .03f, .1f, .1f,
            new(new(.6f, .5f, .31f)) { Wet = .5f, Glow = .1f });
        Clay white = new(new(.8f, .74f, .62f)) { Wet = 1, Glow = .3f, Spots = new(.55f, .2f, .15f, .6f), SpotSize = .03f };
        head.BothSides(side => side.Eye(soft with { Color = new(.26f, .19f, .19f) }, white, new(new(.36f, .42f, .42f)) { Wet = 1, Glow = .12f }, .092f, .9f,
            .4f));

        // The bonnet is larger than the skull but sits further back. Behind it reaches -.57
        // against the skull's -.47, in front only .31 against .43, and so the face comes out of
        // it.
        head.Add(lace with { Blend = .03f }, Ball(new(0, .56f, -.13f), new Vector3(.5f, .49f, .44f)));
        // a starched frill, in pleats, with a row of eyelets
        const int pleats = 38;
        Clay eyelet = lace with { Color = new(.05f, .04f, .035f), Spots = default, Glow = 0, Blend = .004f };
        for (int i = 0; i < pleats; i++)
        {
            // Angles count from straight up. The first pleat is at -18.5 * .142 = -2.63 radians,
            // about -150 degrees, and the last at +150, which leaves the frill open under the
            // chin. A change in the number of pleats needs another step, or that opening grows or
            // closes.
            var (sin, cos) = MathF.SinCos((i - (pleats - 1) / 2f) * .142f);
            Vector3 Out(float far, float front) => new(sin * far, .48f + cos * far, front);
            float front = .13f + .05f * (i % 2);
            // At the rim the pleats stand .63 * .142 = .089 apart, less than twice their radius of
            // .052, so they overlap and no gaps show. Odd ones come forward to .18, even ones only
            // to .13.
            head.Add(lace with { Blend = .02f }, Limb(Out(.47f, .1f), Out(.63f, front), .03f, .052f));
            if (i % 2 == 1) head.Finely().Paint(eyelet, Ball(Out(.635f, front + .05f), .017f));
        }
        // and a ribbon, tied below one cheek
        Clay ribbon = lace with { Color = new(.1f, .15f, .2f), Spots = new(.06f, .07f, .08f, .6f), Blend = .008f, Glow = .15f };
        head.Add(ribbon, Ring(new(0, .48f, .13f), .49f, .026f).Turned(pitch: 90));
        // Loops and tails are all measured from the knot, so moving this one point moves the whole
        // bow.
        Vector3 knot = new(-.31f, .01f, .22f);
        head.Add(ribbon, [Ball(knot, .035f), .. Bow(knot, knot + new Vector3(-.16f, .12f, .02f), knot + new Vector3(-.15f, -.03f, 0), .016f, .03f),
            .. Bow(knot, knot + new Vector3(.13f, .05f, .05f), knot + new Vector3(.11f, -.07f, .03f), .016f, .03f),
            Limb(knot, knot + new Vector3(-.07f, -.2f, .02f), .016f, .028f), Limb(knot, knot + new Vector3(.03f, -.23f, .03f), .016f, .028f)]);
    }
}
