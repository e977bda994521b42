/*
 * Finds a place where somebody can stand when he gets off, and decides whether a door can be used
 * at all. Each candidate mark is tested by IsFree, which sweeps a thin sphere outwards to it, and
 * OnGround then lowers a free one to the ground. PlaceToGetOff returns the first that passes, or
 * Nowhere, while HasWayThroughDoor asks only about the side of the door in question.
 */
using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>Where somebody gets off: at his own side if it is free, or else wherever there is room.</summary>
public abstract partial class riderSeats
{
    /// <summary>Metres that somebody needs at least.</summary>
    protected const float Slim = .1f;

    /// <summary>
    /// One list for all vehicles, filled by each query and read straight after it; nothing may keep
    /// it or start another query while going through it.
    /// </summary>
    static readonly List<Hit> met = [];

    /// <summary>The place beside the seat, whether it is free or not.</summary>
    public Vector3 getGetOffPosition(IKDrivingInformation seat) => seat?.vehicleSeatInfo is not { } info ? Transform.Position
        : Beside(info, info.getOffPlace)?.Position ?? info.seatTransform?.Position ?? Transform.Position;

    /// <summary>
    /// With this false and TriesEnds false as well, nobody finds a place to get off.
    /// </summary>
    protected virtual bool TriesSides => true;
    protected virtual bool TriesEnds(seatInfo seat) => false;

    Vector3 PlaceToGetOff(seatInfo seat)
    {
        if (TriesSides)
        {
            var other = seat.getOffPlace == getOffSide.left ? getOffSide.right : getOffSide.left;
            if (IsFree(seat, Beside(seat, seat.getOffPlace), Outwards(seat, seat.getOffPlace)) is { } near) return OnGround(seat, near);

            Log.If(showDebugPrint, $"Obstacle detected at the {seat.getOffPlace} side");
            Log.If(showDebugPrint, "Checking the other side to get off");
            if (IsFree(seat, Beside(seat, other), Outwards(seat, other)) is { } far) return OnGround(seat, far);

            Log.If(showDebugPrint, "Obstacle detected at the other side");
        }
        if (!TriesEnds(seat)) return Nowhere;

        Log.If(showDebugPrint, "Checking the front to get off");
        // A missing mark is harmless here: IsFree turns it down before it looks at the direction.
        if (IsFree(seat, seat.frontGetOffPosition, seat.frontGetOffPosition?.Forward ?? default) is { } front) return OnGround(seat, front);

        Log.If(showDebugPrint, "Obstacle detected at the front side");
        Log.If(showDebugPrint, "Checking the rear to get off");
        // Outwards at the rear is against the mark's Forward.
        if (IsFree(seat, seat.rearGetOffPosition, -(seat.rearGetOffPosition?.Forward ?? default)) is { } rear) return OnGround(seat, rear);

        Log.If(showDebugPrint, "Obstacle detected at the rear side");
        return Nowhere;
    }

    /// <summary>On his own side nothing is in the way, the vehicle stands upright, and who wants to get in is there.</summary>
    protected bool HasWayThroughDoor(Passage passage)
    {
        // Upright is the cosine between the seat's up and the ground's normal: .7 allows a lean of
        // about 45 degrees.
        const float AtDoor = 2.2f, Upright = .7f;

        // Goes first because it may choose the door of another seat, and ByDoorOf is read next.
        if (passage.GetsOn) ChooseDoor(passage);
        var seat = passage.ByDoorOf;
        if (Beside(seat, seat.getOffPlace) is not { } mark || Vector3.Dot(seat.seatTransform.Up, Normal) < Upright
            || IsFree(seat, mark, Outwards(seat, seat.getOffPlace)) == null) return false;
        // Who gets out is at the door anyway, and for a walker WalksItself has already checked the
        // distance.
        if (!passage.GetsOn || WalksItself(passage)) return true;

        return Vector3.Distance(passage.Who.Transform.Position, mark.Position) < (FindsDoor(passage) ? FarthestOnTheWay : AtDoor);
    }

    static bool FindsDoor(Passage passage) =>
        passage.Info.actionSystemToEnterVehicle is { actionInfoList: [{ usePlayerWalkTarget: true }, ..] }
            && passage.Rider.mainPlayerComponentsManager?.mainPlayerActionSystem?.mainAINavmesh != null;

    static Transform Beside(seatInfo seat, getOffSide side) => side == getOffSide.right ? seat.rightGetOffPosition : seat.leftGetOffPosition;
    static Vector3 Outwards(seatInfo seat, getOffSide side) => seat.seatTransform.Right * (side == getOffSide.right ? 1 : -1);

    /// <summary>
    /// The sweep begins as far inwards of the mark as the seat is from it and ends there: with 1.5
    /// m between them it covers those 1.5 m and leaves what lies beyond untested. Null means
    /// blocked or no mark.
    /// </summary>
    Vector3? IsFree(seatInfo seat, Transform mark, Vector3 outwards)
    {
        if (mark == null) return null;

        float way = Vector3.Distance(seat.seatTransform.Position, mark.Position);
        Physics.SphereCastAll(mark.Position - outwards * way, Slim, outwards, met, way, Obstacles, triggers: false);
        foreach (var hit in met)
        {
            // through the vehicle one gets by its doors
            if (IsOwn(hit.Collider)) continue;

            Log.If(showDebugPrint, $"Obstacle detected is {hit.Collider.Name} at a distance of {hit.Distance}");
            return null;
        }
        return mark.Position;
    }

    bool IsOwn(Collider found) => getVehicleGameObject() is { } vehicle && found.Transform.IsBelow(vehicle.Transform);

    /// <summary>Below the place, if there is ground in reach.</summary>
    Vector3 OnGround(seatInfo seat, Vector3 place)
    {
        // A distance of zero or less turns the search off, and he is put at the mark's own height.
        if (seat.getOffDistance <= 0) return place;

        Physics.RayAll(place, -Normal, met, seat.getOffDistance, Obstacles, triggers: false);
        foreach (var hit in met)
            if (!IsOwn(hit.Collider)) return hit.Point;
        // No ground in reach, so he starts at the mark, perhaps in the air.
        return place;
    }
}
