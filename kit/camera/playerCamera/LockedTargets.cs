/*
 * Picks, keeps and drops what the character looks at while a view of the scene holds the camera.
 * TakeInputInView answers the lock-on input: during a search it steps on through LockOnNext,
 * otherwise it switches the lock on or off. LockInView settles the flags and takes the given
 * target or the nearest visible one. That search fills targetsListToLookTransform, and LockOnNext
 * walks the same list. Where the view shows a cursor, GiveBackToCursor takes over when a target is
 * released or none is found.
 */
namespace Qorvel;

/// <summary>Keeping a target where the view itself belongs to the scene: the character looks at it, and the cursor stands on it.</summary>
public partial class playerCamera
{
    /// <summary>The view shows a cursor even when nobody aims, and that needs somewhere to be.</summary>
    bool GivesBackToCursor => !isCameraTypeFree() && currentLockedCameraAxisInfo is { showCameraCursorWhenNotAiming: true };

    void LockInView(bool state, Transform objectToLook)
    {
        // Both are read before StopSearching and the search flag is written back after it, so the
        // outcome does not depend on what StopSearching does to them.
        bool byHand = activeLookAtTargetOnLockedCamera && state, searches = searchingToTargetOnLockedCamera && state;
        StopSearching();
        lookintAtTargetByInput = state;
        lookingAtFixedTarget = byHand;
        (searchingToTargetOnLockedCamera, lookingAtPoint) = (searches, state && !byHand);
        if (!state) activeLookAtTargetOnLockedCamera = false;

        // While GiveBackToCursor holds its flag up this is false, so a call in that time ends in
        // Target(null) instead of a new search.
        bool helps = (byHand || searches) && currentLockedCameraAxisInfo is { useAimAssist: true } && !settingShowCameraCursorWhenNotAimingBackToActive;
        if (helps && objectToLook != null)
        {
            Target(objectToLook);
            targetToLook = AimAt(objectToLook);
        }
        else if (!helps || !getClosestTargetToLookOnLockedCamera())
        {
            Target(null);
            lookingAtFixedTarget = false;
            // who asked for a target and finds none has nothing
            if (byHand) lookingAtTarget = lookintAtTargetByInput = activeLookAtTargetOnLockedCamera = false;
        }
    }

    /// <summary>For views of the scene's: the nearest one to the character that he can see.</summary>
    public bool getClosestTargetToLookOnLockedCamera()
    {
        targetsListToLookTransform.Clear();
        currentTargetToLookIndex = 0;
        foreach (var candidate in Candidates())
            if (!applyDamage.checkIfDead(candidate.SceneObject) && CanBeMeantInView(candidate)) targetsListToLookTransform.Add(candidate);
        // Target is not called here and the old target stays set; LockInView does the clearing
        // when it gets false.
        if (targetsListToLookTransform.Count == 0) return false;

        var from = playerCameraTransform.Position;
        targetsListToLookTransform = [.. targetsListToLookTransform.OrderBy(target => Vector3.Distance(target.Position, from))];
        Target(targetsListToLookTransform[0]);
        targetToLook = AimAt(targetToLook);
        return true;
    }

    bool CanBeMeantInView(Transform candidate)
    {
        Vector3 there = candidate.Position + candidate.Up / 2, here = playerCameraTransform.Position + playerCameraTransform.Up / 2;
        if (IsHidden(here, there, candidate, HidingLayers | FadingLayers)) return false;
        // This return comes first, so lookOnlyIfTargetVisible counts only together with
        // lookOnlyIfTargetOnScreen.
        if (currentLockedCameraAxisInfo is not { lookOnlyIfTargetOnScreen: true } view) return true;

        return IsOnScreen(candidate.Position)
            && (!view.lookOnlyIfTargetVisible || !IsHidden(getMainCamera().Transform.Position, there, candidate, HidingLayers));
    }

    /// <summary>
    /// A hit on the target itself or on a part below it does not count, or its own collider would
    /// hide it.
    /// </summary>
    static bool IsHidden(Vector3 from, Vector3 to, Transform target, int layers) =>
        Physics.Ray(from, (to - from).Normalized, out var hit, Vector3.Distance(from, to), layers, triggers: false)
            && !hit.Collider.Transform.IsBelow(target) && hit.Collider.Transform != target;

    /// <summary>The cursor shows again where he looks, and no target holds it.</summary>
    void GiveBackToCursor()
    {
        settingShowCameraCursorWhenNotAimingBackToActive = true;
        activateShowCameraCursorWhenNotAimingState();
        settingShowCameraCursorWhenNotAimingBackToActive = false;
    }

    /// <summary>Steps through those that the last search found, the nearest first.</summary>
    void LockOnNext()
    {
        targetsListToLookTransform.RemoveAll(static target => target == null);
        int count = targetsListToLookTransform.Count;
        // With three targets the index goes 0, 1, 2, 0; at index 2 with one of the three gone, (2
        // + 1) % 2 gives 1.
        currentTargetToLookIndex = count == 0 ? 0 : (currentTargetToLookIndex + 1) % count;
        setLookAtTargetState(true, count == 0 ? null : targetsListToLookTransform[currentTargetToLookIndex]);
    }

    void TakeInputInView()
    {
        if (!canActiveLookAtTargetOnLockedCamera || using2_5ViewActive || currentLockedCameraAxisInfo is not { canUseManualLockOn: true } view) return;

        bool hadTarget = lookingAtTarget && targetToLook != null;
        if (searchingToTargetOnLockedCamera)
        {
            if (hadTarget && view.showCameraCursorWhenNotAiming) GiveBackToCursor();
            else
            {
                LockOnNext();
                if (view.showCameraCursorWhenNotAiming && targetToLook == null) GiveBackToCursor();
            }
            return;
        }
        // LockInView reads this flag as a request by hand, so it is up only around the call.
        activeLookAtTargetOnLockedCamera = !hadTarget;
        setLookAtTargetState(!hadTarget, null);
        activeLookAtTargetOnLockedCamera = false;
        if (view.showCameraCursorWhenNotAiming && (hadTarget || targetToLook == null)) GiveBackToCursor();
    }
}
