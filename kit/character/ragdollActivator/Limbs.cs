namespace Qorvel;

/// <summary>The limbs, which rest while the body is animated and are thrown about by physics when it is limp.</summary>
public partial class ragdollActivator
{
    /// <summary>The share of its speed that a running character falls with; in the air it keeps all.</summary>
    const float KeptSpeed = 1 / 1.75f;
    /// <summary>Whatever lies farther wasn't hit.</summary>
    const float FarthestHit = 100;

    /// <summary>The hips, on which all other bones hang.</summary>
    public Transform rootMotion;
    /// <summary>What is seen of the body.</summary>
    public SceneObject characterBody;
    /// <summary>One collider for each limb, and its body at the same place of the other list.</summary>
    public List<Collider> colliderBodyParts = [];
    public List<Body> rigidbodyBodyParts = [];

    /// <summary>The fastest that the body falls; 0 for no limit.</summary>
    public float maxRagdollVelocity;
    /// <summary>The speed with which the limb that was hit flies off.</summary>
    public float extraForceOnRagdoll;
    /// <summary>Marks the limbs of the dead and the sleeping; empty for as they are.</summary>
    public string tagForColliders = "";

    public bool canMoveCharacterOnRagdollState;
    public float moveCharacterOnRagdollStateForceAmount;
    public ForceMode moveCharacterOnRagdollStateForceMode;

    [RunTime] public Transform currentRootMotion;
    [RunTime] public Vector3 damageDirection;
    [RunTime] public bool applyForceOnRagdollActive = true;
    [RunTime] public bool overrideNotUseGraviytOnRagdollActive, overrideUseGraviytOnRagdollActive;
    /// <summary>The next time that a player falls, looks and shots meet his limbs.</summary>
    [RunTime] public bool forceRegularLayerState;

    /// <summary>What the hips hang on while the body is animated.</summary>
    Transform skeleton;
    Vector3 damagePos, playerVelocity;
    bool pushAllBodyParts, previouslyRagdolled;
    float lastTimeRagdolled;

    bool ragdollAdded => currentRootMotion != null && Weights.Count > 0;
    Body Hips => currentRootMotion == null ? null : currentRootMotion.Get<Body>();

    Vector3 FallsWith => playerVelocity * (IsInAir ? 1 : KeptSpeed);

    public bool isRagdollActive() => currentState == ragdollState.ragdolled;
    public Transform getRootMotion() => currentRootMotion;
    public Body getHipsRigidbody() => Hips;

    public void enableOrDisableRagdoll(bool state)
    {
        if (!state)
        {
            if (currentState == ragdollState.ragdolled) setTransitionToAnimation();
        }
        else if (currentState != ragdollState.ragdolled) setTransitionToRagdoll();
        else if (playerState == healthState.dead || sedateActive) TagLimbs(tagForColliders);
    }

    void setTransitionToRagdoll()
    {
        stopAnimator();
        currentRootMotion.SetParent(Holder);
        // it only follows from here on
        if (mainRigidbody != null) mainRigidbody.IsKinematic = true;
        if (mainCollider != null) mainCollider.Enabled = false;
        setKinematic(false);
        currentState = ragdollState.ragdolled;
        previouslyRagdolled = true;
        enableBehaviour = false;
        lastTimeRagdolled = Time.Now;
        LoseControl();
        playerControllerManager?.activateOrDeactivateStrafeMode(false);
        healthManager?.setSliderVisibleState(false);
    }

    public void stopAnimator()
    {
        if (mainAnimator != null) mainAnimator.Enabled = false;
    }

    public void resumeAnimator()
    {
        if (mainAnimator != null) mainAnimator.Enabled = true;
    }

    /// <summary>Gives the limbs to physics, or takes them back.</summary>
    public void setKinematic(bool state)
    {
        disableRagdollTriggerStateIfActive();
        bool floats = playerControllerManager is { zeroGravityModeOn: true };
        for (int i = 0; i < Weights.Count; i++)
        {
            Rest(Weights[i], Flesh[i], state);
            if (!usedByAI && !state && Flesh[i] is { } flesh)
                flesh.SceneObject.Layer = Math.Max(0, Layers.Find(forceRegularLayerState ? "Default" : "Ignore Raycast"));
            Weights[i].UseGravity = overrideUseGraviytOnRagdollActive || !floats && !overrideNotUseGraviytOnRagdollActive;
            if (state) ForgetZones(Weights[i]);
            else gravityManager?.addObjectToCurrentZeroGravityRoomSystem(Weights[i].SceneObject);
        }
        if (state)
        {
            TagLimbs("Untagged");
            return;
        }
        if (playerState != healthState.fallen) TagLimbs(tagForColliders);
        if (applyForceOnRagdollActive) ThrowLimbs();
        // nobody stops in the air because nothing has pushed him
        else if (playerState == healthState.fallen) Tumble();
        pushAllBodyParts = forceRegularLayerState = false;
    }

    /// <summary>The next time that it falls, it may fall elsewhere.</summary>
    void ForgetZones(Body limb)
    {
        limb.Get<artificialObjectGravity>()?.removeJustGravityComponent();
        gravityManager?.currentZeroGravityRoom?.objectsInsideList.Remove(limb.SceneObject);
    }

    /// <remarks>Bodies that only follow an animation would cost time in every frame.</remarks>
    static void Rest(Body limb, Collider flesh, bool state)
    {
        limb.Enabled = !state;
        if (flesh != null) (flesh.Enabled, flesh.IsTrigger) = (!state, false);
        if (limb.Get<Joint>() is { } joint) joint.Enabled = !state;
    }

    public void enableOrDisableRagdollPhysics(bool state) => setKinematic(!state);

    void ThrowLimbs()
    {
        Vector3 fall = FallsWith, blow = damageDirection * extraForceOnRagdoll;
        var hit = blow.Same(Vector3.Zero) ? null : searchClosestBodyPart();
        foreach (var limb in Weights) limb.Velocity = pushAllBodyParts ? blow / 2 : limb == hit ? blow : fall;
    }

    /// <summary>On as fast as he came; out of a flight he turns over, since nothing steers him any more.</summary>
    void Tumble()
    {
        const float Turns = .16f, Fastest = 2.6f;
        var spin = IsInAir ? Transform.Right * MathF.Min(playerVelocity.Length() * Turns, Fastest) : default;
        var (middle, fall) = (currentRootMotion.Position, FallsWith);
        foreach (var limb in Weights) limb.Velocity = fall + Vector3.Cross(spin, limb.Transform.Position - middle);
    }

    Body searchClosestBodyPart()
    {
        var nearest = Weights.MinBy(limb => Vector3.DistanceSquared(limb.Transform.Position, damagePos));
        return Vector3.Distance(nearest.Transform.Position, damagePos) < FarthestHit ? nearest : null;
    }

    void TagLimbs(string tag)
    {
        if (!usedByAI || string.IsNullOrEmpty(tag)) return;

        foreach (var flesh in Flesh)
            if (flesh != null) flesh.SceneObject.Tag = tag;
    }

    void FollowHips()
    {
        Transform.Position = currentRootMotion.Position;
        if (Hips is not { } hips) return;

        if (canMoveCharacterOnRagdollState && playerInput != null && cameraManager?.getMainCamera() is { } view)
        {
            playerInput.ignorePlayerIsDeadOnCameraAxis = true;
            var wish = playerInput.getRealMovementAxisInputAnyType();
            hips.AddForce((wish.Y * view.Transform.Forward + wish.X * view.Transform.Right) * moveCharacterOnRagdollStateForceAmount,
                moveCharacterOnRagdollStateForceMode);
        }
        if (maxRagdollVelocity > 0 && hips.Velocity.Y < -maxRagdollVelocity) hips.Velocity = hips.Velocity.WithY(-maxRagdollVelocity);
    }

    /// <summary>Before a pooled character is put away: all of it goes along.</summary>
    public void setModelAndSkeletonParentInsideCharacter()
    {
        if (playerState != healthState.alive && currentRootMotion != null) currentRootMotion.SetParent(skeleton);
    }

    /// <summary>What he lies on is no more: he stays where he is.</summary>
    public void LeaveCarrier()
    {
        playerControllerManager?.setPlayerAndCameraParent(null);
        setCharacterBodyParentOut();
    }

    /// <summary>A pooled character has come back as it lay.</summary>
    public void setCharacterBodyParentOut()
    {
        if (currentState == ragdollState.ragdolled) currentRootMotion.SetParent(Holder);
    }

    public void enableOrDisableRagdollGravityState(bool state) => Weights.ForEach(limb => limb.UseGravity = state);
    public void setVelocityToRagdollInDirection(Vector3 velocity) => Weights.ForEach(limb => limb.Velocity = velocity);

    public void ignoreCollisionWithBodyColliderList(List<Collider> colliderList)
    {
        foreach (var own in Flesh)
            foreach (var other in colliderList)
                if (own != null && other != null) Physics.Ignore(own, other);
    }

    public void setExtraForceOnRagdollValue(float newValue) => extraForceOnRagdoll = newValue;
    public void setForceRegularLayerState(bool state) => forceRegularLayerState = state;
    public void setApplyForceOnRagdollActiveState(bool state) => applyForceOnRagdollActive = state;
    public void setOverrideNotUseGraviytOnRagdollActiveState(bool state) => overrideNotUseGraviytOnRagdollActive = state;
    public void setOverrideUseGraviytOnRagdollActiveState(bool state) => overrideUseGraviytOnRagdollActive = state;
}
