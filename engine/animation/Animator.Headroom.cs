namespace Engine;

/// <summary>Tall bodies stoop where something hangs low.</summary>
public sealed partial class Animator
{
    /// <summary>Metres from the ground to what hangs over the body.</summary>
    [RunTime] public float Headroom = float.PositiveInfinity;

    /// <summary>The top of what it carries, seen from the joint of its upper chest: that has to pass, too.</summary>
    public Vector3 Load;

    /// <summary>0 upright, 1 bowed so deep that a back is level.</summary>
    float stoop;

    /// <summary>At once, whatever hangs there.</summary>
    public void StandUp() => (Headroom, stoop) = (float.PositiveInfinity, 0);

    void Stoop(ref Pose pose)
    {
        if (stoop <= 0) return;

        pose.Hips += new Vector3(0, -.2f, -.12f) * stoop;
        pose.HipsTurn.X += 22 * stoop;
        pose.Waist.X += 34 * stoop;
        pose.Chest.X += 24 * stoop;
        pose.Neck.X += 10 * stoop;
        pose.HeadSteady = Maths.Lerp(pose.HeadSteady, .75f, stoop);
    }

    /// <summary>Bows as long as the head is too high, and rises as soon as it may.</summary>
    void WatchHead()
    {
        int back = (int)Bone.UpperChest;
        float load = MathF.Max(.1f, Vector3.Transform(Load, figure.Turns[back]).Y);
        float highest = MathF.Max(figure.Tip(Bone.Head).Y, figure.Positions[back].Y + load) * Transform.Scale.Y + .07f;
        stoop = Math.Clamp(stoop + Math.Clamp((highest - Headroom) * 12, -2, 5) * StepTime, 0, 1.3f);
    }
}
