/*
 * Plays the test track through simulated devices: cars, fuel, crashes, menus, views, seats and the
 * gate to the other scene. The constructor loads the track and keeps its player in body; most
 * tests then call GetOn, which stands him beside a named vehicle, taps a key and waits until he
 * sits. Time only passes in the helpers that run frames, so the order of presses, waits and
 * releases is part of each test. Some tests set positions, health or fuel directly to reach a
 * situation quickly.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody on the test track, with nothing but keys, a mouse or a gamepad.</summary>
public class TestTrackTests : SceneTest
{
    readonly playerController body;

    public TestTrackTests()
    {
        // The list is shared, so it is emptied first: the track must have index 0 for the Load
        // below, and the Yard must be listed for the gate to lead there.
        Scenes.BuildList.Clear();
        Scenes.BuildList.AddRange([TestTrack.Recipe, Yard.Recipe]);
        Scenes.Load(0);
        Run(.6f);
        body = Player;
    }

    /// <summary>
    /// Characters run by the computer have a playerController too, hence the filter. It searches at
    /// each call, which matters once another scene is loaded, because body still points to the
    /// player of the first one.
    /// </summary>
    static playerController Player => Scenes.FindAll<playerController>().Find(one => !one.usedByAI);

    static void Hold(float seconds, params KeyCode[] keys)
    {
        // All keys go down before any time passes, so they work together, and none is left pressed
        // afterwards.
        foreach (var key in keys) Devices.Press(key);
        Run(seconds);
        foreach (var key in keys) Devices.Release(key);
    }

    static vehicleHUDManager Vehicle(string name) => Scenes.FindAll<vehicleHUDManager>().Find(v => v.vehicleName == name);

    /// <summary>
    /// Place and turn are relative to the thing, so one offset fits a vehicle however it stands. It
    /// returns once the thing is what his use key would act on; a tap before that could go to
    /// something else.
    /// </summary>
    static void StandAt(playerController who, Transform thing, Vector3 place, float turn = 0)
    {
        who.Transform.SetPose(thing.ToWorldPoint(place), thing.Rotation * Quaternion.Euler(0, turn, 0));
        who.playerCameraGameObject.Transform.Rotation = who.Transform.Rotation;
        RunUntil(() => who.Get<usingDevicesSystem>().objectToUse == thing.SceneObject, 2);
    }

    /// <summary>
    /// He is put 1.5 to the vehicle's left and turned 90 degrees, which makes him face it. The last
    /// second lets the getting in come to its end. With P he becomes a passenger, and body.driving
    /// is awaited for that as well.
    /// </summary>
    vehicleHUDManager GetOn(string name, KeyCode key = KeyCode.E)
    {
        var hub = Vehicle(name);
        StandAt(body, hub.Transform, new(-1.5f, 0, 0), 90);
        Run(.1f);
        Tap(key);
        RunUntil(() => body.driving, 6);
        Run(1);
        return hub;
    }

    [Fact]
    public void A_car_that_stands_at_the_pump_is_filled_up_and_one_that_rolls_past_is_not()
    {
        var hub = GetOn("Estate");
        hub.setRemainFuel(100);
        var pump = Scenes.Find<PetrolPump>().Transform.Position;
        // The car starts 14 short of the pump and keeps W until it is 6 beyond. Having begun with
        // 100, it must end with less: driving has used some and the pump has given none.
        Play($"at {pump.X} .1 {pump.Z - 14} 0\n wait .5\n down W");
        RunUntil(() => hub.Transform.Position.Z > pump.Z + 6);
        Devices.Release(KeyCode.W);
        Assert.True(hub.fuelAmount < 100);

        Play($"at {pump.X} .1 {pump.Z} 0\n wait 4");
        // Four seconds at rest must add something but not fill the tank, so filling is gradual.
        Assert.InRange(hub.fuelAmount, 115, 290);
        Hold(3, KeyCode.W);
        float left = hub.fuelAmount;
        // The reading is taken after three seconds of driving away; two more must not raise it, or
        // the pump would still be giving.
        Run(2);
        Assert.True(hub.fuelAmount <= left);
        Play($"at {pump.X} .1 {pump.Z} 0\n wait 12");
        Assert.True(hub.checkIfMaxFuel());
    }

    [Fact]
    public void Who_wants_out_of_a_car_that_still_rolls_can_change_his_mind()
    {
        var hub = GetOn("Estate");
        Hold(1.5f, KeyCode.W);
        Tap(KeyCode.E);
        // The second tap comes while the car is still rolling and takes back the first. Had he got
        // out, W would walk him and the car would not go 3 further.
        Tap(KeyCode.E);
        float from = hub.Transform.Position.Z;
        Hold(1.5f, KeyCode.W);
        Assert.True(body.driving && MathF.Abs(hub.Transform.Position.Z - from) > 3);

        Tap(KeyCode.E);
        RunUntil(() => !body.driving && !body.actionActive, 12);
        var place = body.Transform.Position;
        // Walking proves that he has his controls back, which his position beside the car alone
        // would not show.
        Hold(.7f, KeyCode.S);
        Assert.True(Vector3.Distance(place, body.Transform.Position) > .4f);
    }

    [Theory, InlineData(100, false), InlineData(8, true)]
    public void A_wall_hurts_the_driver_too(float healthy, bool dies)
    {
        var hub = GetOn("Estate");
        var life = body.Get<health>();
        life.healthAmount = healthy;
        // The crash is set up directly: the car is put down straight and given a speed of 16, so
        // how well it accelerates plays no part. A driver with 100 keeps 60 to 90, and one with 8
        // is killed by the same blow.
        hub.Transform.SetPose(new(14, .1f, 20), Quaternion.Identity);
        hub.mainRigidbody.Velocity = new(0, 0, 16);
        Run(1);
        Assert.Equal(dies, body.isDead);
        if (dies)
        {
            Assert.False(body.driving);
            // No key is pressed for this: he must come back to life, stand and be able to move by
            // himself.
            RunUntil(() => !body.isDead && body.playerOnGround && body.canMove, 20);
        }
        else Assert.InRange(life.healthAmount, 60, 90);
    }

    [Theory]
    [InlineData(KeyCode.F1)]
    [InlineData(KeyCode.Tab)]
    public void Escape_closes_what_a_driver_has_opened(KeyCode opens)
    {
        var hub = GetOn("Estate");
        Tap(opens);
        Assert.True(body.playerMenuActive);

        Tap(KeyCode.Escape);
        // Escape also pauses the game when nothing is open, so the time scale is checked too: one
        // tap must close the menu and not pause as well.
        Assert.False(body.playerMenuActive || Time.Scale == 0);
        float from = hub.Transform.Position.Z;
        Hold(1.5f, KeyCode.W);
        Assert.True(MathF.Abs(hub.Transform.Position.Z - from) > 1);
        Tap(KeyCode.E);
        RunUntil(() => !body.driving, 12);
    }

    [Fact]
    public void A_bag_that_is_open_keeps_him_out_of_the_car_behind_it()
    {
        // This is the same place and turn as in GetOn, where E does lead him in; so it is the open
        // bag that stops him here.
        StandAt(body, Vehicle("Estate").Transform, new(-1.5f, 0, 0), 90);
        Run(.1f);
        Tap(KeyCode.I);
        Assert.True(body.playerMenuActive);
        Tap(KeyCode.E);
        Run(3);
        Assert.False(body.driving);
    }

    [Theory]
    [InlineData(KeyCode.O)]
    [InlineData(KeyCode.U)]
    public void Who_turns_into_paper_or_to_another_gravity_gets_in_and_out(KeyCode turns)
    {
        StandAt(body, Vehicle("Estate").Transform, new(-1.5f, 0, 0), 90);
        Run(.1f);
        // The change comes before he gets in and is not undone, so he has to enter, leave and walk
        // in that state.
        Tap(turns);
        Tap(KeyCode.E);
        RunUntil(() => body.driving, 6);
        Run(1);
        Tap(KeyCode.E);
        RunUntil(() => !body.driving && !body.actionActive, 12);
        var place = body.Transform.Position;
        Hold(.7f, KeyCode.S);
        Assert.True(Vector3.Distance(place, body.Transform.Position) > .4f);
    }

    [Theory]
    [InlineData("Estate")]
    [InlineData("Cricket")]
    [InlineData("Motorbike")]
    public void Keys_lead_in_drive_turn_brake_and_lead_out(string name)
    {
        var hub = GetOn(name);
        // The cast makes it a condition that all three vehicles have a wheeled controller.
        var drive = (wheeledVehicleController)hub.mainVehicleController;
        Hold(1.3f, KeyCode.W);
        Assert.True(body.animator.CurrentState().Is("Sitting") && !body.actionActive);
        Assert.True(drive.currentSpeed > 12);
        // his car is no wall between him and its motor
        Assert.Equal(0, SoundListener.Current.Muffles(hub.Transform.Find("Engine").Position, 60));
        float heading = hub.Transform.Angles.Y;
        Hold(.6f, KeyCode.W, KeyCode.D);
        // The angle has a sign: D must turn the vehicle to the positive side, by 8 to 40 degrees.
        // The gamepad test expects a negative angle for a stick pushed the other way.
        Assert.InRange(Maths.AngleBetween(heading, hub.Transform.Angles.Y), 8, 40);

        // a brake that is let go while the game is paused must not hold the vehicle for ever
        Devices.Press(KeyCode.Space);
        Run(.1f);
        Assert.True(drive.braking);
        Tap(KeyCode.Escape);
        Run(.3f);
        Assert.Equal(0, Time.Scale);
        Devices.Release(KeyCode.Space);
        Run(.1f);
        Tap(KeyCode.Escape);
        Run(.5f);
        Assert.False(drive.braking);

        List<string> views = [];
        for (int i = 0; i < 3; i++)
        {
            Tap(KeyCode.V);
            Run(.2f);
            views.Add(hub.vehicleCameraManager.currentStateName);
        }
        // The lists are compared in order, so the three taps must give just these views one after
        // another.
        Assert.Equal(["From afar", "First Person", "Third Person"], views);

        // The vehicle is braked to a stop first, so that getting out need not wait for it to roll
        // out.
        Hold(2.5f, KeyCode.Space);
        Tap(KeyCode.E);
        RunUntil(() => !body.driving, 4);
        Run(1.5f);
        // In the vehicle's own space X is the distance from its middle line, so more than .5 means
        // that he stands to one side of it.
        Assert.True(body.playerOnGround && body.Transform.Up.Y > .99f && MathF.Abs(hub.Transform.ToLocalPoint(body.Transform.Position).X) > .5f);
    }

    [Fact]
    public void Through_his_own_eyes_he_sees_himself_climb_out()
    {
        Tap(KeyCode.V);
        Run(.8f);
        GetOn("Kart");
        Run(1);
        Tap(KeyCode.E);
        RunUntil(() => body.Get<Animator>().CurrentState().Name.StartsWith("Get Off"), 3);
        var eye = Qorvel_Utils.findMainPlayerCameraOnScene().getMainCamera().Transform;
        // The eye's place at the start of the getting off animation is kept as a mark. Once his
        // body is .5 away from it he must still count as driving, and the eye must be within .35
        // of him: it has gone along and has not stayed at the seat. Heights are left out
        // throughout.
        var from = eye.Position;
        RunUntil(() => Vector3.Distance(body.Transform.Position.WithY(0), from.WithY(0)) > .5f, 3);
        Assert.True(body.driving, "he is out already");
        Assert.InRange(Vector3.Distance(body.Transform.Position.WithY(0), eye.Position.WithY(0)), 0, .35f);
    }

    [Fact]
    public void A_driver_may_press_any_key_and_stays_in_his_seat()
    {
        var hub = GetOn("Estate");
        // The keys come from the game's own action list, so a newly added action is tried without
        // a change here. Several actions can share a key, hence Distinct.
        foreach (var key in Scenes.Find<inputManager>().multiAxesList.SelectMany(page => page.axes).Select(action => action.key).Distinct())
        {
            // E would lead him out, Escape is what the loop itself uses to close things, and Home
            // is kept for the end because it throws him out of the seat.
            if (key is KeyCode.Home or KeyCode.E or KeyCode.P or KeyCode.Escape or KeyCode.PageUp or KeyCode.PageDown) continue;

            Tap(key);
            // Each key is tapped twice, so that whatever the first tap switches on or opens, the
            // second switches off or closes before the next key's turn.
            Run(.1f);
            // a line to write in takes it for a letter
            Tap(key == KeyCode.Minus ? KeyCode.Escape : key);
            Run(.1f);
            // a line to write on takes the second key as a letter
            if (Time.Scale == 0) Tap(KeyCode.Escape);
            Run(.1f);
            // The key stands on both sides only so that a failure names it; what is compared is
            // the time scale.
            Assert.Equal((key, 1f), (key, Time.Scale));
            Assert.True(body.driving && hub.isBeingDriven && !body.Get<ragdollActivator>().isRagdollActive(), $"{key}");
            Assert.False(body.playerMenuActive, $"{key} closes what it opened");
        }
        // whoever lets go of his body falls out
        Tap(KeyCode.Home);
        Assert.False(body.driving || hub.isBeingDriven);
        RunUntil(() => !body.isDead && body.playerOnGround && body.canMove && body.Transform.Up.Y > .99f, 9);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_gamepad_drives_as_well()
    {
        var hub = GetOn("Cricket");
        Devices.Connect(1, "Gamepad");
        Run(1.5f);
        Devices.Move(1, GamepadAxis.LeftY, 1);
        Run(1.5f);
        Devices.Move(1, GamepadAxis.LeftX, -.5f);
        Run(1);
        // Half a push to the left has to bring the heading below -5 degrees while the car is still
        // fast.
        Assert.True(hub.getCurrentSpeed() > 15 && Maths.AngleBetween(0, hub.Transform.Angles.Y) < -5);
        Devices.Move(1, GamepadAxis.LeftX, 0);
        Devices.Press(1, GamepadButton.A);
        Run(.1f);
        Assert.True(hub.mainVehicleController.braking);
        Devices.Release(1, GamepadButton.A);
    }

    [Fact]
    public void Whoever_stands_beside_a_car_sees_its_free_seats_and_takes_the_one_he_wants()
    {
        var hub = Vehicle("Estate");
        var panel = body.Get<vehicleInteractionPanelSystem>();
        StandAt(body, hub.Transform, new(-1.5f, 0, 0), 90);
        Run(.2f);
        Assert.True(panel.vehicleFullPanel.ActiveInScene && panel.vehicleDriverIconPanel.ActiveInScene);
        // An empty car offers the wheel on E, a passenger seat on P, and three seat icons.
        Assert.Equal(("E", "P", 3),
            (panel.vehicleDriverText.Text, panel.vehiclePassengerText.Text, panel.vehicleSeatsAvailableIconList.Count(icon => icon.ActiveInScene)));
        // A short push of a stick is enough to make the panel show the gamepad's buttons in place
        // of the keys.
        Play("axis RightY .6 .1\nwait .1");
        Assert.Equal(("X", "D-pad Up"), (panel.vehicleDriverText.Text, panel.vehiclePassengerText.Text));

        GetOn("Estate", KeyCode.P);
        // A passenger counts as driving for his own controller, but the vehicle is not being
        // driven.
        Assert.True(!hub.isBeingDriven && !panel.vehicleFullPanel.ActiveInScene);
        Tap(KeyCode.E);
        RunUntil(() => !body.driving, 4);
        Run(1);

        // somebody else takes the wheel while he stands there
        var other = Add(CharacterTemplate.Make("Other", Survivor.Creature, new() { usedByAI = true, canGetOnVehicles = true, canDrive = true }));
        other.Transform.Position = hub.Transform.ToWorldPoint(new(-1.5f, 0, .5f));
        Run(.5f);
        // activateDevice takes no argument, so the one who is to get in has to be named first.
        hub.setCurrentPassenger(other);
        hub.activateDevice();
        RunUntil(() => hub.isBeingDriven, 4);
        StandAt(body, hub.Transform, new(-1.5f, 0, 0), 90);
        Run(.2f);
        // With the wheel taken, only the passenger's icon may be left.
        Assert.True(!panel.vehicleDriverIconPanel.ActiveInScene && panel.vehiclePassengerIconPanel.ActiveInScene);

        body.Transform.Position = new(-8, 0, 10);
        Run(.5f);
        // Away from the car the panel must go, and the ordinary button for using things must be
        // back.
        Assert.True(!panel.vehicleFullPanel.ActiveInScene && body.Get<usingDevicesSystem>().useDeviceButtonEnabled);
    }

    [Fact]
    public void A_driver_uses_the_switches_with_the_mouse_and_they_go_off_when_he_leaves()
    {
        var hub = GetOn("Estate");
        var car = (carController)hub.mainVehicleController;
        var board = hub.Get<Dashboard>();
        var panel = hub.Get<vehicleInterface>();
        Assert.True(panel.interfaceEnabled && panel.interfaceCanvas.ActiveInScene);
        // Reads what is written on the labels of two actions, so the same check shows them change
        // from keys to gamepad buttons and back with the device last used.
        static string Keys() => string.Join(", ", ((string[])[Outfit.Switches, KeyNames.Use]).Select(action =>
            Scenes.FindAll<KeyOf>().First(key => key.action == action).letter.Text));
        Assert.Equal("Tab, E", Keys());
        Play("axis RightX 1 .1");
        Assert.Equal("LB + RB, X", Keys());
        Play("mouse 20 0 .1\nwait .1");
        Assert.Equal("Tab, E", Keys());

        // Tab opens the panel for the mouse, and the second Tab hands the controls back before W
        // is held.
        Tap(KeyCode.Tab);
        Run(.3f);
        Click(panel.interfaceElementList[0].uiElement);
        Assert.True(board.inside.Enabled);
        panel.interfaceElementList[2].uiElement.Get<Slider>().Value = .2f;
        // At .2 the slider sets a top speed that rounds to 30 while its label says 36, so the
        // label is not the bare value of the controller.
        Assert.Equal((30f, "36"), (MathF.Round(car.getMaxForwardSpeed()), panel.interfaceElementList[2].valuetText.Text));
        Tap(KeyCode.Tab);
        Run(.3f);
        Hold(8, KeyCode.W);
        // Eight seconds of W would show a limit that is only displayed: the speed has to stay near
        // 30.
        Assert.InRange(car.currentSpeed, 24, 33);

        // Dying is the way of leaving that gives him no chance to switch anything off himself.
        applyDamage.killCharacter(body.SceneObject);
        Run(1);
        Assert.False(board.inside.Enabled || panel.interfaceEnabled || panel.interfaceCanvas.Active);

        // Finds the middle of the element's pane, carries it into world space and uses its X and Y
        // as the pointer's place. The wait before the click lets the interface notice where the
        // pointer is.
        static void Click(SceneObject element)
        {
            var middle = element.Transform.ToWorldPoint(new(element.Get<Pane>().Rect.Center, 0));
            Devices.PointAt(new(middle.X, middle.Y));
            Run(.1f);
            Tap(KeyCode.Mouse0);
            Run(.1f);
        }
    }

    [Fact]
    public void The_gate_leads_to_the_Yard_and_back()
    {
        foreach (string name in (string[])["Yard", "Test Track"])
        {
            // The first round leads to the Yard and the second back. Player is looked up anew
            // because each passage loads a scene with a player of its own.
            StandAt(Player, Scenes.FindAll<Passage>()[0].Transform, new(0, -Usable.High, -1));
            Tap(KeyCode.E);
            Run(1);
            Assert.Equal(name, Scenes.Current.Name);
        }
    }

    [Fact]
    public void Nobody_drives_off_the_end_of_the_meadow()
    {
        var hub = GetOn("Cricket");
        // Damage is switched off so that hitting whatever stops the car cannot end the test early.
        hub.invincible = true;
        hub.mainRigidbody.Position = new(-46, .2f, 30);
        hub.mainRigidbody.Rotation = Quaternion.Euler(0, -90, 0);
        Hold(8, KeyCode.W);
        // From -46 the car heads towards negative X. In eight seconds it must have come as far as
        // -65 but not beyond -71.
        Assert.InRange(hub.Transform.Position.X, -71, -65);
    }
}
