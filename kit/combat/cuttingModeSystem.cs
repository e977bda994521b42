/*
 * Runs a stance that other code switches on and off through one method, which lays the line flat,
 * claims the body, sets animator and camera, and undoes this on leaving. While it lasts, each
 * frame turns the line by the look input and tells the animator where the marker on it lies, so
 * that the weapon follows. A cut is a routine that carries the marker from one end of the line to
 * the other; the next cut comes back. Camera claims decide whether the look input may also turn
 * the view, and slow motion can start after a delay.
 */
namespace Qorvel;

/// <summary>A stance for careful cuts: the player turns a line before his character, and each cut goes along it to its other end.</summary>
public class cuttingModeSystem : Behaviour
{
    /// <summary>Where the line ends, to both sides of its middle.</summary>
    const float End = 1.3f;

    /// <summary>Degrees for each unit of the look input.</summary>
    public float cuttingPanelRotationSpeed = 5;
    /// <summary>Units of the line in a second.</summary>
    public float cuttingSpeed = 10;
    /// <summary>
    /// Read both on entering and on leaving, so it must keep its value during the stance: set to
    /// true in between, the player would not be released.
    /// </summary>
    public bool playerCanMoveOnCuttingModeActive = true;

    public bool useCameraStateOnCuttingMode;
    public string cameraStateNameOnCuttingMode = "";
    public bool setBulletTime;
    public float bulletTimeScale, delayToSetBulletTime;
    /// <summary>The player may look around in between.</summary>
    public bool canToggleCameraRotation;
    /// <summary>
    /// Holds the view from the start; the toggle can release it later if that is allowed.
    /// </summary>
    public bool pauseCameraRotationAtStartOnCutModeActive = true;

    public int cuttingModeStateID = 50000;
    public string cuttingModeActionActiveName = "Action Active Upper Body", cuttingModeActionIDName = "Action ID";
    // which way the weapon is held out
    public string horizontalAnimatorName = "Horizontal Action", verticalAnimatorName = "Vertical Action";

    public bool useStaminaOnSliceEnabled = true;
    public string sliceStaminaState = "Slice Object";
    /// <summary>
    /// Each cut asks for the amount times the multiplier: 10 at a multiplier of .5 uses 5.
    /// </summary>
    public float staminaToUseOnSlice = 10, customRefillStaminaDelayAfterSlice, generalStaminaUseMultiplier = 1;

    public EventList eventOnCuttingModeStart = new(), eventOnCuttingModeEnd = new(), eventOnCutting = new();

    /// <summary>Look the other way after each cut.</summary>
    public Transform cutParticlesParent, cuttingDirectionTransform;
    public SceneObject cuttingPanelGameObject;
    /// <summary>The line.</summary>
    public Transform cuttingPanelTransform, cuttingPanelTransformReference;
    /// <summary>Goes along the line, and is followed by one that tells where that is before the body.</summary>
    public Transform cuttingPanelFirstReferenceTransform, cuttingPanelSecondReferenceTransform;

    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;
    public playerInputManager mainPlayerInputManager;
    public timeBullet timeBulletManager;
    public staminaSystem mainStaminaSystem;
    public Animator mainAnimator;
    /// <summary>Has the body aim where the character doesn't go freely.</summary>
    public grabObjects mainGrabObjects;

    [RunTime] public bool cuttingModeActive, cuttingInProcess, cutPanelRotationActive, sliceInputPausedForStamina;

    /// <summary>
    /// Filled on entering and emptied on leaving, to bring back the camera state from before the
    /// stance.
    /// </summary>
    string previousCameraStateName = "";
    /// <summary>
    /// Sign of the end where the marker rests, 1 or -1; each sweep flips it before moving.
    /// </summary>
    float cutDirection = 1;
    Routine moveReferencePanelOnCutCoroutine, bulletTimeCoroutine;

    /// <summary>
    /// A disabled component gets no more frames, so the stance is left here and its claims,
    /// animator values and slow motion don't outlast it.
    /// </summary>
    protected override void OnDisable() => setCuttingModeActiveState(false);

    public void setCuttingModeActiveState(bool state)
    {
        // Entering twice would store the stance's own camera state as the previous one, and
        // leaving would then return to it.
        if (state == cuttingModeActive) return;

        cuttingModeActive = state;
        mainPlayerController?.Claims.Set(this, While.Cut, state);
        // Comes before the line is laid, or a sweep still running would move the marker away from
        // its starting end.
        stopActivateCutCoroutine();
        if (state) LayLine();
        cuttingPanelGameObject?.Active = state;
        mainAnimator?.SetInteger(cuttingModeActionIDName, state ? cuttingModeStateID : 0);
        mainAnimator?.SetBool(cuttingModeActionActiveName, state);

        SetView(state);
        if (!playerCanMoveOnCuttingModeActive) HoldStill(state);
        checkSetBulletTime(state);
        (state ? eventOnCuttingModeStart : eventOnCuttingModeEnd).Call();
    }

    /// <summary>
    /// The marker has to start at the positive end with a direction of 1: the first sweep flips
    /// that to -1 and so begins at 1.3, exactly where the marker waits.
    /// </summary>
    void LayLine()
    {
        (cutDirection, cutPanelRotationActive) = (1, true);
        foreach (var turned in (Transform[])[cuttingPanelTransform, cuttingPanelTransformReference, cutParticlesParent, cuttingDirectionTransform])
            if (turned != null) turned.LocalRotation = Quaternion.Identity;
        if (cuttingPanelFirstReferenceTransform != null) cuttingPanelFirstReferenceTransform.LocalPosition = new(End, 0, 0);
    }

    void SetView(bool state)
    {
        if (mainPlayerCamera is not { } view) return;

        if (useCameraStateOnCuttingMode)
        {
            // Read before the next statement empties the field, since leaving needs the old name
            // afterwards.
            string before = previousCameraStateName;
            previousCameraStateName = state ? view.getCurrentStateName() : "";
            view.setCameraStateExternally(state ? cameraStateNameOnCuttingMode : before);
        }
        // On leaving, the claim is also dropped when only the toggle could have set it; otherwise
        // the view might stay held after the stance.
        if (pauseCameraRotationAtStartOnCutModeActive || !state && canToggleCameraRotation) view.Claims.Set(this, Claim.Turning, state);

        // Without a controller the movement counts as 3D, and the camera alone decides.
        bool isFree = view.isCameraTypeFree() && (mainPlayerController?.isPlayerMovingOn3dWorld() ?? true);
        // Only entering stops here. Leaving goes on to end the body aim even in a free view, as
        // the camera type may have changed meanwhile.
        if (state && isFree) return;

        mainGrabObjects?.checkBodyAimState(state);
        if (!state || !canToggleCameraRotation) return;

        // Where the view isn't free and may be toggled, the stance begins with the view turning
        // and the line fixed, which overrides the hold set above.
        cutPanelRotationActive = false;
        view.Claims.GiveBack(this, Claim.Turning);
    }

    void HoldStill(bool state)
    {
        if (mainPlayerController is not { } body) return;

        if (state)
        {
            body.smoothChangeScriptState(false, this);
            body.resetOtherInputFields();
        }
        else body.setCanMoveState(true, this);
    }

    void checkSetBulletTime(bool state)
    {
        if (!setBulletTime) return;

        // Leaving before the delay is over cancels the wait, so the slowdown can't start once the
        // stance has ended.
        stopCheckSetBulletTimeCoroutine();
        if (state) StartRoutine(ref bulletTimeCoroutine, SlowDown());
        // a pause must not bring it back
        else timeBulletManager?.disableTimeBulletTotally();
    }

    IEnumerator<Wait> SlowDown()
    {
        yield return Wait.Seconds(delayToSetBulletTime);
        timeBulletManager?.setBulletTimeState(true, bulletTimeScale);
    }

    protected override void OnFrame()
    {
        // Only a camera that exists and can't be used stops this; without a camera the line still
        // turns.
        if (!cuttingModeActive || mainPlayerCamera is { cameraCanBeUsed: false }) return;

        if (cuttingPanelTransform is { } line)
        {
            if (cutPanelRotationActive && mainPlayerInputManager != null)
                line.LocalRotation *= Quaternion.Euler(0, 0, -mainPlayerInputManager.getPlayerMouseAxis().X * cuttingPanelRotationSpeed);
            // Copied even while the line is fixed, so both have the same local rotation.
            if (cuttingPanelTransformReference != null) cuttingPanelTransformReference.LocalRotation = line.LocalRotation;
        }
        HoldWeaponOut();
    }

    void HoldWeaponOut()
    {
        const float right = .3f, up = .18f;
        if (cuttingPanelFirstReferenceTransform == null || cuttingPanelSecondReferenceTransform is not { } follower) return;

        // Taking over the world position lets the follower's local position give the marker's
        // place in the follower's own parent space, however the line is turned.
        follower.Position = cuttingPanelFirstReferenceTransform.Position;
        // Each axis is clamped first, then the whole is shortened to length 1. A local position of
        // (1.3, 0) gives (1.6, .18), clamped to (1, .18), and ends near (.98, .18).
        var at = new Vector2(Math.Clamp(follower.LocalPosition.X + right, -1, 1), Math.Clamp(follower.LocalPosition.Y + up, -1, 1));
        if (at.Length() > 1) at /= at.Length();
        mainAnimator?.SetFloat(horizontalAnimatorName, at.X);
        mainAnimator?.SetFloat(verticalAnimatorName, at.Y);
    }

    public void inputActivateCut()
    {
        // A press during a sweep is dropped, not queued, so stamina is asked for once per cut.
        if (!cuttingModeActive || sliceInputPausedForStamina || cuttingInProcess) return;

        if (useStaminaOnSliceEnabled)
            mainStaminaSystem?.activeStaminaStateWithCustomAmount(sliceStaminaState, generalStaminaUseMultiplier * staminaToUseOnSlice,
                customRefillStaminaDelayAfterSlice);
        StartRoutine(ref moveReferencePanelOnCutCoroutine, Sweep());
        cutParticlesParent?.Turn(new Vector3(0, 0, 180));
        cuttingDirectionTransform?.Turn(new Vector3(0, 180, 0));
        // Called as the cut begins, not when the marker arrives.
        eventOnCutting.Call();
    }

    IEnumerator<Wait> Sweep()
    {
        cuttingInProcess = true;
        cutDirection = -cutDirection;
        // The line is 2.6 long, so a speed of 10 takes .26 seconds. A speed of zero or less skips
        // the loop and the marker jumps to the other end.
        float seconds = cuttingSpeed > 0 ? 2 * End / cuttingSpeed : 0;
        for (float gone = 0; gone < seconds; gone += Time.FrameTime)
        {
            Reach(gone / seconds);
            yield return Wait.Frame;
        }
        // The last frame of the loop falls short of the full share; this puts the marker exactly
        // on the end, where the next sweep begins.
        Reach(1);
        cuttingInProcess = false;
    }

    void Reach(float share)
    {
        // Maps 0 to 1 onto the line from the end opposite the direction: with -1, shares 0, .5 and
        // 1 give 1.3, 0 and -1.3.
        if (cuttingPanelFirstReferenceTransform != null) cuttingPanelFirstReferenceTransform.LocalPosition = new(cutDirection * End * (2 * share - 1), 0, 0);
    }

    /// <summary>Either the line turns or the view, never both.</summary>
    public void inputToggleCameraRotation()
    {
        if (!cuttingModeActive || !canToggleCameraRotation) return;

        // Uses the value from before the flip: if the line was turning, the claim is dropped and
        // the view turns instead.
        mainPlayerCamera?.Claims.Set(this, Claim.Turning, !cutPanelRotationActive);
        cutPanelRotationActive = !cutPanelRotationActive;
    }

    public void stopActivateCutCoroutine()
    {
        StopRoutine(ref moveReferencePanelOnCutCoroutine);
        // A stopped routine never reaches its own last line, and with this still set every later
        // cut would be refused.
        cuttingInProcess = false;
    }

    public void stopCheckSetBulletTimeCoroutine() => StopRoutine(ref bulletTimeCoroutine);
    /// <summary>
    /// Blocks new cuts only; a sweep under way finishes.
    /// </summary>
    public void setSliceInputPausedForStaminaState(bool state) => sliceInputPausedForStamina = state;
    public void setGeneralStaminaUseMultiplierValue(float newValue) => generalStaminaUseMultiplier = newValue;
    public void setUseStaminaOnSliceEnabledState(bool state) => useStaminaOnSliceEnabled = state;
}
