/*
 * Solves the puzzles of one room at a time by walking, pointing, dragging and tapping keys, and
 * then checks that the visitor is free and that the reward can be reached. In gives places
 * relative to the single room, which is why each test visits one room only. StepUpTo begins the
 * use of a device, AssertIsFree proves that it has ended, and WalkIntoCloset proves that the
 * closet is open. Aim and Grab serve the things that are carried instead of used.
 */
namespace HollowHunt.Tests;

/// <summary>A visitor solves the rooms with puzzles, with what players have: keys and a mouse.</summary>
public class PuzzleRoomTests : HouseTest
{
    /// <summary>Of the only room of the house: to the right of its door, and away from it.</summary>
    static Vector3 In(float right, float ahead) => new(-House.Cell / 2 - ahead, 0, House.Cell * 2 + right);

    static SceneObject Find(string name) => Scenes.FindAll<deviceStringAction>().Find(d => d.deviceName == name).SceneObject;

    /// <summary>Through whatever camera shows it.</summary>
    void PointAt(Vector3 place)
    {
        // The pixel depends on where the camera is now, so a place has to be pointed at anew after
        // the view has moved.
        var pixel = Hub.mainPlayerCamera.mainCamera.WorldToScreen(place);
        Devices.PointAt(new(pixel.X, pixel.Y));
        Run(.05f);
    }

    /// <summary>
    /// The pointer is on the thing before the button goes down, and the button stays down for a
    /// while at the goal, so that what is dragged has time to follow before it is let go.
    /// </summary>
    void Drag(Vector3 from, Vector3 to)
    {
        PointAt(from);
        Devices.Press(KeyCode.Mouse0);
        Run(.1f);
        PointAt(to);
        Run(1);
        Devices.Release(KeyCode.Mouse0);
        Run(.1f);
    }

    void StepUpTo(string name, Vector3 place)
    {
        Walk(place);
        Use(Find(name));
        Run(1);
        Assert.True(visitor.usingDevice);
    }

    void AssertIsFree()
    {
        var eye = Hub.mainPlayerCamera.mainCamera.Transform;
        // The camera has to hang below the player's camera again and lie within .01 of its resting
        // point; a view still on its way back fails.
        Assert.True(!visitor.usingDevice && eye.IsBelow(Hub.mainPlayerCamera.Transform) && eye.LocalPosition.Length() < .01f, "the view is away from home");
        var from = visitor.Transform.Position;
        // Takes a real step backwards, as a visitor may be marked as free and still be unable to
        // move. The override is switched off again before the result is judged.
        visitor.playerInput.overrideInputValues(0, -1, true);
        Run(.7f);
        visitor.playerInput.overrideInputValues(0, 0, false);
        Assert.True(Vector3.Distance(from, visitor.Transform.Position) > .4f, "stuck");
    }

    [Fact]
    public void In_the_study_the_back_of_a_note_opens_the_drawer()
    {
        Visit(new Study());
        Walk(new(0, 0, House.Cell * 2), In(0, 1), In(2.5f, 2.4f));
        var note = Find("Note");
        var paper = note.Transform.Find("Paper");
        // Noted before the note is picked up, since examining it moves the paper in front of the
        // camera. It has to return to this place and turn.
        var (rest, turn) = (paper.Position, paper.Rotation);
        StepUpTo("Note", In(2.5f, 2.4f));
        var eye = Hub.mainPlayerCamera.mainCamera.Transform;
        Assert.True(paper.IsBelow(eye) && Hub.mainExamineObjectSystemPlayerManagement.examiningObject && paper.SceneObject.Layer == GameLayers.Examined);

        Devices.Press(KeyCode.Mouse0);
        // Drags until the paper faces against the view: a product of -.9 means that the two
        // directions are about 154 degrees apart. It gives up after 90 frames, so the check below
        // the loop tells success from running out.
        for (int i = 0; i < 90 && Vector3.Dot(paper.Forward, eye.Forward) > -.9f; i++)
        {
            Devices.MoveMouse(new(12, 0));
            RunFrame();
        }
        Devices.Release(KeyCode.Mouse0);
        RunFrame();
        Assert.True(Vector3.Dot(paper.Forward, eye.Forward) <= -.9f, "its back can't be seen");
        Tap(KeyCode.E);
        Run(1);
        Assert.True(Vector3.Distance(rest, paper.Position) < .001f && Quaternion.Angle(turn, paper.Rotation) < .5f
            && paper.SceneObject.Layer != GameLayers.Examined);
        AssertIsFree();

        Walk(In(-1, 4), In(-2.2f, 5.06f));
        StepUpTo("Padlock", In(-2.2f, 5.06f));
        foreach (char digit in Study.Code)
        {
            // Relies on the digit keys following one another: '7' gives Alpha0 + 7.
            Tap(KeyCode.Alpha0 + (digit - '0'));
            Run(.3f);
        }
        Run(2);
        AssertIsFree();
        Walk(In(-2, 5.06f));
        Use(Find("Sheet of music"));
        Run(1);
        Assert.True(Hub.mainExamineObjectSystemPlayerManagement.examiningObject);
    }

    [Fact]
    public void In_the_gallery_three_statues_open_a_closet()
    {
        Visit(new Gallery());
        var puzzle = Scenes.Find<puzzleSystem>();
        Walk(new(0, 0, House.Cell * 2), In(0, 1), In(-2, 4.08f));
        StepUpTo("Statues", In(-2.4f, 4.08f));
        foreach (var niche in Scenes.FindAll<placeObjectSystem>())
        {
            // The niche names its own statue, so the pairs are right in whatever order the niches
            // are found.
            var statue = niche.objectToPlace.Transform;
            Drag(statue.Position + new Vector3(0, .1f, 0), niche.Transform.Position + new Vector3(0, .1f, 0));
            Run(.8f);
            Assert.True(niche.objectPlaced, $"{statue.Name} at {statue.Position}, not at {niche.Transform.Position}");
        }
        Assert.True(puzzle.puzzleSolved);
        Run(4);
        AssertIsFree();
        WalkIntoCloset(1);
    }

    [Fact]
    public void Each_tap_on_a_wheel_counts_however_fast_it_comes()
    {
        Visit(new Study());
        Walk(new(0, 0, House.Cell * 2), In(0, 1), In(-1, 4), In(-2.2f, 5.06f));
        StepUpTo("Padlock", In(-2.2f, 5.06f));
        var wheel = Scenes.Find<padlockSystem>().wheels[0];
        PointAt(wheel.wheelTransform.Position);
        // Six short clicks must give exactly 6, so none is swallowed while the wheel is still
        // turning, and the wheel has to start at 0. The four taps of S then count down from 6 to
        // 2.
        Play(string.Concat(Enumerable.Repeat("key Mouse0 .05\n wait .05\n", 6)));
        Assert.Equal(6, wheel.currentNumber);
        Play(string.Concat(Enumerable.Repeat("key S .05\n wait .05\n", 4)));
        Assert.Equal(2, wheel.currentNumber);
    }

    [Fact]
    public void In_the_music_room_the_right_tune_opens_a_closet()
    {
        Visit(new MusicRoom());
        Walk(new(0, 0, House.Cell * 2), In(0, 1), In(2, 4.24f));
        StepUpTo("Piano", In(2.6f, 4.24f));
        var keys = Scenes.Find<pianoSystem>().keyInfoList;
        foreach (string note in MusicRoom.Tune.Split(' '))
        {
            // Aims at a point on the key itself, away from its pivot and slightly above it, where
            // the press has to land.
            PointAt(keys.Find(k => k.keyName == note).keyTransform.ToWorldPoint(new(0, .03f, -.18f)));
            Devices.Press(KeyCode.Mouse0);
            Run(.1f);
            Devices.Release(KeyCode.Mouse0);
            Run(.1f);
        }
        Assert.True(Scenes.Find<pressObjectsInOrderSystem>().allPositionsPressed);
        Tap(KeyCode.E);
        Run(3);
        AssertIsFree();
        WalkIntoCloset(-1);
    }

    [Fact]
    public void In_the_workshop_a_sledge_and_a_gear_open_a_closet()
    {
        Visit(new Workshop());
        var rail = Scenes.Find<railMechanism>();
        var machine = Scenes.Find<mechanismPart>();
        var hands = Hub.mainGrabObjects;
        Walk(new(0, 0, House.Cell * 2), In(0, 1), In(-2.2f, 3));
        Grab(rail.SceneObject);
        for (int i = 0; i < 240 && !rail.activated; i++)
        {
            // Looks at a point ahead of the sledge, which moves on with it and so keeps drawing it
            // along the rail. The loop ends when the rail is activated or after 240 frames.
            Aim(rail.Transform.ToWorldPoint(new(0, 0, 1.2f)));
            RunFrame();
        }
        // Reaching the end also has to take the sledge out of the visitor's hands, or he couldn't
        // grab the gear next.
        Assert.True(rail.activated && hands.objectHeld == null);

        Walk(In(-.6f, 3.4f));
        Grab(machine.gear);
        // it floats two metres before him
        Walk(In(-1.3f, 5.2f));
        // The gear leaves the hands by itself once it is near enough to the axle; no key is tapped
        // for it. After 180 frames the check below reports where both are.
        for (int i = 0; i < 180 && hands.objectHeld != null; i++)
        {
            Aim(machine.Transform.Position);
            RunFrame();
        }
        Assert.True(hands.objectHeld == null, $"the gear is at {machine.gear.Transform.Position}, the axle at {machine.Transform.Position}");
        Run(2);
        // Set on its axle, the gear doesn't turn yet. Only grabbing it there a second time engages
        // it.
        Assert.False(machine.rotatoryGearEngaged);
        Grab(machine.gear);
        RunUntil(() => machine.rotatoryGearEngaged, 4);
        Run(2);
        AssertIsFree();
        WalkIntoCloset(1);
    }

    /// <summary>Up and down as well.</summary>
    void Aim(Vector3 at)
    {
        var (eyes, way) = (Hub.mainPlayerCamera, at - Hub.mainPlayerCamera.mainCamera.Transform.Position);
        float turn = Vector3.SignedAngle(eyes.playerCameraTransform.Forward.OnPlane(Vector3.Up), way.WithY(0), Vector3.Up);
        // The turn is a difference from the present view and is cut to 7 degrees a call, so a
        // target 90 degrees aside takes 13 calls. The pitch is given whole, with up as negative:
        // one metre up and one ahead gives -45.
        eyes.setLookAngleValue(new(Math.Clamp(turn, -7, 7), -MathF.Atan2(way.Y, way.WithY(0).Length()) * Maths.Degrees));
    }

    void Grab(SceneObject thing)
    {
        // Aims for 60 frames before the tap, because a single call of Aim may turn only part of
        // the way.
        for (int i = 0; i < 60; i++)
        {
            Aim(thing.Transform.Position);
            RunFrame();
        }
        Tap(KeyCode.Mouse1);
        Run(.2f);
        Assert.True(Hub.mainGrabObjects.objectHeld == thing, $"{thing.Name} isn't taken, but {Hub.mainGrabObjects.objectHeld?.Name ?? "nothing"}");
    }

    /// <summary>Its door is at the end that is farther from the corner.</summary>
    void WalkIntoCloset(int side)
    {
        // The side mirrors the door: 1 puts it to the right of the middle, -1 equally far to the
        // left. He walks up in the middle, then along the closet wall, then in, so that he meets
        // the opening straight on.
        float before = House.Wall / 2 + HouseRoom.Deep - 1.7f, door = side * (HouseRoom.Wide / 2 - 1.69f);
        Walk(In(0, before - 1), In(door, before - 1), In(door, before + .8f));
    }

    public static TheoryData<string, string> EachDevice => new()
    {
        { nameof(Study), "Note" }, { nameof(Study), "Padlock" }, { nameof(Gallery), "Statues" }, { nameof(Gallery), "Plate" }, { nameof(MusicRoom), "Piano" },
        { nameof(MusicRoom), "Radio" },
    };

    [Theory, MemberData(nameof(EachDevice))]
    public void Of_two_who_want_the_same_one_has_it_and_his_death_frees_it(string room, string name)
    {
        Visit(Array.Find(HouseRoom.All, r => r.GetType().Name == room));
        var device = Find(name);
        var place = device.Transform.ToWorldPoint(new(0, 0, -.7f)).WithY(0);
        visitor.Transform.Position = place;
        var other = Enter(place + device.Transform.Right.WithY(0) * .5f);
        Run(.8f);
        var (first, second) = (visitor.Get<usingDevicesSystem>(), other.Get<usingDevicesSystem>());
        var eye = Hub.mainPlayerCamera.mainCamera.Transform;
        var home = eye.Parent;
        first.useCurrentDevice(device);
        // Asks in the same frame, before any time has passed, so the device must count as taken at
        // once.
        second.useCurrentDevice(device);
        Run(1);
        // A plate is only read and holds nobody, so neither visitor is using it and there is
        // nothing for a death to free.
        bool holds = name != "Plate";
        Assert.Equal((holds, false), (visitor.usingDevice, other.usingDevice));
        if (!holds) return;

        applyDamage.killCharacter(visitor.SceneObject);
        Run(1.5f);
        // The death has to bring the camera back to its old parent, still active, and not just
        // clear the flag.
        Assert.Equal((home, true, false), (eye.Parent, eye.SceneObject.ActiveInScene, visitor.usingDevice));
        second.useCurrentDevice(device);
        Run(1);
        Assert.True(other.usingDevice);
        // The same call that began the use ends it when made by the one who holds the device.
        second.useCurrentDevice(device);
        Run(1);
        Assert.False(other.usingDevice);
    }
}
