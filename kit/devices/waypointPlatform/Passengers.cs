namespace Qorvel;

/// <remarks>Whoever is within its trigger stands on it.</remarks>
public partial class waypointPlatform
{
    public string playerTag = "Player";
    public string vehicleTag = "vehicle";
    /// <summary>Of other things that it takes along.</summary>
    public List<string> tagToCheckToMove = [];

    [RunTime] public List<playerController> passengersInfoList = [];
    [RunTime] public List<vehicleHUDManager> vehiclesInfoList = [];

    readonly List<Transform> cargo = [];

    protected override void OnTriggerEnter(Collider other)
    {
        if (useJustToMovePlatform) return;

        var thing = other.SceneObject;
        if (thing.Tag == playerTag)
        {
            if (thing.Get<playerController>() is not { } character) return;

            if (!passengersInfoList.Contains(character)) passengersInfoList.Add(character);
            Take(character, platformTransform);
            if (stopIfPlayerOutside) checkMovementCoroutine(true);
        }
        else if (thing.Tag == vehicleTag)
        {
            if (applyDamage.getVehicleHUDManager(thing) is not { } vehicle || vehiclesInfoList.Contains(vehicle)) return;

            vehiclesInfoList.Add(vehicle);
            vehicle.setVehicleAndCameraParent(platformTransform);
        }
        else if (tagToCheckToMove.Contains(thing.Tag) && !cargo.Contains(thing.Transform))
        {
            cargo.Add(thing.Transform);
            thing.Transform.SetParent(platformTransform);
        }
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (useJustToMovePlatform) return;

        var thing = other.SceneObject;
        if (thing.Get<playerController>() is { } character && passengersInfoList.Contains(character)) Leave(character);
        else if (thing.Tag == vehicleTag && applyDamage.getVehicleHUDManager(thing) is { } vehicle && vehiclesInfoList.Remove(vehicle)) vehicle.setVehicleAndCameraParent(null);
        else if (cargo.Remove(thing.Transform)) thing.Transform.SetParent(null);
    }

    void LetGoOfTheFallen()
    {
        for (int i = passengersInfoList.Count - 1; i >= 0; i--)
            if (passengersInfoList[i] is not { IsOnHisFeet: true }) Leave(passengersInfoList[i]);
    }

    void Leave(playerController character)
    {
        passengersInfoList.Remove(character);
        if (character != null) Take(character, null);
        if (stopIfPlayerOutside && passengersInfoList.Count == 0) checkMovementCoroutine(false);
    }

    static void Take(playerController character, Transform parent)
    {
        character.setPlayerAndCameraParent(parent);
        character.setMovingOnPlatformActiveState(parent != null);
    }

    void ReleaseEverything()
    {
        foreach (var character in passengersInfoList)
            if (character != null) Take(character, null);
        foreach (var vehicle in vehiclesInfoList)
            if (vehicle != null) vehicle.setVehicleAndCameraParent(null);
        foreach (var thing in cargo)
            if (thing != null && thing.Parent == platformTransform) thing.SetParent(null);
        passengersInfoList.Clear();
        vehiclesInfoList.Clear();
        cargo.Clear();
    }
}
