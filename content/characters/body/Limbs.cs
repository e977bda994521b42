namespace HollowHunt;

/// <summary>What a body falls with: eleven limbs with weight, joined as a person's are.</summary>
public static class Limbs
{
    const float Weight = 70;

    /// <summary>Gives a character the weight that its bones fall with.</summary>
    public static ragdollActivator Give(SceneObject character, Skeleton skeleton)
    {
        var hips = character.Transform.FindBelow(Skeleton.NameOf(Bone.Hips));
        var life = character.Get<health>();
        Dictionary<Bone, Body> limbs = [];
        ragdollActivator ragdoll = new()
        {
            rootMotion = hips, layer = GameLayers.Ground,
            timeToGetUp = .45f, getUpDelay = 1, maxVelocityToGetUp = 1.5f, maxRagdollVelocity = 30, extraForceOnRagdoll = 2.5f,
            // walls and floors hurt whoever is thrown against them
            ragdollCanReceiveDamageOnImpact = true, minVelocityToReceiveDamageOnImpact = 7, receiveDamageOnImpactMultiplier = 1.5f,
            minTimeToReceiveDamageOnImpact = .08f, minTimToReceiveImpactDamageAgain = 2,
        };
        float size = skeleton.Tip(Bone.Head).Y / 1.78f;
        float hipWidth = skeleton.Position(Bone.RightUpperLeg).X;

        Limb(Bone.Hips, null, .2f, new(-hipWidth, 0, 0), new(hipWidth, 0, 0), .12f);
        Limb(Bone.Chest, Bone.Hips, .16f, new(0, -.04f * size, 0), skeleton.Position(Bone.Neck) - skeleton.Position(Bone.Chest), .14f,
            Bend(Vector3.Right, -15, 35, 15));
        Limb(Bone.Head, Bone.Chest, .08f, new(0, .07f * size, .02f * size), new(0, .14f * size, .02f * size), .1f, Bend(Vector3.Right, -35, 40, 35));
        foreach (int side in (int[])[0, 1])
        {
            Bone thigh = Bone.LeftUpperLeg + side, shin = Bone.LeftLowerLeg + side, foot = Bone.LeftFoot + side;
            Bone arm = Bone.LeftUpperArm + side, forearm = Bone.LeftLowerArm + side, hand = Bone.LeftHand + side;
            var alongArm = (skeleton.Tip(arm) - skeleton.Position(arm)).Normalized;

            Between(thigh, shin, Bone.Hips, .09f, .075f, Bend(Vector3.Right, -95, 15, 30));
            Between(shin, foot, thigh, .08f, .055f, Bend(Vector3.Right, 0, 130, 2));
            Between(arm, forearm, Bone.Chest, .06f, .045f,
                new() { Axis = alongArm, SwingAxis = Vector3.Forward, LowTwist = -50, HighTwist = 50, Swing1 = 80, Swing2 = 70 });
            Between(forearm, hand, arm, .05f, .04f, Bend(Vector3.Cross(alongArm, Vector3.Forward), 0, 140, 2));
        }

        character.Add(ragdoll);
        life.advancedSettings.haveRagdoll = life.advancedSettings.ragdollCanReceiveDamageOnImpact = true;
        life.advancedSettings.activateRagdollOnDamageReceived = false;
        life.advancedSettings.useWeakSpots = true;
        return ragdoll;

        void Between(Bone bone, Bone end, Bone holds, float share, float radius, CharacterJoint joint) =>
            Limb(bone, holds, share, Vector3.Zero, skeleton.Position(end) - skeleton.Position(bone), radius, joint);

        void Limb(Bone bone, Bone? holds, float share, Vector3 from, Vector3 to, float radius, CharacterJoint joint = null)
        {
            radius *= size;
            var owner = (bone == Bone.Hips ? hips : hips.FindBelow(Skeleton.NameOf(bone))).SceneObject;
            // all rest until the character falls
            limbs[bone] = new() { Mass = Weight * share, Smooth = true, Drag = .1f, AngularDrag = 1.5f, Enabled = false };
            owner.Add(limbs[bone]);

            // whoever lies there can be hurt, and woken
            characterDamageReceiver skin = new();
            skin.setCharacter(character, life);
            CapsuleCollider shape = new() { Radius = radius, Height = Vector3.Distance(from, to) + radius, Enabled = false };
            SceneObject flesh = new("Flesh") { Layer = character.Layer, Parts = [shape, skin] };
            flesh.Transform.LocalPosition = (from + to) / 2;
            flesh.Transform.LocalRotation = Quaternion.Between(Vector3.Up, to - from);
            owner.Add(flesh);

            if (holds is { } parent)
            {
                joint.ConnectedBody = limbs[parent];
                joint.RestTurn = Quaternion.Identity;
                joint.Enabled = false;
                owner.Add(joint);
            }
            ragdoll.rigidbodyBodyParts.Add(limbs[bone]);
            ragdoll.colliderBodyParts.Add(shape);
            life.advancedSettings.weakSpots.Add(new()
            {
                name = Skeleton.NameOf(bone), spotTransform = flesh.Transform, damageMultiplier = bone == Bone.Head ? 2.5f : 1
            });
        }
    }

    /// <summary>Bends about one axis, and gives a little to the sides.</summary>
    static CharacterJoint Bend(Vector3 axis, float low, float high, float aside) =>
        new()
        {
            Axis = axis, SwingAxis = MathF.Abs(axis.Z) > .5f ? Vector3.Up : Vector3.Forward, LowTwist = low, HighTwist = high, Swing1 = aside, Swing2 = aside
        };
}
