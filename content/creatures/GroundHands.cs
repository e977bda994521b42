using static Engine.Shape;

namespace HollowHunt;

/// <summary>Human hands on bodies that aren't human.</summary>
public static class GroundHands
{
    extension(Place wrist)
    {
        /// <summary>Lies flat on the ground, fingers ahead, as large as a grown man's times the size; on the right side it is the right hand.</summary>
        /// <param name="palm">Of the bone that stands.</param>
        /// <param name="fingers">Of the bone that rolls off.</param>
        /// <param name="lean">How thick they are; the leaner, the longer.</param>
        public void Planted(Clay skin, Clay nail, string palm, string fingers, float size = 1, float lean = 1)
        {
            Place hand = wrist.At(palm).In(size), front = wrist.At(fingers).In(size);
            var ball = hand.Joint(fingers);
            var soft = skin with { Blend = .016f };
            hand.Add(soft, Limb(default, ball * .75f, .027f, .02f).Wide(1.25f), Ball(ball * .8f + new Vector3(0, .004f, 0), new Vector3(.044f, .017f, .04f)));
            // the thumb stands off towards the other hand
            hand.Add(skin with { Blend = .006f }, Strand([ball * .35f + new Vector3(.014f, 0, 0), ball * .62f + new Vector3(.05f, 0, .004f),
                ball + new Vector3(.078f, -.004f, .012f)], .0155f * lean, .0105f * lean));
            hand.Add(nail, Ball(ball + new Vector3(.08f, .005f, .016f), new Vector3(.007f, .004f, .009f)));
            for (int i = 0; i < 4; i++)
            {
                float aside = (1.5f - i) * .0235f, length = i switch { 0 => .078f, 1 => .09f, 2 => .084f, _ => .064f } * (2 - lean);
                Vector3 knuckle = new(aside, .012f, 0), joint = new(aside * 1.25f, .019f, length * .52f), tip = new(aside * 1.45f, -.006f, length);
                front.Add(skin with { Blend = .004f }, Limb(knuckle, joint, .0118f * lean, .0102f * lean), Limb(joint, tip, .0108f * lean, .0084f * lean));
                front.Add(skin with { Blend = .005f }, Ball(knuckle + new Vector3(0, .006f, 0), .0105f),
                    Ball(joint + new Vector3(0, .003f, 0), .0098f * MathF.Sqrt(lean)));
                front.Add(nail, Limb(tip + new Vector3(0, .006f, -.004f), tip + new Vector3(0, .002f, .013f), .0062f * lean, .0052f * lean).Wide(1, .6f));
                // sinews run back over the hand
                hand.Add(skin with { Blend = .008f }, Limb(ball * .4f + new Vector3(aside * .5f, .018f, 0), ball + knuckle, .004f, .006f));
            }
        }
    }
}
