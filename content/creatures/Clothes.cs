using static Engine.Shape;

namespace HollowHunt;

/// <summary>What bodies wear. Cloth is made of clay with long folds: see <see cref="Cloth"/>.</summary>
public static class Clothes
{
    /// <summary>Cloth that hangs in folds so deep.</summary>
    public static Clay Cloth(Color color, float folds = .005f) => new(color)
    {
        Stuff = Stuff.Cloth, Blend = .02f, Relief = folds, Grain = new(.045f, .2f, .045f), Folds = .6f,
        Spots = new Color(color.R * .7f, color.G * .7f, color.B * .7f, .5f), SpotSize = .07f,
    };

    extension(Place body)
    {
        public void Trousers(Clay cloth, float loose = 1)
        {
            float hip = -body.Joint(Bone.LeftUpperLeg).X / .095f;
            body.At(Bone.Hips).Add(cloth with { Blend = .01f },
                Cone(new(0, -.07f, 0), new(0, .1f, .002f), .133f * hip, .131f * hip, .012f).Wide(1.2f, .97f),
                Ball(new(0, -.01f, -.012f), new Vector3(.145f * hip, .11f, .122f)));
            body.BothSides(side =>
            {
                side.Along(cloth with { Blend = .03f }, Bone.LeftUpperLeg, .088f, .082f + .012f * loose, .3f, .058f + .012f * loose);
                side.Along(cloth with { Blend = .012f }, Bone.LeftLowerLeg, .058f + .012f * loose, .056f + .014f * loose, .35f, .046f + .014f * loose);
                var ankle = side.At(Bone.LeftFoot);
                // The hem rests on the shoe in two rolls.
                ankle.On(Bone.LeftLowerLeg).Add(cloth with { Blend = .01f }, Ring(new(0, .035f, .004f), .036f + .014f * loose, .012f).Turned(pitch: 8),
                    Ring(new(0, .0f, .008f), .038f + .014f * loose, .012f).Turned(pitch: 12));
            });
        }

        public void Shoes(Clay leather, float size = 1) => body.BothSides(side =>
        {
            var foot = side.At(Bone.LeftFoot);
            float height = foot.Proportions.AnkleHeight * foot.Proportions.Size, length = foot.Proportions.Foot * foot.Proportions.Size;
            var firm = leather with { Blend = .015f };
            foot.Add(firm, Hold.Bends, Limb(new(0, -height * .55f, -length * .3f), new(0, -height * .6f, length * .35f), .036f * size, .034f * size));
            foot.On(Bone.LeftToes).Add(firm with { Blend = .03f }, Ball(new(-.004f, -height * .62f, length * 1.12f), new Vector3(.044f, .028f, .075f) * size));
            foot.Add(firm, Cone(new(0, -height * .5f, -.012f), new(0, height * .25f, -.004f), .04f * size, .042f * size, .01f));
            // The sole, flat on the ground.
            foot.Add(leather with { Blend = .003f, Color = leather.Color * .5f, Relief = 0 },
                Block(new(-.002f, -height + .009f, length * .36f), new(.078f * size, .018f, length * 1.9f + .06f), .008f));
            foot.Carve(new(leather.Color.WithAlpha(0)) { Blend = .006f }, Block(new(0, -height - .05f, 0), new(1, .1f, 1)));
        });

        /// <summary>A band that lies on what is there, from one place to another as seen from the front.</summary>
        public void Strap(Clay cloth, Vector2 from, Vector2 to, float width = .03f, float thick = .006f)
        {
            var points = new Vector3[10];
            for (int i = 0; i < points.Length; i++)
            {
                var at = Vector2.Lerp(from, to, i / 9f);
                points[i] = body.Front(at.X, at.Y);
            }
            var band = Strand(points, thick, thick);
            for (int i = 0; i < band.Length; i++) band[i] = band[i].Wide(width / thick / 2);
            body.Add(cloth with { Blend = .004f }, Hold.Firm, band);
        }

        /// <summary>Chest, belly and sleeves down to the wrists; trousers go over it.</summary>
        public void Shirt(Clay cloth, float loose = 1, float belly = 0)
        {
            float wide = -body.Joint(Bone.LeftUpperArm).X / .185f, tall = (body.Joint(Bone.Neck).Y - body.Joint(Bone.Hips).Y) / .53f;
            var soft = cloth with { Blend = .06f };
            var ribs = body.At(Bone.Chest);
            ribs.Add(soft, Ball(ribs.Joint(Bone.UpperChest) * .7f, new Vector3((.14f + .012f * loose) * wide, .2f * tall, .108f + .012f * loose)));
            body.Along(soft, Bone.Spine, .108f + .015f * loose, .115f + .01f * loose + belly, .4f, .12f, 1.15f, .85f);
            body.At(Bone.Hips).Add(soft, Limb(new(0, .01f, 0), new(0, .09f, 0), .1f, .105f + .006f * loose).Wide(1.2f, .92f));
            body.BothSides(side =>
            {
                var chest = side.At(Bone.UpperChest);
                var shoulder = chest.Joint(Bone.LeftUpperArm);
                chest.Add(soft with { Blend = .04f },
                    Limb(chest.Joint(Bone.Neck) + new Vector3(-.03f, .01f, 0), shoulder + new Vector3(.015f, .004f, 0), .045f, .055f));
                side.Along(cloth with { Blend = .04f }, Bone.LeftUpperArm, .058f, .052f + .008f * loose, .5f, .045f + .008f * loose);
                side.Along(cloth with { Blend = .01f }, Bone.LeftLowerArm, .045f + .008f * loose, .046f + .008f * loose, .4f, .034f + .008f * loose);
                var wrist = side.Finely().At(Bone.LeftHand);
                var along = Vector3.Normalize(wrist.Tip(Bone.LeftHand));
                wrist.On(Bone.LeftLowerArm)
                    .Add(cloth with { Blend = .004f, Relief = 0 }, Cone(along * -.045f, along * .022f, .034f + .009f * loose, .036f + .009f * loose, .006f));
                wrist.On(Bone.LeftLowerArm)
                    .Carve(new(cloth.Color * .25f) { Blend = .006f }, Cone(along * .004f, along * .05f, .028f + .009f * loose, .03f + .009f * loose));
            });
        }
    }
}
