/*
 * Turns the camera each frame, either by the driver's look input or by itself towards the
 * vehicle's direction. OnAfterFrame asks TakesLook first, which also reads axisValues, and then
 * calls TurnByHand or TurnWithVehicle. Both keep the pitch in lookAngle.Y and write it to the
 * view's transforms, while yaw goes to the rig, or to the pivot when the driver turns his head in
 * first person. SaveRotationSpeeds must have run before setOriginalRotationSpeed, which puts the
 * speeds back after a zoom.
 */
namespace Qorvel;

/// <summary>The driver looks around, or the camera turns to where the vehicle goes.</summary>
public partial class vehicleCameraController
{
    // degrees for an input of 1
    public float firstPersonVerticalRotationSpeed = 5, firstPersonHorizontalRotationSpeed = 5;
    public float thirdPersonVerticalRotationSpeed = 5, thirdPersonHorizontalRotationSpeed = 5;

    /// <summary>Softens the turning; the general switch and that of the view.</summary>
    public bool useSmoothCameraRotation, useSmoothCameraRotationThirdPerson, useSmoothCameraRotationFirstPerson;
    public float smoothCameraRotationSpeedVerticalThirdPerson = 10, smoothCameraRotationSpeedHorizontalThirdPerson = 10;
    public float smoothCameraRotationSpeedVerticalFirstPerson = 10, smoothCameraRotationSpeedHorizontalFirstPerson = 10;

    /// <summary>X: to the right. Y: the pitch, positive downwards.</summary>
    [RunTime] public Vector2 lookAngle;
    [RunTime] public Vector2 axisValues;
    [RunTime] public float lastTimeCameraInputUsed = -1;

    /// <summary>
    /// X and Y are first person, Z and W third person, horizontal before vertical in each pair.
    /// Speeds changed after OnStart are lost when a zoom ends.
    /// </summary>
    Vector4 originalSpeeds;
    float reversesSince;

    public void setOriginalRotationSpeed()
    {
        (firstPersonHorizontalRotationSpeed, firstPersonVerticalRotationSpeed) = (originalSpeeds.X, originalSpeeds.Y);
        (thirdPersonHorizontalRotationSpeed, thirdPersonVerticalRotationSpeed) = (originalSpeeds.Z, originalSpeeds.W);
    }

    void SaveRotationSpeeds() =>
        originalSpeeds = new(firstPersonHorizontalRotationSpeed, firstPersonVerticalRotationSpeed, thirdPersonHorizontalRotationSpeed,
            thirdPersonVerticalRotationSpeed);

    /// <summary>Whether the camera obeys the driver's hand now.</summary>
    bool TakesLook()
    {
        axisValues = actionManager == null ? default : actionManager.getPlayerMouseAxis();
        var state = currentState;
        if (!state.cameraFixed) return true;
        if (state.autoRotateCameraOnlyIfVehicleMoving && hudManager?.mainVehicleController is { } drive
            && drive.getCurrentSpeed() < state.minVehicleSpeedToAutoRotate) return true;
        if (!state.allowInputRotationOnCameraFixed) return false;

        // Input of .2 or less doesn't prolong the driver's turn, though it still moves the camera
        // while that lasts. With a last input at 10 s and a delay of 3, the hand rules until 13 s.
        if (MathF.Max(MathF.Abs(axisValues.X), MathF.Abs(axisValues.Y)) > .2f) lastTimeCameraInputUsed = Time.Now;
        return lastTimeCameraInputUsed > 0 && Time.Now < lastTimeCameraInputUsed + state.delayToSetCameraToFixedDirection;
    }

    void TurnByHand()
    {
        var state = currentState;
        // Restarts the count of reversing time, so that GoesBackwards begins anew when the camera
        // turns by itself again.
        reversesSince = 0;
        if (!state.useRotationInput) return;

        Vector2 speed = isFirstPerson ? new(firstPersonHorizontalRotationSpeed, firstPersonVerticalRotationSpeed)
            : new(thirdPersonHorizontalRotationSpeed, thirdPersonVerticalRotationSpeed);
        bool smooth = useSmoothCameraRotation && (isFirstPerson ? useSmoothCameraRotationFirstPerson : useSmoothCameraRotationThirdPerson);
        float sideways = smooth ? Maths.Approach(
            isFirstPerson ? smoothCameraRotationSpeedHorizontalFirstPerson : smoothCameraRotationSpeedHorizontalThirdPerson, Time.FrameTime) : 1;
        float upwards = smooth
            ? Maths.Approach(isFirstPerson ? smoothCameraRotationSpeedVerticalFirstPerson : smoothCameraRotationSpeedVerticalThirdPerson, Time.FrameTime) : 1;

        lookAngle += new Vector2(axisValues.X, -axisValues.Y) * speed;
        // Both limits are given as positive sizes: (30, 60) allows 30 degrees up and 60 down.
        lookAngle.Y = Math.Clamp(lookAngle.Y, -state.xLimits.X, state.xLimits.Y);
        if (isFirstPerson && !state.rotateMainCameraOnFirstPerson)
        {
            lookAngle.X = Math.Clamp(lookAngle.X, -state.yLimits.X, state.yLimits.Y);
            state.pivotTransform.LocalRotation = Quaternion.Blend(state.pivotTransform.LocalRotation, Quaternion.Euler(0, lookAngle.X, 0), sideways);
            state.cameraTransform.LocalRotation = Quaternion.Blend(state.cameraTransform.LocalRotation, Quaternion.Euler(lookAngle.Y, 0, 0), upwards);
            return;
        }

        // the rest stays for the next frames
        float by = lookAngle.X * sideways;
        // Here X is only what is left to turn, not a total as for the head: 10 degrees at a share
        // of .25 turn the rig by 2.5 and leave 7.5.
        lookAngle.X -= by;
        Transform.Turn(Transform.Up, by);
        state.pivotTransform.LocalRotation = Quaternion.Blend(state.pivotTransform.LocalRotation, Quaternion.Euler(lookAngle.Y, 0, 0), upwards);
    }

    void TurnWithVehicle()
    {
        var state = currentState;
        bool backwards = !state.useVehicleVelocityForCameraDirection && GoesBackwards();
        // With a damping of 3 and a minimum of 1, half speed gives 1.5 and a tenth gives 1. The
        // inner Min keeps the lower bound from passing the upper, on which Math.Clamp would throw.
        float rate = state.fixedRotationSpeedBasedOnVehicleSpeed
            ? Math.Clamp(state.rotationDamping * getVehicleSpeedPercentage(), MathF.Min(state.minRotationDampingSpeed, state.rotationDamping),
                state.rotationDamping)
            : backwards && state.backwardRotationDamping > 0 ? state.backwardRotationDamping : state.rotationDamping;

        var ahead = state.useVehicleVelocityForCameraDirection ? mainRigidbody == null ? default : mainRigidbody.Velocity
            : vehicle.Transform.Forward * (backwards ? -1 : 1);
        ahead = ahead.OnPlane(Transform.Up);
        // A standing vehicle has no direction of velocity, so below .01 m/s the rig keeps its yaw.
        if (ahead.LengthSquared() > 1e-4f) Transform.Turn(Transform.Up, Part(Vector3.SignedAngle(Transform.Forward, ahead, Transform.Up)));

        lookAngle = new(0, lookAngle.Y + Part(state.cameraFixedPivotRotationAngle - lookAngle.Y));
        state.pivotTransform.LocalRotation = Quaternion.Euler(lookAngle.Y, 0, 0);

        // Evenly, a rate of 90 in a frame of .02 s turns at most 1.8 degrees, and MoveTowards
        // stops at the angle.
        float Part(float angle) => state.useLerpRotation ? angle * Maths.Approach(rate, Time.FrameTime) : Maths.MoveTowards(0, angle, rate * Time.FrameTime);
    }

    /// <summary>Fast enough, or for long enough by the driver's wish.</summary>
    bool GoesBackwards()
    {
        // A missing controller compares as false and so counts as not reversing. The time is noted
        // only in the first frame of reverse input.
        if (!(hudManager?.mainVehicleController?.getMotorInput() < 0)) reversesSince = 0;
        else if (reversesSince == 0) reversesSince = Time.Now;

        var state = currentState;
        bool wishes = state.checkBackwardDirectionWithInputDuration && reversesSince > 0
            && Time.Now > reversesSince + state.minBackwardDirectionWithInputDuration;
        // With a limit of -2 this holds once the forward speed falls below about -.67.
        return wishes || mainRigidbody != null
            && 3 * Vector3.Dot(mainRigidbody.Velocity, mainRigidbody.Transform.Forward) < state.minBackwardSpeedToReverseCameraDirection;
    }
}
