/*
 * Runs the life of the bow in hand, from taking it up to putting it away. setBowActiveState leads
 * to TakeUp, which finds the bow's holder, picks its arrow and starts UpdateBow, or to PutAway,
 * which undoes this. While the bow is out, UpdateBow checks the ground, the shot without aim and
 * the arms once per physics step. The clock now, advanced in OnFrame, times the pull, the shots
 * and the slow motion for the whole class.
 */
namespace Qorvel;

/// <summary>What a character does with a bow: it draws it, aims, pulls the string and looses the arrow.</summary>
/// <remarks>The bow itself is held like a blade, and what draws it calls <see cref="setBowActiveState"/>. Movements of the arms tell when the arrow is nocked
/// (<see cref="checkBowHolderLoadArrow"/>), the string pulled (<see cref="setPullBowState"/>) and the arrow gone
/// (<see cref="fireCurrentBowWeapon"/>).</remarks>
public partial class bowSystem : Behaviour
{
    public playerController mainPlayerController;
    public playerActionSystem mainPlayerActionSystem;
    public playerCamera mainPlayerCamera;
    public upperBodyRotationSystem mainUpperBodyRotationSystem;
    public headTrack mainHeadTrack;
    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;

    /// <summary>How the body strafes with a bow, and with an arrow on it.</summary>
    public int regularBowMovementID, loadedBowMovementID;
    public bool activateStrafeOnlyWhenAimingBow;
    public bool canMoveWhileUsingBowEnabled = true;
    public bool stopAimBowOnLanding;

    public bool useDrawHolsterActionAnimations = true, ignoreUseDrawHolsterActionAnimations;
    public string drawBowActionName = "Draw Bow", holsterBowActionName = "Holster Bow", loadArrowActionName = "Load Arrow", fireArrowActionName = "Fire Arrow";

    public EventList eventOnBowEnabled = new(), eventOnBowDisabled = new();
    public bool showDebugPrint;

    [RunTime] public bool bowActive;
    [RunTime] public bowHolderSystem currentBowHolderSystem;
    [RunTime] public durabilityInfo currentBowDurabilityInfo;

    /// <summary>Seconds that pass as fast as ever in slow motion, but not in a menu.</summary>
    float now = 1;
    bool onGroundState, pauseMoveInputActive;
    Routine updateBowCoroutine;

    /// <summary>
    /// Keeps the configured value, so that setOriginalArrowsManagedByInventoryState can bring it
    /// back after a change at run time.
    /// </summary>
    protected override void OnCreate() => originalArrowsManagedByInventory = arrowsManagedByInventory;

    protected override void OnFrame()
    {
        // Real frame time ignores the time scale, so bullet time doesn't lengthen the waits
        // between arrows. At scale 0 the clock stands still.
        if (Time.Scale > 0) now += Time.RealFrameTime;
    }

    protected override void OnEnable()
    {
        // Restarts the loop if there is a routine that no longer runs. Before a bow was first
        // taken up the field is null, and nothing starts.
        if (updateBowCoroutine is { IsRunning: false }) StartRoutine(ref updateBowCoroutine, UpdateBow());
    }

    /// <summary>
    /// Time scale and gravity reach beyond this component, so they are given back here without
    /// waiting for a landing.
    /// </summary>
    protected override void OnDisable() => EndBulletTime();

    /// <summary>The bow comes to hand, or goes.</summary>
    public void setBowActiveState(bool state)
    {
        // A repeated state is dropped here, so the claim, the events and the arm movements happen
        // once per change.
        if (state == bowActive) return;

        if (state) TakeUp();
        else PutAway();
        aimInputPressedDown = false;
    }

    void TakeUp()
    {
        bowActive = true;
        mainPlayerController?.Claims.Set(this, While.Bow, true);
        if (MayPlay(mainGrabbedObjectMeleeAttackSystem?.getLastTimeObjectReturn())) mainPlayerActionSystem?.activateCustomAction(drawBowActionName);
        eventOnBowEnabled.Call();
        // With nothing in hand the bow still counts as active, but no arrow is chosen and the loop
        // doesn't start. Holder can look for the bow later.
        if (mainGrabbedObjectMeleeAttackSystem?.currentGrabbedObjectTransform is not { } bow || bow == null) return;

        (currentBowHolderSystem, currentBowDurabilityInfo) = (bow.SceneObject.GetBelow<bowHolderSystem>(), bow.SceneObject.GetBelow<durabilityInfo>());
        if (currentBowHolderSystem != null) ChooseFirstArrow(currentBowHolderSystem);
        // Forgets the ground, so the first step of the loop counts as a landing if the player is
        // standing.
        onGroundState = false;
        StartRoutine(ref updateBowCoroutine, UpdateBow());
    }

    void PutAway()
    {
        if (bowLoadedActive)
        {
            // Read before LetDown, so that lowering the bow can't change the answer. A string
            // already pulled with the weapon still carried gets no cancel event.
            bool neverPulled = pulledAt == 0 || mainGrabbedObjectMeleeAttackSystem is not { carryingObject: true };
            StopLoading();
            LetDown();
            if (neverPulled) currentBowHolderSystem?.checkEventOnCancelBowAction();
        }
        // No holster movement for a player who can't move, a bow that is worn out, or one that was
        // just thrown.
        if (mainPlayerController is { canMove: true } && currentBowDurabilityInfo?.isDurabilityEmpty() != true
            && MayPlay(mainGrabbedObjectMeleeAttackSystem?.getLastTimeObjectThrown()))
            mainPlayerActionSystem?.activateCustomAction(holsterBowActionName);
        eventOnBowDisabled.Call();

        bowActive = false;
        mainPlayerController?.Claims.Set(this, While.Bow, false);
        stopUpdateBowStateCoroutine();
        stopCancelBowStateCoroutine();
        PauseMovement(false);
        setPositionToPlaceArrowActiveState(false);
        (currentBowHolderSystem, currentBowDurabilityInfo) = (null, null);
        if (arrowsManagedByInventory) mainArrowManager?.enableOrDisableArrowInfoPanel(false);
        if (currentSimpleWeaponSystem != null) currentSimpleWeaponSystem.Enabled = false;
    }

    /// <summary>A bow that flies out of the hand, or back into it, needs no movement of the arms.</summary>
    bool MayPlay(float? lastFlight)
    {
        const float justNow = .7f;
        // A flight time of null or 0 doesn't hold the movement back. With a flight at 10, it is
        // held back until 10.7 of real time.
        return useDrawHolsterActionAnimations && !ignoreUseDrawHolsterActionAnimations && mainGrabbedObjectMeleeAttackSystem is not { objectThrown: true }
            && !(lastFlight > 0 && Time.RealNow <= lastFlight + justNow);
    }

    IEnumerator<Wait> UpdateBow()
    {
        while (true)
        {
            // Waiting comes first, so the checks begin with the next physics step and not inside
            // TakeUp. The ground goes first because a landing or a crouch may cancel the aim that
            // the other two look at.
            yield return Wait.PhysicsStep;
            if (mainPlayerController is { } body) CheckGround(body);
            FireWithoutAim();
            CheckArms();
        }
    }

    void CheckGround(playerController body)
    {
        bool lands = !onGroundState && body.isPlayerOnGround();
        onGroundState = body.isPlayerOnGround();
        PauseMovement(onGroundState && !canMoveWhileUsingBowEnabled && (aimingBowActive || fireArrowWithoutAimActive));
        // On the step of a landing only stopAimBowOnLanding counts. Crouching is looked at from
        // the next step on the ground.
        if (lands ? stopAimBowOnLanding && aimingBowActive : onGroundState && body.crouching) cancelBowLoadedStateIfActive();
    }

    void PauseMovement(bool state)
    {
        // Acts on a change alone, so the steering claim is set once and the input is cleared once,
        // at the start of the pause. Without a controller the flag stays as it was.
        if (state == pauseMoveInputActive || mainPlayerController == null) return;

        pauseMoveInputActive = state;
        mainPlayerController.Claims.Set(this, Claim.Steering, state);
        if (state) mainPlayerController.resetPlayerControllerInput();
    }

    public bool canUseWeaponsInput() => mainPlayerController is { canMove: true } body && !body.playerIsBusy();
    public void stopUpdateBowStateCoroutine()
    {
        StopRoutine(ref updateBowCoroutine);
        // The next loop has to find the ground afresh, not compare with where this one ended.
        onGroundState = false;
    }

    public void setIgnoreUseDrawHolsterActionAnimationsState(bool state) => ignoreUseDrawHolsterActionAnimations = state;
    public void setUseDrawHolsterActionAnimationsState(bool state) => useDrawHolsterActionAnimations = state;
}
