namespace Qorvel;

/// <summary>The zones whose gravity the character has, and how it keeps up with them.</summary>
public partial class gravitySystem
{
    /// <summary>Zones whose edge it has crossed while it turned, because that swings head and feet about.</summary>
    readonly List<(setGravity Zone, bool IsInside)> crossed = [];
    readonly List<setGravity> zones = [];
    readonly List<Collider> around = [];
    zeroGravityRoomSystem enteredWhileTurning;
    /// <summary>Zones notice its body; of whoever rides, hides or is switched off they notice nothing.</summary>
    bool isNoticed = true;

    /// <summary>Goes into a zone, or leaves it: at once, or when the turn is over.</summary>
    internal void CrossEdge(setGravity zone, bool isInside)
    {
        zones.Remove(zone);
        if (isInside) zones.Add(zone);
        crossed.RemoveAll(known => known.Zone == zone);
        if (rotating) crossed.Add((zone, isInside));
        else zone.Cross(playerCollider, isInside);
    }

    internal void EnterLater(zeroGravityRoomSystem room) => enteredWhileTurning = room;

    void KeepUpWithZones()
    {
        if (isNoticed != playerCollider is { Enabled: true })
        {
            isNoticed = !isNoticed;
            if (isNoticed && !dead) LeaveZonesBehind();
        }
        while (!rotating && crossed.Count > 0)
        {
            var (zone, isInside) = crossed[0];
            crossed.RemoveAt(0);
            if (zone != null) zone.Cross(playerCollider, isInside);
        }
        if (rotating || enteredWhileTurning is not { } room) return;

        enteredWhileTurning = null;
        if (room != null && room.charactersInsideList.Contains(SceneObject)) room.checkObjectToAdd(SceneObject);
    }

    /// <summary>For somebody who has come out of a vehicle or a hiding place, maybe elsewhere.</summary>
    void LeaveZonesBehind()
    {
        if (currentZeroGravityRoom != null) currentZeroGravityRoom.checkObjectToRemove(SceneObject);
        SceneObject[] near = [.. Around(1).Select(volume => volume.SceneObject)];
        if (externalNormal != null
            && !Array.Exists(near, volume => volume.Get<updateCharacterGravityTriggerSystem>() is { } zone && IsLedBy(zone.gravityDirectionTransform)))
            setUpdateCurrentNormalByExternalTransformState(false, externalNormal, false);
        foreach (var zone in zones.ToArray())
            if (zone != null && !near.Contains(zone.SceneObject)) CrossEdge(zone, false);
    }

    /// <summary>For somebody who is back on his feet.</summary>
    void ComeIntoZones()
    {
        if (currentZeroGravityRoom != null) currentZeroGravityRoom.ComeBack(SceneObject);
        foreach (var volume in Around(.1f).ToArray())
        {
            if (!volume.IsTrigger) continue;

            if (volume.Get<setGravity>() is { typeOfTrigger: not setGravity.triggerType.exit } zone) zone.checkTriggerType(playerCollider, true);
            volume.Get<updateCharacterGravityTriggerSystem>()?.checkObjectOnGravitySystem(SceneObject, true);
        }
    }

    List<Collider> Around(float radius)
    {
        around.Clear();
        Physics.OverlapSphere(gravityCenter.Position, radius, around);
        return around;
    }
}
