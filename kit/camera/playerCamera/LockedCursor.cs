namespace Qorvel;

/// <summary>Aiming where the player can't turn the camera: with a mark that moves over the picture.</summary>
/// <remarks>
/// The rig itself looks to the mark from the character's eyes, so whatever goes by the rig's look, from a gun to a hook, goes there.
/// </remarks>
public partial class playerCamera
{
    // from the side the mark moves in the plane of the picture, from above over the ground
    public Transform lookCameraParent, lookCameraPivot;
    /// <summary>Where a character under a camera from the side or above looks.</summary>
    public Transform lookCameraDirection;
    /// <summary>Where he looks, held to a few directions.</summary>
    public Transform clampAimDirectionTransform;
    /// <summary>At the shoulders, and turned to the side to which he aims.</summary>
    public Transform lookDirectionTransform;
    public int layerToCheckPossibleTargetsBelowCursor = Layers.Everything;
    /// <summary>Nearer than that a mark that is held to a few directions stays level.</summary>
    public float minDistanceToCenterClampAim = 1.2f;

    /// <summary>Null while nobody aims.</summary>
    [RunTime] public Pane currentLockedCameraCursor;
    [RunTime] public Vector2 currentLockedCameraCursorSize;
    /// <summary>The mark has been put to its first place.</summary>
    [RunTime] public bool setLookDirection;
    /// <summary>In pixels.</summary>
    [RunTime] public Vector3 screenPoint;
    [RunTime] public Vector3 iconPositionViewPoint;
    [RunTime] public Vector2 iconPosition2d;
    [RunTime] public SceneObject currentDetectedSurface;
    [RunTime] public Transform currentTargetToAim;
    [RunTime] public bool clampAimDirections;

    float extraPivotOffset;

    /// <summary>Only with somebody in sight the rig looks elsewhere than the body, and legs go by its directions.</summary>
    public override bool isShowCameraCursorWhenNotAimingActive() => ShowsCursorAlways && lookingAtTarget && targetToLook != null;
    public void setClampAimDirectionsState(bool state) => clampAimDirections = state;
    public void setLookAtTargetOnLockedCameraState() => searchingToTargetOnLockedCamera = true;

    bool ShowsCursorAlways => !isCameraTypeFree() && currentLockedCameraAxisInfo is { useTopDownView: true, showCameraCursorWhenNotAiming: true };
    Pane WeaponCursor => weaponsManager?.cursorRectTransform;

    /// <param name="newCursor">Null puts the last one back to the middle.</param>
    public void setCurrentLockedCameraCursor(Pane newCursor)
    {
        if (newCursor == null && currentLockedCameraCursor != null) currentLockedCameraCursor.AnchoredPosition = default;
        currentLockedCameraCursor = newCursor;
        if (newCursor != null) currentLockedCameraCursorSize = newCursor.Size;
    }

    public void setManualAimState(bool state)
    {
        setCurrentLockedCameraCursor(state ? WeaponCursor : null);
        setMaxDistanceToCameraCenter(true, 100);
        if (state && !isCameraTypeFree()) searchingToTargetOnLockedCamera = true;
        setLookAtTargetState(state, null);
        playerControllerManager?.enableOrDisableAiminig(state);
    }

    public void setManualAimStateOnLockedCamera(bool state)
    {
        if (!isCameraTypeFree()) setManualAimState(state);
    }

    /// <summary>From above the mark also shows where he looks while he doesn't aim.</summary>
    public void activateShowCameraCursorWhenNotAimingState()
    {
        activateIconWhenNotAiming = searchingToTargetOnLockedCamera = true;
        setCurrentLockedCameraCursor(WeaponCursor);
        setLookAtTargetState(true, null);
    }

    /// <summary>The place of a point of the world on the HUD, from its middle.</summary>
    public Vector2 getIconPosition(Vector3 worldPoint)
    {
        iconPositionViewPoint = getMainCamera()?.WorldToViewport(worldPoint) ?? default;
        return iconPosition2d = new Vector2(iconPositionViewPoint.X, iconPositionViewPoint.Y) * mainCanvasSizeDelta - halfMainCanvasSizeDelta;
    }

    /// <summary>Turned to the side of the line to which a direction points.</summary>
    public Vector3 getLookDirectionTransformRotationValue(Vector3 forwardDirection)
    {
        bool against = Vector3.Dot(forwardDirection, AlongLine) < 0;
        return new(0, moveInXAxisOn2_5d ? against ? -90 : 90 : against ? -180 : 0, 0);
    }

    Vector3 AlongLine => moveInXAxisOn2_5d ? Vector3.UnitX : Vector3.UnitZ;

    /// <summary>Gives the rig the record's height and place to aim from.</summary>
    void PlaceAimFrame(lockedCameraSystem.cameraAxis view)
    {
        lookCameraParent.SetPose(targetToFollow.Position, Quaternion.Identity);
        Take(lookCameraPivot, view.use2_5dView ? view.pivot2_5d : view.topDownPivot, Vector3.UnitY * pivotCameraTransform.LocalPosition.Y);
        Take(lookCameraDirection, view.use2_5dView ? view.lookDirection2_5d : view.topDownLookDirection, default);
        clampAimDirections = view.clampAimDirections;

        static void Take(Transform part, Transform from, Vector3 otherwise)
        {
            if (from != null) part.SetLocalPose(from.LocalPosition, from.LocalRotation);
            else part.SetLocalPose(otherwise, Quaternion.Identity);
        }
    }

    /// <summary>Turns the rig to what he aims at, or else to where he looks.</summary>
    void AimOnScreen(lockedCameraSystem.cameraAxis view, Vector2 look, float seconds)
    {
        lookCameraParent.Position = targetToFollow.Position;
        if (!using2_5ViewActive) lookCameraParent.Rotation = Quaternion.Euler(0, YawOf(lockedCameraAxis), 0);
        bool aims = playerAiming && !dead && !driving;
        if (!aims && !ShowsCursorAlways || playerNavMeshEnabled && !aims)
        {
            if (setLookDirection || currentLockedCameraCursor != null) StopAimingOnScreen();
            LookWhereBodyDoes();
            return;
        }

        if (currentLockedCameraCursor == null) setCurrentLockedCameraCursor(CursorInUse());
        if (!aims) weaponsManager?.weaponCursorRegular?.Active = true;
        if (!cameraCanBeUsed || lookingAtFixedTarget) look = default;
        if (using2_5ViewActive) AimFromSide(view, look);
        else if (useTopDownView) AimFromAbove(view, look, seconds);
        else AimOnPicture(view, look);
        setLookDirection = true;

        if (aims || targetToLook != null) LookAt(pointTargetPosition);
        else LookWhereBodyDoes();
    }

    void StopAimingOnScreen()
    {
        setLookDirection = false;
        lookCameraDirection.LocalPosition = default;
        currentTargetToAim = null;
        setCurrentLockedCameraCursor(null);
        weaponsManager?.enableOrDisableWeaponCursor(false);
    }

    /// <summary>Powers and what is thrown have a mark of their own.</summary>
    Pane CursorInUse() =>
        powersManager is { aimingInThirdPerson: true } && powersManager.settings.cursor?.Get<Pane>() is { } own ? own : WeaponCursor;

    void LookWhereBodyDoes()
    {
        if (lookingAtTarget && targetToLook != null)
        {
            LookAt(targetToLook.Position);
            useMouseInputToRotateCameraHorizontally = false;
            return;
        }
        lookAngle = default;
        pivotCameraTransform.LocalRotation = Quaternion.Identity;
        // whoever steps aside with a blade in his hand keeps facing up the picture, which his hand then turns
        useMouseInputToRotateCameraHorizontally = useTopDownView && playerControllerManager is { playerUsingMeleeWeapons: true, strafeModeActive: true };
        playerCameraTransform.Rotation = useMouseInputToRotateCameraHorizontally ? lockedMainCameraTransform.Rotation : Character.Rotation;
    }

    void LookAt(Vector3 point)
    {
        var way = playerCameraTransform.ToLocalDirection(point - pivotCameraTransform.Position);
        float level = new Vector2(way.X, way.Z).Length();
        // straight above or below there is no side
        if (level > .1f) playerCameraTransform.Turn(playerCameraTransform.Up, MathF.Atan2(way.X, way.Z) * Maths.Degrees);
        lookAngle = new(0, Math.Clamp(-MathF.Atan2(way.Y, level) * Maths.Degrees, -85, 85));
        pivotCameraTransform.LocalRotation = Quaternion.Euler(lookAngle.Y, 0, 0);
    }

    void AimFromSide(lockedCameraSystem.cameraAxis view, Vector2 look)
    {
        var line = AlongLine;
        var place = lookCameraDirection.LocalPosition;
        if (!setLookDirection)
        {
            float side = Vector3.Dot(Character.Forward, line) < 0 ? view.moveCameraLimitsX2_5d.X : view.moveCameraLimitsX2_5d.Y;
            place = line * side;
        }
        if (targetToLook != null && lookingAtTarget)
        {
            var target = lookCameraPivot.ToLocalPoint(targetToLook.Position);
            place = moveInXAxisOn2_5d ? target with { Z = 0 } : target with { X = 0 };
        }
        else
        {
            place += (line * (view.reverseMovementDirection ? -look.X : look.X) + Vector3.UnitY * look.Y) * view.moveCameraCursorSpeed;
            place = HoldInPlane(view, place);
        }
        lookCameraDirection.LocalPosition = clampAimDirectionTransform.LocalPosition = place;

        bool snaps = clampAimDirections && targetToLook == null;
        if (snaps) clampAimDirectionTransform.LocalPosition = Snap(view, place);
        var mark = snaps ? clampAimDirectionTransform : lookCameraDirection;
        lookDirectionTransform.LocalAngles = getLookDirectionTransformRotationValue(mark.Position - lookCameraPivot.Position);
        PlaceCursor(mark.Position);
    }

    Vector3 HoldInPlane(lockedCameraSystem.cameraAxis view, Vector3 place)
    {
        Vector2 flat = new(Vector3.Dot(place, AlongLine), place.Y), across = view.moveCameraLimitsX2_5d, upwards = view.moveCameraLimitsY2_5d;
        flat = view.useCircleCameraLimit2_5d
            ? HoldInCircle(flat, RadiusOf(view.circleCameraLimit2_5d, view.scaleCircleCameraLimitWithDistanceToCamera2_5d,
                view.circleCameraLimitScaleClamp2_5d), view.moveReticleInFixedCircleRotation2_5d)
            : new(Math.Clamp(flat.X, across.X, across.Y), Math.Clamp(flat.Y, upwards.X, upwards.Y));
        return AlongLine * flat.X + Vector3.UnitY * flat.Y;
    }

    static Vector2 HoldInCircle(Vector2 place, float radius, bool onEdge) =>
        onEdge && place != default ? Vector2.Normalize(place) * radius : place.ClampLength(radius);

    float RadiusOf(float authored, bool grows, Vector2 limits)
    {
        if (!grows) return authored;

        float radius = authored + lockedCameraZoomMovingCameraValue * .5f;
        return limits == default ? radius : Math.Clamp(radius, limits.X, limits.Y);
    }

    /// <summary>To the sides, up and down, and between them.</summary>
    Vector3 Snap(lockedCameraSystem.cameraAxis view, Vector3 place)
    {
        float along = Vector3.Dot(place, AlongLine), steep = MathF.Atan2(place.Y, MathF.Abs(along)) * Maths.Degrees;
        float ahead = along < 0 ? view.moveCameraLimitsX2_5d.X : view.moveCameraLimitsX2_5d.Y,
            high = steep > 0 ? view.moveCameraLimitsY2_5d.Y : view.moveCameraLimitsY2_5d.X;
        steep = place.Length() < minDistanceToCenterClampAim ? 0 : MathF.Abs(steep);
        var (x, y) = view.numberOfAimDirections switch
        {
            lockedCameraSystem.cameraAxis.numberOfAimDirection.two => (ahead, 0),
            lockedCameraSystem.cameraAxis.numberOfAimDirection.four => steep < 45 ? (ahead, 0) : (0, high),
            _ => steep < 30 ? (ahead, 0) : steep < 60 ? (ahead, high) : (0, high),
        };
        return AlongLine * x + Vector3.UnitY * y;
    }

    void AimFromAbove(lockedCameraSystem.cameraAxis view, Vector2 look, float seconds)
    {
        if (view.useCustomPivotHeightOffset)
        {
            float stick = playerInput?.getPlayerRawMovementAxis().Y ?? 0;
            if (view.useOldSchoolAim)
                extraPivotOffset = Maths.Lerp(extraPivotOffset, stick > 0 ? view.aimOffsetUp : stick < 0 ? view.aimOffsetDown : 0,
                    Maths.Approach(view.aimOffsetChangeSpeed, seconds));
            lookCameraPivot.LocalPosition = Vector3.UnitY * (view.customPivotOffset + (view.useOldSchoolAim ? extraPivotOffset : 0));
        }

        var place = lookCameraDirection.LocalPosition;
        float height = place.Y;
        if (!setLookDirection) place = FirstPlaceFromAbove(view);
        if (targetToLook != null && lookingAtTarget) place = lookCameraPivot.ToLocalPoint(targetToLook.Position);
        else
        {
            place += new Vector3(look.X, 0, look.Y) * view.moveCameraCursorSpeed;
            Vector2 flat = new(place.X, place.Z), across = view.moveCameraLimitsXTopDown, ahead = view.moveCameraLimitsYTopDown;
            flat = view.useCircleCameraLimitTopDown
                ? HoldInCircle(flat, RadiusOf(view.circleCameraLimitTopDown, view.scaleCircleCameraLimitWithDistanceToCamera, view.circleCameraLimitScaleClamp),
                    view.moveReticleInFixedCircleRotationTopDown)
                : new(Math.Clamp(flat.X, across.X, across.Y), Math.Clamp(flat.Y, ahead.X, ahead.Y));
            place = new(flat.X, 0, flat.Y);
        }
        lookCameraDirection.LocalPosition = place with { Y = height };
        PlaceCursor(lookCameraDirection.Position - Vector3.UnitY * MathF.Max(view.reticleOffset, 0));
        LookBelowCursor(view);
    }

    Vector3 FirstPlaceFromAbove(lockedCameraSystem.cameraAxis view)
    {
        if (!view.use8DiagonalAim) return lookCameraPivot.ToLocalDirection(Character.Forward) * 4;

        float yaw = Vector3.SignedAngle(lookCameraPivot.Forward, Character.Forward, Vector3.UnitY) + view.extraTopDownYRotation;
        var way = Quaternion.Euler(0, MathF.Round(yaw / 45) * 45, 0).Forward;
        return new(way.X * view.moveCameraLimitsXTopDown.Y / 2, 0, way.Z * view.moveCameraLimitsYTopDown.Y / 2);
    }

    /// <summary>Under a camera that just stands there the mark moves over the picture, and he aims at what is behind it.</summary>
    void AimOnPicture(lockedCameraSystem.cameraAxis view, Vector2 look)
    {
        // what a sweep of the hand is in the picture, whatever the size of the window
        float pixels = Screen.Height / 12f;
        Vector2 at = new(screenPoint.X, screenPoint.Y);
        if (!setLookDirection)
        {
            var eyes = pivotCameraTransform.Position;
            bool meets = LookThrough(new(eyes, Character.Forward), layerToCheckPossibleTargetsBelowCursor, out var ahead);
            var first = mainCamera.WorldToScreen(meets ? ahead.Point : default);
            if (!meets || first.Z <= 0 || !Screen.Area.Contains(new(first.X, first.Y))) first = mainCamera.WorldToScreen(eyes + Character.Forward * 3);
            at = new(first.X, first.Y);
        }
        // whoever goes by clicks has a pointer already
        if (mainPlayerNavMeshSystem is { } clicks && clicks.isPlayerNavMeshEnabled()) at = Input.MouseTouch.Position;
        else at += look * view.moveCameraCursorSpeed * pixels;
        if (targetToLook != null && lookingAtTarget)
        {
            var target = mainCamera.WorldToScreen(targetToLook.Position);
            if (target.Z > 0) at = new(target.X, target.Y);
        }
        var margin = Vector2.Max(currentLockedCameraCursorSize / 2, new(8));
        at = Vector2.Clamp(at, margin, Vector2.Max(Screen.Size - margin, margin));

        var ray = mainCamera.ScreenRay(at);
        pointTargetPosition = LookThrough(ray, layerToCheckPossibleTargetsBelowCursor, out var hit) ? hit.Point : ray.At(60);
        screenPoint = new(at, 0);
        if (currentLockedCameraCursor != null) currentLockedCameraCursor.Transform.Position = screenPoint;
        LookBelowCursor(view);
    }

    void PlaceCursor(Vector3 point)
    {
        pointTargetPosition = point;
        screenPoint = mainCamera.WorldToScreen(point) with { Z = 0 };
        if (currentLockedCameraCursor == null) return;

        if (usingScreenSpaceCamera) currentLockedCameraCursor.AnchoredPosition = getIconPosition(point);
        else currentLockedCameraCursor.Transform.Position = screenPoint;
    }

    /// <summary>Whoever is under the mark is aimed at where it counts.</summary>
    void LookBelowCursor(lockedCameraSystem.cameraAxis view)
    {
        if (!view.checkPossibleTargetsBelowCursor) return;

        var found = LookThrough(mainCamera.ScreenRay(new(screenPoint.X, screenPoint.Y)), layerToCheckPossibleTargetsBelowCursor, out var hit)
            ? hit.SceneObject : null;
        if (found != currentDetectedSurface) currentTargetToAim = found == null ? null : applyDamage.getPlaceToShoot(found);
        currentDetectedSurface = found;
        if (currentTargetToAim != null) pointTargetPosition = currentTargetToAim.Position;
    }

    /// <summary>The first thing on a ray that isn't his own body.</summary>
    bool LookThrough(Ray ray, int layers, out Hit first)
    {
        first = default;
        int count = Physics.RayAll(ray.Origin, ray.Direction, hits, 200, layers, triggers: false);
        for (int i = 0; i < count; i++)
        {
            if (hits[i].SceneObject.Transform is var thing && (thing == Character || thing.IsBelow(Character))) continue;

            first = hits[i];
            return true;
        }
        return false;
    }
}
