namespace Qorvel;

/// <summary>Has one mine at a time laid by its character, who sets it off when he wants to.</summary>
public class manualDetonationMineSystem : Behaviour
{
    /// <summary>Seconds before which a new one doesn't go off.</summary>
    public float minDelayToActivateMine;
    /// <summary>To be bound to what makes it, which then says so by <see cref="setCurrentMine"/>.</summary>
    public EventList eventToPlaceNewMine = new();

    [RunTime] public SceneObject currentMine;
    [RunTime] public manualDetonationMineObject currentManualDetonationMineObject;
    [RunTime] public float lastTimeMinePlaced;

    public void placeNewMine()
    {
        if (currentManualDetonationMineObject == null) eventToPlaceNewMine.Call();
    }

    public void setCurrentMine(SceneObject newMine)
    {
        if (newMine?.Get<manualDetonationMineObject>() is not { } mine) return;

        currentMine = newMine;
        currentManualDetonationMineObject = mine;
        lastTimeMinePlaced = Time.Now;
        mine.setManualDetonationMineSystem(this);
    }

    public void activateCurrentMine()
    {
        if (currentManualDetonationMineObject == null || Time.Now <= lastTimeMinePlaced + minDelayToActivateMine) return;

        var mine = currentManualDetonationMineObject;
        removeCurrentMine();
        mine.activateMine();
    }

    public void removeCurrentMine() => (currentMine, currentManualDetonationMineObject) = (null, null);
}
