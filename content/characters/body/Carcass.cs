namespace HollowHunt;

/// <summary>What a beast falls limp with. Its joints follow from how its bones lie.</summary>
public static class Carcass
{
    /// <summary>Lets a beast be hurt, thrown down and killed.</summary>
    public static ragdollActivator Give(SceneObject beast, Beast kind)
    {
        var ragdoll = Limp(beast, kind);
        ragdoll.mainAnimator = beast.Get<Animator>();
        health life = new() { ragdollManager = ragdoll, advancedSettings = new() { haveRagdoll = true, activateRagdollOnDamageReceived = false } };
        ragdoll.healthManager = life;
        beast.Add(ragdoll);
        beast.Add(life);
        return ragdoll;
    }

    /// <summary>For whatever decides otherwise when it falls.</summary>
    internal static ragdollActivator Limp(SceneObject beast, Beast kind)
    {
        var (first, limbs, flesh) = Fill(beast, kind);
        return new()
        {
            rootMotion = first, rigidbodyBodyParts = limbs, colliderBodyParts = flesh, layer = GameLayers.Ground,
            timeToGetUp = 1.2f, maxVelocityToGetUp = .5f, maxRagdollVelocity = 30, extraForceOnRagdoll = 2.5f, ragdollToKadrelBlendTime = 1.1f,
            getUpDelay = .2f, useDeathSound = false, usedByAI = true,
        };
    }

    /// <summary>Gives a beast bones, with limbs that have weight and rest until it falls.</summary>
    internal static (Transform First, List<Body> Limbs, List<Collider> Flesh) Fill(SceneObject beast, Beast kind)
    {
        var bones = kind.Skeleton;
        var first = bones.CreateBones();
        beast.Add(first);
        Dictionary<Bone, Body> limbs = [];
        List<Collider> flesh = [];
        foreach (var bone in bones.Order)
        {
            string name = bones.BoneName(bone);
            float radius = Array.Find(kind.Flesh, part => part.Bone == name || part.Bone == name.Replace("Right", "Left")).Radius;
            if (radius > 0) Add(bone, radius);
        }
        float all = limbs.Values.Sum(limb => limb.Mass);
        foreach (var limb in limbs.Values) limb.Mass *= kind.Weight / all;

        // whatever touches at rest always would
        for (int i = 0; i < flesh.Count; i++)
            for (int k = 0; k < i; k++)
                if (Touch((CapsuleCollider)flesh[i], (CapsuleCollider)flesh[k])) Physics.Ignore(flesh[i], flesh[k]);
        return (first.Transform, [.. limbs.Values], flesh);

        void Add(Bone bone, float radius)
        {
            var owner = bone == bones.Order[0] ? first : first.Transform.FindBelow(bones.BoneName(bone)).SceneObject;
            var along = bones.Tip(bone) - bones.Position(bone);
            // thin limbs are heavier than they look, or a large body would fling them about; all rest until it falls
            limbs[bone] = new() { Mass = radius * radius * (along.Length() + radius), Smooth = true, Drag = .1f, AngularDrag = 3, Enabled = false };
            owner.Add(limbs[bone]);

            CapsuleCollider shape = new() { Radius = radius, Height = along.Length() + radius, Enabled = false };
            SceneObject part = new("Flesh") { Layer = beast.Layer, Parts = [shape] };
            part.Transform.LocalPosition = along / 2;
            part.Transform.LocalRotation = Quaternion.Between(Vector3.Up, along);
            owner.Add(part);
            flesh.Add(shape);

            var holder = bones.ParentOf(bone);
            while (holder is { } above && !limbs.ContainsKey(above)) holder = bones.ParentOf(above);
            if (holder is not { } parent) return;

            var joint = Hold(bones, bone, along.Normalized);
            joint.ConnectedBody = limbs[parent];
            joint.RestTurn = Quaternion.Identity;
            joint.Enabled = false;
            owner.Add(joint);
        }
    }

    static bool Touch(CapsuleCollider a, CapsuleCollider b)
    {
        const int parts = 6;
        for (int i = 0; i <= parts; i++)
            for (int k = 0; k <= parts; k++)
                if (Vector3.Distance(At(a, i / (float)parts), At(b, k / (float)parts)) < a.Radius + b.Radius + .03f) return true;
        return false;

        static Vector3 At(CapsuleCollider limb, float share) =>
            limb.Transform.ToWorldPoint(new(0, (share - .5f) * MathF.Max(limb.Height - limb.Radius * 2, 0), 0));
    }

    /// <summary>Hips and shoulders swing, knees bend in the plane in which the leg lies, and all else gives a little.</summary>
    static CharacterJoint Hold(Skeleton bones, Bone bone, Vector3 along)
    {
        foreach (var limb in bones.Limbs)
        {
            if (bone == limb.Upper) return Swing(along, 35, 60);
            if (bone != limb.Middle && bone != limb.End) continue;

            var bends = Vector3.Cross(bones.Position(limb.Middle) - bones.Position(limb.Upper),
                bones.Position(limb.End) - bones.Position(limb.Middle)).Normalized;
            return new() { Axis = bends, SwingAxis = along, LowTwist = -45, HighTwist = 60, Swing1 = 12, Swing2 = 12 };
        }
        return Swing(along, 15, 26);
    }

    static CharacterJoint Swing(Vector3 along, float twist, float aside) => new()
    {
        Axis = along, SwingAxis = Vector3.Cross(along, MathF.Abs(along.Y) > .7f ? Vector3.Forward : Vector3.Up).Normalized, LowTwist = -twist,
        HighTwist = twist, Swing1 = aside, Swing2 = aside,
    };
}
