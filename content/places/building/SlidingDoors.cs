/*
 * Builds a door of two sliding leaves with its frame, and sets up the doorSystem that moves them.
 * Each leaf is listed there together with an empty object that marks where it goes when open.
 * Without a mark, a trigger box around the threshold notices people; with one, a target calls the
 * door when something hits it, and the door closes by itself after a while.
 */
namespace HollowHunt;

/// <summary>Two leaves that slide behind the panels beside them: for whoever comes near, or when their mark is shot at.</summary>
public static class SlidingDoors
{
    const float Thick = .05f;

    /// <param name="mark">Where a shot has to hit, seen from the middle of the threshold; without one it notices people.</param>
    public static void SlidingDoor(this Site at, Material leaf, Material frame, float width, float height, Vector3? mark = null)
    {
        // Each leaf travels half the width, so a speed that grows with the width keeps that in
        // proportion. Only a shot door closes on time, as it has no trigger box for people to
        // leave.
        doorSystem door = new()
        {
            tagListToOpen = Passers.All, openSpeed = width, openSound = Hinges.Slides, closeSound = Hinges.Slides,
            doorTypeInfo = mark == null ? doorSystem.doorType.trigger : doorSystem.doorType.shoot, closeAfterTime = mark != null, timeToClose = 4,
        };
        float half = width / 2;
        foreach (int side in (int[])[-1, 1])
        {
            var one = at.At(side * half / 2, height / 2, 0).Moving("Leaf", board => board
                .Box(leaf, default, new(half, height, Thick))
                .Box(Stuffs.Steel, new(-side * (half / 2 - .08f), 0, 0), new(.025f, height / 4, Thick + .03f)), new Body { IsKinematic = true },
                new BoxCollider { Size = new(half, height, Thick) });
            one.Layer = GameLayers.Doors;
            // With a width of 2, a leaf's middle goes from .5 to 1.5, which clears the whole
            // opening.
            door.doorsInfo.Add(new() { doorMesh = one, openedPosition = at.Put(new("Open") { Position = new(side * half * 1.5f, height / 2, 0) }) });

            // A panel on either side leaves a gap of .08 for the leaf, exactly as thick as the
            // steel grip on it; a thicker grip would cut into them. The frame takes up twice the
            // width and .2 more.
            foreach (float z in (float[])[-.06f, .06f])
                at.Block(frame, new(side * (half * 1.5f + .03f), height / 2, z), new(half + .06f, height, .04f), Ground.Wood);
            at.Block(frame, new(side * (width + .06f), height / 2, 0), new(.08f, height, .18f), Ground.Wood);
        }
        at.Block(frame, new(0, height + .06f, 0), new(width * 2 + .2f, .12f, .2f), Ground.Wood);

        SoundSource sound = new() { NearDistance = 1.5f, FarDistance = 22 };
        // The door is put into the scene after both leaves are listed. The trigger reaches 1.3
        // metres to both sides of the threshold.
        if (mark is { } place)
        {
            at.Put(new("Sliding door") { door, sound });
            Mark(at.At(place), door);
        }
        else at.Put(new("Sliding door")
        {
            Layer = GameLayers.Usable, Parts = [new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(width, 1.8f, 2.6f) }, door, sound]
        });
        at.Prepare(Hinges.Slides);
    }

    static void Mark(Site at, doorSystem door)
    {
        // Smaller rings stand further out, towards negative Z, so that larger ones don't hide
        // them: radii .2, .14 and .08 at .02, .03 and .04.
        for (int ring = 0; ring < 3; ring++)
            at.Tube(ring % 2 == 0 ? Stuffs.RedRust : Stuffs.Paper, default, new(0, 0, -.01f * (ring + 2)), .2f - ring * .06f, sides: 20);
        at.Put(new("Mark")
        {
            new BoxCollider { Size = new(.4f, .4f, .06f) },
            new checkCollisionType
            {
                onTriggerEnter = true, useEvents = true, useOnTriggerEnterEventWithObject = true, onTriggerEnterEventWithObject = new() { door.doorsShooted }
            }
        });
    }
}
