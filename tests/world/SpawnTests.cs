/*
 * Tests spawnObject on two points: where a spawned thing comes to rest on a slope, and how a limit
 * on the number of things holds. Place gives the spawner its crate and adds it to the scene before
 * it is activated.
 */
namespace HollowHunt.Tests;

public class SpawnTests : SceneTest
{
    readonly SceneObject crate = new("Crate") { new BoxCollider() };

    spawnObject Place(spawnObject spawner)
    {
        spawner.objectToSpawn = crate;
        Add(new("Spawner") { spawner });
        return spawner;
    }

    [Fact]
    public void Things_come_to_lie_on_the_slope_below()
    {
        var slope = Add(new("Slope") { new BoxCollider { Size = new(20, 1, 20) } }).Transform;
        slope.Angles = new(0, 0, 30);
        var spawner = Place(new()
        {
            radiusToSpawn = 2, useRaycastToSpawnObject = true, launchRaycastToDownDirection = true, useInfiniteRaycastDistance = true,
            layerToSpawnObject = 1 << 0, adjustSpawnedObjectToSurfaceNormal = true, storeSpawnedObjects = true
        });
        spawner.Transform.Position = new(0, 10, 0);
        spawner.activateSpawnObject();

        var spawned = spawner.lastObjectSpawned.Transform;
        Assert.Equal("Crate", spawned.SceneObject.Name);
        Assert.True(Vector3.Dot(spawned.Up, slope.Up) > .999f);
        // Measured along the slope's normal: half its thickness, .5, and .1 above the surface.
        Assert.Equal(.6f, Vector3.Dot(spawned.Position - slope.Position, slope.Up), 2);
    }

    [Fact]
    public void A_full_place_waits_until_something_is_gone()
    {
        int full = 0;
        var spawner = Place(new()
        {
            storeSpawnedObjects = true, useSpawnLimitAmount = true, spawnLimitAmount = 3, spawnAmountOfSameObject = true, amountOfSameObjectToSpawn = 5
        });
        spawner.eventOnLimitReached.AddListener(() => full++);
        spawner.activateSpawnObject();
        // Five are asked for and three fit, so the call stops at three and reports the limit once.
        Assert.Equal((3, 1), (spawner.spawnedObjectList.Count, full));

        spawner.spawnedObjectList[0].Destroy();
        // Gives the spawner time to see that one is gone. The next call then fills a single place
        // and meets the limit again.
        Run(.1f);
        spawner.activateSpawnObject();
        Assert.Equal((3, 2), (spawner.spawnedObjectList.Count, full));
    }
}
