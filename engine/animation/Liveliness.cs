namespace Engine;

/// <summary>What no living body can leave: it breathes, and some shiver and twitch.</summary>
public record Liveliness
{
    /// <summary>Breaths a minute, fitted to whole ones in a clip.</summary>
    public float Breaths { get; init; } = 15;
    /// <summary>1 is a man at rest, 3 one who has run for his life.</summary>
    public float Depth { get; init; } = 1;
    /// <summary>Degrees that head, chest and hands tremble by.</summary>
    public float Shiver { get; init; }
    /// <summary>Degrees of the short jerks that go through neck and shoulders now and then.</summary>
    public float Twitch { get; init; }
    /// <summary>Twitches in one clip; their moments follow from it, and are the same each time.</summary>
    public int Twitches { get; init; } = 2;

    internal void Fill(ref Pose pose, float time, float length)
    {
        float round = time / length * MathF.Tau;
        if (Depth > 0)
        {
            // Breathing in takes less time than breathing out.
            float at = round * MathF.Max(1, MathF.Round(length * Breaths / 60));
            float breath = MathF.Sin(at + .5f * MathF.Sin(at)) * Depth;
            pose.Chest.X -= .9f * breath;
            pose.Neck.X += .6f * breath;
            pose.Hips.Y += .0015f * breath;
            pose.LeftArm.ShoulderUp += .8f * breath;
            pose.RightArm.ShoulderUp += .8f * breath;
            pose.LeftArm.Out += .5f * breath;
            pose.RightArm.Out += .5f * breath;
        }
        if (Shiver > 0)
        {
            float Tremble(float perSecond, float shift) => Shiver * MathF.Sin(round * MathF.Round(length * perSecond) + shift);
            pose.Chest.Z += .3f * Tremble(9, 0);
            pose.Head += new Vector3(.4f * Tremble(11, 1), .5f * Tremble(7, 2), .8f * Tremble(8, 3));
            pose.LeftArm.Forward += .6f * Tremble(10, 4);
            pose.LeftArm.Wrist += 1.5f * Tremble(12, 5);
            pose.RightArm.Forward += .6f * Tremble(9, 6);
            pose.RightArm.Wrist += 1.5f * Tremble(11, 7);
        }
        if (Twitch > 0)
        {
            Random random = new(Twitches * 7919 + (int)(length * 100));
            for (int i = 0; i < Twitches; i++)
            {
                float begin = (i + .15f + .6f * random.NextSingle()) / Twitches * length;
                Vector3 to = new(random.NextSingle() - .3f, random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1);
                float since = time - begin;
                if (since is < 0 or > .45f) continue;

                // There in a twentieth of a second, shaking back in half a one.
                float jerk = Twitch * MathF.Min(since / .05f, 1) * MathF.Exp(-since * 7) * MathF.Cos(since * 28);
                pose.Head += to * jerk;
                pose.Neck += to * jerk * .5f;
                pose.Chest.Z -= to.Z * jerk * .2f;
                pose.LeftArm.ShoulderUp += MathF.Abs(jerk) * .4f;
                pose.RightArm.Elbow += jerk * to.Y * .6f;
            }
        }
    }
}
