namespace HollowHunt;

/// <summary>Doors whose leaves slide into the wall on both sides.</summary>
public static class WallDoors
{
    const float Thick = .045f;

    /// <summary>From the middle of the threshold. The door is told by others when to open.</summary>
    public static doorSystem WallDoor(this Site at, Material leaf, float width, float height, doorSystem door = null)
    {
        door ??= new() { doorTypeInfo = doorSystem.doorType.button };
        (door.openSpeed, door.openSound) = (width * .7f, Hinges.Slides);
        door.closeSound = Hinges.Slides;
        foreach (int side in (int[])[-1, 1])
        {
            var one = at.At(side * width / 4, height / 2, 0).Moving("Leaf", board => board
                .Box(leaf, default, new(width / 2, height, Thick)).Box(Stuffs.Dark, new(-side * width / 4, 0, 0), new(.012f, height, Thick + .004f)),
                new BoxCollider { Size = new(width / 2, height, Thick * 2) }, new DoorLeaf { door = door });
            one.Layer = GameLayers.Doors;
            door.doorsInfo.Add(new() { doorMesh = one, openedPosition = at.Put(new("Open") { Position = new(side * width * .745f, height / 2, 0) }) });
        }
        at.Prepare(Hinges.Slides).Put(new("Sliding door") { door, new SoundSource { NearDistance = 1.5f, FarDistance = 22 } });
        return door;
    }
}

/// <summary>A door opens again as long as somebody stands in it.</summary>
public class LightBarrier : Behaviour
{
    const int Bodies = 1 << GameLayers.Characters | 1 << GameLayers.Hunters;

    public doorSystem door;
    public Vector3 size;

    protected override void OnPhysicsStep()
    {
        if (door.exit && Physics.TouchesBox(Transform.Position, size / 2, Transform.Rotation, Bodies, triggers: false)) door.openDoors();
    }
}
