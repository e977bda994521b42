namespace Qorvel;

/// <summary>Rides in the partner's vehicle.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Follows a partner who drives on foot.</summary>
    [RunTime] public bool ignoreCheckPartnerOnVehicle;
    [RunTime] public bool characterOnVehicle, followingPartnerDrivingOnFoot;
    [RunTime] public SceneObject currentVehicle;

    public bool isCharacterOnVehicle() => characterOnVehicle;
    public void setIgnoreCheckPartnerOnVehicleState(bool state) => ignoreCheckPartnerOnVehicle = state;
    public void enterOnVehicle(SceneObject newVehicle) { }
    public void getOffFromVehicle() { }
    public void removeStateOnVehicle() { }
    public void setAICharacterOnVehicle(SceneObject newVehicle) { }
}
