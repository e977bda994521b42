/*
 * Takes the weapon from the press of the button to the moment it is let go.
 * inputThrowOrReturnObject uses objectThrown to choose between throwing and calling back;
 * throwObject checks the conditions and starts the Throw routine, which marks the weapon as out,
 * spends stamina, starts the movement and looks for a target. The routine then either calls
 * continueThrowObject itself or waits while the movement plays and ends in cancelThrowObject. As
 * long as isAway is false, a throw can still be undone.
 */
namespace Qorvel;

/// <summary>From the button until the weapon leaves the hand.</summary>
public partial class meleeCombatThrowReturnWeaponSystem
{
    /// <summary>Aimed as the arm goes back, not as it lets go.</summary>
    public bool calculateThrowDirectionBeforeThrowAnimationEnabled;
    /// <summary>Flies after whom its owner looks at.</summary>
    public bool checkIfObjectToFollowOnThrowMeleeWeapon;
    public float extraWeaponOnAirTimeIfObjectToFollowDetected = 6;

    [RunTime] public Vector3 currentThrowObjectDirection;
    [RunTime] public Hit currrenThrowObjectHit;
    [RunTime] public bool surfaceFoundOnFirstRaycastResult, calculateThrowDirectionBeforeThrowAnimationEnabledResult;
    [RunTime] public bool objectToFollowFound;
    [RunTime] public Transform objectToFollow;

    Routine throwCoroutine;

    /// <summary>
    /// The attack system has to be there, but a missing player controller forbids nothing: only one
    /// that says he is dead does.
    /// </summary>
    bool MayUse => Attacks is { grabbedObjectMeleeAttackActive: true, blockActive: false, attackInProcess: false } attacks && !throwWeaponActionPaused
        && currentMeleeWeapon != null && attacks.canUseWeaponsInput() && mainPlayerController is not { isDead: true };

    public void inputThrowOrReturnObject()
    {
        if (!MayUse) return;
        // The pause counts only while stamina costs something; at a multiplier of 0 a throw would
        // use 10 * 0 = 0.
        if (throwObjectInputPausedForStamina && Attacks.generalStaminaUseMultiplier > 0)
        {
            Log.If(showDebugPrint, "not enough stamina");
            return;
        }
        if (objectThrown) returnObject();
        else if (!playerOnGroundToActivateThrow || mainPlayerController is not { playerOnGround: false }) throwObject();
    }

    public void throwObject()
    {
        // Throw raises objectThrown in its first step, so this also refuses a second throw while
        // the arm is still moving.
        if (!throwObjectEnabled || objectThrown || returningThrownObject || Attacks is null or { cuttingModeActive: true }) return;
        if (currentMeleeWeapon is { canThrowObject: true, keepGrabbedObjectState: false }) StartRoutine(ref throwCoroutine, Throw());
    }

    public void stopThrowObjectCoroutine() => StopRoutine(ref throwCoroutine);

    IEnumerator<Wait> Throw()
    {
        var weapon = currentMeleeWeapon;
        // A throw that goes on to the next target of a list skips the drawing, stamina, movement
        // and target search, and needs no movement to let go.
        bool goesOn = settingNextTargetFromListToTrack;
        // it may still have been on its way into the hand
        if (!goesOn) Attacks.activateEndDrawAnimation();
        SetOut(true);
        if (!goesOn && useStaminaOnThrowObjectEnabled)
            mainStaminaSystem?.activeStaminaStateWithCustomAmount(throwObjectStaminaState, staminaToUseOnThrowObject * Attacks.generalStaminaUseMultiplier,
                customRefillStaminaDelayAfterThrow);

        surfaceDetected = surfaceNotFound = false;
        Attacks.setGrabbedObjectClonnedColliderEnabledState(false);
        if (!goesOn)
        {
            if (weapon.useThrowActionName) mainPlayerController?.activateCustomAction(weapon.throwActionName);
            if (!targetListToTrackActive) FindWhomToFollow();
        }
        LookWhereToGo(weapon);
        if (Attacks.shieldActive) Attacks.setShieldParentState(false);

        continueObjecThrowActivated = false;
        (teleportDistanceOffset, teleportPosition) = (0, Vector3.Zero);
        // Full body awareness forces early aiming. The outcome has its own field, so the setting
        // stays as it was.
        calculateThrowDirectionBeforeThrowAnimationEnabledResult = calculateThrowDirectionBeforeThrowAnimationEnabled
            || mainPlayerController is { fullBodyAwarenessActive: true };
        if (calculateThrowDirectionBeforeThrowAnimationEnabledResult) calculateThrowDirectionInfo();
        // Without this frame, Plays would be asked in the same frame in which the movement was
        // requested.
        yield return Wait.Frame;

        if (goesOn || weapon.delayToThrowObject > 0 || !weapon.useThrowActionName)
        {
            continueThrowObject();
            yield break;
        }
        // the movement lets it go, unless it is interrupted
        while (Attacks.Plays(weapon.throwActionName)) yield return Wait.Frame;
        // Changes nothing if isAway was set during the movement; otherwise the throw is undone.
        cancelThrowObject();
    }

    void FindWhomToFollow()
    {
        // Cleared even when the search is switched off, so a target from an earlier throw isn't
        // followed again.
        objectToFollow = null;
        if (checkIfObjectToFollowOnThrowMeleeWeapon)
        {
            if (mainPlayerController is { } legs && legs.isPlayerLookingAtTarget()) objectToFollow = legs.getCurrentTargetToLook();
            if (objectToFollow == null && Look(out var hit)) objectToFollow = hit.Transform.Get<objectToFollowOnThrowMeleeWeapon>()?.getMainObjectToFollow();
        }
        objectToFollowFound = objectToFollow != null;
    }

    public void calculateThrowDirectionInfo()
    {
        currentThrowObjectDirection = Eyes.Forward;
        surfaceFoundOnFirstRaycastResult = Look(out currrenThrowObjectHit);
    }

    /// <summary>What the owner looks at; what stands between him and his camera isn't meant.</summary>
    bool Look(out Hit hit)
    {
        var (from, ahead) = (Eyes.Position, Eyes.Forward);
        // Moves the start forward until it is level with the owner: a camera 3 behind him starts
        // the ray 3 further on. The lower limit of 0 keeps it from moving backwards when he is
        // behind the camera.
        from += ahead * MathF.Max(Vector3.Dot(Self.Position - from, ahead), 0);
        return Sees(from, ahead, out hit, float.PositiveInfinity, throwObjectsLayerToCheck);
    }

    /// <summary>The first thing that way that is neither the thrower nor what he throws.</summary>
    bool Sees(Vector3 from, Vector3 way, out Hit hit, float length, int layers)
    {
        Physics.RayAll(from, way, inTheWay, length, layers, triggers: false);
        // If nothing but his own things was hit, the index is -1, and the caller gets an empty hit
        // and false.
        int first = inTheWay.FindIndex(found => !IsOwn(found.SceneObject));
        hit = first < 0 ? default : inTheWay[first];
        return first >= 0;
    }

    readonly List<Hit> inTheWay = [];

    bool IsOwn(SceneObject found) =>
        found.Transform.IsBelow(Self) || currentGrabbedObjectTransform != null && found.Transform.IsBelow(currentGrabbedObjectTransform);

    /// <summary>Breaks off a throw before the weapon has left the hand.</summary>
    public void cancelThrowObject()
    {
        if (isAway) return;

        Log.If(showDebugPrint, "cancel throw object");
        stopThrowObjectCoroutine();
        objectThrownTravellingToTarget = false;
        // Takes back what Throw set, together with the collider and the shield below. Stamina
        // already spent is not given back.
        SetOut(false);
        if (currentMeleeWeapon is { disableMeleeObjectCollider: false }) Attacks?.setGrabbedObjectClonnedColliderEnabledState(true);
        if (Attacks is { shieldActive: true }) Attacks.setShieldParentState(true);
        if (locateObjectstToTrackOnHoldEnabled) cancelHoldToThrowMeleeWeapon();
    }
}
