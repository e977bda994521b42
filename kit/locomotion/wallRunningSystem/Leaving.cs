namespace Qorvel;

/// <summary>The ways off a wall: what throws him, and his body that leans back upright.</summary>
public partial class wallRunningSystem
{
    // metres a second: X away from the wall, Y up, Z ahead
    public Vector3 wallRunningImpulseOnJump, wallRunningImpulseOnJump2_5d = new(5, 8, 10);
    public Vector3 wallRunningStopMovemmentImpulse, wallRunningEndOfSurfaceImpulse;
    /// <summary>Seen from the camera, for whoever looks away from his way.</summary>
    public Vector3 wallRunningImpulseOnJumpCameraDirection;
    public bool useSurfaceAngleDiffToJumpInCameraDirection;
    /// <summary>Degrees between his view and his way within which he leaps where he looks.</summary>
    public Vector2 surfaceAngleDiffRangeToWallRunning;
    /// <summary>The most by which a push changes his speed to its own; added to it when 0.</summary>
    public float maxVelocityChangeWallRunning;

    /// <summary>Carries the visible body, which leans away from the wall.</summary>
    public Transform COM;
    public bool useCharacterCOMOffset = true;
    public float rotationOffsetOnCharacterCOM = 10, positionOffsetOnCharacterCOM = .15f;
    /// <summary>Shares of the way for each second.</summary>
    public float offsetAdjustmentSpeed = 5;

    /// <summary>Seconds in which he is upright again.</summary>
    const float Rights = .5f;

    float originalCOMYPosition;
    Routine resetCOMCoroutine;

    void Leave(Vector3 impulse)
    {
        setWallRunningActiveState(false);
        setWallRunningImpulseForce(impulse, false);
    }

    public void setWallRunningImpulseForce(Vector3 forceAmount, bool useCameraDirection)
    {
        if (mainPlayerController is null) return;

        var seen = useCameraDirection && InSpace ? playerCameraTransform : playerTransform;
        var push = seen.Forward * forceAmount.Z + seen.Up * forceAmount.Y + seen.Right * (wallRunningOnRightSide ? -forceAmount.X : forceAmount.X);
        if (maxVelocityChangeWallRunning > 0) push = (push - mainRigidbody.Velocity).ClampLength(maxVelocityChangeWallRunning);
        if (push != default) mainPlayerController.externalForce(push);
    }

    public void setJumpActive()
    {
        if (!wallRunningActive) return;

        float aside = MathF.Abs(Vector3.SignedAngle(playerCameraTransform.Forward, playerTransform.Forward, Up));
        bool looksAway = useSurfaceAngleDiffToJumpInCameraDirection && InSpace
            && aside > surfaceAngleDiffRangeToWallRunning.X && aside < surfaceAngleDiffRangeToWallRunning.Y;
        setWallRunningActiveState(false);
        setWallRunningImpulseForce(
            looksAway ? wallRunningImpulseOnJumpCameraDirection : InSpace ? wallRunningImpulseOnJump : wallRunningImpulseOnJump2_5d, looksAway);
    }

    /// <summary>His share of it before his own eyes, which else see neither the wall beside him nor his hand on it.</summary>
    const float LeansFromWithin = .1f;

    void LeanBody(float seconds)
    {
        if (!useCharacterCOMOffset || COM is null) return;

        int side = wallRunningOnRightSide ? 1 : -1;
        float share = Math.Clamp(offsetAdjustmentSpeed * seconds, 0, 1), leans = mainPlayerController.fullBodyAwarenessActive ? LeansFromWithin : 1;
        // away from the wall, head first
        COM.LocalRotation = Quaternion.Blend(COM.LocalRotation, Quaternion.About(Vector3.Forward, side * rotationOffsetOnCharacterCOM * leans), share);
        COM.LocalPosition = Vector3.Lerp(COM.LocalPosition, new(-side * positionOffsetOnCharacterCOM * leans, originalCOMYPosition, 0), share);
    }

    public void resetCOMRotation() => StartRoutine(ref resetCOMCoroutine, StandUpright());
    public void stopResetCOMRotationCoroutine() => StopRoutine(ref resetCOMCoroutine);

    IEnumerator<Wait> StandUpright()
    {
        if (COM is null) yield break;

        var (place, turn) = (COM.LocalPosition, COM.LocalRotation);
        for (float share = 0; share < 1;)
        {
            share = MathF.Min(1, share + Time.FrameTime / Rights);
            float eased = Maths.SmoothStep(share);
            COM.LocalPosition = Vector3.Lerp(place, new(0, originalCOMYPosition, 0), eased);
            COM.LocalRotation = Quaternion.Slerp(turn, Quaternion.Identity, eased);
            yield return Wait.Frame;
        }
    }
}
