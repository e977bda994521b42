/*
 * Raises and lowers the aim of a bow. inputSetAimBowState leads to setAimState, which checks input
 * and arrows, and on to setBowLoadedState, which switches arrow, body, camera and events together
 * and lets LetDown undo them. A state that is already reached is ignored there, so beginnings and
 * endings pair up. cancelBowState goes straight to it, past the checks of input and arrows, and so
 * can lower the bow when those would refuse.
 */
namespace Qorvel;

/// <remarks>While it is aimed there is an arrow on the string, and the body turns its side to the target.</remarks>
public partial class bowSystem
{
    /// <summary>The bow bumps into things as it is held out.</summary>
    public bool activateBowCollisionWhenAiming;
    public bool activateAimingStateOnPlayerControllerEnabled = true;
    /// <summary>The spine bends towards the target; otherwise only the head's look does, by the weight below.</summary>
    public bool useUpperBodyRotationSystemToAim = true;
    public bool setNewUpperBodyRotationValues;
    public float horizontalBendingMultiplier = 1, verticalBendingMultiplier = 1;
    /// <summary>Degrees that the chest turns aside, as archers stand.</summary>
    public float extraUpperBodyRotation = 90;
    public float headTrackBodyWeightOnAim = 1;

    public bool setNewCameraStateOnThirdPerson, setNewCameraStateOnFBA;
    public string newCameraStateOnThirdPerson = "", newCameraStateOnFBA = "Full Body Awareness Aim Bow";

    public EventList eventOnStartAim = new(), eventOnEndAim = new();
    /// <summary>The aim was given up before the arrow flew.</summary>
    public EventList eventOnCancelLoadBowOnStopAim = new();

    [RunTime] public bool aimingBowActive, bowLoadedActive, aimInputPressedDown;

    string previousCameraState = "";
    /// <summary>
    /// targetRotation is how far the chest is turned at present; it outlives the routine, so the
    /// next turn starts from there.
    /// </summary>
    float aimedAt, targetRotation;
    Routine changeExtraRotation;

    public bool isAimingBowActive() => aimingBowActive;

    public void inputSetAimBowState(bool state)
    {
        if (!bowActive) return;
        // He has to stand up first, and if he is still crouching after the call, no aim begins.
        if (state && mainPlayerController is { crouching: true } body)
        {
            body.crouch();
            if (body.crouching) return;
        }

        // For a shot without aim the bow is already up, but setAimBowState left the camera alone.
        // Only the camera is missing then, and the line below makes it an ordinary aim.
        if (state && fireArrowWithoutAimActive) CheckCamera(true);
        else setAimState(state);
        fireArrowWithoutAimActive = stopsAfterArrow = false;
    }

    public void setAimState(bool state)
    {
        if (!bowActive) return;
        // A release still passes if the press was accepted, so an aim can end though input has
        // been blocked since. A release without such a press is dropped.
        if (!canUseWeaponsInput() && (state || !aimInputPressedDown))
        {
            if (!state) Log.Info("no input down pressed before, cancelling");
            return;
        }
        // Arrows are counted only while none is on the string; with one loaded, a release must get
        // through even if the inventory is empty.
        if (!bowLoadedActive && arrowsManagedByInventory && UsesArrowsOfInventory)
        {
            checkIfArrowsFoundOnInventory();
            if (!arrowsAvailableToFire)
            {
                if (!state) Log.If(showDebugPrint, "no arrows available when releasing the aim button");
                return;
            }
        }

        aimInputPressedDown = state;
        // This has to come before setBowLoadedState, which clears bowLoadedActive. An arrow that
        // has flown is no cancelled aim, so the event is skipped then.
        if (bowLoadedActive && !state && !arrowIsFired)
        {
            StopLoading();
            eventOnCancelLoadBowOnStopAim.Call();
        }
        setBowLoadedState(state);
        (aimedAt, pulledAt) = (now, 0);
    }

    public void setBowLoadedState(bool state)
    {
        if (!bowActive || state == bowLoadedActive) return;

        if (!state)
        {
            LetDown();
            mainPlayerController?.setCurrentStrafeIDValue(regularBowMovementID);
            return;
        }
        bowLoadedActive = true;
        arrowIsFired = false;
        mainPlayerController?.setCurrentStrafeIDValue(loadedBowMovementID);
        ShowArrow();
        TurnBody(true);
        setAimBowState(true);
        stopCancelBowStateCoroutine();
        mainPlayerActionSystem?.activateCustomAction(loadArrowActionName);
    }

    void LetDown()
    {
        bowLoadedActive = false;
        setPositionToPlaceArrowActiveState(false);
        fireArrowWithoutAimActive = false;
        TurnBody(false);
        setAimBowState(false);
        stopCancelBowStateCoroutine();
    }

    void TurnBody(bool aims)
    {
        if (activateStrafeOnlyWhenAimingBow || mainPlayerCamera is { } view && view.is2_5ViewActive())
            mainPlayerController?.activateOrDeactivateStrafeMode(aims);
        if (!useUpperBodyRotationSystemToAim)
        {
            if (aims) mainHeadTrack?.setCameraBodyWeightValue(headTrackBodyWeightOnAim);
            else mainHeadTrack?.setOriginalCameraBodyWeightValue();
        }
        else if (mainUpperBodyRotationSystem is { } spine)
        {
            spine.enableOrDisableIKUpperBody(aims);
            if (setNewUpperBodyRotationValues) BendSpine(spine, aims);
            if (SceneObject.ActiveInScene) StartRoutine(ref changeExtraRotation, setExtraRotation(spine, aims));
        }
        mainHeadTrack?.setHeadTrackActiveWhileAimingState(aims);
        mainHeadTrack?.setCanUseHeadTrackOnLockedCameraActiveState(aims);
        if (activateAimingStateOnPlayerControllerEnabled) mainPlayerController?.enableOrDisableAiminig(aims);
    }

    void BendSpine(upperBodyRotationSystem spine, bool aims)
    {
        if (aims)
        {
            spine.setHorizontalBendingMultiplierValue(horizontalBendingMultiplier);
            spine.setVerticalBendingMultiplierValue(verticalBendingMultiplier);
            return;
        }
        spine.setOriginalHorizontalBendingMultiplier();
        spine.setOriginalVerticalBendingMultiplier();
    }

    IEnumerator<Wait> setExtraRotation(upperBodyRotationSystem spine, bool aims)
    {
        // With no extra turn there is nothing to do, unless the chest is still turned from before
        // and has to go back.
        if (extraUpperBodyRotation == 0 && (aims || targetRotation == 0)) yield break;

        for (float share = 0; share < 1;)
        {
            share = MathF.Min(share + Time.RealFrameTime, 1);
            // Each step starts from the present angle, so the turn speeds up and ends exactly at
            // its goal when share is 1, after about a second of real time. Towards 90 in frames of
            // 0.1 seconds, the first step gives 9 and the second 9 + 81 * 0.2 = 25.2.
            targetRotation = Maths.Lerp(targetRotation, aims ? extraUpperBodyRotation : 0, share);
            spine.setCurrentBodyRotation(targetRotation);
            yield return Wait.Frame;
        }
    }

    void setAimBowState(bool state)
    {
        aimingBowActive = state;
        if (mainGrabbedObjectMeleeAttackSystem is { } hands)
        {
            hands.aimingBowActive = state;
            if (activateBowCollisionWhenAiming) hands.setGrabbedObjectClonnedColliderEnabledState(state);
        }
        if (state)
        {
            eventOnStartAim.Call();
            currentBowHolderSystem?.checkEventOnStartAim();
        }
        else
        {
            eventOnEndAim.Call();
            currentBowHolderSystem?.checkEventOnEndAim();
        }
        // Raising the bow for a shot without aim keeps the camera, but lowering it always checks,
        // since the aim may have been added meanwhile.
        if (!state || !fireArrowWithoutAimActive) CheckCamera(state);
        if (!state) EndBulletTime();
        else if (activateBulletTimeOnAir) SlowDownInAir();
    }

    void CheckCamera(bool aims)
    {
        if (mainPlayerCamera is not { } view || view.isFirstPersonActive()) return;

        // An empty name means that aiming has no camera state of its own in this view.
        string own = view.isFullBodyAwarenessActive() ? setNewCameraStateOnFBA ? newCameraStateOnFBA : "" : setNewCameraStateOnThirdPerson
            ? newCameraStateOnThirdPerson : "";
        if (aims)
        {
            // Without this a second call would note the aiming state as the one to go back to.
            if (own == "" || view.getCurrentStateName() == own) return;

            previousCameraState = view.getCurrentStateName();
            if (view.isFullBodyAwarenessActive()) view.setCameraState(own);
            else view.setCameraStateOnlyOnThirdPerson(own);
            return;
        }
        // who looks through other eyes by now keeps these; the other shoulder is still his aim
        string now = view.getCurrentStateName();
        bool isOwn = own != "" && (now == own || now == view.defaultThirdPersonAimRightStateName || now == view.defaultThirdPersonAimLeftStateName);
        if (previousCameraState != "" && isOwn) view.setCameraState(previousCameraState);
        previousCameraState = "";
    }

    /// <summary>Lowers the bow, whatever the player holds down.</summary>
    public void cancelBowLoadedStateIfActive()
    {
        if (!bowActive) return;

        cancelBowState();
        // The button may still be down. Clearing this lets setAimState drop the later release if
        // input is blocked by then.
        aimInputPressedDown = false;
    }

    public void cancelBowState()
    {
        if (bowLoadedActive) setBowLoadedState(false);
    }
}
