namespace HollowHunt;

/// <summary>Whoever is hit shows it where it happened: blood, a wound that stays, and a jerk of that part of his body.</summary>
public class Wounded : Behaviour
{
    /// <summary>A wound's size in metres, and how much damage makes a large one.</summary>
    const float Smallest = .03f, Largest = .06f, Heavy = 60;

    /// <summary>Degrees a second for a point of damage, and at most; how stiff a limb is, and how soon it rests.</summary>
    const float Jerk = 17, Most = 620, Stiff = 420, Calms = 26;

    public health life;

    readonly List<Limb> limbs = [];
    bool shakes;

    sealed class Limb(Transform bone, float gives)
    {
        public readonly Transform Bone = bone;
        /// <summary>Degrees about an axis, and how fast that changes.</summary>
        public Vector3 Turned, Speed;
        public readonly float Gives = gives;
        public Quaternion Before, Written;
    }

    public static void Give(SceneObject character)
    {
        var life = character.Get<health>();
        Wounded wounded = new() { life = life };
        (life.useImpactSurface, life.impactDecalIndex) = (true, (int)Stuffing.Flesh);
        life.eventOnDamage.Add(wounded.Show);
        life.resurrectFunctionCall.Add(wounded.Heal);
        character.Add(wounded);
    }

    protected override void OnStart()
    {
        var animator = Get<Animator>();
        Span<(Bone, float)> parts = [(Bone.Head, 1.3f), (Bone.UpperChest, .7f), (Bone.Spine, .5f), (Bone.LeftUpperArm, 1.4f), (Bone.RightUpperArm, 1.4f),
            (Bone.LeftLowerArm, 1.2f), (Bone.RightLowerArm, 1.2f), (Bone.LeftUpperLeg, .5f), (Bone.RightUpperLeg, .5f), (Bone.LeftLowerLeg, .6f),
            (Bone.RightLowerLeg, .6f)];
        foreach (var (part, gives) in parts)
            if (animator.GetBone(part) is { } bone) limbs.Add(new(bone, gives));
    }

    public void Show()
    {
        var blow = life.lastBlow;
        // fire, gas and falls leave no wounds
        if (blow.Attacker == null || blow.IsConstant || blow.Amount <= 0) return;

        bool isShot = blow.Projectile != null && blow.Projectile.Get<projectileSystem>() is not null;
        var way = blow.Direction == Vector3.Zero || !isShot ? (Transform.Position - blow.Attacker.Transform.Position).WithY(0) : -blow.Direction;
        way = way == Vector3.Zero ? Transform.Forward : way.Normalized;
        blow.Attacker.Get<HitMark>()?.Show(life.healthAmount <= 0);

        float size = float.Lerp(Smallest, Largest, MathF.Min(1, blow.Amount / Heavy));
        foreach (var skin in GetAllBelow<SkinnedMeshRenderer>()) skin.Wound(blow.Position, way, size);
        // a shot throws out its own
        if (!isShot) Effects.Show(Effects.HitFlesh, blow.Position, -way);
        if (!life.dead) Push(blow.Position, way, MathF.Min(blow.Amount * Jerk, Most));
    }

    void Push(Vector3 place, Vector3 way, float strength)
    {
        if (limbs.Count == 0 || Get<playerController>() is { fullBodyAwarenessActive: true }) return;

        var hit = limbs[0];
        foreach (var limb in limbs)
            if (Vector3.DistanceSquared(limb.Bone.Position, place) < Vector3.DistanceSquared(hit.Bone.Position, place)) hit = limb;
        var lever = place - hit.Bone.Position;
        var axis = Vector3.Cross(lever.Length() < .05f ? Transform.Up : lever, way);
        if (axis == Vector3.Zero) return;

        hit.Speed += axis.Normalized * (strength * hit.Gives);
        shakes = true;
    }

    protected override void OnAfterFrame()
    {
        if (!shakes) return;

        float seconds = MathF.Min(Time.FrameTime, .03f);
        shakes = false;
        foreach (var limb in limbs)
        {
            if (limb.Turned == Vector3.Zero && limb.Speed == Vector3.Zero) continue;

            // bones that nobody sees aren't written anew
            if (limb.Bone.LocalRotation == limb.Written) limb.Bone.LocalRotation = limb.Before;
            limb.Speed += (-Stiff * limb.Turned - Calms * limb.Speed) * seconds;
            limb.Turned += limb.Speed * seconds;
            if (limb.Turned.Length() < .05f && limb.Speed.Length() < 1 || life.dead)
            {
                limb.Turned = limb.Speed = Vector3.Zero;
                continue;
            }
            limb.Before = limb.Bone.LocalRotation;
            limb.Bone.Rotation = Quaternion.About(limb.Turned.Normalized, limb.Turned.Length()) * limb.Bone.Rotation;
            limb.Written = limb.Bone.LocalRotation;
            shakes = true;
        }
    }

    void Heal()
    {
        foreach (var skin in GetAllBelow<SkinnedMeshRenderer>(inactiveToo: true)) skin.Heal();
    }
}
