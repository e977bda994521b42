/*
 * Furnishes a room with a puzzle: statues from a ledge go into numbered niches, and the right
 * order opens a closet. Build makes the closet first, because Pieces needs its door to say what
 * opens. Each niche accepts one statue and reports it to the shared puzzleSystem, which counts to
 * three. When it is solved, LooksAtIt turns the player towards the door and then sets the door
 * moving.
 */
namespace HollowHunt;

/// <summary>Three statues that belong into three niches, in an order that a plate tells in its own way.</summary>
sealed class Gallery : HouseRoom
{
    /// <summary>Metres from the floor to the ledge and to the niches, and between two of them.</summary>
    const float Ledge = .92f, Niches = 1.42f, Apart = .46f;

    static readonly Material
        marble = new() { Surface = SurfaceKind.Plain, Color = new(.82f, .8f, .76f), Shine = .5f, Wear = .15f },
        slate = new() { Surface = SurfaceKind.Concrete, Color = new(.3f, .32f, .35f), Size = 1.2f };

    static readonly Sound solved = new("statues are right", () => Wave.Tone(1.6f, 196).Struck(1.5f).With(Wave.Tone(1.4f, 294).Struck(1.3f), .7f, .12f)
        .With(Wave.Tone(1.2f, 392).Struck(1.1f), .6f, .24f).InRoom(.3f, 1.6f).Loud(-20).Samples);

    public override string Name => "Gallery";

    public override void Build(Site at)
    {
        // The far corner on the right, hence side 1. Closet has already set the door's
        // objectToMove when it returns, and Pieces reads it.
        var door = at.At(Wide / 2, 0, Deep).Closet(Shell.Walls, 1, Shell.Height);
        var wall = at.At(-Wide / 2 + .02f, 0, Deep * .5f).Turned(-90);
        Shelf(wall);
        Plate(at.At(-Wide / 2 + .02f, 0, Deep * .5f + 1.7f).Turned(-90));
        Pieces(wall, door);
    }

    static void Shelf(Site wall)
    {
        wall.Block(slate, new(0, Ledge / 2, -.35f), new(2, Ledge, .7f)).Box(slate, new(0, Niches - .04f, -.12f), new(2, .06f, .24f))
            .Box(slate, new(0, Niches + .62f, -.12f), new(2, .06f, .24f));
        // Four posts at -.69, -.23, .23 and .69 bound three niches whose middles lie at -.46, 0
        // and .46.
        for (int i = 0; i < 4; i++) wall.Box(slate, new((i - 1.5f) * Apart, Niches + .3f, -.12f), new(.04f, .6f, .24f));
        // Strokes number the niches: one under the first, two under the second, three under the
        // third. Taking off i / 2 centres each group, so the three stand at -.035, 0 and .035 from
        // the middle of their niche.
        for (int i = 0; i < 3; i++)
            for (int line = 0; line <= i; line++)
                wall.Box(marble, new((i - 1) * Apart + (line - i / 2f) * .035f, Niches - .04f, -.245f), new(.012f, .045f, .01f));
        wall.At(0, 0, -.5f).Shine(2.9f, Lamps.Warm, 4, 5, angle: 90);
    }

    /// <summary>Is read from close by.</summary>
    static void Plate(Site wall)
    {
        interactionObjectMessage words = new()
        {
            message = "The tower was first. The hill hid it from the sea. Last of all rose the moon.", tagToDetect = ["Player"], showMessageTime = 9,
            pressSecondTimeToStopReading = true,
        };
        wall.Box(Stuffs.Steel, new(0, Usable.High, -.01f), new(.5f, .32f, .02f));
        // Mere bars that look like lines of writing, each second one shorter. What is read comes
        // from the message above.
        for (int i = 0; i < 5; i++) wall.Box(Stuffs.Dark, new(i % 2 * -.02f, Usable.High + .1f - i * .05f, -.022f), new(.38f - i % 2 * .05f, .012f, .002f));
        wall.Put(new("Plate")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, Usable.High, -.05f),
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, -.5f, -.6f), Size = new(.9f, 1.8f, 1.2f) }, words,
                Usable.OnWall("Plate", "Read", "Read")]
        });
    }

    static void Pieces(Site wall, simpleMoveObjectSystem door)
    {
        const float before = -.5f;
        // The order in this array is the solution, since niche i takes statues[i]. It must agree
        // with the words on the plate. Each shape has its foot at -.13, which the heights of ledge
        // and niches count on.
        SceneObject[] statues =
        [
            Statue(wall, "Tower", -1, before, own => own.Tube(marble, new(0, -.13f, 0), new(0, .16f, 0), .06f, .05f, 16)
                .Tube(marble, new(0, .16f, 0), new(0, .2f, 0), .07f, sides: 16).Tube(marble, new(0, .2f, 0), new(0, .3f, 0), .06f, 0, 16)),
            Statue(wall, "Hill", 0, before,
                own => own.Tube(marble, new(0, -.13f, 0), new(0, .05f, 0), .12f, .03f, 20).Ball(marble, new(0, .05f, 0), new(.07f), 14)),
            Statue(wall, "Moon", 1, before,
                own => own.Tube(marble, new(0, -.13f, 0), new(0, .02f, 0), .025f, sides: 12).Ball(marble, new(0, .12f, 0), new(.22f), 22)),
        ];

        // The count of objects to place must match the statues and niches. The delay of 1.2 s
        // after solving is longer than the .9 s that LooksAtIt waits before it checks whether the
        // device is still in use; a shorter one could end the use first, and nobody would be
        // turned to the door.
        puzzleSystem puzzle = new()
        {
            dragableElements = [.. statues], numberObjectsToPlace = 3, layer = 1, maxRaycastDistance = 4, dragVelocity = 9, freezeRotationWhenGrabbed = true,
            objectCanBeRotated = true, horizontalRotationEnabled = true, verticalRotationEnabled = false, rotateSpeed = 2, resetObjectsWhenStopUse = true,
            canResetObjectsWhileUsing = true, useEventOnResetPuzzle = true, respawnDragableElements = true, respawnDragableElementsInOriginalPosition = true,
            checkIfObjectsToFarFromPuzzleZone = true, maxDistanceFromPuzzleZone = 1.5f, disableObjectActionAfterResolve = true,
            disableObjectTriggerAfterResolve = true, waitDelayToStopUsePuzzleAfterResolve = 1.2f,
            usePuzzleSolvedSound = true, puzzleSolvedSound = solved, activateActionScreen = false,
        };
        // the first niche is the tower's, the second the hill's
        for (int i = 0; i < 3; i++)
        {
            // The limit of .44 is just below the .46 between niches, so a statue in the middle of
            // one niche is beyond the reach of its neighbour. The triggers are narrower than Apart
            // as well and do not overlap.
            placeObjectSystem niche = new()
            {
                objectToPlace = statues[i], puzzleManager = puzzle, usePositionLimit = true, maxPositionDistance = .44f, placeObjectPositionSpeed = .8f,
                objectPlacedEvent = { puzzle.increaseNumberObjectsPlaced },
            };
            // The link back: when the puzzle is reset, each niche forgets its statue too, and it
            // can be placed again.
            puzzle.resetPuzzleEvent.Add(niche.resetNumberObjectsPlaced);
            wall.Put(new("Niche")
            {
                Position = new((i - 1) * Apart, Niches + .13f, -.13f),
                Parts = [niche, new BoxCollider { IsTrigger = true, Center = new(0, .1f, -.2f), Size = new(Apart - .05f, .5f, .7f) }]
            });
        }

        // Its place is measured from the device, to which it is handed as a part below.
        SceneObject middle = new("Middle") { Position = new(0, -.1f, before) };
        puzzle.respawnPosition = middle.Transform;
        // Just before the front edge of the ledge, which ends at -.7.
        var device = wall.At(0, 0, -.72f).Prepare(solved)
            .Device("Statues", "Put them right", new("View") { Position = new(0, -.02f, -.75f) }, new() { puzzle.startOrStopPuzzle }, true, puzzle, middle,
            DeviceKeys.Of(("Point at a piece", [DeviceKeys.Pointing]), ("Hold it", [DeviceKeys.Pressing]), ("Turn the piece", [Puzzles.Turn]),
                ("Move it away", [Puzzles.Farther]), ("Bring it near", [Puzzles.Nearer]), ("As it was", [Puzzles.AsBefore])));
        puzzle.puzzleSolvedEvent.Add(device.LooksAt(door.objectToMove, new() { door.activateMovement }).Begin);
    }

    /// <summary>They stand on the ledge in another order.</summary>
    static SceneObject Statue(Site wall, string name, int place, float before, Action<Site> shape)
    {
        // Moves each statue one place on, with the last going round to the first: -1 becomes 0, 0
        // becomes 1, and 1 becomes -1. So the tower stands in the middle, the hill on the right
        // and the moon on the left, none of them under its own niche.
        int stands = (place + 2) % 3 - 1;
        // The foot is .13 below the origin, so the statue starts 1 mm above the ledge and not
        // inside it.
        var statue = wall.At(stands * Apart, Ledge + .131f, before)
            .Moving(name, shape, new Body { Mass = 6, Smooth = true }, new BoxCollider { Center = new(0, .04f, 0), Size = new(.17f, .34f, .17f) });
        return statue;
    }
}
