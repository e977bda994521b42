using static Qorvel.IKDrivingSystem;

namespace HollowHunt;

/// <summary>How people sit in vehicles, where their hands and feet are, and where they get off.</summary>
public static class Sitting
{
    /// <summary>Ankles above the floor, and metres ahead of the seat's place at which they stand.</summary>
    const float Ankle = .085f, Ahead = .52f;

    /// <summary>Metres from a vehicle's middle to where one stands beside it, and before or behind it.</summary>
    const float Aside = 1.35f, Beyond = 3;

    /// <summary>A seat, with the marks that a body in it goes by.</summary>
    /// <param name="wheel">The steering wheel, for who drives.</param>
    /// <param name="floor">The height on which feet rest.</param>
    public static IKDrivingInformation Furnish(SceneObject vehicle, SceneObject chassis, CarSeat seat, Transform wheel, float floor)
    {
        SceneObject sway = new(seat.Name) { Position = seat.Place }, place = new("Place");
        sway.Add(place);
        chassis.Add(sway);

        bool left = seat.Place.X < 0;
        IKDrivingInformation sits = new()
        {
            Name = seat.Name, useAnimationActionIDOnDriveIdle = true,
            shakePlayerBodyOnCollision = true, playerBodyParent = sway.Transform, stabilitySpeed = 5, shakeSpeed = 19, shakeFadeSpeed = 3,
            vehicleSeatInfo = new()
            {
                seatTransform = place.Transform, isDriverSeat = seat.Drives, getOffPlace = left ? getOffSide.left : getOffSide.right, getOffDistance = 2.5f,
                leftGetOffPosition = Mark(vehicle, "Left", new(-Aside, .6f, seat.Place.Z)),
                rightGetOffPosition = Mark(vehicle, "Right", new(Aside, .6f, seat.Place.Z)),
                checkGetOffPositionOnFrontAndRear = true, frontGetOffPosition = Mark(vehicle, "Before", new(seat.Place.X, .6f, Beyond)),
                rearGetOffPosition = Mark(vehicle, "Behind", new(seat.Place.X, .6f, -Beyond)), useGrabbingHandID = seat.Drives && wheel != null,
            },
        };
        foreach (int side in (int[])[-1, 1])
        {
            Vector3 foot = new(seat.Place.X + side * .1f, floor + Ankle, seat.Place.Z + Ahead);
            sits.IKDrivingPos.Add(new()
            {
                limb = side < 0 ? LimbGoal.LeftFoot : LimbGoal.RightFoot,
                position = Mark(chassis, "Foot", foot, Quaternion.Euler(seat.Drives ? -16 : 0, side * 6, 0))
            });
            sits.IKDrivingKneePos.Add(new()
            {
                knee = side < 0 ? LimbHint.LeftKnee : LimbHint.RightKnee, position = Mark(chassis, "Knee", foot + new Vector3(side * .06f, .8f, .1f))
            });
            if (seat.Drives && wheel != null)
                sits.IKDrivingPos.Add(new() { limb = side < 0 ? LimbGoal.LeftHand : LimbGoal.RightHand, position = OnWheel(wheel.SceneObject, side) });
        }
        if (seat.Door != null && chassis.Transform.FindBelow(seat.Door) is { } door) UseDoor(vehicle, sits.vehicleSeatInfo, door.SceneObject, left);
        return sits;
    }

    /// <summary>One climbs in and out instead of being there at once.</summary>
    static void UseDoor(SceneObject vehicle, seatInfo seat, SceneObject door, bool left)
    {
        CarDoor leaf = new() { isLeft = left };
        door.Add(leaf);
        seat.eventOnActionToExit.Add(leaf.LetThrough);

        var beside = Mark(vehicle, "Door", new((left ? -1 : 1) * Aside, .02f, (left ? seat.leftGetOffPosition : seat.rightGetOffPosition).LocalPosition.Z));
        string side = left ? "Left" : "Right";
        seat.useActionSystemToEnterExitSeat = true;
        seat.actionSystemToEnterVehicle = Climb("Get In " + side, 1.35f, seat.seatTransform, wait: .45f, speed: .42f, from: beside);
        var getsIn = seat.actionSystemToEnterVehicle.actionInfoList[0];
        // once he stands before it
        (getsIn.useEventInfoList, getsIn.eventInfoList, getsIn.firstPersonEventInfoList) = (true, [Opens()], [Opens()]);
        seat.actionSystemToExitVehicle = Climb("Get Out " + side, 1.1f, beside, wait: .2f, speed: .55f);
        seat.actionSystemToJumpOffFromVehicle = Climb("Get Out " + side, .8f, beside, wait: 0, speed: 3);

        actionSystem.eventInfo Opens()
        {
            actionSystem.eventInfo opens = new();
            opens.eventToUse.Add(leaf.LetThrough);
            return opens;
        }

        actionSystem Climb(string name, float seconds, Transform to, float wait, float speed, Transform from = null)
        {
            actionSystem.actionInfo info = new()
            {
                Name = name, useActionName = true, actionName = name, animationDuration = seconds, actionDurationOnFirstPerson = seconds,
                useInteractionButtonToActivateAnimation = false, checkIfPlayerOnGround = false,
                ignoreAnimationTransitionCheck = true, resumePlayerAfterAction = true, removeActionOnEnd = true, disablePlayerGravity = true,
                disablePlayerCollider = true, forceRootMotionDuringAction = false, setNoFrictionOnCollider = false, pausePlayerCameraMouseWheel = false,
                usePlayerWalkTarget = from != null, playerWalkTarget = from, usePositionToAdjustPlayer = from != null, positionToAdjustPlayer = from,
                adjustPlayerPositionSpeed = 3.5f, useMovingPlayerToPositionTarget = true, matchTargetTransform = to, movingPlayerToPositionTargetDelay = wait,
                movingPlayerToPositionTargetSpeed = speed,
            };
            actionSystem action = new()
            {
                actionInfoList = [info], ignorePlayerList = true, actionsCanBeUsedOnFirstPerson = true, canStopPreviousAction = true
            };
            vehicle.Add(new SceneObject(name) { action });
            return action;
        }
    }

    /// <summary>At ten to two: the fingers close around the rim from outside.</summary>
    static Transform OnWheel(SceneObject wheel, int side)
    {
        const float rim = .2f;
        var (up, out_) = MathF.SinCos(18 * Maths.Radians);
        Vector3 outwards = new(side * out_, up, 0);
        Grip grip = new(outwards * rim, new Vector3(0, .35f, 1), outwards);
        return Mark(wheel, "Hand", grip.Wrist, grip.Turn);
    }

    internal static Transform Mark(SceneObject on, string name, Vector3 at, Quaternion? turn = null)
    {
        SceneObject mark = new(name) { Position = at, Angles = (turn ?? Quaternion.Identity).Angles };
        on.Add(mark);
        return mark.Transform;
    }
}
