/*
 * Builds a cupboard from boards, lays the given things on one shelf, and hangs two wings that are
 * used separately. Build makes the body first, then the things, then a wing for each side, and
 * ties all of it together through one closetSystem. Each wing has its own device, which tells the
 * closet who uses it and which leaf to move. The wings are entered into closetDoorList in the
 * order left, right, and the last step depends on that order.
 */
namespace HollowHunt;

/// <summary>Has two wings that open one by one, and things inside that nobody can take through the wood.</summary>
static class Cupboard
{
    const float Wide = 1.24f, High = 1.96f, Deep = .46f, Thick = .03f, OpenAngle = 104;

    /// <summary>Stands with its back at the spot.</summary>
    /// <param name="things">Lie side by side on the shelf that one looks at.</param>
    public static void Build(Site at, Material wood, params ReadOnlySpan<SceneObject> things)
    {
        // Half the width less one side board, .62 - .03 = .59, which is also how far each hinge is
        // from the middle.
        const float shelf = 1.24f, wing = Wide / 2 - Thick;
        at.Box(wood, new(0, High / 2, -Thick / 2), new(Wide, High, Thick)).Box(wood, new(0, High - Thick / 2, -Deep / 2), new(Wide + .08f, Thick, Deep + .08f))
            .Box(wood, new(0, .05f, -Deep / 2), new(Wide, .1f, Deep)).Solid(new(0, High / 2, -Deep / 2), new(Wide, High, Deep), Ground.Wood);
        foreach (float high in (float[])[.44f, .84f, shelf, 1.62f]) at.Box(Stuffs.Crate, new(0, high, -Deep / 2), new(Wide - Thick, .02f, Deep - .04f));

        closetSystem closet = new() { openType = closetSystem.doorOpenType.rotate, useSounds = true };
        for (int i = 0; i < things.Length; i++)
        {
            // The things start inactive and nothing here wakes them; they are given to the closet
            // as objectsInDoor.
            things[i].Active = false;
            // Each gets the middle of an equal share of the width: two things lie at -.31 and .31.
            // The shelf board is .02 thick, so .012 above its middle is 2 mm over its top.
            things[i].Transform.LocalPosition = new((i + .5f) * Wide / things.Length - Wide / 2, shelf + .012f, -Deep / 2);
            at.Put(things[i]);
        }
        foreach (int side in (int[])[-1, 1])
        {
            at.Box(wood, new(side * (Wide - Thick) / 2, High / 2, -Deep / 2), new(Thick, High, Deep));
            Vector3 hinge = new(side * (Wide / 2 - Thick), 0, -Deep);
            electronicDevice device = new()
            {
                useOnlyForTrigger = true, sendCurrentPlayerOnEvent = true, setCurrentPlayerEvent = new() { closet.setCurrentPlayer }
            };
            // The leaf's origin is its hinge, so turning it swings the wing. The board reaches
            // from .003 to .587 towards the middle, which leaves 6 mm between both wings, and from
            // .11 to 1.91 in height, clear of plinth and top.
            var leaf = at.At(hinge).Moving("Wing", board => board
                .Box(wood, new(-side * wing / 2, High / 2 + .03f, 0), new(wing - .006f, High - .16f, Thick))
                .Box(Stuffs.Steel, new(-side * (wing - .05f), Usable.High - .4f, -.03f), new(.02f, .14f, .03f)),
                new SoundSource { NearDistance = 1.5f, FarDistance = 14 }, new SceneObject("Cupboard")
                {
                    Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(-side * wing / 2, Usable.High, 0),
                    Parts = [new SphereCollider { IsTrigger = true, Radius = .8f }, Usable.Prompt("Cupboard", "Open", "Close"), device]
                });
            // The leaf's transform goes along with the call, so that the shared closet can tell
            // which wing is meant.
            device.functionToUseDevice.Add(closet.changeDoorOpenCloseState, leaf.Transform);
            closet.closetDoorList.Add(new()
            {
                doorTransform = leaf.Transform, openSpeed = 1.8f, openSound = Hinges.Opens, closeSound = Hinges.Closes, objectsInDoor = [.. things],
                rotatedPosition = at.Put(new("Opened") { Position = hinge, Angles = new(0, -side * OpenAngle, 0) }).Transform
            });
        }
        // Only now do both leaves exist, so only now can each name the other.
        var (left, right) = (closet.closetDoorList[0], closet.closetDoorList[1]);
        left.othersDoors.Add(right.doorTransform);
        right.othersDoors.Add(left.doorTransform);
        at.Prepare(Hinges.Opens, Hinges.Closes).Put(new("Cupboard") { closet });
    }
}
