using static Qorvel.IKDrivingSystem;

namespace HollowHunt;

/// <summary>How people sit in vehicles, where their hands and feet are, and where they get off.</summary>
public static class Sitting
{
    /// <summary>Ankles above the floor, and metres ahead of the seat's place at which they stand.</summary>
    const float Ankle = .085f, Ahead = .52f;

    /// <summary>Metres from a vehicle's sides and ends to where one stands, and how far behind his seat he does to open a door.</summary>
    internal const float Aside = .49f, Beyond = .9f, BehindDoor = .55f;

    /// <summary>A seat, with the marks that a body in it goes by.</summary>
    /// <param name="wheel">The steering wheel, for who drives.</param>
    /// <param name="floor">The height on which feet rest.</param>
    public static IKDrivingInformation Furnish(SceneObject vehicle, SceneObject chassis, CarSeat seat, Transform wheel, float floor)
    {
        SceneObject sway = new(seat.Name) { Position = seat.Place }, place = new("Place");
        sway.Add(place);
        chassis.Add(sway);

        // one gets on from the left where there is no side
        bool left = seat.Place.X <= 0;
        var half = vehicle.Get<vehicleHUDManager>().halfSize;
        float aside = half.X + Aside - Joined.Slim, beyond = half.Z + Beyond - Joined.Slim;
        IKDrivingInformation sits = new()
        {
            Name = seat.Name, useAnimationActionIDOnDriveIdle = true,
            shakePlayerBodyOnCollision = true, playerBodyParent = sway.Transform, stabilitySpeed = 5, shakeSpeed = 19, shakeFadeSpeed = 3,
            vehicleSeatInfo = new()
            {
                seatTransform = place.Transform, isDriverSeat = seat.Drives, getOffPlace = left ? getOffSide.left : getOffSide.right, getOffDistance = 2.5f,
                leftGetOffPosition = Mark(vehicle, "Left", new(-aside, .6f, seat.Place.Z)),
                rightGetOffPosition = Mark(vehicle, "Right", new(aside, .6f, seat.Place.Z)),
                checkGetOffPositionOnFrontAndRear = true, frontGetOffPosition = Mark(vehicle, "Before", new(seat.Place.X, .6f, beyond)),
                rearGetOffPosition = Mark(vehicle, "Behind", new(seat.Place.X, .6f, -beyond)), useGrabbingHandID = seat.Drives && wheel != null,
                rightGrabbingHandID = 2, leftGrabbingHandID = 2,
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
        if (!seat.Drives)
            foreach (int side in (int[])[-1, 1])
            {
                // on his knees
                Grip rests = new(seat.Place + new Vector3(side * .15f, .66f, .3f), new Vector3(-side * .25f, -.1f, 1), Vector3.UnitY);
                sits.IKDrivingPos.Add(
                    new() { limb = side < 0 ? LimbGoal.LeftHand : LimbGoal.RightHand, position = Mark(chassis, "Rest", rests.Wrist, rests.Turn) });
            }
        if (seat.Door != null && chassis.Transform.FindBelow(seat.Door) is { } door)
            UseDoor(vehicle, sits.vehicleSeatInfo, door.SceneObject, Mark(vehicle, "Door", new(left ? -aside : aside, .02f, seat.Place.Z - BehindDoor)),
                left);
        else Mount(vehicle, sits, aside);
        return sits;
    }

    /// <summary>One opens the door, climbs in, and shuts it behind him.</summary>
    static void UseDoor(SceneObject vehicle, seatInfo seat, SceneObject door, Transform spot, bool left)
    {
        CarDoor leaf = new() { isLeft = left };
        door.Add(leaf);
        seat.eventOnActionToExit.Add(leaf.LetThrough);

        string side = left ? "Left" : "Right";
        seat.useActionSystemToEnterExitSeat = true;
        seat.actionSystemToEnterVehicle = Climb(vehicle, "Get In " + side, 1.35f, seat.seatTransform, wait: .6f, speed: 1.2f, from: spot);
        var getsIn = seat.actionSystemToEnterVehicle.actionInfoList[0];
        // once his hand is on it
        getsIn.useEventInfoList = true;
        getsIn.eventInfoList = [Opens()];
        getsIn.firstPersonEventInfoList = [Opens()];
        seat.actionSystemToExitVehicle = Climb(vehicle, "Get Out " + side, 1.5f, spot, wait: .35f, speed: .9f);
        seat.actionSystemToJumpOffFromVehicle = Climb(vehicle, "Jump Out " + side, .6f, spot, wait: 0, speed: 3);

        actionSystem.eventInfo Opens()
        {
            actionSystem.eventInfo opens = new() { delayToActivate = .2f };
            opens.eventToUse.Add(leaf.LetThrough);
            return opens;
        }
    }

    /// <summary>One swings a leg over it.</summary>
    static void Mount(SceneObject vehicle, IKDrivingInformation sits, float aside)
    {
        var seat = sits.vehicleSeatInfo;
        EitherSide sides = new() { seat = seat, ways = [Ways(vehicle, seat, "Left", -aside), Ways(vehicle, seat, "Right", aside)] };
        vehicle.Add(sides);
        seat.useActionSystemToEnterExitSeat = sits.useEventOnGetOnOff = true;
        (seat.actionSystemToEnterVehicle, seat.actionSystemToExitVehicle, seat.actionSystemToJumpOffFromVehicle) = sides.ways[0];
        sits.eventOnGetOn.Add(sides.Choose);
    }

    /// <summary>How one swings a leg over it from one side, and how one gets down or jumps off there.</summary>
    /// <param name="x">Metres to the right of the vehicle's middle.</param>
    internal static (actionSystem On, actionSystem Off, actionSystem Jump) Ways(SceneObject vehicle, seatInfo seat, string side, float x, float low = .02f)
    {
        var spot = Mark(vehicle, side, new(x, low, seat.leftGetOffPosition.LocalPosition.Z));
        return (Climb(vehicle, "Get On " + side, 1.3f, seat.seatTransform, wait: .35f, speed: .9f, from: spot),
            Climb(vehicle, "Get Off " + side, 1.1f, spot, wait: .25f, speed: .9f), Climb(vehicle, "Jump Out " + side, .6f, spot, wait: 0, speed: 3));
    }

    static actionSystem Climb(SceneObject vehicle, string name, float seconds, Transform to, float wait, float speed, Transform from = null)
    {
        actionSystem.actionInfo info = new()
        {
            Name = name, useActionName = true, actionName = name, animationDuration = seconds, actionDurationOnFirstPerson = seconds,
            useInteractionButtonToActivateAnimation = false, checkIfPlayerOnGround = false,
            ignoreAnimationTransitionCheck = true, resumePlayerAfterAction = true, removeActionOnEnd = true, disablePlayerGravity = true,
            disablePlayerCollider = true, forceRootMotionDuringAction = false, setNoFrictionOnCollider = false, pausePlayerCameraMouseWheel = false,
            usePlayerWalkTarget = from != null, playerWalkTarget = from, usePositionToAdjustPlayer = from != null, positionToAdjustPlayer = from,
            adjustPlayerPositionSpeed = 1.6f, useMovingPlayerToPositionTarget = true, matchTargetTransform = to, movingPlayerToPositionTargetDelay = wait,
            movingPlayerToPositionTargetSpeed = speed,
        };
        actionSystem action = new()
        {
            actionInfoList = [info], ignorePlayerList = true, actionsCanBeUsedOnFirstPerson = true, canStopPreviousAction = true
        };
        vehicle.Add(new SceneObject(name) { action });
        return action;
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

    /// <summary>A hand round an upright lever, which takes it along.</summary>
    internal static void HoldWith(IKDrivingInformation who, Transform lever, int side, Vector3 at)
    {
        Grip hand = new(at, new(-side * .3f, 0, 1), new(side, 0, .2f));
        who.IKDrivingPos.Add(
            new() { limb = side < 0 ? LimbGoal.LeftHand : LimbGoal.RightHand, position = Mark(lever.SceneObject, "Hand", hand.Wrist, hand.Turn) });
        who.vehicleSeatInfo.useGrabbingHandID = true;
    }

    internal static Transform Mark(SceneObject on, string name, Vector3 at, Quaternion? turn = null)
    {
        SceneObject mark = new(name) { Position = at, Angles = (turn ?? Quaternion.Identity).Angles };
        on.Add(mark);
        return mark.Transform;
    }
}
