namespace Qorvel;

/// <summary>Base of what takes along whoever is on it.</summary>
public abstract class Carrier : Threshold
{
    readonly List<ragdollActivator> fallen = [];

    protected override void OnDisable()
    {
        base.OnDisable();
        foreach (var body in fallen) body?.setCharacterBodyParentOut();
        fallen.Clear();
    }

    protected static void TakeAlong(SceneObject who, Transform on)
    {
        if (who.Get<playerController>() is { } character) character.RideOn(on);
        else if (who.Get<vehicleHUDManager>() is { } vehicle) vehicle.setVehicleAndCameraParent(on);
        else who.Transform.SetParent(on);
    }

    /// <remarks>Something else may carry it by now. Who has fallen lies on it as before, and the floor doesn't rise through him.</remarks>
    protected void LetGo(SceneObject who, Transform from)
    {
        if (who?.Get<ragdollActivator>() is { } body && body.isRagdollActive() && !fallen.Contains(body)) fallen.Add(body);
        if (who?.Get<playerController>() is { } character) character.LeaveRide(from);
        else if (who?.Transform.Parent != from) return;
        // a wreck is noticed no more, and lies where it lay
        else if (who.Get<vehicleHUDManager>() is { destroyed: true }) return;
        else if (who.Get<vehicleHUDManager>() is { } vehicle) vehicle.setVehicleAndCameraParent(null);
        else who.Transform.SetParent(null);
    }
}
