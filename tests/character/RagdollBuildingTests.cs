/*
 * Builds limp bodies from the bones of an animated creature and lets them fall. The constructor
 * sets up an animator and a ragdoll activator without any limbs; each test then uses one of two
 * builders to add bodies and colliders to the bones and to hand them to the activator.
 * FallsAndGetsUp is the shared trial of the result. The order matters: limbs are built first, then
 * made known to the activator, and only then can a push make it fall.
 */
namespace HollowHunt.Tests;

/// <summary>Limp bodies that are measured from bare bones.</summary>
public class RagdollBuildingTests : SceneTest
{
    readonly Animator animator = new() { Machine = Survivor.Creature.States, Skeleton = Survivor.Creature.Skeleton };
    readonly ragdollActivator ragdoll = new() { layer = Layers.Everything, maxVelocityToGetUp = .6f, timeToGetUp = 2.5f, usedByAI = true };
    readonly SceneObject body;

    public RagdollBuildingTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(30, 1, 30) }] });
        ragdoll.mainAnimator = animator;
        body = Add(new("Body") { animator, ragdoll });
    }

    Transform Head => animator.GetBone(Bone.Head);

    /// <summary>
    /// Needs a standing body at the origin with its limbs registered. The height of the head tells
    /// the phases apart: above 1.3 metres he stands, under .5 he lies.
    /// </summary>
    void FallsAndGetsUp()
    {
        Run(.3f);
        Assert.True(Head.Position.Y > 1.3f);
        ragdoll.pushFullCharacter(new(.5f, 0, 1));
        Run(2.5f);
        Assert.True(ragdoll.isRagdollActive() && Head.Position.Y < .5f, $"the head is {Head.Position.Y} m high");
        // Measured from the origin, where the body stood; a limb whose joint does not hold would
        // end up farther off than 4 metres.
        Assert.True(ragdoll.getBodyRigidbodyList().TrueForAll(limb => limb.Transform.Position.Length() < 4), "it falls apart");
        RunUntil(() => ragdoll.currentState == ragdollActivator.ragdollState.animated, 9);
        RunUntil(() => Head.Position.Y > 1.3f, 5);
    }

    [Fact]
    public void A_human_body_gets_eleven_limbs_that_share_its_weight_and_falls_with_them()
    {
        ragdollBuilder builder = new() { totalMass = 70 };
        body.Add(builder);
        builder.getAnimator(animator);
        builder.setRagdollActivator(ragdoll);
        // Building twice has to replace the first limbs, so the counts below stay at 11 and do not
        // double.
        Assert.True(builder.createRagdoll() && builder.createRagdoll());
        Assert.Equal(11, body.GetAllBelow<Body>().Count);
        Assert.Equal((11, 11, 11), (ragdoll.getBodyColliderList().Count, ragdoll.getBodyRigidbodyList().Count, ragdoll.getBodyPartsList().Count));
        // Shares of the 70 kilograms: 20 percent for the pelvis, 10 each for spine and head, and
        // 9, 8, 7 and 6 for a hip, knee, arm and elbow. With both sides that is 14 + 7 + 7 + 2 *
        // 21 = 70.
        foreach (var (name, mass)
            in new[] { ("pelvis", 14), ("left hips", 6.3f), ("right knee", 5.6f), ("left arm", 4.9f), ("right elbow", 4.2f), ("middle Spine", 7), ("head", 7) })
            Assert.Equal(mass, builder.getBoneParent(name).boneRigidbody.Mass, .001f);
        // The head is sized by the distance between the arms: .4 metres would give a radius of .1.
        float shoulders = Vector3.Distance(builder.leftArm.Position, builder.rightArm.Position);
        Assert.Equal(shoulders / 4, ((SphereCollider)builder.getBoneParent("head").boneCollider).Radius, .001f);

        ragdoll.setCharacterBody(body, animator);
        FallsAndGetsUp();
        Assert.True(builder.removeRagdoll());
        // Removing has to take away the bodies on all bones, also after they have been used in a
        // fall.
        Assert.Empty(body.GetAllBelow<Body>());
    }

    [Fact]
    public void Missing_bones_build_nothing()
    {
        ragdollBuilder builder = new();
        // Fails first for want of an animator, then, with bones to be assigned by hand, because
        // none has been.
        Assert.False(builder.createRagdoll());
        (builder.animator, builder.assignBonesManually) = (animator, true);
        Assert.False(builder.createRagdoll());
        AssertLogged("not all bones necessary");
        genericRagdollBuilder other = new();
        other.buildRagdoll();
        AssertLogged("not all bones necessary");
        // Both hips are given the same bone on purpose, so the check has to name the pair.
        other.pelvis = At(Bone.Hips);
        (other.leftHips, other.rightHips) = (At(Bone.LeftUpperLeg), At(Bone.LeftUpperLeg));
        Assert.Equal("Right Hips and Left Hips may not be assigned to the same bone.", other.CheckConsistency());
        Assert.Empty(body.GetAllBelow<Body>());
    }

    Transform At(Bone bone) => animator.GetBone(bone);

    [Fact]
    public void A_character_falls_with_the_limbs_of_the_body_that_it_has_taken_on()
    {
        genericRagdollBuilder builder = new()
        {
            ragdollName = "Other", characterBody = body, mainRagdollActivator = ragdoll, setMassOnRagdoll = true,
            pelvis = At(Bone.Hips), middleSpine = At(Bone.Chest), head = At(Bone.Head),
            leftHips = At(Bone.LeftUpperLeg), leftKnee = At(Bone.LeftLowerLeg), rightHips = At(Bone.RightUpperLeg), rightKnee = At(Bone.RightLowerLeg),
            leftArm = At(Bone.LeftUpperArm), leftElbow = At(Bone.LeftLowerArm), rightArm = At(Bone.RightUpperArm), rightElbow = At(Bone.RightLowerArm),
        };
        Run(.1f);
        ragdoll.pushCharacter(Vector3.Forward);
        // Without limbs a push has nothing to make limp, so the state must not change.
        Assert.False(ragdoll.isRagdollActive());
        builder.buildRagdoll();
        builder.buildRagdoll();
        // The second build under the same name must not add a second entry.
        Assert.Single(ragdoll.extraRagdollsInfoList);
        Assert.Equal(3.125f, builder.pelvis.Get<Body>().Mass, .001f);
        Assert.Equal(1.25f, builder.head.Get<Body>().Mass, .001f);

        // A name that is not registered leaves the activator without limbs; the right one then
        // brings in all 11.
        ragdoll.setCurrentRagdollInfo("Nobody");
        Assert.Empty(ragdoll.getBodyColliderList());
        ragdoll.setCurrentRagdollInfo("Other");
        Assert.Equal(11, ragdoll.getBodyColliderList().Count);
        // limp limbs are solid for everybody again
        ragdoll.enableRagdollTriggerState("Ignore Raycast");
        FallsAndGetsUp();
        // He is up again, and the layer given for the trigger state must not have come back with
        // him.
        Assert.True(ragdoll.getBodyColliderList().TrueForAll(flesh => flesh.SceneObject.Layer == 0));

        ragdoll.enableRagdollTriggerState("Ignore Raycast");
        // In the trigger state the colliders are on but block nothing; leaving it switches them
        // off, as the animated body does not need them.
        Assert.True(ragdoll.getBodyColliderList().TrueForAll(flesh => flesh is { Enabled: true, IsTrigger: true }));
        ragdoll.disableRagdollTriggerStateIfActive();
        Assert.True(ragdoll.getBodyColliderList().TrueForAll(flesh => flesh is { Enabled: false, IsTrigger: false, SceneObject.Layer: 0 }));
        builder.getRagdollElementsOnBoneListManually();
        // The names count from 1, so the last of the eleven bones carries the number 11.
        Assert.Equal("Bone 11", builder.bones[^1].name);
        // Goes limp without any push, so only weight brings the head down.
        builder.activateRagdollState();
        Run(2);
        Assert.True(Head.Position.Y < .6f);
    }
}
