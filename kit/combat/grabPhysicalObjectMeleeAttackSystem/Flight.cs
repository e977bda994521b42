namespace Qorvel;

/// <summary>How it is thrown and called back.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem
{
    public bool canThrowObject, canReturnObject;
    /// <summary>What can't be called back can be picked up again.</summary>
    public bool canReUseObjectIfNotReturnActive = true;

    /// <summary>Aimed as long as the button is held, at whom it shall follow.</summary>
    public bool holdToThrowObjectEnabled, locateObjectstToTrackOnHoldEnabled;
    public int layerToLocateObjectsToTrack;
    public float maxRaycastDistanceToLocateObjectToTrack;
    public float followObjectOnThrowMeleeWeaponSpeed = 45;

    public float throwSpeed, returnSpeed, returnSplineSpeed, resetObjectRotationSpeed;
    public float delayToThrowObject, delayToReturnObject;
    public float maxTimeOnAirIfNoSurfaceFound;
    public bool useDownForceOnWeaponTravel;
    public float downForceOnWeaponTravel;
    public bool throwObjectWithRotation = true, returnObjectWithRotation = true;
    public float throwObjectRotationSpeed = 500, returnObjectRotationSpeed = 500;
    public bool rotateObjectToThrowDirection;
    public bool useSplineForReturn = true;
    /// <summary>Called back while it still flies, and even from where it stuck.</summary>
    public bool canReturnWeaponIfNoSurfaceFound, ignoreIfSurfaceFoundToReturnWeapon;
    public bool returnWeaponIfObjectDetected;

    public bool ignoreRigidbodiesOnThrowWeapon, ignoreAttachToLocatedObjectOnThrow;
    public bool pushCharactersDetectedOnIgnoreRigidbodiesOnThrowWeapon, pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeapon;
    public float pushCharactersDetectedOnIgnoreRigidbodiesOnThrowWeaponMultiplier = 1, pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeaponMultiplier = 1;
    public string pushCharactersDetectedOnIgnoreRigidbodiesOnThrowWeaponMessageNameToSend = "pushCharacter";
    public string pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeaponMessageNameToSend = "pushCharacter";

    /// <summary>How it turns to what it is about to stick in.</summary>
    public bool rotateWeaponToSurfaceLocatedWhenCloseEnough;
    public float attachToSurfaceAdjustSpeed = 5;
    /// <summary>Its place when it sticks in a character.</summary>
    public Transform attachToCharactersReferenceTransform;

    public bool useCutOnThrowObject, useCutOnReturnObject;
    public bool useThrowActionName, useStartReturnActionName, useEndReturnActionName;
    public string throwActionName = "", startReturnActionName = "", endReturnActionName = "";

    /// <summary>How far ahead it looks for what is in its way.</summary>
    public float capsuleCastRadius = 1, capsuleCastDistance = 2;
    public float damageOnSurfaceDetectedOnThrow;
    public float forceToApplyToSurfaceFound, forceExtraToApplyOnVehiclesFound;
    public bool applyDamageOnSurfaceDetectedOnReturn;
    public float damageOnSurfaceDetectedOnReturn;
    public bool applyDamageOnObjectReturnPath = true;
    public float damageOnObjectReturnPath = 20;

    public bool useEventsOnThrowReturn;
    public EventList eventOnThrowStart = new(), eventOnThrowEnd = new(), eventOnReturnStart = new(), eventOnReturnEnd = new();
    /// <summary>Called on what it hits.</summary>
    public bool useRemoteEventOnThrow, useRemoteEventOnReturn;
    public List<string> remoteEventOnThrowNameList = [], remoteEventOnReturnNameList = [];

    /// <summary>Its owner can follow it at once.</summary>
    public bool teleportPlayerOnThrowEnabled = true, throwWeaponQuicklyAndTeleportIfSurfaceFound;
    public float extraSpeedOnThrowWeaponQuicklyAndTeleport = 6;

    /// <summary>What spins in flight, and normally carries what hurts.</summary>
    public Transform objectRotationPoint, objectRotationPointParent;

    public bool useTrailOnThrowReturn;
    public TrailRenderer mainTraileRenderer;
    /// <summary>The higher, the longer it takes to fade.</summary>
    public float trailSpeed = 10;

    Routine trailFade;

    /// <param name="state">Whether it leaves the hand, or has arrived.</param>
    public void checkEventOnThrow(bool state) => TellFlight(state, eventOnThrowStart, eventOnThrowEnd);
    /// <param name="state">Whether it starts back, or is in the hand again.</param>
    public void checkEventOnReturn(bool state) => TellFlight(state, eventOnReturnStart, eventOnReturnEnd);

    void TellFlight(bool begins, EventList start, EventList end)
    {
        if (useEventsOnThrowReturn) (begins ? start : end).Call();
        if (useTrailOnThrowReturn) setTrailActiveState(begins);
    }

    public void checkDisableTrail()
    {
        if (useTrailOnThrowReturn) setTrailActiveState(false);
    }

    public void setTrailActiveState(bool state)
    {
        stopDisableTrailCoroutine();
        if (mainTraileRenderer == null) return;

        if (state) (mainTraileRenderer.Enabled, mainTraileRenderer.Time) = (true, 1);
        else if (Enabled || !SceneObject.ActiveInScene) HideTrail();
        else StartRoutine(ref trailFade, FadeTrail());
    }

    public void stopDisableTrailCoroutine() => StopRoutine(ref trailFade);

    IEnumerator<Wait> FadeTrail()
    {
        for (float faster = 0; mainTraileRenderer.Time > 0; mainTraileRenderer.Time -= faster)
        {
            yield return Wait.Frame;
            faster += trailSpeed > 0 ? Time.FrameTime / trailSpeed : 1;
        }
        yield return Wait.Frame;
        HideTrail();
    }

    void HideTrail()
    {
        if (mainTraileRenderer != null) mainTraileRenderer.Enabled = false;
    }
}
