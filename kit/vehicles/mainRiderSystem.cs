namespace Qorvel;

/// <summary>Base of the seats in which a character rides.</summary>
public class mainRiderSystem : Behaviour
{
    public bool vehicleOnlyForOnePlayer;

    public virtual void setCurrentPassenger(SceneObject passenger) { }
    public virtual void setEnteringOnVehicleFromDistanceState(bool state) { }
    public virtual SceneObject getVehicleGameObject() => null;
}
