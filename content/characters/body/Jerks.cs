namespace HollowHunt;

/// <summary>Parts of a body that give way to a push and swing back, over whatever else it does.</summary>
public class Jerks : Behaviour
{
    /// <summary>How stiff a limb is, and how soon it rests.</summary>
    const float Stiff = 420, Calms = 26;

    static readonly (Bone Part, float Gives)[] parts =
    [
        (Bone.Head, 1.3f), (Bone.UpperChest, .7f), (Bone.Spine, .5f), (Bone.LeftUpperArm, 1.4f), (Bone.RightUpperArm, 1.4f), (Bone.LeftLowerArm, 1.2f),
        (Bone.RightLowerArm, 1.2f), (Bone.LeftUpperLeg, .5f), (Bone.RightUpperLeg, .5f), (Bone.LeftLowerLeg, .6f), (Bone.RightLowerLeg, .6f),
    ];

    readonly List<Limb> limbs = [];
    playerController who;
    bool moves;

    sealed class Limb(Transform bone, float gives)
    {
        public readonly Transform Bone = bone;
        public readonly float Gives = gives;
        /// <summary>Degrees about an axis, and how fast that changes.</summary>
        public Vector3 Turned, Speed;
        public Quaternion Before, Written;
    }

    protected override void OnStart()
    {
        who = Get<playerController>();
        foreach (var (part, gives) in parts)
            if (Get<Animator>().GetBone(part) is { } bone) limbs.Add(new(bone, gives));
    }

    /// <param name="place">What is nearest to it gives way.</param>
    /// <param name="strength">Degrees a second.</param>
    public void Push(Vector3 place, Vector3 way, float strength)
    {
        // whoever looks out of the head feels it in the view
        if (limbs.Count == 0 || who is { fullBodyAwarenessActive: true }) return;

        var hit = limbs[0];
        foreach (var limb in limbs)
            if (Vector3.DistanceSquared(limb.Bone.Position, place) < Vector3.DistanceSquared(hit.Bone.Position, place)) hit = limb;
        var lever = place - hit.Bone.Position;
        var axis = Vector3.Cross(lever.Length() < .05f ? Transform.Up : lever, way);
        if (axis == Vector3.Zero) return;

        hit.Speed += axis.Normalized * (strength * hit.Gives);
        moves = true;
    }

    protected override void OnAfterFrame()
    {
        if (!moves) return;

        float seconds = MathF.Min(Time.FrameTime, .03f);
        moves = false;
        foreach (var limb in limbs)
        {
            if (limb.Turned == Vector3.Zero && limb.Speed == Vector3.Zero) continue;

            // bones that nobody sees aren't written anew
            if (limb.Bone.LocalRotation == limb.Written) limb.Bone.LocalRotation = limb.Before;
            limb.Speed += (-Stiff * limb.Turned - Calms * limb.Speed) * seconds;
            limb.Turned += limb.Speed * seconds;
            if (limb.Turned.Length() < .05f && limb.Speed.Length() < 1 || who is { ragdollCurrentlyActive: true })
            {
                limb.Turned = limb.Speed = Vector3.Zero;
                continue;
            }
            limb.Before = limb.Bone.LocalRotation;
            limb.Bone.Rotation = Quaternion.About(limb.Turned.Normalized, limb.Turned.Length()) * limb.Bone.Rotation;
            limb.Written = limb.Bone.LocalRotation;
            moves = true;
        }
    }
}
