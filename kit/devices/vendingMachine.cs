namespace Qorvel;

/// <summary>Hands out copies of things.</summary>
public class vendingMachine : Behaviour
{
    public bool vendingMachineEnabled = true;
    public SceneObject objectToSpawn;
    /// <summary>One of each, instead.</summary>
    public bool spawnObjectList;
    public List<SceneObject> objectListToSpawn = [];
    public Transform spawnPosition;
    /// <summary>Metres around that place in which they fall.</summary>
    public float radiusToSpawn;
    public bool useSpawnLimitAmount;
    public int spawnLimitAmount;

    [RunTime, Kept] public int currentSpawnAmount;

    public void getObject()
    {
        if (!spawnObjectList) spawnObject(objectToSpawn);
        else
            foreach (var template in objectListToSpawn) spawnObject(template);
    }

    public void spawnObject(SceneObject template)
    {
        if (!vendingMachineEnabled || template == null || spawnPosition is null || useSpawnLimitAmount && currentSpawnAmount >= spawnLimitAmount) return;

        currentSpawnAmount++;
        var off = radiusToSpawn > 0 ? Chance.InCircle * radiusToSpawn : default;
        var copy = template.Clone(spawnPosition.Position + new Vector3(off.X, 0, off.Y), spawnPosition.Rotation);
        (copy.Name, copy.Active) = (template.Name, true);
    }

    public void setVendingMachineEnabledState(bool state) => vendingMachineEnabled = state;
}
