/*
 * Decides which colliders the platform takes along and, where it waits for players, starts and
 * stops its movement. WhoseIs maps a collider to the object that counts, or to null; OnCome and
 * OnLeave take an object along or let it go. Players are also kept in passengersInfoList, and the
 * platform stops when the last of them has left.
 */
namespace Qorvel;

/// <remarks>Whoever is within its trigger stands on it.</remarks>
public partial class waypointPlatform
{
    public string playerTag = "Player";
    public string vehicleTag = "vehicle";
    /// <summary>Of other things that it takes along.</summary>
    public List<string> tagToCheckToMove = [];

    [RunTime] public List<playerController> passengersInfoList = [];

    public override Transform Deck => platformTransform ?? Transform;

    protected override SceneObject WhoseIs(Collider part)
    {
        var thing = part.SceneObject;
        if (useJustToMovePlatform) return null;
        if (thing.Tag == playerTag) return thing.Get<playerController>()?.SceneObject;
        if (applyDamage.getVehicleHUDManager(thing) is { } vehicle && vehicle.SceneObject.Tag == vehicleTag) return vehicle.SceneObject;
        return tagToCheckToMove.Contains(thing.Tag) ? thing : null;
    }

    protected override void OnCome(SceneObject who)
    {
        TakeAlong(who);
        if (who.Tag != playerTag) return;

        passengersInfoList.Add(who.Get<playerController>());
        // A running routine is left alone, since starting it again would repeat the wait before
        // the next waypoint.
        if (stopIfPlayerOutside && movement is not { IsRunning: true }) checkMovementCoroutine(true);
    }

    protected override void OnLeave(SceneObject who)
    {
        LetGo(who);
        int gone = passengersInfoList.RemoveAll(passenger => passenger == null || passenger.SceneObject == who);
        if (gone > 0 && stopIfPlayerOutside && passengersInfoList.Count == 0) checkMovementCoroutine(false);
    }
}
