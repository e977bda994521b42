namespace Qorvel;

/// <summary>A camera on the wall that is turned and zoomed from afar.</summary>
public class securityCamera : Behaviour
{
    /// <summary>What is told for each frame is meant for frames of this length.</summary>
    internal const float FramesASecond = 60;

    /// <summary>Degrees for each sixtieth of a second.</summary>
    public float sensitivity;
    /// <summary>Degrees to the left and to the right.</summary>
    public Vector2 clampTiltY;
    /// <summary>Degrees down and up.</summary>
    public Vector2 clampTiltX;
    /// <summary>Degrees that the picture covers, at least and at most.</summary>
    public Vector2 zoomLimit;
    /// <summary>Degrees a second.</summary>
    public float zoomSpeed;
    /// <summary>For whoever takes it over: degrees for each sixtieth of a second, or for what a mouse calls one, and how closely it follows.</summary>
    public float inputRotationSpeed = 5, overrideRotationSpeed = 10;
    /// <summary>Turn up and down, and to the sides.</summary>
    public SceneObject baseX, baseY;
    public overrideInputManager overrideInput;
    public Camera cam;

    [RunTime] public bool activated, controlOverriden;
    /// <summary>Where it is steered to, from -1 to 1 on both axes.</summary>
    [RunTime] public Vector2 axisValues;
    /// <summary>Degrees to the right, and up.</summary>
    [RunTime] public Vector2 lookAngle;

    float originalFov;
    /// <summary>Degrees down, and to the right.</summary>
    Vector2 currentLookAngle;

    protected override void OnStart()
    {
        cam ??= GetBelow<Camera>();
        overrideInput ??= Get<overrideInputManager>();
        if (this.Lacks(cam)) return;

        originalFov = cam.FieldOfView;
        cam.Enabled = activated;
    }

    protected override void OnFrame()
    {
        if (activated && baseX is not null && baseY is not null)
        {
            lookAngle += axisValues * (sensitivity * Time.FrameTime * FramesASecond);
            lookAngle = new(Math.Clamp(lookAngle.X, -clampTiltY.X, clampTiltY.Y), Math.Clamp(lookAngle.Y, -clampTiltX.X, clampTiltX.Y));
            baseX.Transform.LocalRotation = Quaternion.Euler(-lookAngle.Y, 0, 0);
            baseY.Transform.LocalRotation = Quaternion.Euler(0, lookAngle.X, 0);
        }
        if (controlOverriden) Obey();
    }

    public void changeCameraState(bool state)
    {
        activated = state;
        if (cam == null) return;

        cam.Enabled = state;
        if (!state) (cam.FieldOfView, axisValues) = (originalFov, default);
    }

    /// <param name="zoomSign">-1 comes nearer.</param>
    public void setZoom(float zoomSign) => cam?.FieldOfView = Math.Clamp(cam.FieldOfView + Time.FrameTime * zoomSign * zoomSpeed, zoomLimit.X, zoomLimit.Y);
    public void getLookValue(Vector2 currentAxisValues) => axisValues = currentAxisValues;

    public void startOverride() => overrideControlState(true);
    public void stopOverride() => overrideControlState(false);

    public void overrideControlState(bool state)
    {
        if (baseX is null || baseY is null || overrideInput is null) return;

        controlOverriden = state;
        if (state) currentLookAngle = new(Maths.AngleBetween(0, baseX.Transform.LocalAngles.X), Maths.AngleBetween(0, baseY.Transform.LocalAngles.Y));
        else
        {
            // it goes on from where it looks
            lookAngle = new(Maths.AngleBetween(0, baseY.Transform.LocalAngles.Y), -Maths.AngleBetween(0, baseX.Transform.LocalAngles.X));
            currentLookAngle = axisValues = default;
        }
    }

    void Obey()
    {
        var (held, moved) = (overrideInput.getCustomMovementAxis(), overrideInput.getCustomMouseAxis());
        axisValues = held + moved;
        var by = (held * (Time.FrameTime * FramesASecond) + moved) * inputRotationSpeed;
        currentLookAngle = new(Math.Clamp(currentLookAngle.X - by.Y, -clampTiltX.Y, clampTiltX.X),
            Math.Clamp(currentLookAngle.Y + by.X, -clampTiltY.X, clampTiltY.Y));
        float share = Maths.Approach(overrideRotationSpeed, Time.FrameTime);
        baseX.Transform.LocalRotation = Quaternion.Slerp(baseX.Transform.LocalRotation, Quaternion.Euler(currentLookAngle.X, 0, 0), share);
        baseY.Transform.LocalRotation = Quaternion.Slerp(baseY.Transform.LocalRotation, Quaternion.Euler(0, currentLookAngle.Y, 0), share);
    }
}
