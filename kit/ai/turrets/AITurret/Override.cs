namespace Qorvel;

/// <summary>In the hands of a player, who aims it by looking or with his stick.</summary>
public partial class AITurret
{
    const float Farthest = 150, FramesInSecond = 60;

    public float overrideRotationSpeed = 10, raycastPositionRotationSpeed = 10;
    /// <summary>Aims where the camera looks, not by the axes of the input.</summary>
    public bool useCustomInputCameraDirection;
    public overrideInputManager overrideInput;
    /// <summary>Degrees in a sixtieth of a second, with the stick all the way.</summary>
    public float inputRotationSpeed = 5;
    /// <summary>The least and the most that it can look down, in degrees.</summary>
    public Vector2 rangeAngleX;
    /// <summary>Put where it is aimed.</summary>
    public Transform overridePositionToLook;

    [RunTime] public bool controlOverriden;
    [RunTime] public Transform currentCameraTransformDirection;
    /// <summary>Degrees to the right, and down.</summary>
    [RunTime] public Vector2 currentLookAngle, axisValues;

    Routine givesBack;

    public void setNewCurrentCameraTransformDirection(Transform newTransform) => currentCameraTransformDirection = newTransform;

    public void startOverride() => overrideTurretControlState(true);
    public void stopOverride() => overrideTurretControlState(false);

    /// <summary>Gives it into somebody's hands, or back to itself.</summary>
    public void overrideTurretControlState(bool state)
    {
        StopRoutine(ref givesBack);
        if (state == controlOverriden || dead) return;

        controlOverriden = state;
        targetManager?.pauseAI(state);
        AimAlong(state ? currentCameraTransformDirection : null);
        var angles = rayCastPosition?.Angles ?? default;
        (currentLookAngle, axisValues) = (state ? new(angles.Y, Maths.AngleBetween(0, angles.X)) : default, default);
        if (state) return;

        enableOrDisableWeapons(false);
        // it goes on with whomever it had
        if (targetManager is { onSpotted: true }) activateWeapon();
    }

    /// <param name="seconds">Of real time.</param>
    public void disableOverrideAfterDelay(float seconds)
    {
        if (ActiveAndEnabled) StartRoutine(ref givesBack, GiveBack(seconds));
    }

    IEnumerator<Wait> GiveBack(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        overrideTurretControlState(false);
    }

    void Obey()
    {
        if (Aimed() is not { } place) return;

        rayCastPosition?.Rotation = Quaternion.Blend(rayCastPosition.Rotation, Quaternion.Look(place - rayCastPosition.Position, Transform.Up),
            Maths.Approach(raycastPositionRotationSpeed, Time.FrameTime));
        overridePositionToLook?.Position = place;
        TurnTo(place, currentRotationSpeed);
        if (shootingWeapons) Shoot(place, mayFire: true);
    }

    Vector3? Aimed()
    {
        if (useCustomInputCameraDirection)
            return currentCameraTransformDirection is { IsDestroyed: false } view ? Ahead(view.Position, view.Forward) : null;
        if (rayCastPosition == null) return null;

        axisValues = overrideInput?.getCustomMovementAxis() ?? default;
        currentLookAngle += new Vector2(axisValues.X, -axisValues.Y) * inputRotationSpeed * FramesInSecond * Time.FrameTime;
        currentLookAngle.Y = Math.Clamp(currentLookAngle.Y, MathF.Min(rangeAngleX.X, rangeAngleX.Y), MathF.Max(rangeAngleX.X, rangeAngleX.Y));
        return Ahead(rayCastPosition.Position, Quaternion.Euler(currentLookAngle.Y, currentLookAngle.X, 0).Forward);
    }

    Vector3 Ahead(Vector3 from, Vector3 way) =>
        from + way * (Physics.Ray(from, way, out var hit, Farthest, layer, triggers: false) ? hit.Distance : Farthest);
}
