namespace Qorvel;

/// <summary>Lets a character fall limp when it dies or is thrown down, and get up again.</summary>
/// <remarks>
/// While the body is animated its bones hang below the character. Limp, they leave it and are moved by physics, and the
/// character's own object follows the hips. What isn't set is found through the character's hub.
/// </remarks>
public partial class ragdollActivator : Behaviour
{
    public enum ragdollState { animated, ragdolled, blendToAnim }
    public enum healthState { alive, dead, fallen }
    /// <summary>Death drops the body, or plays an animation.</summary>
    public enum deathType { ragdoll, kadrel }

    public bool usedByAI;
    /// <summary>What the body can lie on.</summary>
    public int layer = Layers.Everything;
    public EventList eventOnEnterRagdoll = new();
    public EventList eventOnExitRagdoll = new();

    public playerController playerControllerManager;
    public playerCamera cameraManager;
    public playerInputManager playerInput;
    public health healthManager;
    public Collider mainCollider;
    public Body mainRigidbody;
    public Animator mainAnimator;
    public gravitySystem gravityManager;
    public otherPowers powersManager;
    public playerWeaponsManager weaponsManager;
    public closeCombatSystem combatManager;
    public playerStatesManager statesManager;
    public footStepManager stepsManager;

    [RunTime] public ragdollState currentState;
    [RunTime] public healthState playerState;
    [RunTime] public bool onGround, canMove = true;

    protected override void OnStart()
    {
        FindParts();
        InitializeAudioElements();
        originalTag = SceneObject.Tag;
        TakeBuiltLimbs();
        MeasureLimbs();
        setCurrentRagdollInfo(currentExtraRagdollsInfo?.Name);
        setKinematic(true);
        LieDownAtStart();
    }

    protected override void OnFrame()
    {
        if (playerState == healthState.dead) WaitForDeathMenu();
        if (playerState == healthState.dead) SinkInFirstPerson();
        if (playerState == healthState.dead) DropAfterAnimatedDeath();
        if (playerState == healthState.fallen) WaitToGetUp();
        if (currentState == ragdollState.ragdolled) FollowHips();
        if (currentState == ragdollState.animated && enableBehaviour) FinishGettingUp();
    }

    protected override void OnAfterFrame()
    {
        if (currentState == ragdollState.blendToAnim) BlendBack();
    }

    protected override void OnDestroy()
    {
        if (currentRootMotion != null && !currentRootMotion.IsBelow(Transform)) currentRootMotion.SceneObject.Destroy();
    }

    void FindParts()
    {
        var hub = Get<playerComponentsManager>();
        playerControllerManager ??= hub?.mainPlayerController ?? Get<playerController>();
        usedByAI |= playerControllerManager is { usedByAI: true };
        cameraManager ??= hub?.mainPlayerCamera;
        playerInput ??= hub?.mainPlayerInputManager;
        healthManager ??= hub?.mainHealth ?? Get<health>();
        gravityManager ??= hub?.mainGravitySystem;
        powersManager ??= hub?.mainOtherPowers;
        weaponsManager ??= hub?.mainPlayerWeaponsManager;
        combatManager ??= hub?.mainCloseCombatSystem;
        statesManager ??= hub?.mainPlayerStatesManager;
        stepsManager ??= hub?.mainFootStepManager;
        mainCollider ??= playerControllerManager?.mainCollider;
        mainRigidbody ??= playerControllerManager?.mainRigidbody;
        mainAnimator ??= playerControllerManager?.animator;
    }

    public void setUsedByAIState(bool state) => usedByAI = state;

    public void setCharacterBodyActiveState(bool state)
    {
        characterBody?.Active = state;
    }

    /// <summary>A body that is to drop after its death animation stays awake for that.</summary>
    public void checkIfDisableRagdollActivatorComponent()
    {
        if (!activateRagdollAfterDeath) Enabled = false;
    }
}
