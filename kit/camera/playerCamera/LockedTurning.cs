/*
 * Runs one frame of a camera whose view is placed in the scene, and keeps the small hierarchy of
 * transforms it works on. StepLocked is the way through: it moves the root to the followed target,
 * settles which directions the stick means, then lets the view follow, look, shift, turn and come
 * nearer before the aim is worked out. Yaw and shift go to lockedCameraAxis, pitch and nearness to
 * lockedCameraPosition, and turns of the whole view to lockedCameraPivot.
 * lockedMainCameraTransform holds the directions and turns along with the pivot. The parts must
 * exist before a step, and MakeLockedParts makes those still missing.
 */
namespace Qorvel;

/// <summary>What happens in each frame of a view of the scene's, and how it turns, shifts and comes nearer.</summary>
public partial class playerCamera
{
    // templates, for whoever builds a scene with them
    public SceneObject lockedCameraSystemPrefab, lockedCameraLimitSystemPrefab;
    public List<lockedCameraPrefabsTypes> lockedCameraPrefabsTypesList = [];
    public bool useEventOnMovingLockedCamera;

    /// <summary>Degrees by which he has turned the view by hand.</summary>
    [RunTime] public Vector2 currentLockedLoonAngle;
    /// <summary>Metres by which he has shifted it.</summary>
    [RunTime] public Vector3 currentLockedMoveCameraPosition;
    [RunTime] public float lastTimeLockedSpringRotation, lastTimeLockedSpringMovement;
    /// <summary>Pitch and yaw at which it looks at him.</summary>
    [RunTime] public Vector2 currentLockedLimitLookAngle;

    /// <summary>The view has changed, but his directions are still those of the last one.</summary>
    [RunTime] public bool lockedCameraChanged, lockedCameraCanFollow;
    /// <summary>
    /// Remembers that he has let go since the view changed; HandOverDirections clears it once the
    /// new directions are taken.
    /// </summary>
    [RunTime] public bool inputNotPressed;

    // the buttons that turn the whole view
    [RunTime] public bool rotatingLockedCameraToRight, rotatingLockedCameraToLeft;
    [RunTime] public float lockedCameraRotationDirection;
    [RunTime] public bool lockedCameraRotationInputToggleActive, useMouseInputToRotateCameraHorizontally;
    [RunTime] public bool rotatingLockedCameraFixedRotationAmountActive;

    [RunTime] public float lockedCameraZoomMovingCameraValue;
    [RunTime] public bool usingLockedZoomOn;

    Routine rotateLockedCameraFixedAmountCoroutine, adjustLockedCameraAxisPositionOnGravityChangeCoroutine;

    /// <summary>The vehicle has taken the camera of whoever drives, but not this one.</summary>
    bool ViewMoves => cameraCanBeUsed || driving;
    /// <summary>
    /// In StepLocked this holds back looking, shifting, turning and coming nearer, while Follow
    /// goes by ViewMoves alone and so runs on during a change of view.
    /// </summary>
    bool ViewRests => lockedCameraMoving || !ViewMoves;

    /// <summary>Directions of a view that he has left already still lead him, until he lets go of the stick.</summary>
    internal bool LeadsByLastView => lockedCameraChanged || lockedCameraMoving;

    void StepLocked(float seconds)
    {
        var view = currentLockedCameraAxisInfo;
        LeaveHeadForView();
        playerCameraTransform.Position = targetToFollow.Position;
        HandOverDirections(view);

        var look = cameraCanRotate && cameraRotationInputEnabled && !characterRotatingToSurface && playerInput != null
            ? playerInput.getPlayerMouseAxis() : Vector2.Zero;
        // With zero seconds the moving steps are skipped, while the position check and AimOnScreen
        // still run.
        if (seconds > 0 && ViewMoves) Follow(view, seconds);
        if (seconds > 0 && !ViewRests)
        {
            if (view.lookAtPlayerPosition) LookAtPlayer(Maths.Approach(view.lookAtPlayerPositionSpeed, seconds));
            if (view.cameraCanRotate && !playerAiming) LookAround(view, look, seconds);
            if (view.canMoveCamera && !playerAiming) Shift(view, look, seconds);
            TurnView(view, playerAiming ? 0 : look.X, seconds);
            ComeNearer(view, seconds);
        }
        if (useEventOnMovingLockedCamera) checkEventOnMoveCamera(look);
        checkCameraPosition();
        AimOnScreen(view, look, seconds);
    }

    void MakeLockedParts()
    {
        if (lockedCameraElementsParent == null)
        {
            lockedCameraElementsParent = new SceneObject("Locked Camera Of " + Name).Transform;
            Scenes.Current.Add(lockedCameraElementsParent.SceneObject);
        }
        // Parents come before children, as each part is hung below one made earlier; a part that
        // is already set is kept.
        lockedCameraPivot ??= Below(lockedCameraElementsParent, "Pivot");
        lockedCameraAxis ??= Below(lockedCameraPivot, "Axis");
        lockedCameraPosition ??= Below(lockedCameraAxis, "Camera Position");
        lockedMainCameraTransform ??= Below(lockedCameraElementsParent, "Directions");
        lookCameraParent ??= Below(lockedCameraElementsParent, "Look");
        lookCameraPivot ??= Below(lookCameraParent, "Look Pivot");
        lookCameraDirection ??= Below(lookCameraPivot, "Look Direction");
        clampAimDirectionTransform ??= Below(lookCameraPivot, "Clamped Direction");
        lookDirectionTransform ??= Below(lookCameraPivot, "Aim Origin");
    }

    protected override void OnDestroy()
    {
        // MakeLockedParts puts this parent into the scene by itself, not below the camera, so it
        // has to be destroyed separately.
        if (lockedCameraElementsParent != null) lockedCameraElementsParent.SceneObject.Destroy();
    }

    /// <summary>
    /// Only the yaw is kept: a camera tilted 40 degrees down still gives a level ahead.
    /// </summary>
    void TakeDirections(Transform from) => lockedMainCameraTransform.SetPose(from.Position, Quaternion.Euler(0, YawOf(from), 0));

    /// <summary>From straight above, up in the picture is ahead.</summary>
    static float YawOf(Transform from)
    {
        var ahead = from.Forward.OnPlane(Vector3.UnitY);
        // Within about 6 degrees of the vertical, forward has too little level length to give a
        // yaw. Looking down, forward.Y is near -1 and up is used as it is; looking up, the sign
        // turns it round.
        if (ahead.LengthSquared() < .01f) ahead = from.Up.OnPlane(Vector3.UnitY) * -MathF.Sign(from.Forward.Y);
        return Vector3.SignedAngle(Vector3.UnitZ, ahead, Vector3.UnitY);
    }

    /// <summary>Whoever runs through a cut goes on running the same way.</summary>
    void HandOverDirections(lockedCameraSystem.cameraAxis view)
    {
        if (!lockedCameraChanged) return;

        var who = playerControllerManager;
        if (view.axis != previousLockedCameraAxisTransform && view.changeLockedCameraDirectionOnInputReleased)
        {
            // Once set it stays until the hand-over. With the stick held he runs on by the old
            // directions; after letting go, he gets the new ones at the next press or when he
            // stands still.
            inputNotPressed |= !who.isPlayerMoving(.6f) && !who.isPlayerUsingInput();
            if (!inputNotPressed || !who.isPlayerUsingInput() && who.isPlayerMoving(0)) return;
        }
        TakeDirections(lockedCameraAxis);
        inputNotPressed = lockedCameraChanged = false;
        lockedCameraCanFollow = true;
        previousLockedCameraAxisTransform = view.axis;
    }

    /// <summary>Turns the camera to the character, or to what the view has in mind instead.</summary>
    void LookAtPlayer(float share)
    {
        calculateLockedCameraLookAtPlayerPosition();
        lockedCameraPosition.LocalRotation = Quaternion.Slerp(lockedCameraPosition.LocalRotation, Quaternion.Euler(currentLockedLimitLookAngle.X, 0, 0), share);
        lockedCameraAxis.LocalRotation = Quaternion.Slerp(lockedCameraAxis.LocalRotation, Quaternion.Euler(0, currentLockedLimitLookAngle.Y, 0), share);
        // Without the check, the directions he still runs by could be overwritten before
        // HandOverDirections lets them go.
        if (lockedCameraCanFollow) TakeDirections(lockedCameraAxis);
    }

    public void calculateLockedCameraLookAtPlayerPosition()
    {
        if (currentLockedCameraAxisInfo is not { } view) return;

        var from = lockedCameraPosition.Position;
        if (view.usePositionOffset) from += lockedCameraAxis.ToWorldDirection(view.positionOffset);
        // Measured within the pivot, so the rotation limits turn along with the whole view.
        var way = lockedCameraPivot.ToLocalDirection(WhatToLookAt(view) - from);
        if (way.LengthSquared() < 1e-6f) return;

        var angles = Quaternion.Look(way).Angles;
        Vector2 look = new(Maths.AngleBetween(0, angles.X), Maths.AngleBetween(0, angles.Y));
        currentLockedLimitLookAngle = view.useRotationLimits ? Within(look, view.rotationLimitsX, view.rotationLimitsY) : look;
    }

    /// <summary>
    /// Each limit is a pair of lowest and highest, regrouped here into two corners: X from -30 to
    /// 30 and Y from -10 to 20 give (-30, -10) and (30, 20).
    /// </summary>
    static Vector2 Within(Vector2 value, Vector2 limitsOfX, Vector2 limitsOfY) =>
        Vector2.Clamp(value, new(limitsOfX.X, limitsOfY.X), new(limitsOfX.Y, limitsOfY.Y));

    Vector3 WhatToLookAt(lockedCameraSystem.cameraAxis view)
    {
        // The middle of several targets goes first, then the single one, then the followed target;
        // several count only if lookAtCustomTarget is on too.
        if (view.lookAtCustomTarget && view.lookAtCustomMultipleTargets && BoxAround(view.lookAtCustomMultipleTargetsList) is { } box) return box.Center;

        return view.lookAtCustomTarget && view.customTargetToLook != null ? view.customTargetToLook.Position : targetToFollow.Position;
    }

    void LookAround(lockedCameraSystem.cameraAxis view, Vector2 look, float seconds)
    {
        var turned = currentLockedLoonAngle + new Vector2(look.X * currentHorizontalRotationSpeed, -look.Y * currentVerticalRotationSpeed);
        // X of this angle is yaw and Y is pitch, the reverse of the axes they turn about, hence
        // rangeAngleY comes first. The limits hold the turn by hand alone: around an original yaw
        // of 90, a range of -20 to 20 gives 70 to 110.
        currentLockedLoonAngle = Within(turned, view.rangeAngleY, view.rangeAngleX);
        if (look != Vector2.Zero) lastTimeLockedSpringRotation = Time.Now;
        // With a delay of 2 and the last movement at 10, the view starts back after 12. The wanted
        // angle drops to zero at once, and the share below eases the camera there.
        bool springsBack = view.smoothRotation && view.useSpringRotation && Time.Now > lastTimeLockedSpringRotation + view.springRotationDelay;
        if (springsBack) currentLockedLoonAngle = default;

        float share = view.smoothRotation ? Maths.Approach(view.rotationSpeed, seconds) : 1;
        Turn(lockedCameraPosition, new(view.originalCameraRotationX + currentLockedLoonAngle.Y, 0, 0));
        Turn(lockedCameraAxis, new(0, view.originalPivotRotationY + currentLockedLoonAngle.X, 0));

        void Turn(Transform part, Vector3 angles) => part.LocalRotation = Quaternion.Slerp(part.LocalRotation, Quaternion.Euler(angles), share);
    }

    void Shift(lockedCameraSystem.cameraAxis view, Vector2 look, float seconds)
    {
        // Adds up where the hand wants the camera, not where it is now, so smooth movement can lag
        // behind without losing any of the shift.
        var by = currentLockedMoveCameraPosition + new Vector3(look, 0) * view.moveCameraSpeed;
        by = new(Within(new(by.X, by.Y), view.moveCameraLimitsX, view.moveCameraLimitsY), 0);
        if (look != Vector2.Zero) lastTimeLockedSpringMovement = Time.Now;
        if (view.smoothCameraMovement && view.useSpringMovement && Time.Now > lastTimeLockedSpringMovement + view.springMovementDelay) by = default;

        currentLockedMoveCameraPosition = by;
        var wanted = view.originalCameraAxisLocalPosition + by;
        lockedCameraAxis.LocalPosition = !view.smoothCameraMovement ? wanted
            : Vector3.MoveTowards(lockedCameraAxis.LocalPosition, wanted, view.smoothCameraSpeed * seconds);
    }

    /// <summary>What the last view was turned and shifted by says nothing about this one.</summary>
    void ForgetHand(lockedCameraSystem.cameraAxis last)
    {
        if (!usingLockedZoomOn && !last.cameraCanRotate && !last.canMoveCamera) return;

        (lastTimeLockedSpringRotation, lastTimeLockedSpringMovement) = (0, 0);
        (currentLockedMoveCameraPosition, currentLockedLoonAngle) = (default, default);
        usingLockedZoomOn = false;
    }

    void TurnView(lockedCameraSystem.cameraAxis view, float look, float seconds)
    {
        if (!view.canRotateCameraHorizontally || view.useFixedRotationAmount && rotatingLockedCameraFixedRotationAmountActive) return;

        bool byHand = view.useLockedCameraRotationInputToggle ? lockedCameraRotationInputToggleActive
            : view.useMouseInputToRotateCameraHorizontally || useMouseInputToRotateCameraHorizontally;
        // the hand already tells how far it went
        float angle = byHand ? look * currentHorizontalRotationSpeed
            : rotatingLockedCameraToLeft || rotatingLockedCameraToRight ? view.horizontalCameraRotationSpeed * lockedCameraRotationDirection * seconds : 0;
        if (angle == 0) return;

        // Directions and pivot turn by the same angle, so ahead on the stick stays ahead in the
        // picture.
        lockedMainCameraTransform.Turn(lockedMainCameraTransform.Up, angle);
        lockedCameraPivot.Turn(lockedCameraPivot.Up, angle);
    }

    void ComeNearer(lockedCameraSystem.cameraAxis view, float seconds)
    {
        if (view is { useDistanceToTransformToMoveCameraCloserOrFarther: true, transformToCalculateDistance: { } from })
        {
            float distance = Vector3.Distance(from.Position, targetToFollow.Position) * view.cameraDistanceMultiplier;
            if (view.useClampCameraBackwardDirection) distance = Math.Clamp(distance, 0, view.clampCameraBackwardDirection);
            // At 5 metres and a multiplier of 2 the distance is 10, cut to 8 by a backward limit
            // of 8. Proportional, the camera goes 8 behind its original place; otherwise it goes 8
            // ahead, or stays at that place when the forward clamp is on.
            if (view.useDistanceDirectlyProportional) distance = -distance;
            else if (view.useClampCameraForwardDirection) distance = 0;
            Approach(Vector3.UnitZ * distance, view.moveCameraCloserOrFartherSpeed);
        }
        if (!view.useZoomByMovingCamera || !view.canUseZoom) return;

        // The clamped value is stored, so input beyond a limit does not pile up and reversing acts
        // at once. Math.Clamp throws if the lower offset is greater than the upper one.
        lockedCameraZoomMovingCameraValue = Math.Clamp(lockedCameraZoomMovingCameraValue, view.zoomCameraOffsets.X, view.zoomCameraOffsets.Y);
        float ahead = view.zoomByMovingCameraDirectlyProportional ? -lockedCameraZoomMovingCameraValue : lockedCameraZoomMovingCameraValue;
        Approach(view.originalCameraForward * ahead, view.zoomByMovingCameraSpeed);

        void Approach(Vector3 offset, float speed) => lockedCameraPosition.LocalPosition =
            Vector3.Lerp(lockedCameraPosition.LocalPosition, view.originalCameraLocalPosition + offset, Maths.Approach(speed, seconds));
    }

    public void setLockedCameraRotationActiveToRight(bool holdingButton) => TurnByButton(holdingButton, toRight: true);
    public void setLockedCameraRotationActiveToLeft(bool holdingButton) => TurnByButton(holdingButton, toRight: false);

    void TurnByButton(bool held, bool toRight)
    {
        if (currentLockedCameraAxisInfo is not { } view) return;

        if (view.useFixedRotationAmount)
        {
            // One press makes one whole turn: letting go does not end it, and a press during it is
            // dropped.
            if (held && !rotatingLockedCameraFixedRotationAmountActive)
                StartRoutine(ref rotateLockedCameraFixedAmountCoroutine,
                    TurnBy(view, toRight ? view.fixedRotationAmountToRight : view.fixedRotationAmountToLeft));
            return;
        }

        // The last press wins: right held and left pressed gives -1, and letting go of left
        // returns to 1.
        if (toRight) rotatingLockedCameraToRight = held;
        else rotatingLockedCameraToLeft = held;
        // the other one may still be held
        lockedCameraRotationDirection = held ? toRight ? 1 : -1 : rotatingLockedCameraToRight ? 1 : rotatingLockedCameraToLeft ? -1 : 0;
    }

    IEnumerator<Wait> TurnBy(lockedCameraSystem.cameraAxis view, float degrees)
    {
        rotatingLockedCameraFixedRotationAmountActive = true;
        // 90 degrees at a speed of 45 take 2 seconds; at a speed of 0 the whole turn comes in the
        // first step.
        float seconds = view.fixedRotationAmountSpeed > 0 ? MathF.Abs(degrees) / view.fixedRotationAmountSpeed : 0, turned = 0;
        for (float passed = 0; turned != degrees;)
        {
            passed += getCurrentDeltaTime();
            // The last step takes degrees itself rather than a product, which is what lets the
            // exact comparison in the loop end.
            float wanted = passed < seconds ? degrees * Maths.SmoothStep(passed / seconds) : degrees;
            lockedMainCameraTransform.Turn(lockedMainCameraTransform.Up, wanted - turned);
            lockedCameraPivot.Turn(lockedCameraPivot.Up, wanted - turned);
            turned = wanted;
            yield return Wait.Frame;
        }
        rotatingLockedCameraFixedRotationAmountActive = false;
    }

    public void stopRotateLockedCameraFixedRotationAmount()
    {
        StopRoutine(ref rotateLockedCameraFixedAmountCoroutine);
        // A stopped routine does not reach its own last line, so the flag is lowered here, or no
        // further fixed turn could start. What was turned so far stays.
        rotatingLockedCameraFixedRotationAmountActive = false;
    }

    /// <summary>Seen from the side, he has come to stand on a wall or a ceiling, and the view turns with him.</summary>
    public void setLockedMainCameraTransformRotation(Vector3 normal)
    {
        if (!cameraCurrentlyLocked || isCameraTypeFree() || currentLockedCameraAxisInfo is not { } view) return;

        var depth = moveInXAxisOn2_5d ? Vector3.UnitZ : Vector3.UnitX;
        // The normal is flattened onto the plane he moves in, so a slope towards the viewer does
        // not count; upright gives 0 and a ceiling half a turn.
        float roll = Vector3.SignedAngle(Vector3.UnitY, normal.OnPlane(depth), depth);
        var turned = Quaternion.About(depth, roll);
        // his right stays to the right of whoever looks at him upright
        lockedMainCameraTransform.Rotation = turned * Quaternion.Euler(0, YawOf(lockedCameraAxis), 0);
        lookCameraParent.Rotation = turned;

        // what the view had above him is now at his head's side
        var place = lockedCameraPivot.ToLocalDirection(turned * lockedCameraPivot.ToWorldDirection(view.originalCameraAxisLocalPosition));
        // With an unturned pivot and movement along X, an original place of (0, 3, -10) becomes
        // (0, -3, -10) on a ceiling. Depth is set back to its original value, so the turn does not
        // bring the camera nearer or farther.
        setLockedCameraAxisPositionOnGravityChange(moveInXAxisOn2_5d ? place with { Z = view.originalCameraAxisLocalPosition.Z }
            : place with { X = view.originalCameraAxisLocalPosition.X });
    }

    public void setLockedCameraAxisPositionOnGravityChange(Vector3 newPosition)
    {
        if (isCameraTypeFree()) return;

        StartRoutine(ref adjustLockedCameraAxisPositionOnGravityChangeCoroutine, Steps());

        IEnumerator<Wait> Steps()
        {
            float speed = currentLockedCameraAxisInfo.cameraTransitionSpeed;
            var from = lockedCameraAxis.LocalPosition;
            // A speed of 4 takes a quarter of a second and a speed of 0 arrives in one step.
            // Leaving for a free view ends the shift where it is.
            for (float way = 0; way < 1 && !isCameraTypeFree();)
            {
                way = speed > 0 ? way + getCurrentDeltaTime() * speed : 1;
                lockedCameraAxis.LocalPosition = Vector3.Blend(from, newPosition, Maths.SmoothStep(way));
                yield return Wait.Frame;
            }
        }
    }

    public SceneObject addNewLockedCameraSystemToLevel() => PlaceInScene(lockedCameraSystemPrefab);
    public SceneObject addNewLockedCameraLimitSystemToLevel() => PlaceInScene(lockedCameraLimitSystemPrefab);

    public SceneObject addNewLockedCameraPrefabTypeLevel(int cameraIndex)
    {
        // An index outside the list, a negative one too, an empty entry and an entry without a
        // prefab all end in the warning and null.
        if (lockedCameraPrefabsTypesList.ElementAtOrDefault(cameraIndex)?.lockedCameraPrefab is { } template) return PlaceInScene(template);

        Log.Warning("WARNING: prefab of the selected camera doesn't exist or is not configured on this list, make sure a prefab is assigned");
        return null;
    }

    /// <summary>
    /// Gives null for a missing template, so whoever places one has to expect that.
    /// </summary>
    static SceneObject PlaceInScene(SceneObject template)
    {
        if (template == null) return null;

        var made = template.Clone(default, Quaternion.Identity);
        made.Name = template.Name;
        return made;
    }

    /// <summary>Some views for a purpose, ready to be placed.</summary>
    public class lockedCameraPrefabsTypes
    {
        public string Name;
        public SceneObject lockedCameraPrefab;
    }
}
