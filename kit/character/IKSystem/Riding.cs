/*
 * Ties the limbs to a seat or a line for as long as the ride lasts. setDrivingState and
 * ziplineState store the places to hold; HoldInSeat and HangOnLine then write them to the animator
 * in the IK pass, with a weight that moves over time. In a seat the fingers, the look, the shaking
 * of the body and the steering animation go along, each if the seat asks for it. The seat's record
 * is also working memory: weight, shake and animator id are written back into it.
 */
using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>The limbs of whoever sits in a vehicle or hangs on a line.</summary>
public partial class IKSystem
{
    /// <summary>Shares a second in which the limbs find their places.</summary>
    const float Settling = 2, SteeringDelay = .1f;

    public IKSettings settings = new();
    public string rightHandGrabbingIDName = "Right Hand Grabbing ID", leftHandGrabbingIDName = "Left Hand Grabbing ID";

    [RunTime] public IKDrivingInformation IKDrivingSettings;
    [RunTime] public zipline.IKZiplineInfo IKZiplineSettings;
    [RunTime] public float currentDriveIkWeightValue;

    Transform playerHead;

    /// <param name="IKPositions">The seat.</param>
    public void setDrivingState(bool state, IKDrivingInformation IKPositions)
    {
        driving = state;
        // Stored on the way in; on the way out the seat kept here is used, so the caller may pass
        // null.
        if (state) IKDrivingSettings = IKPositions;
        if (IKDrivingSettings is not { } sits) return;

        if (sits.vehicleSeatInfo is { useGrabbingHandID: true } seat)
        {
            setGrabbingHandState(state ? seat.rightGrabbingHandID : 0, true);
            setGrabbingHandState(state ? seat.leftGrabbingHandID : 0, false);
        }
        if (state) return;

        if (sits.setSteeringWheelAnimationFromInput && sits.horizontalAnimatorID != -1)
        {
            // The steering value goes back to 0, and the -1 has ShowSteering look the name up
            // again on the next ride.
            animator.SetFloat(sits.horizontalAnimatorID, 0);
            sits.horizontalAnimatorID = -1;
        }
        (IKDrivingSettings, currentDriveIkWeightValue) = (null, 0);
    }

    public void ziplineState(bool state, zipline.IKZiplineInfo IKPositions)
    {
        usingZipline = state;
        IKZiplineSettings = state ? IKPositions : null;
        IKWeightTargetValue = state ? 1 : 0;
    }

    /// <summary>How the fingers close; 0 for as they are.</summary>
    public void setGrabbingHandState(int grabbingHandID, bool isRightHand)
    {
        if (Enabled) animator?.SetInteger(isRightHand ? rightHandGrabbingIDName : leftHandGrabbingIDName, grabbingHandID);
    }

    protected override void OnAfterFrame()
    {
        if (!driving || IKDrivingSettings is not { useIKOnVehicle: true, useHeadLookDirection: true, headLookDirection: { } look }) return;

        playerHead ??= animator.GetBone(Bone.Head);
        // The bone takes the rotation outright, with no weight.
        if (playerHead != null) playerHead.Rotation = look.Rotation;
    }

    void HoldInSeat()
    {
        if (IKDrivingSettings is not { } sits) return;

        float goal = sits.disableIKOnPassengerSmoothly ? 0 : 1;
        // A step covers a share of what is left: with frames of .02 seconds, 0 goes to .04 and
        // then to .0784. The cap of 1 keeps a frame longer than half a second from overshooting.
        sits.currentDriveIkWeightValue = currentDriveIkWeightValue = Maths.Lerp(sits.currentDriveIkWeightValue, goal, MathF.Min(Settling * Time.FrameTime, 1));
        // whatever his hands held before lets go of them only now
        if (sits.vehicleSeatInfo is { useGrabbingHandID: true } seat)
        {
            // Done again in each pass, since letting go of a weapon can open the fingers after the
            // seat has closed them.
            setGrabbingHandState(seat.rightGrabbingHandID, true);
            setGrabbingHandState(seat.leftGrabbingHandID, false);
        }
        // the limbs belong to where the body is now
        if (sits.adjustPassengerPositionActive && sits.vehicleSeatInfo?.seatTransform is { } place) Transform.SetPose(place.Position, place.Rotation);
        if (sits.useIKOnVehicle)
        {
            foreach (var goalOf in sits.IKDrivingPos) Set(goalOf.limb, goalOf.position.Position, goalOf.position.Rotation, currentDriveIkWeightValue);
            foreach (var hint in sits.IKDrivingKneePos) Set(hint.knee, hint.position.Position, currentDriveIkWeightValue);
            LookFromSeat(sits);
            if (sits.shakePlayerBodyOnCollision) ShakeInSeat(sits);
        }
        if (sits.setSteeringWheelAnimationFromInput) ShowSteering(sits);
    }

    void LookFromSeat(IKDrivingInformation sits)
    {
        if (sits.useSteerDirection && sits.steerDirecion is { } steer)
        {
            animator.SetLookAtPosition(steer.Position + steer.Forward);
            animator.SetLookAtWeight(settings.weight, settings.bodyWeight, settings.headWeight, settings.eyesWeight, settings.clampWeight);
        }
        // Comes second, so a place to look at replaces the steering direction.
        if (!sits.useHeadLookPosition || sits.headLookPosition is not { } place) return;

        animator.SetLookAtPosition(place.Position);
        animator.SetLookAtWeight(1, 0, 1);
    }

    /// <summary>Leans the body into bends, and throws it about after a blow.</summary>
    void ShakeInSeat(IKDrivingInformation sits)
    {
        // With a fade speed of 3 and frames of .02 seconds the shake loses 6 in a hundred a frame.
        var shake = sits.currentSeatShake = Vector3.Lerp(sits.currentSeatShake, default, MathF.Min(Time.FrameTime * sits.shakeFadeSpeed, 1));
        var (sin, cos) = MathF.SinCos(Time.Now * sits.shakeSpeed);
        // The steady part follows the turning; the shake swings on all three axes, at full
        // strength on Y and half on the others.
        var lean = sits.currentAngularDirection * sits.forceDirection + shake * new Vector3(cos * .5f, -cos, -sin * .5f);
        // the limits are told as they are felt: ahead first
        Vector3 least = sits.shakeForceDirectionMinClamp, most = sits.shakeForceDirectionMaxClamp;
        // X and Z change places: limits given as (10, 20, 30) hold the lean to 30 on X and 10 on
        // Z.
        sits.currentSeatUpRotation = Vector3.Clamp(lean, new(least.Z, least.Y, least.X), new(most.Z, most.Y, most.X));
        if (sits.playerBodyParent is { } body)
            body.LocalRotation = Quaternion.Blend(body.LocalRotation, Quaternion.Euler(sits.currentSeatUpRotation),
                MathF.Min(Time.FrameTime * sits.stabilitySpeed, 1));
    }

    void ShowSteering(IKDrivingInformation sits)
    {
        // -1 stands for not yet looked up. The first pass fetches the id, and the value is written
        // from the next one on.
        if (sits.horizontalAnimatorID == -1) sits.horizontalAnimatorID = Animator.Hash(sits.horizontalAnimatorName);
        else animator.SetFloat(sits.horizontalAnimatorID, sits.currentSteeringWheelInputValue, SteeringDelay, Time.FrameTime);
    }

    void HangOnLine()
    {
        IKWeight = Maths.MoveTowards(IKWeight, IKWeightTargetValue, Time.FrameTime * IKSpeed);
        if (IKZiplineSettings is not { } line) return;

        foreach (var goal in line.IKGoals) Set(goal.limb, goal.position.Position, goal.position.Rotation, IKWeight);
        foreach (var hint in line.IKHints) Set(hint.limb, hint.position.Position, IKWeight);
        if (line.bodyPosition is { } place) Transform.SetPose(place.Position, place.Rotation);
    }

    /// <summary>How much of a body turns to what it looks at.</summary>
    public class IKSettings
    {
        public float weight = 1, bodyWeight, headWeight = .8f, eyesWeight, clampWeight = .5f;
    }
}
