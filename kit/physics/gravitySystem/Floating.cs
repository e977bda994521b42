namespace Qorvel;

/// <summary>Floating without gravity.</summary>
public partial class gravitySystem
{
    public bool startWithZeroGravityMode;

    [RunTime] public bool zeroGravityModeOn, freeFloatingModeOn;
    [RunTime] public bool playerInsideGravityRoom;
    [RunTime] public zeroGravityRoomSystem currentZeroGravityRoom;

    bool startWithZeroGravityModeChecked;

    void StartFloating()
    {
        if (startWithZeroGravityModeChecked) return;

        startWithZeroGravityModeChecked = true;
        if (startWithZeroGravityMode) setZeroGravityModeOnState(true);
    }

    public void setZeroGravityModeOnState(bool state) { }
    public void setfreeFloatingModeOnState(bool state) { }
    public void addObjectToCurrentZeroGravityRoomSystem(SceneObject newObject) { }
}
