namespace HollowHunt;

/// <summary>Turns a body over about its hips, once, and never leaves it upside down: who lands too early is upright in a moment.</summary>
public class Somersault : Behaviour
{
    /// <summary>Seconds for the whole turn, and degrees a second for whoever touches the ground in the middle of it.</summary>
    const float Lasts = .5f, RightsHimself = 1500;

    playerController who;
    Transform hips;
    float age, turned;

    protected override void OnStart() => (who, hips) = (Get<playerController>(), Get<Animator>().GetBone(Bone.Hips));

    public void TurnOver() => (age, turned) = (0, .01f);

    protected override void OnAfterFrame()
    {
        if (turned <= 0) return;

        age += Time.FrameTime;
        if (who.isDead) turned = 0;
        else if (who.playerOnGround) turned = turned < 180 ? turned - RightsHimself * Time.FrameTime : turned + RightsHimself * Time.FrameTime;
        else turned = MathF.Max(turned, 360 * Maths.SmoothStep(age / Lasts));
        if (turned is <= 0 or >= 360) turned = 0;
        else hips.Rotation = Quaternion.About(Transform.Right, turned) * hips.Rotation;
    }
}
