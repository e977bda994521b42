namespace Qorvel;

/// <summary>What a weapon loses when a copy of it becomes something to pick up.</summary>
public class weaponPartstToRemoveOnPickupCreation : Behaviour
{
    public List<SceneObject> objectListToRemove = [];

    public void removeWeaponObjects()
    {
        foreach (var part in objectListToRemove)
            if (part != null) part.DestroyNow();
        objectListToRemove.Clear();
    }
}
