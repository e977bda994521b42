/*
 * Works the devices of the house through gamepad input alone, from taking them up to leaving them.
 * StepUpTo builds a room, puts the visitor before a device and takes hold of it with X; a test
 * then works it with Choose for keys on a screen, PointAt for things in the scene, or single
 * pushes. AssertLeft closes most tests, since a device that keeps the visitor or his camera would
 * leave him stuck.
 */
namespace HollowHunt.Tests;

/// <summary>A visitor with nothing but a gamepad works what he finds in the house.</summary>
public class GamepadDeviceTests : HouseTest
{
    const int Pad = 1;

    Camera Eye => Hub.mainPlayerCamera.mainCamera;

    void StepUpTo(HouseRoom room, string name)
    {
        Devices.Connect(Pad, "Gamepad");
        Visit(room);
        var device = Scenes.FindAll<deviceStringAction>().Find(d => d.deviceName == name).SceneObject;
        // The place is .7 before the device in its own space, but at the height of the floor: on
        // storey 1 that is House.Storey + .05.
        visitor.Transform.Position = device.Transform.ToWorldPoint(new(0, 0, -.7f)).WithY(room.Storey * House.Storey + .05f);
        Run(.8f);
        Look(device.Transform.Position);
        // Checked before the button, so that a failure tells a device out of reach from one that
        // doesn't answer.
        Assert.Equal(device, visitor.Get<usingDevicesSystem>().objectToUse);
        Press(GamepadButton.X);
        Run(1);
        Assert.True(visitor.usingDevice);
        var finder = visitor.Get<usingDevicesSystem>();
        // he has a key on the screen of the computer, and a note before his eyes
        bool hasHint = name is not ("Computer" or "Note");
        // Icon and text must agree: both tell him how to leave, or, for the computer and the note,
        // neither does.
        Assert.Equal((hasHint, hasHint), (finder.iconButton.ActiveInScene, finder.actionText.Text is "Leave" or "Step back"));
    }

    /// <summary>
    /// X takes hold of a device and lets go of it too, so this must be called while he is using
    /// one.
    /// </summary>
    void Leave()
    {
        Press(GamepadButton.X);
        Run(1.5f);
        AssertLeft();
    }

    /// <summary>
    /// A device may take the camera away from its rig, so he has left when he is free and the
    /// camera hangs below the rig again.
    /// </summary>
    void AssertLeft() => Assert.True(!visitor.usingDevice && Eye.Transform.IsBelow(Hub.mainPlayerCamera.Transform));

    /// <summary>
    /// The time after the release keeps two presses in a row from running into one.
    /// </summary>
    void Press(GamepadButton button)
    {
        Devices.Press(Pad, button);
        Run(.1f);
        Devices.Release(Pad, button);
        Run(.1f);
    }

    /// <summary>
    /// The stick goes back to the middle, so that the next push the same way counts as a new step.
    /// </summary>
    void Push(GamepadAxis axis, float way, float seconds = .1f)
    {
        Devices.Move(Pad, axis, way);
        Run(seconds);
        Devices.Move(Pad, axis, 0);
        Run(.1f);
    }

    /// <summary>Goes there with the left stick, as one does who sees where it is.</summary>
    void Choose(SceneObject key)
    {
        // Sixteen steps are the limit, so a key the stick can't reach fails with the name of where
        // it got stuck.
        for (int steps = 0; Interface.Selected != key; steps++)
        {
            Assert.True(steps < 16, $"the stick doesn't lead to {key.Name}, but to {Interface.Selected?.Name ?? "nothing"}");
            // what was selected may have gone with the picture on the screen
            if (Interface.Selected == null)
            {
                // With nothing selected there is no direction to work out; a push down makes the
                // interface select something to start from.
                Push(GamepadAxis.LeftY, -1);
                continue;
            }
            // This is where the selection lies as seen from the key, so the push goes the opposite
            // way: a selection 50 above the key gives -1, down. Rows come first, and columns once
            // the height differs by 20 or less.
            var way = key.Transform.ToLocalPoint(Interface.Selected.Transform.Position);
            Push(MathF.Abs(way.Y) > 20 ? GamepadAxis.LeftY : GamepadAxis.LeftX, MathF.Abs(way.Y) > 20 ? -MathF.Sign(way.Y) : -MathF.Sign(way.X));
        }
        Press(GamepadButton.A);
    }

    /// <summary>The right stick moves the pointer.</summary>
    void PointAt(Vector3 place)
    {
        for (int steps = 0; steps < 400; steps++)
        {
            // Worked out anew in each frame, since the view may move while the pointer is on its
            // way.
            var pixel = Eye.WorldToScreen(place);
            var way = new Vector2(pixel.X, pixel.Y) - Input.MousePosition;
            // Within 6 pixels the stick is let go, and after .3 seconds the distance is measured
            // again. Up to 9 pixels will do then; otherwise the search goes on.
            if (way.Length() < 6)
            {
                Move(default);
                Run(.3f);
                if ((new Vector2(pixel.X, pixel.Y) - Input.MousePosition).Length() < 9) return;
            }
            // Full speed from 40 pixels on and slower within: 20 pixels away gives half a push, so
            // the pointer doesn't overshoot.
            Move((way / 40).ClampLength(1));
            RunFrame();
        }
        Assert.Fail($"the pointer doesn't come to {place}");

        static void Move(Vector2 way)
        {
            Devices.Move(Pad, GamepadAxis.RightX, way.X);
            Devices.Move(Pad, GamepadAxis.RightY, way.Y);
        }
    }

    /// <summary>No pause lies over a device that still holds him.</summary>
    [Theory]
    [InlineData(typeof(Vault), "Keypad")]
    [InlineData(typeof(Vault), "Security camera")]
    [InlineData(typeof(Office), "Computer")]
    [InlineData(typeof(MusicRoom), "Radio")]
    [InlineData(typeof(Study), "Padlock")]
    [InlineData(typeof(Study), "Note")]
    public void He_steps_back_with_B_as_with_Escape(Type room, string device)
    {
        StepUpTo((HouseRoom)Activator.CreateInstance(room), device);
        Press(GamepadButton.B);
        Run(1.5f);
        AssertLeft();
        // The B that steps back must not make him crouch as well.
        Assert.False(visitor.crouching);

        Press(GamepadButton.X);
        Run(1);
        Assert.True(visitor.usingDevice);
        // The first Escape lets go of the device and must not pause the game; the second, with his
        // hands free, must.
        Tap(KeyCode.Escape);
        Run(1.5f);
        AssertLeft();
        Assert.False(Hub.mainPauseManager.gamePaused);
        Tap(KeyCode.Escape);
        Assert.True(Hub.mainPauseManager.gamePaused);
    }

    [Fact]
    public void He_enters_the_number_of_the_vault()
    {
        StepUpTo(new Vault(), "Keypad");
        var pad = Scenes.Find<accessTerminal>();
        // Keys are found by the digit they are named after; Single fails the test when a digit has
        // no key or two.
        foreach (char digit in Vault.Code) Choose(pad.keysList.Single(key => key.Name == $"{digit}").SceneObject);
        Assert.True(pad.unlocked);
        // An unlocked terminal lets him go by itself, so no button is pressed here.
        Run(3);
        AssertLeft();
    }

    [Fact]
    public void He_hacks_the_vault()
    {
        StepUpTo(new Vault(), "Keypad");
        var hack = Scenes.Find<hackTerminal>();
        Choose(Scenes.Find<accessTerminal>().hackActiveButton);
        Run(1);
        // The order is copied before the pushes begin, so they can't disturb the loop. 0 is left,
        // 1 right, 2 up and 3 down.
        foreach (int way in hack.order.ToArray()) Push(way < 2 ? GamepadAxis.LeftX : GamepadAxis.LeftY, way is 0 or 3 ? -1 : 1);
        Assert.True(hack.hacked && Scenes.Find<accessTerminal>().unlocked);
        Run(3);
        AssertLeft();
    }

    [Fact]
    public void He_logs_in_and_leaves()
    {
        StepUpTo(new Office(), "Computer");
        var computer = Scenes.Find<computerDevice>();
        foreach (char letter in Office.Password) Choose(computer.keysList.Single(key => key.Name == $"{letter}").SceneObject);
        Choose(computer.keysList.Single(key => key.Name == "return").SceneObject);
        Assert.True(computer.unlocked);
        // Time for the screen to change from the keys to the one with the button to leave.
        Run(2);
        Choose(Scenes.FindAll<Button>().Single(b => b.Name == "Leave").SceneObject);
        Run(1.5f);
        AssertLeft();
    }

    [Fact]
    public void He_chooses_another_song()
    {
        StepUpTo(new MusicRoom(), "Radio");
        var radio = Scenes.Find<radioSystem>();
        // Kept for comparison, so the test holds whichever song the radio starts with.
        int song = radio.currentIndex;
        Choose(Scenes.FindAll<Button>().Find(b => b.SceneObject.GetBelow<Label>()?.Text == "Next song").SceneObject);
        Assert.NotEqual(song, radio.currentIndex);
        Leave();
    }

    [Fact]
    public void He_turns_the_wheels_of_a_padlock()
    {
        StepUpTo(new Study(), "Padlock");
        // He leaves and comes back first, so the wheels are turned on a second use, which must
        // work like the first.
        Leave();
        Press(GamepadButton.X);
        Run(1);
        var padlock = Scenes.Find<padlockSystem>();
        for (int wheel = 0; wheel < 3; wheel++)
        {
            // The digit in the code is a character, and '7' - '0' makes it 7. Twelve tries are
            // more than the ten digits of a wheel.
            for (int i = 0; padlock.wheels[wheel].currentNumber != Study.Code[wheel] - '0' && i < 12; i++)
            {
                // The push is short so that it turns the wheel by a single number.
                Push(GamepadAxis.LeftY, 1, .03f);
                // until it stands still
                Run(.2f);
            }
            // To the right lies the next wheel; after the third there is none.
            if (wheel < 2) Push(GamepadAxis.LeftX, 1);
        }
        Assert.True(padlock.unlocked);
        Run(2.5f);
        AssertLeft();
    }

    [Fact]
    public void He_turns_a_note_round()
    {
        StepUpTo(new Study(), "Note");
        var paper = Eye.Transform.Find("Paper");
        // The two directions start out alike and are opposed at -1; -.9 is reached about 26
        // degrees short of that. The 180 frames bound the turning.
        for (int i = 0; i < 180 && Vector3.Dot(paper.Forward, Eye.Transform.Forward) > -.9f; i++)
        {
            Devices.Move(Pad, GamepadAxis.RightX, .5f);
            RunFrame();
        }
        Devices.Move(Pad, GamepadAxis.RightX, 0);
        Assert.True(Vector3.Dot(paper.Forward, Eye.Transform.Forward) <= -.9f, "its back can't be seen");
        Leave();
    }

    [Fact]
    public void He_drags_a_statue_into_its_niche()
    {
        StepUpTo(new Gallery(), "Statues");
        var niche = Scenes.FindAll<placeObjectSystem>()[0];
        PointAt(niche.objectToPlace.Transform.Position + new Vector3(0, .1f, 0));
        // A stays pressed while the pointer moves to the niche, which makes it a drag; the release
        // puts the statue down.
        Devices.Press(Pad, GamepadButton.A);
        Run(.1f);
        PointAt(niche.Transform.Position + new Vector3(0, .1f, 0));
        Run(.5f);
        Devices.Release(Pad, GamepadButton.A);
        Run(1);
        Assert.True(niche.objectPlaced);
        Leave();
    }

    [Fact]
    public void He_plays_the_piano()
    {
        StepUpTo(new MusicRoom(), "Piano");
        foreach (string note in MusicRoom.Tune.Split(' '))
        {
            // A point on the key in its own space, slightly above it and off its middle, so that
            // the pointer meets this key and not a neighbour.
            PointAt(Scenes.Find<pianoSystem>().keyInfoList.Find(key => key.keyName == note).keyTransform.ToWorldPoint(new(0, .03f, -.18f)));
            Press(GamepadButton.A);
        }
        Assert.True(Scenes.Find<pressObjectsInOrderSystem>().allPositionsPressed);
        Leave();
    }

    [Fact]
    public void He_turns_a_camera()
    {
        StepUpTo(new Vault(), "Security camera");
        var camera = Scenes.Find<securityCamera>();
        float seen = camera.cam.FieldOfView;
        // Cross and stick are held together, so turning and drawing nearer must work at once. A
        // narrower field of view is a nearer picture.
        Devices.Move(Pad, GamepadAxis.CrossX, 1);
        Push(GamepadAxis.LeftX, 1, .5f);
        Devices.Move(Pad, GamepadAxis.CrossX, 0);
        Assert.True(camera.lookAngle.X > 5 && camera.cam.FieldOfView < seen - 5);
        Leave();
    }

    [Fact]
    public void He_hacks_a_sentry()
    {
        StepUpTo(new Wonders(), "Sentry");
        // The same four directions as at the vault: 0 left, 1 right, 2 up, 3 down.
        foreach (int way in Scenes.Find<hackTerminal>().order.ToArray()) Push(way < 2 ? GamepadAxis.LeftX : GamepadAxis.LeftY, way is 0 or 3 ? -1 : 1);
        Assert.False(Scenes.Find<simpleTurretRobot>().activated);
        Run(3);
        AssertLeft();
    }

    [Fact]
    public void He_pushes_a_sledge_and_puts_a_gear_back_as_the_prompt_says()
    {
        Visit(new Workshop());
        var prompt = Scenes.Find<PromptFromAfar>();
        // The stick is touched before the prompt is read, which must then name the gamepad's
        // trigger and not a key.
        Play("""
            at -4.4 .05 3.2 180
            axis LeftX .3 .05
            wait .5
            look -3.5 1.05 1.8
            """);
        Assert.Equal((1f, "LT"), (prompt.Get<CanvasGroup>().Opacity, prompt.key.Text));
        Play("""
            axis LeftTrigger 1 .1
            wait .2
            look -5.8 1.05 1.8
            wait 1
            """);
        Assert.True(Scenes.Find<railMechanism>().activated);
        Play("""
            walk -4.8 4.7
            look -4.8 .86 6.2
            axis LeftTrigger 1 .1
            wait .5
            """);
        // Once the trigger has been pulled here, the prompt must be gone.
        Assert.Equal(0, prompt.Get<CanvasGroup>().Opacity);
        Play("""
            walk -6.6 4.3
            look -6.58 1.4 1.74
            wait 2.5
            look -6.58 1.4 1.74
            axis LeftTrigger 1 .1
            wait 4
            """);
        Assert.True(Scenes.Find<mechanismPart>().rotatoryGearEngaged);
    }
}
