using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>The few steps round the vehicle to the door of a seat.</summary>
public abstract partial class riderSeats
{
    /// <summary>Metres from which a player walks there, as near as he comes on foot (the action takes the last step), and what counts as getting on.</summary>
    const float OnFoot = 7, There = .4f, Step = .3f;

    /// <summary>Metres before the door at which he stops running.</summary>
    const float Runs = 1.2f;

    /// <summary>Seconds without getting nearer after which he gets in from where he is.</summary>
    const float Patient = .35f, LongestWalk = 6;

    /// <summary>Half as wide and as long as what one has to walk round.</summary>
    protected virtual Vector3 HalfSize => default;

    static Transform DoorOf(seatInfo seat) =>
        seat.actionSystemToEnterVehicle is { actionInfoList: [{ positionToAdjustPlayer: { } door }, ..] } ? door : null;

    /// <summary>Nobody walks round a vehicle whose other door is at hand: he slides over from the free seat beside his.</summary>
    void ChooseDoor(Passage passage)
    {
        const float sameRow = .3f, worthIt = .5f;

        if (!passage.IsPlayer || DoorOf(passage.Info) is not { } own) return;

        var here = passage.Who.Transform.Position;
        float nearest = Vector3.Distance(here, own.Position) - worthIt;
        foreach (var seat in IKVehiclePassengersList.Select(static other => other.vehicleSeatInfo))
            if (seat is { seatIsFree: true, currentPassenger: null } && DoorOf(seat) is { } door && Vector3.Distance(here, door.Position) is var away
                && away < nearest && MathF.Abs(passage.Info.seatTransform.ToLocalPoint(seat.seatTransform.Position).Z) < sameRow)
                (nearest, passage.Through) = (away, seat);
    }

    /// <summary>Near enough, and not somewhere inside already.</summary>
    bool WalksItself(Passage passage)
    {
        if (!passage.IsPlayer && LeaderOf(passage.Who) == null) return false;
        if (DoorOf(passage.ByDoorOf) is not { } door || getVehicleGameObject()?.Transform is not { } vehicle) return false;

        var (place, inside) = (vehicle.ToLocalPoint(passage.Who.Transform.Position), HalfSize * .75f);
        return Vector3.Distance(passage.Who.Transform.Position, door.Position) < OnFoot && (MathF.Abs(place.X) > inside.X || MathF.Abs(place.Z) > inside.Z);
    }

    IEnumerable<Wait> WalkToDoor(Passage passage)
    {
        if (!WalksItself(passage)) yield break;

        var who = passage.Rider.playerControllerManager;
        var door = DoorOf(passage.ByDoorOf);
        var vehicle = getVehicleGameObject().Transform;
        AINavMeshMoveInfo wish = new();
        var held = Pushes(passage);
        passage.Rider.walksToDoor = true;
        who.setPlayerNavMeshEnabledState(true);
        // nobody creeps round a car into which he climbs
        who.setCrouchState(false);
        // he has to turn there first
        var (stood, since) = (who.Transform.Position, -Patient);
        for (float walked = 0; since < Patient && walked < LongestWalk; walked += Time.FrameTime, since += Time.FrameTime)
        {
            var pushes = Pushes(passage);
            if (pushes != default && Vector2.Dot(pushes, held) <= 0)
            {
                passage.TurnsBack = true;
                break;
            }
            held = pushes;
            var here = who.Transform.Position;
            float away = (door.Position - here).OnPlane(who.Transform.Up).Length();
            if (Vector3.Distance(here, stood) > Step) (stood, since) = (here, 0);
            if (away < There) break;
            if (away > Runs) who.checkIfCanRun();
            else if (who.running) who.forceStopRun();

            var next = vehicle.ToWorldPoint(NextStep(vehicle.ToLocalPoint(here), vehicle.ToLocalPoint(door.Position), HalfSize));
            wish.moveInput = (next - here).OnPlane(who.Transform.Up).Normalized;
            who.Move(wish);
            yield return Wait.Frame;
        }
        StopWalking(passage.Rider);
    }

    /// <summary>Whoever takes the keys while he is led to the door has changed his mind; what he held before doesn't count.</summary>
    static Vector2 Pushes(Passage passage) =>
        passage.IsPlayer && passage.Rider.playerControllerManager.playerInput is { } keys ? keys.getRealMovementAxisInputAnyType() : default;

    /// <summary>What he carries stays behind, set down and not dropped.</summary>
    static IEnumerable<Wait> EmptyHands(passengerComponents rider)
    {
        if (rider.mainPlayerComponentsManager?.mainGrabObjects is not { } hands || !hands.setDownLoad()) yield break;

        while (hands.isGrabbedObject()) yield return Wait.Frame;
    }

    static void StopWalking(passengerComponents rider)
    {
        if (!rider.walksToDoor) return;

        rider.walksToDoor = false;
        if (rider.playerControllerManager is not { } who || who == null) return;

        who.setPlayerNavMeshEnabledState(false);
        who.forceStopRun();
    }

    /// <summary>Straight to the goal, or else to the corner on the shortest way round a box about the origin.</summary>
    static Vector3 NextStep(Vector3 here, Vector3 goal, Vector3 half)
    {
        // wider than he is
        const float beside = .45f;
        if (IsClear(here, goal)) return goal;

        var (next, least) = (goal, float.PositiveInfinity);
        for (int i = 0; i < 4; i++)
        {
            var corner = Corner(i);
            if (!IsClear(here, corner)) continue;

            for (int turn = -1; turn < 2; turn++)
            {
                var second = Corner(i + turn);
                if (!IsClear(second, goal)) continue;

                float way = Vector3.Distance(here, corner) + Vector3.Distance(corner, second) + Vector3.Distance(second, goal);
                // he has turned this corner
                if (Vector3.Distance(here, corner) < beside) corner = second;
                if (way < least) (next, least) = (corner, way);
            }
        }
        return next;

        Vector3 Corner(int i) => ((i + 4) % 4) switch
        {
            0 => new(-half.X - beside, 0, half.Z + beside), 1 => new(half.X + beside, 0, half.Z + beside),
            2 => new(half.X + beside, 0, -half.Z - beside), _ => new(-half.X - beside, 0, -half.Z - beside),
        };

        bool IsClear(Vector3 from, Vector3 to)
        {
            var (enters, leaves) = (0f, 1f);
            foreach (var (start, way, edge) in ((float, float, float)[])[(from.X, to.X - from.X, half.X), (from.Z, to.Z - from.Z, half.Z)])
            {
                if (MathF.Abs(way) < 1e-4f)
                {
                    if (MathF.Abs(start) >= edge) return true;
                    continue;
                }
                var (one, other) = ((-edge - start) / way, (edge - start) / way);
                (enters, leaves) = (MathF.Max(enters, MathF.Min(one, other)), MathF.Min(leaves, MathF.Max(one, other)));
            }
            return enters >= leaves;
        }
    }
}
