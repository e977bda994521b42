using static Engine.Shape;

namespace HollowHunt;

/// <summary>Heads and what is in them, measured in heads: the head's joint lies at 0, its crown at 1, the chin at -0.1.</summary>
public static class Faces
{
    extension(Place head)
    {
        /// <summary>Cranium, cheeks, jaw and brow, with sockets for the eyes.</summary>
        public void Skull(Clay skin, float flesh = 1)
        {
            Clay soft = skin with { Blend = .12f }, cut = new(skin.Color.WithAlpha(0));
            head.Add(soft, Ball(new(0, .61f, -.03f), new Vector3(.36f, .39f, .44f)));
            head.Add(soft, Ball(new(0, .3f, .12f), new Vector3(.25f, .34f, .28f)));
            head.BothSides(side =>
            {
                side.On(Bone.Jaw).Add(soft, Bow(new(-.2f, .16f, .0f), new(-.19f, -.1f, .14f), new(-.03f, -.04f, .33f), .05f, .06f));
                side.Add(skin with { Blend = .09f }, Limb(new(-.19f, .31f, .29f), new(-.3f, .36f, .08f), .05f, .025f));
            });
            head.Add(skin with { Blend = .07f }, Ball(new(0, .1f, .31f), new Vector3(.13f, .11f, .1f)));
            head.Add(skin with { Blend = .06f }, Bow(new(-.25f, .485f, .25f), new(0, .575f, .53f), new(.25f, .485f, .25f), .03f, .03f));
            head.BothSides(side =>
            {
                side.Carve(cut with { Blend = .06f }, Ball(new(-.15f, .435f, .46f), new Vector3(.085f, .05f, .06f)));
                // Temples and the hollows under the cheekbones.
                side.Carve(cut with { Blend = .12f }, Ball(new(-.43f, .56f, .22f), new Vector3(.08f, .1f, .12f)));
                if (flesh < 1) side.Carve(cut with { Blend = .1f }, Ball(new(-.3f, .15f, .24f), new Vector3(.06f, .12f, .1f) * (1.5f - flesh)));
            });
        }

        /// <summary>A ball in its socket with lids open so wide (0 shut, 1 staring).</summary>
        public void Eye(Clay skin, Clay white, Clay iris, float size = .058f, float open = .6f, float pupil = .45f)
        {
            var eye = head.On(Bone.LeftEye);
            var at = head.Front(-.15f, .44f) - new Vector3(0, 0, size * .72f);
            head.Add(skin with { Blend = .05f }, Ball(at, size * 1.15f));
            eye.Carve(skin with { Blend = .01f, Color = new(.35f, .15f, .13f, .6f) },
                Ball(at + new Vector3(0, -size * .1f, size), new Vector3(size * 1.1f, size * .8f * open, size * .9f)).Turned(roll: -6));
            eye.Add(white with { Blend = .012f }, Ball(at, size));
            eye.Paint(iris with { Blend = size * .07f }, Ball(at + new Vector3(0, 0, size), size * pupil));
            eye.Paint(new Clay(new(.01f, .01f, .012f)) { Wet = 1, Blend = size * .06f }, Ball(at + new Vector3(0, 0, size), size * pupil * .45f));
        }

        public void Nose(Clay skin, float size = 1)
        {
            var tip = new Vector3(0, .25f, .46f + .07f * size);
            head.Add(skin with { Blend = .05f }, Strand([head.Front(0, .47f) - new Vector3(0, 0, .015f),
                Vector3.Lerp(head.Front(0, .47f), tip, .5f) + new Vector3(0, .01f, .008f), tip], .022f, .042f));
            head.BothSides(side =>
            {
                side.Add(skin with { Blend = .035f }, Ball(tip + new Vector3(-.038f * size, -.02f, -.055f), new Vector3(.03f, .027f, .04f) * MathF.Sqrt(size)));
                side.Carve(new(new(.12f, .04f, .04f)) { Blend = .012f },
                    Ball(tip + new Vector3(-.02f * size, -.05f, -.03f), new Vector3(.012f, .018f, .02f) * size));
            });
        }

        public void Ear(Clay skin, float size = 1)
        {
            var at = head.Touch(new(0, .35f, -.04f), -Vector3.UnitX);
            head.Add(skin with { Blend = .03f }, Ball(at, new Vector3(.03f, .1f, .06f) * size).Turned(yaw: 25, pitch: -10));
            head.Add(skin with { Blend = .012f },
                Ring(at + new Vector3(-.03f, .02f, -.02f) * size, .065f * size, .014f * size).Wide(1.25f, .9f).Turned(yaw: 25, pitch: -10, roll: 90));
            head.Carve(new(skin.Color * .5f) { Blend = .015f }, Ball(at + new Vector3(-.035f, 0, .01f) * size, new Vector3(.015f, .03f, .022f) * size));
        }

        /// <summary>Corners lifts the ends, below 0 they hang; a gap shows what is between the lips.</summary>
        public void Mouth(Clay lips, float wide = .12f, float thick = .022f, float corners = 0, float height = .09f, float gap = .024f, Clay? teeth = null)
        {
            Vector3[] Line(float middle, float ends, float inwards)
            {
                var points = new Vector3[11];
                for (int i = 0; i < points.Length; i++)
                {
                    float t = i / 5f - 1;
                    points[i] = head.Front(t * wide, height + middle + (ends - middle) * t * t + corners * t * t) - new Vector3(0, 0, inwards);
                }
                return points;
            }
            float open = gap / 2;
            Vector3[] upper = Line(thick * .5f + open, open * .3f, thick * .35f), lower = Line(-thick * .6f - open, -open * .3f, thick * .3f),
                cut = Line(0, 0, open * .5f);
            head.Add(lips with { Blend = .02f }, Strand(upper, thick * .7f, thick * .7f));
            head.On(Bone.Jaw).Add(lips with { Blend = .02f }, Strand(lower, thick * .8f, thick * .8f));

            // Widest in the middle; deeper than wide.
            var slit = Strand(cut, open, open);
            for (int i = 0; i < slit.Length; i++) slit[i] = Limb(cut[i], cut[i + 1], Width(i), Width(i + 1)).Wide(1, 2.2f);
            head.Carve(new(new(.07f, .015f, .015f)) { Blend = .01f, Wet = .6f }, slit);
            if (teeth is not { } ivory) return;

            float Width(int i) => MathF.Max(open * (1 - MathF.Pow(MathF.Abs(i / 5f - 1), 3)), .008f);
            int count = (int)(wide * 1.6f / .034f);
            for (int i = 0; i < count; i++)
            {
                float t = (i + .5f) / count * 1.7f - .85f, x = t * wide, y = height + corners * t * t, size = .0185f * (1 - .3f * MathF.Abs(t));
                float deep = head.Front(x, y + open + thick * 1.6f).Z - thick * .9f - .02f - open * .5f;
                head.Add(ivory with { Blend = .003f }, Ball(new(x, y + open * .75f, deep), new Vector3(size, open * .85f + .01f, .016f)));
                // well below those: where they touched, they would be one, and a jaw that opens would draw them out
                head.On(Bone.Jaw).Add(ivory with { Blend = .003f },
                    Ball(new(x * .95f, y - open * .8f - .04f, deep - .01f), new Vector3(size * .9f, open * .7f + .008f, .015f)));
            }
        }
    }
}
