/*
 * Plays puzzles through the pointer: a place in the world is turned into a pixel, the mouse goes
 * there, and the puzzle finds what lies under it. The constructor makes a player with the managers
 * for puzzles and padlocks, hands him to the device and adds the eye. Drag, Click and PointAt then
 * act as his hand, and activateDevice takes a puzzle up or puts it down. Some tests skip the hand
 * and call the puzzle's methods with names instead. Counter shows whether a solution is told just
 * once.
 */
namespace HollowHunt.Tests;

/// <summary>Puzzles as their players have them: before a camera, with a mouse.</summary>
public class PuzzleTests : SceneTest
{
    readonly electronicDevice device = new() { useMoveCameraToDevice = true };
    readonly Camera eye = new() { LayerMask = 1 };
    readonly playerComponentsManager hub;

    public PuzzleTests()
    {
        var all = KitCharacter.Make("Player");
        hub = all.GetBelow<playerComponentsManager>();
        hub.mainPlayerController.Enabled = hub.mainPlayerCamera.Enabled = hub.mainPauseManager.Enabled = false;
        hub.SceneObject.Add(hub.mainPuzzleSystemPlayerManagement = new());
        hub.SceneObject.Add(hub.mainPadlockSystemPlayerManagement = new());
        Add(all);
        RunFrame();
        // Set after the first frame, so nothing done on the player's start can put another camera
        // in its place.
        hub.mainPlayerCamera.mainCamera = eye;
        Add(new("Eye") { Tag = "MainCamera", Parts = [eye] });
        device.currentPlayer = hub.SceneObject;
        Screen.Cursor = Cursor.Shown;
    }

    /// <summary>One way again and again for one piece, two metres before the eyes.</summary>
    void Drag(Vector3 from, Vector3 to)
    {
        // The piece gets .1 seconds to be taken before the pointer leaps to the goal and a whole
        // second to follow it; only then is the button let go.
        PointAt(from);
        Devices.Press(KeyCode.Mouse0);
        Run(.1f);
        PointAt(to);
        Run(1);
        Devices.Release(KeyCode.Mouse0);
        Run(.05f);
    }

    /// <summary>
    /// The var pattern matches whatever comes, so it only names the result in order to drop its
    /// depth.
    /// </summary>
    void PointAt(Vector3 place) => Devices.PointAt(eye.WorldToScreen(place) is var pixel ? new(pixel.X, pixel.Y) : default);

    void Click(Vector3 place)
    {
        PointAt(place);
        Devices.Press(KeyCode.Mouse0);
        Run(.05f);
        Devices.Release(KeyCode.Mouse0);
        Run(.05f);
    }

    /// <summary>
    /// The collider sits on a child of the body, so a ray meets the shape while the piece to be
    /// moved is its parent.
    /// </summary>
    static SceneObject Piece(string name, float x) => Add(new(name)
    {
        Position = new(x, 0, 2), Parts = [new Body { Mass = 2, UseGravity = false }, new SceneObject("Shape") { new BoxCollider { Size = new(.2f) } }],
    });

    [Fact]
    public void Pieces_are_dragged_into_their_places_and_go_back_when_one_gives_up()
    {
        SceneObject[] pieces = [Piece("Red", -.6f), Piece("Blue", .6f)];
        puzzleSystem puzzle = new()
        {
            dragableElements = [.. pieces], layer = 1, maxRaycastDistance = 5, numberObjectsToPlace = 2, resetObjectsWhenStopUse = true,
            useEventOnResetPuzzle = true, freezeRotationWhenGrabbed = true, disableObjectActionAfterResolve = true, waitDelayToStopUsePuzzleAfterResolve = .5f,
            electronicDeviceManager = device,
        };
        Counter solved = new();
        puzzle.puzzleSolvedEvent = new() { solved.Count };
        device.functionToUseDevice = new() { puzzle.startOrStopPuzzle };
        var places = pieces.Select((piece, i) =>
        {
            placeObjectSystem place = new()
            {
                objectToPlace = piece, puzzleManager = puzzle, placeObjectPositionSpeed = 1, objectPlacedEvent = { puzzle.increaseNumberObjectsPlaced }
            };
            // Each place hangs on the puzzle's reset event, so giving up reaches the places as
            // well as the count.
            puzzle.resetPuzzleEvent.Add(place.resetNumberObjectsPlaced);
            return Add(
                new("Place") { Position = new(i * .8f - .4f, .7f, 2), Parts = [place, new BoxCollider { IsTrigger = true, Size = new(.3f) }] }).Transform;
        }).ToArray();
        Add(new("Puzzle") { device, puzzle, solved });
        Run(.1f);

        // nobody uses it yet
        Drag(new(-.6f, 0, 2), new(-.4f, .7f, 2));
        Assert.Equal(new(-.6f, 0, 2), pieces[0].Transform.Position);

        device.activateDevice();
        Drag(new(-.6f, 0, 2), new(-.4f, .7f, 2));
        Run(1);
        Assert.Equal((1, places[0].Position), (puzzle.currentNumberObjectsPlaced, pieces[0].Transform.Position));
        Assert.True(hub.mainPuzzleSystemPlayerManagement.usingPuzzle);
        device.activateDevice();
        Run(.1f);
        Assert.Equal((0, new Vector3(-.6f, 0, 2), false),
            (puzzle.currentNumberObjectsPlaced, pieces[0].Transform.Position, hub.mainPuzzleSystemPlayerManagement.usingPuzzle));

        device.activateDevice();
        Drag(new(-.6f, 0, 2), new(-.4f, .7f, 2));
        // the other one's place is no place for it
        Drag(new(.6f, 0, 2), new(-.1f, .7f, 2));
        Assert.Equal(1, puzzle.currentNumberObjectsPlaced);
        Drag(new(-.1f, .7f, 2), new(.4f, .7f, 2));
        // Long enough for the piece to settle and for the .5 seconds after which the puzzle lets
        // its user go.
        Run(1.5f);
        Assert.Equal((1, false, true), (solved.Times, device.usingDevice, puzzle.puzzleSolved));
        Assert.Equal(places[1].Position, pieces[1].Transform.Position);
        // One more piece than needed may not solve it a second time.
        puzzle.increaseNumberObjectsPlaced();
        Assert.Equal(1, solved.Times);
    }

    [Fact]
    public void A_thing_is_only_taken_in_its_turn_and_turned_the_right_way()
    {
        var thing = Piece("Thing", 0);
        placeObjectSystem place = new()
        {
            objectToPlace = thing, useRotationLimit = true, needsOtherObjectPlacedBefore = true, numberOfObjectsToPlaceBefore = 2, placeObjectPositionSpeed = 1
        };
        Add(new("Place") { Position = new(0, 0, 2), Parts = [place, new BoxCollider { IsTrigger = true, Size = new(.5f) }] });
        thing.Transform.Rotation = Quaternion.Euler(0, 40, 0);
        Run(.2f);
        place.increaseNumberObjectsPlaced();
        place.increaseNumberObjectsPlaced();
        Run(.2f);
        // The count is right now, but 40 degrees is turned too far.
        Assert.False(place.objectPlaced);
        place.increaseNumberObjectsPlaced();
        thing.Transform.Rotation = Quaternion.Euler(0, 29, 0);
        Run(.2f);
        // 29 degrees would do, but the count is 3 and its turn was at 2.
        Assert.False(place.objectPlaced);
        place.currentNumberObjectsPlaced = 2;
        Run(2);
        // With count and angle both right it is drawn in, and the remaining 29 degrees are turned
        // away.
        Assert.True(place is { objectPlaced: true, movingObject: false } && thing.Get<Body>().IsKinematic && thing.Transform.Rotation == Quaternion.Identity);
    }

    /// <summary>
    /// A wrong press starts the row over and doesn't count as its first: in A A B C the second A
    /// clears the first, and B and C then find A still wanted. A B B A B C comes right after the
    /// slip. Once solved, a second A B C opens nothing more.
    /// </summary>
    [Theory]
    [InlineData("A B C", 1)]
    [InlineData("A C B C", 0)]
    [InlineData("A A B C", 0)]
    [InlineData("A B B A B C", 1)]
    [InlineData("A B C A B C", 1)]
    public void Only_the_right_order_opens_it_once(string presses, int opened)
    {
        pressObjectsInOrderSystem order = new()
        {
            positionInfoList = [.. "ABC".Select(name => new pressObjectsInOrderSystem.positionInfo { positionName = $"{name}" })]
        };
        Counter counter = new();
        order.allPositionsPressedEvent = new() { counter.Count };
        Add(new("Lock") { order, counter });
        Run(.1f);
        // Nobody uses the lock yet, so this A may not count.
        order.checkPressedPosition("A");
        Assert.Equal(0, order.correctPressedIndex);
        order.startOrStopPressedObjectSystem();
        foreach (string name in presses.Split(' ')) order.checkPressedPosition(name);
        Assert.Equal(opened, counter.Times);
    }

    [Fact]
    public void A_finger_that_slides_over_tiles_presses_each_of_them_once()
    {
        pressObjectsInOrderSystem order = new()
        {
            pressObjectsWhileMousePressed = true, pressObjectsLayer = 1,
            positionInfoList = [.. "ABC".Select(name => new pressObjectsInOrderSystem.positionInfo { positionName = $"{name}" })]
        };
        Add(new("Lock") { device, order });
        for (int i = 0; i < 3; i++)
            Add(new("Tile")
            {
                Position = new(i - 1, 0, 3),
                Parts = [new BoxCollider { Size = new(.8f) }, new PointerEvents { Pressed = { { order.checkPressedPosition, $"{"ABC"[i]}" } } }]
            });
        Run(.1f);
        order.setUsingPressedObjectSystemState(true);
        PointAt(new(-1, 0, 3));
        Devices.Press(KeyCode.Mouse0);
        Run(.3f);
        // Steps of .05 give about 16 frames on each .8 wide tile. Were the tile pressed in each of
        // them, the second press would be a wrong one and the order would start over.
        for (float x = -1; x <= 1; x += .05f)
        {
            PointAt(new(x, 0, 3));
            RunFrame();
        }
        Assert.True(order.allPositionsPressed);
    }

    [Fact]
    public void A_song_keeps_its_time_and_keys_with_one_name_dip_together()
    {
        Counter counter = new();
        pianoSystem piano = new()
        {
            songToPlay = "a a a\na a a a a", songLineLength = 4, songLineDelay = 1, useEventWhenAutoPlaySongEnds = true,
            eventWhenAutoPlaySongEnds = { counter.Count }, keyRotationSpeed = 30
        };
        SceneObject[] keys = [new("Key"), new("Key")];
        foreach (var key in keys) piano.keyInfoList.Add(new() { keyName = "a", keyTransform = key.Transform });
        Add(new("Piano") { piano, counter, keys });
        Run(.1f);
        piano.autoPlaySong();
        Run(5.3f);
        // The song is not over at 5.3 seconds and is at 5.65, so both a hurried and a dragging one
        // would be caught.
        Assert.Equal((0, Quaternion.Identity), (counter.Times, keys[0].Transform.LocalRotation));
        Run(.35f);
        Assert.Equal(1, counter.Times);

        piano.startOrStopUsingPiano();
        piano.checkPressedKey("a");
        Run(.1f);
        // Both keys carry the name a, so one press tilts the two, and a second later they are
        // back.
        Assert.All(keys, key => Assert.True(Quaternion.Angle(key.Transform.LocalRotation, Quaternion.Identity) > 5));
        Run(1);
        Assert.All(keys, key => Assert.True(Quaternion.Angle(key.Transform.LocalRotation, Quaternion.Identity) < .2f));
    }

    readonly padlockSystem padlock = new()
    {
        correctCode = "307", numbersPerWheel = 10, rotateWheelSpeed = 10, allowToUseKeyboard = true, allowKeyboardControls = true,
        useSwipeToRotateWheels = true, useSwipeAndClickForWheels = true, minSwipeDist = 10
    };

    void AddPadlock()
    {
        SceneObject body = new("Padlock") { device, padlock };
        // The wheels stand at -.4, 0 and .4 and are listed from left to right, which is the order
        // of the digits.
        for (int i = 0; i < 3; i++)
        {
            SceneObject wheel = new($"Wheel {i}") { Position = new((i - 1) * .4f, 0, 2), Parts = [new BoxCollider { Size = new(.3f) }] };
            padlock.wheels.Add(new() { wheelTransform = wheel.Transform });
            body.Add(wheel);
        }
        (device.functionToUseDevice, device.stopUsingDeviceWhenUnlock) = (new() { padlock.activatePadlock }, true);
        Add(body);
        Run(.5f);
        device.activateDevice();
        Run(.1f);
    }

    [Fact]
    public void A_padlock_opens_when_its_number_is_typed_or_turned()
    {
        AddPadlock();
        // Each key sets one wheel and the next key the next one, so these give 306, one short of
        // the code.
        foreach (var key in (KeyCode[])[KeyCode.Alpha3, KeyCode.Alpha0, KeyCode.Alpha6])
        {
            Devices.Press(key);
            Run(.05f);
            Devices.Release(key);
            Run(.2f);
        }
        Assert.Equal(("306", false, true), (padlock.getCurrentCodeOnWheels(), padlock.unlocked, device.usingDevice));
        Click(new(.4f, 0, 2));
        Assert.Equal(("307", true, false), (padlock.getCurrentCodeOnWheels(), padlock.unlocked, device.usingDevice));
        Run(.3f);
        // Ten numbers share the circle, 36 degrees each, so a 7 is a turn of -252.
        Assert.True(Quaternion.Angle(padlock.wheels[2].wheelTransform.LocalRotation, Quaternion.Euler(0, 0, -7 * 36)) < .1f);
        // An open padlock no longer turns.
        Click(new(.4f, 0, 2));
        Assert.Equal("307", padlock.getCurrentCodeOnWheels());
    }

    /// <summary>
    /// All wheels begin at 0. A swipe up turns the first back to 9 and one down turns it on to 1.
    /// The diagonal 60, 60 and the 5, which is under the minimum of 10, turn it on like a tap.
    /// </summary>
    [Theory]
    [InlineData(0, 60, "900")]
    [InlineData(0, -60, "100")]
    [InlineData(60, 60, "100")]
    [InlineData(0, 5, "100")]
    public void A_swipe_turns_a_wheel_up_or_down_and_a_tap_turns_it_on(float x, float y, string code)
    {
        AddPadlock();
        // the tap that ends a swipe is one while the wheel turns already
        PointAt(new(-.4f, 0, 2));
        Devices.Press(KeyCode.Mouse0);
        Run(.1f);
        Devices.PointAt(Input.MousePosition + new Vector2(x, y));
        Run(.1f);
        Devices.Release(KeyCode.Mouse0);
        Run(.1f);
        Assert.Equal(code, padlock.getCurrentCodeOnWheels());
    }

    sealed class Counter : Behaviour
    {
        [RunTime] public int Times;

        public void Count() => Times++;
    }
}
