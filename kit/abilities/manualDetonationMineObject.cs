namespace Qorvel;

/// <summary>Goes off when the one who laid it says so.</summary>
public class manualDetonationMineObject : Behaviour
{
    public EventList eventToActivateMine = new();

    [RunTime] public manualDetonationMineSystem mainManualDetonationMineSystem;

    public void activateMine() => eventToActivateMine.Call();

    /// <summary>Its owner may lay another.</summary>
    public void removeMine()
    {
        // he may have another by now
        if (mainManualDetonationMineSystem is { } all && all.currentManualDetonationMineObject == this) all.removeCurrentMine();
    }

    public void setManualDetonationMineSystem(manualDetonationMineSystem newSystem) => mainManualDetonationMineSystem = newSystem;
}
