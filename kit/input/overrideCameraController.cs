namespace Qorvel;

/// <summary>A camera that circles a controlled thing and keeps out of walls. It hangs on the thing while nobody looks through it.</summary>
public class overrideCameraController : Behaviour
{
    public bool cameraControllerEnabled = true;
    public Transform targetToFollow;
    /// <summary>Carries the pitch.</summary>
    public Transform pivotTransform;
    /// <summary>Below the pivot; the player's camera is mounted here.</summary>
    public Transform cameraTransform;
    /// <summary>The lowest and the highest pitch in degrees.</summary>
    public Vector2 xLimits;
    /// <summary>Degrees for an input of 1.</summary>
    public float rotationSpeed = 10;
    public float cameraRotationSpeedVertical = 5, cameraRotationSpeedHorizontal = 5;
    /// <summary>What the camera can't pass through.</summary>
    public int layer;
    public float clipCastRadius;
    /// <summary>Seconds that the camera takes to come back after a wall.</summary>
    public float backClipSpeed;
    /// <summary>Metres: so near a flying camera has arrived, and so far above the thing its player reappears.</summary>
    public float controllerRadius = 2;
    public bool reapearInCertainPosition;
    public Transform positionToReapear;
    public overrideInputManager overrideInput;

    [RunTime] public bool cameraActive;
    [RunTime] public Vector2 lookAngle;

    readonly List<Hit> hits = [];
    float yawStep, distance, farthest, speed;

    protected override void OnCreate()
    {
        if (targetToFollow == null) targetToFollow = Transform.Parent;
        if (this.Lacks(pivotTransform) || this.Lacks(cameraTransform)) return;

        distance = farthest = cameraTransform.LocalPosition.Length();
    }

    protected override void OnAfterFrame()
    {
        if (!cameraActive || !cameraControllerEnabled || targetToFollow == null || overrideInput is { } input && input.isGamePaused()) return;

        Transform.Position = targetToFollow.Position;
        Turn(overrideInput == null ? default : overrideInput.getCustomMouseAxis() * rotationSpeed);
        distance = checkCameraCollision();
        cameraTransform.LocalPosition = new(0, 0, -distance);
    }

    void Turn(Vector2 look)
    {
        lookAngle = new(look.X, Math.Clamp(lookAngle.Y - look.Y, xLimits.X, xLimits.Y));
        pivotTransform.LocalRotation = Quaternion.Slerp(pivotTransform.LocalRotation, Quaternion.Euler(lookAngle.Y, 0, 0),
            Math.Min(cameraRotationSpeedVertical * Time.FrameTime, 1));
        yawStep = Maths.Lerp(yawStep, look.X, cameraRotationSpeedHorizontal * Time.FrameTime);
        Transform.Turn(Transform.Up, yawStep);
    }

    /// <summary>In front of an obstacle at once, and back again gradually.</summary>
    float checkCameraCollision()
    {
        float wanted = farthest;
        hits.Clear();
        Physics.SphereCastAll(pivotTransform.Position, clipCastRadius, -pivotTransform.Forward, hits, clipCastRadius + farthest, layer, triggers: false);
        foreach (var hit in hits)
        {
            if (hit.Transform.IsBelow(targetToFollow)) continue;

            wanted = Math.Clamp(-pivotTransform.ToLocalPoint(hit.Point).Z, 0, farthest);
            break;
        }
        if (wanted > distance && backClipSpeed > 0) return Math.Clamp(Maths.Smooth(distance, wanted, ref speed, backClipSpeed), 0, farthest);

        speed = 0;
        return wanted;
    }

    public void setCameraActiveState(bool state)
    {
        if (!cameraControllerEnabled) return;

        cameraActive = state;
        if (state) return;

        (lookAngle, yawStep) = (default, 0);
        Transform.LocalRotation = Quaternion.Identity;
        pivotTransform?.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Takes the camera off the thing, to follow it freely, or hangs it back.</summary>
    public void setParentState(bool state)
    {
        if (targetToFollow == null) return;

        Transform.SetParent(state ? null : targetToFollow);
        if (state) Transform.Position = targetToFollow.Position;
    }

    /// <summary>Looks along a rotation, but level.</summary>
    public void resetRotation(Quaternion newRotation) => Transform.Rotation = Quaternion.Euler(0, newRotation.Angles.Y, 0);
    public void resetLocalRotationPosition() => Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);

    public Transform getCameraTransform() => cameraTransform;
    public bool isCameraControllerEnabled() => cameraControllerEnabled;
    public float getControllerRadius() => controllerRadius;
    public bool reapearInCertainPositionActive() => reapearInCertainPosition;
    public Vector3 getPositionToReapear() => positionToReapear == null ? Vector3.Zero : positionToReapear.Position;
}
