namespace Qorvel;

/// <summary>Base of what takes along whoever is on it.</summary>
public abstract class Carrier : Threshold
{
    /// <summary>What moves.</summary>
    public virtual Transform Deck => Transform;

    protected override void OnDisable()
    {
        base.OnDisable();
        foreach (var body in Deck.SceneObject.GetAllBelow<ragdollActivator>(inactiveToo: true)) body.LeaveCarrier();
    }

    protected void TakeAlong(SceneObject who)
    {
        if (who.Get<playerController>() is { } character) character.RideOn(Deck);
        else if (who.Get<vehicleHUDManager>() is { } vehicle) vehicle.setVehicleAndCameraParent(Deck);
        else who.Transform.SetParent(Deck);
    }

    /// <remarks>Something else may carry it by now.</remarks>
    protected void LetGo(SceneObject who)
    {
        if (who?.Get<playerController>() is { } character) character.LeaveRide(Deck);
        else if (who?.Transform.Parent != Deck) return;
        // a wreck is noticed no more, and lies where it lay
        else if (who.Get<vehicleHUDManager>() is { destroyed: true }) return;
        else if (who.Get<vehicleHUDManager>() is { } vehicle) vehicle.setVehicleAndCameraParent(null);
        else who.Transform.SetParent(null);
    }
}
