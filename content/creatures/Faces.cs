using Engine;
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
            var at = head.Front(head.Joint(Bone.LeftEye).X, .44f) - new Vector3(0, 0, size * .72f);
            head.Add(skin with { Blend = .05f }, Ball(at, size * 1.15f));
            eye.Carve(skin with { Blend = .01f, Color = new(.35f, .15f, .13f, .6f) }, Ball(at + new Vector3(0, -size * .1f, size), new Vector3(size * 1.1f, size * .8f * open, size * .9f)).Turned(roll: -6));
            eye.Add(white with { Blend = 0 }, Ball(at, size));
            eye.Paint(iris with { Blend = size * .07f }, Ball(at + new Vector3(0, 0, size), size * pupil));
            eye.Paint(new Clay(new(.01f, .01f, .012f)) { Wet = 1, Blend = size * .06f }, Ball(at + new Vector3(0, 0, size), size * pupil * .45f));
        }

        public void Nose(Clay skin, float size = 1)
        {
            var tip = new Vector3(0, .25f, .46f + .07f * size);
            head.Add(skin with { Blend = .05f }, Strand([head.Front(0, .47f) - new Vector3(0, 0, .015f), Vector3.Lerp(head.Front(0, .47f), tip, .5f) + new Vector3(0, .01f, .008f), tip], .022f, .042f));
            head.BothSides(side =>
            {
                side.Add(skin with { Blend = .03f }, Ball(tip + new Vector3(-.05f * size, -.025f, -.055f), .032f));
                side.Carve(new(new(.12f, .04f, .04f)) { Blend = .012f }, Ball(tip + new Vector3(-.025f * size, -.052f, -.035f), new Vector3(.013f, .02f, .02f)));
            });
        }

        public void Ear(Clay skin, float size = 1)
        {
            var at = head.Touch(new(0, .35f, -.04f), -Vector3.UnitX);
            head.Add(skin with { Blend = .03f }, Ball(at, new Vector3(.03f, .1f, .06f) * size).Turned(yaw: 25, pitch: -10));
            head.Add(skin with { Blend = .012f }, Ring(at + new Vector3(-.03f, .02f, -.02f) * size, .065f * size, .014f * size).Wide(1.25f, .9f).Turned(yaw: 25, pitch: -10, roll: 90));
            head.Carve(new(skin.Color * .5f) { Blend = .015f }, Ball(at + new Vector3(-.035f, 0, .01f) * size, new Vector3(.015f, .03f, .022f) * size));
        }

        /// <summary>Corners lifts the ends: below 0 they hang.</summary>
        public void Lips(Clay lips, float wide = .12f, float thick = .022f, float corners = 0, float height = .09f)
        {
            Vector3[] Line(float middle, float ends, float inwards)
            {
                var points = new Vector3[9];
                for (int i = 0; i < points.Length; i++)
                {
                    float t = i / 4f - 1;
                    points[i] = head.Front(t * wide, height + middle + (ends - middle) * t * t + corners * t * t) - new Vector3(0, 0, inwards);
                }
                return points;
            }
            Vector3[] upper = Line(thick * .8f, .002f, thick * .35f), lower = Line(-thick * .9f, -.002f, thick * .3f), cut = Line(0, 0, 0);
            head.Add(lips with { Blend = .02f }, Strand(upper, thick * .7f, thick * .7f));
            head.On(Bone.Jaw).Add(lips with { Blend = .02f }, Strand(lower, thick * .8f, thick * .8f));
            head.Carve(new(new(.1f, .03f, .03f)) { Blend = .012f }, Strand(cut, .007f, .007f));
        }
    }
}
