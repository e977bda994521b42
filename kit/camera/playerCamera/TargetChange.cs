namespace Qorvel;

/// <summary>What the player's hand does about targets: the key, and a flick of the view to the next one.</summary>
public partial class playerCamera
{
    public bool canChangeTargetToLookWithCameraAxis;
    public float minimumCameraDragToChangeTargetToLook = 1;
    /// <summary>Seconds until the next flick counts.</summary>
    public float waitTimeToNextChangeTargetToLook = .5f;
    /// <summary>Goes to the left or to the right, and not by the angle.</summary>
    public bool useOnlyHorizontalCameraDragValue;
    public bool canActiveLookAtTargetOnLockedCamera;
    public bool activateStrafeModeIfNoTargetsToLookFound;

    [RunTime] public bool strafeModeActivateFromNoTargetsFoundActive;

    /// <summary>Until the hand has come to rest.</summary>
    bool flicked;
    float lastTimeChangeCurrentTargetToLook;

    /// <summary>Takes a target into view, or lets go of it.</summary>
    public void inputLookAtTarget()
    {
        if (!cameraActionsInputEnabled || !lookAtTargetEnabled || !canActivateLookAtTargetEnabled || !cameraCanBeUsed) return;

        if (isCameraTypeFree()) setLookAtTargetStateInput(!lookingAtTarget);
        else TakeInputInView();
    }

    public void inputCheckActivateStrafeModeIfNoTargetsToLookFound()
    {
        if (!cameraActionsInputEnabled || !isCameraTypeFree() || firstPersonActive || !activateStrafeModeIfNoTargetsToLookFound
            || !strafeModeActivateFromNoTargetsFoundActive && targetToLook != null) return;

        strafeModeActivateFromNoTargetsFoundActive = !strafeModeActivateFromNoTargetsFoundActive;
        playerControllerManager?.activateOrDeactivateStrafeMode(strafeModeActivateFromNoTargetsFoundActive);
    }

    public void disableStrafeModeActivateFromNoTargetsFoundActive() => strafeModeActivateFromNoTargetsFoundActive = false;

    /// <summary>A flick of the view goes on to the next target on that side.</summary>
    public void checkChangeCurrentTargetToLook()
    {
        if (!canChangeTargetToLookWithCameraAxis || !cameraCanBeUsed || turnBasedCombatActionActive || playerInput == null) return;

        var axis = playerInput.getPlayerMouseAxis();
        float strength = axis.Length();
        if (strength <= minimumCameraDragToChangeTargetToLook)
        {
            if (strength < .09f && Time.Now > lastTimeChangeCurrentTargetToLook + waitTimeToNextChangeTargetToLook) flicked = false;
            return;
        }
        if (flicked) return;

        flicked = true;
        lastTimeChangeCurrentTargetToLook = Time.Now;
        var next = Towards(axis);
        if (next == null)
        {
            // somebody may have come since, and else the same one is found again
            var before = lastCharacterToLook;
            setLookAtTargetState(true, null);
            if (lookingAtTarget && lastCharacterToLook == before) next = Towards(axis);
            if (next == null) return;
        }
        checkRemoveEventOnLockOnEnd();
        currentTargetToLookIndex = targetsListToLookTransform.IndexOf(next);
        setLookAtTargetState(true, next);
        targetToLook = WeakSpot(next) ?? AimAt(next);
        checkRemoveEventOnLockedOnStart(next);
    }

    /// <summary>Of the targets that the last search found.</summary>
    Transform Towards(Vector2 axis)
    {
        Transform best = null;
        float least = float.PositiveInfinity;
        foreach (var (target, way) in targetsListToLookTransform
            .Where(target => target != null && target != lastCharacterToLook && AimAt(target) != targetToLook && !applyDamage.checkIfDead(target.SceneObject))
            .Select(target => (target, OnScreen(AimAt(target).Position) - getScreenCenter()))
            .OrderBy(other => other.Item2.Length()))
        {
            float value = useOnlyHorizontalCameraDragValue ? axis.X * way.X > 0 ? MathF.Abs(way.X) : least
                : MathF.Abs(MathF.Atan2(axis.X * way.Y - axis.Y * way.X, Vector2.Dot(axis, way)));
            if (value < least) (best, least) = (target, value);
        }
        return best;
    }
}
