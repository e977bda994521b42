/*
 * Tests moving about by pointer: clicks become targets, and the player walks to them, opens doors,
 * strikes or gets into a car. Begin builds the yard, finds the player, his playerNavMeshSystem and
 * the exhibit's corner, puts him there and switches the clicks on with F2. Click turns a place
 * relative to that corner into a pixel and presses the button there. The tests then wait for the
 * target to be cleared, and several check that keys and the cursor belong to the right mode
 * afterwards.
 */
namespace HollowHunt.Tests;

public class PointAndClickTests : SceneTest
{
    playerController who;
    playerNavMeshSystem clicks;
    Transform corner;

    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    void Begin(params Capability[] others)
    {
        foreach (var thing in Yard.Build([new PointAndClick(), .. others])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        clicks = who.Get<playerNavMeshSystem>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is PointAndClick).Transform;
        // He stands in the exhibit before F2, so the mode begins where the tests need it.
        PutAt(0, .5f);
        Tap(KeyCode.F2);
        Run(.3f);
    }

    void PutAt(float x, float z)
    {
        // Places are given relative to the corner, but the script's at takes world coordinates,
        // and the yaw is the corner's own.
        var at = corner.ToWorldPoint(new(x, 0, z));
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y}\n wait .5"));
    }

    void Click(Vector3 place)
    {
        // Worked out for each click from where the camera is now, so the place has to be in view.
        var pixel = clicks.mainCamera.WorldToScreen(corner.ToWorldPoint(place));
        Devices.PointAt(new(pixel.X, pixel.Y));
        // The pointer rests there a moment before the button goes down, so the press meets what
        // lies under it.
        Run(.1f);
        Tap(KeyCode.Mouse0);
    }

    [Fact]
    public void A_click_on_the_ground_leads_him_there_and_keys_lead_him_again_afterwards()
    {
        Begin();
        Assert.Equal(Cursor.Shown, Screen.Cursor);
        Click(new(2.6f, 0, 5.5f));
        Assert.True(clicks.targetToReach != null);
        // Both have to be over: he no longer follows, and the target is cleared.
        RunUntil(() => !clicks.followingTarget && clicks.targetToReach == null, 8);
        Run(.6f);
        Assert.True(Vector3.Distance(Place, new(2.6f, 0, 5.5f)) < .7f, $"is at {Place}");

        // Begin has switched the mode on, so this second F2 switches it off.
        Tap(KeyCode.F2);
        Assert.NotEqual(Cursor.Shown, Screen.Cursor);
        var from = Place;
        // S is held for a second, and .7 m shows that he obeys keys again.
        Tap(KeyCode.S, 1);
        Assert.True(Vector3.Distance(from, Place) > .7f);
    }

    [Fact]
    public void A_stick_points_and_a_button_clicks_where_it_does_without_a_jump()
    {
        // Connected before the scene is built, so the pad is there from its first frame.
        Devices.Connect(1, "Gamepad");
        Begin();
        Play("axis RightX .5\naxis RightY -.5\nwait .5\naxis RightX 0\naxis RightY 0\nwait .3");
        // The stick has to have moved the pointer more than 20 pixels from the middle of the
        // screen.
        Assert.True(Vector2.Distance(Input.MousePosition, Screen.Size / 2) > 20, $"{Input.MousePosition}");
        var from = Place;
        Devices.Press(1, GamepadButton.A);
        Run(.3f);
        Devices.Release(1, GamepadButton.A);
        // Still on the ground after A, and with a target: the button was taken as a click and not
        // as a jump.
        Assert.True(who.playerOnGround && clicks.targetToReach != null);
        RunUntil(() => clicks.targetToReach == null, 8);
        Assert.True(Vector3.Distance(from, Place) > .5f && clicks.playerNavMeshEnabled);
    }

    [Fact]
    public void He_goes_round_a_wall_to_a_door_and_opens_it_by_another_click()
    {
        Begin();
        PutAt(-3, 5.4f);
        // The door is looked for by its place, as the yard may hold others; 2.5 m allows for where
        // its origin lies.
        var door = Scenes.FindAll<doorSystem>().Find(one => Vector3.Distance(corner.ToLocalPoint(one.Transform.Position), new(-3.4f, 1, 8)) < 2.5f);
        Assert.NotNull(door);
        Run(1.6f);
        var mark = Scenes.FindAll<pointAndClickElement>().MinBy(one => Vector3.Distance(corner.ToLocalPoint(one.Transform.Position), new(-3.4f, 1, 8)));
        Vector3 seen = corner.ToLocalPoint(mark.Transform.Position);
        Click(seen);
        // The first click only brings him there; the button that offers the door appears after he
        // has arrived.
        RunUntil(() => clicks.targetToReach == null, 8);
        Run(.8f);
        Assert.True(clicks.startUseDeviceButton.ActiveInScene, $"offers nothing at {Place}");
        // Read before the second click, because the test asks for a change and not for a certain
        // state.
        bool was = door.isDoorClosed();
        Click(corner.ToLocalPoint(mark.Transform.Position));
        Run(1.5f);
        Assert.NotEqual(was, door.isDoorClosed());
    }

    [Fact]
    public void Whoever_is_clicked_is_gone_to_and_struck()
    {
        Begin(new CloseCombat());
        PutAt(2.4f, 2);
        Run(1.6f);
        var other = Scenes.FindAll<StandIn>().MinBy(one => Vector3.Distance(one.Transform.Position, who.Transform.Position)).Get<health>();
        float before = other.healthAmount;
        // A metre above its origin, so that the click meets the body and not the ground at its
        // feet.
        Click(corner.ToLocalPoint(other.Transform.Position + Vector3.UnitY));
        RunUntil(() => other.healthAmount < before, 9);
        // The blow must not have thrown him out of the mode.
        Assert.True(clicks.playerNavMeshEnabled);
    }

    /// <summary>
    /// The crate is a cube centred at .5, so it rests on the ground; the other one hangs from 1.5
    /// to 2.5 and leaves room beneath.
    /// </summary>
    [Theory, InlineData(0, .5f), InlineData(20, 2)]
    public void Crates_are_left_where_they_lie_and_trees_gone_to_by_who_clicks_on_them(int layer, float high)
    {
        Begin();
        SceneObject thing = new("Thing")
        {
            Position = corner.ToWorldPoint(new(2.4f, high, 2.4f)), Layer = layer, Parts = [new BoxCollider { Size = Vector3.One }]
        };
        // With a mass it can be pushed, which the comparison with lay would show. What is on the
        // layer Leaves gets no body and stays up.
        if (layer != GameLayers.Leaves) thing.Add(new Body { Mass = 40 });
        Add(thing);
        Run(1);
        var lay = thing.Transform.Position;
        // A point inside the cube, .2 beneath its top, so the ray from the camera meets one of its
        // faces.
        Click(new(2.4f, high + .3f, 2));
        // The click was at .8 or 2.3, but the goal must lie on the ground, where he can walk.
        Assert.Equal(0, clicks.transformToFollow.Position.Y, .1f);
        RunUntil(() => clicks.targetToReach == null, 5);
        Run(.5f);
        Assert.True(Vector3.Distance(lay, thing.Transform.Position) < .1f, "pushes it");
        // He can't stand in its middle, so 1.6 m is near enough.
        Assert.True(Vector3.Distance(Place, new(2.4f, 0, 2.4f)) < 1.6f, $"is at {Place}");
    }

    [Fact]
    public void A_route_is_walked_to_its_end_and_he_is_his_own_master_then()
    {
        Begin();
        // Clicks are off again, so whatever moves him from here on is the route.
        Tap(KeyCode.F2);
        List<Transform> route = [];
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(1.5f, 1.5f), (3, 3), (3, 5.5f)])
        {
            SceneObject place = new("Place") { Position = corner.ToWorldPoint(new(x, 0, z)) };
            Add(place);
            route.Add(place.Transform);
        }
        (clicks.usingPlayerNavmeshExternally, clicks.showCursorPaused) = (true, true);
        // Switched on from outside with the flags set above, and only then given the route.
        clicks.setPlayerNavMeshEnabledState(true);
        clicks.setNewWaypointList(route);
        // Nothing in the test switches it off, so the end of the route has to do that.
        RunUntil(() => !clicks.playerNavMeshEnabled, 15);
        Assert.True(Vector3.Distance(Place, new(3, 0, 5.5f)) < .8f, $"is at {Place}");
        var from = Place;
        Tap(KeyCode.S, 1);
        Assert.True(Vector3.Distance(from, Place) > .7f);
    }

    /// <summary>
    /// He starts by keys, by keys after V as well, or by clicks, and has to be in the same mode
    /// once the action is over.
    /// </summary>
    [Theory, InlineData("key F2"), InlineData("key F2\n wait .5\n key V\n wait .5"), InlineData("")]
    public void Whoever_does_something_farther_off_goes_round_the_wall_to_it_also_by_keys(string before)
    {
        Begin();
        PutAt(-1.5f, 1.5f);
        Play(before);
        bool byClicks = clicks.playerNavMeshEnabled;
        SceneObject desk = new("Desk") { Position = corner.ToWorldPoint(new(-1.5f, 0, 5.6f)) };
        // Stands for not yet begun; the event below overwrites it with his place.
        Vector3 began = default;
        float aside = 0;
        actionSystem.actionInfo write = new()
        {
            Name = "Write", useActionName = true, actionName = "Greet", animationDuration = 1, actionDurationOnFirstPerson = 1,
            useInteractionButtonToActivateAnimation = false, resumePlayerAfterAction = true,
            usePlayerWalkTarget = true, playerWalkTarget = desk.Transform, useEventInfoList = true, eventInfoList = [new()]
        };
        // Told by the action itself, so the place is where he begins and not where he ends.
        write.eventInfoList[0].eventToUse.AddListener(() => began = Place);
        actionSystem action = new() { actionInfoList = [write], actionsCanBeUsedOnFirstPerson = true };
        desk.Add(action);
        Add(desk);
        action.setPlayerActionActive(who.SceneObject);
        RunUntil(() =>
        {
            // Start and desk both lie at x = -1.5, so this is how far he strays from the straight
            // line. More than 2.5 m shows that he went round the wall instead of through it.
            aside = MathF.Max(aside, MathF.Abs(Place.X + 1.5f));
            return began != default;
        }, 15);
        Assert.True(Vector3.Distance(began, new(-1.5f, 0, 5.6f)) < .5f && aside > 2.5f, $"begins at {began}, {aside} aside");

        RunUntil(() => !who.actionActive, 4);
        Run(.5f);
        // The mode and the cursor have to agree with what was noted before the action.
        Assert.Equal(byClicks, clicks.playerNavMeshEnabled);
        Assert.Equal(byClicks, Screen.Cursor == Cursor.Shown);
        var from = Place;
        Tap(KeyCode.S, 1);
        Assert.True(Vector3.Distance(from, Place) > .7f);
    }

    [Fact]
    public void In_a_car_he_drives_by_keys_and_goes_by_clicks_again_afterwards()
    {
        Begin(new Driving());
        var kart = Kart.Make();
        // In world coordinates, away from the exhibit, so there is room to drive.
        kart.Transform.Position = new(3, .1f, -8);
        Add(kart);
        Run(.5f);
        kart.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(who.SceneObject);
        RunUntil(() => who.driving, 8);
        Run(1);
        Assert.False(clicks.playerNavMeshEnabled);
        Assert.NotEqual(Cursor.Shown, Screen.Cursor);
        var from = kart.Transform.Position;
        Tap(KeyCode.W, 1.5f);
        Assert.True(Vector3.Distance(from, kart.Transform.Position) > 1);

        // Using the kart while he drives it gets him out.
        who.Get<usingDevicesSystem>().useCurrentDevice(kart);
        RunUntil(() => !who.driving, 8);
        Run(2);
        Assert.True(clicks.playerNavMeshEnabled);
    }

    [Fact]
    public void A_car_that_is_clicked_is_walked_to_and_got_into()
    {
        Begin(new Driving());
        var kart = Kart.Make();
        // Within the exhibit this time, as he has to reach it on foot.
        kart.Transform.Position = corner.ToWorldPoint(new(3, .1f, 3.4f));
        Add(kart);
        Run(2);
        Click(corner.ToLocalPoint(kart.Transform.Position + Vector3.UnitY * .5f));
        Assert.True(clicks.targetToReach != null, "isn't gone to");
        RunUntil(() => clicks.targetToReach == null, 8);
        Run(.6f);
        Assert.True(clicks.startUseDeviceButton.ActiveInScene, $"offers nothing at {Place}");
        Play("click \"Get in\"");
        RunUntil(() => who.driving, 8);
        // While he drives, the panel for clicks has to be gone.
        Assert.False(clicks.pointAndClickPanel.ActiveInScene);
    }

    [Fact]
    public void Whoever_goes_away_is_followed_and_whoever_takes_the_keys_goes_by_them()
    {
        Begin(new CloseCombat());
        PutAt(2.4f, 2);
        Run(1.6f);
        var other = Scenes.FindAll<StandIn>().MinBy(one => Vector3.Distance(one.Transform.Position, who.Transform.Position)).Transform;
        Click(corner.ToLocalPoint(other.Position + Vector3.UnitY));
        Run(.5f);
        // Moved while he is on his way, so he gets near only if he follows the one he clicked and
        // not the place of the click.
        other.Position = corner.ToWorldPoint(new(-.5f, 0, 10.5f));
        RunUntil(() => Vector3.Distance(who.Transform.Position, other.Position) < 1.6f, 9);

        Click(new(3, 0, 8));
        Run(.3f);
        // S goes down while he still walks to the last click, and has to end the mode without F2.
        Devices.Press(KeyCode.S);
        Run(.2f);
        Assert.False(clicks.playerNavMeshEnabled);
        Assert.True(who.canMove && Screen.Cursor != Cursor.Shown);
    }
}
