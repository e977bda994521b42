namespace Qorvel;

/// <summary>A character's gravity: down as for everybody, or towards any surface that it chooses.</summary>
public class gravitySystem : gravityObjectManager
{
    public bool gravityPowerEnabled;
    public bool gravityPowerActive;
    public bool circumnavigableSurfaceFound;
    public Transform currentSurfaceBelowPlayer;

    public void stopGravityPower() { }
    public void setZeroGravityModeOnState(bool state) { }
    public void setfreeFloatingModeOnState(bool state) { }
    public void addObjectToCurrentZeroGravityRoomSystem(SceneObject newObject) { }
    public void setNewParent(Transform newParent) { }
    public void death(bool state) { }
}
