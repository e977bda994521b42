/*
 * Builds the fleshy parts of a human body out of blended shapes, laid on the bones of a Place.
 * Callers pick the parts they want and pass clay and mostly a flesh value, which widens radii
 * linearly. Along does the groundwork: it lays a limb of changing thickness on one bone, and
 * knobs, nails and hollows are set against that. Arm, Hand, Leg and Foot name left bones, while
 * Torso sends its paired parts through BothSides. X is negative towards the left and Z points
 * forward. Nothing is remembered between calls; the results go into the Place.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>The parts of a human body, which creatures are built from and then depart from. Flesh is 1 on a fit man, 0 on skin and bone.</summary>
public static class Anatomy
{
    extension(Place body)
    {
        // At flesh 1 the upper arm measures .052, .048 and .032 from shoulder to elbow; at 0 it is
        // .034, .024 and .027, thinnest halfway, so the joints stand out. The lower arm begins
        // with the radius the upper one ends with, .027 + .005 * flesh: change both together or
        // the elbow gets a step.
        public void Arm(Clay skin, float flesh = 1)
        {
            float length = body.Tip(Bone.LeftUpperArm).Length();
            body.Along(skin, Bone.LeftShoulder, .03f, .035f + .015f * flesh, .5f, .035f + .01f * flesh);
            body.Along(skin, Bone.LeftUpperArm, .034f + .018f * flesh, .024f + .024f * flesh, .5f, .027f + .005f * flesh);
            body.Along(skin, Bone.LeftLowerArm, .027f + .005f * flesh, .024f + .02f * flesh, .28f, .018f + .006f * flesh, deep: 1.15f);
            // The point of the elbow.
            body.At(Bone.LeftLowerArm).Add(skin with { Blend = .015f }, Ball(new(0, 0, -.016f - .006f * flesh), .014f));
        }

        public void Hand(Clay skin, Clay nail, float flesh = 1)
        {
            var hand = body.At(Bone.LeftHand);
            float palm = hand.Tip(Bone.LeftHand).Length(), size = palm / .09f;
            // Thickness follows finger length by the power .3, so fingers twice as long are just
            // 1.23 times as thick and look spindly. Without flesh a quarter is taken off.
            float thin = (.75f + .25f * flesh) * MathF.Pow(hand.Proportions.Fingers * hand.Proportions.Size / .085f, .3f);
            // Swapping X and Y with one sign changed gives a direction square to the hand: if it
            // points left, (-1, 0, 0), back is (0, 1, 0). A hand bone without length would make
            // this NaN.
            Vector3 along = Vector3.Normalize(hand.Tip(Bone.LeftHand)), back = new(along.Y, -along.X, 0);
            var soft = skin with { Blend = .012f };

            hand.Add(soft, Limb(along * .012f * size, along * palm * .8f, .019f * thin, .02f * thin).Wide(.6f, 1.75f * MathF.Sqrt(size)));
            // The wrist goes with the lower arm but is measured from the hand's joint; it starts
            // .06 before that and reaches .01 past it, so both parts overlap.
            hand.On(Bone.LeftLowerArm).Add(soft, Limb(along * -.06f, along * .01f, .024f * thin, .0215f * thin).Wide(.85f, 1.15f));
            // The balls of the thumb and of the little finger.
            hand.Add(soft, Limb(new Vector3(0, 0, .014f) * size + along * .02f - back * .005f, hand.Joint(Bone.LeftThumb2), .0145f * thin, .0105f * thin));
            hand.Add(soft, Limb(new Vector3(0, 0, -.02f) * size + along * .02f * size - back * .006f,
                new Vector3(0, 0, -.022f) * size + along * .06f * size - back * .006f, .011f * thin, .009f * thin));
            // Steps from the first joint of one finger to that of the next. This needs Bone to
            // list three joints to a finger without gaps, the thumb first and the little finger
            // last.
            for (var finger = Bone.LeftThumb1; finger <= Bone.LeftLittle1; finger += 3)
            {
                float thick = thin * (finger == Bone.LeftThumb1 ? .0098f : finger == Bone.LeftLittle1 ? .0073f : .0084f);
                // The thumb has its ball instead of this ridge. The less flesh, the higher the
                // ridge ends above the knuckle: .004 at 0, .002 at 1.
                if (finger != Bone.LeftThumb1)
                    hand.Add(soft with { Blend = .008f },
                        Limb(along * palm * .3f + hand.Joint(finger) * .12f, hand.Joint(finger) + back * (.004f - .002f * flesh), .005f, thick));
                for (var joint = finger; joint < finger + 3; joint++)
                {
                    // Bony fingers are thickest at the joints.
                    float narrower = 1 - .09f * (joint - finger), thinnest = thick * narrower * (.8f + .15f * flesh);
                    // A joint ends at .91 of its width to meet the next one: the first ends at .91
                    // of thick, and the second starts at .91 * .98 = .89. The last tapers to .82 *
                    // .84 = .69 for the fingertip.
                    body.Along(skin with { Blend = .0025f }, joint, thick * narrower * .98f, thinnest, .5f,
                        thick * narrower * (joint == finger + 2 ? .84f : .91f));
                }
                var tip = hand.Tip(finger + 2);
                var way = Vector3.Normalize(tip - hand.Joint(finger + 2));
                var top = finger == Bone.LeftThumb1 ? Vector3.Normalize(Vector3.Cross(way, new Vector3(.35f, .2f, 0))) : back;
                // The cross product can come out pointing down; turned over, it keeps the thumb's
                // nail on the upper side.
                if (top.Y < 0) top = -top;
                var tipPlace = hand.On(finger + 2);
                // As long as the finger is thick: from .55 of that before the tip to .45 beyond
                // it, sinking slightly towards the end.
                tipPlace.Add(nail with { Blend = .0012f }, Limb(tip + top * thick * .4f - way * thick * .55f, tip + top * thick * .34f + way * thick * .45f,
                    thick * .5f, thick * .46f).Wide(finger == Bone.LeftThumb1 ? 1 : .85f, 1.1f));
            }
        }

        public void Leg(Clay skin, float flesh = 1)
        {
            body.Along(skin, Bone.LeftUpperLeg, .05f + .04f * flesh, .034f + .04f * flesh, .35f, .036f + .014f * flesh);
            // The calf is fullest .27 of the way down, .053 against .046 at the knee with flesh 1.
            // Without flesh it is thinner than the knee there, .027 against .034.
            body.Along(skin, Bone.LeftLowerLeg, .034f + .012f * flesh, .027f + .026f * flesh, .27f, .021f + .01f * flesh, deep: 1.12f);
            var knee = body.At(Bone.LeftLowerLeg);
            knee.Add(skin with { Blend = .02f }, Ball(new(0, .005f, .026f + .008f * flesh), new Vector3(.024f, .03f, .02f)));
        }

        public void Foot(Clay skin, Clay nail, float flesh = 1)
        {
            var foot = body.At(Bone.LeftFoot);
            float height = foot.Proportions.AnkleHeight * foot.Proportions.Size, length = foot.Proportions.Foot * foot.Proportions.Size;
            // Sole and toes both start from this point, so a longer foot carries its toes along.
            Vector3 ball = new(0, height * -.75f, length);
            var soft = skin with { Blend = .02f };
            foot.Add(soft, Ball(new(0, -height * .62f, -length * .28f), new Vector3(.028f, .034f, .034f)));
            foot.Add(soft, Limb(new(0, -height * .2f, 0), ball + new Vector3(0, .006f, -.01f), .03f, .022f).Wide(1.1f + .2f * flesh, .9f));
            foot.Add(soft, Limb(new(-.008f, -height * .6f, -length * .2f), ball + new Vector3(-.014f, -.002f, 0), .024f, .02f));
            // The ankles: on a left foot the inner one has positive X, and sits higher and further
            // forward than the outer.
            foot.Add(skin with { Blend = .012f }, Ball(new(.026f, -.004f, 0), .013f), Ball(new(-.026f, -.012f, -.006f), .012f));

            float toes = foot.Proportions.Toes * foot.Proportions.Size;
            var front = foot.On(Bone.LeftToes);
            for (int i = 0; i < 5; i++)
            {
                // From the big toe outwards. The second reaches .81 of the toes' length, the last
                // .48.
                float x = .03f - i * .0155f, thick = i == 0 ? .0125f : .0085f - i * .0004f, reach = toes * (i == 0 ? .95f : .92f - i * .11f);
                Vector3 root = ball + new Vector3(x * .8f, thick * .2f, 0), tip = ball + new Vector3(x * 1.12f, -.006f, reach);
                // Two limbs meet .6 of the way along, lifted by .004, which gives the toe its
                // arch. Points are still measured from the foot's joint, though the shapes belong
                // to the toes.
                front.Add(skin with { Blend = .006f }, Limb(root, Vector3.Lerp(root, tip, .6f) + new Vector3(0, .004f, 0), thick, thick * .85f),
                    Limb(Vector3.Lerp(root, tip, .6f) + new Vector3(0, .004f, 0), tip, thick * .85f, thick));
                front.Paint(nail with { Blend = .002f }, Ball(tip + new Vector3(0, thick * .8f, thick * .3f), thick * .7f));
            }
        }

        /// <summary>From the hips to the root of the neck; ribs show the more, the less flesh there is.</summary>
        public void Torso(Clay skin, float flesh = 1)
        {
            Vector3 hips = body.Joint(Bone.Hips), spine = body.Joint(Bone.Spine), chest = body.Joint(Bone.Chest), upper = body.Joint(Bone.UpperChest),
                neck = body.Joint(Bone.Neck);
            // Each is 1 for the build these numbers were set for: shoulders .222 from the middle
            // instead of .185 make wide 1.2. The minus signs are there because left joints have
            // negative X.
            float tall = (neck.Y - hips.Y) / .53f, wide = -body.Joint(Bone.LeftUpperArm).X / .185f, hip = -body.Joint(Bone.LeftUpperLeg).X / .095f;

            body.At(Bone.Hips).Add(skin with { Blend = .05f }, Ball(new(0, .0f, -.005f), new Vector3(.13f * hip, .1f * tall, .085f + .025f * flesh)));
            body.Along(skin with { Blend = .05f }, Bone.Spine, .085f + .04f * flesh, .075f + .05f * flesh, .4f, .09f + .03f * flesh, 1.12f, .8f);
            var ribs = body.At(Bone.Chest);
            var middle = ribs.Joint(Bone.UpperChest) * .75f;
            Vector3 size = new((.128f + .018f * flesh) * wide, .185f * tall, .098f + .018f * flesh);
            ribs.Add(skin with { Blend = .05f }, Ball(middle, size));
            body.BothSides(side =>
            {
                var own = side.At(Bone.UpperChest);
                var shoulder = own.Joint(Bone.LeftUpperArm);
                // Collar bone, shoulder blade, the slope from the neck, and the breast.
                own.Add(skin with { Blend = .014f }, Bow(new(-.018f, .075f * tall, .082f), new Vector3(shoulder.X * .5f, .07f * tall, .105f),
                    shoulder + new Vector3(.01f, .03f, .025f), .009f, .01f));
                own.Add(skin with { Blend = .05f }, Limb(own.Joint(Bone.Neck) + new Vector3(-.02f, .03f, 0), shoulder + new Vector3(.02f, .005f, 0),
                    .035f + .015f * flesh, .036f + .014f * flesh));
                own.Add(skin with { Blend = .025f },
                    Ball(new(shoulder.X * .55f, -.02f * tall, -.085f - .01f * flesh), new Vector3(.045f, .075f * tall, .016f)).Turned(roll: -12));
                // Between .3 and .6 a body gets both breast and ribs; at .5 the rings are .0045
                // thick, against .0075 at 0.
                if (flesh > .3f)
                    own.Add(skin with { Blend = .04f }, Ball(new(shoulder.X * .48f, -.02f * tall, .085f), new Vector3(.075f, .055f, .022f + .015f * flesh)));
            });
            if (flesh < .6f)
            {
                float bone = .0075f * (1 - flesh * .8f);
                for (int i = 0; i < 7; i++)
                {
                    // up runs from .62 to -.58 of the rib cage's half height, and the root gives
                    // the ellipsoid's width there, so the rings hug it and stand out by .012. More
                    // than nine rings would take up below -1, and the root would be NaN.
                    float up = .62f - i * .2f, around = MathF.Sqrt(1 - up * up) + .012f;
                    ribs.Add(skin with { Blend = .011f },
                        Ring(middle + new Vector3(0, size.Y * up - .012f, 0), size.X * around, bone).Wide(1, size.Z / size.X).Turned(pitch: 14));
                }
                // The belly falls in below them.
                ribs.Carve(new Clay(skin.Color.WithAlpha(0)) { Blend = .06f },
                    Ball(new(0, -.075f * tall, .135f + .03f * flesh), new Vector3(.075f, .08f * tall, .05f)));
                body.Backbone(skin, .008f);
            }
        }

        public void Backbone(Clay skin, float size)
        {
            // Four knobs to a bone, at 0, 1/4, 1/2 and 3/4; the tip is left out because the next
            // bone puts a knob on its own joint. deep sets them back far enough to show on each
            // stretch of the back.
            foreach (var bone in new[] { Bone.Spine, Bone.Chest, Bone.UpperChest })
                for (int i = 0; i < 4; i++)
                {
                    var place = body.At(bone);
                    float deep = bone == Bone.Spine ? .088f : bone == Bone.Chest ? .1f : .095f;
                    place.Add(skin with { Blend = .014f },
                        Ball(place.Tip(bone) * (i / 4f) + new Vector3(0, 0, -deep), new Vector3(size, size * 1.1f, size * 1.3f)));
                }
        }

        public void Throat(Clay skin, float flesh = 1) =>
            body.Along(skin with { Blend = .03f }, Bone.Neck, .044f + .012f * flesh, .036f + .01f * flesh, .6f, .04f + .008f * flesh);

        /// <summary>Flesh along a bone that is thickest or thinnest somewhere between its joints.</summary>
        public void Along(Clay skin, Bone bone, float from, float middle, float where, float to, float across = 1, float deep = 1)
        {
            var place = body.At(bone);
            var tip = place.Tip(bone);
            // Both limbs share the point and the radius at where, a fraction of the bone, so they
            // join without a step. Keep it between 0 and 1, or one limb runs back over the other.
            place.Add(skin, Hold.Bends, Limb(default, tip * where, from, middle).Wide(across, deep), Limb(tip * where, tip, middle, to).Wide(across, deep));
        }
    }
}
